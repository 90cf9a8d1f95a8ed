/** The downloaded update that the game runs from, and when it gives way to the files that shipped. */
import { assetFiles, director } from '@/engine';
import { bundleFolder, indexFile, isBundleIndex, SKIN_BUNDLE } from '@/engine/assets/bundleIndex';
import { parseJson, parseRecord } from '@/model/wire/json';
import { deviceFiles } from '@/platform/deviceFiles';
import { hostVersion } from '../account/AccountModelComp';

/** Lies among the update's files, and so goes with them. */
export interface InstalledUpdate {
  /** The one that was announced, whatever the package says of itself. */
  version: string;
  /** The app that it was downloaded for. */
  appVersion: string;
  /** The game could not start from it. Only this record is left, so that it is not installed again. */
  failed?: boolean;
}

const APP_LIST = `${bundleFolder('resources')}/${indexFile()}`;
const BUNDLE_LISTS = [
  APP_LIST,
  `${bundleFolder('res')}/${indexFile()}`,
  `${SKIN_BUNDLE.folder}/${indexFile(SKIN_BUNDLE.version)}`,
];

export const updateFolder = () => `${deviceFiles()?.writablePath}zipHotupdate`;

const recordFile = () => `${updateFolder()}/installed.json`;
const decode = (bytes: Uint8Array | null | undefined) => new TextDecoder().decode(bytes ?? undefined);

export const installedUpdate = () =>
  parseRecord(decode(deviceFiles()?.read(recordFile()))) as InstalledUpdate | undefined;

export function noteUpdate(update: InstalledUpdate): void {
  deviceFiles()?.write(recordFile(), new TextEncoder().encode(JSON.stringify(update)));
}

export const isBundleList = (path: string) => BUNDLE_LISTS.includes(path);
export const isSoundList = (bytes: Uint8Array) => isBundleIndex(parseJson(decode(bytes)));

/** Before anything is loaded: removes an update that a newer app has come after, and any whose files are damaged. */
export async function discardUnfitUpdates(): Promise<void> {
  const files = deviceFiles();
  const update = installedUpdate();
  if (update && update.appVersion !== (await hostVersion())) files?.remove(updateFolder());
  for (const folder of assetFiles.searchPaths) {
    const lists = BUNDLE_LISTS.flatMap((path) => files?.read(`${folder}/${path}`) ?? []);
    if (!lists.every(isSoundList)) files?.remove(folder);
  }
}

/** After a start that failed: if an update is to blame, removes it for good and restarts. */
export async function restartWithoutUpdate(): Promise<boolean> {
  const files = deviceFiles();
  const update = installedUpdate();
  const folders = assetFiles.searchPaths.filter((folder) => files?.exists(folder));
  if (update?.failed || folders.length === 0) return false;
  // When the app's own files cannot be had either, it is the line.
  if (!(await assetFiles.port.read(APP_LIST).catch(() => null))) return false;
  for (const folder of folders) files?.remove(folder);
  if (update) noteUpdate({ ...update, failed: true });
  director.restart();
  return true;
}
