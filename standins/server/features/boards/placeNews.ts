/*
 * Turns finished matches and sent gifts into weekly scores, and sends the popups that follow from
 * them. Places are noted before a change and compared after it, so a player hears only of a place
 * that is new. Results of a closed week or season take another path: they are stored per account
 * and board when the period ends, and pushed when the player next asks for their own place. Both
 * paths depend on the signals of `weeks`, `seasons` and `leaderboards`.
 */
import type { LanguageCode } from '@/framework/language/languages';
import { GameMatchingType, Money } from '@/model/EnumLocator';
import { type LeaderboardPlaceChange, type LeaderboardResult, PopupType } from '@/model/records/popupMessages';
import { MsgId } from '@/model/wire/ludo';
import { RewardType } from '@/ui/rewards/RewardType';
import type { Account } from '../../core/Accounts';
import { progressOf } from '../../core/levels';
import type { Server } from '../../core/Server';
import type { Match } from '../../match/Match';
import { matches } from '../../match/matches';
import { GIFTS, gifts } from '../gifts';
import { seasons } from '../ranked/seasons';
import { type Board, leaderboards } from './leaderboards';
import { tierOf, type WeeklyBoard, weeks } from './weeks';

const { Ordinary, GoldRush, Rank } = GameMatchingType;
const PUBLIC_MATCHES: readonly number[] = [Ordinary, GoldRush, Rank];
/** A gift's score is its price in gold. */
const GOLD_PER_DIAMOND = 100;
/** The home page keeps the leaderboards shut below this level. */
const FIRST_LEVEL = 3;

const NAMES: Record<LanguageCode, Record<Board, string>> = {
  en: { rich: 'Billionaire', charm: 'Luxury', rookie: 'Rising Star', rank: 'Ranking' },
  ar: { rich: 'الملياردير', charm: 'الفخامة', rookie: 'النجم الصاعد', rank: 'التصنيف' },
  hi: { rich: 'अरबपति', charm: 'लग्ज़री', rookie: 'उभरता सितारा', rank: 'रैंकिंग' },
  ur: { rich: 'ارب پتی', charm: 'لگژری', rookie: 'ابھرتا ستارہ', rank: 'درجہ بندی' },
  id: { rich: 'Miliarder', charm: 'Kemewahan', rookie: 'Bintang Baru', rank: 'Peringkat' },
  bn: { rich: 'ধনকুবের', charm: 'বিলাস', rookie: 'উদীয়মান তারকা', rank: 'র‍্যাঙ্কিং' },
  es: { rich: 'Multimillonario', charm: 'Lujo', rookie: 'Estrella emergente', rank: 'Ranking' },
  fr: { rich: 'Milliardaire', charm: 'Luxe', rookie: 'Étoile montante', rank: 'Classement' },
};

/** Scores matches and gifts, and tells players of a new place and of a period's result. */
export function placeNews(server: Server): void {
  const { accounts, sockets } = server;
  const week = server.use(weeks);
  const tables = server.use(matches);
  const { looked, placeOf } = server.use(leaderboards);
  // There is one result for each board, so a newer one replaces one that was not yet seen.
  const newsOf = accounts.state('boardNews', () => ({
    hasLooked: false,
    results: {} as Partial<Record<Board, LeaderboardResult>>,
  }));
  /** The ladder has moved by the time a match ends, so its places are noted at the start. */
  const ladderWatches = new WeakMap<Match, () => void>();

  const push = (account: Account, popupType: PopupType, content: LeaderboardPlaceChange | LeaderboardResult) =>
    sockets.push(account, MsgId.PopupMsgNotify, { popupType, content: JSON.stringify(content) });

  // The account is looked up again because it may have been removed while a match ran. One that is
  // left alone hears nothing until it has asked for a place itself.
  const follows = (account: Account) =>
    accounts.find(account.userId) &&
    !account.robot &&
    progressOf(account.exp).level >= FIRST_LEVEL &&
    (!account.leftAlone || newsOf(account).hasLooked);

  /** Notes the players' places, and gives the way to tell those whose place has changed since. */
  function watch(board: Board, players: readonly Account[]): () => void {
    const before = players.filter(follows).map((account) => ({ account, lastRankNo: placeOf(account, board) }));
    return () => {
      for (const { account, lastRankNo } of before.filter(({ account }) => follows(account))) {
        const [rankName, rankNo] = [NAMES[account.language ?? 'en'][board], placeOf(account, board)];
        // A move from -1 to 15 or from 15 to 12 is told. A drop off the board is not, as its place
        // is then -1.
        if (rankNo > 0 && rankNo !== lastRankNo) push(account, PopupType.RankChange, { rankName, rankNo, lastRankNo });
      }
    };
  }

  // Places are noted before the first gain is added and told after the last, so that players of
  // one match are compared under its full outcome. Gains of 0 or less are left out, and those
  // players are not told of a change.
  function score(board: WeeklyBoard, gains: (readonly [Account, number])[]): void {
    const gainers = gains.filter(([, gain]) => gain > 0);
    const tell = watch(
      board,
      gainers.map(([account]) => account),
    );
    for (const [account, gain] of gainers) week.add(board, account, gain);
    tell();
  }

  /** For the first ten. The client shows a result only over its open board, so it waits for the next look. */
  function keepResults(board: Board, closing: readonly { userId: string }[]): void {
    for (const [index, { userId }] of closing.entries()) {
      const [account, tier] = [accounts.get(userId), tierOf(index + 1)];
      if (!tier || account.robot) continue;
      // `weeks` has already paid the reward, and this only names the frame for the popup. Places 4
      // to 10 win no item, and the ladder doesn't use these tiers' rewards, so those results hold
      // the rank alone.
      const frame = board !== 'rank' && tier.rewardVOS.find(({ rewardType }) => rewardType === RewardType.Frame);
      newsOf(account).results[board] = { rank: index + 1, ...(frame && { rewardProps: { [frame.subId]: 1 } }) };
    }
  }

  tables.started.on((match) => {
    const players = match.seats.map(({ account }) => account);
    if (match.entrance.gameType === Rank) ladderWatches.set(match, watch('rank', players));
  });

  tables.ended.on((match, outcomes) => {
    if (!PUBLIC_MATCHES.includes(match.entrance.gameType)) return;
    // Only ranked matches have a watch, and for the others nothing is called.
    ladderWatches.get(match)?.();
    score(
      'rookie',
      outcomes.map(({ seat, row }) => [seat.account, row.expAdd ?? 0]),
    );
    // Adding the fee back counts what the match paid out: with a fee of 500, a change of -500
    // scores 0 and one of 1500 scores 2000.
    score(
      'rich',
      outcomes.map(({ seat, row }) => [seat.account, (row.coinAdd ?? 0) + seat.feePaid]),
    );
  });

  server.use(gifts).sent.on(({ sender, receiver, giftId, giftNum }) => {
    const gift = GIFTS.find(({ id }) => id === giftId);
    if (!gift || sender === receiver) return;
    // Three gifts of 10 diamonds each score 10 * 100 * 3 = 3000, for the sender and not for the
    // receiver.
    const price = gift.giftWorth * (gift.worthType === Money.Diamond ? GOLD_PER_DIAMOND : 1);
    score('charm', [[sender, price * giftNum]]);
  });

  week.ended.on(keepResults);
  server.use(seasons).ended.on((closing) => keepResults('rank', closing));

  looked.on((account, board) => {
    const news = newsOf(account);
    const result = news.results[board];
    // Set before the return below, so that a look with no result waiting counts as well.
    news.hasLooked = true;
    // The result of a player who is offline stays stored for a later look.
    if (!result || !sockets.isOnline(account)) return;
    delete news.results[board];
    push(account, PopupType.RankResult, result);
  });
}
