/** The whole client against the stand-in server, in one process and on the test clock. */
import type { AccountChanges } from '@standins/server/controls/accountControls';
import { createStandIn, type InProcessStandIn } from '@standins/server/createStandIn';
import { onTestFinished, vi } from 'vitest';
import { director } from '@/engine';
import { webFiles } from '@/engine/assets/files';
import { localStore } from '@/engine/localStore';
import { clearScene, run, runUntil, settle, testClock } from '@/engine/testing/stage';
import { veltro } from '@/framework/veltro';
import { ModelLocator } from '@/model/ModelLocator';
import { UIID } from '@/model/UIID';
import type { HttpTransport } from '@/net/http/httpTransport';
import { transports } from '@/net/transports';
import type { PhoneHost } from '@/platform/bridge/protocol';
import { readUpdatesFirst } from '@/platform/deviceFiles';
import { NativeUtils } from '@/platform/NativeUtils';
import { tapOn } from '@/ui/testing/startUi';
import { BaseReflection } from '@/ui/view/BaseReflection';
import { loadMainScene } from '../launch/Main';
import { signInQuietly, startBareClient } from './bareClient';
import { endClient } from './endClient';

export interface LaunchOptions {
  /** The host to run in; a plain browser without one. */
  phone?: PhoneHost;
  /** Sets the server up before the client starts. */
  prepare?: (standIn: InProcessStandIn) => void;
  /** Where the server keeps its state, for one that is to be restarted. */
  dataDir?: string;
}

export interface SignInOptions extends LaunchOptions {
  account?: AccountChanges;
}

export type Session = InProcessStandIn & { userId: string };

let standIn: InProcessStandIn | undefined;
let processesEnded = 0;

/** The device's storage stays. */
async function endProcess(): Promise<void> {
  await settle();
  processesEnded++;
  await endClient(clearScene, () => testClock.advance(standIn?.network.latencyMs ?? 0));
}

/** For the files that are fetched past the API's client, such as an update's. */
function fetchThrough(http: HttpTransport) {
  return async (url: string, init?: RequestInit) => {
    const asker = processesEnded;
    const { status, body } = await http({
      method: 'GET',
      url,
      headers: {},
      signal: init?.signal ?? new AbortController().signal,
    });
    // A process that has ended hears no answer.
    if (asker !== processesEnded) await new Promise(() => {});
    const bytes = typeof body === 'string' ? new TextEncoder().encode(body) : new Uint8Array(body);
    return new Response(bytes, { status, headers: { 'Content-Length': String(bytes.length) } });
  };
}

/** For the pictures and sounds that the server has. Test time stands still while they load, so they cannot travel on it. */
function readAtOnce({ server }: InProcessStandIn) {
  return async (url: string) => {
    const { status, body } = server.api.answer({ method: 'GET', url: new URL(url).pathname, headers: {} });
    if (status !== 200) throw new Error(`${url} answered ${status}`);
    return new Uint8Array(Buffer.from(body));
  };
}

/** Closes the server, and puts a new one at the client's address. */
export function replaceServer(dataDir?: string): InProcessStandIn {
  standIn?.close();
  standIn = createStandIn({ clock: testClock, dataDir });
  Object.assign(transports, { http: standIn.network.http, socket: standIn.network.socket });
  vi.stubGlobal('fetch', fetchThrough(standIn.network.http));
  vi.spyOn(webFiles, 'read').mockImplementation(readAtOnce(standIn));
  return standIn;
}

async function startAfresh({ phone, prepare, dataDir }: LaunchOptions): Promise<InProcessStandIn> {
  await endProcess();
  localStore.clear();
  globalThis.ludoHost = phone;
  const server = replaceServer(dataDir);
  prepare?.(server);
  return server;
}

/** Whether a screen is open and has been set up. */
export const isShown = (id: UIID): boolean => veltro.gui?.get(id)?.getComponent(BaseReflection)?.created ?? false;

/** Lets the launch run until the loading screen has given way to this one. */
export const arriveAt = (id: UIID) => runUntil(() => isShown(id) && !veltro.gui.has(UIID.Loading));

/** Hears the app's restarts until the end of the test. */
export function watchRestarts() {
  const restart = vi.fn();
  director.on('restart', restart);
  onTestFinished(() => director.off('restart', restart));
  return restart;
}

/** Launches on an empty device against a new server, and returns before the first frame. */
export async function coldStart(options: LaunchOptions = {}): Promise<InProcessStandIn> {
  const server = await startAfresh(options);
  loadMainScene();
  await settle();
  return server;
}

/** Launches again, as after a reload: the device's storage, the phone and the server are the same. */
export async function relaunch(): Promise<void> {
  await endProcess();
  loadMainScene();
  await settle();
}

/** Launches, and plays through the login screen to the hall, with an account that the server already knows. */
export async function launchClient({ account, ...options }: SignInOptions = {}): Promise<Session> {
  const server = await coldStart(options);
  await arriveAt(UIID.Login);
  const { userId } = server.controls.createAccount(ModelLocator.deviceIDFA, account);
  await tapOn('playBtn', 0);
  await runUntil(() => ModelLocator.isConnectedServer);
  await run(0.1);
  return { ...server, userId };
}

/** The same client, signed in with its socket working, but with no screen open: for a test that opens its own. */
export async function startSignedIn(options: SignInOptions & { language?: string } = {}): Promise<Session> {
  const server = await startAfresh(options);
  const { userId, token } = server.controls.createAccount('test-device', options.account);
  await startBareClient(options.language ?? 'en');
  readUpdatesFirst();
  NativeUtils.General.register();
  let signedIn = false;
  const signingIn = signInQuietly(token).finally(() => {
    signedIn = true;
  });
  await runUntil(() => signedIn);
  await signingIn;
  await runUntil(() => ModelLocator.isConnectedServer);
  return { ...server, userId };
}
