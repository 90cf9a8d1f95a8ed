import { isVersion, requireSecure } from '../versions';

export const REMOTE_VERSION_FILE = 'HotupdateVer.json';

/** What the content server offers one platform. */
export interface RemoteVersionInfo {
  version: string;
  testVersion?: string;
  /** Testers get `testVersion` from `testDownloadUrl`. */
  openTestHotUpdate?: boolean;
  /** The testers in production, and in any other environment. */
  prodUserId?: string[];
  testUserId?: string[];
  prodDownloadUrl?: string;
  testDownloadUrl?: string;
  /** By file name: "1.0.9-1.0.10.zip" is a difference, "1.0.10.zip" the whole. */
  packageInfo?: Record<string, { md5: string }>;
}

export interface Player {
  userId: string;
  isProd: boolean;
}

export interface PackageChoice {
  url: string;
  /** The package is kept under the difference's name, whichever it is. */
  localName: string;
  /** Empty when the server lists no such package. */
  digest: string;
}

function getsTestVersion(info: RemoteVersionInfo, { userId, isProd }: Player): boolean {
  const testers = isProd ? info.prodUserId : info.testUserId;
  return Boolean(info.openTestHotUpdate) && Array.isArray(testers) && testers.includes(userId);
}

/** Throws when the file names none. */
export function targetVersion(info: RemoteVersionInfo, player: Player): string {
  const version = getsTestVersion(info, player) ? info.testVersion : info.version;
  if (!isVersion(version)) throw new Error('The version file names no usable version');
  return version;
}

/** Throws when the packages lie at an address that cannot be trusted. */
export function choosePackage(info: RemoteVersionInfo, player: Player, localVersion: string): PackageChoice {
  const target = targetVersion(info, player);
  const base = requireSecure(getsTestVersion(info, player) ? info.testDownloadUrl : info.prodDownloadUrl);
  const difference = `${localVersion}-${target}.zip`;
  const name = info.packageInfo?.[difference] ? difference : `${target}.zip`;
  const digest = info.packageInfo?.[name]?.md5 ?? '';
  if (!digest) console.error(`The version file has no digest for ${name}`);
  return { url: `${base}/${name}`, localName: difference, digest };
}
