/** Cards, chat, rules, bankruptcy and quitting, with the real referee behind them. */

import { gold } from '@standins/server/core/rewards';
import type { MatchPlan } from '@standins/server/match/plan';
import { describe, expect, it } from 'vitest';
import { Skeleton } from '@/engine';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { Monetary } from '@/model/Monetary';
import { ENTRANCES } from '@/model/tables/shipped';
import { entranceOf } from '@/model/tables/TableQueriesShowings';
import { UIID } from '@/model/UIID';
import { MsgId } from '@/model/wire/ludo';
import { isShown, startSignedIn } from '@/startup/testing/launchClient';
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
  typeInto,
} from '@/ui/testing/startUi';
import { HeadlessPlayer } from './testing/HeadlessPlayer';
import { drawnBoard, theGame } from './testing/matchScreen';

/**
 * Ids of entrances, the kinds of table. They index ENTRANCES and are handed to search and sitDown.
 */
const [BLITZ, CLASSIC_4, MAGIC, RANKED, GOLD_RUSH] = [10001, 11006, 12001, 50001, 61001];
const OUTSIDE = { x: 710, y: 10 };
/**
 * Two players at seats 0 and 2, with the signed-in player at seat 0 to throw first. Tests spread
 * it and add their own dice and cards.
 */
const PLAYER_FIRST = { seats: [0, 2], first: 0, quiet: true };
const FOUR_SEATS = { seats: [0, 1, 2, 3], quiet: true };

/**
 * Read from the shipped table, so the sums expected below follow it when the stake is changed
 * there.
 */
const bets = ENTRANCES[GOLD_RUSH]?.bets ?? 0;

const newPlayer = async (coin = 100_000) => new HeadlessPlayer(await startSignedIn({ account: { coin, level: 20 } }));
const animationOf = (path: string) => findNode(path).getComponent(Skeleton)?.skeletonData?.address;
/**
 * The texts of all that hangs at a seat's anchor. An empty array means no bubble, whereas an array
 * with an empty string means a bubble without words.
 */
const bubbleAt = (seat: number) => findNodes(`seatPlayer_${seat}/PlayerChat/Anchor`).map(textOf);

/**
 * The buttons for the rules and for quitting sit in the folded menu, so it has to be opened first.
 */
async function fromMenu(button: string): Promise<void> {
  await tapOn('foldBtn');
  await tapOn(button);
}

describe('Magic', () => {
  it('introduces its events, and turns over the card that a piece lands on, once', async () => {
    const player = await newPlayer();
    // The throw of 3 brings the piece to the card on cell 5. Its value of 4 then carries the piece
    // from 5 to 9, which is the '0_9' expected for piece 101 below.
    player.session.controls.planMatch({
      ...PLAYER_FIRST,
      dice: [3],
      cards: [{ eventId: 1005, cell: [0, 5], value: 4 }],
    });
    await player.search(MAGIC);
    // Looks at 0.8 s and again at 1.4 s, so the introduction must open between the two and not
    // along with the board.
    await run(0.8);
    expect(openScreens()).toEqual(['Ludo']);
    await run(0.6);
    expect(openScreens()).toEqual(['Ludo', 'RoundEvent']);
    await runUntil(() => isVisible('RED-5'));
    await runUntil(() => isVisible('gameStartMc'));
    // Whoever reads on until the turn has come does not miss it.
    await tapOn('detailBtn');
    expect(openScreens()).toEqual(['Ludo', 'RoundEvent', 'RoundEventCardDetails']);
    // The details were left open on purpose: the start of the turn has to close them and the
    // introduction without a tap.
    await player.awaitPhase('THROW_DICE');
    expect(openScreens()).toEqual(['Ludo']);

    await player.playUntil(() => isShown(UIID.RoundEventCard), 30);
    await run(0.5);
    expect([textOf('descTxt'), isVisible('RED-5')]).toEqual(['Move forward by 4', false]);
    await runUntil(() => !isShown(UIID.RoundEventCard), 2);
    // Stops at whichever comes first, a second showing of the card or the turn of seat 2. Only the
    // second leaves 'Ludo' as the sole screen, which proves that the card was shown once.
    await runUntil(() => isShown(UIID.RoundEventCard) || player.truth?.turn === 2);
    expect([openScreens(), drawnBoard()[101], drawnBoard()]).toEqual([['Ludo'], '0_9', player.truth?.chessMap]);
    // Using a card must not change how many lie on the board: there are still as many as the
    // entrance's eventNum.
    expect(theGame().chessboard.roundEvents.children).toHaveLength(entranceOf(String(MAGIC)).eventNum ?? 0);
  });
});

describe('chat', () => {
  it("shows a text, a phrase and an emoji for 3 s each, lists only the text, and takes a robot's markup literally", async () => {
    const player = await newPlayer();
    const { controls, userId } = player.session;
    await player.sitDown(RANKED, PLAYER_FIRST);
    // The words must still stand after 2.5 s and be gone 0.4 s later. Call it straight after the
    // tap that sends, since any time spent in between counts towards the 3 s.
    const showsFor3s = async (words: string) => {
      await run(2.5);
      expect(bubbleAt(0)).toEqual([words]);
      await run(0.4);
      expect(bubbleAt(0)).toEqual([]);
    };
    await tapOn('chatEmojiBtn');
    await tapOn('emoji_words_23');
    await showsFor3s('Good game');
    await tapOn('chatEmojiBtn');
    await tapOn('emj-happy');
    expect(animationOf('Anchor/Emoji')).toContain('emj-happy');
    // An emoji has a bubble but no words, hence the empty string. Its picture was checked through
    // the skeleton's address on the line before.
    await showsFor3s('');
    await tapOn('chatBtn');
    typeInto('chatIpt', 'Hello');
    await tapOn('sendBtn');
    await showsFor3s('Hello');

    const markup = '<color=#ff0000>gg</color>';
    controls.robotSays(userId, markup);
    await tapOn('spreadBtn');
    // The markup has to come out letter for letter in the bubble and in the list. 'Good game' and
    // the emoji were sent too, but are missing from the list because it takes typed text only.
    expect([bubbleAt(2), findNodes('chatTxt').map(textOf)]).toEqual([[markup], ['Hello', markup]]);
  });
});

describe('the rules', () => {
  it('open on the Blitz tab from the menu of a Blitz match, and close on a tap outside', async () => {
    await (await newPlayer()).sitDown(BLITZ, PLAYER_FIRST);
    await fromMenu('rulesBtn');
    // The Blitz page and its tab are shown and the Classic page is not. The last entry tells that
    // the menu has folded itself up again.
    expect(['scrollQuick', 'scrollClassic', 'blitzMc', 'foldMc'].map((part) => isVisible(part))).toEqual([
      true,
      false,
      true,
      false,
    ]);
    tap(OUTSIDE);
    await run(0.5);
    expect(openScreens()).toEqual(['Ludo']);
  });
});

describe('a first match', () => {
  it('can be left once the dialog that shows its reward has unlocked the button', async () => {
    const player = await newPlayer();
    void Apps.httpProxy.queryNewBieTask();
    await player.sitDown(BLITZ, PLAYER_FIRST, { newPlayerGame: true });
    await fromMenu('quitBtn');
    expect([openScreens(), isVisible('foldMc')]).toEqual([['Ludo', 'LudoQuitNewPlayer'], false]);
    // Gives the dialog time to unlock its button. The menu is folded by now, so 'quitBtn' means
    // the one in the dialog.
    await run(10);
    await tapOn('quitBtn');
    await runUntil(() => isShown(UIID.Hall));
    expect([veltro.gui.has(UIID.Ludo), player.session.controls.messages(MsgId.QuitGame).length]).toEqual([false, 1]);
  });
});

describe('Classic for four', () => {
  // Brings the player home before the other three. Pieces 102 to 104 already stand at -6 and 101
  // waits at -5, so the planned throw of 1 takes the last one in.
  async function homeFirst(): Promise<HeadlessPlayer> {
    const player = await newPlayer(50_000);
    const pieces = { 101: [0, -5], 102: [0, -6], 103: [0, -6], 104: [0, -6] } satisfies MatchPlan['pieces'];
    await player.sitDown(CLASSIC_4, { ...FOUR_SEATS, first: 0, dice: [1], pieces });
    // Must be hidden at first, or the wait on the next line would end at once without anything
    // having been played.
    expect(isVisible('goBtn')).toBe(false);
    await player.playUntil(() => isVisible('goBtn'), 30);
    return player;
  }

  it.each([
    ['goBtn', 0],
    ['quitBtn', 0],
    ['goBtn', 2000],
  ])('tells the first who is home, who goes by %s to what it has brought, also %i ms away', async (way, latencyMs) => {
    const player = await homeFirst();
    expect(textOf('goBtn')).toMatch(/You win\s+Leave/);
    if (way === 'quitBtn') await tapOn('foldBtn');
    const { network } = player.session;
    network.latencyMs = latencyMs;
    await tapOn(way);
    // Allows 2 s plus one round trip: with a latency of 2000 ms that makes 2 + 4 = 6 s.
    await runUntil(() => isShown(UIID.SettlementDialog), 2 + (2 * latencyMs) / 1000);
    network.latencyMs = 0;
    await run(2);
    veltro.gui.remove(UIID.GuideEntranceLvUp);
    await run(0.5);
    // The dialog and the purse must agree: the account opened with 50,000 coins, and the reward of
    // 1,000 makes it 51,000.
    expect([
      textOf(findNode('goldTxt', veltro.gui.get(UIID.SettlementDialog) ?? undefined)),
      Monetary.Ins.coin,
    ]).toEqual(['+1000', 51_000]);
    await tapOn('SettlementDialog/closeBtn', 1);
    expect(openScreens()).toEqual(['Hall', 'Schema']);
  });

  // The line is dead at the moment of the tap and returns half a second later. The settlement must
  // still come within 5 s, without a second tap.
  it('tells them also when the line drops as they leave', async () => {
    const { network } = (await homeFirst()).session;
    network.setReachable(false);
    await tapOn('goBtn', 0.5);
    network.setReachable(true);
    await runUntil(() => isShown(UIID.SettlementDialog), 5);
  });
});

describe('Gold Rush', () => {
  it('locks the way out for 8 s, and charges what it has shown: three bets at the raised rate', async () => {
    const player = await newPlayer();
    // The shared rate is planned as 4, while the sums below reckon with 5: it has gone up by one
    // before the player leaves. The charge is therefore bets * 5 * 3.
    await player.sitDown(GOLD_RUSH, {
      ...FOUR_SEATS,
      first: 0,
      sharedRate: 4,
      dice: { 0: [6, 1], 1: [1], 2: [1], 3: [1] },
    });
    await player.playUntil(() => isVisible('GoldCoin'), 30);
    await run(2);
    // Read only after the coins have had 2 s to arrive, so that the difference at the end holds
    // nothing but the charge for leaving.
    const before = Monetary.Ins.coin;
    await fromMenu('quitBtn');
    // The spaces around the number keep it from matching as part of a longer one. The caption
    // joins its words to the count with a non-breaking space.
    expect([textOf('contentRtx'), textOf('cancelBtn')]).toEqual([
      expect.stringContaining(` ${bets * 5 * 3} `),
      'Give up\u00a0(8s)',
    ]);
    // This tap still falls within the 8 s and must leave the dialog open. Shortly after, the
    // caption has lost its count and the same button lets the player go.
    await run(7.4);
    tap(findNode('cancelBtn'));
    await run(0.4);
    expect([openScreens(), textOf('cancelBtn')]).toEqual([['Ludo', 'LudoGiveupDialog'], 'Give up']);
    await tapOn('cancelBtn');
    await runUntil(() => isShown(UIID.Hall));
    await run(2);
    expect([before - Monetary.Ins.coin, veltro.gui.has(UIID.Ludo)]).toEqual([bets * 5 * 3, false]);
  });

  /** A robot's six takes the player's last bet. */
  async function goBankrupt(): Promise<HeadlessPlayer> {
    const player = await newPlayer();
    const { controls, userId } = player.session;
    await player.sitDown(GOLD_RUSH, { ...FOUR_SEATS, first: 1, dice: { 1: [6, 1] } });
    // Cut down to a single bet once the match is running, so that the six thrown at seat 1 takes
    // everything.
    controls.setAccount(userId, { coin: bets });
    await runUntil(() => isShown(UIID.LudoBankruptChargeDialog));
    await run(0.4);
    return player;
  }

  it('offers a bankrupt player gold for 30 s; giving up marks the seat and takes its pieces', async () => {
    await goBankrupt();
    expect([textOf('bankruptCDTxt'), findNodes('ShopItemGoods').length]).toEqual(['(30s)', 3]);
    await tapOn('giveupBtn');
    await tapOn('btnExit');
    await run(1.5);
    expect(animationOf('seatPlayer_0/Effects/EffectCompound/effect')).toContain('bankruptcy');
    // Counts only pieces that can be seen. Four each of camps 1, 2 and 3 remain, and none of camp
    // 0, the player's own.
    const seen = theGame().chessboard.camps.pieces.filter(({ node }) => node.activeInHierarchy);
    expect(seen.map(({ camp }) => camp).join('')).toBe('111122223333');
    expect(openScreens()).toEqual(['Ludo']);
    await runUntil(() => isShown(UIID.SettlementDialog), 2);
  });

  it('takes a player back who tops up in the last second', async () => {
    const player = await goBankrupt();
    // Waits for the last caption before the time is up, so the gold arrives just before the
    // refusal would be sent.
    await runUntil(() => textOf('bankruptCDTxt') === '(1s)');
    player.session.controls.grant(player.session.userId, gold(10_000));
    await player.awaitPhase('THROW_DICE');
    expect([openScreens(), theGame().isSelfBankrupt()]).toEqual([['Ludo'], false]);
  });
});
