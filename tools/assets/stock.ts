/*
 * Fills SVG markup with drawings from installed packages: icons, flags and avatars. withStock
 * finds the markers, lets the set's name choose the function that makes the drawing, and nests the
 * result as an inner SVG that keeps the marker's other attributes. Icons come from JSON sets,
 * while flags and avatars are whole documents that must first be taken apart.
 */
import { readFileSync } from 'node:fs';
import type { StockSet } from '@assets/art/lib';
import { hashOf, packageFile, readJson } from './files';

interface IconSet {
  width: number;
  height: number;
  icons: Record<string, { body: string; width?: number; height?: number }>;
  aliases?: Record<string, { parent: string }>;
}

interface Drawing {
  viewBox: string;
  body: string;
}

/**
 * Each set is read and parsed once in a process, however many icons are taken from it.
 */
const iconSets = new Map<string, IconSet>();

function iconSet(name: string): IconSet {
  const set = iconSets.get(name) ?? readJson<IconSet>(packageFile(`@iconify-json/${name}/icons.json`));
  iconSets.set(name, set);
  return set;
}

function icon(setName: string, name: string): Drawing {
  const set = iconSet(setName);
  // An alias is followed one step, to its parent. An icon without a size of its own takes that of
  // its set.
  const found = set.icons[set.aliases?.[name]?.parent ?? name];
  if (found) return { viewBox: `0 0 ${found.width ?? set.width} ${found.height ?? set.height}`, body: found.body };
  // Common words would match far too much: "heart-fill" is looked up by "heart" alone, and the
  // shortest names that share it come first.
  const words = name.split('-').filter((word) => !['fill', 'line', 'face', 'with'].includes(word));
  const near = Object.keys(set.icons).filter((other) => words.some((word) => other.split('-').includes(word)));
  near.sort((a, b) => a.length - b.length);
  throw new Error(`${setName} has no "${name}". Near it: ${near.slice(0, 12).join(', ') || 'nothing'}`);
}

/** Takes a whole SVG document apart, keeping its ids clear of those of the others in the same picture. */
function unwrap(document: string): Drawing {
  const [, viewBox = '', body = ''] = /<svg[^>]*viewBox="([^"]+)"[^>]*>(.*)<\/svg>/s.exec(document) ?? [];
  // An id and the references to it get the same prefix, so they still meet. The "s" is there
  // because a hash may begin with a digit, which an XML id may not.
  const unique = body.replace(/<metadata.*<\/metadata>/s, '').replace(/( id="|url\(#|href="#)/g, `$1s${hashOf(body)}`);
  return { viewBox, body: unique };
}

async function portrait(features: string): Promise<Drawing> {
  const [{ createAvatar }, avataaars] = await Promise.all([import('@dicebear/core'), import('@dicebear/avataaars')]);
  const { viewBox, body } = unwrap(createAvatar(avataaars, JSON.parse(features)).toString());
  return { viewBox, body: `<g fill="none">${body}</g>` };
}

const SETS: Record<string, (name: string) => Drawing | Promise<Drawing>> = {
  emoji: (name: string) => icon('fluent-emoji', name),
  glyph: (name: string) => icon('mingcute', name),
  flag: (code: string) => unwrap(readFileSync(packageFile(`flag-icons/flags/4x3/${code}.svg`), 'utf8')),
  portrait,
} satisfies Record<StockSet, unknown>;

/** Replaces each `<stock>` marker by the drawing that it names. */
export async function withStock(markup: string): Promise<string> {
  let result = markup;
  for (const [marker, set = '', name = '', box] of markup.matchAll(/<stock set="(\w+)" name="([^"]*)"([^>]*)\/>/g)) {
    const drawing = await SETS[set]?.(decodeURIComponent(name));
    // Each turn replaces the first marker of its text that is left, so equal markers are all
    // served. The replacement is a function because a "$" in a plain string would have a special
    // meaning.
    if (drawing) result = result.replace(marker, () => `<svg${box} viewBox="${drawing.viewBox}">${drawing.body}</svg>`);
  }
  return result;
}
