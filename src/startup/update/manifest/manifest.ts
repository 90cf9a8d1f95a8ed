import { isRecord, parseRecord } from '@/model/wire/json';
import { isVersion } from '../versions';

export const PROJECT_MANIFEST = 'project.manifest';
export const VERSION_MANIFEST = 'version.manifest';

export interface ManifestEntry {
  /** Of the file's bytes. */
  md5: string;
  size: number;
}

/** A build, file by file. The version manifest is the same without `assets`. */
export interface Manifest {
  version: string;
  /** The folder of the files, with its "/". */
  packageUrl: string;
  remoteManifestUrl: string;
  remoteVersionUrl: string;
  /** By path from the site's root. */
  assets: Record<string, ManifestEntry>;
}

/** A path becomes a file on the device, so it has to stay inside the update's directory. */
const isInnerPath = (path: string) => path.split('/').every((name) => /^[\w@.-]+$/.test(name) && name !== '..');
const isEntry = (entry: unknown) => isRecord(entry) && typeof entry.md5 === 'string' && typeof entry.size === 'number';

export function asManifest(json: unknown): Manifest | undefined {
  if (!isRecord(json) || !isVersion(json.version)) return undefined;
  const { assets = {} } = json;
  const sound =
    isRecord(assets) && Object.entries(assets).every(([path, entry]) => isInnerPath(path) && isEntry(entry));
  return sound ? ({ ...json, assets } as unknown as Manifest) : undefined;
}

export const decodeManifest = (bytes: Uint8Array | null) =>
  asManifest(bytes && parseRecord(new TextDecoder().decode(bytes)));

export const encodeManifest = (manifest: Manifest) => new TextEncoder().encode(JSON.stringify(manifest));

/** The files of `remote` that `local` lacks, or has in another form. */
export function changedFiles(local: Manifest, remote: Manifest): [path: string, entry: ManifestEntry][] {
  return Object.entries(remote.assets).filter(([path, { md5 }]) => local.assets[path]?.md5 !== md5);
}
