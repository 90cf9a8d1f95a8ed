/*
 * Plays the dice game through its screens, from a signed-in session to the balance after a bet.
 * Helpers tap and hold real buttons and advance the time by set seconds, while `controls` decides
 * how the server answers. The tests cover the stepping of the amount, a bet in its normal and its
 * interrupted course, and the developer keys. Many expectations hang on the timing of a throw,
 * which hides the interface for 3 seconds before the result opens.
 */
import { describe, expect, it, vi } from 'vitest';
import { director, input } from '@/engine';
import { localStore } from '@/engine/localStore';
import { centreOf, mount } from '@/engine/testing/stage';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { Monetary } from '@/model/Monetary';
import { UIID } from '@/model/UIID';
import { type Session, startSignedIn } from '@/startup/testing/launchClient';
import { ResManager } from '@/ui/res/ResManager';
import {
  findNode,
  findNodes,
  isVisible,
  openScreen,
  openScreens,
  pressBack,
  run,
  runUntil,
  tap,
  tapOn,
  textOf,
  textsOf,
  toasts,
} from '@/ui/testing/startUi';
import { loseAnswer } from '../shared/serving.fixture';
import { DiceBetType, winningBetOf } from './DiceBetType';
import { DiceManager } from './scene/DiceManager';
import { DieModel } from './scene/DieModel';

const PLAY = '/dice/game/play';
/**
 * The dice scene switches this camera off for the length of a throw, so it tells whether one is
 * running.
 */
const interfaceIsOn = () => veltro.gui.camera.node.active;
const amount = () => Number(textOf('betTxt'));

async function sitDown(account = {}) {
  const session = await startSignedIn({ account: { level: 5, coin: 50_000, ...account } });
  await openScreen(UIID.DiceGameView);
  // Counts requests that reached the play route, which shows whether a tap really placed a bet.
  return { ...session, bets: () => session.controls.requests(PLAY).length };
}

async function hold(button: string, seconds: number): Promise<void> {
  const point = centreOf(findNode(button));
  input.pointerDown(point);
  // The first 0.55 seconds come on top, so `seconds` measures the repeating alone.
  await run(0.55 + seconds);
  input.pointerUp(point);
  await run(0.3);
}

describe('the amount', () => {
  it('follows single taps and the large steps within the limits, but not two quick taps', async () => {
    await sitDown();
    const amounts = [];
    // From 500 neither step down does anything; then come +5000, +500 and -5000, which end at
    // 1000.
    for (const button of ['lessBtn', 'bigLessBtn', 'bigMoreBtn', 'moreBtn', 'bigLessBtn']) {
      await tapOn(button);
      amounts.push(amount());
    }
    // Two taps 0.05 seconds apart leave the 1000 as it was. The tiles then promise twice that
    // amount, three times for Seven.
    await tapOn('moreBtn', 0.05);
    await tapOn('moreBtn');
    expect([amounts, amount()]).toEqual([[500, 500, 5500, 6000, 1000], 1000]);
    expect(findNodes('winTxt').map(textOf)).toEqual(['2000', '3000', '2000']);
  });

  it('speeds up while a button is held, and stops exactly at the limits', async () => {
    await sitDown();
    await hold('moreBtn', 3.2);
    // The 3.2 seconds give 32 steps: 19 of 500, 10 of 1000 and 3 of 2000, in all 26000.
    expect(amount()).toBe(500 + 19 * 500 + 10 * 1000 + 3 * 2000);
    await hold('moreBtn', 6.5);
    expect([amount(), findNode('moreBtn').grey, findNode('bigMoreBtn').uiButton?.interactable]).toEqual([
      100_000,
      true,
      false,
    ]);
    await hold('lessBtn', 10);
    expect(amount()).toBe(500);
  });

  it('does not go on changing beneath another screen', async () => {
    await sitDown();
    veltro.gui.open(UIID.Setting, true);
    input.pointerDown(centreOf(findNode('moreBtn')));
    await run(2);
    expect(amount()).toBe(500);
  });
});

describe('a bet', () => {
  // The bet is 500. A win on Small shows the payout of 1000 but adds only 500 to the balance, as
  // the stake is gone from it; Seven pays 1500 and adds 1000. A loss shows no amount.
  it.each([
    ['Tile1', DiceBetType.Small, true, '+1000', 500],
    ['Tile2', DiceBetType.Seven, true, '+1500', 1000],
    ['Tile3', DiceBetType.Big, false, '', -500],
  ])('on %s has dice, record, result and balance agree', async (tile, bet, won, shown, gain) => {
    const { controls } = await sitDown();
    controls.planBets(won);
    await tapOn(tile);
    // After 2.6 seconds the dice lie still, but the interface is not back yet, so their top faces
    // can be added up before the result opens.
    await tapOn('startBtn', 2.6);
    const total = veltro.game.root.getComponentsInChildren(DieModel).reduce((sum, die) => sum + die.topFace, 0);
    expect([interfaceIsOn(), winningBetOf(total) === bet]).toEqual([false, won]);
    // Passes the 3 seconds at which the result opens and the interface returns.
    await run(0.8);
    expect([interfaceIsOn(), textOf('amountTxt'), textsOf('recordList'), Monetary.Ins.coin]).toEqual([
      true,
      shown,
      [String(total)],
      50_000 + gain,
    ]);
    // Long enough for the result to close by itself.
    await run(2.5);
    expect(openScreens()).toEqual(['DiceGameView']);
  });

  it('is locked below level 5, and sends a poor player to the shop', async () => {
    await sitDown({ level: 4 });
    expect([isVisible('startBtn'), textOf('lockSign')]).toEqual([false, 'Unlocks at lv.5']);
    const { bets } = await sitDown({ coin: 300 });
    await tapOn('startBtn', 0.5);
    expect([openScreens(), bets()]).toEqual([['DiceGameView', 'ShopQuick'], 0]);
  });

  it('admits no other until it is shown or refused, and starts no throw after closing', async () => {
    const { controls, bets } = await sitDown();
    // The first bet is refused, which frees the button again. Of the two later taps on play only
    // the first sends a request, as its answer takes 2 seconds, so the count is 2. That answer
    // arrives after the screen has closed and must leave no record and no result.
    controls.failPath(PLAY, { code: 409, times: 1 });
    await tapOn('startBtn');
    controls.failPath(PLAY, { delayMs: 2000 });
    for (const button of ['startBtn', 'Tile2', 'startBtn', 'closeBtn']) await tapOn(button);
    await run(2);
    expect([bets(), interfaceIsOn(), openScreens(), Apps.diceGameProxy.betRecord]).toEqual([2, true, [], []]);
  });

  it('whose answer is lost is called unknown, and its gold is counted before the next', async () => {
    const { controls, bets } = await sitDown({ coin: 700 });
    controls.planBets(false);
    // The server plays the bet, but its answer never arrives. The lost 500 still leaves 200 of
    // 700, too little for the next bet, so the second tap opens the shop and no second request
    // goes out.
    loseAnswer(PLAY);
    await tapOn('startBtn', 0.5);
    expect(toasts()).toEqual(['Something went wrong. Your gold shows whether the bet was played.']);
    await tapOn('startBtn', 0.5);
    expect([Monetary.Ins.coin, openScreens(), bets()]).toEqual([200, ['DiceGameView', 'ShopQuick'], 1]);
  });

  it('that still waits for its answer is the one that a reopened screen shows', async () => {
    const { controls, bets } = await sitDown();
    controls.planBets(true);
    controls.failPath(PLAY, { delayMs: 2000, times: 1 });
    await tapOn('startBtn');
    await tapOn('closeBtn');
    await openScreen(UIID.DiceGameView);
    // The new screen asks for 5500, but the proxy is still settling the first bet of 500 and joins
    // that one. Hence a single request and a result of +1000.
    await tapOn('bigMoreBtn');
    await tapOn('startBtn', 2);
    await runUntil(() => isVisible('verdictTxt'));
    await run(0.1);
    expect([textOf('amountTxt'), bets()]).toEqual(['+1000', 1]);
  });

  it('shows its result without the throw when the scene cannot be had', async () => {
    const { controls } = await sitDown();
    // Set after the screen has started its early loads, so the null goes to the load that builds
    // the scene. The result then appears within half a second instead of after the throw.
    vi.spyOn(veltro.res, 'loadAsync').mockResolvedValueOnce(null);
    controls.planBets(true);
    await tapOn('startBtn', 0.5);
    expect([interfaceIsOn(), textOf('amountTxt')]).toEqual([true, '+1000']);
  });

  it.each<[string, (session: Session) => unknown, string]>([
    ['the back key', () => pressBack(0), 'DiceGameResultView'],
    ['a lost connection', ({ controls }) => controls.dropSocket(), 'DiceGameResultView'],
    ['a sign-out', () => Apps.loginProxy.fullLogout(), 'Login'],
    ['a match', () => ResManager.Ins.clear(), 'nothing'],
  ])('ends with the interface on when %s comes during the throw', async (_, interrupt, onTop) => {
    const session = await sitDown();
    await tapOn('startBtn', 0.5);
    expect(interfaceIsOn()).toBe(false);
    await interrupt(session);
    // Runs past the end of the throw. After the back key or a lost connection it finishes and its
    // result opens; a sign-out or a match takes the screens away, and the interface must come back
    // on all the same.
    await run(3);
    expect([interfaceIsOn(), openScreens().at(-1) ?? 'nothing']).toEqual([true, onTop]);
  });

  it('leaves nothing behind after twenty throws, and the back key keeps the last bet', async () => {
    await sitDown();
    await tapOn('moreBtn');
    const counts = [];
    // Twenty bets of 1000 cost at most 20000 of the 50000, so the shop never gets in the way.
    for (let round = 0; round < 20; round++) {
      await tapOn('startBtn');
      await runUntil(() => isVisible('verdictTxt'));
      tap({ x: 8, y: 8 });
      await run(0.1);
      counts.push([...director.scene.walk()].length);
    }
    // Raises the amount on display without playing it; what is stored must remain the 1000 of the
    // last bet.
    await tapOn('moreBtn');
    await pressBack();
    // The record is full from the eighth round on, so the tenth and the twentieth must count the
    // same number of nodes.
    expect([counts[19], textsOf(director.scene), veltro.game.root.children]).toEqual([counts[9], [], []]);
    expect(localStore.getItem('DiceGameBetRecord')).toBe('1000');
  });
});

it.each([
  ['0', []],
  ['1', [7]],
])(
  "with a developer's controls: %s, the key 4 forces a won seven into the record",
  async (DEVELOPER_CONTROLS, record) => {
    await startSignedIn();
    // Must come before mounting, because DiceManager reads the setting once, as it loads.
    vi.stubGlobal('ludoSettings', { ...globalThis.ludoSettings, DEVELOPER_CONTROLS });
    mount(DiceManager, veltro.game.root);
    // The key 4 gives index 3: half of it, rounded down, picks Seven, and an odd index means won.
    input.keyDown('4');
    expect(Apps.diceGameProxy.betRecord).toEqual(record);
  },
);
