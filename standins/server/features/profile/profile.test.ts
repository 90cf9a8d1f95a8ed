/*
 * Tests the profile card and the changes a player can make to it, through the routes of a test
 * server. Players join, act and look at each other's cards, and a controllable clock stands in for
 * waiting. Each test builds its own server, so nothing carries over between them.
 */
import channel from '@assets/config/config.json';
import { describe, expect, test } from 'vitest';
import { EncryptUtil } from '@/framework/storage/EncryptUtil';
import { DAY } from '../../core/time';
import { QUICK_WIN } from '../../testing/plans';
import { playUntil, sitDown } from '../../testing/playing';
import { type TestPlayer, testServer } from '../../testing/TestPlayer';
import { robots } from '../robots';

const RANKED = 50001;
const RENEW = '/user/profile/renew';

/**
 * The viewer makes the request, so the same card can be compared through different eyes.
 */
const cardOf = (viewedUserId: string, viewer: TestPlayer) =>
  viewer.call('/user/profile/getUserInfoCard', { viewedUserId, loadingRegions: [1, 2, 3, 5, 6] });

describe('the card', () => {
  test("is blank for a newcomer, who is nobody's stranger to herself, and shows each robot's own past", () => {
    const { join, server } = testServer();
    const ana = join();
    expect(cardOf(ana.userId, ana)).toMatchObject({
      userBaseInfo: { friendShipStatus: 0, isAnchor: 0 },
      userRankInfo: { totalGames: 0, recentWinsRate: 0 },
      userStatsInfo: { playNum: 0 },
      userLikeInfo: { likeTotalCount: 0 },
    });
    const cards = server.use(robots).all.map(({ userId }) => cardOf(userId, ana));
    // Pasts are drawn from the user id and rounded, so a few may coincide; more than half must
    // differ.
    expect(new Set(cards.map((card) => card.userStatsInfo?.winGold)).size).toBeGreaterThan(cards.length / 2);
    expect(new Set(cards.map((card) => card.userBaseInfo?.vipType))).toEqual(new Set([0, 1]));
    // The product is above zero only if both factors are, so each robot needs ranked wins and
    // likes.
    for (const { userRankInfo, userLikeInfo } of cards)
      expect(Number(userRankInfo?.winRate) * Number(userLikeInfo?.likeTotalCount)).toBeGreaterThan(0);
  });

  test('remembers the best streak and the highest rank after a loss', () => {
    const { join, clock, controls } = testServer();
    const [ana, bo] = [join('ana'), join('bo')];
    // Each pair names its winner first: ana wins twice, then loses to bo.
    for (const winnerFirst of [
      [ana, bo],
      [ana, bo],
      [bo, ana],
    ]) {
      controls.planMatch(QUICK_WIN);
      playUntil(clock, sitDown(clock, RANKED, ...winnerFirst), winnerFirst);
    }
    const { seasonRank, historyRank, ...record } = cardOf(ana.userId, bo).userRankInfo ?? {};
    // Two wins in three are 66.7 percent, rounded to 67. The streak stays at 2 although the loss
    // ended it.
    expect(record).toEqual({ totalGames: 3, winRate: 67, winStreak: 2, recentWinsRate: 67 });
    // Two wins bring a point each, as the bonus needs three in a row, and the loss takes one: the
    // peak stays one point above the present rank.
    expect(historyRank?.currentPoints).toBe((seasonRank?.currentPoints ?? 0) + 1);
  });

  test('takes a like once, and neither a like, a gift nor a report from its owner', () => {
    const { join, controls } = testServer();
    const [ana, bo] = [join('ana'), join('bo')];
    // Sends all three gestures on every call, so a second call repeats the gift and the report
    // too.
    const gesturesTo = ({ userId }: TestPlayer) =>
      [
        ana.ask('/like/likeUser', { targetUserId: userId }),
        ana.ask('/gift/sendGift', { giftId: 100001, receiverId: userId, giftNum: 1 }),
        ana.ask('/user/profile/report', { respondent: userId, reportContent: 'Rude' }),
      ].map(({ code }) => code);
    // The untouched coins show that the refused gift cost nothing.
    expect([gesturesTo(ana), ana.account.coin]).toEqual([[409, 409, 409], 5000]);
    // The elements run in order: the first round succeeds, and the like in the second is refused
    // as a repeat.
    expect([gesturesTo(bo), gesturesTo(bo)[0]]).toEqual([[200, 200, 200], 409]);
    // The total is the same for both viewers, while hasLiked depends on who looks.
    expect([ana, bo].map((viewer) => cardOf(bo.userId, viewer).userLikeInfo)).toEqual([
      { hasLiked: true, likeTotalCount: 1 },
      { hasLiked: false, likeTotalCount: 1 },
    ]);
    // The refused report on herself was not filed, so the first one kept is about bo.
    expect(controls.reports()[0]).toMatchObject({ reporter: ana.userId, respondent: bo.userId, reportContent: 'Rude' });
  });

  test("links a host to her gift record, which only the client's cipher opens", () => {
    const { join, server } = testServer();
    const [host, bo] = [join('ana', { host: true }), join('bo')];
    bo.call('/gift/sendGift', { giftId: 100003, receiverId: host.userId, giftNum: 2 });
    // The host looks at her own card, since the link is given to nobody else.
    const { pathname } = new URL(cardOf(host.userId, host).userBaseInfo?.anchorGiftRecordUrl ?? '');
    const pageFor = (receiverId: string) =>
      server.api.answer({ method: 'GET', url: `${pathname}?${new URLSearchParams({ receiverId })}`, headers: {} }).body;
    const key = channel.config.giftRecordKey;
    expect(pageFor(EncryptUtil.aesEncrypt(host.userId, key, key))).toContain('Coffee × 2');
    // A plain user id is not valid cipher text, so it finds no host.
    expect(pageFor(host.userId)).toContain('No such host');
  });
});

describe('a change of the profile', () => {
  // Each fault travels with a valid gender. The empty change afterwards reads the profile back and
  // must still show gender 0, so the good field was not saved either.
  test.each([
    { nickname: ' \n' },
    { nickname: 'x'.repeat(21) },
    { countryCode: 'ZZ' },
    { personSignatureList: ['label_001', 'label_002', 'label_003', 'label_004'] },
    { personSignatureList: ['<b>'] },
  ])('is refused whole for %j', (fault) => {
    const ana = testServer().join();
    expect(ana.ask(RENEW, { gender: 2, ...fault }).code).not.toBe(200);
    expect(ana.call(RENEW)).toEqual({ nickname: 'ana', gender: 0, countryCode: 'US', personSignatureList: [] });
  });

  test('of gender or country waits 60 days after the last, unless it changes nothing', () => {
    const { join, clock } = testServer();
    const ana = join();
    ana.call(RENEW, { gender: 2, countryCode: 'IN' });
    clock.advance(59 * DAY);
    // On day 59 the first two are still locked. The third repeats the present values, so it passes
    // and leaves both locks as they were. Eve is refused together with the gender.
    const changes = [{ gender: 0, nickname: 'Eve' }, { countryCode: 'EG' }, { gender: 2, countryCode: 'IN' }];
    expect([changes.map((change) => ana.ask(RENEW, change).code), ana.account.nickname]).toEqual([
      [409, 30007, 200],
      'ana',
    ]);
    // Exactly 60 days after the change the lock is open, because the time must be below it to
    // refuse.
    clock.advance(DAY);
    expect(ana.call(RENEW, { gender: 0, countryCode: 'EG' })).toMatchObject({ gender: 0, countryCode: 'EG' });
  });
});
