import { existsSync, readFileSync, rmSync } from 'node:fs';
import { basename, join } from 'node:path';
import {
  type AssetRecord,
  type BundleIndex,
  bundleFolder,
  bundleNameOf,
  indexFile,
  SKIN_BUNDLE,
} from '@/engine/assets/bundleIndex';
import { filesIn, hashOf, writeAtomically } from './files';

const BUNDLES = ['resources', 'res', SKIN_BUNDLE.name];

const folderOf = (bundle: string) => (bundle === SKIN_BUNDLE.name ? SKIN_BUNDLE.folder : bundleFolder(bundle));

/** The output folder. Files carry their content's hash in their names, so they can be cached for ever. */
export class Site {
  private readonly records: AssetRecord[] = [];
  private readonly images: { bundle: string; file: string; size: readonly [number, number] }[] = [];
  private readonly wanted = new Set<string>();

  constructor(private readonly root: string) {}

  add(record: AssetRecord): void {
    this.records.push(record);
  }

  /** Writes a value into a bundle and returns the file's name there. */
  json(bundle: string, name: string, value: unknown): string {
    const content = JSON.stringify(value);
    return this.put(bundle, `${name}.${hashOf(content).slice(0, 8)}.json`, () => content);
  }

  /** Likewise under a name that never changes, so that an update can put its own copy in front. */
  replaceableJson(bundle: string, name: string, value: unknown): string {
    const file = join(this.root, folderOf(bundle), `${name}.json`);
    this.wanted.add(file);
    this.refresh(file, JSON.stringify(value));
    return `${name}.json`;
  }

  /** Copies an image from the cache, where its name is its hash already. */
  image(bundle: string, name: string, cached: string, size: readonly [number, number]): string {
    const file = this.put(bundle, `${name}.${basename(cached).slice(8)}`, () => readFileSync(cached));
    this.images.push({ bundle, file, size });
    return file;
  }

  /** Writes the indexes, last of all, and clears away what earlier builds left. Returns the number of assets. */
  finish(): number {
    for (const bundle of BUNDLES) this.writeIndex(bundle);
    for (const folder of BUNDLES.map(folderOf)) {
      const files = filesIn(join(this.root, folder), '').map((file) => join(this.root, folder, file));
      for (const file of files) if (!this.wanted.has(file) && !file.endsWith('.draft')) rmSync(file, { force: true });
    }
    return this.records.length;
  }

  private writeIndex(bundle: string): void {
    const images = this.images.filter((image) => image.bundle === bundle).sort((a, b) => (a.file < b.file ? -1 : 1));
    const index: BundleIndex = {
      assets: this.records
        .filter(({ path }) => bundleNameOf(path) === bundle)
        .sort((a, b) => (a.path + a.kind < b.path + b.kind ? -1 : 1)),
      images: Object.fromEntries(images.map(({ file, size }) => [file, size])),
    };
    const version = bundle === SKIN_BUNDLE.name ? SKIN_BUNDLE.version : undefined;
    const file = join(this.root, folderOf(bundle), indexFile(version));
    this.wanted.add(file);
    this.refresh(file, JSON.stringify(index));
  }

  private refresh(file: string, content: string): void {
    if (!existsSync(file) || readFileSync(file, 'utf8') !== content) writeAtomically(file, content);
  }

  private put(bundle: string, name: string, content: () => string | Uint8Array): string {
    const flatName = name.replaceAll(/[^\w.-]/g, '-');
    const file = join(this.root, folderOf(bundle), flatName);
    this.wanted.add(file);
    if (!existsSync(file)) writeAtomically(file, content());
    return flatName;
  }
}
