import { beforeEach, describe, expect, it } from 'vitest';
import { Sprite } from '@/engine';
import { veltro } from '@/framework/veltro';
import { StorageKey } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { Monetary } from '@/model/Monetary';
import { Notices } from '@/model/Notices';
import { entranceOf } from '@/model/tables/TableQueriesShowings';
import { UIID } from '@/model/UIID';
import { type GameResultNotifyResp, MsgId } from '@/model/wire/ludo';
import { hearNotices } from '@/net/testing/spies';
import {
  findNode,
  isVisible,
  openScreen,
  openScreens,
  paramsOf,
  run,
  tapOn,
  textOf,
  toasts,
} from '@/ui/testing/startUi';
import { GoldRushMarkSettleMode } from '../outcome';
import { BATTLE, finishMatch, ME, ROOM } from '../results.fixture';
import { type Bench, resultBench } from '../testing/resultBench';
import { judgeAgain } from './judgeAgain';

let bench: Bench;
/**
 * A node that has no button gives undefined rather than false, so a wrong name cannot pass for a
 * disabled button.
 */
const enabled = (...buttons: string[]) => buttons.map((name) => findNode(name).uiButton?.interactable);

/**
 * The game screen is opened first so that the result has something beneath it to return to; the
 * short run lets the screen settle and the replies come in.
 */
async function openPanel(result: GameResultNotifyResp): Promise<void> {
  await openScreen(UIID.Ludo);
  await openScreen(UIID.Settlement, result);
  await run(0.2);
}

beforeEach(async () => {
  bench = await resultBench();
  // A default answer for the profiles asked for while the rows are filled. Status 1 is the one for
  // which the friend button is offered.
  bench.http.reply('/user/profile/detail', { userExtraInfo: { friendShipStatus: 1 } });
});

describe('the result panel', () => {
  // Each row gives an entrance, a balance, the stored record and the verdict. The pair 500 and 499
  // holds the edge of the fee, the lone brace is a record that cannot be parsed, and the row with
  // a host but no balance shows that the fee is judged before the record.
  it.each([
    [10001, 500, '', { allowed: true }],
    [10001, 499, '', { allowed: false, tip: 'Insufficient Gold' }],
    [30011, 1e6, '{"roomId":"5"}', { allowed: true }],
    [30011, 1e6, '{', { allowed: false }],
    [40001, 0, '', { allowed: true }],
    [20001, 1e6, '{"orders":true}', { allowed: false }],
    [20002, 1e6, '', { allowed: false }],
    [20002, 1e6, '{"userId":8}', { allowed: true, anchorID: '8' }],
    [20002, 0, '{"userId":8}', { allowed: false, tip: 'Insufficient Diamonds' }],
    [61001, 0, '', { allowed: false }],
    [50001, 1e6, '', { allowed: false }],
  ])(
    'judges another match at %i with a balance of %i and the record %j',
    async (entranceId, balance, record, judgment) => {
      // Gold and diamonds get the same balance, so a row need not say which of them its entrance
      // asks for.
      Object.assign(Monetary.Ins, { coin: balance, diamond: balance });
      veltro.storage.set(StorageKey.MatchRecord, record);
      expect(await judgeAgain(entranceOf(entranceId), GoldRushMarkSettleMode.Normal)).toEqual(judgment);
    },
  );

  it('waits for the answer to a rematch, and enters the new room', async () => {
    await openPanel(finishMatch(10001, [1, 2]));
    // The 25 seconds outlast the countdown: it stands at 0s with both buttons disabled, yet the
    // panel stays open because an answer is awaited.
    await tapOn('rematchBtn', 25);
    expect(bench.http.sentTo('/game/handleRematch')).toEqual([
      { action: 1, roomId: ROOM, playNo: BATTLE, entranceId: '10001' },
    ]);
    expect([textOf('home2Txt'), ...enabled('rematchBtn', 'opponentBtn')]).toEqual(['0s', false, false]);
    // The opponent's consent merely shows the wish in the second row; what moves the player on is
    // the match message below, with its new room id.
    bench.socket.push(MsgId.RematchActionNotify, { userId: '8', action: 1 });
    await run(0.1);
    expect(isVisible('popPanel2')).toBe(true);
    bench.socket.push(MsgId.MatchMsgNotify, { respCode: { errCode: 'SUCC' }, gRoomId: 'next', entranceId: '10001' });
    await run(0.5);
    expect([openScreens(), ModelLocator.roomId]).toEqual([['Ludo'], 'next']);
  });

  it("searches anew at the time-out after the opponent's refusal", async () => {
    await openPanel(finishMatch(10001, [1, 2]));
    await tapOn('rematchBtn');
    // Both players' refusals arrive, but the mark is expected in the opponent's row alone.
    for (const userId of [ME, '8']) bench.socket.push(MsgId.RematchActionNotify, { userId, action: 0 });
    // After 19 seconds the refusal can still be seen; one more second passes the time-out, and the
    // search opens for the same entrance.
    await run(19);
    expect([isVisible('popNode1'), isVisible('popNode2')]).toEqual([false, true]);
    await run(1);
    expect([openScreens(), paramsOf(UIID.Schema)]).toEqual([['Schema'], { pid: 10001 }]);
  });

  it.each([
    [1, true],
    [2, false],
    [3, false],
  ])('offers to ask a player of friendship status %i: %s', async (friendShipStatus, offered) => {
    // The reply has to be replaced before the panel opens, as the profile is asked for while the
    // rows are being filled.
    bench.http.reply('/user/profile/detail', { userExtraInfo: { friendShipStatus } });
    await openPanel(finishMatch(10001, [1, 2]));
    // The first button stays hidden whatever the status, because that row is the player's own and
    // no profile is asked for.
    expect(['friend1AddBtn', 'friend2AddBtn'].map((button) => isVisible(button))).toEqual([false, offered]);
  });

  it('stays while the gold is short, follows the balance, and declines on the way home', async () => {
    Monetary.Ins.coin = 0;
    await openPanel(finishMatch(11001, [2, 1, 3, 4]));
    // This is longer than the time-out in the refusal test, so it shows that a shortage of gold
    // keeps the panel from leaving by itself.
    await run(22);
    expect([textOf('againTipsTxt'), ...enabled('againBtn')]).toEqual(['Insufficient Gold', false]);
    // The new balance comes by a push while the panel is open, and the button must come alive
    // without reopening it.
    bench.socket.push(MsgId.CapitalChangeNotify, { currentCoin: 900 });
    await run(0.1);
    expect(enabled('againBtn')).toEqual([true]);
    await tapOn('homeBtn');
    expect(bench.http.sentTo('/game/handleRematch')).toMatchObject([{ action: 0 }]);
    expect([openScreens(), paramsOf(UIID.Schema)]).toEqual([['Schema'], { type: 0 }]);
  });

  it('lists a Gold Rush player without a place last, and goes by itself', async () => {
    // Ranks go by player, not by row: Mira has the first of them, -1, and so is listed behind
    // places 1 and 2, with the bankrupt mark in row three.
    await openPanel(finishMatch(61001, [-1, 1, 2], { mark: 1 }));
    expect([
      ['compoundNick1stTxt', 'compoundNick2ndTxt', 'compoundNick3ndTxt'].map(textOf),
      textOf('rate'),
      isVisible('compoundBankrupt3'),
    ]).toEqual([['Omar', 'Anika Chowdhury', 'Mira'], 'x24', true]);
    await run(10);
    expect(openScreens()).toEqual(['Ludo']);
  });

  it.each([
    [1, 'Spectate', ['Ludo']],
    [2, 'Again', ['Ludo', 'Schema']],
  ])('waits for a player who left a Gold Rush with mark %i', async (mark, word, screens) => {
    Monetary.Ins.coin = 1e6;
    await openPanel(finishMatch(61001, [-1], { mark }));
    // Twelve seconds exceed the ten after which the test above had left by itself; here no
    // countdown is shown and the panel waits for a tap.
    await run(12);
    expect([textOf('againBtn'), isVisible('homeTxt')]).toEqual([word, false]);
    await tapOn('againBtn');
    expect(openScreens()).toEqual(screens);
  });

  it('gives a player who left early the medal of their own place', async () => {
    await openPanel(finishMatch(61001, [4], { mark: 2 }));
    // The lone row is named with 5 and is laid out with the first medal, so finding the fourth
    // here proves that the player's rank has replaced it.
    expect(findNode('compoundRank5st').getComponent(Sprite)?.picture).toMatch(/rank-4$/);
  });

  it('offers only the way home after a ranked match, and finds the hall with nothing beneath', async () => {
    // The game screen is left out on purpose: with nothing beneath the result, going home has to
    // open the hall.
    await openScreen(UIID.Settlement, finishMatch(50001, [1, 2]));
    await run(12);
    expect(enabled('againBtn')).toEqual([false]);
    await tapOn('homeBtn', 0.5);
    expect(openScreens()).toEqual(['Hall']);
  });

  // Without a host on record the general notice goes out; with one, the invitation names that
  // host, and the stored number 8 has become the string '8'.
  it.each([
    [20001, '', [Notices.Crush.APP_CRUSH_OPEN]],
    [20002, '{"userId":8}', [Notices.Crush.APP_CRUSH_INVITE_ANCHOR_PLAY, { anchorUserId: '8' }]],
  ])('after a match with a host at %i asks for another', async (entranceId, record, wish) => {
    Monetary.Ins.diamond = 1e6;
    veltro.storage.set(StorageKey.MatchRecord, record);
    await openPanel(finishMatch(entranceId, [1, 2]));
    // Listening starts after the panel has opened and before the tap, so notices from the opening
    // are not taken for the wish.
    const heard = hearNotices();
    await tapOn('againBtn');
    expect(heard).toContainEqual(wish);
  });

  it('returns to a private room, ready', async () => {
    await openPanel(finishMatch(40001, [1, 2]));
    expect(textOf('againBtn')).toBe('OK');
    await tapOn('againBtn');
    expect(paramsOf(UIID.RoomView)).toEqual({ roomId: ROOM, entranceId: '40001', autoReady: true });
  });
});

describe("the room's one-screen result", () => {
  it('pays two places, counts down and returns to the room', async () => {
    // The fourth player has no place and gets no row, and the third has a name but no amount, as
    // two places show coins. A loss is shown as well, here -500.
    await openScreen(UIID.SettlementVIP2Privacy, { data: finishMatch(30011, [3, 1, 2, -1]) });
    expect([textOf('faceplate'), textOf('TitleMc'), textOf('timerOppTxt')]).toEqual([
      'Omar 1400 Anika Chowdhury -500 Mira',
      'WELL PLAYED!',
      '9 s',
    ]);
    // Letting the time run out gives the same result as `roomBtn` below: back in the room, not
    // ready.
    await run(10);
    expect([openScreens(), paramsOf(UIID.RoomView)]).toEqual([
      ['Hall', 'RoomView'],
      { roomId: ROOM, entranceId: '30011', autoReady: false },
    ]);
  });

  it.each([
    ['okBtn', { roomId: ROOM, entranceId: '30011', autoReady: true }],
    ['roomBtn', { roomId: ROOM, entranceId: '30011', autoReady: false }],
  ])('returns at once by %s', async (button, params) => {
    await openScreen(UIID.SettlementVIP2Privacy, { data: finishMatch(30011, [1, 2]) });
    await tapOn(button);
    expect(paramsOf(UIID.RoomView)).toEqual(params);
  });
});

it.each([
  () => openPanel(finishMatch(10001, [1, 2])),
  () => openScreen(UIID.SettlementVIP2Privacy, { data: finishMatch(30011, [1, 2]) }),
])('screen %# tells how a friend request went', async (open) => {
  bench.http.refuse('/friend/addFriend', 409, 'List is full');
  await open();
  await tapOn('friend2AddBtn');
  // The server's own words are shown, and the button must still work after the failure, since the
  // same one is tapped again.
  expect(toasts()).toEqual(['List is full']);
  bench.http.reply('/friend/addFriend');
  await tapOn('friend2AddBtn');
  // The first toast may still be up, so this asks only that the new one is among them.
  expect(toasts()).toContain('Friend request sent');
});
