/*
 * Runs the ways into a room, and the purchase of voice in it, against a scripted network. A test
 * sets the server's answers, calls a proxy as the game would, lets time pass with run, and then
 * checks open screens, toasts and sent messages. Where timing matters, hold keeps a request
 * unanswered until the test calls its entry in answers, so something else can happen in between.
 */
import { beforeEach, expect, test } from 'vitest';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { GoodsType, Money } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { Monetary } from '@/model/Monetary';
import { Notices } from '@/model/Notices';
import { UIID } from '@/model/UIID';
import { MsgId } from '@/model/wire/ludo';
import { forgetAccount } from '@/net/proxies/forgetAccount';
import { type Scripted, startScripted } from '@/startup/testing/scriptedClient';
import type { PromptConfig } from '@/ui/dialogs/PromptConfig';
import { usePlainScreens } from '@/ui/testing/plainScreens';
import { openScreen, openScreens, paramsOf, run, tapOn, textOf, toasts } from '@/ui/testing/startUi';
import { roomRecord } from './rooms.fixture';

let net: Scripted;

// A new scripted client for each test keeps replies and sent messages from leaking into the next
// one.
beforeEach(async () => {
  net = await startScripted();
  usePlainScreens(UIID.ShopQuick);
});

/**
 * Starts a purchase at 10 diamonds and answers its prompt by calling the callback directly, so the
 * dialog has to be removed by hand. The promise is kept rather than awaited at once, because it
 * waits for that answer. It yields 'sent', or the reason of the rejection as a string.
 */
async function buyVoice(answer: 'okFunc' | 'cancelFunc'): Promise<string> {
  const outcome = Apps.pageProxy.unlockVoice(10, Money.Diamond).then(() => 'sent', String);
  await run(0.3);
  const prompt = paramsOf(UIID.PaymentDialog) as PromptConfig;
  expect(prompt).toMatchObject({ title: 'Activate Voice', value: '10', type: Money.Diamond });
  prompt[answer]?.();
  veltro.gui.remove(UIID.PaymentDialog);
  await run(0.3);
  return outcome;
}

// Four attempts in turn: no price, declined, accepted with 9 diamonds for a price of 10, and
// accepted with exactly 10. Only the last may send UnlockIm.
test('voice is ordered only at a known price that the player accepts and can pay', async () => {
  usePlainScreens(UIID.ShopQuick);
  Object.assign(ModelLocator, { battleId: '17', roomId: '80' });
  await expect(Apps.pageProxy.unlockVoice(undefined, Money.Diamond)).rejects.toBeDefined();
  Monetary.Ins.diamond = 9;
  expect(await buyVoice('cancelFunc')).toBe('cancelFunc');
  expect(openScreens()).toEqual([]);

  expect(await buyVoice('okFunc')).not.toBe('sent');
  expect(toasts()).toEqual(['Insufficient Diamonds']);
  expect(paramsOf(UIID.ShopQuick)).toBe(GoodsType.Diamond);
  // Covers all the attempts so far, since the socket keeps what was sent since the test began.
  expect(net.socket.sent(MsgId.UnlockIm)).toEqual([]);

  Monetary.Ins.diamond = 10;
  expect(await buyVoice('okFunc')).toBe('sent');
  expect(net.socket.sent(MsgId.UnlockIm)).toEqual([{ userId: '7', battleId: '17', gRoomId: '80' }]);
});

// The same link is followed twice. The refused seat must end with a toast and no screen at all;
// the granted one must also close Setting, which was opened first to lie in the way.
test('an invitation link leads into the room once a seat is granted, and closes what lies over it', async () => {
  async function followLink() {
    await Apps.pageProxy.interRoom('42');
    await run(0.5);
    expect(textOf('msgTxt')).toBe('Join the shared room 42?');
    await tapOn('acceptBtn', 0.5);
  }
  net.http.reply('/seat/room/info', { roomId: '42', entranceId: '40001', playNo: '1', gameStatus: 0, playerList: [] });
  net.http.refuse('/seat/join', 1, 'The room is full');
  await followLink();
  expect([toasts(), openScreens()]).toEqual([['The room is full'], []]);

  // Replaces the refusal set above, so the second attempt gets its seat.
  net.http.reply('/seat/join');
  usePlainScreens(UIID.Setting);
  veltro.gui.request(UIID.Setting);
  await followLink();
  expect([openScreens(), paramsOf(UIID.RoomView)]).toEqual([['RoomView'], { roomId: '42', entranceId: '40001' }]);
});

test("a chat room's link asks with the stake", async () => {
  net.http.reply('/seat/room/info', roomRecord({ roomId: '42', entranceId: '30114' }));
  await Apps.pageProxy.interRoom('42');
  await run(0.5);
  expect(textOf('msgTxt')).toBe('Join the shared room 42?\nENTRY FEE: 500K Gold');
});

// The lookup is left unawaited because its answer comes only after the match screen has opened.
test('a link that is looked up late asks nothing over the match that has begun meanwhile', async () => {
  usePlainScreens(UIID.Ludo);
  const answers = net.http.hold('/seat/room/info');
  void Apps.pageProxy.interRoom('42');
  await openScreen(UIID.Ludo);
  answers[0]?.(roomRecord({ roomId: '42', entranceId: '40001' }));
  await run(1);
  // The count of answers proves that the lookup did go out, so the missing question is due to the
  // match and not to a request that was never made.
  expect([answers.length, openScreens()]).toEqual([1, ['Ludo']]);
});

// Here the player has already accepted, and it is the join that hangs while the match opens. The
// late seat must be handed back with one leave request for room 42, or the server would go on
// holding it.
test('a seat that is granted late is given up for the match that has begun meanwhile', async () => {
  usePlainScreens(UIID.LofRoom);
  net.http.reply('/seat/room/info', roomRecord({ roomId: '42', entranceId: '30114' }));
  const answers = net.http.hold('/seat/join');
  await Apps.pageProxy.interRoom('42');
  await run(0.5);
  await tapOn('acceptBtn', 0.5);
  await openScreen(UIID.LofRoom);
  answers[0]?.({ roomId: '42', entranceId: '30114' });
  await run(1);
  expect([openScreens(), net.http.sentTo('/game/room/leave')]).toEqual([['LofRoom'], [{ roomId: '42' }]]);
});

test('a seat that is granted after a sign-out does not lead the next player into the room', async () => {
  net.http.reply('/seat/room/info', { roomId: '42', entranceId: '40001', playNo: '1', gameStatus: 0, playerList: [] });
  const answers = net.http.hold('/seat/join');
  void Apps.pageProxy.interRoom('42');
  await run(0.3);
  await tapOn('acceptBtn', 0.5);
  // Signs out while the join is still pending; the grant that follows belongs to the former
  // account and must open nothing.
  forgetAccount();
  answers[0]?.({ roomId: '42', entranceId: '40001' });
  await run(0.3);
  expect([answers.length, openScreens()]).toEqual([1, []]);
});

test('every reply to an entry replaces the battle id, a refusal too', async () => {
  Apps.facade.sendNotification(Notices.Game.APP_GAME_REQ_ENTER_ROOM, { battleId: '5', roomId: '6' });
  expect(net.socket.sent(MsgId.EnterRoom)).toEqual([{ userId: '7', battleId: '5', gRoomId: '6' }]);
  // This id is above Number.MAX_SAFE_INTEGER, so it survives only as a string; a detour through a
  // number would change its last digits.
  net.socket.push(MsgId.EnterRoom, { battleId: '1700000000000000001' });
  await run();
  expect(ModelLocator.battleId).toBe('1700000000000000001');
  // The refusal carries no battle id, and the one from the earlier reply must not outlive it.
  net.socket.push(MsgId.EnterRoom, { respCode: { errCode: 'FAIL' } });
  await run();
  expect(ModelLocator.battleId).toBe('');
});
