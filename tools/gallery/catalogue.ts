/*
 * Finds stories by their place in the source tree and names each "<path under src>:<export key>",
 * loading a story file only when it is listed or played.
 */
import type { Stories, Story } from './story';

const FILES = new Map(
  Object.entries(import.meta.glob<Stories>('/src/**/*.story.ts', { import: 'default' })).map(([path, load]) => [
    path.slice('/src/'.length, -'.story.ts'.length),
    load,
  ]),
);

export async function listStories(): Promise<string[]> {
  // Listing has to load every story file, since the names are the keys of its default export.
  const lists = [...FILES].map(async ([file, load]) => Object.keys(await load()).map((name) => `${file}:${name}`));
  return (await Promise.all(lists)).flat();
}

export async function loadStory(id: string): Promise<Story> {
  const [file = '', name = ''] = id.split(':');
  const story = (await FILES.get(file)?.())?.[name];
  if (!story) throw new Error(`There is no story "${id}"`);
  return story;
}
