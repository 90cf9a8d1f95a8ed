/** The three places from which a host is invited, in front of a scripted server. */
import { beforeEach, describe, expect, test } from 'vitest';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { ModelLocator } from '@/model/ModelLocator';
import { Monetary } from '@/model/Monetary';
import { Notices } from '@/model/Notices';
import { UIID } from '@/model/UIID';
import { type Scripted, startScripted } from '@/startup/testing/scriptedClient';
import { usePlainScreens } from '@/ui/testing/plainScreens';
import {
  findNode,
  findNodes,
  isVisible,
  openScreen,
  openScreens,
  pressBack,
  run,
  showView,
  tap,
  tapOn,
  textOf,
  toasts,
} from '@/ui/testing/startUi';
import { CrushMatchingState } from '../CrushMatchingState';
import { hostRecord } from '../hosts.fixture';
import { CrushPeoplePageReflex } from '../people/CrushPeoplePageReflex';
import { inviteHost } from './invitationNews';

const HOST = hostRecord(5);
let http: Scripted['http'];

// Gives each test a fresh client whose player owns exactly the 20 diamonds that an invitation
// costs, so that one diamond less is too few. The discount of 50 is shown on the button and does
// not lower the price.
beforeEach(async () => {
  ({ http } = await startScripted());
  usePlainScreens(UIID.PlayerInfoNew, UIID.ShopQuick, UIID.Hall, UIID.Schema);
  Object.assign(ModelLocator.defaultInitCfg.crushCfgInfo, { inviteDiamond: '20', inviteDiamondDiscount: '50' });
  Monetary.Ins.diamond = 20;
  // An invitation asks for the equipment before it asks for the match, so a test that holds back
  // the first answer keeps the search from being sent.
  http.reply('/user/backpack/userEquip').reply('/game/match').reply('/game/cancelMatch');
});

/**
 * Delivers the failure as a notice inside the client, with no request to the server.
 */
const decline = () =>
  Apps.facade.sendNotification(Notices.Game.APP_GAME_MATCH_MSG_NOTIFY_RESP, { respCode: { errCode: 'FAIL' } });
/**
 * The label with the dots is part of the wait on her page and of the pop-up, so one check serves
 * both.
 */
const isWaiting = () => isVisible('matchingTxt');

/** As the header of her conversation does. */
const inviteFromChat = () => inviteHost(HOST.userId, () => veltro.gui.open(UIID.CrushMatching, HOST));

// Runs the tests below for both ways of waiting: on her page itself, and in the pop-up that
// inviteHost opens through showWait.
describe.each([
  ['her page', () => openScreen(UIID.CrushRoom, HOST).then(() => tapOn('crushPlayBtn', 0))],
  ['the pop-up', async () => inviteFromChat()],
])('the wait on %s', (_, invite) => {
  beforeEach(() => openScreen(UIID.Hall));

  test('offers to cancel after three seconds', async () => {
    await invite();
    // 2.8 seconds falls short of the three that must pass and 0.4 more makes 3.2, so the two
    // checks stand on either side of the limit.
    await run(2.8);
    expect([isWaiting(), isVisible('matchingCloseBtn'), isVisible('closeBtn')]).toEqual([true, false, false]);
    await run(0.4);
    await tapOn('matchingCloseBtn');
    expect([isWaiting(), http.sentTo('/game/cancelMatch').length]).toEqual([false, 1]);
    expect(http.sentTo('/game/match')).toMatchObject([{ directAnchorId: 5 }]);
  });

  test('asks for no match once it was cancelled, however late the way there is free', async () => {
    // The answer about the equipment is released only after the cancel. By then the invitation is
    // void, so the late answer must not start a search.
    const held = http.hold('/user/backpack/userEquip');
    http.refuse('/game/cancelMatch', 1);
    await invite();
    await run(3.2);
    await tapOn('matchingCloseBtn');
    held[0]?.({});
    await run(0.3);
    expect([isWaiting(), http.sentTo('/game/match')]).toEqual([false, []]);
  });

  test.each([
    ['the back key', () => pressBack()],
    ['another place', () => openScreen(UIID.Schema)],
  ])('is called off by %s, which leaves it', async (_way, leave) => {
    // One second is too early for the cancel button, yet leaving the screen still has to send one
    // cancel, and without a toast.
    await invite();
    await run(1);
    await leave();
    await run(0.3);
    expect([isWaiting(), http.sentTo('/game/cancelMatch').length, toasts()]).toEqual([false, 1, []]);
  });

  test('ends when she declines', async () => {
    await invite();
    await run(1);
    decline();
    // Together with the second before the refusal this makes four, so a countdown that outlived
    // the wait would show the cancel button and be caught.
    await run(3);
    expect([isWaiting(), isVisible('matchingCloseBtn')]).toEqual([false, false]);
  });

  // The first case is a refused search, whose own message is shown; the second loses the request
  // before it, which gives the general words about the network.
  test.each([
    [() => http.refuse('/game/match', 1, 'She is busy'), 'She is busy'],
    [() => http.drop('/user/backpack/userEquip'), 'Network connection is unstable'],
  ])('ends, and says why, when no search has begun', async (fail, words) => {
    fail();
    await invite();
    await run(0.3);
    expect([isWaiting(), toasts()]).toEqual([false, [expect.stringContaining(words)]]);
  });
});

describe('an invitation that follows a cancelled one at once', () => {
  const play = () => tapOn('crushPlayBtn', 0);
  const isAsked = () => [isWaiting(), http.sentTo('/game/match').length];

  beforeEach(() => openScreen(UIID.CrushRoom, HOST));

  // Waits just past the three seconds, since the button cannot be tapped before.
  async function cancel(): Promise<void> {
    await run(3.2);
    await tapOn('matchingCloseBtn');
  }

  test('is sent, though the first had not been yet', async () => {
    const equipment = http.hold('/user/backpack/userEquip');
    await play();
    await cancel();
    await play();
    // Releases whatever requests were held, at once. The cancelled invitation must not use its
    // answer, so one search goes out and not two.
    for (const answer of equipment) answer({});
    await run(0.3);
    expect(isAsked()).toEqual([true, 1]);
  });

  test('waits for the answer to the first, whose late news does not end it', async () => {
    // The search and the cancel of the first invitation are both unanswered when the second one
    // begins. Their answers then come late and must neither end the new wait nor swallow its
    // search, hence two searches in all.
    const [searches, cancels] = [http.hold('/game/match'), http.hold('/game/cancelMatch')];
    await play();
    await cancel();
    await play();
    await run(0.3);
    searches[0]?.();
    cancels[0]?.();
    await run(0.3);
    searches[1]?.();
    await run(0.1);
    expect(isAsked()).toEqual([true, 2]);
  });

  test('can be cancelled too, though the answer to the first cancel is still out', async () => {
    const cancels = http.hold('/game/cancelMatch');
    for (const _invitation of [1, 2]) {
      await play();
      await cancel();
    }
    cancels[0]?.();
    await run(0.3);
    // The second invitation is called off before its own search has gone out, so the server sees
    // one search and one cancel for two invitations.
    expect([...isAsked(), http.sentTo('/game/cancelMatch').length]).toEqual([false, 1, 1]);
  });
});

test('the pop-up goes if the failure comes while it loads, and stays if its cancel is refused', async () => {
  inviteFromChat();
  // The failure arrives straight after the opening, before the pop-up has loaded and can listen.
  // This is the case that closeUnreadyWait covers.
  decline();
  await run(0.5);
  expect(openScreens()).toEqual([]);
  http.refuse('/game/cancelMatch', 1);
  inviteFromChat();
  await run(3.2);
  // The refused cancel leaves the wait in place, so the second tap counts as well and makes two
  // requests.
  for (const _twice of [1, 2]) await tapOn('matchingCloseBtn');
  expect([isWaiting(), http.sentTo('/game/cancelMatch').length]).toEqual([true, 2]);
});

test('her page invites again at once after a refusal, and leads to the shop without diamonds', async () => {
  await openScreen(UIID.CrushRoom, HOST);
  expect([textOf('crushPlayBtn'), textOf('crushVoiceBtn')]).toEqual(['Play with her 20 50%', 'Voice']);
  await tapOn('crushPlayBtn');
  decline();
  // One short of the price of 20, so inviteHost returns false before it sends a notice; the single
  // search counted below comes from the first tap.
  Monetary.Ins.diamond = 19;
  await tapOn('crushPlayBtn');
  expect([openScreens().at(-1), toasts()]).toEqual(['ShopQuick', ["You're out of diamonds"]]);
  expect(http.sentTo('/game/match')).toHaveLength(1);
});

test('the page of a host who is away only says so', async () => {
  await openScreen(UIID.CrushRoom, { ...HOST, onlineStatus: 3 });
  await tapOn('crushPlayBtn');
  expect([isVisible('crushDiscount'), isWaiting(), toasts()]).toEqual([
    false,
    false,
    [expect.stringContaining('unavailable')],
  ]);
});

test('the people page blocks the other cards while one host is invited, and frees all when that ends', async () => {
  const data = [HOST, hostRecord(6, { onlineStatus: 3 })].map((crushAnchorListItem) => ({
    fake: false as const,
    crushAnchorListItem,
  }));
  // The last row has no host and becomes a placeholder, which has to bear the same updates as the
  // others.
  const page = await showView(CrushPeoplePageReflex, { data: [...data, { fake: true }] });
  await run(0.1);
  const [first, second] = findNodes('crushPlayBtn');
  if (!first || !second) return expect.unreachable();
  await tapOn(first);
  // The test plays the owner of the page here. Host 5 counts as invited, so card 6 is blocked and
  // card 5 is not, and taps on both must leave the number of searches at 1.
  page.updateInteractiveState(5, false);
  page.updateRespMatchingMsgNotify(5, 'SUCC');
  for (const button of [first, second]) tap(button);
  await run(3);
  expect([http.sentTo('/game/match').length, openScreens()]).toEqual([1, []]);

  // Sets the cancel face and makes it tappable, so the next tap on the same button cancels instead
  // of inviting.
  page.crushPeopleItemAry[0]?.crushPlayBtnState(false, false, true, true);
  await tapOn(first);
  expect([textOf(first), http.sentTo('/game/cancelMatch').length]).toEqual(['Cancel invitation', 1]);
  // Card 5 resets its button and card 6 loses its block, which is why the tap on the second card
  // can send search number two.
  page.onUpdateMatchingState(5, CrushMatchingState.MatchingCancel);
  await tapOn(second);
  expect([textOf(first), http.sentTo('/game/match').length, openScreens()]).toEqual(['Play with her 20 50%', 2, []]);
  await tapOn(findNode('imgSpr', page.crushPeopleItemAry[0]?.node));
  expect(openScreens()).toEqual(['PlayerInfoNew']);
});
