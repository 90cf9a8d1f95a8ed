/** Every kind of match, from its table to the result, and on. */
import type { MatchPlan } from '@standins/server/match/plan';
import { run } from '@/engine/testing/stage';
import { GameMatchingMode, GameMatchingType } from '@/model/EnumLocator';
import { UIID } from '@/model/UIID';
import { showRankPage } from '@/ui/hall/wayfinding';
import { inReach, play, pressIn, type Way } from './moves';
import {
  atRankedResult,
  atResult,
  dropLine,
  hasPaid,
  inMatch,
  isOnline,
  isPlaying,
  LONG_TURNS,
  opens,
  plan,
  sees,
  WIN,
} from './places';
import { after, having, newcomer } from './players';

const FOUR_SEATS = [0, 1, 2, 3];
/**
 * The first number of each pair is the seat, so all four pieces belong to seat 0, with 101 one
 * step apart from the other three. The spread is shallow: this replaces whatever pieces WIN has
 * and doesn't merge with them.
 */
const CLASSIC_WIN: MatchPlan = { ...WIN, pieces: { 101: [0, -5], 102: [0, -6], 103: [0, -6], 104: [0, -6] } };

/**
 * The match is planned before the mode selection opens, so the plan is there when play is tapped.
 * The names in before are tapped first: 'arrowLeftBtn' moves another table to the middle, which is
 * where play looks for its button. A way that should end elsewhere spreads this one and sets its
 * own until, as the Gold Rush seat does.
 */
const table = (mode: GameMatchingMode, win = WIN, ...before: string[]): Way => ({
  from: having({ coin: 20_000 }, plan(win), opens(UIID.Schema, { type: GameMatchingType.Ordinary, mode })),
  moves: [...before, play],
  until: sees(UIID.SettlementDialog),
});

/**
 * atResult plans and finishes its own match first, so LONG_TURNS is left for the one that follows.
 * Two ways share this, but each call launches a player of its own.
 */
const fromResult = after(atResult, plan(LONG_TURNS));

export const MATCHES: Record<string, Way> = {
  'the newcomer matches': {
    async from() {
      const player = await newcomer();
      // One plan for each of the four taps in moves, in the same order. They are made before there
      // is an account, which works because plan uses the controls and not the userId. The last has
      // long turns, so that the match is still on when isPlaying looks.
      plan(WIN, WIN, { ...WIN, seats: FOUR_SEATS }, LONG_TURNS)(player);
      return player;
    },
    moves: ['playBtn', 'opponentBtn', 'opponentBtn', 'opponentBtn'],
    until: isPlaying,
  },
  'a Blitz match': table(GameMatchingMode.QUICK),
  'a match at a cheaper table': table(GameMatchingMode.QUICK, WIN, 'arrowLeftBtn'),
  'a Classic match': table(GameMatchingMode.CLASSIC, CLASSIC_WIN),
  'a Magic match': table(GameMatchingMode.MAGIC),
  'a seat in a Gold Rush match': {
    ...table(GameMatchingMode.GOLD_RUSH, { ...LONG_TURNS, seats: FOUR_SEATS }),
    until: isPlaying,
  },
  'a ranked match': {
    from: after(plan(WIN), showRankPage),
    moves: ['matchBtn'],
    until: sees(UIID.SettlementRankMatch),
  },
  'a match with a host': {
    from: having({ coin: 5000, diamond: 500 }, plan(WIN)),
    moves: ['crushBtn', pressIn('CrusherItem', 'Valeria', 'avatarBtn'), 'CrushRoom/crushPlayBtn'],
    until: sees(UIID.SettlementDialog),
  },
  'from a result to the next opponent': { from: fromResult, moves: ['nextBtn', 'newOpponentBtn'], until: isPlaying },
  'from a result home': { from: fromResult, moves: ['nextBtn', 'closeBtn'], until: sees(UIID.Hall) },
  'from a ranked result to the next match': {
    from: after(atRankedResult, plan(LONG_TURNS)),
    moves: ['nextBtn', 'againBtn'],
    until: isPlaying,
  },
  'the line drops in a match': { from: after(inMatch()), begin: dropLine, until: isOnline },
  'out of AUTO': {
    from: after(inMatch({ ...LONG_TURNS, turnSeconds: 4 }), () => run(20)),
    moves: ['markBtn'],
    // At a table without AUTO this would hold from the start. It counts because the walker asks
    // for until after the last move has been made, and that move needs markBtn in reach.
    until: () => !inReach('markBtn'),
  },
  'a gift at the table': {
    from: after(inMatch()),
    moves: ['PlayerView/seatPlayer_2/gift-btn', 'giftItemBtn'],
    until: hasPaid,
  },
  'leave a match': { from: after(inMatch()), moves: ['foldBtn', 'quitBtn', 'acceptBtn'], until: sees(UIID.Hall) },
};
