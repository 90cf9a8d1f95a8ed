/** Each request on the road from launch to the hall fails in turn: the player gets there, or is told and can go on. */
import { testPhone } from '@standins/phone/testing/testPhone';
import type { PathFault } from '@standins/server/controls/networkControls';
import type { InProcessStandIn } from '@standins/server/createStandIn';
import { expect } from 'vitest';
import { assets } from '@/engine';
import { SKIN_BUNDLE } from '@/engine/assets/bundleIndex';
import { assetFiles } from '@/engine/assets/files';
import { diskFiles } from '@/engine/testing/builtAssets';
import { run, tap } from '@/engine/testing/stage';
import { shownGame } from '@/game/match/testing/matchScreen';
import { ModelLocator } from '@/model/ModelLocator';
import { UIID } from '@/model/UIID';
import { ApiCode } from '@/net/api/Api';
import { coldStart, isShown, launchClient, relaunch } from '@/startup/testing/launchClient';
import { RES } from '@/ui/res/ResManager';
import { isVisible, openScreens, toasts } from '@/ui/testing/startUi';
import { controlsInReach, isInHall, Monkey } from './Monkey';
import { type Round, rounds } from './rounds';

type Prepare = (standIn: InProcessStandIn) => void;

/** Longer than a request's time limit, twice over. */
const PATIENCE_SECONDS = 25;
const GLANCE_SECONDS = 0.25;
const BUNDLES = ['resources', RES, SKIN_BUNDLE.name];
const TRIES = 4;
const MESSAGE_SCREENS = [UIID.NetInvalidTips, UIID.GeneralDialog];
const RAW_KEY = /^\w+_\w+$/;
const SOCKET = 'the socket';

const FAULTS: Record<string, PathFault> = {
  'a cut connection': { network: 'cut' },
  'a silent refusal': { code: 500 },
  'no answer': { network: 'stall' },
  'a refusal': { code: 500, message: 'Not now' },
  'an invalid token': { code: ApiCode.InvalidToken },
  'a success without data': { code: ApiCode.Success },
  'a server error': { status: 500 },
  'a bad gateway': { status: 502 },
};

interface Road {
  start(prepare: Prepare): Promise<InProcessStandIn>;
  /** The server has no account for this device. */
  isNew?: true;
}

const ROADS: Record<string, Road> = {
  'a stored token': {
    async start(prepare) {
      const standIn = await launchClient();
      prepare(standIn);
      await relaunch();
      return standIn;
    },
  },
  'a returning guest': { start: (prepare) => coldStart({ prepare }) },
  'a newcomer': { start: (prepare) => coldStart({ prepare }), isNew: true },
  'a phone': { start: (prepare) => coldStart({ prepare, phone: testPhone() }) },
};

const CASES = Object.entries(FAULTS).flatMap((fault) => Object.entries(ROADS).map((road) => ({ fault, road })));

/** In the hall, or at the table of a newcomer's first match, with the socket working. */
const hasArrived = () => ModelLocator.isConnectedServer && (isInHall() || Boolean(shownGame()?.roomEntered));

const isApiPath = (request: string): request is `/${string}` => request.startsWith('/');

/** The code alone accepts a search, so there a success without data is no failure: the player waits, and may cancel. */
const isFailure = (request: string, { code }: PathFault) => request !== '/game/match' || code !== ApiCode.Success;

const controlNamed = (...names: string[]) => controlsInReach().find(({ name }) => names.includes(name));

/** Taps Play once, if it is offered, and gives all that the player is told until they arrive or lose patience. */
async function attempt(monkey: Monkey, { isNew }: Road, { controls }: InProcessStandIn): Promise<string[]> {
  const told = new Set<string>();
  let hasTapped = false;
  for (let waited = 0; waited < PATIENCE_SECONDS && !hasArrived(); waited += GLANCE_SECONDS) {
    const play = !hasTapped && isShown(UIID.Login) && controlNamed('playBtn');
    if (play) {
      if (!isNew) controls.createAccount(ModelLocator.deviceIDFA);
      tap(play);
      hasTapped = true;
    }
    await monkey.wait(GLANCE_SECONDS);
    for (const text of toasts()) told.add(text);
    if (isVisible('LaunchFailure')) told.add('LaunchFailure');
    for (const id of MESSAGE_SCREENS) if (isShown(id)) told.add(UIID[id]);
  }
  return [...told];
}

/** Nothing is loaded yet, as in a new process, and every file that is read passes `onRead`. */
function readFilesAnew(onRead: (url: string) => void): void {
  for (const name of BUNDLES) assets.removeBundle(name);
  assetFiles.port = {
    ...diskFiles,
    async read(url) {
      onRead(url);
      return diskFiles.read(url);
    },
  };
}

/** Gives the way to end the fault. */
function fail({ controls, server }: InProcessStandIn, request: string, fault: PathFault, round: Round): () => void {
  let isOver = false;
  const failToRead = (url: string) => {
    if (url === request && !isOver) throw round.sabotage;
  };
  if (isApiPath(request)) controls.failPath(request, fault);
  else if (request !== SOCKET) readFilesAnew(failToRead);
  else if (fault.network === 'stall') controls.silence();
  else server.sockets.heard.on(() => isOver || controls.dropSocket());
  return () => {
    isOver = true;
    controls.restore();
  };
}

async function requestsOn(road: Road, monkey: Monkey, withFiles: boolean): Promise<string[]> {
  const files: string[] = [];
  let before = 0;
  const standIn = await road.start(({ controls }) => {
    before = controls.requests().length;
    // Skins are fetched behind the player's back, by the hundred, and are no part of the road.
    if (withFiles) readFilesAnew((url) => url.startsWith(SKIN_BUNDLE.folder) || files.push(url));
  });
  await monkey.awaitFirstScreen();
  await attempt(monkey, road, standIn);
  expect(hasArrived(), 'the arrival when nothing fails').toBe(true);
  await monkey.wait(1);
  const asked = standIn.controls.requests().slice(before);
  return [...new Set([...asked.map(({ path }) => path), ...files])];
}

rounds({ full: CASES.length, sample: 4 }, async (round) => {
  const {
    fault: [faultName, fault],
    road: [roadName, road],
  } = round.inTurn(CASES);
  const monkey = new Monkey(round);
  const requests = [...(await requestsOn(road, monkey, fault.network === 'cut')), ...(fault.network ? [SOCKET] : [])];
  for (const request of round.allOrSome(requests.filter((request) => isFailure(request, fault)))) {
    const story = `${roadName}, with ${faultName} for ${request}`;
    const where = () => `${story}, on ${openScreens()}`;
    round.note(story);
    let mend = () => {};
    const standIn = await road.start((server) => {
      mend = fail(server, request, fault, round);
    });
    await monkey.awaitFirstScreen();
    const told = await attempt(monkey, road, standIn);
    if (!hasArrived()) expect.soft(told.length, `the messages to ${where()}`).toBeGreaterThan(0);
    expect
      .soft(
        told.filter((text) => RAW_KEY.test(text)),
        `raw keys shown to ${where()}`,
      )
      .toEqual([]);

    mend();
    for (let tries = 0; tries < TRIES && !hasArrived(); tries++) {
      const wayOn = controlNamed('RetryButton') ?? controlNamed('acceptBtn') ?? controlNamed('backBtn', 'closeBtn');
      if (wayOn) tap(wayOn);
      if (wayOn?.name === 'RetryButton') await run().then(() => monkey.awaitFirstScreen());
      await attempt(monkey, road, standIn);
    }
    expect.soft(hasArrived(), `the way on for ${where()}`).toBe(true);
    round.count('failed requests');
  }
});
