/** A new player's first matches, which are requested without passing through the hall. */

import { clock, type TimerId } from '@/engine';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { ModelLocator } from '@/model/ModelLocator';
import { entranceOf } from '@/model/tables/TableQueriesShowings';
import { UIID } from '@/model/UIID';
import { ask } from '@/net/http/ask';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { HALL_MUSIC } from '@/ui/hall/music';
import { backToHall } from '@/ui/match/backToHall';
import { searchFromMatchScreen } from '@/ui/match/searchFromMatchScreen';
import { whileHere } from '@/ui/match/whileHere';
import { offerRestart } from '@/ui/vital/openVital';
import { isSocketWorking } from '../account/Account';

const SOCKET_CHECK_INTERVAL = 500;

const reportStep = (step: string, outcome: string) =>
  FirebaseAnalysis.analytics(`newPlayer_${step}_${ModelLocator.newPlayerGameIndex}_${outcome}`);

const newcomerEntrance = (index: number) => String(ModelLocator.defaultInitCfg.newPlayerEntranceIdList[index] ?? '');

/** Whether a request succeeded. A newcomer's funnel hears of it under the name of its `step`. */
async function succeeds(request: Promise<unknown>, step: string | false): Promise<boolean> {
  const [{ status }] = await Promise.allSettled([request]);
  if (step) reportStep(step, status === 'fulfilled' ? 'suc' : 'error');
  return status === 'fulfilled';
}

let socketChecks: TimerId | undefined;

/** A player who has gone on, or gone, must not be pulled into a match when the socket works at last. */
export function stopWaitingForSocket(): void {
  clock.clear(socketChecks);
}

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

/** When it cannot begin, the player stays on the login screen, or goes `toHall` if that has closed already. */
export async function beginNewcomerSeries(toHall: () => void): Promise<void> {
  const giveUp = () => (veltro.gui.has(UIID.Login) ? veltro.gui.waitClose() : toHall());
  if (!entranceOf(newcomerEntrance(0)).data) return toHall();
  veltro.gui.waitOpen();
  if (!(await succeeds(Apps.httpProxy.queryNewBieTask(), 'reqQueryNewBieTask'))) return giveUp();
  await new Promise<void>(whenSocketWorks);
  if (!(await reqNewerMatchingInit())) giveUp();
}

async function reqNewerMatchingInit(): Promise<boolean> {
  ModelLocator.finishedNewPlayerGame = true;
  ModelLocator.newPlayerGameIndex = 0;
  veltro.gui.waitOpen();
  if (!(await requestMatch())) return false;
  FirebaseAnalysis.analytics('newPlayer_enter_ludo');
  veltro.gui.waitClose();
  veltro.audio.playMusicLoop(HALL_MUSIC);
  return true;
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
  const entrance = entranceOf(entranceId ?? newcomerEntrance(ModelLocator.newPlayerGameIndex));
  const startMatchingTime = clock.uptime();
  const isStillThere = whileHere();
  if (!entrance.data || !(await succeeds(Apps.httpProxy.userEquip(ask), newPlayerGame && 'reqUserEquip'))) return false;
  if (!isStillThere()) return false;

  searchFromMatchScreen(entrance, {
    startMatchingTime,
    newPlayerGame,
    onAnswer: (begun) => newPlayerGame && reportStep('reqMatching', begun ? 'suc' : 'error'),
    onLoadFailure: offerRestart,
  });
  return true;
}
