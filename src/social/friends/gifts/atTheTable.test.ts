/*
 * Plays a two-player match headlessly, sends the opponent a gift, and checks the flight, the price
 * and the icon, then restarts the client and checks the icon again.
 */
import { expect, it } from 'vitest';
import { Sprite } from '@/engine';
import { HeadlessPlayer } from '@/game/match/testing/HeadlessPlayer';
import { Monetary } from '@/model/Monetary';
import { launchClient, relaunch } from '@/startup/testing/launchClient';
import { findNode, findNodes, isVisible, run, runUntil, tapOn } from '@/ui/testing/startUi';

const BLITZ = 10001;
const ROCKET = { id: '100008', diamonds: 50 };
/**
 * A path, because the button's name alone does not tell the seats apart.
 */
const OPPONENTS_GIFT = 'seatPlayer_2/gift-btn';

const shownGift = () => findNode('gift-icon', findNode(OPPONENTS_GIFT)).getComponent(Sprite)?.spriteFrame?.address;

it('a gift from a seat flies once, is paid once, and stays on that seat after a reload', async () => {
  const player = new HeadlessPlayer(await launchClient({ account: { diamond: 60 } }));
  await player.sitDown(BLITZ, { seats: [0, 2], first: 0, quiet: true });
  await player.awaitPhase('THROW_DICE');
  await tapOn(OPPONENTS_GIFT);
  await tapOn('giftItemBtn', 0.5);
  // Checked in mid-flight: the gift is on its way, the picker has closed, and 50 of the 60
  // diamonds are already gone.
  expect([findNodes('GiftPlaying').length, isVisible('GiftPopUp'), Monetary.Ins.diamond]).toEqual([
    1,
    false,
    60 - ROCKET.diamonds,
  ]);
  // Longer than the flight of 0.7 seconds, so the icon has replaced the gift.
  await run(2);
  expect(shownGift()).toContain(ROCKET.id);

  await relaunch();
  await runUntil(() => isVisible(OPPONENTS_GIFT));
  await run(1);
  // The icon is back without a gift in flight, so a reload does not replay it.
  expect([shownGift(), isVisible('GiftPlaying')]).toEqual([expect.stringContaining(ROCKET.id), false]);
});
