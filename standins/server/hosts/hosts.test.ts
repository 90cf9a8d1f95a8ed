/*
 * Plays guests and hosts against an in-process server and checks what each is told and charged.
 * Time moves only through the test clock, so a host's answer, a timeout or a chat line arrives
 * when a test advances it far enough. Invitations are answered with a code at once, while their
 * outcome comes later as a match notification. The expected balances start from 5000 coins and 50
 * diamonds, of which a greeting takes 100 coins and a started match 20 diamonds.
 */
import sharp from 'sharp';
import { expect, test } from 'vitest';
import { silence } from '@/engine/audio/speaker';
import { ChatType, WireMsgType } from '@/model/records/chatRecords';
import { MsgId } from '@/model/wire/ludo';
import { SECOND } from '../core/time';
import { QUICK_WIN } from '../testing/plans';
import { playUntil } from '../testing/playing';
import { type TestPlayer, testServer } from '../testing/TestPlayer';
import LINES from './lines.json';

/**
 * House ids count up from 9100001 in cast order, so Greta, the sixth, has 9100006. Reordering the
 * cast changes whom these constants mean.
 */
const [VALERIA, NOOR, FIONA, GRETA, MEI] = ['9100001', '9100002', '9100003', '9100006', '9100007'];
const [ROSE, COFFEE] = ['100001', '100003'];

/**
 * Gives the code instead of throwing, so that refusals can be compared. A 200 means that the
 * invitation waits, not that the host has accepted.
 */
const invite = (guest: TestPlayer, directAnchorId: string, entranceId = 20003) =>
  guest.ask('/game/match', { entranceId, directAnchorId }).code;
/**
 * Undefined as long as no outcome has reached the player.
 */
const outcomeOf = (player: TestPlayer) => player.last(MsgId.MatchMsgNotify)?.respCode;

/**
 * The first player's latest notification names the battle for everyone, so all players passed in
 * must belong to that same match.
 */
function enter(...players: TestPlayer[]): string {
  const battleId = players[0]?.last(MsgId.MatchMsgNotify)?.battleId ?? '';
  for (const player of players) player.send(MsgId.EnterRoom, { battleId });
  return battleId;
}

test('two pages of hosts, each with a portrait and a paid greeting of her own', async () => {
  const { join, server } = testServer();
  const ana = join();
  const page = (pageNum: number) => ana.call('/crush/queryAnchorList', { pageNum, pageSize: 15 }).crushAnchorList ?? [];
  // The server is asked directly, without a network, so only the path of the address matters. This
  // first download is also what makes the file.
  const download = (url = '') =>
    Uint8Array.from(Buffer.from(server.api.answer({ method: 'GET', url: new URL(url).pathname, headers: {} }).body));
  const all = [...page(1), ...page(2)];
  // The 22 hosts fill a page of 15 and one of 7. A page past the end is empty, not an error.
  expect([page(1).length, all.length, page(3)]).toEqual([15, 22, []]);
  // Four hosts have a preset portrait and 18 an uploaded one. An empty preset falls through to the
  // address.
  expect(new Set(all.map(({ presetAvatar, avatar }) => presetAvatar || avatar)).size).toBe(22);
  expect(await sharp(download(all[0]?.avatar)).metadata()).toMatchObject({ format: 'png', width: 280 });

  // Valeria is asked twice because her tune follows from her id and must repeat exactly. All three
  // requests are charged, the repeated one too: 5000 - 3 * 100 = 4700.
  const [first, again, other] = [VALERIA, VALERIA, NOOR].map((crushAnchorId) =>
    download(ana.call('/crush/getCrushVoice', { crushAnchorId }).voiceUrl).join(),
  );
  expect([first === again, first === other, ana.account.coin]).toEqual([true, false, 4700]);
  // The greeting has 14 steps of 0.26 seconds, about 3.6 seconds in all. The path exists because
  // Noor's voice was asked for above.
  const { duration } = await silence.decode(download(`http://server/hosts/${NOOR}.wav`));
  expect(duration > 3 && duration < 5).toBe(true);
});

test('bad pages, and anyone but a free host, are refused at no cost', () => {
  const { join, clock } = testServer();
  const [ana, ben, poor] = [join('ana', { host: true }), join('ben'), join('poor', { diamond: 19 })];
  for (const [pageNum, pageSize] of [
    [0, 15],
    [1001, 15],
    [1, 0],
    [1, 51],
  ])
    expect(ana.ask('/crush/queryAnchorList', { pageNum, pageSize }).code).toBe(400);
  for (const path of ['/crush/getCrushAnchor', '/crush/getCrushVoice'] as const)
    expect(ana.ask(path, { crushAnchorId: ben.userId }).code).toBe(404);
  // Ben's waiting invitation occupies Noor, which makes her the last refusal in the next list. The
  // others fail as the guest herself, a person who is no host, ids without a host, and hosts in a
  // match or offline.
  expect(invite(ben, NOOR)).toBe(200);
  for (const id of [ana.userId, ben.userId, '9000001', '5', FIONA, MEI, NOOR]) expect(invite(ana, id), id).toBe(409);
  // The first names a table that is not for host matches; the second guest has 19 diamonds, one
  // too few.
  expect([invite(ana, VALERIA, 10001), invite(poor, VALERIA)]).toEqual([409, 409]);
  // Six seconds is the longest that a house host takes, so Noor is now in her match with Ben.
  clock.advance(6000);
  expect([invite(ana, NOOR), ana.call('/crush/getCrushAnchor', { crushAnchorId: NOOR }).onlineStatus]).toEqual([
    409, 2,
  ]);
  expect(ana.account).toMatchObject({ coin: 5000, diamond: 50 });
});

test('a refusal that came while the guest was offline is told on their return', () => {
  const { join, clock } = testServer();
  const ana = join();
  invite(ana, GRETA);
  ana.disconnect();
  clock.advance(6000);
  ana.connect();
  expect(outcomeOf(ana)?.errCode).toBe('FAIL');
});

test('a cancel, a refusal and diamonds spent meanwhile cost nothing', () => {
  const { join, clock, controls } = testServer();
  const ana = Object.assign(join(), { language: 'es' });
  invite(ana, VALERIA);
  // Just short of the four seconds of the earliest answer. The cancel must also stop the timer, or
  // the next nine seconds would bring an outcome.
  clock.advance(3900);
  ana.call('/game/cancelMatch');
  clock.advance(9000);
  expect(outcomeOf(ana)).toBeUndefined();
  // Greta's invitation replaces Valeria's, so the one outcome is a refusal, told in the guest's
  // language.
  invite(ana, VALERIA);
  invite(ana, GRETA);
  clock.advance(6000);
  expect([outcomeOf(ana)?.msg, ana.account.diamond]).toEqual(['La anfitriona rechazó tu invitación.', 50]);
  invite(ana, VALERIA);
  // The guest could pay when she invited but not when Valeria accepts. The start is then refused,
  // and she hears a failure.
  controls.setAccount(ana.userId, { diamond: 3 });
  clock.advance(6000);
  expect(ana.received(MsgId.MatchMsgNotify).map(({ respCode }) => respCode?.errCode)).toEqual(['FAIL', 'FAIL']);
});

// Hosts write after a match only to players who are not left alone, hence the option.
test('the wish follows its own gift and every entry; she writes after the match, and answers', () => {
  const { join, clock, controls } = testServer();
  const ana = Object.assign(join('ana', { leftAlone: false }), { language: 'fr' });
  controls.planMatch(QUICK_WIN);
  invite(ana, VALERIA);
  clock.advance(6000);
  const battleId = enter(ana);
  for (const giftId of [COFFEE, ROSE])
    ana.call('/gift/sendGift', { giftId, receiverId: VALERIA, giftNum: 2, battleId });
  enter(ana);
  // Zero at the first entry, two after the coffees, and two again at the second entry. The roses
  // are not on the wish and cause no notification.
  expect(ana.received(MsgId.AnchorWishlistNotify).map(({ wishlist }) => wishlist?.[0]?.giftNum ?? 0)).toEqual([
    0, 2, 2,
  ]);
  expect(ana.account.diamond).toBe(30);

  playUntil(clock, battleId, [ana]);
  // Exactly the delay of the line after a match; the answer to a message needs 2.5 seconds, so
  // three are enough below.
  clock.advance(12_000);
  const message = { chatType: ChatType.CrushChat, messageType: WireMsgType.Text, content: Uint8Array.of(65) };
  ana.send(MsgId.Chat, { ...message, receiverId: Number(VALERIA) });
  clock.advance(3000);
  const [thanks, answer, ...more] = ana
    .received(MsgId.ChatNotify)
    .filter(({ imMessage }) => imMessage?.sender?.userId === VALERIA && imMessage.chatType === ChatType.CrushChat)
    .map(({ imMessage }) => new TextDecoder().decode(imMessage?.content));
  expect(LINES.afterMatch.map(({ fr }) => fr)).toContain(thanks);
  expect(LINES.answers.map(({ fr }) => fr)).toContain(answer);
  expect(more).toEqual([]);
});

test('a person who has become a host rejects, keeps silent, or accepts and plays for nothing', () => {
  const { join, clock, controls } = testServer();
  const [ana, bea] = [join('ana'), join('bea', { diamond: 0 })];
  bea.call('/activityCode/exchange', { activityCode: 'host' });
  // The dispatch id must be read after inviting, since each invitation sends the host a new order.
  const ask = () => {
    invite(ana, bea.userId);
    return { dispatchId: bea.last(MsgId.DispatchOrderPushNotify)?.dispatchId };
  };
  bea.call('/game/handleDispatchOrder', { ...ask(), action: 0 });
  expect(outcomeOf(ana)?.msg).toMatch('declined');
  const late = ask();
  // Her 20 seconds run out, which also takes the order back, so accepting it late gives 409.
  clock.advance(20_000);
  expect([outcomeOf(ana)?.msg, bea.ask('/game/acceptMatch', late).code]).toEqual(['The host did not answer.', 409]);

  controls.planMatch(QUICK_WIN);
  bea.call('/game/acceptMatch', ask());
  expect([ana.account.diamond, bea.account.diamond]).toEqual([30, 0]);
  playUntil(clock, enter(ana, bea), [ana, bea]);
  bea.call('/game/room/leave');
  const asked = bea.received(MsgId.DispatchOrderPushNotify).length;
  // Bea has left the result at which Ana remains, so Ana is turned down without a new order to
  // Bea. That failure runs on a timer, hence the advance of the clock.
  invite(ana, bea.userId);
  clock.advance(SECOND);
  expect([outcomeOf(ana)?.msg, bea.received(MsgId.DispatchOrderPushNotify).length]).toEqual([
    'This host cannot play now.',
    asked,
  ]);
  // Whoever has closed the game at the result asks her from the hall.
  ana.disconnect();
  ana.connect();
  invite(ana, bea.userId);
  expect(bea.received(MsgId.DispatchOrderPushNotify).length).toBe(asked + 1);
  // Bea's leaving was told to Ana, who was still at the result. Ana's disconnection clears her
  // place there silently, so Bea hears nothing.
  expect(ana.received(MsgId.RematchActionNotify)).toMatchObject([{ userId: bea.userId, action: 0 }]);
  expect(bea.received(MsgId.RematchActionNotify)).toEqual([]);
});
