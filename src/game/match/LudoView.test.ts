/*
 * Drives the match screen through a scripted table with a fake network and checks what a player
 * would notice: open screens, visible nodes, texts, toasts and the requests sent. A test opens a
 * table by its entrance id, pushes server messages or taps controls, lets time run, and then
 * looks. The optional callback of `scriptedTable` prepares the model, proxies or spies that must
 * be in place before the screen opens. State lives in the global `ModelLocator`, `veltro` and
 * `Apps`, so tests often assert on it directly. The groups follow a match from the search to its
 * result, then turn to the bars and the voice controls.
 */
import { afterEach, describe, expect, it, onTestFinished, vi } from 'vitest';
import { DESIGN_SIZE, screen } from '@/engine';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { PlayerPosition, StorageKey, VoiceStatus } from '@/model/EnumLocator';
import { GameEvent } from '@/model/GameEvent';
import { ModelLocator } from '@/model/ModelLocator';
import { Monetary } from '@/model/Monetary';
import { Notices } from '@/model/Notices';
import { PopupMode, PopupType } from '@/model/records/popupMessages';
import { UIID } from '@/model/UIID';
import { MsgId } from '@/model/wire/ludo';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { VoiceManager } from '@/platform/VoiceManager';
import { PageProxy } from '@/rooms/PageProxy';
import { RaceMainProxy } from '@/tournament/RaceMainProxy';
import { RaceRoomListProxy } from '@/tournament/RaceRoomListProxy';
import { PopupSystem } from '@/ui/queues/PopupSystem';
import { usePlainScreens } from '@/ui/testing/plainScreens';
import {
  findNode,
  findNodes,
  isVisible,
  openScreens,
  paramsOf,
  pressBack,
  run,
  tap,
  tapOn,
  textOf,
  textsOf,
  toasts,
} from '@/ui/testing/startUi';
import { userAt } from './testing/ScriptedMatch';
import { scriptedTable } from './testing/scriptedTable';

// Spies sit on shared singletons and requests may still be pending, so both are cleared here to
// keep them from reaching into the next test.
afterEach(() => {
  vi.restoreAllMocks();
  veltro.http.abortAll();
});

/**
 * The quit button sits in the folded menu, so the menu has to be opened first. Tapping quit folds
 * it again before the question is asked.
 */
async function pressQuit(): Promise<void> {
  await tapOn('foldBtn');
  await tapOn('quitBtn');
}

// The refusal names the battle `another` while `b1` is being played, so neither the screen nor the
// battle id may change.
it('a late refusal to enter another room leaves the match in play alone', async () => {
  const { net } = await scriptedTable({ entranceId: 10006, seat: 2 });
  net.socket.push(MsgId.EnterRoom, { respCode: { errCode: 'FAIL' }, battleId: 'another' });
  await run(0.5);
  expect([openScreens(), ModelLocator.battleId]).toEqual([['Ludo'], 'b1']);
});

/**
 * Goes all the way through the question. The 0.6 seconds after accepting give the answer from the
 * server and the change of screens time to happen.
 */
async function leave(): Promise<void> {
  await pressQuit();
  await tapOn('acceptBtn', 0.6);
}

describe('the search', () => {
  it('shows reels until the room is entered, then seats the player at the bottom', async () => {
    const events = vi.spyOn(FirebaseAnalysis, 'analytics');
    const match = await scriptedTable({ entranceId: 10006, seat: 2, searching: true });
    // Reels turn at seats 0 and 2 only, because a table for two uses opposite seats. No room is
    // entered while they turn.
    expect([0, 1, 2, 3].map((seat) => isVisible(`matching${seat}`))).toEqual([true, false, true, false]);
    expect(match.net.socket.sent(MsgId.EnterRoom)).toEqual([]);

    await match.find();
    await run(1);
    // The ids in this request come from the match notice, which is why it can go out only after
    // `find`.
    expect(match.net.socket.sent(MsgId.EnterRoom)).toEqual([{ userId: userAt(2), battleId: 'b1', gRoomId: 'r1' }]);
    expect(events.mock.calls.map(([name]) => name)).toContain('2players_classic_suc');
    expect([isVisible('matching2'), ModelLocator.guidePlaySameGameTimes]).toEqual([false, 1]);
    // With the player at seat 2, yellow is client colour 0, and the player's own piece 301
    // therefore lies in the lower left quarter, as checked below.
    expect(ModelLocator.clientColor).toEqual({ YELLOW: 0, BLUE: 1, RED: 2, GREEN: 3 });
    expect([textOf('seatPlayer_0/lab-nickname'), textOf('seatPlayer_2/lab-nickname')]).toEqual(['Anika', 'Mira']);
    expect(isVisible('seatPlayer_1')).toBe(false);
    const yellow = findNode('PieceItem_301');
    expect(yellow.x < 0 && yellow.y < 0).toBe(true);
  });

  // The callback plants another board and an old chat line before the screen opens. Without them
  // the test could not tell that the board is taken from the matching info and that the chat is
  // emptied.
  it('is on the player’s own board, with the music of a match and an empty chat', async () => {
    const music = vi.fn();
    await scriptedTable({ entranceId: 10001, searching: true }, () => {
      vi.spyOn(veltro.audio, 'playMusicLoop').mockImplementation(music);
      ModelLocator.matchingInfo.chessboardEquip = 104003;
      ModelLocator.chatHistory = [{ fromUserName: 'An earlier rival' }];
    });
    expect([isVisible('boardBg/board-104003'), music.mock.calls]).toEqual([true, [['audios/bg_music']]]);
    const { chatHistory, curPlayerPosition } = ModelLocator;
    expect([chatHistory, curPlayerPosition]).toEqual([[], PlayerPosition.Gaming]);
  });

  it('names the stake, which a newcomer has not seen before', async () => {
    await scriptedTable({ entranceId: 10001, searching: true });
    expect(textOf('searching')).toBe('Finding opponents… 500');
  });

  // The first login falls into the search and sends nothing. The match found sends one request and
  // the login after it sends another, which makes two.
  it('enters no room on a socket login until a match has been found', async () => {
    const match = await scriptedTable({ entranceId: 10001, searching: true });
    await match.say(MsgId.Login, {});
    expect(match.net.socket.sent(MsgId.EnterRoom)).toHaveLength(0);
    await match.find();
    await match.say(MsgId.Login, {});
    expect(match.net.socket.sent(MsgId.EnterRoom)).toHaveLength(2);
  });

  // The first table sends the player back to the Hall with the table list over it, while the
  // second keeps the match screen open after the same failure.
  it.each([
    [10001, ['Hall', 'Schema']],
    [20001, ['Ludo']],
  ])('failing at %i leaves %j', async (entranceId, screens) => {
    await scriptedTable({ entranceId, searching: true });
    veltro.message.dispatchEvent(GameEvent.RespMatchingMsgNotify, { respCode: { errCode: 'FAIL' } });
    await run(0.3);
    expect(openScreens()).toEqual(screens);
  });

  // The server has the last word: only its `true` ends the search, and `false` keeps the player on
  // the screen because a match may be on its way.
  it.each([
    [true, ['Hall']],
    [false, ['Ludo']],
  ])('is cancelled by quitting, if the server says %s', async (cancelled, screens) => {
    const { net } = await scriptedTable({ entranceId: 10001, searching: true });
    net.http.reply('/game/cancelMatch', cancelled);
    await leave();
    expect(openScreens()).toEqual(screens);
    expect(net.http.sentTo('/game/cancelMatch')).toMatchObject([
      { userId: userAt(0), entranceId: '10001', gameType: 0, matchType: 2 },
    ]);
    // No battle has begun during a search, so the battle's own quit message must not be sent.
    expect(net.socket.sent(MsgId.QuitGame)).toEqual([]);
  });

  // The first attempt is told that the search cannot be cancelled, which keeps the screen open.
  // The second must still get out, and the reply for leaving a room is prepared for it.
  it('whose match is found but never entered can be quit all the same', async () => {
    const { net } = await scriptedTable({ entranceId: 10001, searching: true });
    net.http.reply('/game/cancelMatch', false).reply('/game/room/leave');
    await leave();
    await leave();
    expect(openScreens()).toEqual(['Hall']);
  });

  // A starting time of 0 must count as given, since the screen compares it with `undefined` and
  // not by truthiness. The cards follow one second later, so only the board is open at first.
  it('introduces a Magic table’s cards after a second', async () => {
    await scriptedTable({ entranceId: 12001, searching: true, params: { startMatchingTime: 0 } });
    expect(openScreens()).toEqual(['Ludo']);
    await run(1);
    expect(paramsOf(UIID.RoundEvent)).toEqual({ pid: '12001' });
  });
});

describe('the beginning', () => {
  // The two seconds let the waiting text appear. The status `GAMING` then has to take it away at
  // once, with no further time run.
  it('says whom it waits for', async () => {
    const match = await scriptedTable({ entranceId: 10001 });
    await run(2);
    expect(textOf('searching')).toBe('Waiting for players…');
    await match.say(MsgId.GameStatusNotify, { status: 'GAMING' });
    expect(isVisible('searching')).toBe(false);
  });

  // Removes the screen without playing, so the flag can be cleared only by the screen's own
  // teardown. A flag left behind would mark the next match as a newcomer's.
  it('of a newcomer’s match that leads nowhere leaves no newcomer behind', async () => {
    await scriptedTable({ entranceId: 10001, params: { newPlayerGame: true } });
    expect(ModelLocator.newPlayerGaming).toBe(true);
    veltro.gui.remove(UIID.Ludo);
    expect(ModelLocator.newPlayerGaming).toBe(false);
  });
});

describe('leaving', () => {
  it.each([
    [10001, UIID.Hall, {}],
    [50001, UIID.Hall, { page: 4 }],
    [30001, UIID.VIP, {}],
  ])('table %i leads to its lobby', async (entranceId, lobby, params) => {
    const { net } = await scriptedTable({ entranceId });
    net.http.reply('/game/room/leave');
    await leave();
    expect(net.socket.sent(MsgId.QuitGame)).toEqual([{ battleId: 'b1' }]);
    expect(openScreens()).toEqual([UIID[lobby]]);
    expect(paramsOf(lobby)).toEqual(params);
    const { seatInfoList, chessMap, guidePlayForceQuit } = ModelLocator;
    expect([seatInfoList, chessMap, guidePlayForceQuit]).toEqual([[], {}, true]);
    // A VIP table stores this record when it opens, so the check carries its weight in the 30001
    // row: a record left in storage would still point to the room just left.
    expect(veltro.storage.get(StorageKey.MatchRecord)).toBeFalsy();
  });

  // Rank 1 is already won, so leaving gives the result a chance to arrive. The board is still
  // there after 2.5 seconds and gone a second later, without any toast.
  it('with a place in hand waits a moment for the result, but not for a server that has none', async () => {
    const match = await scriptedTable({ entranceId: 11006, players: { 0: { rank: 1 } } });
    await match.throws([6, 2], 1);
    match.net.http.reply('/game/room/leave');
    await tapOn('goBtn', 2.5);
    expect(openScreens()).toEqual(['Ludo']);
    await run(1);
    expect([openScreens(), toasts()]).toEqual([['Hall'], []]);
  });

  it('stays, and says why, when the server refuses', async () => {
    const { net } = await scriptedTable({ entranceId: 10001 });
    net.http.refuse('/game/room/leave', 409, 'Not now');
    await leave();
    expect([openScreens(), toasts()]).toEqual([['Ludo'], ['Not now']]);
  });

  // The held requests never answer, so leaving has to rest on a time limit. Just after accepting
  // the board is still open; three seconds later the player is in the Hall with a toast about
  // reconnecting.
  it.each([
    ['a match', false],
    ['a search', true],
  ])('%s takes seconds on a dead line, and the player hears of it', async (_, searching) => {
    const { net } = await scriptedTable({ entranceId: 10001, searching });
    for (const path of ['/game/cancelMatch', '/game/room/leave', '/seat/userRoomInfo'] as const) net.http.hold(path);
    await leave();
    expect(openScreens()).toEqual(['Ludo']);
    await run(3);
    expect([openScreens(), toasts()]).toEqual([['Hall'], [expect.stringContaining('reconnecting')]]);
  });

  // The shop belongs to the board and closes with it. The reward was queued for the Hall, so it
  // stays out of sight during the match and opens only once the Hall is there.
  it('takes along the shop that is open over the board, but no reward that waits', async () => {
    await scriptedTable({ entranceId: 10001 });
    usePlainScreens(UIID.RewardPopUp);
    await tapOn('goldZone');
    PopupSystem.Ins.openInHall(UIID.RewardPopUp, { rewards: [] });
    await run(0.3);
    expect(openScreens()).toEqual(['Ludo', 'ShopQuick']);
    veltro.gui.replace(UIID.Ludo, UIID.Hall);
    await run(0.3);
    expect(openScreens()).toEqual(['Hall', 'RewardPopUp']);
  });

  // The dialog depends on the first task's rewards: with something to lose the newcomer is shown
  // it, and with an empty list the plain question is enough.
  it.each([
    [[{ rewardType: 1, subId: 0, reward: 100 }], 'LudoQuitNewPlayer'],
    [[], 'GeneralDialog'],
  ])('asks a newcomer with the rewards %j in %s', async (rewards, dialog) => {
    await scriptedTable({ entranceId: 10000, params: { newPlayerGame: true } }, () => {
      Apps.httpProxy.newPlayerTaskRecords = [{ taskId: 1, sort: 1, rewards }];
    });
    await pressQuit();
    expect(openScreens()).toEqual(['Ludo', dialog]);
  });

  // The table's stake is 500 and the shared multiplier 3, so the loss shown is 3 × 500 × 3 = 4500.
  // A cache of -5 leaves nothing to lose, and the plain dialog is used.
  it('a Gold Rush costs three stakes at the shared rate, unless the player has nothing left', async () => {
    const match = await scriptedTable({ entranceId: 61002 });
    await match.say(MsgId.MultiplierNotify, { globalMultiplier: 3 });
    await pressQuit();
    expect(paramsOf(UIID.LudoGiveupDialog)).toMatchObject({ lost: 4500 });
    veltro.gui.remove(UIID.LudoGiveupDialog);
    await match.say(MsgId.InGameCapitalNotify, { items: [{ sitNo: 0, coinCache: -5 }] });
    await pressQuit();
    expect(openScreens()).toEqual(['Ludo', 'GeneralDialog']);
  });

  // Without a room id there is nothing to tell the server, so no request for leaving is sent. The
  // waiting dialog must close with the board all the same.
  it('a match that was resumed without its room’s id takes the wait for a bankrupt rival along', async () => {
    const match = await scriptedTable({ entranceId: 61001 });
    ModelLocator.roomId = '';
    await match.standings({ 1: { bankruptcy: true } });
    Apps.facade.sendNotification(Notices.Ludo.APP_LUDO_QUIT_ROOM);
    await run(0.3);
    expect([openScreens(), match.net.http.sentTo('/game/room/leave')]).toEqual([['Hall'], []]);
  });

  // The screen is replaced while the request is still under way. The request counts as sent once,
  // but its answer must not pull the player from the table list to a lobby.
  it.each([
    ['/game/cancelMatch', true],
    ['/game/room/leave', false],
  ] as const)('is over when the screen has gone: a late answer to %s leads nowhere', async (path, searching) => {
    const { net } = await scriptedTable({ entranceId: 10001, searching });
    net.http.reply(path, true);
    Apps.facade.sendNotification(Notices.Ludo.APP_LUDO_QUIT_ROOM);
    veltro.gui.replace(UIID.Ludo, UIID.Schema);
    await run(0.3);
    expect([openScreens(), net.http.sentTo(path).length]).toEqual([['Schema'], 1]);
  });

  // Bankruptcy at the player's own seat 0 brings up an offer of gold. Quitting right then must
  // close it too, or it would hang over the Hall.
  it('just as the gold runs out takes the offer of gold along', async () => {
    const match = await scriptedTable({ entranceId: 61001 });
    match.net.http.reply('/game/room/leave');
    await match.standings({ 0: { bankruptcy: true } });
    Apps.facade.sendNotification(Notices.Ludo.APP_LUDO_QUIT_ROOM);
    await run(0.3);
    expect(openScreens()).toEqual(['Hall']);
  });

  // Nobody taps anything here: both messages come from the server, and both end in the Hall. The
  // second table is opened afresh because the first screen is already gone.
  it('is forced by a refused entry, and by the end of the room', async () => {
    const refused = await scriptedTable({ entranceId: 10001 });
    await refused.say(MsgId.EnterRoom, { respCode: { errCode: 'FAIL' } });
    expect(openScreens()).toEqual(['Hall']);
    const ended = await scriptedTable({ entranceId: 10001 });
    await ended.say(MsgId.GameStatusNotify, { status: 'END' });
    expect(openScreens()).toEqual(['Hall']);
  });
});

describe('the result', () => {
  // For a Gold Rush the number of rows decides: four at 61001 lead to the Hall with the dialog
  // over it, while a single row leaves the board in place. A ranked match replaces the board
  // altogether.
  it.each([
    { entranceId: 10001, rows: 2, screens: ['Ludo', 'SettlementDialog'] },
    { entranceId: 40001, rows: 2, screens: ['Ludo', 'SettlementDialog'] },
    { entranceId: 50001, rows: 2, screens: ['SettlementRankMatch'] },
    { entranceId: 61001, rows: 4, screens: ['Hall', 'SettlementDialog'] },
    { entranceId: 62001, rows: 2, screens: ['Hall', 'SettlementDialog'] },
    { entranceId: 61001, rows: 1, screens: ['Ludo', 'SettlementDialog'] },
    { entranceId: 70001, rows: 2, screens: ['Ludo', 'SettlementRace'] },
  ])('of $entranceId with $rows rows leaves $screens', async ({ entranceId, rows, screens }) => {
    const match = await scriptedTable({ entranceId });
    const playerRankSettle = { rankCode: 3, subRank: 2, currentPoints: 1 };
    const gamePlayerResult = Array.from({ length: rows }, (_, sitNo) => ({ userId: userAt(sitNo), playerRankSettle }));
    await match.say(MsgId.GameResultNotify, { entranceId: String(entranceId), gamePlayerResult });
    await run(0.3);
    expect(openScreens()).toEqual(screens);
    expect(Monetary.Ins.enableAlmsVerification).toBe(entranceId === 70001);
    // Each result carries rank code 3, yet among these rows only 10001 takes it over, and the
    // others keep the player's rank at 1.
    expect(ModelLocator.user.extraInfo.playerRank.rankCode).toBe(entranceId === 10001 ? 3 : 1);
    expect(ModelLocator.canGuidePlayRecommend).toBe(false);
  });

  // The question is already open when the result arrives. Left standing, it would offer to quit a
  // match that is over. The single row keeps the board open at 61001 as well.
  it.each([40001, 61001])('at %i takes the question whether to leave along', async (entranceId) => {
    const match = await scriptedTable({ entranceId });
    await pressQuit();
    await match.say(MsgId.GameResultNotify, { entranceId: String(entranceId), gamePlayerResult: [{}] });
    await run(0.3);
    expect(openScreens()).toEqual(['Ludo', 'SettlementDialog']);
  });

  // The banner is opened first, so the settlement has to replace the board itself and not
  // whichever screen happens to be on top.
  it('of a ranked match takes the place of the board whatever banner floats above', async () => {
    const match = await scriptedTable({ entranceId: 50001 });
    const banner = { popupMode: PopupMode.Server, popupType: PopupType.TaskProgress, content: {} } as const;
    PopupSystem.Ins.open(UIID.PopupMsgNotify, banner);
    await match.say(MsgId.GameResultNotify, { entranceId: '50001' });
    await run(1);
    expect(openScreens()).toEqual(['PopupMsgNotify', 'SettlementRankMatch']);
  });

  // The first check makes sure that the throw button and the timer were showing, as the second
  // would otherwise pass on a board where no turn had begun.
  it('ends the turn that was running', async () => {
    const match = await scriptedTable({ entranceId: 10001 });
    await match.status('THROW_DICE_START');
    expect([isVisible('throwBtn'), isVisible('timeSpr')]).toEqual([true, true]);
    await match.say(MsgId.GameResultNotify, { entranceId: '10001' });
    expect([isVisible('throwBtn'), isVisible('timeSpr')]).toEqual([false, false]);
  });

  // The index moves from 0 to 1, and recommending a game becomes allowed, which an ordinary match
  // leaves at `false`.
  it('of a newcomer’s match moves the series on', async () => {
    const match = await scriptedTable({ entranceId: 10001, params: { newPlayerGame: true } });
    await match.say(MsgId.GameResultNotify, { entranceId: '10001' });
    expect(openScreens()).toContain('SettlementDialog');
    expect([ModelLocator.newPlayerGameIndex, ModelLocator.canGuidePlayRecommend]).toEqual([1, true]);
  });
});

describe('the bars', () => {
  // Non-digits are stripped so that separators and labels do not matter. The bubble is open 0.2
  // seconds after the first throw, and a second throw, after it has closed, must not open it
  // again.
  it('show the paid places at the first throw, for three seconds', async () => {
    const match = await scriptedTable({ entranceId: 11001 });
    await match.status('THROW_DICE_START', 1);
    await run(0.2);
    expect(textsOf('rewardContainer').map((text) => text.replace(/\D/g, ''))).toEqual(['1500', '400']);
    await run(3);
    await match.status('THROW_DICE_START', 2);
    expect(isVisible('rewardInfo')).toBe(false);
  });

  // The proxies and the reply have to be registered before the screen opens, because the screen
  // asks for the prizes while it sets up its table.
  it('show a tournament’s prizes once they have come', async () => {
    await scriptedTable({ entranceId: 70001 }, ({ net }) => {
      Apps.facade.registerProxy(new RaceRoomListProxy());
      Apps.facade.registerProxy(new RaceMainProxy());
      Apps.raceMainProxy.raceCfgId = 7;
      const body = JSON.stringify({ code: 200, data: [{ id: 7, reward: '[900,0]', rewardType: 2 }] });
      net.http.respond('/support/bizCfg/getTournamentConfig', () => ({ status: 200, body }));
    });
    await tapOn('rewardBtn');
    expect(textOf('rewardContainer')).toContain('900');
    await tapOn('rewardBgBtn');
    expect(isVisible('rewardInfo')).toBe(false);
  });

  it('clear the notch of a window that has grown since, and the seats with them', async () => {
    // The window size is shared by all tests, so it is put back even if an assertion fails.
    onTestFinished(() => screen.resize(DESIGN_SIZE));
    const tall = { width: 720, height: 1600 };
    const heightOfSeat = async () => {
      await run(0.1);
      return findNode('seatPlayer_2').worldPosition.y;
    };
    await scriptedTable({ entranceId: 10001 });
    screen.resize(tall);
    // The first table is opened at the design size and then grows, and the second opens in the
    // tall window. Equal seat heights show that a resize gives the same layout as a fresh start.
    const grown = await heightOfSeat();
    await scriptedTable({ entranceId: 10001 });
    expect(grown).toBe(await heightOfSeat());
  });

  // The back key does not leave the match: the first press opens the menu, which makes its buttons
  // measurable, and the second folds it.
  it('change sides in Arabic, and the back key folds the menu out and in', async () => {
    await scriptedTable({ entranceId: 10001 }, undefined, 'ar');
    await pressBack();
    const sides = ['foldBtn', 'goldZone', 'diamondZone', 'chatBgSpr', 'quitBtn', 'settingBtn'].map((name) =>
      Math.sign(findNode(name).x),
    );
    // A sign of 1 means right of the parent's centre and -1 left of it, so the fold button and the
    // gold lie on the right and the diamonds on the right half's opposite within their own
    // parent's layout.
    expect(sides).toEqual([1, 1, -1, 1, 1, -1]);
    expect(isVisible('eventBtn')).toBe(false);
    await pressBack();
    expect([isVisible('foldMc'), openScreens()]).toEqual([false, ['Ludo']]);
  });

  // Table 12001 has a mode without a name here, so its line is hidden while the number of players
  // stays.
  it.each([
    [10001, true],
    [12001, false],
  ])('at %i, the menu has a line for the variation: %s', async (entranceId, named) => {
    await scriptedTable({ entranceId });
    await tapOn('foldBtn', 0.5);
    expect([isVisible('varNameTxt'), isVisible('playersTxt')]).toEqual([named, true]);
  });

  // At a Gold Rush the tap is swallowed, because the balance itself is being played for.
  it.each([
    [10001, true],
    [61001, false],
  ])('at %i, the balance opens the shop: %s', async (entranceId, opens) => {
    await scriptedTable({ entranceId });
    await tapOn('goldZone');
    expect(veltro.gui.has(UIID.ShopQuick)).toBe(opens);
  });

  // The controls are tapped in turn, half a second apart. Whatever starts in the menu must fold it
  // first, so a screen opened from there never has the menu lying open beneath it.
  it.each([
    [12001, ['foldBtn', 'settingBtn'], ['Setting']],
    [12001, ['foldBtn', 'eventBtn'], ['RoundEvent']],
    [12001, ['foldBtn', 'warnBtn'], []],
    [12001, ['foldBtn', 'foldBg'], []],
    [12001, ['diamondZone'], ['ShopQuick']],
    [61001, ['compoundRuleBtn'], ['CompoundGuideDialog']],
  ])('at %i, %j opens %j and leaves the menu folded', async (entranceId, controls, screens) => {
    await scriptedTable({ entranceId });
    for (const control of controls) await tapOn(control, 0.5);
    expect([openScreens(), isVisible('foldMc')]).toEqual([['Ludo', ...screens], false]);
  });

  // The flag is set before the screen opens, and the warning waits three seconds, so a short gap
  // while connecting goes unmentioned.
  it('warn of a connection that is still down after three seconds', async () => {
    await scriptedTable({ entranceId: 10001 }, () => {
      ModelLocator.isConnectedServer = false;
    });
    const warned = () => veltro.gui.has(UIID.NetInvalidTips);
    expect(warned()).toBe(false);
    await run(3);
    expect(warned()).toBe(true);
  });

  // The dialog needs a moment to open but must close at once, hence no time is run after the
  // second event. A fresh login counts as a sign of recovery just like the reopened line.
  it.each([
    [GameEvent.NetOff, GameEvent.NetOpen, 'NetOffDialog'],
    [GameEvent.NetOffPopUp, GameEvent.NetOpenPopUp, 'ReconnectDialog'],
    [GameEvent.NetOff, GameEvent.LoginSuccessWs, 'NetOffDialog'],
  ] as const)('say %s, and take it back', async (lost, back, dialog) => {
    await scriptedTable({ entranceId: 10001 });
    veltro.message.dispatchEvent(lost);
    await run(0.1);
    expect(openScreens()).toContain(dialog);
    veltro.message.dispatchEvent(back);
    expect(openScreens()).toEqual(['Ludo']);
  });
});

describe('voice and chat', () => {
  // Takes the same road as the server's word: the screen's mediator hears the notification and
  // passes the status to the voice button.
  const tell = (status: VoiceStatus | -1) => Apps.facade.sendNotification(Notices.Ludo.APP_LUDO_VOICE_STATUS, status);

  it('the microphone is bought, closes at once, and opens only when the server agrees', async () => {
    const { net } = await scriptedTable({ entranceId: 20001 }, () => Apps.facade.registerProxy(new PageProxy()));
    const microphone = vi.spyOn(VoiceManager.Ins, 'changeMicrophone');
    vi.spyOn(Apps.pageProxy, 'unlockVoice').mockResolvedValue();
    tell(VoiceStatus.LOCK);
    expect(textOf('voiceCost')).toBe('Unlock: 10');
    // The three taps unlock, close and ask to open. Only the last two send a status, and the
    // microphone has by then heard a single `false`, since opening waits for the server.
    for (const _ of ['unlock', 'close', 'open']) await tapOn('voiceBtn');
    expect(findNodes('voiceCost')).toEqual([]);
    expect(net.socket.sent(MsgId.SwitchImStatus).map(({ imStatus }) => imStatus)).toEqual([
      VoiceStatus.CLOSE,
      VoiceStatus.OPEN,
    ]);
    expect(microphone.mock.calls).toEqual([[false]]);
    tell(VoiceStatus.OPEN);
    expect(microphone).toHaveBeenLastCalledWith(true);

    // The server has not heard of it, and tells its own word again after a reconnection.
    await tapOn('voiceBtn');
    // The player has just closed the microphone, and the server repeats its outdated OPEN. The
    // player's choice wins: the microphone stays shut and the status is sent again, a fourth
    // request after the two above and the one from this tap.
    tell(VoiceStatus.OPEN);
    expect([microphone.mock.lastCall, net.socket.sent(MsgId.SwitchImStatus).length]).toEqual([[false], 4]);
  });

  // The lock still shows, so only the price is left out and not the whole locked state.
  it('names no price in a VIP room', async () => {
    await scriptedTable({ entranceId: 30001 });
    tell(VoiceStatus.LOCK);
    expect([isVisible('voiceLock'), isVisible('voiceCost')]).toEqual([true, false]);
  });

  // The status -1 stands for no voice at this table. A tap then has to explain itself with a
  // toast.
  it('a public table has no chat button, and says why it has no voice', async () => {
    await scriptedTable({ entranceId: 10001 });
    tell(-1);
    tap(findNode('voiceBtn'));
    await run(0.2);
    expect(toasts()).toEqual(['Voice chat is only available in chat rooms and private rooms']);
    expect(isVisible('chatBtn')).toBe(false);
  });

  // Nine messages already used would exceed the five free ones, so opening a match must set the
  // count back to 0.
  it('messages of earlier matches do not use up the free ones', async () => {
    await scriptedTable({ entranceId: 20001 }, () => Object.assign(ModelLocator, { chatTrialUse: 9 }));
    expect([ModelLocator.chatTrialRemaining, ModelLocator.chatTrialUse]).toEqual([5, 0]);
  });
});
