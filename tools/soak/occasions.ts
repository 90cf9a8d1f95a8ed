/** What brings up the screens that luck alone seldom finds. */
import { item } from '@standins/server/core/rewards';
import { CardEvent } from '@standins/server/match/cards';
import { matches } from '@standins/server/match/matches';
import type { Position } from '@standins/server/match/plan';
import { register } from '@standins/server/tournament/register';
import { takesPlayers } from '@standins/server/tournament/Tournament';
import { veltro } from '@/framework/veltro';
import { enterMatch } from '@/game/offline/offline.fixture';
import { dice } from '@/game/offline/server/dice';
import { GameMode, PlayMode, RobotType } from '@/game/rules/LudoDefine';
import { Apps } from '@/model/Apps';
import { UIID } from '@/model/UIID';
import { collector } from '@/rewards/collection/collection.fixture';
import { followTaskLink, LINKED_SCREENS } from '@/rewards/tasks/taskLinks';
import { restartApp } from '@/startup/loading/support';
import type { Session } from '@/startup/testing/launchClient';
import { FRIENDS_LIST, showFriendsPage, showRankPage } from '@/ui/hall/wayfinding';
import { type Errand, ROOMS, TOURNAMENTS } from './errands';
import { A_CODE } from './Monkey';

/** A table, and what befalls the player there. */
const atATable = (entranceId: number, meanwhile?: Errand['meanwhile']): Errand => ({
  way: { [UIID.Ludo]: [] },
  fromTheHall: () => Apps.loginProxy.reqNoNewerMatching(entranceId),
  meanwhile,
});

const matchOf = ({ server, userId }: Session) => server.use(matches).placeOf(server.accounts.get(userId))?.match;

/** Somebody is left with a coin, and cannot pay for the next piece that is sent home. */
function ruinSomebody(session: Session): void {
  const { chance } = session.server;
  const match = matchOf(session);
  if (!match || match.seats.some(({ bankrupt }) => bankrupt)) return;
  session.controls.setAccount(chance.pick(match.seats).account.userId, { coin: 1 });
}

/** The next throw turns a card over, whoever makes it. */
function layCards(session: Session): void {
  const match = matchOf(session);
  if (!match || match.cards.length > 0) return;
  const pieces: Position['pieces'] = {};
  for (const { sitNo } of match.seats) pieces[match.board.pieces(sitNo)[0] ?? 0] = [sitNo, 3];
  session.controls.setPosition(session.userId, {
    pieces,
    cards: match.seats.map(({ sitNo }) => ({ eventId: CardEvent.LuckySteps, cell: [sitNo, 4], value: 2 })),
    dice: [1],
  });
}

/** The line goes silent in a match, for longer than a player waits. */
function fallSilent(session: Session): void {
  const { controls, server, userId } = session;
  if (!matchOf(session) || !server.chance.happens(0.1)) return;
  controls.silence(userId);
  server.after(server.chance.between(5, 25) * 1000, controls.restore);
}

function fillTournament({ controls, server, userId }: Session): void {
  const followed = controls.tournament(userId);
  if (followed && takesPlayers(followed) && server.chance.happens(0.1)) controls.fillTournament(followed.code);
}

/** Somebody has told the player the code of a tournament. */
function shareCode({ server }: Session): void {
  const tournaments = server.use(register).all();
  if (tournaments.some(({ code }) => code === A_CODE)) return;
  const open = tournaments.find(takesPlayers);
  if (open) Object.assign(open, { code: A_CODE });
}

/** The player's first throw moves nothing, and the robot's ends it. */
function enterOfflineMatch(): void {
  dice.script(3, 3);
  enterMatch(GameMode.Blitz, PlayMode.Single2, { 101: '0_-5', 301: '2_-3' }, [RobotType.Player, RobotType.Robot]);
}

export const OCCASIONS: Errand[] = [
  { way: { [UIID.Hall]: ['matchBtn'], [UIID.SystemRankMatching]: [], [UIID.Ludo]: [] }, fromTheHall: showRankPage },
  ...ROOMS.map((errand) => ({ ...errand, way: { ...errand.way, [UIID.RoomView]: ['optionsBtn', 'kickBtn'] } })),
  ...TOURNAMENTS.map((errand) => ({ ...errand, meanwhile: fillTournament })),
  {
    way: {
      [UIID.RaceRoomList]: ['joinBtn'],
      [UIID.RaceRoomSearch]: ['inputIpt', 'searchBtn', 'JoinBtn'],
      [UIID.RaceJoinTip]: ['joinBtn'],
    },
    fromTheHall: () => veltro.gui.open(UIID.RaceRoomList),
    meanwhile: shareCode,
  },
  // A low stake for a rich player, so that the result suggests a higher one.
  atATable(10001),
  atATable(10001, ({ controls, userId }) => controls.failSearch(userId)),
  atATable(12001, layCards),
  atATable(12001, fallSilent),
  // The first of these tables grants relief to whoever is ruined.
  atATable(61000, ruinSomebody),
  atATable(61001, ruinSomebody),
  { way: { [UIID.LofRoom]: ['throwBtn'] }, fromTheHall: enterOfflineMatch },
  { way: { [UIID.Hall]: ['okBtn'] }, fromTheHall: () => showFriendsPage({ pageSub: FRIENDS_LIST }) },
  {
    way: {
      [UIID.Hall]: ['CollectPropItem'],
      [UIID.CollectPropDialog]: ['giftBtn', 'rightBtn'],
      [UIID.SendGift]: ['sendBtn'],
    },
    fromTheHall: () => followTaskLink('Hall|2|0'),
  },
  // The store has a newer app as the player launches again.
  { way: {}, fromTheHall: restartApp, meanwhile: ({ controls }) => controls.setVersion({ needUpdate: true }) },
];

/** The server's tasks may lead to any of these. */
export const TASKS: Errand[] = LINKED_SCREENS.map((screen) => ({
  way: {},
  fromTheHall: () => followTaskLink(`${UIID[screen]}|0|0`),
}));

/** The pop-ups of the home page, items with fragments to spare, a friend list that is full, and a code to promote. */
export function getReady({ controls, server, userId }: Session): void {
  controls.setPopUps(userId, server.chance.shuffled([1, 2, 5, 6, 8]));
  const items = Object.entries(collector().props).map(([id, count]) => item(Number(id), count));
  if (server.chance.happens(0.5)) controls.grant(userId, ...items);
  if (server.chance.happens(0.5)) controls.fillFriendList(userId);
  if (server.chance.happens(0.3)) controls.makePromoter(userId);
}
