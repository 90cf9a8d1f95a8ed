/*
 * Plays through signing in, binding a social account and signing out, with the real client against
 * a test server in the same process. The tests set up faults through `controls`, tap on buttons or
 * call the login proxy, and move the test clock with `run`. They then compare the open screens,
 * the toasts, the signed-in player and the requests that reached the server. Faults usually have
 * to be set after the start and before the step they are meant to spoil, or they would hit the
 * start instead.
 */
import { testPhone } from '@standins/phone/testing/testPhone';
import type { PathFault } from '@standins/server/controls/networkControls';
import type { InProcessStandIn } from '@standins/server/createStandIn';
import { describe, expect, onTestFinished, test, vi } from 'vitest';
import { assets } from '@/engine';
import { JsonUtil } from '@/framework/config/JsonUtil';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { BindResult } from '@/model/BindResult';
import { ExternalLinks, PlayerPosition } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { Monetary } from '@/model/Monetary';
import { Notices } from '@/model/Notices';
import { UserRecord } from '@/model/records/modelRecords';
import { ENTRANCES } from '@/model/tables/shipped';
import { UIID } from '@/model/UIID';
import { MsgId } from '@/model/wire/ludo';
import type { ApiPath } from '@/net/api/Api';
import { ApiCode } from '@/net/api/Api';
import type { LoginReply } from '@/net/api/account';
import { RewardType } from '@/net/api/common';
import { askQuietly, stamped, succeeds } from '@/net/http/ask';
import { HttpEvent } from '@/net/http/HttpReturn';
import { transports } from '@/net/transports';
import { PopupSystem } from '@/ui/queues/PopupSystem';
import { RES } from '@/ui/res/ResManager';
import { breakScreens } from '@/ui/testing/plainScreens';
import { isVisible, openScreens, pressBack, run, runUntil, tapOn, textOf, textsOf, toasts } from '@/ui/testing/startUi';
import {
  arriveAt,
  coldStart,
  isShown,
  type LaunchOptions,
  launchClient,
  relaunch,
  type Session,
  startSignedIn,
} from '../testing/launchClient';
import { applyLoginReply } from './userRecord';

/**
 * Shown when a failure brings no words of its own, as after a failed preload. A login request
 * without an answer shows `HttpEvent.NO_NETWORK` instead.
 */
const UNSTABLE = 'Network connection is unstable. Please check and try again.';

async function atLoginScreen(options?: LaunchOptions) {
  const standIn = await coldStart(options);
  await arriveAt(UIID.Login);
  return standIn;
}

test('a reply is fitted to the user record', () => {
  const user = Object.assign(new UserRecord(), { nickname: 'Old' });
  // Parsed from text because `JSON.parse` makes `__proto__` an ordinary key of the reply. In an
  // object literal it would set the prototype, and the reply would have no such key to copy.
  const reply =
    '{"userId":7,"isAnchor":"1","level":null,"nickname":null,"experience":"30","nextExp":120,"facebookAvatar":"f","title":7,"__proto__":{}}';
  applyLoginReply(user, JSON.parse(reply) as LoginReply);
  // Each value takes the type of its field: "30" becomes 30, and null becomes 0 or an empty text,
  // even over the old nickname. The progress is 30 of 120, hence '25', and the avatar falls back
  // on the Facebook one.
  expect(user).toMatchObject({
    userId: '7',
    isAnchor: 1,
    level: 0,
    nickname: '',
    experience: 30,
    progressExp: '25',
    avatar: 'f',
    title: 7,
  });
  // Assigning the reply's `__proto__` key to the user would have replaced the prototype.
  expect(user).toBeInstanceOf(UserRecord);
});

describe('the login screen', () => {
  // The second fault has a status but no envelope, so there are no words of the server to repeat.
  test.each<[PathFault, string[]]>([
    [{ code: 10000, message: 'No' }, ['No']],
    [{ status: 502 }, [HttpEvent.NO_NETWORK]],
    [{ code: 200, message: 'No' }, ['No']],
    [{ code: 500, message: 'No' }, ['No']],
  ])('stays, usable, after the refusal %o', async (fault, told) => {
    const { controls } = await atLoginScreen();
    controls.failPath('/authz/login/guestLogin', fault);
    await tapOn('playBtn');
    // Going back must not close the login screen, which is the only one open.
    await pressBack();
    // The exact list also shows that the player is told just once, and the last value that no
    // waiting sign is left to block the next try.
    expect([toasts(), openScreens(), veltro.gui.notify.waitOpened]).toEqual([told, ['Login'], false]);
  });

  test('tells of a login that timed out in words', async () => {
    const { controls } = await atLoginScreen();
    // A stalled request gets neither an answer nor an error, so only the client's own time limit
    // can end it.
    controls.failPath('/authz/login/guestLogin', { network: 'stall' });
    await tapOn('playBtn');
    await runUntil(() => toasts().length, 30);
    expect(toasts()).toEqual([HttpEvent.NO_NETWORK]);
  });

  // The guest login itself succeeds in these cases; what is cut belongs to the steps after it.
  test.each(['/gift/listGiftConfig', '/task/queryNewBieTask', '/game/match'] as const)(
    'says so when %s fails without a word',
    async (path) => {
      const { controls } = await atLoginScreen();
      controls.failPath(path, { network: 'cut' });
      await tapOn('playBtn', 1);
      expect(toasts()).toContain(UNSTABLE);
    },
  );

  test.each(['facebook', 'google', 'apple'])('signs in with %s', async (channel) => {
    // Elsewhere than on iOS the view hides Apple's button, and the third case could not tap it.
    const phone = testPhone({ os: 'ios' });
    const { controls } = await atLoginScreen({ phone });
    // The cancelled try comes first, to show that the button can be used again after it.
    phone.person.choice = 'cancel';
    await tapOn(`${channel}Btn`);
    phone.person.choice = 'complete';
    await tapOn(`${channel}Btn`);
    await runUntil(() => !veltro.gui.has(UIID.Login));
    // The lists must be equally long, so this also proves that the cancelled try sent no login
    // request.
    expect(controls.requests('/authz/login/loginByApp')).toMatchObject([{ body: { channel } }]);
    expect(ModelLocator.accountType).toBe(channel);
  });

  test('in a plain browser opens its links in a tab, and says at once that a social sign-in needs the app', async () => {
    await atLoginScreen();
    const open = vi.fn();
    vi.stubGlobal('open', open);
    // Registered before the first expectation, so the real `open` comes back even if the test
    // fails.
    onTestFinished(() => void vi.unstubAllGlobals());
    await tapOn('termsBtn');
    expect(open.mock.calls).toEqual([[ExternalLinks.TERMS, '_blank', 'noopener']]);
    for (const button of ['facebookBtn', 'googleBtn']) {
      await tapOn(button);
      expect([toasts(), veltro.gui.notify.waitOpened]).toEqual([['This sign-in works only in the phone app.'], false]);
      // Lets the toast disappear, because the next round expects a single one.
      await run(3);
    }
  });

  // As text, '2008019' comes before '999', since '2' sorts before '9', although it is the greater
  // number. So the first phone gets a message in place of Google's sheet.
  test.each([
    ['2008019', []],
    ['999', ['Sign in with Google']],
  ])('compares the version %s as text before it asks Google', async (versionCode, sheets) => {
    const phone = testPhone({ versionCode });
    phone.person.choice = 'cancel';
    await atLoginScreen({ phone });
    expect(isVisible('appleBtn')).toBe(false);
    await tapOn('googleBtn');
    expect(phone.person.sheets).toEqual(sheets);
    if (sheets.length === 0) expect(textOf('msgTxt')).toContain('Google Play');
  });
});

describe('"Play" goes on as the player who is signed in', () => {
  // Signs in with Facebook, spoils something through `lose`, and starts the app again. The order
  // matters: the fault must spare the first login and meet the automatic one, which then ends at
  // the login screen.
  async function startAnew(lose: (standIn: InProcessStandIn) => void) {
    const phone = testPhone();
    const session = await atLoginScreen({ phone });
    // With no entrance for newcomers the login leads to the hall, and not into a match.
    session.controls.setConfig({ newPlayerEntranceIdList: [] });
    await tapOn('facebookBtn');
    await arriveAt(UIID.Hall);
    // Noted before the new start, to be compared with whoever is signed in later.
    const { userId } = ModelLocator;
    lose(session);
    await relaunch();
    await arriveAt(UIID.Login);
    return { ...session, userId };
  }

  // None of these counts as the server's word on the token. If the code 503 did, `autoLogin` would
  // empty the stored token, and "Play" would go on as a new guest. In the last case the token
  // login works, and only the preload after it fails.
  test.each<[ApiPath, PathFault]>([
    ['/authz/login/autoLogin', { network: 'stall' }],
    ['/authz/login/autoLogin', { code: 503 }],
    ['/gift/listGiftConfig', { network: 'cut' }],
  ])('after a start that %s spoilt with %o', async (path, fault) => {
    const { controls, userId } = await startAnew(({ controls }) => controls.failPath(path, fault));
    // The fault still holds, so this try fails as well. Eleven seconds leave time for the stalled
    // request to be given up.
    await tapOn('playBtn', 11);
    expect(openScreens()).toEqual(['Login']);
    controls.restore();
    await tapOn('playBtn');
    await arriveAt(UIID.Hall);
    expect(ModelLocator.userId).toBe(userId);
  });

  test('until the server has ended that', async () => {
    // Here the server does answer, with a refusal. `autoLogin` then empties the stored token, and
    // `play` turns to the guest login, which brings another player.
    const { userId } = await startAnew(({ controls }) => controls.revokeTokens(ModelLocator.userId));
    await tapOn('playBtn');
    await arriveAt(UIID.Hall);
    expect(ModelLocator.userId).not.toBe(userId);
  });

  test('and another account that signs in sees none of their news', async () => {
    // The cut is limited to two requests, because the Google sign-in below needs the same path to
    // reach the hall.
    const { controls, server, userId } = await startAnew(({ controls }) =>
      controls.failPath('/gift/listGiftConfig', { network: 'cut', times: 2 }),
    );
    const friend = controls.createAccount('friend', { nickname: 'Omar' });
    controls.makeFriends(userId, friend.userId);
    controls.sayTo(friend.userId, userId, 'Only for you');
    // Gives the Google account a player of its own beforehand, so that signing in with it changes
    // the player.
    server.accounts.identify(server.accounts.create(), 'google', 'simulated-google');
    await tapOn('googleBtn');
    await arriveAt(UIID.Hall);
    // Looks once a second, since a message for the former player could also turn up late and
    // vanish again.
    for (let second = 0; second < 5; second++) {
      expect(textsOf().join()).not.toContain('Only for you');
      await run(1);
    }
    expect(ModelLocator.userId).not.toBe(userId);
  });
});

describe('a newcomer', () => {
  test('goes straight to a match on the first entrance, once the socket works', async () => {
    const { controls } = await atLoginScreen();
    controls.setConfig({ newPlayerEntranceIdList: ['11001'] });
    // Kept so that the test can let the socket work again later.
    const { socket } = transports;
    transports.socket = () => {
      throw new Error('Blocked');
    };
    await tapOn('playBtn', 2);
    // The login is through after two seconds, but the search has to wait for the socket.
    expect(controls.requests('/game/match')).toEqual([]);
    transports.socket = socket;
    await runUntil(() => ModelLocator.isConnectedServer);
    await run(0.7);
    // Exactly one search, for the entrance that the server's settings name.
    expect(controls.requests('/game/match')).toMatchObject([{ body: { entranceId: '11001', gameId: '20' } }]);
    expect(openScreens()).toEqual(['Ludo']);
  });

  test('who gave up on the socket and signed in again is not pulled out of the hall when it works', async () => {
    const { controls } = await atLoginScreen();
    const { socket } = transports;
    transports.socket = () => {
      throw new Error('Blocked');
    };
    // Eleven seconds are enough for the wait to end at the login screen, where "Play" can be
    // tapped again.
    await tapOn('playBtn', 11);
    await tapOn('playBtn', 1);
    transports.socket = socket;
    await runUntil(() => ModelLocator.isConnectedServer);
    await run(1);
    // The way to the hall calls `stopWaitingForSocket`. Otherwise the search left over from the
    // first try would begin as soon as the socket works.
    expect([openScreens()[0], controls.requests('/game/match')]).toEqual(['Hall', []]);
  });

  test('plays on an entrance that only an updated table has', async () => {
    const { controls } = await atLoginScreen();
    // The row of a shipped entrance under a new number, so nothing but the number is unknown to
    // the shipped table.
    const table = vi.spyOn(JsonUtil, 'get').mockReturnValue({ 10099: ENTRANCES[10001] });
    onTestFinished(() => table.mockRestore());
    controls.setConfig({ newPlayerEntranceIdList: ['10099'] });
    // Only the request matters here; without an answer no match begins.
    controls.failPath('/game/match', { network: 'stall' });
    await tapOn('playBtn', 1);
    expect(controls.requests('/game/match')).toMatchObject([{ body: { entranceId: '10099' } }]);
  });

  test('who is quicker than the loading screen outruns neither a forced update nor what is fetched behind it', async () => {
    const { controls } = await coldStart({
      prepare: ({ controls }) => controls.failPath('/task/queryNewBieTask', { delayMs: 3000 }),
    });
    controls.setVersion({ forceUpdate: true });
    // "Play" is tapped after one second and the answer about the version takes two, so the forced
    // update is announced when the player is already on the way.
    controls.failPath('/support/bizCfg/versionComparison', { delayMs: 2000 });
    const load = vi.spyOn(assets.bundle(RES), 'load');
    const fetchCode = vi.spyOn(assets, 'fetchListed');
    onTestFinished(() => [load, fetchCode].forEach((spy) => void spy.mockRestore()));
    await run(1);
    // Four seconds outlast both delays. The update's dialog must then lie over the board, not be
    // lost with the screens that were closed.
    await tapOn('playBtn', 4);
    expect(openScreens()).toEqual(['Ludo', 'UpdateDialog']);
    // A call may pass a list of paths, so the calls are flattened down to the single paths.
    expect(load.mock.calls.flat(2)).toContain('ui/listings/common/NetInvalidTip');
    await run(2);
    expect(fetchCode).toHaveBeenCalledOnce();
  });

  // The second case needs both screens broken: when the hall cannot be loaded,
  // `checkLoadedAndLogined` opens the login screen instead, and only its failure leaves nowhere to
  // go.
  test.each([[[UIID.Ludo]], [[UIID.Hall, UIID.Login]]])('is offered a restart without the screens %j', async (ids) => {
    const { controls } = await atLoginScreen();
    if (ids.includes(UIID.Hall)) controls.setConfig({ newPlayerEntranceIdList: [] });
    breakScreens(...ids);
    await tapOn('playBtn', 1);
    // The search must not begin before the board can be shown, or the player would be matched
    // without seeing the game.
    expect([isVisible('RetryButton'), controls.requests('/game/match')]).toEqual([true, []]);
  });

  test('whose match is refused is told why, and gets mode selection', async () => {
    const { controls } = await atLoginScreen();
    controls.failPath('/game/match', { code: 500, message: 'Closed' });
    await tapOn('playBtn', 1);
    // Only the two lowest screens are compared, as others may open above them in the hall.
    expect([toasts(), openScreens().slice(0, 2)]).toEqual([['Closed'], ['Hall', 'Schema']]);
  });

  test('plays on when the match has begun, but the answer to the search was lost', async () => {
    const { controls } = await atLoginScreen();
    controls.failPath('/game/match', { network: 'stall' });
    await tapOn('playBtn', 1);
    // Set by hand, this makes the match count as begun while the search is still without an
    // answer. The ten seconds after it let the search run out, which must not close the board.
    ModelLocator.battleId = '8';
    await run(10);
    expect(openScreens()).toEqual(['Ludo']);
  });

  test.each<[string, number, string]>([
    ['begins although their equipment cannot be read', 12001, 'Ludo'],
    ['is on no known table leaves the finished board for the hall', 1, 'Hall'],
  ])('whose next match %s', async (_, entranceId, screen) => {
    const { controls } = await startSignedIn();
    // The equipment fails in both cases, but only the unknown entrance keeps the player from the
    // match.
    controls.failPath('/user/backpack/userEquip');
    Apps.loginProxy.reqNoNewerMatching(entranceId);
    await run(1);
    expect(openScreens()).toEqual([screen]);
  });

  // The two cases stop the player at different points. In the first the socket works and `goOn` is
  // already waiting for the equipment; in the second `whenSocketWorks` has not yet let it start.
  test.each<[string, (session: Session) => void]>([
    ['the way there is free', ({ controls }) => controls.failPath('/user/backpack/userEquip', { delayMs: 3000 })],
    ['the socket works', ({ controls }) => controls.dropSocket()],
  ])('who has gone to the hall is not pulled into the next match once %s', async (_, hinder) => {
    const session = await startSignedIn({ account: { coin: 50_000 } });
    ModelLocator.curPlayerPosition = PlayerPosition.Gaming;
    hinder(session);
    await run(0.1);
    // Has to come before the hall opens, because `whileHere` takes note of where the player is at
    // this moment.
    Apps.loginProxy.checkReqNewerMatching();
    veltro.gui.open(UIID.Hall);
    // Longer than the delay of three seconds, so a search that was only held up would show by now.
    await run(5);
    expect([openScreens()[0], session.controls.requests('/game/match')]).toEqual(['Hall', []]);
  });

  test('with no entrance to go to gets the hall', async () => {
    const { controls } = await atLoginScreen();
    controls.setConfig({ newPlayerEntranceIdList: [] });
    await tapOn('playBtn');
    expect(openScreens()[0]).toBe('Hall');
  });

  describe.each(['/task/queryNewBieTask', '/user/backpack/userEquip'] as const)('when %s fails', (path) => {
    test('stays on the login screen', async () => {
      const { controls } = await atLoginScreen();
      controls.failPath(path);
      await tapOn('playBtn', 1);
      // The preceding login has succeeded, yet the screen has to remain for another try, without
      // the waiting sign.
      expect([openScreens(), veltro.gui.notify.waitOpened]).toEqual([['Login'], false]);
    });

    test('plays all the same if that screen has closed before the loading ended', async () => {
      const { controls } = await coldStart({
        // Keeps the loading screen busy for three seconds, so that the login is over first.
        prepare: ({ controls }) => controls.failPath('/support/bizCfg/versionComparison', { delayMs: 3000 }),
      });
      await run(1);
      controls.failPath(path);
      // Loads take no time on the test clock, so a player cannot outrun them here.
      Apps.loginProxy.gameLoaded = false;
      // The login succeeds while `gameLoaded` is false, so `checkLoadedAndLogined` sets
      // `awaitsRouting` and closes the login screen. Only the loading screen remains.
      await tapOn('playBtn');
      expect(openScreens()).toEqual(['Loading']);
      // From here on the loading can end and send the player on. There is no login screen to stay
      // on, so the failed request must not hold them up.
      Apps.loginProxy.gameLoaded = true;
      await arriveAt(UIID.Ludo);
    });
  });
});

describe('binding a social account', () => {
  interface Binding {
    fault?: PathFault;
    /** Where the fault lies. */
    path?: ApiPath;
    /**
     * The social account already has a player, so it cannot be tied to the current one.
     */
    ownedByAnother?: boolean;
  }

  // Binds from a signed-in player and returns the session, whose `userId` is still the one from
  // before. Faults are set only after the sign-in, so that they meet the binding or what follows
  // it.
  async function bind({ fault, ownedByAnother, path = '/authz/login/bindThirdApp' }: Binding) {
    const session = await startSignedIn({ account: { coin: 777 } });
    const { accounts } = session.server;
    if (fault) session.controls.failPath(path, fault);
    // The id must equal the one in the host's result below, by which the server finds the owner.
    if (ownedByAnother) accounts.identify(accounts.create(), 'facebook', 'ana');
    // Plays the host's part. It fills `requestData`, from which the binding takes its credentials,
    // so it must precede the notification.
    Apps.loginProxy.facebook({ success: 1, id: 'ana', token: 't' });
    Apps.facade.sendNotification(Notices.Login.APP_LOGIN_HTTP_LOGIN_NATIVE_BIND);
    await run(1);
    // Holds for every outcome, so it is checked here and not in the single tests.
    expect(veltro.gui.notify.waitOpened).toBe(false);
    return session;
  }

  test('from the account dialog keeps the player, and shows the balance with the reward for it', async () => {
    const { userId } = await launchClient({ phone: testPhone(), account: { coin: 777 } });
    await tapOn('settingBtn');
    await tapOn('loginOperationBtn');
    // The full path makes sure that the dialog's own button is tapped.
    await tapOn('AccountDialogView/panel/loginMc/facebookBtn', 1);
    // The 777 coins from before and a reward of 2000 make 2777; a stale balance would still show
    // 777.
    expect([ModelLocator.userId, ModelLocator.accountType, Monetary.Ins.coin]).toEqual([userId, 'facebook', 2777]);
    expect(isShown(UIID.LoginAccount)).toBe(false);
    // `carryOn` resets `isWSLogined` before it connects, or the socket's new login would be
    // announced as a reconnection.
    expect(toasts()).not.toContain('Reconnected successfully');
  });

  test('that has a player of its own switches to that one, socket and all', async () => {
    const { userId, controls } = await bind({ ownedByAnother: true });
    await run(3);
    expect(ModelLocator.userId).not.toBe(userId);
    // A single online user shows that the former player's socket is closed, and not merely joined
    // by a second.
    expect([controls.onlineUsers(), openScreens()[0]]).toEqual([[ModelLocator.userId], 'Hall']);
  });

  test('whose own player cannot be loaded says so, and ends at the login screen', async () => {
    // The new player's login works and the preload fails. By then the former player has left, so
    // `switchAccount` can only end at the login screen.
    await bind({ ownedByAnother: true, path: '/gift/listGiftConfig', fault: { network: 'cut' } });
    expect([openScreens(), toasts()]).toEqual([['Login'], [UNSTABLE]]);
  });

  test.each<[PathFault | undefined, BindResult, string]>([
    [undefined, BindResult.Bound, 'Account linked'],
    [{ network: 'cut' }, BindResult.Unreachable, HttpEvent.NO_NETWORK],
  ])('from the friends page, with the fault %o, tells its result and no reconnection', async (fault, result, toast) => {
    const { controls } = await startSignedIn();
    if (fault) controls.failPath('/authz/login/bindThirdApp', fault);
    Apps.loginProxy.facebook({ success: 1, id: 'ana', token: 't' });
    // Kept and not awaited at once, because the clock has to be moved before the requests can
    // finish.
    const binding = Apps.loginProxy.bindFacebookWithNative();
    await run(1);
    expect([await binding, toasts()]).toEqual([result, [toast]]);
  });

  test('from the friends page to that of a player who cannot be loaded counts as failed', async () => {
    const { controls, server } = await startSignedIn();
    server.accounts.identify(server.accounts.create(), 'facebook', 'ana');
    controls.failPath('/gift/listGiftConfig', { network: 'cut' });
    Apps.loginProxy.facebook({ success: 1, id: 'ana', token: 't' });
    const binding = Apps.loginProxy.bindFacebookWithNative();
    await run(1);
    // `catch(String)` turns a rejection into text, which then shows up in the comparison. The
    // result must be `SwitchFailed` and not `Taken`, although the server did say that the account
    // is taken.
    expect([await binding.catch(String), toasts()]).toEqual([BindResult.SwitchFailed, [UNSTABLE]]);
  });

  test.each<[PathFault, string]>([
    [{ network: 'cut' }, HttpEvent.NO_NETWORK],
    [{ code: 500, message: 'Broken' }, 'Broken'],
  ])('that ends in %o leaves the player signed in', async (fault, told) => {
    const { userId } = await bind({ fault });
    // `startSignedIn` opens no screen, so the empty list means that the failure has opened none
    // either.
    expect([ModelLocator.userId, toasts(), openScreens()]).toEqual([userId, [told], []]);
  });

  test('counts, although not everything can be read again after it', async () => {
    const { userId } = await bind({ path: '/gift/listGiftConfig', fault: { network: 'cut' } });
    // The account is bound by the time the preload fails, so `carryOn` only logs a warning, and
    // the player sees no toast about it.
    expect([ModelLocator.userId, ModelLocator.accountType, toasts()]).toEqual([userId, 'facebook', []]);
  });

  test('that has a player of its own, who cannot sign in now, leaves the player where they are', async () => {
    const fault = { network: 'cut' } as const;
    const { userId } = await bind({ ownedByAnother: true, path: '/authz/login/loginByApp', fault });
    // The former player is replaced only when a login reply arrives. This one is lost, so nothing
    // has been signed out.
    expect([ModelLocator.userId, openScreens()]).toEqual([userId, []]);
  });

  test('that is refused signs out, and the socket stays closed until the next login', async () => {
    const { controls } = await bind({ fault: { code: 200, message: 'No' } });
    // Time enough for a socket that still wanted to reconnect to come back online.
    await run(4);
    expect([ModelLocator.userId, openScreens(), controls.onlineUsers()]).toEqual(['', ['Login'], []]);
    await tapOn('playBtn', 1);
    // The first socket login belongs to the former player and is cut off. Exactly one may follow,
    // for the new player, and none in between.
    expect(
      controls
        .messages(MsgId.Login)
        .map(({ record }) => record)
        .slice(1),
    ).toEqual([{ userId: ModelLocator.userId }]);
  });
});

test('a deleted account does not go on reconnecting', async () => {
  await startSignedIn();
  void Apps.loginProxy.delAccount();
  // Leaves time for a reconnection, which `signOut` has to prevent.
  await run(4);
  // `delAccount` signs out without opening the login screen, unlike `fullLogout`, so no screen is
  // expected here.
  expect([ModelLocator.userId, openScreens()]).toEqual(['', []]);
});

// With the socket closed, the client learns of the end when it reconnects, and says so. With the
// socket open, it learns of it only when the deletion runs out and `leaveIfExpired` asks the
// server; that call passes no words, so there is no toast.
test.each([
  ['closes its socket', ['Please sign in again.']],
  ['leaves its socket open', []],
])('a deleted account whose answer is lost ends at the login screen, if the server %s', async (what, told) => {
  const { controls, userId } = await startSignedIn();
  controls.failPath('/authz/delAccount', { network: 'stall' });
  void Apps.loginProxy.delAccount();
  await run(0.1);
  // The socket falls before the tokens are revoked, but no time passes in between, so the
  // reconnection already meets the revoked ones.
  if (what === 'closes its socket') controls.dropSocket(userId);
  controls.revokeTokens(userId);
  await runUntil(() => veltro.gui.has(UIID.Login), 11);
  expect([ModelLocator.userId, toasts()]).toEqual(['', told]);
  await run(10);
  // Ten seconds later neither a second login screen nor a late toast about the deletion may have
  // appeared.
  expect([openScreens(), toasts()]).toEqual([['Login'], []]);
});

test.each<[string, () => unknown]>([
  ['any request', () => succeeds(askQuietly('/friend/list', stamped()))],
  ['quitting a match', () => Apps.seatKeeper.leaveMatch('42')],
])('after a sign-in that the server has ended unheard, %s leads to the login screen', async (_, act) => {
  const { controls, userId } = await startSignedIn();
  // Only the server knows of this. The client still takes itself for signed in until its next
  // request is refused.
  controls.revokeTokens(userId);
  act();
  await run(1);
  const words = 'Your sign-in has expired. Please sign in again.';
  // One toast and one login screen, even if more than one request is refused on the way.
  expect([ModelLocator.userId, openScreens(), toasts()]).toEqual(['', ['Login'], [words]]);
});

test('a sign-in that the server ends without words still ends with some', async () => {
  const { controls } = await startSignedIn();
  // `leaveIfExpired` asks this same path, so its check is answered with `InvalidToken` too, and
  // the sign-out follows.
  controls.failPath('/user/profile/capital', { code: ApiCode.InvalidToken });
  void succeeds(askQuietly('/user/profile/capital', {}));
  await run(1);
  // The refusal carries no message, so the general words about the network have to do.
  expect([openScreens(), toasts()]).toEqual([['Login'], [expect.stringMatching(/network/i)]]);
});

test('pop-ups that waited for a player do not follow them to the login screen', async () => {
  await startSignedIn();
  veltro.gui.open(UIID.Setting, false);
  // Two of them, so that one can still be waiting while the other is shown. `signOut` has to drop
  // it through `abandonPopups`.
  for (let count = 0; count < 2; count++) PopupSystem.Ins.open(UIID.RewardPopUp, { rewards: [] });
  veltro.gui.open(UIID.WaitPaymentResult);
  const frame = { rewardType: RewardType.Frame, subId: 102003, reward: 1 };
  veltro.gui.open(UIID.RewardEffectPopUp, { goldNum: 5, diamondNum: 0, rewards: [frame] });
  await run(0.3);
  Apps.loginProxy.fullLogout();
  // Gives a pop-up left in a queue the time to open over the login screen, which would show in the
  // list below.
  await run(0.3);
  expect(openScreens()).toEqual(['Login']);
});
