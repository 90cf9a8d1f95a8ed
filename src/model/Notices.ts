import { chatNotices } from './notices/chat';
import { collectNotices } from './notices/collect';
import { crushNotices } from './notices/crush';
import { eventNotices } from './notices/event';
import { friendsNotices } from './notices/friends';
import { gameNotices } from './notices/game';
import { hallNotices } from './notices/hall';
import { homeNotices } from './notices/home';
import { loginNotices } from './notices/login';
import { ludoNotices } from './notices/ludo';
import { mainNotices } from './notices/main';
import { passesNotices } from './notices/passes';
import { playerNotices } from './notices/player';
import { raceNotices } from './notices/race';
import { rankNotices } from './notices/rank';
import { rankMatchNotices } from './notices/rankMatch';
import { roomNotices } from './notices/room';
import { roundEventNotices } from './notices/roundEvent';
import { schemaNotices } from './notices/schema';
import { shopNotices } from './notices/shop';

/** The names of the notices that go through the facade. What each carries is in its owner's `payloads.ts`. */
export const Notices = {
  Main: mainNotices,
  Login: loginNotices,
  Hall: hallNotices,
  Schema: schemaNotices,
  Home: homeNotices,
  Player: playerNotices,
  Ludo: ludoNotices,
  Passes: passesNotices,
  Collect: collectNotices,
  Rank: rankNotices,
  RankMatch: rankMatchNotices,
  Room: roomNotices,
  Game: gameNotices,
  Friends: friendsNotices,
  Event: eventNotices,
  RoundEvent: roundEventNotices,
  Shop: shopNotices,
  Race: raceNotices,
  Crush: crushNotices,
  Chat: chatNotices,
} as const;
