/*
 * Plays through the hall in a launched client: the tests tap buttons, send notices, let the test
 * server answer or push, and then compare the open screens, the page area and the menu marks.
 * Pages, requests and animations need time, so an action is followed by run or runUntil before the
 * result is read. The small helpers at the top read the state of the hall or send it a notice, and
 * plain pages are set up once for the whole suite.
 */
import { beforeAll, describe, expect, it, vi } from 'vitest';
import { assets, director, RichText } from '@/engine';
import { veltro } from '@/framework/veltro';
import { HeadlessPlayer } from '@/game/match/testing/HeadlessPlayer';
import { Apps } from '@/model/Apps';
import { GoodsType, HallPageType, PlayerPosition } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import type { HallPageChange } from '@/model/Notices';
import { Notices } from '@/model/Notices';
import { UIID } from '@/model/UIID';
import { MsgId } from '@/model/wire/ludo';
import type { UserRoomInfo } from '@/net/api/match';
import { NativeUtils } from '@/platform/NativeUtils';
import { launchClient, relaunch, type Session } from '@/startup/testing/launchClient';
import { PAGE_ADDRESSES } from '@/ui/hall/hallPages';
import { showFriendsPage } from '@/ui/hall/wayfinding';
import { ModuleManager } from '@/ui/ModuleManager';
import { PopupSystem } from '@/ui/queues/PopupSystem';
import { breakScreens, usePlainScreens } from '@/ui/testing/plainScreens';
import {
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
  toasts,
  viewOf,
} from '@/ui/testing/startUi';
import { BaseReflection } from '@/ui/view/BaseReflection';
import { enterHall, usePlainPages } from '../testing/enterHall';
import { HallView2 } from './HallView2';

const { Friend, Cap, Shop } = HallPageType;
const ROBOT = '9000001';

/**
 * The home page lives in homeMc, so an empty list here means that no other page lies over it.
 */
const pages = () => findNode('contMc').children.map(({ name }) => name);
const pageParams = () => viewOf(HallView2).infoPage?.params;
/**
 * The chosen icon grows by a tween, so this finds it only after some time has run.
 */
const enlarged = () =>
  ['Friend', 'Cap', 'Home', 'Collect', 'Shop'].filter((page) => findNode(`tg${page}Nor`).scale > 1);

/**
 * Sends the notice that HallViewMediator hands to __pageChange, then leaves time for the page to
 * be built.
 */
async function changePage(change: HallPageChange): Promise<void> {
  Apps.facade.sendNotification(Notices.Hall.APP_HALL_FOOTING_CHANGE, change);
  await run(0.3);
}

/** The server names this seat at the next socket login. */
async function reLoginSeated({ controls }: Session, data: UserRoomInfo): Promise<void> {
  // Here failPath supplies a successful answer, code 200, for a single request. The login notice
  // then makes the hall ask for its seat, so the answer has to be in place first.
  controls.failPath('/seat/userRoomInfo', { code: 200, data, times: 1 });
  Apps.facade.sendNotification(Notices.Hall.APP_HALL_LOGIN_RESP);
  await run(0.5);
}

beforeAll(usePlainPages);

it('brings nothing up over what the player has begun, and not what was still loading either', async () => {
  await enterHall();
  usePlainScreens(UIID.PosterCrush);
  PopupSystem.Ins.openInHall(UIID.PosterCrush);
  const seen = [];
  // The first tap changes no page, yet it still has to hold the poster back. Each tap is followed
  // by 2.5 quiet seconds without a pop-up, and one more second after the last tap lets the poster
  // open.
  for (const button of ['menuMc', 'menuShop', 'menuHome']) {
    await tapOn(button, 2.5);
    seen.push(openScreens());
  }
  await run(1);
  expect([...seen, openScreens()]).toEqual([['Hall'], ['Hall'], ['Hall'], ['Hall', 'PosterCrush']]);
});

describe('the menu', () => {
  // Each row gives the opening parameters, the pages in the page area, the enlarged icons and what
  // the page receives. Index 0 must lead to Friend although zero is falsy. Rank has no menu
  // button, so no icon grows, and index 1 is the home page, which leaves the page area empty.
  it.each([
    [{ pageEnum: Shop, type: GoodsType.Diamond }, ['Shop'], ['Shop'], GoodsType.Diamond],
    [{ page: 3, type: GoodsType.Gold }, ['Shop'], ['Shop'], GoodsType.Gold],
    [{ page: 0, pageSub: -1 }, ['Friend'], ['Friend'], { pageSub: -1 }],
    [{ page: 4 }, ['Rank'], [], undefined],
    [{ page: 1 }, [], ['Home'], undefined],
  ])('opens with %o on that page', async (params, shown, icons, handedOn) => {
    await enterHall({ params });
    expect([pages(), enlarged(), pageParams()]).toEqual([shown, icons, handedOn]);
  });

  it('keeps the home page beneath the others, and goes back to it before it offers the exit', async () => {
    await enterHall();
    const home = findNode('HomePage');
    await tapOn('menuShop');
    expect([pages(), ModelLocator.curPlayerPosition]).toEqual([['Shop'], PlayerPosition.HallShop]);
    await pressBack();
    expect([pages(), enlarged(), openScreens()]).toEqual([[], ['Home'], ['Hall']]);
    // The same node as before, so the home page was kept and not built again.
    expect(findNode('HomePage')).toBe(home);
    await pressBack();
    expect(openScreens()).toEqual(['Hall', 'ExitGame']);
  });

  it('takes the marquee back from a page that borrowed it', async () => {
    await enterHall();
    const lamps = ModuleManager.horseRaceLampMng;
    await tapOn('menuFriend');
    // Lends the marquee to the friends page. That page is destroyed on the way home, so the second
    // text appears only if the home page has taken the marquee back.
    lamps.checkShowLamp(findNode('contMc/Friend'));
    lamps.updateLamp({ content: 'First' });
    await run(0.5);
    await tapOn('menuHome');
    lamps.updateLamp({ content: 'Second' });
    await run(0.5);
    expect(textOf('lampNode')).toBe('Second');
  });

  it('only lays the events hub over the current page', async () => {
    await enterHall({ params: { pageEnum: Shop } });
    await changePage({ pageEnum: Cap });
    // The events hub is a screen of its own and not a page, so Shop stays both the current page
    // and the marked one.
    expect([openScreens(), pages(), enlarged()]).toEqual([['Hall', 'EventPopUp'], ['Shop'], ['Shop']]);
  });

  it('shows the latest choice alone, whichever page is built first', async () => {
    await enterHall();
    // There is no wait between the taps, so four builds overlap. They start with choices 1, 2, 3
    // and 4, and when they finish only the one holding 4 still matches the counter.
    for (const button of ['menuFriend', 'menuShop', 'menuFriend', 'menuCollect']) tap(findNode(button));
    await run(0.3);
    expect(pages()).toEqual(['Collect']);
  });

  it('keeps a page in sight until the next one is filled', async () => {
    await enterHall({ params: { pageEnum: Shop } });
    // A placeholder that the promise below replaces at once, so that the test can decide when the
    // page is filled.
    let fill = () => {};
    const filled = new Promise<void>((resolve) => {
      fill = resolve;
    });
    const inSight = () => ['Shop', 'Collect'].filter((page) => isVisible(`contMc/${page}`));
    // Holds back only the next initUI, which is that of the Collect page.
    vi.spyOn(BaseReflection.prototype, 'initUI').mockImplementationOnce(() => filled);
    await tapOn('menuCollect');
    // The menu marks the new page at once, while the old one is still the page in sight.
    expect([inSight(), enlarged()]).toEqual([['Shop'], ['Collect']]);
    fill();
    await run(0.1);
    expect(inSight()).toEqual(['Collect']);
  });

  it("remembers a notice's part of the friends page, but not its conversation", async () => {
    await enterHall();
    const params = { sender: { userId: 1 }, receiver: { userId: 2 }, chatType: 0 };
    await changePage({ pageEnum: Friend, pageSub: 1, params });
    expect(pageParams()).toEqual({ pageSub: 1, params });
    await tapOn('menuHome');
    await tapOn('menuFriend');
    // The part was stored in cfg.pageSub by the notice, whereas the conversation was handed on for
    // that one opening only.
    expect(pageParams()).toEqual({ pageSub: 1 });
  });

  it('turns to the wanted part of a page that is open', async () => {
    await enterHall({ params: { pageEnum: Shop, type: GoodsType.Gold } });
    // Shop is already current, so an ordinary choice would be ignored. The notice opens it anew
    // because Shop is one of the pages with parts.
    await changePage({ pageEnum: Shop, type: GoodsType.ShopLucky });
    expect([pages(), pageParams()]).toEqual([['Shop'], GoodsType.ShopLucky]);
  });

  it.each([
    [UIID.Schema, true],
    [UIID.VIP, true],
    [UIID.RaceRoomList, true],
    [UIID.CrushSpouseView, false],
    [UIID.CrushRoom, true],
    [UIID.ChatRoomPopUp, true],
    [UIID.TaskView, true],
  ])('shows the page that a message leads to, not the screen %i above it (hall open: %s)', async (lobby, open) => {
    await enterHall();
    usePlainScreens(lobby);
    await openScreen(lobby);
    // In this case the hall is gone, so showing the friends page has to open the hall as well.
    if (!open) veltro.gui.remove(UIID.Hall);
    const part = { pageSub: 1, params: { sender: { userId: 1 }, receiver: { userId: 2 }, chatType: 0 } };
    showFriendsPage(part);
    await run(0.5);
    expect([openScreens(), pages(), pageParams()]).toEqual([['Hall'], ['Friend'], part]);
  });

  it('says so and stays at home when a page cannot be opened, and tries again at the next tap', async () => {
    await enterHall();
    // The bundle denies having the page once, which makes a single build fail.
    const missing = vi.spyOn(assets.bundle('res'), 'has').mockReturnValueOnce(false);
    await tapOn('menuShop');
    missing.mockRestore();
    expect([pages(), toasts()]).toEqual([[], ['This page could not be opened. Please try again.']]);
    // The failed page had already been marked, so this proves that failPage went back home and
    // corrected both the menu and the position.
    expect([enlarged(), ModelLocator.curPlayerPosition]).toEqual([['Home'], PlayerPosition.HallHome]);
    await tapOn('menuShop');
    const shop = findNode('contMc/Shop');
    // A second tap on the page that is already open must leave its node alone.
    await tapOn('menuShop');
    expect(findNode('contMc/Shop')).toBe(shop);
  });

  it('lets the Home button fetch a home page that failed to load', async () => {
    await enterHall();
    // The home page is built while the hall opens, so the hall must be closed and opened again for
    // the load to fail.
    veltro.gui.remove(UIID.Hall);
    const bundle = assets.bundle('res');
    // Kept before the spy is set, because the mock calls it for the other paths and would
    // otherwise call itself.
    const has = bundle.has.bind(bundle);
    const missing = vi.spyOn(bundle, 'has').mockImplementation((path) => path !== PAGE_ADDRESSES.Home && has(path));
    await openScreen(UIID.Hall);
    missing.mockRestore();
    // Exactly one message also shows that a failed home page does not keep retrying by itself.
    expect([isVisible('quickBtn'), toasts().length]).toEqual([false, 1]);
    // Home is already the current page here; the tap gets through only because there is no home
    // page yet.
    await tapOn('menuHome');
    expect(isVisible('quickBtn')).toBe(true);
  });
});

describe('the way back to a seat', () => {
  it('resumes a running match, and no queued pop-up follows over it', async () => {
    const session = await enterHall({ before: ({ controls, userId }) => controls.setPopUps(userId, [8, 6]) });
    usePlainScreens(UIID.Ludo);
    // Waits until the first queued pop-up is up, so that the login arrives with another one still
    // in the queue.
    await runUntil(() => openScreens().includes('DailyMatchPopUp'));
    // This playNo is larger than Number.MAX_SAFE_INTEGER, so it keeps its last digits only as a
    // string.
    await reLoginSeated(session, { roomId: '7', playNo: '1234567890123456789', gameStatus: 2, entranceId: '11001' });
    expect(openScreens()).toEqual(['Ludo']);
    expect(ModelLocator).toMatchObject({ battleId: '1234567890123456789', entranceId: '11001', matchingMode: false });
    // The request carries force because the login notice calls __reLogin with true; the call made
    // on opening the hall does not.
    expect(session.controls.requests('/seat/userRoomInfo').at(-1)?.body).toMatchObject({ force: true });
  });

  it('offers a restart when the screen of the running match cannot be loaded', async () => {
    const session = await enterHall();
    breakScreens(UIID.Ludo);
    await reLoginSeated(session, { roomId: '7', playNo: '1', gameStatus: 2, entranceId: '11001' });
    expect(isVisible('LaunchFailure/RetryButton')).toBe(true);
  });

  it('leads into the real match after a restart, and keeps the pop-ups of the day for later', async () => {
    const session = await launchClient();
    await new HeadlessPlayer(session).sitDown(10001);
    session.controls.setPopUps(session.userId, [6, 8]);
    // Watched from before the relaunch, so that no call made during the start can be missed.
    const queue = vi.spyOn(PopupSystem.prototype, 'openInHall');
    await relaunch();
    await runUntil(() => openScreens().includes('Ludo'));
    // Gives a pop-up time to appear over the match before the check that none did.
    await run(2);
    expect([openScreens(), queue.mock.calls]).toEqual([['Ludo'], []]);
    expect(veltro.storage.get('PosterShopLucky')).toBe('');
  });

  it('opens the room once, follows the seat to another, and closes it once that is gone', async () => {
    const session = await enterHall();
    usePlainScreens(UIID.RoomView);
    const seat = { roomId: '7', gameStatus: -1, entranceId: '30001' };
    await reLoginSeated(session, seat);
    expect(paramsOf(UIID.RoomView)).toEqual({ roomId: '7', entranceId: '30001', autoReady: false });
    const room = veltro.gui.get(UIID.RoomView);
    await reLoginSeated(session, seat);
    // The same seat reported twice must leave the open room view in place.
    expect(veltro.gui.get(UIID.RoomView)).toBe(room);
    await reLoginSeated(session, { ...seat, roomId: '8' });
    expect(paramsOf(UIID.RoomView)).toMatchObject({ roomId: '8' });
    // The room id is unchanged, so it is the status 0 that closes the room.
    await reLoginSeated(session, { roomId: '8', gameStatus: 0 });
    expect(openScreens()).not.toContain('RoomView');
  });

  it('enters a tournament only with both of its ids', async () => {
    const session = await enterHall();
    const entered = vi.fn();
    // Bound before the spy is set, so that other notices still pass; the one for entering the race
    // room is only recorded.
    const send = Apps.facade.sendNotification.bind(Apps.facade);
    vi.spyOn(Apps.facade, 'sendNotification').mockImplementation((...notice) =>
      notice[0] === Notices.Race.APP_RACE_REQ_ENTER_ROOM ? entered(notice[1]) : send(...notice),
    );
    const seat = { tournamentRoom: true, tournamentId: 1001, tournamentPlayNo: '55' };
    // This seat has no tournamentRoomId, so the ids are stored but no room is entered.
    await reLoginSeated(session, seat);
    expect(Apps.raceMainProxy).toMatchObject({ raceCfgId: 1001, racePlayNo: '55', raceId: '' });
    await reLoginSeated(session, { ...seat, tournamentRoomId: '66' });
    // One single call, so the first login, which lacked the room id, sent nothing.
    expect(entered.mock.calls).toEqual([[{ battleId: '55', roomId: '66' }]]);
  });

  it('asks the host for an invitation when there is no seat, and whenever the app comes back', async () => {
    const requestRoom = vi.spyOn(NativeUtils.General, 'requestRoom');
    await enterHall();
    director.emit('show');
    // One request comes from opening the hall without a seat, the other from the show event.
    expect(requestRoom).toHaveBeenCalledTimes(2);
    requestRoom.mockRestore();
  });
});

describe('the chat bubble', () => {
  it("shows a player's words letter for letter, for three seconds", async () => {
    const { controls } = await enterHall();
    controls.setAccount(ROBOT, { nickname: '<b>👩‍👩‍👧Marguerite' });
    controls.sayInHall(ROBOT, '<size=99>hi</size> & bye');
    await runUntil(() => isVisible('hallChatMini'));
    // Six seconds is well beyond the three that the bubble stays, so it must be hidden again
    // before the next message.
    await run(6);
    expect(isVisible('hallChatMini')).toBe(false);
    controls.sayInHall(ROBOT, '<size=99>hi</size> & bye');
    await runUntil(() => isVisible('hallChatMini'));
    const text = findNode('hallChatRichText').getComponent(RichText);
    // The name is cut after eight visible characters: three for the literal tag, one for the
    // joined emoji, and four letters. Tags in the name and in the message appear as plain text.
    expect(text?.plainText).toBe('<b>👩‍👩‍👧Marg…: <size=99>hi</size> & bye');
  });

  it('keeps quiet on the shop page, and after a tap', async () => {
    const { controls } = await enterHall({ params: { pageEnum: Shop } });
    const speaks = async () => {
      controls.sayInHall(ROBOT, 'hello');
      await run(0.3);
      return isVisible('hallChatMini');
    };
    // Shop is not among the pages with a bubble, so the message is dropped.
    expect(await speaks()).toBe(false);
    await tapOn('menuHome');
    expect(await speaks()).toBe(true);
    await tapOn('hallChatMini');
    // The page is still Home, so it is the tap on the bubble that keeps the next message away.
    expect(await speaks()).toBe(false);
  });
});

describe('what the server does meanwhile', () => {
  it('shows pushed balances, zero included', async () => {
    const { controls, userId } = await enterHall();
    // Zero is a real balance and must replace the old number, which a check for truthiness would
    // prevent. The diamonds stay at 50 because the push names only coins.
    for (const [currentCoin, shown] of [
      [12_345, '12.3K'],
      [0, '0'],
    ] as const) {
      controls.push(userId, MsgId.CapitalChangeNotify, { currentCoin });
      await run(0.1);
      expect([textOf('goldTxt'), textOf('diamondTxt')]).toEqual([shown, '50']);
    }
  });

  it('survives a dropped socket, and checks the seat again', async () => {
    const { controls } = await enterHall();
    controls.dropSocket();
    await runUntil(() => openScreens().includes('NetInvalidTips'));
    await runUntil(() => toasts().includes('Reconnected successfully'));
    await run(1);
    // The first seat request belongs to the opening of the hall, the second to the login after
    // reconnecting.
    expect([openScreens(), controls.requests('/seat/userRoomInfo').length]).toEqual([['Hall'], 2]);
  });

  it('lets the player accept a match that the server proposes', async () => {
    const { controls, userId } = await enterHall();
    controls.proposeMatch(userId, 10001);
    await runUntil(() => openScreens().length > 1);
    await run(0.3);
    await tapOn('acceptBtn');
    expect(controls.requests('/game/handleDispatchOrder')).toMatchObject([{ body: { action: 1 } }]);
  });

  it('warns three seconds after opening that the socket is not up', async () => {
    // Sets the flag directly instead of through setIsConnectedServer, so that the hall's own timer
    // is what brings the warning.
    await enterHall({ before: () => Object.assign(ModelLocator, { isConnectedServer: false }) });
    expect(openScreens()).toEqual(['Hall']);
    await run(3);
    expect(openScreens()).toEqual(['Hall', 'NetInvalidTips']);
  });

  it('queues no second warning behind one that is up', async () => {
    // Goes through the setter this time, and the timer fires while the connection is still down.
    // Once it is back, no warning may be left over.
    await enterHall({ before: () => ModelLocator.setIsConnectedServer(false) });
    await run(3);
    ModelLocator.setIsConnectedServer(true);
    await run(1);
    expect(openScreens()).toEqual(['Hall']);
  });
});

it('starts its music once, and not at all when it is switched off', async () => {
  await enterHall({ before: () => veltro.storage.set('Ludo_Music', 0) });
  expect(veltro.audio.music.playing).toBe(false);
  veltro.storage.set('Ludo_Music', 1);
  const play = vi.spyOn(veltro.audio, 'playMusicLoop');
  // Closing and reopening the hall twice must lead to one playMusicLoop call in all, so the music
  // plays on between visits.
  for (let visit = 0; visit < 2; visit++) {
    veltro.gui.remove(UIID.Hall);
    await openScreen(UIID.Hall);
  }
  expect([play.mock.calls, veltro.audio.music.playing]).toEqual([[['audios/bg_music_hall']], true]);
});
