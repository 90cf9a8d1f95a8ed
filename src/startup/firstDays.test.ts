/** One new player's first two days across the features, by touch on a tall phone and without the stand-in's controls. */

import { DAY } from '@standins/server/core/time';
import { expect, onTestFinished, test } from 'vitest';
import { DESIGN_SIZE, director, type Node, screen } from '@/engine';
import { device, FRAME } from '@/engine/testing/stage';
import { veltro } from '@/framework/veltro';
import { HeadlessPlayer } from '@/game/match/testing/HeadlessPlayer';
import { tapPlay } from '@/hall/modes/modes.fixture';
import { Apps } from '@/model/Apps';
import { ModelLocator } from '@/model/ModelLocator';
import { UIID } from '@/model/UIID';
import { WOOD } from '@/rewards/collection/collection.fixture';
import { openItem } from '@/rewards/collection/testing/startCollection';
import {
  drag,
  findNode,
  findNodes,
  isVisible,
  openScreens,
  pressBack,
  run,
  runUntil,
  tap,
  tapOn,
  testClock,
  textsOf,
  toasts,
  typeInto,
} from '@/ui/testing/startUi';
import { arriveAt, coldStart, isShown, relaunch } from './testing/launchClient';

const TALL_PHONE = { width: 390, height: 844 };
const SLOW_FRAME = 0.1;
/**
 * Real time for the runner, three minutes. The days themselves pass on the test clock.
 */
const TWO_DAYS_TIMEOUT_MS = 180_000;
/** These go by themselves. */
const PASSING = ['RewardEffectPopUp', 'PopupMsgNotify', 'InvitingMessageDialog'];

/**
 * Listed from the bottom up: the hall comes first, and index 1 is what lies directly over it.
 */
const screens = () => openScreens().filter((name) => !PASSING.includes(name));

/**
 * Finds visible dots by name: `redPoint` and names ending in `Red` or `Dot` match, while `Reduce`
 * does not. It gives the parents' names, so a failed check tells which control still has a dot.
 */
const redDots = () =>
  [...director.scene.walk()]
    .filter((node) => node.activeInHierarchy && /Red($|[A-Z])|^red|Dot$/.test(node.name))
    .map((node) => node.parent?.name);

/**
 * The two counts are equal only when no passing screen is open.
 */
const letPass = () => runUntil(() => screens().length === openScreens().length);

/**
 * A name is looked up when its turn comes, so it may belong to a screen that an earlier tap opens.
 * A node has to exist before the first tap. Passing screens are waited for only while the hall is
 * there.
 */
async function tapThrough(...controls: (string | Node)[]): Promise<void> {
  for (const control of controls) {
    if (veltro.gui.has(UIID.Hall)) await letPass();
    await tapOn(control, 1.5);
  }
}

/**
 * The first wait keeps the press from landing on a passing screen; the second lets go by whatever
 * the closing has brought up.
 */
async function goBack(): Promise<void> {
  await letPass();
  await pressBack(1);
  await letPass();
  await run(0.5);
}

/** Goes back to the home page. Gives what lay over the hall before each press of the back key. */
async function backHome(): Promise<string[]> {
  const met: string[] = [];
  // A running guide is followed to its end by its own highlight before the back key is used.
  while (Apps.gameStatusProxy.isGuiding) {
    tap(findNode('GuideView/highlight'));
    await run(2);
  }
  await letPass();
  await run(0.5);
  while (screens().length > 1) {
    // Screens that lie over the hall together make one entry: `Hall`, `Schema`, `SignPopUp` gives
    // `Schema + SignPopUp`.
    met.push(screens().slice(1).join(' + '));
    // Stops a screen that the back key cannot close from looping until the timeout; the thirteenth
    // entry throws.
    if (met.length > 12) throw new Error(`No way home from ${met}`);
    await goBack();
  }
  await tapThrough('menuHome');
  return met;
}

/** Taps a control for as long as there is one, and takes what it gives. */
async function claimAll(control: string, isOffered = () => isVisible(control)): Promise<void> {
  // The depth before the first claim. Whatever rises above it came from a claim and is closed
  // before the next look.
  const { length } = screens();
  // Ends only when the offer does, so the control has to vanish or the caller has to pass another
  // sign.
  while (isOffered()) {
    await tapThrough(findNodes(control)[0] ?? control);
    while (screens().length > length) await goBack();
  }
}

/**
 * Needs the hall's settings button in reach, and ends on the home page.
 */
async function enterCode(code: string): Promise<void> {
  await tapThrough('settingBtn', 'giftCodeBtn');
  typeInto('nickIpt', code);
  await tapThrough('acceptBtn');
  await backHome();
}

/** The button of the row or card that shows this text. */
function buttonBeside(text: string, button: string): Node {
  // Climbs while the parent still holds just one such button. In a list of three rows the row
  // holds one and the list three, so the climb stops at the row.
  const holderOf = (node: Node): Node =>
    node.parent && findNodes(button, node.parent).length === 1 ? holderOf(node.parent) : node;
  return findNodes(button).find((node) => textsOf(holderOf(node)).includes(text)) ?? expect.unreachable(text);
}

/**
 * Every door is tried from the home page, which is why each round ends with the way back.
 */
async function expectDoors(doors: Record<string, string>): Promise<void> {
  for (const [door, leadsTo] of Object.entries(doors)) {
    await tapThrough(door);
    expect(screens()[1]).toBe(leadsTo);
    await backHome();
  }
}

/** Gives the screens that came up over the board on the way to the result. */
async function playMatch(player: HeadlessPlayer): Promise<string[]> {
  const over = new Set<string>();
  await runUntil(() => isShown(UIID.Ludo));
  // The stop condition doubles as the recorder: it notes what lies over the board each time it is
  // asked. The set keeps a screen that stays for many checks from counting twice.
  await player.playUntil(() => {
    if (veltro.gui.has(UIID.SettlementDialog)) return true;
    for (const name of screens()) if (name !== 'Ludo') over.add(name);
    return false;
  });
  await run(1.5);
  return [...over];
}

/**
 * The rank notice has to go first; then anything above the result is closed until the result is on
 * top and its buttons can be reached.
 */
async function leaveResult(): Promise<void> {
  await runUntil(() => !veltro.gui.has(UIID.RankUpdateNotify));
  while (screens().at(-1) !== 'SettlementDialog') await pressBack(0.5);
  await tapThrough('nextBtn', 'SettlementDialog/closeBtn');
}

/**
 * Starts and ends on the home page. Each stop opens one feature and takes what it offers.
 */
async function clearRedDots(): Promise<void> {
  await tapThrough('signBtn');
  await claimAll('collectBtn');
  await backHome();
  await tapThrough('vipBtn', 'dailyBtn');
  await backHome();
  await tapThrough('dailyMatch');
  if (isVisible('btnClaim')) await tapThrough('btnClaim');
  await backHome();
  await tapThrough('watchAdBtn');
  // The end is read from the counter here, not from the button's presence.
  await claimAll('adBtn', () => !textsOf('adTxt').includes('6/6'));
  await backHome();
  await tapThrough('taskBtn');
  for (const day of findNodes('TaskItemMenu').slice(0, 2)) {
    await tapThrough(day);
    await claimAll('receiveBtn');
  }
  await backHome();
  // A member's dot stays until the chests are open.
  await tapThrough('chestBtn');
  await claimAll('unlockBtn');
  await backHome();
  for (const door of ['giftGradeBtn', 'onLineChestBtn']) {
    await tapThrough(door);
    await backHome();
  }
  await tapThrough('menuCollect');
  for (const tab of ['menuDice', 'menuTokens', 'menuBoards', 'menuFrames', 'menuAvatars']) {
    await tapThrough(tab);
    // The dots are listed once per tab. A tap that opens an item is followed by a step back, so
    // the next dot is uncovered again.
    for (const dot of findNodes('redPoint')) {
      tap(dot);
      await run(1);
      if (screens().length > 1) await goBack();
    }
  }
  await backHome();
  // Last, since others go on writing.
  await tapThrough('menuFriend', 'chatBtn', 'messageBtn');
  // Opens the conversation that bears the first dot and returns to the list. The dot is looked up
  // anew each round, and the loop ends once none is left.
  while (isVisible('redPoint')) await tapThrough(findNode('bg', findNode('redPoint').parent ?? undefined), 'backBtn');
  await tapThrough('publicBtn');
  await tapOn('menuHome');
}

test(
  'a new player is left in peace, finds every feature, clears every red dot, and comes back the next day',
  async () => {
    screen.resize(TALL_PHONE);
    device.frame = SLOW_FRAME;
    // Runs after a failure too, so the size and frame length do not leak into other tests.
    onTestFinished(() => {
      screen.resize(DESIGN_SIZE);
      device.frame = FRAME;
    });
    const standIn = await coldStart();
    await arriveAt(UIID.Login);
    await tapThrough('playBtn');
    // Made only after the login, since it plays under the signed-in user's id.
    const player = new HeadlessPlayer({ ...standIn, userId: ModelLocator.userId });
    // Three matches in a row: two results lead on through `opponentBtn`, and the third is closed.
    // The empty list means that nothing came up over the board.
    for (const wayOn of ['opponentBtn', 'opponentBtn', 'SettlementDialog/closeBtn']) {
      expect(await playMatch(player)).toEqual([]);
      await runUntil(() => isVisible('blackBgBtn'));
      await tapThrough('blackBgBtn', 'nextBtn', wayOn);
    }

    // The first visit has one suggestion, and then a quiet minute.
    expect(screens()).toEqual(['Hall', 'Schema', 'GuidePlayRecommend']);
    await tapThrough(buttonBeside('RANK', 'goBtn'));
    expect([screens(), isVisible('RankMatchPage')]).toEqual([['Hall', 'RankMatchGuide'], true]);
    await backHome();
    // The rejection is the success here: for 60 seconds nothing may open, so the wait has to give
    // up.
    await expect(runUntil(() => screens().length > 1, 60)).rejects.toThrow('Still waiting');

    // Still locked at this level. After the code `LEVEL5` the same button is expected to open
    // `Rank`.
    await tapThrough('rankBtn');
    expect(toasts()).toEqual(['Leaderboard unlocks at level 3']);
    await expectDoors({
      quickBtn: 'Schema',
      crushBtn: 'CrushSpouseView',
      vipRoomBtn: 'VIP',
      privacyBtn: 'PrivacyCreateDialog',
      vipBtn: 'BuyVIP',
      inviteBtn: 'H5FriendInvite',
      menuCap: 'EventPopUp',
    });
    await tapThrough('privacyBtn', 'confirmBtn', 'recPlayerBtn');
    // Searched within the suggestions, because the hall has an `inviteBtn` of its own.
    await tapThrough(findNodes('inviteBtn', findNode('scrollViewRec'))[0] ?? expect.unreachable('a suggested robot'));
    await tapThrough('closeBtn');
    expect(await playMatch(player)).toEqual([]);
    await leaveResult();
    await backHome();
    // Moves the row of cards along to reach the doors that are tried next.
    drag(findNode('cardScroll'), { x: -600, y: 0 });
    await run(2);
    await expectDoors({ robotBtn: 'RobotMatch', raceBtn: 'RaceRoomList', offlineBtn: 'LofMatch' });
    await tapThrough('menuShop');
    expect(isVisible('ShopPage')).toBe(true);
    await tapThrough('menuFriend', 'friendsBtn');
    await tapThrough('itemMoreReq');
    expect(findNodes('okBtn').length).toBeGreaterThanOrEqual(3);
    await claimAll('okBtn');
    await backHome();

    await enterCode('WELCOME');
    await tapThrough('menuCollect');
    await openItem(WOOD);
    await tapThrough('buyBtn', 'confirmBtn', 'mainBtn');
    expect(textsOf('mainBtn')).toEqual(['Use']);
    await backHome();
    await enterCode('LEVEL5');
    await expectDoors({ bleedBtn: 'Schema', rankBtn: 'Rank', luckySevenBtn: 'DiceGameView' });

    // An ordinary match, and what has fallen due by the player's return.
    await tapThrough('quickBtn');
    await tapPlay();
    expect(await playMatch(player)).toEqual([]);
    await leaveResult();
    // No offer of membership: the levels have brought some days of it.
    const due = ['SignPopUp', 'DailyMatchPopUp'];
    // The list checks the order as well: the page left open comes first, then the two pop-ups that
    // are due.
    expect(await backHome()).toEqual(['Schema', ...due]);
    await clearRedDots();
    expect(redDots()).toEqual([]);
    await tapThrough('taskBtn');
    await tapThrough(buttonBeside('Play ranked matches', 'toCompleteBtn'));
    expect(isVisible('RankMatchPage')).toBe(true);

    await backHome();
    await enterCode('HOST');

    // The clock moves before the relaunch, so the game starts up on the second day.
    testClock.advance(DAY);
    await relaunch();
    await arriveAt(UIID.Hall);
    await run(3);
    expect(ModelLocator.user.isCrush).toBe(1);
    // `PosterCrush` is new compared with the first day, and no `Schema` page is open after a fresh
    // start.
    expect(await backHome()).toEqual(['SignPopUp', 'DailyMatchPopUp', 'PosterCrush']);
    await clearRedDots();
    expect(redDots()).toEqual([]);
  },
  TWO_DAYS_TIMEOUT_MS,
);
