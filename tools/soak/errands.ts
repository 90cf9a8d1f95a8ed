/** The ways to a seat and back, told by the controls that a player looks for on each screen. */
import { rooms } from '@standins/server/rooms/rooms';
import type { Node } from '@/engine';
import { tap } from '@/engine/testing/stage';
import { veltro } from '@/framework/veltro';
import { HeadlessPlayer } from '@/game/match/testing/HeadlessPlayer';
import { ModelLocator } from '@/model/ModelLocator';
import { UIID } from '@/model/UIID';
import type { Session } from '@/startup/testing/launchClient';
import { showRankPage } from '@/ui/hall/wayfinding';
import { controlsInReach, type Monkey } from './Monkey';

/** By screen, the controls to tap, the likeliest first. A screen with none is waited on. */
export type Way = Partial<Record<UIID, string[]>>;

export interface Errand {
  way: Way;
  /** For a door that no single tap opens. */
  fromTheHall?(): void;
  /** What the others do meanwhile. */
  meanwhile?(session: Session): void;
}

/** Those of the wanted controls that a screen shows now, in the same order. */
export function controlsOf(screen: UIID, wanted: readonly string[]): Node[] {
  const root = veltro.gui.get(screen);
  const controls = controlsInReach().filter((control) => root && control.isWithin(root));
  return wanted.flatMap((name) => controls.filter((control) => control.name === name));
}

/** On a screen where an errand only waits. */
const GLANCE_SECONDS = 1;

/** Stays near the errand's way, if the player is on it, and plays any match. */
export async function moveOn(monkey: Monkey, session: Session, { way, meanwhile }: Errand): Promise<void> {
  const { server, userId } = session;
  // The account may have been deleted.
  if (server.accounts.find(userId)) server.transact(() => meanwhile?.(session));
  new HeadlessPlayer(session).act();
  const screen = veltro.gui.shown.at(-1) ?? UIID.Hall;
  const wanted = way[screen];
  if (wanted?.length === 0) await monkey.wait(GLANCE_SECONDS);
  await monkey.move(controlsOf(screen, wanted ?? []));
}

const IN_A_ROOM: Way = { [UIID.RoomView]: [], [UIID.Ludo]: [] };
const IN_A_TOURNAMENT: Way = {
  [UIID.RaceRoomDetaile]: ['joinBtn', 'closeBtn'],
  [UIID.RaceJoinTip]: ['joinBtn'],
  [UIID.RaceMain]: [],
  [UIID.SettlementRace]: ['okBtn'],
  [UIID.Ludo]: [],
};

/** Fills the room. Whoever comes back to it after a reload gets ready by their own tap alone. */
function tendRoom({ controls, server, userId }: Session): void {
  const { room, member } = server.use(rooms).placeOf(server.accounts.get(userId)) ?? {};
  if (room?.isJoinable && room.freeSeat !== undefined) controls.seatRobot(room.roomId);
  else if (!member?.ready) for (const button of controlsOf(UIID.RoomView, ['actionBtn'])) tap(button);
}

const openTournaments = () => veltro.gui.open(UIID.RaceRoomList);

export const ROOMS: Errand[] = [
  {
    way: { ...IN_A_ROOM, [UIID.Hall]: ['privacyBtn'], [UIID.PrivacyCreateDialog]: ['confirmBtn'] },
    meanwhile: tendRoom,
  },
  { way: { ...IN_A_ROOM, [UIID.Hall]: ['vipRoomBtn'], [UIID.VIP]: ['randomBtn'] }, meanwhile: tendRoom },
  {
    way: { ...IN_A_ROOM, [UIID.Hall]: ['vipRoomBtn'], [UIID.VIP]: ['hostBtn'], [UIID.CreateRoom]: ['confirmBtn'] },
    meanwhile: tendRoom,
  },
];

export const RANKED_SEARCH: Errand = {
  way: { [UIID.Hall]: [], [UIID.SystemRankMatching]: [], [UIID.Ludo]: [] },
  fromTheHall() {
    const button = controlsInReach().find(({ name }) => name === 'matchBtn');
    if (!button) showRankPage();
    else if (!ModelLocator.isRankMatching) tap(button);
  },
};

export const TOURNAMENTS: Errand[] = [
  {
    way: {
      ...IN_A_TOURNAMENT,
      [UIID.Hall]: [],
      [UIID.RaceRoomList]: ['JoinBtn', 'GreenBtn', 'refreshBtn', 'closeBtn'],
    },
    fromTheHall: openTournaments,
  },
  {
    way: {
      ...IN_A_TOURNAMENT,
      [UIID.Hall]: [],
      [UIID.RaceRoomList]: ['createBtn'],
      [UIID.RaceRoomCreate]: ['createBtn', 'closeBtn'],
      [UIID.RaceHostRoomList]: ['JoinBtn', 'GreenBtn', 'closeBtn', 'backBtn'],
    },
    fromTheHall: openTournaments,
  },
];

/** The way home finishes a match, and leaves all else. */
export const HOME: Errand = {
  way: {
    [UIID.Hall]: [],
    [UIID.Ludo]: [],
    [UIID.RoomView]: ['quitBtn', 'foldBtn'],
    [UIID.RaceMain]: ['closeBtn'],
    [UIID.SettlementRace]: ['okBtn'],
  },
};

/** For any screen that a way does not name. */
export const WAYS_ON = ['nextBtn', 'acceptBtn', 'goodBtn', 'closeBtn', 'backBtn'];

/**
 * A launch during an outage ends at the login screen. The back key would leave a result for its finished match, and the
 * notice that a tournament is called off for its room.
 */
export const ON_ANY_ERRAND: Way = {
  [UIID.Login]: ['playBtn'],
  [UIID.SettlementDialog]: ['nextBtn', 'closeBtn'],
  [UIID.GeneralDialog]: ['acceptBtn'],
};
