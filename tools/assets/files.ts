import { createHash, randomUUID } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { dirname, join, resolve } from 'node:path';
import { fileURLToPath, pathToFileURL } from 'node:url';

export const PROJECT_ROOT = resolve(dirname(fileURLToPath(import.meta.url)), '../..');

export const packageFile = createRequire(import.meta.url).resolve;

export const hashOf = (content: string | Uint8Array) => createHash('sha256').update(content).digest('hex').slice(0, 16);

/** The files under a folder with an ending, as sorted paths from that folder. */
export function filesIn(folder: string, ending: string): string[] {
  if (!existsSync(folder)) return [];
  return readdirSync(folder, { recursive: true, withFileTypes: true })
    .filter((entry) => entry.isFile() && entry.name.endsWith(ending))
    .map((entry) =>
      join(entry.parentPath, entry.name)
        .slice(folder.length + 1)
        .replaceAll('\\', '/'),
    )
    .sort();
}

/** A reader never sees half a file, even while another build writes the same one. */
export function writeAtomically(file: string, content: string | Uint8Array): void {
  mkdirSync(dirname(file), { recursive: true });
  const draft = `${file}.${randomUUID()}.draft`;
  writeFileSync(draft, content);
  renameSync(draft, file);
}

export function readJson<T>(file: string): T {
  try {
    return JSON.parse(readFileSync(file, 'utf8'));
  } catch (error) {
    throw new Error(`${file}: ${error instanceof Error ? error.message : error}`);
  }
}

export interface SourceTable<T> {
  /** The file's path from its folder, without the ending. */
  name: string;
  table: Record<string, T>;
}

/** Imports the address table of every source file, and refuses an address that two of them claim. */
export async function importTables<T>(folder: string, ending: string): Promise<SourceTable<T>[]> {
  const sources = await Promise.all(
    filesIn(folder, ending).map(async (file): Promise<SourceTable<T>> => {
      const { default: table } = await import(/* @vite-ignore */ pathToFileURL(join(folder, file)).href);
      if (!table) throw new Error(`${file} has no default export`);
      return { name: file.slice(0, -ending.length), table };
    }),
  );
  const owners = new Map<string, string>();
  for (const { name, table } of sources) {
    for (const address of Object.keys(table)) {
      const owner = owners.get(address);
      if (owner) throw new Error(`"${address}" is in both ${owner}${ending} and ${name}${ending}`);
      owners.set(address, name);
    }
  }
  return sources;
}
