import type { Rig } from '@/engine/animation/rig';
import { join, type Markup, tag } from './markup';

export interface Picture {
  kind: 'picture';
  /** The size on the screen, in design units. */
  width: number;
  height: number;
  body: string;
  /** Left, top, right, bottom. */
  insets?: readonly [number, number, number, number];
  alone?: boolean;
  /** Pixels for each unit. */
  density?: number;
}

export interface AtlasArt {
  kind: 'atlas';
  pictures: Record<string, Picture>;
}

export interface SkeletonArt {
  kind: 'skeleton';
  rig: Rig<Picture>;
}

export type Art = (Picture | AtlasArt | SkeletonArt) & {
  /** Which of its file's sheets it lies on, if not on the main one. */
  sheet?: string;
};

/** What an art file exports: address to art. */
export type ArtTable = Record<string, Art>;

export const svg = (width: number, height: number, ...shapes: Markup[]): Picture => ({
  kind: 'picture',
  width,
  height,
  body: join(shapes),
});

/** A square picture whose shapes are drawn about (0, 0), its centre. */
export const centred = (size: number, ...shapes: Markup[]) =>
  svg(size, size, tag('g', { transform: `translate(${size / 2} ${size / 2})` }, shapes));

/** Marks the edges that keep their size when a sliced sprite stretches the picture. */
export const sliced = (picture: Picture, left: number, top = left, right = left, bottom = top): Picture => ({
  ...picture,
  insets: [left, top, right, bottom],
});

/** Gives a rarely seen picture a file of its own, so that its neighbours load without it. */
export const alone = (picture: Picture): Picture => ({ ...picture, alone: true });

/** Fewer pixels for each unit than the usual 1.5: glows and backdrops look the same and weigh far less. */
export const soft = (picture: Picture, density = 0.5): Picture => ({ ...picture, density });

/** Pictures that are looked up by name under one address, as rich text does. */
export const atlas = (pictures: Record<string, Picture>): AtlasArt => ({ kind: 'atlas', pictures });

/** Draws one picture inside another, centred on a point, `width` wide. */
export function place(picture: Picture, cx: number, cy: number, width = picture.width): string {
  const centre = `translate(${-picture.width / 2} ${-picture.height / 2})`;
  return tag('g', { transform: `translate(${cx} ${cy}) scale(${width / picture.width}) ${centre}` }, picture.body);
}

/** A table with one entry for each item: a family of pictures, parts or motions from one function. */
export function each<T, V>(
  items: Iterable<T>,
  entry: (item: T, index: number) => readonly [string, V],
): Record<string, V> {
  return Object.fromEntries([...items].map(entry));
}

/** Gives a table's entries a sheet of their own, for screens that show these without the rest of their file. */
export const apart = (sheet: string, table: ArtTable): ArtTable =>
  each(Object.entries(table), ([name, art]) => [name, { ...art, sheet }]);

/** Puts a table's entries under a folder. */
export const under = (folder: string, table: ArtTable): ArtTable =>
  each(Object.entries(table), ([name, art]) => [`${folder}/${name}`, art]);
