/*
 * Checks the player card against scripted replies: what it offers for whose card, how its tabs
 * load, and how likes, friend requests and removals end when the server refuses. openCard starts a
 * client as player 7, scripts the card's data and opens it, by default on the stranger 8. It
 * returns http, which the tests script anew between taps, so a reply has to be set before the tap
 * that asks for it.
 */
import { afterEach, describe, expect, it, vi } from 'vitest';
import { Label, Sprite } from '@/engine';
import { EncryptUtil } from '@/framework/storage/EncryptUtil';
import { veltro } from '@/framework/veltro';
import { GameEvent } from '@/model/GameEvent';
import { Notices } from '@/model/Notices';
import { UIID } from '@/model/UIID';
import type { UserBaseInfo, UserInfoCard } from '@/net/api/friends';
import { hearNotices } from '@/net/testing/spies';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { startSignedIn } from '@/startup/testing/launchClient';
import { startScripted } from '@/startup/testing/scriptedClient';
import {
  findNode,
  isVisible,
  openScreen,
  openScreens,
  run,
  tapOn,
  textOf,
  textsOf,
  toasts,
} from '@/ui/testing/startUi';
import type { PlayerInfoParams } from './PlayerInfo.layout';

const CARD = '/user/profile/getUserInfoCard';
const [ME, OTHER] = [7, 8];
const BRONZE = { rankCode: 1, subRank: 5, currentPoints: 0 };
const RANKS = { totalGames: 9, winRate: 44, winStreak: 2, recentWinsRate: 50, seasonRank: BRONZE, historyRank: BRONZE };
const LOOKS = { nickname: 'Omar', avatar: '', presetAvatar: 0, frameId: 0, level: 3, gender: 1, countryCode: 'SA' };

/**
 * base changes single fields of userBaseInfo, blocks replaces whole blocks of the reply, and the
 * other fields go to the screen as its params.
 */
interface Setting extends Partial<PlayerInfoParams> {
  base?: Partial<UserBaseInfo>;
  blocks?: UserInfoCard;
}

/**
 * The later spread wins: a userLikeInfo in blocks replaces the default one entirely. viewedUserId
 * goes into both the reply and the params, so that they name the same player.
 */
async function openCard({ viewedUserId = OTHER, base, blocks, ...params }: Setting = {}) {
  const { http } = await startScripted(String(ME));
  http.reply(CARD, {
    userBaseInfo: { userId: String(viewedUserId), ...LOOKS, vipType: 0, friendShipStatus: 1, ...base },
    userRankInfo: RANKS,
    userLikeInfo: { hasLiked: false, likeTotalCount: '9' },
    ...blocks,
  });
  await openScreen(UIID.PlayerInfoNew, { viewedUserId, ...params });
  return http;
}

const pictureOf = (name: string) => findNode(name).getComponent(Sprite)?.spriteFrame?.address;
/**
 * Gives the visible ones of four parts in a fixed order, so a comparison also catches a button
 * that should be hidden.
 */
const offered = () =>
  ['editBtn', 'expProgressBar', 'addFriendBtn', 'deleteFriendBtn'].filter((name) => isVisible(name));

// Takes back the analytics spy and the replaced window.open, which would otherwise leak into later
// tests.
afterEach(() => {
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

describe('the player card', () => {
  // Status 1 is a stranger and 2 a friend, also when it comes as text. The source 'Crush' removes
  // addFriendBtn although the status is still 1.
  it.each<[string, Setting, string[]]>([
    ['a stranger', {}, ['addFriendBtn']],
    ['a host', { source: 'Crush' }, []],
    ['a friend', { base: { friendShipStatus: 2 } }, ['deleteFriendBtn']],
    ['a friend by a status in text', { base: { friendShipStatus: '2' as never } }, ['deleteFriendBtn']],
    ['oneself', { viewedUserId: ME, base: { friendShipStatus: 0 } }, ['editBtn', 'expProgressBar']],
  ])('of %s offers what fits', async (_who, setting, expected) => {
    await openCard(setting);
    // warnBtn lies inside the menu, so the menu has to be open before its visibility tells
    // anything.
    await tapOn('menuBtn');
    // Where a setting names no player, undefined differs from ME and the report button is
    // expected.
    expect([offered(), isVisible('warnBtn')]).toEqual([expected, setting.viewedUserId !== ME]);
  });

  // With subRank 3 and 120 points, codes 0 and 4 show the sub-rank, as in Bronze3, while 6 shows
  // the points, as in Legend120. Code 9 is unknown and falls back to the name and colour of
  // Bronze, with the points and another icon.
  it.each([
    [0, 'Bronze3', '#FDC7A4', 'rm-dan-icon-1'],
    [4, 'Platinum3', '#F0DCFC', 'rm-dan-icon-4'],
    [6, 'Legend120', '#F9EEFF', 'rm-dan-icon-6'],
    [9, 'Bronze120', '#FDC7A4', 'icon_upload'],
  ])('shows dan %i as %s', async (rankCode, string, color, icon) => {
    await openCard({
      blocks: { userRankInfo: { ...RANKS, seasonRank: { rankCode, subRank: 3, currentPoints: 120 } } },
    });
    expect(findNode('rankSeasonDanTxt').getComponent(Label)).toMatchObject({ string, color });
    expect(pictureOf('rankSeasonSpr')).toContain(icon);
  });

  it('asks for a tab once, shows eight gifts at most, and counts a sent one', async () => {
    const http = await openCard();
    // From here on the card's requests stay unanswered until the test answers them, so the second
    // tap on the gifts comes while the first is still waiting.
    const held = http.hold(CARD);
    for (const tab of ['btnInfoGift', 'btnInfoRank', 'btnInfoGift']) await tapOn(tab);
    const giftStatsList = Array.from({ length: 10 }, (_, index) => ({
      giftId: String(100001 + index),
      totalCount: '9',
    }));
    held[0]?.({ userGiftInfo: { giftStatsList } });
    await run(0.1);
    // 100002 is the second gift, whose 9 becomes 10. 100010 is the tenth, beyond the eight shown,
    // so counting it changes nothing on screen. The events carry numbers and the list text, which
    // countGift compares as strings.
    for (const giftId of [100002, 100010])
      veltro.message.dispatchEvent(GameEvent.GiftSendSucByPlayerInfo, { giftId, giftNum: 1, fromId: 1 });
    // Opening asks for regions 1, 2 and 6 in one request. The three taps add a single request, for
    // region 5.
    expect(http.sentTo(CARD)).toMatchObject([{ loadingRegions: [1, 2, 6] }, { loadingRegions: [5] }]);
    expect([textsOf('infoGift').join(), findNode('btnInfoState').x]).toEqual(['9,10,9,9,9,9,9,9', 130]);
  });

  it("closes without a word when a load fails, but a closed card's failure leaves the next one open", async () => {
    const http = await openCard();
    // This request belongs to the card that is closed next, and it is never answered.
    http.hold(CARD);
    await tapOn('btnInfoStats');
    await tapOn('closeBtn');
    http.reply(CARD, {});
    await openScreen(UIID.PlayerInfoNew, { viewedUserId: 9 });
    // Long enough for the held request to fail while the second card is open, which must not close
    // that one.
    await run(11);
    expect(openScreens()).toEqual(['PlayerInfoNew']);
    // Now the open card's own tab fails to load: the card closes, and no toast appears.
    http.refuse(CARD, 404, 'No such player');
    await tapOn('btnInfoGift');
    expect([openScreens(), toasts()]).toEqual([[], []]);
  });

  it('follows what has changed while the line was down, and stays open if that cannot be read', async () => {
    const http = await openCard();
    // Unlike a failed tab, a failed reload keeps the card open with what it showed before.
    http.refuse(CARD, 500, 'Busy');
    await veltro.gui.reload();
    expect([openScreens(), offered()]).toEqual([['PlayerInfoNew'], ['addFriendBtn']]);
    http.reply(CARD, { userBaseInfo: { userId: String(OTHER), ...LOOKS, vipType: 0, friendShipStatus: 2 } });
    await veltro.gui.reload();
    expect(offered()).toEqual(['deleteFriendBtn']);
  });

  // Uses startSignedIn instead of scripted replies, because the change from 500 to 700 has to
  // reach the client without a tap.
  it("follows the player's own gold", async () => {
    const { controls, userId } = await startSignedIn({ account: { coin: 500 } });
    await openScreen(UIID.PlayerInfoNew, { viewedUserId: Number(userId) });
    await tapOn('btnInfoStats');
    controls.setAccount(userId, { coin: 700 });
    await run(0.1);
    expect(textOf('statsCurrentGoldTxt')).toBe('700');
  });

  it('takes a like once, and again only after a refusal', async () => {
    const http = await openCard();
    http.refuse('/like/likeUser', 409, 'Not now');
    await tapOn('greateBtn');
    expect([toasts(), textOf('greateBtn')]).toEqual([['Not now'], '9']);
    http.reply('/like/likeUser');
    // The second tap sends nothing: the two requests are the refused one and the accepted one, and
    // the count goes from 9 to 10 only once.
    for (const _twice of [1, 2]) await tapOn('greateBtn');
    expect([http.sentTo('/like/likeUser').length, textOf('greateBtn')]).toEqual([2, '10']);

    await openCard({ blocks: { userLikeInfo: { hasLiked: true, likeTotalCount: 1 } } });
    await tapOn('greateBtn');
    // 127.5 is half of the full opacity of 255, the look of a like already given.
    expect([toasts(), findNode('greateBtn').opacity]).toEqual([['You have already liked this player'], 127.5]);
  });

  it('shows a like that was counted although its answer was lost', async () => {
    const http = await openCard();
    http.drop('/like/likeUser');
    // Scripted before the tap, because the card reads its likes again once the answer is lost.
    http.reply(CARD, { userLikeInfo: { hasLiked: true, likeTotalCount: '10' } });
    await tapOn('greateBtn');
    expect([textOf('greateBtn'), findNode('greateBtn').opacity]).toEqual(['10', 127.5]);
  });

  it('says that a request was sent only when it was', async () => {
    const http = await openCard({ source: 'MoreFriends', onLineStatus: 1 });
    const analytics = vi.spyOn(FirebaseAnalysis, 'analytics');
    http.refuse('/friend/addFriend', 409, 'The list is full');
    await tapOn('addFriendBtn');
    expect([toasts(), offered()]).toEqual([['The list is full'], ['addFriendBtn']]);
    // Checked after the refusal, so both events are recorded although the request failed. The
    // second name joins the source MoreFriends with the online status that the opener passed.
    expect(analytics.mock.calls).toEqual([['social_add_friend'], ['add_friend_more_friends_online']]);
    http.reply('/friend/addFriend');
    await tapOn('addFriendBtn');
    expect([toasts().at(-1), offered()]).toEqual(['Friend request sent', []]);
  });

  it('shows that a friendship has ended on another device', async () => {
    const http = await openCard({ base: { friendShipStatus: 2 } });
    // The removal is refused, but the friend list no longer holds the player and the card now
    // reports status 1, so the card offers friendship again.
    http.refuse('/friend/remove', 409, 'No');
    http.reply('/friend/list', { friends: [], friendsLimit: 30 });
    http.reply(CARD, { userBaseInfo: { userId: String(OTHER), ...LOOKS, vipType: 0, friendShipStatus: 1 } });
    await tapOn('deleteFriendBtn');
    expect(offered()).toEqual(['addFriendBtn']);
  });

  it('removes a friend, and has the friend list refreshed', async () => {
    const http = await openCard({ base: { friendShipStatus: 2 } });
    const notices = hearNotices();
    // No reply to the removal is scripted yet, so this tap must leave the friend in place.
    await tapOn('deleteFriendBtn');
    expect(offered()).toEqual(['deleteFriendBtn']);
    http.reply('/friend/remove').reply('/friend/list', { friends: [], friendsLimit: 30 });
    http.reply(CARD, { userBaseInfo: { userId: String(OTHER), ...LOOKS, vipType: 0, friendShipStatus: 1 } });
    await tapOn('deleteFriendBtn');
    // The notice goes out once, after the removal that worked. Its false is the force flag that
    // the friends page passes on when it asks for the list.
    expect([offered(), notices]).toEqual([['addFriendBtn'], [[Notices.Friends.APP_FRIENDS_LIST_UPDATE, false]]]);
  });

  it("leaves another's flag alone when the player's own country changes", async () => {
    await openCard();
    // The event is about the signed-in player, who moves to IN. The card shows player 8 from SA,
    // whose flag must stay.
    veltro.message.dispatchEvent(GameEvent.CountryRe, 'IN');
    await run(0.1);
    expect(pictureOf('countrySpr')).toContain('flag/sa');
  });

  it("opens a host's own gift record for today, with her id encrypted", async () => {
    const open = vi.fn();
    // Stands in for window.open, so that no page opens and the address can be read from the first
    // call.
    vi.stubGlobal('open', open);
    await openCard({ viewedUserId: ME, base: { isAnchor: 1, anchorGiftRecordUrl: 'https://gifts.example/record' } });
    await tapOn('btnInfoGift');
    await tapOn('giftRecordBtn');
    const { receiverId = '', beginTime, endTime } = Object.fromEntries(new URL(open.mock.calls[0]?.[0]).searchParams);
    const key = veltro.config.game.giftRecordKey;
    // Decrypting the parameter has to give the player's id back, and equal dates mean that the
    // record covers one day.
    expect([EncryptUtil.aesDecrypt(receiverId, key, key), endTime]).toEqual([String(ME), beginTime]);
    // Checks the form of the date and not its value, so the test passes on any day.
    expect(beginTime).toMatch(/^\d{4}-\d\d-\d\d$/);
  });
});
