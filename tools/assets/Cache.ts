import { existsSync, readFileSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { parseEnv } from 'node:util';
import { hashOf, PROJECT_ROOT, writeAtomically } from './files';

/** Raise this when the same source should come out differently: a new way to pack, a new stock package. */
const FORMAT = 2;

function configuredFolder(): string {
  const envFile = join(PROJECT_ROOT, '.env.local');
  const local: NodeJS.Dict<string> = existsSync(envFile) ? { ...parseEnv(readFileSync(envFile, 'utf8')) } : {};
  return resolve(PROJECT_ROOT, process.env.ASSET_CACHE_DIR ?? local.ASSET_CACHE_DIR ?? '.cache/assets');
}

/** Results by the hash of what they were made from. Entries never change, so builds can share the folder. */
export class Cache {
  private readonly underWay = new Map<string, Promise<string>>();

  constructor(private readonly folder = configuredFolder()) {}

  /** The file that holds the result, made first if no build has made it yet. */
  file(source: string, extension: string, make: () => Promise<Uint8Array | string>): Promise<string> {
    const file = join(this.folder, `${hashOf(`${FORMAT}${source}`)}.${extension}`);
    const result = this.underWay.get(file) ?? this.fill(file, make);
    this.underWay.set(file, result);
    return result;
  }

  private async fill(file: string, make: () => Promise<Uint8Array | string>): Promise<string> {
    if (!existsSync(file)) writeAtomically(file, await make());
    return file;
  }
}
