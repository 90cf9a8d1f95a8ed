import type { Feature } from './core/Server';
import { backpack } from './features/backpack';
import { leaderboards } from './features/boards/leaderboards';
import { placeNews } from './features/boards/placeNews';
import { chatter } from './features/chat/chatter';
import { collection } from './features/collection/collection';
import { fragmentGifts } from './features/collection/fragmentGifts';
import { unlocking } from './features/collection/unlocking';
import { conversations } from './features/conversations';
import { freeGold } from './features/friends/freeGold';
import { friendlyRobots } from './features/friends/friendlyRobots';
import { friendNews } from './features/friends/friendNews';
import { friends } from './features/friends/friends';
import { gifts } from './features/gifts';
import { announcements } from './features/hall/announcements';
import { dailyMatch } from './features/hall/dailyMatch';
import { goodwill } from './features/hall/goodwill';
import { home } from './features/hall/home';
import { newItems } from './features/hall/newItems';
import { onlineChest } from './features/hall/onlineChest';
import { dailySignIn } from './features/hall/signIn';
import { login } from './features/login';
import { newcomer } from './features/newcomer';
import { editing } from './features/profile/editing';
import { ladderCareer } from './features/profile/ladderCareer';
import { likes } from './features/profile/likes';
import { reports } from './features/profile/reports';
import { ranked } from './features/ranked/ranked';
import { relief } from './features/relief';
import { adBox } from './features/rewards/adBox';
import { dailyTasks } from './features/rewards/dailyTasks';
import { diceGame } from './features/rewards/diceGame';
import { robots } from './features/robots';
import { startup } from './features/startup';
import { updates } from './features/updates';
import { waysToEarn } from './features/waysToEarn';
import { hostInvitations } from './hosts/invitations';
import { hostList } from './hosts/list';
import { hostTables } from './hosts/tables';
import { hostTalk } from './hosts/talk';
import { afterMatch } from './match/afterMatch';
import { dispatch } from './match/dispatch';
import { matchmaking } from './match/matchmaking';
import { tableTalk } from './match/tableTalk';
import { roomInvitations } from './rooms/invitations';
import { lobby } from './rooms/lobby';
import { roomPaths } from './rooms/roomPaths';
import { luckyBags } from './shop/luckyBags';
import { orders } from './shop/orders';
import { tournamentInvitations } from './tournament/invitations';
import { tournamentLobby } from './tournament/lobby';
import { tournamentRoom } from './tournament/room';

/** Everything that the stand-in serves. A feature brings along those that it uses. */
export const FEATURES: Feature<unknown>[] = [
  // Signing in
  login,
  startup,
  updates,
  backpack,
  // Matches
  robots,
  matchmaking,
  dispatch,
  tableTalk,
  afterMatch,
  newcomer,
  // Private and VIP rooms
  roomPaths,
  roomInvitations,
  lobby,
  // The hall
  home,
  onlineChest,
  dailyMatch,
  dailySignIn,
  announcements,
  goodwill,
  newItems,
  relief,
  waysToEarn,
  // Friends and chat
  friends,
  freeGold,
  friendNews,
  friendlyRobots,
  conversations,
  chatter,
  gifts,
  // Hosts
  hostList,
  hostInvitations,
  hostTables,
  hostTalk,
  // The player card
  ladderCareer,
  likes,
  reports,
  editing,
  // The shop
  orders,
  luckyBags,
  // Rewards
  collection,
  unlocking,
  fragmentGifts,
  dailyTasks,
  adBox,
  diceGame,
  // Rankings
  ranked,
  leaderboards,
  placeNews,
  // Tournaments
  tournamentLobby,
  tournamentRoom,
  tournamentInvitations,
];
