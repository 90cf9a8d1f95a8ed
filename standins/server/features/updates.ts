import shipped from '@assets/hotupdate/Version.json';
import { strToU8, zipSync } from 'fflate';
import { bundleFolder } from '@/engine/assets/bundleIndex';
import { packageDigest } from '@/startup/update/zip/packageDigest';
import { REMOTE_VERSION_FILE, type RemoteVersionInfo } from '@/startup/update/zip/remoteVersionFile';
import type { Server } from '../core/Server';

const FOLDER = '/zip-hotupdate';

/** The content server's part: the version files that a phone asks for at every start, and the packages. */
export function updates({ api }: Server) {
  function publish(info: RemoteVersionInfo): void {
    for (const os of ['android', 'ios']) api.files.set(`${FOLDER}/${os}/${REMOTE_VERSION_FILE}`, JSON.stringify(info));
  }

  /**
   * Offers a package whose one change is the version, unless it gets other `files`: text by path. `origin` is this
   * server's address as the phone sees it.
   */
  function offerUpdate(
    version: string,
    origin: string,
    changes: Partial<RemoteVersionInfo> = {},
    files: Record<string, string> = { [`${bundleFolder('resources')}/Version.json`]: JSON.stringify({ version }) },
  ): void {
    const name = `${version}.zip`;
    const archive = zipSync(Object.fromEntries(Object.entries(files).map(([path, text]) => [path, strToU8(text)])));
    api.files.set(`${FOLDER}/packages/${name}`, archive);
    const packageInfo = { [name]: { md5: packageDigest(archive) } };
    publish({ version, prodDownloadUrl: `${origin}${FOLDER}/packages`, packageInfo, ...changes });
  }

  publish(shipped);
  return { offerUpdate };
}
