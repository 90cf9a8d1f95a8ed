import { existsSync, mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { isRecord } from '@/model/wire/json';
import { lockFolder } from './lockFolder';

type Sections = Record<string, object>;

const areSections = (value: unknown): value is Sections => isRecord(value) && Object.values(value).every(isRecord);

function load(file: string): Sections {
  if (!existsSync(file)) return {};
  try {
    const sections = JSON.parse(readFileSync(file, 'utf8'));
    if (areSections(sections)) return sections;
    throw new Error('it is not a record of sections');
  } catch (error) {
    const aside = `${file}.unreadable-${Date.now()}`;
    renameSync(file, aside);
    console.warn(`${file} could not be read (${error}). It is kept as ${aside}; the server starts empty.`);
    return {};
  }
}

/** All that outlives a restart: plain JSON data, changed in place and saved to one file after every task of the server. */
export class Store {
  private readonly file: string | undefined;
  private readonly sections: Sections = {};
  private saved = '';
  private readonly letGo: () => void = () => {};

  /** Without a directory, nothing is kept. */
  constructor(directory?: string) {
    if (!directory) return;
    mkdirSync(directory, { recursive: true });
    this.letGo = lockFolder(directory);
    this.file = join(directory, 'server.json');
    this.sections = load(this.file);
  }

  /** A feature's own record. Fields that an older file lacks take their initial values. */
  section<T extends object>(name: string, initial: T): T {
    const section = { ...initial, ...this.sections[name] };
    this.sections[name] = section;
    return section;
  }

  save(): void {
    if (!this.file) return;
    const text = JSON.stringify(this.sections);
    if (text === this.saved) return;
    const draft = `${this.file}.draft`;
    writeFileSync(draft, text, { flush: true });
    renameSync(draft, this.file);
    this.saved = text;
  }

  close(): void {
    this.save();
    this.letGo();
  }
}
