/*
 * Runs the HTTP proxies against a scripted server and checks what reaches the models, the red
 * dots, the toasts and the log of requests. A test scripts its answers on `http` first, then calls
 * `api` or the red-dot proxy, and reads the shared state afterwards. Since that state outlives a
 * test, beforeEach renews it. Held answers let a test choose the order in which replies arrive, or
 * let a sign-out come between a request and its reply.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { veltro } from '@/framework/veltro';
import { VM } from '@/framework/vm/VM';
import { Apps } from '@/model/Apps';
import { CollectType, TogVM } from '@/model/EnumLocator';
import { AppModel, ModelLocator } from '@/model/ModelLocator';
import { Monetary } from '@/model/Monetary';
import { PromptRed } from '@/model/redDots/PromptRed';
import { settle, startUi, testClock, toasts } from '@/ui/testing/startUi';
import { netPorts } from '../netPorts';
import type { ScriptedHttp } from '../testing/ScriptedHttp';
import { scriptedNet } from '../testing/scriptedNet';
import { useLanguage } from '../useLanguage';
import { forgetAccount } from './forgetAccount';
import type { HttpProxy } from './HttpProxy';

/**
 * The same instance serves all the tests here, so beforeEach has to reset it.
 */
const dots = PromptRed.Ins;
const mark = (module: string, remainTimes = 1) => ({ module, remain: true, remainTimes });
let http: ScriptedHttp;
let api: HttpProxy;

beforeEach(async () => {
  // Fills the existing object in place, because the proxies have imported that very object and
  // would not see a new one.
  Object.assign(ModelLocator, new AppModel());
  await startUi();
  ({ http } = scriptedNet({ connected: false }));
  api = Apps.httpProxy;
  dots.reset();
});

describe('HttpProxy', () => {
  test('a cache answers until forced, and a failed refresh leaves it', async () => {
    // Before a configuration has come, the props are an empty record and asking for them sends
    // nothing.
    expect([await api.propsList(), http.requests]).toEqual([{}, []]);
    const config = { alms: { almsCoin: 1, almsCoinTimes: 1, starterPackTimes: 0 } };
    http.reply('/index/config', config);
    await api.activityQuery();
    http.drop('/index/config');
    // The forced call goes to the server despite the cache and rejects with a string. The plain
    // call after it still gets the first configuration, which makes two requests for three calls.
    await expect(api.activityQuery(true)).rejects.toBeTypeOf('string');
    expect(await api.activityQuery()).toEqual(config);
    expect(http.requests.map(({ method }) => method)).toEqual(['GET', 'GET']);
  });

  test('the gifts are asked for again in another language, since their names come with them', async () => {
    const names = async () => (await api.giftList())?.map(({ giftName }) => giftName);
    const rose = { id: 1, giftWorth: 1, worthType: 1, aniType: 0 };
    http.reply('/gift/listGiftConfig', { giftConfigs: [{ ...rose, giftName: 'Rose' }] });
    await names();
    // Scripted before the language changes, so that the 'Rose' expected next can only come from
    // the cache.
    http.reply('/gift/listGiftConfig', { giftConfigs: [{ ...rose, giftName: 'Rosa' }] });
    expect(await names()).toEqual(['Rose']);
    useLanguage('es');
    // The first call after the change sends the second request; the next one is answered from the
    // new cache, so the total stays at 2.
    expect([await names(), await names(), http.requests.length]).toEqual([['Rosa'], ['Rosa'], 2]);
  });

  // The third column is what the promise rejects with. It differs by method: the code, the
  // message, nothing or false, while the toast is the same for each.
  test.each([
    ['/seat/join', () => api.roomSeat('1'), 40004],
    ['/like/likeUser', () => api.likeUser(1), 'No'],
    ['/friend/addFriend', () => api.addFriend(1), 'No'],
    ['/crush/getCrushVoice', () => api.getCrushVoice(1), undefined],
    ['/game/handleRematch', () => api.handleRematch(1, '1', '1', 1), false],
  ] as const)('a refusal of %s is told, and rejects', async (path, call, failure) => {
    http.refuse(path, 40004, 'No');
    await expect(call()).rejects.toBe(failure);
    expect(toasts()).toEqual(['No']);
  });

  test('a missing room is toasted and never settles', async () => {
    // Passed to finally, one spy notices a fulfilment as well as a rejection.
    const settled = vi.fn();
    http.refuse('/seat/room/info', 1, 'No such room');
    api.roomInfo('9').finally(settled);
    await settle();
    expect([settled.mock.calls, toasts()]).toEqual([[], ['No such room']]);
  });

  test('a request that is repeated before its answer is sent once, and answers both', async () => {
    http.reply('/user/backpack/userEquip', { diceEquip: 103005 });
    const answers = await Promise.all([api.userEquip(), api.userEquip()]);
    // Both callers get the identical object, so a caller that changed its answer would change the
    // other's too.
    expect([answers[0] === answers[1], http.requests.length]).toEqual([true, 1]);
  });

  test('skins fall back to the worn ones, then the defaults; a foreign piece id is replaced', async () => {
    ModelLocator.user.diceEquip = 103005;
    // One case for each path: 0 falls back to the worn 103005, the missing board to the default
    // because none is worn, and '106000' is a number but lies outside the piece range, so it
    // becomes 105000.
    http.reply('/user/backpack/userEquip', { diceEquip: 0, chessEquip: '106000' });
    await api.userEquip();
    expect(ModelLocator.user).toMatchObject({ diceEquip: 103005, chessboardEquip: 104000, chessEquip: 105000 });
    // Storage gives text back, even though a number was put in.
    expect(veltro.storage.get('diceEquip')).toBe('103005');
  });

  test('the default configuration is asked for until it has come, and 0 is a mode', async () => {
    const path = '/support/bizCfg/getDefaultInitConfig';
    // An answer without data does not count as the configuration, so the second call asks again.
    // The third finds it already there and sends nothing, hence two requests.
    http.reply(path);
    await api.getDefaultInitConfig();
    http.reply(path, { gameMode: '0', entranceNum: 4 });
    await api.getDefaultInitConfig();
    await api.getDefaultInitConfig();
    expect(http.requests).toHaveLength(2);
    // The unlock level of 5 is the client's own default, as the reply does not name it.
    expect(ModelLocator.defaultInitCfg).toMatchObject({ gameMode: 0, entranceNum: 4, goldRushUnlockLevel: 5 });
  });

  // Offsets are whole seconds, rounded down below zero too: 400 ms behind gives -1, not 0. A reply
  // without a time leaves the offset at 0.
  test.each([
    [1500, 1],
    [-400, -1],
    [undefined, 0],
  ])('a server %s ms ahead is %i s ahead', async (ahead, offset) => {
    // Lets undefined through as a missing time; adding it to the clock would give NaN.
    http.reply('/support/bizCfg/getTime', ahead && testClock.now() + ahead);
    await api.reqServerTime();
    expect(api.serverTime - Math.floor(testClock.now() / 1000)).toBe(offset);
  });

  test("of two gifts' replies the newer one sets the balances, whichever comes last", async () => {
    // Collects one answering function per request, in the order of sending, so the test can answer
    // the second gift first.
    const held = http.hold('/gift/sendGift');
    const sent = [1, 2].map((giftId) => api.sendGift({ giftId, giftNum: 1, senderId: 1, receiverId: 2 }));
    // The timestamps decide, not the arrival: 20 comes first and sets 80 and 0, so the later reply
    // with 10 changes neither balance. Numbers that come as text are converted.
    held[1]?.({ timestamp: '20', coin: '80', diamond: 0 });
    await settle();
    held[0]?.({ timestamp: '10', coin: '90', diamond: 5 });
    await Promise.all(sent);
    expect([Monetary.Ins.coin, Monetary.Ins.diamond]).toEqual([80, 0]);
  });

  test('balances pushed while a gift is under way stand, and the next gift is taken off them', async () => {
    const held = http.hold('/gift/sendGift');
    const send = (giftId: number) => api.sendGift({ giftId, giftNum: 1, senderId: 1, receiverId: 2 });
    const balances = () => [Monetary.Ins.coin, Monetary.Ins.diamond];
    const first = send(1);
    // Falls between the two sendings. The first reply is therefore outdated for coins, which stay
    // at 500, but not for diamonds, which the push did not name and which become 5. The second
    // gift was sent after the push, so its 490 and 4 both count.
    Monetary.Ins.push({ coin: 500 });
    const second = send(2);
    held[0]?.({ timestamp: 10, coin: 90, diamond: 5 });
    await first;
    expect(balances()).toEqual([500, 5]);
    held[1]?.({ timestamp: 20, coin: 490, diamond: 4 });
    await second;
    expect(balances()).toEqual([490, 4]);
  });

  test("a newcomer's three tasks are kept in order, once", async () => {
    // The first reply is out of order and has a fourth task, which is left out. The second repeats
    // task 1 and must neither add it again nor displace the other two.
    for (const sorts of [[3, 1, 4, 2], [1]]) {
      http.reply(
        '/task/queryNewBieTask',
        sorts.map((sort) => ({ sort, taskId: sort, rewards: [] })),
      );
      await api.queryNewBieTask();
    }
    expect(api.newPlayerTaskRecords.map(({ sort }) => sort)).toEqual([1, 2, 3]);
  });

  test('when the chat partners cannot be read the store is told to ask again, and the login goes on', async () => {
    const [idle, wishUserInfo] = [() => {}, vi.fn()];
    netPorts.chat = {
      chatUsersData: [1],
      wishUserInfo,
      OnChatMsg: idle,
      OnChatMsgs: () => [],
      CheckSendOfflineMessage: idle,
      checkChatUsersDataInit: idle,
      chatUsersDataInitUpdate: idle,
    };
    http.refuse('/friend/listByUserIds', 1, 'Busy');
    // The call resolves with the refusal's message instead of rejecting, so a login that awaits it
    // can go on.
    expect(await api.chatUsersDataInit()).toBe('Busy');
    expect(wishUserInfo).toHaveBeenCalledOnce();
  });
});

describe('red dots', () => {
  test('a reply sets what it names and leaves the rest', async () => {
    // Sets two marks beforehand: the reply's null must leave the sign-in mark at 1, and the 3
    // frames must add up with the 1 dice mark of the reply to 4.
    dots.joggle({ signRedPoint: mark('sign'), frameCollectionPoint: mark('f', 3) });
    const data = {
      friendPoint: mark('friend', 2),
      signRedPoint: null,
      diceCollectionPoint: mark('d'),
      dicePoints: [null],
    };
    http.respond('/index/redPoint', () => ({ status: 200, body: JSON.stringify({ code: 200, data }) }));
    Apps.redProxy.redPoint();
    await settle();
    expect(dots.red).toMatchObject({ friendPoint: 2, signRedPoint: 1, apply_collect: 4 });
    expect(dots.RedPoint.friendPoint).toEqual(mark('friend', 2));
    // Taking the 3 frames away leaves the 1 of the dice, which shows that the sum follows its
    // parts.
    dots.frame = 0;
    expect(dots.red.apply_collect).toBe(1);
  });

  test('acknowledgements clear their marks whatever the reply', async () => {
    dots.joggle({ vipRedPoint: mark('vip'), dicePoints: [mark('103001'), mark('103002')] });
    Apps.redProxy.redPointAck(dots.RedPoint.vipRedPoint);
    // The prop is given as a number but marked and sent as text, so the two forms have to match.
    Apps.redProxy.redPointAckProp(103001, CollectType.Dice);
    await settle();
    expect(http.sentTo('/index/redPointAck')).toEqual([
      { module: 'vip' },
      { module: '103001', collectionType: 'DICE' },
    ]);
    expect([dots.getPropHaveRed(103001), dots.getPropHaveRed(103002), dots.RedPoint.vipRedPoint.remain]).toEqual([
      false,
      true,
      false,
    ]);
    // Of the two dice marks only 103002 is left, and both counts have followed.
    expect(dots.RedPointExtend).toMatchObject({ dicePointsNum: 1, collectPoints: 1 });
  });

  test('an answer from before an acknowledgement does not bring its mark back', async () => {
    const answers = http.hold('/index/redPoint');
    Apps.redProxy.redPoint();
    // Comes while the first answer is still held, which makes that answer outdated.
    Apps.redProxy.redPointAck(dots.RedPoint.friendPoint);
    await settle();
    answers[0]?.({ friendPoint: mark('friend') });
    await settle();
    // The outdated mark was dropped, and a second request has gone out in its place. Its answer is
    // newer than the acknowledgement, so its 3 is taken.
    expect([answers.length, dots.RedPoint.friendPoint.remainTimes]).toEqual([2, 0]);
    answers[1]?.({ friendPoint: mark('friend', 3) });
    await settle();
    expect(dots.RedPoint.friendPoint.remainTimes).toBe(3);
  });

  test('replies that outlast their account mark nothing', async () => {
    http.reply('/index/redPoint', { dicePoints: [mark('103001')] }).reply('/friend/listApply', []);
    Apps.redProxy.redPoint();
    const requests = Apps.redProxy.applyFriendsList(true);
    // Signs out before either answer has been handled. The awaited request still settles; only its
    // effect on the dots is left out.
    forgetAccount();
    await requests;
    await settle();
    expect([dots.getPropHaveRed(103001), dots.applyFriends]).toEqual([false, null]);
  });

  test('claiming the last daily reward takes the dot away', async () => {
    dots.joggle({ dailyTaskRedPoint: mark('dailyTask') });
    http.reply('/task/receiveReward', {});
    // Claims twice against a single mark: the count stops at 0 and does not go to -1.
    for (const taskId of [1, 2]) await api.taskReceiveReward(taskId);
    expect(dots.RedPoint.dailyTaskRedPoint).toMatchObject({ remain: false, remainTimes: 0 });
  });

  test("hosts' messages are not part of the social count", () => {
    Object.assign(dots, { RedChatMessage: 2, RedChatPublic: 3, RedChatCrushMessage: 4 });
    // 2 and 3 make 5; the 4 crush messages stay outside both sums.
    expect(dots.RedSocial).toMatchObject({ social: 5, chat: 5 });
  });
});

test("after a sign-out the next account sees none of the last one's friends, membership or dots", async () => {
  http
    .reply('/friend/list', { friends: [], friendsLimit: 1 })
    .reply('/vip/detail', { vipType: 1 })
    .reply('/friend/listApply', []);
  const readAll = () => Promise.all([api.friendsList(), api.vipInfo(), Apps.redProxy.applyFriendsList()]);
  await readAll();
  // This second round is answered from the caches, so only three requests have gone out before the
  // sign-out.
  await readAll();
  dots.joggle({ chestRedPoint: mark('chest'), dicePoints: [mark('103001')] });
  const chest = dots.RedPoint.chestRedPoint;
  const bound = vi.fn();
  VM.add(dots.RedPoint, TogVM.REDPOINT);
  VM.bindPath('REDPOINT.chestRedPoint.remainTimes', bound);
  expect(http.requests).toHaveLength(3);

  forgetAccount();
  await readAll();
  expect([http.requests.length, dots.getPropHaveRed(103001), dots.RedPointExtend.collectPoints]).toEqual([6, false, 0]);
  // The record has to stay the same object through a reset, since the view model is bound to it. A
  // replaced record would leave the bound dot showing its old count.
  expect(dots.RedPoint.chestRedPoint).toBe(chest);
  expect(bound).toHaveBeenLastCalledWith(0);
});

test("replies that were under way at a sign-out leave the next account's friends, membership, skins and gold alone", async () => {
  http
    .reply('/friend/list', { friends: [], friendsLimit: 1 })
    .reply('/vip/detail', { vipType: 1 })
    .reply('/user/backpack/userEquip', { diceEquip: 103005 })
    .reply('/gift/sendGift', { timestamp: 1, coin: 80, diamond: 0 });
  // A starting value that differs from the reply's 80, so that a balance taken over by mistake
  // would show.
  Monetary.Ins.coin = 5;
  const gift = { giftId: 1, giftNum: 1, senderId: 1, receiverId: 2 };
  const underWay = Promise.all([api.friendsList(), api.vipInfo(), api.userEquip(), api.sendGift(gift)]);
  // All four requests have begun but none has been handled. Each still settles, or the next line
  // would hang, yet the values stay those of a fresh model.
  forgetAccount();
  await underWay;
  const { extraInfo, diceEquip } = ModelLocator.user;
  expect([api.friends, api.vip, extraInfo.vipType, diceEquip, Monetary.Ins.coin]).toEqual([
    undefined,
    undefined,
    0,
    0,
    5,
  ]);
});
