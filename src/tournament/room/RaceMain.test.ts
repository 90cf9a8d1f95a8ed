/*
 * Checks what the tournament room shows and permits as its data changes. Room data and notices are
 * pushed through a scripted socket to user 7, time is run on, and the open screen is read by node
 * names. The tournament kinds are prepared before each test, since the room looks up its own among
 * them. The last group of tests covers the player list, sharing and inviting, which open above the
 * room.
 */
import { TOURNAMENT_KINDS } from '@standins/server/tournament/kinds';
import { beforeEach, describe, expect, test } from 'vitest';
import { clock } from '@/engine';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { ModelLocator } from '@/model/ModelLocator';
import { UIID } from '@/model/UIID';
import { GameStatus, MsgId, type Replies, TournamentTransferStatusEnum as Status } from '@/model/wire/ludo';
import type { ReplyId } from '@/net/proto/messages';
import { type Scripted, startScripted } from '@/startup/testing/scriptedClient';
import {
  findNode,
  findNodes,
  isVisible,
  openScreens,
  pressBack,
  run,
  tap,
  tapOn,
  textOf,
  textsOf,
  toasts,
} from '@/ui/testing/startUi';
import { BaseReflection } from '@/ui/view/BaseReflection';
import { roomData } from '../tournament.fixture';

/**
 * These share one spot on the screen, so the table below expects at most one of them at a time.
 */
const TIPS = ['waitStartTxt', 'waitTipsNode', 'eliminatedTipsNode', 'endTipsNode'];
/**
 * Each 0 is the place of a group's winner within its pair. User 7 sits first in the first group
 * and so has won it.
 */
const ALL_WON = { winners: [0, 0, 0, 0] as 0[] };
let net: Scripted;

beforeEach(async () => {
  net = await startScripted('7');
  net.http.reply('/support/bizCfg/getTournamentConfig', TOURNAMENT_KINDS);
});

async function push<Id extends ReplyId>(cmd: Id, record: Replies[Id]): Promise<void> {
  net.socket.push(cmd, record);
  await run(0.3);
}

/**
 * The changes replace whole top-level fields of the fixture, such as recruitEndTime; nested data
 * is not merged.
 */
const enter = (status: number, progress?: Parameters<typeof roomData>[2], changes = {}) =>
  push(MsgId.TourRoomDataNotify, { ...roomData('7', status, progress), ...changes });
const tips = () => TIPS.filter((name) => isVisible(name));
const mayClose = () => findNode('closeBtn').uiButton?.interactable;
const paramsOf = (id: UIID) => veltro.gui.get(id)?.getComponent(BaseReflection)?.params;
/**
 * Names the seats in which the part is showing: a parent called seatNode1 becomes seat1.
 */
const seatsWith = (part: string) => findNodes(part).map((node) => node.parent?.name.replace('Node', ''));

// A player still in play may not close the room. During the group games a winner of 0 keeps user 7
// in and the button locked, while a 1 puts the player out and frees it.
test.each([
  [Status.RECRUITING, {}, ['waitStartTxt'], true, true],
  [Status.READY_TO_START, {}, [], false, false],
  [Status.RUNNING_GROUP, {}, [], true, false],
  [Status.RUNNING_GROUP, { winners: [0] as 0[] }, ['waitTipsNode'], true, false],
  [Status.RUNNING_GROUP, { winners: [1] as 1[] }, ['eliminatedTipsNode'], true, true],
  [Status.READY_FINAL, ALL_WON, [], false, false],
  [Status.RUNNING_FINAL, ALL_WON, [], true, false],
  [Status.RUNNING_FINAL, { ...ALL_WON, finalRanks: [2, 1, 3, 4] }, ['eliminatedTipsNode'], true, true],
  [Status.COMPLETED, ALL_WON, ['endTipsNode'], false, true],
  [Status.DISMISSED, {}, [], false, true],
])(
  'status %i with %j shows the tips %j; clock %s, closable %s',
  async (status, progress, shown, hasClock, closable) => {
    await enter(status, progress);
    // Going back must leave the screen open in every row, even where closing is allowed, since the
    // checks below read its nodes.
    await pressBack();
    expect([tips(), isVisible('timeTxt'), mayClose()]).toEqual([shown, hasClock, closable]);
    expect(textsOf('unfinishAwardNode')).toEqual(['Golden Dice Open', 'Tournament Code: 482913', '7000']);
  },
);

test('a result that comes after the room data changes the tip and frees the loser', async () => {
  await enter(Status.RUNNING_GROUP);
  const tourPlayerGameData = [
    { userId: '7', rank: 2 },
    { userId: '101', rank: 1 },
  ];
  await push(MsgId.TourRoomBattleGameDataNotify, { battleId: '901', status: GameStatus.END, tourPlayerGameData });
  // User 7 has the first group seat, so the loser's mark falls on seat1, and the winner 101 moves
  // up to the first seat of the final.
  expect([tips(), mayClose(), seatsWith('failedNode')]).toEqual([['eliminatedTipsNode'], true, ['seat1']]);
  expect(textOf('finalName1Txt')).toBe('Omar');
});

test('room data redraws the open room, seats that have emptied too', async () => {
  await enter(Status.COMPLETED, { ...ALL_WON, finalRanks: [2, 3, 1, 4] });
  const champion = ['WINNER', 'Anika Chowdhury', '7000'];
  // The final's seats cut a name after ten characters, while the champion's heading shows it
  // whole.
  expect([textsOf('championNode'), textOf('finalName3Txt')]).toEqual([champion, 'Anika Chow…']);
  // Going back to recruiting shows that the old drawing is cleared: the loser's marks, the
  // finalists, the avatars and the champion all have to go.
  await enter(Status.RECRUITING, { players: 2 });
  expect([seatsWith('seatNode'), seatsWith('failedNode')]).toEqual([['seat1', 'seat2'], []]);
  expect(['championNode', 'AvatarView', 'finalName1Txt'].filter((name) => isVisible(name))).toEqual([]);
});

test('the countdown runs from 10 to 0, and a room that opens late joins it where it is', async () => {
  await enter(Status.READY_TO_START);
  // The room data has already given this status, but it is the notice that stamps the time and so
  // starts the countdown.
  await push(MsgId.TourRoomTransferStatusNotify, { status: Status.READY_TO_START });
  const shown: string[] = [];
  for (let second = 0; second < 12; second++) {
    await run(1);
    shown.push(isVisible('countdown') ? textOf('countdownTxt') : '');
  }
  // Twelve readings give eleven numbers and one empty string after the sign has gone, hence the
  // space at the end.
  expect(shown.join(' ')).toBe('10 9 8 7 6 5 4 3 2 1 0 ');
  veltro.gui.remove(UIID.RaceMain);
  // Four of the ten seconds have passed before the screen opens, so it joins at 6. The stamp is
  // expected to be back at 0 afterwards.
  Apps.raceMainProxy.readyStartNotifyTime = Apps.httpProxy.serverTime - 4;
  veltro.gui.open(UIID.RaceMain);
  await run(1.3);
  expect([textOf('countdownTxt'), Apps.raceMainProxy.readyStartNotifyTime]).toEqual(['6', 0]);
});

// Leaving has to wait a while after opening: 20 s is too soon, 31 s is enough. It is barred again
// near the end of recruiting, as with 325 - 31 = 294 s left, but not with 600 - 31 = 569.
test.each([
  [20, 600, false],
  [31, 600, true],
  [31, 325, false],
])('closing %i s after opening with %i s to recruit asks to leave: %s', async (waited, recruiting, asks) => {
  const recruitEndTime = clock.now() + recruiting * 1000;
  await enter(Status.RECRUITING, {}, { recruitEndTime });
  await run(waited);
  // The same data once more must not restart the wait, or the row with 31 s and 600 s would not
  // ask.
  await enter(Status.RECRUITING, {}, { recruitEndTime });
  await tapOn('closeBtn');
  const told = toasts().includes('Match is about to start, please wait');
  expect([openScreens().includes('GeneralDialog'), told]).toEqual([asks, !asks]);
});

test('draws what it can of a spoilt room', async () => {
  net.http.reply(
    '/support/bizCfg/getTournamentConfig',
    TOURNAMENT_KINDS.map((kind) => ({ ...kind, reward: '{' })),
  );
  const tourPlayerData = Array.from({ length: 11 }, (_, index) => ({ userId: String(index) }));
  await push(MsgId.TourRoomDataNotify, {
    battleId: '900',
    tournamentId: '1001',
    tourRoomPlayerGameData: { tourPlayerData },
  });
  // Eleven players fill the eight seats while the button still counts 11, and without a
  // recruitEndTime the clock stands at zero.
  expect([seatsWith('seatNode').length, textOf('playerNumTxt'), textOf('timeTxt')]).toEqual([8, '11', '00:00']);
  await push(MsgId.TourRoomTransferStatusNotify, { status: Status.RUNNING_GROUP });
  // Each string is one group. The stranger is not registered, so seat 4 stays free; the lone 4
  // leaves seat 6 free; the third name of '5 6 7' and the whole fifth group have no seat.
  const groupBracket = ['1 2', '3 stranger', '4', '5 6 7', '8 9'].map((ids) => ({ userId: ids.split(' ') }));
  await push(MsgId.TourRoomBracketInfoNotify, { groupBracket });
  expect(seatsWith('seatNode')).toEqual(['seat1', 'seat2', 'seat3', 'seat5', 'seat7', 'seat8']);
  expect(textOf('RaceMain')).not.toMatch(/NaN|undefined/);
  await push(MsgId.TourRoomTransferStatusNotify, { status: 9 });
  expect([tips(), isVisible('timeTxt')]).toEqual([[], false]);
});

describe('its pop-ups', () => {
  beforeEach(() => enter(Status.RECRUITING, { players: 3 }));

  test('mark the own row; an avatar opens its card above the list, and a tap beside it in place of the list', async () => {
    // The card's data is held back, so the test depends on the screens alone.
    net.http.hold('/user/profile/getUserInfoCard');
    await tapOn('playerBtn');
    expect([textsOf('content'), textOf('nameSelfTxt'), findNodes('lightNode').length]).toEqual([
      ['Mira', 'Omar', 'Priya'],
      'Mira',
      1,
    ]);
    await tapOn('head/AvatarView');
    expect(openScreens()).toEqual(['RaceMain', 'RacePlayerListView', 'PlayerInfoNew']);
    veltro.gui.remove(UIID.PlayerInfoNew);
    const { x, y, height } = findNode('head').worldBounds;
    // Lands just inside the left edge of the head, beside the avatar. Here the list closes before
    // the card opens.
    tap({ x: x + 4, y: y + height / 2 });
    await run(0.3);
    expect(openScreens()).toEqual(['RaceMain', 'PlayerInfoNew']);
    // The card takes the id as a number, though the room's data holds it as a string.
    expect(paramsOf(UIID.PlayerInfoNew)).toEqual({ viewedUserId: 102 });
  });

  // Without a connection no chat message goes out, and the share pop-up stays open beneath a
  // dialog, so the player can try again. A share that succeeds closes it.
  test.each([
    [true, 1, ['Shared successfully'], []],
    [false, 0, [], ['RaceSharePopView', 'GeneralDialog']],
  ])('share in public, connected: %s', async (isConnected, sent, words, above) => {
    ModelLocator.isConnectedServer = isConnected;
    await tapOn('shareBtn');
    await tapOn('publicBtn');
    expect([net.socket.sent(MsgId.Chat).length, toasts(), openScreens()]).toEqual([
      sent,
      words,
      ['RaceMain', ...above],
    ]);
  });

  test('give way to the invitation dialog', async () => {
    await tapOn('shareBtn');
    await tapOn('buddyBtn');
    expect([openScreens(), paramsOf(UIID.RoomInviteDialog)]).toEqual([
      ['RaceMain', 'RoomInviteDialog'],
      { isRaceGame: true },
    ]);
  });
});
