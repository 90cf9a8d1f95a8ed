import type { Feature } from './core/Server';
import { backpack } from './features/backpack';
import { gifts } from './features/gifts';
import { login } from './features/login';
import { newcomer } from './features/newcomer';
import { relief } from './features/relief';
import { robots } from './features/robots';
import { startup } from './features/startup';
import { waysToEarn } from './features/waysToEarn';
import { afterMatch } from './match/afterMatch';
import { dispatch } from './match/dispatch';
import { matchmaking } from './match/matchmaking';
import { tableTalk } from './match/tableTalk';

/** Everything that the stand-in serves. A feature brings along those that it uses. */
export const FEATURES: Feature<unknown>[] = [
  // Signing in
  login,
  startup,
  backpack,
  // Matches
  robots,
  matchmaking,
  dispatch,
  tableTalk,
  afterMatch,
  newcomer,
  // The hall
  relief,
  waysToEarn,
  // Rooms
  // Friends and chat
  gifts,
  // The shop
  // Rewards
  // Rankings
  // Tournaments
];
