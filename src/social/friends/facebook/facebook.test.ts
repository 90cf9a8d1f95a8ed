/*
 * Plays the ways in which connecting Facebook can end, on a pretended phone and server, and checks
 * the rows, screens and account that result. The helper enter opens the Facebook tab and connect
 * taps the offer there. Several tests also check isBlocked, since a waiting cover left open would
 * keep the player from going on.
 */
import { testPhone } from '@standins/phone/testing/testPhone';
import { describe, expect, it } from 'vitest';
import { veltro } from '@/framework/veltro';
import { ModelLocator } from '@/model/ModelLocator';
import { Monetary } from '@/model/Monetary';
import { UIID } from '@/model/UIID';
import { pretendScreens } from '@/net/testing/spies';
import { startSignedIn } from '@/startup/testing/launchClient';
import { findNode, isVisible, openScreen, openScreens, tapOn, textsOf, toasts } from '@/ui/testing/startUi';
import { robot, robots } from '../friends.fixture';
import { enterSocialPage, partOfRow, readRows, SETTLE_SECONDS } from '../page/socialPage.fixture';

const BIND = '/authz/login/bindThirdApp';
const isBlocked = () => veltro.gui.notify.waitOpened;
/**
 * The path is needed because friendTop holds a button of the same name, the one that enter taps to
 * open the tab.
 */
const connect = () => tapOn('noFriend/facebookBtn', SETTLE_SECONDS);

async function enter(options: Parameters<typeof enterSocialPage>[0]) {
  const session = await enterSocialPage(options);
  await tapOn('friendTop/facebookBtn', SETTLE_SECONDS);
  return session;
}

it('lists each friend from Facebook once, and challenges through the room dialog', async () => {
  await enter({ before: ({ controls, userId }) => controls.makeFriends(userId, ...robots(1, 5)) });
  expect([readRows('FriendFbListItem'), isVisible('noFriend')]).toEqual([['Omar lobby', 'Layla offline'], false]);
  const { opened } = pretendScreens();
  for (const name of ['Layla', 'Omar']) await tapOn(partOfRow('FriendFbListItem', name, 'battleBtn'));
  // Two taps but one dialog: Layla is offline and her button opens nothing, so the invitation
  // names Omar, who is robot(2).
  expect(opened).toEqual([[UIID.PrivacyCreateDialog, { invite: robot(2) }]]);
});

describe('connecting', () => {
  it('binds the account and reloads the tab', async () => {
    const { controls, userId } = await enter({ phone: testPhone() });
    // The friend is added after the tab has opened with its offer, so the row expected below has
    // to come from a later load.
    controls.makeFriends(userId, robot(2));
    await connect();
    expect(controls.account(userId).accountType).toBe('facebook');
    expect([toasts(), readRows('FriendFbListItem'), isBlocked()]).toEqual([['Account linked'], ['Omar lobby'], false]);
  });

  it('pays what the tab promises, once', async () => {
    await enter({ phone: testPhone() });
    // Copied before connecting, so that the gains can be worked out as differences afterwards.
    const { coin, diamond } = Monetary.Ins;
    await connect();
    await connect();
    // The gains cover both attempts. Were the second paid too, they would be double the amounts
    // promised on the tab and the comparison would fail.
    const gains = [`● ${Monetary.Ins.coin - coin} Gold`, `● ${Monetary.Ins.diamond - diamond} Diamonds`];
    expect(textsOf(findNode('layoutLabel')).slice(1, 3)).toEqual(gains);
  });

  it('frees the screen at once after a cancelled sheet, and in a plain browser', async () => {
    const phone = testPhone();
    phone.person.choice = 'cancel';
    // The empty options stand for the plain browser, which has no phone to sign in with. In both
    // cases no bind request may reach the server.
    for (const options of [{ phone }, {}]) {
      const { controls } = await enter(options);
      await connect();
      expect([isBlocked(), controls.requests(BIND)]).toEqual([false, []]);
    }
  });

  // A cut connection leaves the player signed in and at the hall, while a refusal by the server
  // logs the player out.
  it.each([
    [{ network: 'cut' }, 'Hall'],
    [{ code: 200, message: 'No' }, 'Login'],
  ] as const)('that ends in %o leads to the %s screen', async (fault, screen) => {
    const { controls } = await enter({ phone: testPhone() });
    controls.failPath(BIND, fault);
    await connect();
    expect([openScreens(), isBlocked()]).toEqual([[screen], false]);
  });

  it('turns to the player whom the account belongs to', async () => {
    const { controls, server } = await enter({ phone: testPhone({ owner: 'bo' }) });
    // A second account is tied to the Facebook identity of the phone's owner, so binding finds it
    // taken and the client goes over to that account.
    const owner = server.accounts.get(controls.createAccount('other phone').userId);
    server.accounts.identify(owner, 'facebook', 'bo');
    await connect();
    expect([ModelLocator.userId, openScreens(), isVisible('FriendsPage')]).toEqual([owner.userId, ['Hall'], false]);
  });

  it('from the pop-up closes it', async () => {
    const { controls, userId } = await startSignedIn({ phone: testPhone() });
    await openScreen(UIID.FacebookGuide);
    // The same helper works here because the pop-up is built from the same offer as the tab.
    await connect();
    expect([controls.account(userId).accountType, openScreens()]).toEqual(['facebook', []]);
  });
});
