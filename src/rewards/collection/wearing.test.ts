/*
 * Checks the whole way of a worn item: it is put on by taps in the collection, and a match started
 * in the same session must then show it. Dice, token and frame are recognised by the address of
 * their skeleton, the board by the name of its node.
 */
import { QUICK_WIN } from '@standins/server/testing/plans';
import { expect, it } from 'vitest';
import { Skeleton } from '@/engine';
import { veltro } from '@/framework/veltro';
import { HeadlessPlayer } from '@/game/match/testing/HeadlessPlayer';
import { UIID } from '@/model/UIID';
import { ResManager } from '@/ui/res/ResManager';
import { findNode, isVisible, run, tapOn } from '@/ui/testing/startUi';
import { LAVA, MEADOW, ROYAL, STAR } from './collection.fixture';
import { cellOf, startCollection } from './testing/startCollection';

/**
 * Starting from the basics means that an item found in the match was put on here.
 */
const BASICS = { avatar: 106000, frame: 102000, dice: 103000, board: 104000, token: 105000 };

it('what is put on in the collection is played with in the next match', async () => {
  const session = await startCollection({ account: { equipment: { ...BASICS } } });
  for (const [menu, id] of Object.entries({
    menuDice: LAVA,
    menuTokens: STAR,
    menuBoards: MEADOW,
    menuFrames: ROYAL,
  })) {
    await tapOn(menu);
    await tapOn(findNode('useBtn', await cellOf(id)));
  }
  ResManager.Ins.clear();
  const player = new HeadlessPlayer(session);
  await player.sitDown(10001, QUICK_WIN);
  await run(1);
  const skins = veltro.gui
    .get(UIID.Ludo)
    ?.getComponentsInChildren(Skeleton)
    .map(({ skeletonData }) => skeletonData?.address);
  // Other skeletons may be on the table too, so the list need only contain these.
  expect(skins).toEqual(expect.arrayContaining([`dice/dice-${LAVA}`, `piece/piece-${STAR}`, `prop/sp-prop-${ROYAL}`]));
  expect(isVisible(`board-${MEADOW}`)).toBe(true);
});
