/** The real client among the stand-in's hosts. */
import { QUICK_WIN } from '@standins/server/testing/plans';
import { expect, test } from 'vitest';
import { ProgressBar } from '@/engine';
import { veltro } from '@/framework/veltro';
import { HeadlessPlayer } from '@/game/match/testing/HeadlessPlayer';
import { ModelLocator } from '@/model/ModelLocator';
import { Monetary } from '@/model/Monetary';
import { UIID } from '@/model/UIID';
import { arriveAt, launchClient, relaunch, type Session } from '@/startup/testing/launchClient';
import {
  findNode,
  findNodes,
  isVisible,
  openScreens,
  run,
  runUntil,
  tap,
  tapOn,
  textOf,
  textsOf,
  toasts,
  typeInto,
} from '@/ui/testing/startUi';
import { GRETA } from './hosts.fixture';

async function visit(name: string): Promise<Session> {
  const session = await launchClient({ account: { diamond: 50, coin: 5000, level: 20 } });
  await tapOn('crushBtn', 1);
  const card = findNodes('CrusherItem').find((one) => textsOf(one).includes(name));
  await tapOn(findNode('avatarBtn', card));
  return session;
}

const progress = () => findNode('progressBar2').getOrAddComponent(ProgressBar).progress;

async function winAndReadOn(player: HeadlessPlayer): Promise<void> {
  await player.playToTheEnd();
  await runUntil(() => {
    const onward = findNodes('blackBgBtn').at(-1);
    if (onward) tap(onward);
    return isVisible('nextBtn');
  });
  await run(1);
  await tapOn('nextBtn', 1);
}

test('a paid match with a gift and a reload, one more game, and the way back to the hall', async () => {
  const session = await visit('Valeria');
  const player = new HeadlessPlayer(session);
  for (const _twice of [1, 2]) session.controls.planMatch({ ...QUICK_WIN, turnSeconds: 60 });
  await tapOn('crushVoiceBtn', 1);
  expect([toasts(), Monetary.Ins.coin]).toEqual([[], 4900]);
  await tapOn('CrushRoom/crushPlayBtn');
  await runUntil(() => isVisible('playerView'));
  await run(3);
  veltro.gui.remove(UIID.RoundEvent);
  await tapOn('giftBtn', 1);
  expect([Monetary.Ins.diamond, Monetary.Ins.coin, progress()]).toEqual([30, 4800, 0.1]);

  await relaunch();
  await arriveAt(UIID.Hall);
  await runUntil(() => isVisible('playerView'));
  expect(progress()).toBe(0.1);
  await winAndReadOn(player);
  const first = ModelLocator.battleId;
  await tapOn('againBtn');
  await runUntil(() => ModelLocator.battleId !== first && isVisible('playerView'));
  expect([Monetary.Ins.diamond, progress(), textsOf('seatPlayer_2')]).toEqual([
    10,
    0,
    expect.arrayContaining(['Valeria']),
  ]);

  await winAndReadOn(player);
  await runUntil(() => openScreens().join() === 'CrushSpouseView', 40);
  await run(1);
  await tapOn('CrushSpouseView/header/closeBtn', 1);
  expect(openScreens()).toEqual(['Hall']);
});

test('a host answers in her conversation, and may decline an invitation from it', async () => {
  const { controls, userId } = await visit('Greta');
  controls.sayAsHost(GRETA, userId, 'Welcome');
  await runUntil(() => isVisible('messageDot'));
  await tapOn('chatBtn', 1);
  expect(isVisible('messageDot')).toBe(false);
  typeInto('ChatRoomPopUp', 'Hello');
  await tapOn('SendBtn', 4);
  expect(findNodes('ChatItem').length).toBe(3);
  await runUntil(() => !veltro.gui.has(UIID.PopupMsgNotify));
  await tapOn('chatRoomCrusher/battleBtn', 3.5);
  expect(textOf('CrushMatching')).toMatch(/^Connecting \.+ Cancel invitation$/);
  await runUntil(() => !veltro.gui.has(UIID.CrushMatching));
  expect([toasts(), Monetary.Ins.diamond]).toEqual([['The host has declined your invitation.'], 50]);
});
