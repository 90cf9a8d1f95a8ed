import { testPhone } from '@standins/phone/testing/testPhone';
import type { AccountChanges } from '@standins/server/controls/accountControls';
import { item } from '@standins/server/core/rewards';
import { describe, expect, it, onTestFinished } from 'vitest';
import { input } from '@/engine';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { GameMatchingMode, GameMatchingType, GoodsType } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { Notices } from '@/model/Notices';
import { UIID } from '@/model/UIID';
import { MsgId } from '@/model/wire/ludo';
import { launchClient, type Session, type SignInOptions, startSignedIn } from '@/startup/testing/launchClient';
import { PopupSystem } from '@/ui/queues/PopupSystem';
import { breakScreens, usePlainScreens } from '@/ui/testing/plainScreens';
import {
  drag,
  findNode,
  isVisible,
  openScreen,
  openScreens,
  paramsOf,
  pressBack,
  run,
  runUntil,
  tap,
  tapOn,
  textOf,
  textsOf,
  toasts,
  viewOf,
} from '@/ui/testing/startUi';
import type { SchemaParams } from './choice';
import { cards, centredCard, centredEntrance, tapPlay } from './modes.fixture';
import { SchemaView } from './SchemaView';

const { CLASSIC, QUICK, MAGIC, GOLD_RUSH } = GameMatchingMode;
const { Ordinary } = GameMatchingType;
/**
 * Granting this item turns the first Gold Rush card to Free.
 */
const TICKET = 101005;
/**
 * Any code other than SUCC takes the failure branch of RespMatchMsgNotifyCmd.
 */
const FAILED = { respCode: { errCode: 'FAIL' }, entranceId: '10002' } as const;
const OUT_OF_GOLD = "Oops! You're out of gold";

let session: Session;

/**
 * The bodies of the searches that reached the server, in order; an empty list proves that none was
 * sent.
 */
const searches = () => session.controls.requests('/game/match').map(({ body }) => body);
/**
 * The ids travel as strings and are turned into numbers here, to compare with centredEntrance.
 */
const searched = () => searches().map((body) => Number(Reflect.get(Object(body), 'entranceId')));
/**
 * The texts on the middle card, in the order of its layout: title, band, prizes, then the play
 * button.
 */
const cardTexts = () => textsOf(centredCard()?.node);

/** With blank screens for those that mode selection opens. */
async function signIn(account: AccountChanges, options: SignInOptions & { language?: string } = {}) {
  // The given account is spread after the level, so a test can still sign in below level 5.
  session = await startSignedIn({ account: { level: 5, ...account }, ...options });
  // Long enough that no search ends by itself while a test looks at it; results come when a test
  // pushes them.
  session.controls.setSearchTime(60_000);
  usePlainScreens(UIID.Hall, UIID.Ludo, UIID.ShopQuick);
  veltro.storage.set('HasGoldRush', 'true');
}

/**
 * For tests that need nothing but a balance. Those that must delay a request from the very opening
 * sign in and open in two steps.
 */
async function open(coin: number, params?: SchemaParams) {
  await signIn({ coin });
  await openScreen(UIID.Schema, params);
}

// The balances sit on the edges of the tiers: 3500 still suggests the first Blitz table and 3501
// the second, and one coin above 3,000,000 moves Gold Rush from 61003 to 61004.
describe('what mode selection opens on', () => {
  it.each<[string, number, SchemaParams, number]>([
    ['Blitz by default', 3500, {}, 10001],
    ['the next tier one coin later', 3501, {}, 10002],
    ['Magic', 150_000, { mode: MAGIC }, 12004],
    ['the first Classic card, for want of a player count', 50_000, { type: Ordinary, mode: CLASSIC }, 10006],
    ['Gold Rush for four', 3_000_000, { mode: GOLD_RUSH }, 61003],
    ['the top table, where the suggested one would refuse the balance', 3_000_001, { mode: GOLD_RUSH }, 61004],
    ['the suggestion, when the asked-for table has no card', 25_000, { pid: 11001 }, 10003],
  ])('%s', async (_, coin, params, entrance) => {
    await open(coin, params);
    // The empty list matters as much as the entrance: merely opening the screen must not start a
    // search, not even when a pid was named that has no card.
    expect([centredEntrance(), searched()]).toEqual([entrance, []]);
  });

  it('presses the card that its opener names', async () => {
    await open(5000, { pid: '10007' });
    const { userId, gameId } = ModelLocator;
    // Only the pid was passed in, as a string, so game type and match type must have been found
    // from the table itself.
    expect(searches()).toEqual([{ userId, gameId, entranceId: '10007', gameType: Ordinary, matchType: CLASSIC }]);
    expect([openScreens(), ModelLocator.matchingMode]).toEqual([['Ludo'], true]);
  });

  // Table 62001 is for two players. Setting 0 admits both counts and setting 2 only four, so the
  // second row must send nothing.
  it.each([
    [0, ['62001']],
    [2, []],
  ])('takes the player count of an opener’s Gold Rush table where setting %i allows it', async (setting, expected) => {
    await open(20_000, {});
    veltro.gui.remove(UIID.Schema);
    // Changed between two openings, so that the second one has to work with the new setting.
    ModelLocator.defaultInitCfg.goldRushOpenEntrance = setting;
    ModelLocator.user.level = 5;
    await openScreen(UIID.Schema, { pid: 62001 });
    await run(1);
    expect(searched().map(String)).toEqual(expected);
  });

  // Three visits in a row: Classic, Gold Rush, then one without a wish. Ending on 12001, the first
  // Magic table, shows that Classic was remembered as Magic and that Gold Rush did not replace it.
  it('remembers the last mode, but Classic as Magic and a mere visit to Gold Rush not at all', async () => {
    await open(500, { type: Ordinary, mode: CLASSIC });
    for (const params of [{ mode: GOLD_RUSH }, {}]) {
      await pressBack();
      await openScreen(UIID.Schema, params);
    }
    expect(centredEntrance()).toBe(12001);
  });
});

describe('the row of cards', () => {
  // With 25,000 coins Blitz opens on its third card, so both switches must end on a third card
  // too: 12003 and then 61002. The latter asks for at least 50K, which shows that the place in the
  // row is kept and not chosen anew by balance.
  it('keeps its tier over a switch, and refills the cards', async () => {
    await open(25_000);
    await tapOn('switchMagicBtn');
    expect([centredEntrance(), ...cardTexts()]).toEqual([12003, 'Magic', '10K-100K', '18K', '1', '2', 'Play', '10K']);
    Apps.facade.sendNotification(Notices.Schema.JUMP_TO_GOLD_RUSH);
    await run(0.6);
    // Gold Rush shows its base score and the pool, and neither chest nor rank points, so texts
    // left over from Magic would be caught.
    const terms = ['50K-1M', '500', 'Base Score:', 'Up to 100K gold at stake', 'Play', '10K'];
    expect([centredEntrance(), ...cardTexts()]).toEqual([61002, 'Gold Rush', ...terms]);
  });

  // The first tap is refused because the balance is too high for 61000, and the row slides on to
  // 61001. A second tap 0.3 seconds later lands on the new card and must be ignored; a third,
  // after a full second, counts.
  it('takes no second tap for the table that has slid under the finger', async () => {
    await open(25_000, { mode: GOLD_RUSH });
    for (const _ of [1, 2]) await tapOn('arrowLeftBtn', 0.5);
    // This switch is shared by all tests, so it is put back even if this one fails.
    input.wary = true;
    onTestFinished(() => {
      input.wary = false;
    });
    await run(1);
    // Read once, because the later taps go to the same point of the screen and not to the button
    // that has moved away.
    const button = findNode('playBtn', centredCard()?.node).worldPosition;
    tap(button);
    await run(0.3);
    tap(button);
    await run(1);
    expect([toasts().length, centredEntrance(), searched()]).toEqual([1, 61001, []]);
    tap(button);
    await run(0.3);
    expect(searched()).toEqual([61001]);
  });

  // The first card now lies at the right end, so only the left arrow has somewhere to lead. One
  // tap on it and one drag to the right each move a card further, from 10001 to 10003.
  it('runs from the right in Arabic, with arrows that still point where they lead', async () => {
    await signIn({ coin: 500 }, { language: 'ar' });
    await openScreen(UIID.Schema);
    await run(0.3);
    expect([findNode('arrowLeftBtn').opacity, findNode('arrowRightBtn').opacity]).toEqual([255, 0]);
    await tapOn('arrowLeftBtn', 0.5);
    drag(findNode('pageViewer'), { x: 300, y: 0 });
    await run(0.5);
    expect([centredEntrance(), searched()]).toEqual([10003, []]);
    // The cards stay in list order although the row is mirrored, so the third entry is the one at
    // full size.
    expect(cards().map(({ node }) => node.scale)).toEqual([0.925, 0.925, 1, 0.925, 0.925]);
  });

  // Columns: the setting, the entrance it opens on, the one centred after a tap on the other
  // player count, and the toasts. Only setting 0 lets the switch through, from 61000 to 62000;
  // with 1 or 2 the card stays and one toast explains it.
  it.each([
    [0, 61000, 62000, 0],
    [1, 62000, 62000, 1],
    [2, 61000, 61000, 1],
  ])(
    'with goldRushOpenEntrance %i opens on %i, and the other count gives %i',
    async (opened, first, other, toasted) => {
      await signIn({ coin: 500 }, { prepare: ({ controls }) => controls.setConfig({ goldRushOpenEntrance: opened }) });
      await openScreen(UIID.Schema, { mode: GOLD_RUSH });
      expect(centredEntrance()).toBe(first);
      await tapOn(first === 61000 ? 'switch2PBtn' : 'switch4PBtn');
      expect([centredEntrance(), toasts().length]).toEqual([other, toasted]);
    },
  );
});

describe("a card's checks", () => {
  // Both refusals in turn. With 5000 coins the card to the right, 10003, is too dear and opens the
  // shop for gold. With 25,000 the card to the left, 10002, is too cheap, and the row moves on to
  // 10003.
  it('sends a player below the band to the shop, and one above it to a higher table', async () => {
    await open(5000);
    await tapOn('arrowRightBtn', 0.5);
    await tapPlay();
    expect([toasts(), paramsOf(UIID.ShopQuick)]).toEqual([[OUT_OF_GOLD], 2]);

    veltro.gui.remove(UIID.ShopQuick);
    // The balance changes while the screen is open, so the check has to use the current one and
    // not that of the opening.
    session.controls.setAccount(session.userId, { coin: 25_000 });
    await tapOn('arrowLeftBtn', 0.5);
    await tapPlay();
    expect(toasts()).toContain('Too much gold for this room. Try a higher one!');
    expect([centredEntrance(), searched()]).toEqual([10003, []]);
  });

  // With no band to compare against, the fee itself is the lower limit, and 499 coins fall short
  // of it at both tables.
  it.each([Notices.Schema.JUMP_TO_CLASSIC_2, Notices.Schema.JUMP_TO_BLITZ_4])(
    'asks for the fee where a table has no band: %s',
    async (jump) => {
      await open(499);
      Apps.facade.sendNotification(jump);
      await run(0.6);
      await tapPlay();
      expect([toasts(), openScreens(), searched()]).toEqual([[OUT_OF_GOLD], ['Schema', 'ShopQuick'], []]);
    },
  );

  // Classic has no tab of its own in this bar, so both slabs must go dark and Magic's must not
  // stay lit.
  it('shows no tab as chosen when it is turned from Magic to Classic', async () => {
    await open(500, { type: Ordinary, mode: MAGIC });
    const chosen = () => ['Blitz', 'Magic'].filter((name) => isVisible(`switch${name}BtnState`));
    expect(chosen()).toEqual(['Magic']);
    Apps.facade.sendNotification(Notices.Schema.JUMP_TO_CLASSIC_2);
    await run(0.3);
    expect(chosen()).toEqual([]);
  });

  it('refuses Gold Rush below its level', async () => {
    await signIn({ coin: 20_000, level: 4 });
    await openScreen(UIID.Schema, { pid: 61001 });
    expect([toasts(), searched()]).toEqual([['Unlocks at Level 3'], []]);
  });
});

describe('the first Gold Rush table', () => {
  const adsClaimed = () => session.controls.requests('/task/adNotify').length;

  // Launched as a player would be, with the real hall, since the lock at level 4 and the way in at
  // level 5 belong to it.
  it('unlocks in the hall at level 5, shows its rules once, and is free with a ticket', async () => {
    session = await launchClient({ account: { coin: 5000, level: 4 } });
    await run(0.5);
    await tapOn('bleedBtn');
    expect([toasts(), openScreens()]).toEqual([['Unlocks at LV.5'], ['Hall']]);

    session = await launchClient({ account: { coin: 5000, level: 5 } });
    await run(0.5);
    await tapOn('bleedBtn', 0.6);
    expect(openScreens()).toEqual(['Hall', 'Schema', 'CompoundGuideDialog']);
    await tapOn('closeBtn');
    expect([centredEntrance(), isVisible('adMc')]).toEqual([61000, true]);

    // Granted while the screen is open. The change of props reaches the card through
    // SchemaMediator, which has the tickets counted again, and the button turns from the
    // advertisement to Free.
    session.controls.grant(session.userId, item(TICKET));
    await run(0.6);
    expect([openScreens(), textOf(findNode('playBtn', centredCard()?.node))]).toEqual([['Hall', 'Schema'], 'Free']);
    await tapPlay();
    expect([searched(), adsClaimed()]).toEqual([[61000], 0]);
  });

  // Four attempts: cancelled, failed, watched but refused by the server, and watched and granted.
  // Only the last may search. Two claims are counted, since the first two attempts end before the
  // server is asked.
  it('without a ticket, starts only after an advertisement that was watched and granted', async () => {
    const phone = testPhone();
    await signIn({ coin: 5000 }, { phone });
    await openScreen(UIID.Schema, { mode: GOLD_RUSH });
    phone.person.choice = 'cancel';
    await tapPlay(5);
    phone.person.choice = 'fail';
    await tapPlay(0);
    await runUntil(() => toasts().includes('Play failed'));

    phone.person.choice = 'complete';
    // Fails a single time, so the next attempt meets a normal answer.
    session.controls.failPath('/task/adNotify', { code: 500, message: 'Not today', times: 1 });
    await run(1);
    await tapPlay(0);
    await runUntil(() => toasts().includes('Not today'));
    expect(searched()).toEqual([]);

    await run(1);
    await tapPlay(0);
    await runUntil(() => searches().length);
    expect([searched(), adsClaimed(), openScreens()]).toEqual([[61000], 2, ['Ludo']]);
  });

  // One second into a grant that takes two, the button must still be off. After two more seconds
  // there is one claim and one search.
  it('shows no second advertisement while the server grants the first', async () => {
    await open(5000, { mode: GOLD_RUSH });
    session.controls.failPath('/task/adNotify', { delayMs: 2000 });
    await tapPlay(1);
    expect(centredCard()?.playBtn.interactable).toBe(false);
    await run(2);
    expect([searched(), adsClaimed()]).toEqual([[61000], 1]);
  });

  // Each count takes two seconds. The switch refills the card while the first is on its way, so
  // that answer is dropped, and the card must still finish its own count for 62000 and use the
  // ticket.
  it('can be played after a switch of the player count while the tickets are counted', async () => {
    await signIn({ coin: 5000 }, { prepare: ({ controls }) => controls.setConfig({ goldRushOpenEntrance: 0 }) });
    session.controls.grant(session.userId, item(TICKET));
    session.controls.failPath('/user/backpack/getProp', { delayMs: 2000 });
    await openScreen(UIID.Schema, { mode: GOLD_RUSH });
    await tapOn('switch2PBtn', 3);
    await tapPlay();
    expect(searched()).toEqual([62000]);
  });

  // Covers press: it waits for the count, then starts with a ticket in hand. Without one it
  // neither searches nor plays an advertisement, as that takes the player's own tap.
  it.each([
    [2, [61000]],
    [0, []],
  ])('is pressed for its opener once the tickets are counted, and with %i begins %j', async (tickets, expected) => {
    await signIn({ coin: 5000, props: { [TICKET]: tickets } });
    session.controls.failPath('/user/backpack/getProp', { delayMs: 2000 });
    await openScreen(UIID.Schema, { pid: 61000 });
    expect(searched()).toEqual([]);
    await run(3);
    expect([searched(), adsClaimed()]).toEqual([expected, 0]);
  });

  // The tap comes before the count and must not lead to an advertisement. The jump to Blitz then
  // changes the card, and the late answer must leave its price of 500 in view.
  it('ignores a tap until the tickets are counted, and a count that comes after the card has changed', async () => {
    await signIn({ coin: 5000 });
    session.controls.failPath('/user/backpack/getProp', { delayMs: 2000 });
    await openScreen(UIID.Schema, { mode: GOLD_RUSH });
    await tapPlay();
    Apps.facade.sendNotification(Notices.Schema.JUMP_TO_BLITZ_2);
    await run(3);
    expect([adsClaimed(), isVisible('adMc'), cardTexts().at(-1)]).toEqual([0, false, '500']);
  });
});

/**
 * Pushes a successful result straight from the server, without any search having to run. The
 * default table is an ordinary Blitz one.
 */
function tellOfMatch(entranceId = '10002'): void {
  const found = { respCode: { errCode: 'SUCC' }, entranceId, gRoomId: '7', battleId: '8' } as const;
  session.controls.push(session.userId, MsgId.MatchMsgNotify, found);
}

describe('the search', () => {
  // Reading the skins comes before the search and takes 1.5 seconds here. Within that time the
  // player taps again and also tries the next card, yet only 10002, chosen first, may be searched
  // for.
  it('starts once, however often the player taps', async () => {
    await open(5000);
    session.controls.failPath('/user/backpack/userEquip', { delayMs: 1500 });
    tap(findNode('playBtn', centredCard()?.node));
    await tapPlay();
    await tapOn('arrowLeftBtn', 0.5);
    await tapPlay(2);
    expect([searched(), ModelLocator.entranceId]).toEqual([[10002], '10002']);
  });

  // The failure comes before any search was sent, so the card drops its spinner and the close
  // button works as usual.
  it('leaves the screen usable when the skins cannot be read', async () => {
    await open(5000);
    session.controls.failPath('/user/backpack/userEquip', { code: 500, message: 'Try later', times: 1 });
    await tapPlay();
    expect([toasts(), isVisible('waitingMc'), searched()]).toEqual([['Try later'], false, []]);
    await tapOn('closeBtn');
    expect(openScreens()).toEqual(['Hall']);
  });

  // The skins request never answers, which holds the card in its waiting state until the result or
  // the back key ends it. Only the back key has to tell the server of the cancelling, hence the
  // counts 0 and 1.
  it.each<[string, () => Promise<unknown>, number]>([
    ['a failed search', async () => session.controls.push(session.userId, MsgId.MatchMsgNotify, FAILED), 0],
    ['the back key, while the screen says that it is searching', () => pressBack(), 1],
  ])('gives the cards back after %s', async (_, end, cancelled) => {
    await open(5000);
    session.controls.failPath('/user/backpack/userEquip', { network: 'stall' });
    session.controls.failPath('/game/cancelMatch', { code: 200, data: { cancelled: true } });
    await tapPlay();
    // Set by hand for the back key's case, to put the screen in the state where it says that it is
    // searching.
    viewOf(SchemaView).matchingBg.active = cancelled > 0;
    expect([isVisible('waitingMc'), centredCard()?.playBtn.interactable]).toEqual([true, false]);
    // The fee stays readable beside the spinner during the wait.
    expect(cardTexts()).toContain('2500');
    await end();
    await run(0.5);
    expect([isVisible('waitingMc'), centredCard()?.playBtn.interactable, openScreens()]).toEqual([
      false,
      true,
      ['Schema'],
    ]);
    expect(session.controls.requests('/game/cancelMatch')).toHaveLength(cancelled);
  });

  // The two seconds after the back key outlast the delay of one, so the answer arrives when the
  // screen has already gone.
  it('does not start for a player who left while the skins were read', async () => {
    await open(5000);
    session.controls.failPath('/user/backpack/userEquip', { delayMs: 1000 });
    await tapPlay();
    await pressBack(2);
    expect([openScreens(), searched()]).toEqual([['Hall'], []]);
  });

  // Here mode selection stays open underneath the room, so it is not enough to check that the
  // screen still exists; the search must not start while another screen lies over it.
  it('does not pull a player out of the room that they went on to meanwhile, and the cards work again', async () => {
    await open(5000);
    usePlainScreens(UIID.RoomView);
    session.controls.failPath('/user/backpack/userEquip', { delayMs: 1000 });
    await tapPlay();
    await openScreen(UIID.RoomView, { roomId: '12345', entranceId: '40001' });
    await run(2);
    expect([openScreens(), searched(), viewOf(SchemaView).toggle]).toEqual([['Schema', 'RoomView'], [], true]);
  });

  // Two reads of the skins overlap. The answer to the first must not revive the search for the
  // earlier card, and the one for 12002 must go through, so exactly one search is expected.
  it('starts for a player who came back and chose again while the skins were read', async () => {
    await open(5000);
    session.controls.failPath('/user/backpack/userEquip', { delayMs: 3000 });
    await tapPlay();
    await pressBack();
    await openScreen(UIID.Schema, { pid: 12002 });
    await run(4);
    expect([openScreens(), searched()]).toEqual([['Ludo'], [12002]]);
  });

  // The match screen is left again after a refusal, and the card that was tapped is back in the
  // middle with a single toast.
  it('returns to the cards with the message of a refusal', async () => {
    await open(500, { mode: QUICK });
    session.controls.failPath('/game/match', { code: 409, message: 'Try later' });
    await tapPlay(1);
    expect([searched(), toasts().length, openScreens(), centredEntrance()]).toEqual([
      [10001],
      1,
      ['Hall', 'Schema'],
      10001,
    ]);
  });

  // The same table appears twice because a search lost to the network is sent once more. Moving
  // one card away from the suggestion first makes a return to the suggested table fail the test.
  it('returns to the table that was chosen when its search is lost twice', async () => {
    await open(20_000, { mode: QUICK });
    await tapOn('arrowLeftBtn', 0.8);
    const chosen = centredEntrance();
    session.controls.failPath('/game/match', { network: 'cut', times: 2 });
    await tapPlay(2);
    expect([searched(), openScreens(), centredEntrance()]).toEqual([[chosen, chosen], ['Hall', 'Schema'], chosen]);
  });

  // No request is expected at all: the match screen has to load before the search is sent.
  it('costs nothing, and leads back to the cards, when the match screen cannot be loaded', async () => {
    await open(5000);
    breakScreens(UIID.Ludo);
    await tapPlay(1);
    expect([searched(), toasts().length, openScreens()]).toEqual([[], 1, ['Hall', 'Schema']]);
  });

  // The request is cut after one second, when the player is already elsewhere. In the shop the
  // failure still earns a toast but must not change screens; with a match in hand it must stay
  // silent.
  it.each<[string, () => void, string[], number]>([
    [
      'has gone on to something else',
      () => veltro.gui.replace(UIID.Ludo, UIID.ShopQuick, GoodsType.Gold),
      ['ShopQuick'],
      1,
    ],
    ['has been given a match all the same', tellOfMatch, ['Ludo'], 0],
  ])('that fails late leaves a player alone who %s', async (_, moveOn, screens, words) => {
    await open(5000);
    session.controls.failPath('/game/match', { delayMs: 1000, network: 'cut' });
    await tapPlay();
    moveOn();
    await run(1);
    expect([openScreens(), toasts().length]).toEqual([screens, words]);
  });

  // One pop-up may be open and another queued when the match arrives. Neither may remain beside
  // the match screen.
  it('drops the pop-ups that wait in the hall, rather than show them over the match', async () => {
    await signIn({});
    await openScreen(UIID.Hall);
    for (const id of [UIID.PosterShopLucky, UIID.ExitGame] as const) PopupSystem.Ins.open(id);
    await run(0.3);
    tellOfMatch();
    await run(0.5);
    expect(openScreens()).toEqual(['Ludo']);
  });

  // The whole way from the hall: the failed search leads back to 12002 with the dialog on top, and
  // accepting it turns to 10002, the card in the same place of the Blitz row.
  it('offers Blitz after a Magic search that found nobody', async () => {
    session = await launchClient({ account: { coin: 5000 } });
    await run(0.5);
    await tapOn('quickBtn', 0.6);
    await tapOn('switchMagicBtn', 0.6);
    await tapPlay();
    // True confirms that there was a running search to fail, so the dialog cannot have come from
    // anything else.
    expect(session.controls.failSearch(session.userId)).toBe(true);
    await run(1);
    expect([openScreens(), centredEntrance()]).toEqual([['Hall', 'Schema', 'MatchTipDialog'], 12002]);
    await tapOn('acceptBtn');
    expect([openScreens(), centredEntrance()]).toEqual([['Hall', 'Schema'], 10002]);
  });

  // The last column is the same-game count that openHostMatch raises. The ordinary table 10002
  // opens its match as well but leaves the count at 0.
  it.each([
    ['10002', ['Ludo'], 0],
    ['50001', ['Ludo'], 1],
    ['20001', ['Ludo'], 1],
  ])('a match found at table %s with no screen waiting leaves %s open', async (entranceId, screens, counted) => {
    await signIn({});
    await openScreen(UIID.Hall);
    tellOfMatch(entranceId);
    await run(0.5);
    expect([openScreens(), ModelLocator.guidePlaySameGameTimes]).toEqual([screens, counted]);
    expect(ModelLocator.battleId).toBe(screens.includes('Ludo') ? '8' : '');
  });
});
