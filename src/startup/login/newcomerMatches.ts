/** A new player's first matches, which are requested without passing through the hall. */

import { clock, type TimerId } from '@/engine';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { ModelLocator } from '@/model/ModelLocator';
import { isInSeries, newcomerEntrance } from '@/model/player/newcomerSeries';
import { entranceOf } from '@/model/tables/TableQueriesShowings';
import { UIID } from '@/model/UIID';
import type { UserRoomInfo } from '@/net/api/match';
import { ask, succeeds } from '@/net/http/ask';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { HALL_MUSIC } from '@/ui/hall/music';
import { backToHall } from '@/ui/match/backToHall';
import { isInRoom, returnIfPlaying } from '@/ui/match/reEntry';
import { searchFromMatchScreen } from '@/ui/match/searchFromMatchScreen';
import { whileHere } from '@/ui/match/whileHere';
import { offerRestart } from '@/ui/vital/openVital';
import { isSocketWorking } from '../account/Account';

const SOCKET_CHECK_INTERVAL = 500;
const SOCKET_PATIENCE = 5000;

const reportStep = (step: string, outcome: string) =>
  FirebaseAnalysis.analytics(`newPlayer_${step}_${ModelLocator.newPlayerGameIndex}_${outcome}`);

/**
 * Whether a request that prepares a match lets it begin. What it brings can be had later, so no match is lost for it, but on
 * the login screen the player can try again. A newcomer's funnel hears of it under the name of its `step`.
 */
async function goesOn(request: Promise<unknown>, step: string | false): Promise<boolean> {
  const hasSucceeded = await succeeds(request);
  if (step) reportStep(step, hasSucceeded ? 'suc' : 'error');
  return hasSucceeded || !veltro.gui.has(UIID.Login);
}

let socketChecks: TimerId | undefined;

/** A player who has gone on, or gone, must not be pulled into a match when the socket works at last. */
export const stopWaitingForSocket = (): boolean => clock.clear(socketChecks);

/** Only the latest caller is served. */
export function whenSocketWorks(then: () => void): void {
  stopWaitingForSocket();
  reportStep('reqMatching', isSocketWorking() ? 'ws_working' : 'ws_notworking');
  if (isSocketWorking()) {
    then();
    return;
  }
  socketChecks = clock.setInterval(() => {
    if (!isSocketWorking()) return;
    stopWaitingForSocket();
    FirebaseAnalysis.analytics('newPlayer_reqMatching_2');
    then();
  }, SOCKET_CHECK_INTERVAL);
}

/** The hall leads back there. */
const waitsElsewhere = (place: UserRoomInfo) => isInRoom(place) || Boolean(place.tournamentRoom);

/** From the login screen into the series. Who taps again while the socket is awaited gets the hall. */
export async function enterSeries(toHall: () => void): Promise<void> {
  if (stopWaitingForSocket()) return toHall();
  veltro.gui.waitOpen();
  const seat = Apps.seatKeeper.askWhereSeated(false);
  if (!(await goesOn(Apps.httpProxy.queryNewBieTask(), 'reqQueryNewBieTask'))) return veltro.gui.waitClose();
  await new Promise<void>(whenSocketWorks);
  veltro.gui.waitOpen();
  const place = (await seat) ?? {};
  return waitsElsewhere(place) ? toHall() : reqNewerMatchingInit(place);
}

async function reqNewerMatchingInit(place: UserRoomInfo): Promise<void> {
  if (returnIfPlaying(place) || (await requestMatch())) {
    FirebaseAnalysis.analytics('newPlayer_enter_ludo');
    veltro.audio.playMusicLoop(HALL_MUSIC);
  }
  veltro.gui.waitClose();
}

/** From a start with a stored token, for a player who is in no match. False if none is next, or it would take too long. */
export async function resumeSeries(place: UserRoomInfo): Promise<boolean> {
  if (!isInSeries() || waitsElsewhere(place)) return false;
  await Promise.race([new Promise<void>(whenSocketWorks), clock.wait(SOCKET_PATIENCE)]);
  return !stopWaitingForSocket() && requestMatch();
}

/** `requestMatch` for a result, which has closed by now: where no search begins, only the finished board is left. */
export async function goOn(entranceId?: string): Promise<void> {
  const isStillThere = whileHere();
  if ((await requestMatch(entranceId)) || !isStillThere()) return;
  ModelLocator.newPlayerGaming = false;
  backToHall();
}

/** Searches from the match screen, by default for the next match of the series. False when no search has begun. */
async function requestMatch(entranceId?: string): Promise<boolean> {
  const newPlayerGame = entranceId === undefined;
  const entrance = entranceOf(entranceId ?? newcomerEntrance());
  const startMatchingTime = clock.uptime();
  const isStillThere = whileHere();
  if (!entrance.data || !(await goesOn(Apps.httpProxy.userEquip(ask), newPlayerGame && 'reqUserEquip'))) return false;
  if (!isStillThere()) return false;

  searchFromMatchScreen(entrance, {
    startMatchingTime,
    newPlayerGame,
    onAnswer: (begun) => newPlayerGame && reportStep('reqMatching', begun ? 'suc' : 'error'),
    onLoadFailure: offerRestart,
  });
  return true;
}
