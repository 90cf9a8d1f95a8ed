import { QUICK_WIN } from '@standins/server/testing/plans';
import { expect, it } from 'vitest';
import { Skeleton, Sprite } from '@/engine';
import { veltro } from '@/framework/veltro';
import { HeadlessPlayer } from '@/game/match/testing/HeadlessPlayer';
import { UIID } from '@/model/UIID';
import { takeRewards } from '@/shop/testing/startShop';
import { clearForMatch } from '@/ui/match/openMatch';
import { ResCtrl } from '@/ui/res/ResCtrl';
import { findNode, isVisible, run, runUntil, tapOn } from '@/ui/testing/startUi';
import { LAVA, MEADOW, ROYAL, STAR } from './collection.fixture';
import { cellOf, startCollection } from './testing/startCollection';

const BASICS = { avatar: 106000, frame: 102000, dice: 103000, board: 104000, token: 105000 };

it('what is put on in the collection is played with in the next match, and shown with its result', async () => {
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
  clearForMatch();
  const player = new HeadlessPlayer(session);
  await player.sitDown(10001, QUICK_WIN);
  await run(1);
  const skins = veltro.gui
    .get(UIID.Ludo)
    ?.getComponentsInChildren(Skeleton)
    .map(({ skeletonData }) => skeletonData?.address);
  expect(skins).toEqual(expect.arrayContaining([`dice/dice-${LAVA}`, `piece/piece-${STAR}`, `prop/sp-prop-${ROYAL}`]));
  expect(isVisible(`board-${MEADOW}`)).toBe(true);

  await player.playToTheEnd();
  await takeRewards();
  await runUntil(() => isVisible('skinDice'));
  await run(0.5);
  const pictureOf = (name: string) => findNode(name).getComponent(Sprite)?.spriteFrame;
  expect(['skinDice', 'skinPiece', 'skinChessboard'].map(pictureOf)).toEqual(
    [LAVA, STAR, MEADOW].map((id) => ResCtrl.Ins.getPropsIcon(id)),
  );
});
