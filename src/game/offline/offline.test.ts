/*
 * Plays offline matches through the screens, with the agent and the server behind them: taps and
 * scripted dice go in, and texts, visible nodes and cells come out. play enters at a given
 * position and waits for Red's prompt, and roll throws chosen values, so each expected cell can be
 * worked out by counting on from the start. The seconds given to run, runUntil and the tap helpers
 * let animations and turns go on. The setup before each test starts the UI anew, and the one after
 * it takes back mocks and stubbed globals.
 */
import { afterEach, beforeEach, describe, expect, it, onTestFinished, vi } from 'vitest';
import { Button, clock, input, Skeleton, Sprite } from '@/engine';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { Notices } from '@/model/Notices';
import { UIID } from '@/model/UIID';
import { NativeUtils } from '@/platform/NativeUtils';
import { ResCtrl } from '@/ui/res/ResCtrl';
import { breakScreens, usePlainScreens } from '@/ui/testing/plainScreens';
import {
  findNode,
  findNodes,
  isVisible,
  openScreen,
  openScreens,
  paramsOf,
  pressBack,
  run,
  runUntil,
  startUi,
  tap,
  tapOn,
  textOf,
  textsOf,
} from '@/ui/testing/startUi';
import type { ChessMap } from '../rules/chessMap';
import { CampIndex, GameMode, PlayMode, RobotType } from '../rules/LudoDefine';
import { LudoChannel } from './channel/LudoChannel';
import { LudoAgent } from './client/LudoAgent';
import { enterMatch } from './offline.fixture';
import { dice } from './server/dice';
import { LudoServer } from './server/LudoServer';

const { Red, Green, Yellow } = CampIndex;

/**
 * Throws when there is no board, so callers need no check of their own.
 */
const board = () => LudoAgent.inst.board ?? expect.unreachable('No board is built');
const turnCamp = () => LudoServer.inst.board?.turnCamp();
/**
 * The cell the screen has the piece on, as camp_gid, for instance 0_7; expectBoardInStep compares
 * it with the referee's.
 */
const cellOf = (pid: number) => `${board().pieceOf(pid).grid?.camp}_${board().pieceOf(pid).grid?.gid}`;
const diceRow = () => findNodes('diceList').flatMap((row) => row.children.map(({ name }) => name));
const prompted = (camp: CampIndex) => isVisible(`seatPlayer${camp}/touzi/throwBtn`);
const crest = () => ['Trophy', 'Popper', 'Cloud'].filter((name) => isVisible(name));
/**
 * The pieces offered for a move, told by a skeleton whose animation name starts with light.
 */
const lit = () =>
  board()
    .items.pieces.filter(({ node }) => node.getComponentInChildren(Skeleton)?.animation.startsWith('light'))
    .map(({ pid }) => pid);

async function play(mode: GameMode, seating: PlayMode, positions?: ChessMap): Promise<void> {
  enterMatch(mode, seating, positions);
  await runUntil(() => prompted(Red));
}

/**
 * Scripts all the values at once, then waits for the button before each throw. Every value but the
 * last therefore has to earn another throw, as a 6 does; otherwise the next value would fall to
 * another seat.
 */
async function roll(...values: number[]): Promise<void> {
  dice.script(...values);
  for (const _ of values) {
    await runUntil(() => isVisible('throwBtn'));
    await tapOn('throwBtn', 1.1);
  }
}

const tapPiece = (pid: number, seconds = 0.6) => tapOn(`piece-${pid}`, seconds);

/** Every piece stands still on the cell that the referee has it on. */
function expectBoardInStep(): void {
  for (const piece of LudoServer.inst.board?.camps.flatMap(({ pieces }) => pieces) ?? []) {
    const { node, grid } = board().pieceOf(piece.pid);
    expect(cellOf(piece.pid)).toBe(String(piece.gridOf()));
    // A piece without a cell gives NaN, which no position comes close to, so the check fails
    // instead of passing unseen.
    expect(node.x).toBeCloseTo(grid?.node.x ?? Number.NaN);
  }
}

beforeEach(async () => {
  await startUi();
  await run(1);
  dice.script();
});

afterEach(() => {
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

describe('pass and play', () => {
  it('starts Blitz for two, where an arrow earns another throw', async () => {
    await openScreen(UIID.LofMatch);
    expect(textsOf('variations')).toEqual(['Blitz', 'Classic']);
    expect(textsOf('seats')).toEqual(['Player 1', 'Player 2']);
    await tapOn('startBtn');
    expect([openScreens(), cellOf(101), cellOf(301)]).toEqual([['LofRoom'], '0_2', '2_2']);
    await roll(4);
    // Only 101 is on the track, and a 4 does not bring a waiting piece out.
    expect(lit()).toEqual([101]);
    await tapPiece(101, 1.5);
    // Four steps from 0_2 make 0_6; the arrow carries the piece on to 0_7 and earns the new throw.
    expect([cellOf(101), prompted(Red)]).toEqual(['0_7', true]);
  });

  it('asks which die to spend only when there is a choice', async () => {
    await play(GameMode.Classic, PlayMode.Single4, { 101: '0_3' });
    await roll(6, 6, 3);
    // 102 is still waiting, and only a 6 can bring it out, so the tap spends one without asking. A
    // 6 and the 3 are left.
    await tapPiece(102);
    expect([cellOf(102), diceRow()]).toEqual(['0_2', ['die-6', 'die-3']]);
    await tapPiece(101);
    // 101 can use either die that is left, so now the choice appears, with the lower value first.
    expect(findNode('Faces').children.map(({ name }) => name)).toEqual(['choice-3', 'choice-6']);
    // A tap beside the choice closes it and spends nothing.
    tap({ x: 40, y: 600 });
    await run(0.6);
    expect([isVisible('Faces'), cellOf(101), diceRow().length]).toEqual([false, '0_3', 2]);
    await tapPiece(101);
    await tapOn('choice-6', 1);
    // Six steps from 0_3 end on 0_9, and the 3 stays in the row.
    expect([cellOf(101), diceRow(), isVisible('Faces')]).toEqual(['0_9', ['die-3'], false]);
  });

  it('passes the turn on three sixes, with nothing left lit', async () => {
    await play(GameMode.Classic, PlayMode.Single4);
    await roll(6, 6, 6);
    // The third six ends the turn, although none of the three dice has been used.
    expect([prompted(Green), lit()]).toEqual([true, []]);
  });

  it('captures, wins, and plays the same match again', async () => {
    await play(GameMode.Blitz, PlayMode.Single2, { 102: '0_-4', 301: '0_5' });
    await roll(3);
    // Three steps from 0_2 end on 0_5, where 301 stands. The next line looks during the shake that
    // a capture gives the board; two seconds later the board is back at 0.
    await tapPiece(101, 0.5);
    expect(board().node.x).not.toBe(0);
    await run(2);
    // 301 is back on its waiting cell, and Red's obstacle has gone because Red made the capture;
    // Yellow's is still up.
    expect([cellOf(301), isVisible('obstacle-0'), isVisible('obstacle-2'), board().node.x]).toEqual([
      '2_13',
      false,
      true,
      0,
    ]);
    await roll(2);
    // 102 needs exactly 2 from 0_-4 to get home, and one piece at home wins Blitz.
    await tapPiece(102, 2.2);
    expect([textsOf('places'), textOf('countdownTxt')]).toEqual([['Player1', 'WINNER', 'Player2'], '100s']);
    expect(crest()).toEqual(['Trophy', 'Popper']);
    await run(0.5);
    await tapOn('againBtn', 3);
    // The new match has the same mode and seats but the ordinary start: 102 waits on 0_14 again,
    // not on 0_-4.
    expect([openScreens(), cellOf(102), prompted(Red)]).toEqual([['LofRoom'], '0_14', true]);
  });

  it('leads home by the turn arrow once the obstacle has gone, and from there by Leave to the hall', async () => {
    usePlainScreens(UIID.Hall);
    await openScreen(UIID.LofMatch);
    await play(GameMode.Blitz, PlayMode.Single2, { 101: '3_10', 102: '0_-5' });
    // Changed on the referee's board alone, since that is the board that decides the move. With
    // its obstacle up, Red could not turn in towards home.
    for (const side of LudoServer.inst.board?.camps ?? []) side.obstacle = false;
    await roll(1);
    await tapPiece(101, 0.5);
    // One step from 3_10 meets the turn arrow, which has to light up in Red's colour before it
    // carries the piece to 0_-1.
    await runUntil(() => findNode('turn-teleport-3').getComponentInChildren(Skeleton)?.animation === 'red', 1);
    await runUntil(() => prompted(Red), 2);
    expect(cellOf(101)).toBe('0_-1');
    await roll(1);
    // One step from 0_-5 brings 102 home and ends the match.
    await tapPiece(102, 3);
    await tapOn('leaveBtn', 0.5);
    expect(openScreens()).toEqual(['LofMatch']);
    await pressBack();
    expect(openScreens()).toEqual(['Hall']);
  });

  it('opens the rules, the settings and the shop, each with its parameters', async () => {
    usePlainScreens(UIID.Rules, UIID.Setting, UIID.ShopQuick);
    // Reads the parameters while the screen is still open, then removes it so that the next
    // control can be tapped.
    const opened = async (control: string, id: UIID) => {
      await tapOn(control);
      const params = paramsOf(id);
      veltro.gui.remove(id);
      await run(0.3);
      return params;
    };
    await openScreen(UIID.LofMatch);
    expect([await opened('goldZone', UIID.ShopQuick), await opened('diamondZone', UIID.ShopQuick)]).toEqual([2, 3]);
    await tapOn('startBtn');
    await tapOn('foldBtn');
    expect([textOf('variationTxt'), await opened('rulesBtn', UIID.Rules)]).toEqual(['Blitz', { offline: true }]);
    // Choosing an entry folds the menu, so it has to be unfolded before each one.
    await tapOn('foldBtn');
    expect([await opened('settingBtn', UIID.Setting), isVisible('foldMenu')]).toEqual([true, false]);
    await tapOn('foldBtn');
    await tapOn('warnBtn');
    expect(isVisible('foldMenu')).toBe(false);
  });

  it('shows an advertisement from the second start of a day', async () => {
    vi.stubGlobal('ludoHost', { os: 'android' });
    vi.spyOn(NativeUtils.General, 'analytics').mockReturnValue();
    // With the request held back no room opens, and the same start button can be clicked three
    // times.
    vi.spyOn(LudoAgent.inst, 'requestEnterRoom').mockReturnValue();
    const advertise = vi.spyOn(NativeUtils.General, 'showGoogleInterstitialAdById').mockReturnValue();
    await openScreen(UIID.LofMatch);
    const shownAfterEachStart = [];
    // Yesterday stands for any stored date that is not today; undefined leaves the date that the
    // start before it stored.
    for (const date of ['yesterday', undefined, 'yesterday']) {
      if (date) veltro.storage.set('OfflinePlayDate', date);
      findNode('startBtn').emit('click', findNode('startBtn').getOrAddComponent(Button));
      shownAfterEachStart.push(advertise.mock.calls.length);
    }
    // These are running totals: only the second start, with today's date already stored, adds an
    // advertisement.
    expect(shownAfterEachStart).toEqual([0, 1, 1]);
  });
});

describe('a move always ends', () => {
  it('when the same piece is sent on while it still hops', async () => {
    await play(GameMode.Classic, PlayMode.Single2, { 101: '0_3', 301: '0_9' });
    await roll(6, 2);
    LudoAgent.inst.requestMovePiece({ camp: Red, pid: 101, diceNum: 6 });
    // Just over the agent's 500 ms limit, so the second move is not dropped as a double tap, yet
    // soon enough that the first walk is still going on.
    await run(0.55);
    LudoAgent.inst.requestMovePiece({ camp: Red, pid: 101, diceNum: 2 });
    await run(3);
    // 3 and 6 make 0_9, where 301 is captured, and 2 more make 0_11. The capture is what prompts
    // Red again.
    expect([cellOf(101), cellOf(301), prompted(Red)]).toEqual(['0_11', '2_13', true]);
    expectBoardInStep();
  });

  it('and gives no throw that the player has already made meanwhile', async () => {
    await play(GameMode.Classic, PlayMode.Single4, { 101: '0_3', 201: '0_4', 301: '1_3' });
    await roll(6, 6, 1);
    dice.script(2, 3);
    // The first and the last of three queued walks capture; both throws are made before the last has ended.
    for (const diceNum of [1, 6, 6]) LudoChannel.request('MovePiece', { camp: Red, pid: 101, diceNum });
    for (const _ of [2, 3]) {
      await runUntil(() => prompted(Red));
      await tapOn('throwBtn', 1.02);
    }
    await run(3);
    // Two captures earned two throws, and both are spent. The end of the last walk must not bring
    // the prompt back.
    expect([cellOf(101), diceRow(), prompted(Red)]).toEqual(['1_3', ['die-2', 'die-3'], false]);
  });

  it.each(['missing', 'replaced'])('when its animations are %s', async (trouble) => {
    // Without a skeleton no animation can report its end, and the move still has to finish.
    if (trouble === 'missing') vi.spyOn(ResCtrl.Ins, 'getPieceSpineAsync').mockResolvedValue(null);
    await play(GameMode.Classic, PlayMode.Single2, { 101: '0_3', 301: '0_5' });
    await roll(2);
    await tapPiece(101, 0.02);
    await runUntil(() => {
      // Playing idle at every check cuts off whatever the pieces are playing, so the end of the
      // hop animation may never come. The capture on 0_5 has to prompt Red again within two
      // seconds all the same.
      if (trouble === 'replaced') for (const piece of board().items.pieces) piece.playIdle();
      return prompted(Red);
    }, 2);
  });

  it('when the Gold Rush arrival has no effect to show', async () => {
    vi.spyOn(ResCtrl.Ins.getCompoundPieceArrive, 'load').mockResolvedValue(null);
    await play(GameMode.GoldRush, PlayMode.Single4, { 101: '0_-5' });
    await roll(1);
    await tapPiece(101, 1);
    // One step from 0_-5 gets home, and Gold Rush puts the piece back on its start even though the
    // effect did not load.
    expect(cellOf(101)).toBe('0_2');
  });

  it('however frantically the players tap', async () => {
    await play(GameMode.Arrow, PlayMode.Single4, { 101: '1_3', 202: '1_5', 302: '1_8', 402: '1_9' });
    const turns = [turnCamp()];
    while (turns.length < 12) {
      // Gathered anew for each turn. The buttons are searched for again at each tap below, because
      // they come and go; nodes destroyed in the meantime are filtered out.
      const targets = [...findNodes('touzi'), ...findNodes('diceBtn'), ...board().items.pieces.map(({ node }) => node)];
      await runUntil(() => {
        const live = [...targets, ...findNodes('throwBtn'), ...findNodes('diceBtn')].filter(({ isValid }) => isValid);
        tap(live[Math.floor(clock.random() * live.length)] ?? board().node);
        return turnCamp() !== turns.at(-1);
      }, 120);
      turns.push(turnCamp());
    }
    // Gives the last walks time to end, since a piece in mid-hop would not stand on its cell.
    await run(3);
    expectBoardInStep();
  });
});

describe('against the computer', () => {
  it('needs one person at the table', async () => {
    await openScreen(UIID.RobotMatch);
    await tapOn('count-2');
    // Turns the only person into a robot, so the start is refused and the button goes grey.
    await tapOn('slot-0/changeBtn');
    await tapOn('startBtn');
    expect([openScreens(), findNode('startBtn').grey]).toEqual([['RobotMatch'], true]);
    await tapOn('slot-1/changeBtn');
    // Robots and players are numbered separately, in seat order.
    expect(textsOf('seats')).toEqual(['Robot 1', 'Player 1', 'Robot 2', 'Robot 3']);
    await tapOn('startBtn');
    expect(LudoServer.inst.board?.camps.map(({ nickname }) => nickname)).toEqual([
      'Robot1',
      'Player1',
      'Robot2',
      'Robot3',
    ]);
  });

  it('takes a throw as soon as the turn begins', async () => {
    await play(GameMode.Blitz, PlayMode.Single2, { 101: '0_3', 301: '2_3' });
    input.wary = true;
    // Registered at once, so the setting is put back even when an expectation below fails.
    onTestFinished(() => {
      input.wary = false;
    });
    await run(1);
    dice.script(1, 1);
    tap(findNode('throwBtn'));
    await run(1.1);
    await tapPiece(101, 0);
    await runUntil(() => prompted(Yellow));
    // Tapped as soon as the prompt shows, with no pause: the throw has to count, and the die below
    // proves that it did.
    tap(findNode(`seatPlayer${Yellow}/touzi/throwBtn`));
    await run(1.1);
    expect(diceRow()).toEqual(['die-1']);
  });

  it("refuses taps in a robot's turn, and leaves the result by itself", async () => {
    await openScreen(UIID.RobotMatch);
    // 301 is one step from home, so the robot wins with the 1 scripted for it below.
    enterMatch(GameMode.Blitz, PlayMode.Single2, { 301: '2_-5' }, [RobotType.Player, RobotType.Robot]);
    await roll(1);
    await tapPiece(101);
    await runUntil(() => prompted(Yellow));
    dice.script(1);
    await tapOn('throwBtn');
    // The tap came in the robot's turn, so it has thrown nothing.
    expect(diceRow()).toEqual([]);
    // From here on the robot throws and moves by itself, and the result follows.
    await runUntil(() => isVisible('AvatarView'), 7);
    expect([textsOf('places'), crest()]).toEqual([['Robot1', 'WINNER', 'Player1'], ['Cloud']]);
    const figures = findNodes('Figure').map((node) => node.getComponent(Sprite)?.picture);
    expect(figures).toEqual([expect.stringMatching(/robot$/), expect.stringMatching(/pawn-0$/)]);
    expect(findNodes('AvatarView'), 'the robot has a face of its own').toHaveLength(1);
    // The countdown on the result starts at 100 seconds, so one second more sees it run out.
    await run(101);
    expect(openScreens()).toEqual(['RobotMatch']);
  });
});

it.each([
  ['the friend on the same phone', RobotType.Player, 'audios/success'],
  ['a robot', RobotType.Robot, 'audios/fail'],
])('when %s wins, it sounds like it', async (_, second, sound) => {
  const heard = vi.spyOn(veltro.audio, 'playEffect');
  // Both cases use the same board, with 301 one step from home. Only the second seat differs: the
  // friend has to tap, the robot plays alone.
  enterMatch(GameMode.Blitz, PlayMode.Single2, { 101: '0_3', 301: '2_-5' }, [RobotType.Player, second]);
  dice.script(1, 1);
  await runUntil(() => prompted(Red));
  await tapOn('throwBtn', 1.1);
  await tapPiece(101);
  if (second === RobotType.Player) {
    await runUntil(() => prompted(Yellow));
    await tapOn('throwBtn', 1.1);
    await tapPiece(301);
  }
  await runUntil(() => isVisible('places'), 7);
  // Looks at the success and fail sounds only, and wants exactly one of them in the whole match.
  expect(heard.mock.calls.map(([name]) => name).filter((name) => /success|fail/.test(String(name)))).toEqual([sound]);
});

it('plays Gold Rush for four when the build offers it', async () => {
  // Set before the setup screen opens, because the screen offers Gold Rush only when the setting
  // is on.
  vi.stubGlobal('ludoSettings', { OFFLINE_COMPOUND: '1' });
  await openScreen(UIID.LofMatch);
  await tapOn(`variation-${GameMode.GoldRush}`);
  expect(textsOf('counts')).toEqual(['4P']);
  await play(GameMode.GoldRush, PlayMode.Single4, { 101: '0_-5' });
  await roll(6);
  expect([textsOf('compound/EffectCompound'), textOf('compoundSharedRateTxt')]).toEqual([['x2'], 'x2']);
  expect(isVisible('GoldCoin')).toBe(true);
  await roll(1);
  // From 0_-5 only the 1 fits, as a 6 would overshoot, so no choice comes up.
  await tapPiece(101, 3);
  // The winner's 9000 is the sum of what the three others lose, 3000 each.
  expect(findNodes('Win/Amount').map(textOf)).toEqual(['9000', '-3000', '-3000', '-3000']);
  expect(findNodes('Bankruptcy')).toHaveLength(3);
});

it("sends a broke Gold Rush player's pieces to their start, and sets a seat that keeps winning on fire", async () => {
  await play(GameMode.GoldRush, PlayMode.Single4, { 201: '0_5', 301: '2_9' });
  const broke = LudoServer.inst.board?.campOf(Yellow).player;
  // Changed on the referee's side, so that the next payment takes all that Yellow has left and
  // sends 301 from 2_9 back to 2_2.
  if (broke) broke.compoundCoin = 100;
  // Four seconds let passing effects end, so the count covers only those that stay.
  const lastingEffects = async () => {
    await run(4);
    return findNodes('seatPlayer0/EffectCompound').length;
  };
  await roll(6);
  expect(cellOf(301)).toBe('2_2');
  expectBoardInStep();
  expect(await lastingEffects()).toBe(0);
  await roll(6, 3);
  await tapPiece(101);
  // Takes 101 from 0_2 to 0_5, onto 201. This capture follows two sixes, and only now does the
  // effect on Red's seat stay.
  await tapOn('choice-3');
  expect(await lastingEffects()).toBe(1);
});

it('leaves when another screen tells it to, without a question', async () => {
  usePlainScreens(UIID.Hall);
  await play(GameMode.Blitz, PlayMode.Single2);
  Apps.facade.sendNotification(Notices.Ludo.APP_LUDO_QUIT_ROOM);
  await run(0.3);
  // The hall is back without a tap on any confirmation.
  expect(openScreens()[0]).toBe('Hall');
});

it('drops an unanswered question to quit with the match that it was about', async () => {
  await play(GameMode.Blitz, PlayMode.Single2, { 101: '0_-5' });
  await roll(1);
  // This move wins, but its walk is still under way when the quit question is opened, so the match
  // ends beneath it.
  await tapPiece(101, 0.1);
  await tapOn('foldBtn');
  await tapOn('quitBtn', 3);
  await tapOn('againBtn', 1);
  // Only the new room is open: the question did not carry over into the next match.
  expect(openScreens()).toEqual(['LofRoom']);
});

it('returns to the setup screen when the room cannot be loaded', async () => {
  usePlainScreens(UIID.Hall);
  breakScreens(UIID.LofRoom);
  await openScreen(UIID.LofMatch);
  await tapOn('startBtn', 1);
  // The failed load asks the server to quit, and the reply opens the hall with the setup screen on
  // top.
  expect(openScreens()).toEqual(['Hall', 'LofMatch']);
});

it('holds the first turn until a slow room has loaded', async () => {
  // Swallows the first request to the GUI, so the room does not open and the match has no board
  // yet.
  vi.spyOn(veltro.gui, 'request').mockImplementationOnce(() => {});
  enterMatch(GameMode.Blitz, PlayMode.Single2);
  await run(5);
  await openScreen(UIID.LofRoom);
  // The five seconds above did not count towards the first turn. The wait for it starts with the
  // board, and the prompt still has to come within three seconds.
  await runUntil(() => prompted(Red), 3);
});
