import { createHash } from 'node:crypto';

/** SVG text, lists of it, or nothing (so that `shiny && gloss(…)` reads well). */
export type Markup = string | false | null | undefined | readonly Markup[];

export type Attributes = Record<string, string | number | undefined>;

export function join(markup: Markup): string {
  if (!markup) return '';
  return typeof markup === 'string' ? markup : markup.map(join).join('');
}

export const round = (value: number) => Math.round(value * 1000) / 1000;

export function tag(name: string, attributes: Attributes, ...children: Markup[]): string {
  const written = Object.entries(attributes)
    .filter(([, value]) => value !== undefined)
    .map(([key, value]) => ` ${key}="${typeof value === 'number' ? round(value) : value}"`)
    .join('');
  const inner = join(children);
  return inner ? `<${name}${written}>${inner}</${name}>` : `<${name}${written}/>`;
}

const definitions = new Map<string, string>();

/** A reference to a gradient, filter or clip. It is named after its content, so that any picture may use it. */
export function define(name: string, attributes: Attributes, ...children: Markup[]): string {
  const digest = createHash('sha1').update(tag(name, attributes, children));
  const id = `d-${digest.digest('hex').slice(0, 10)}`;
  definitions.set(id, tag(name, { id, ...attributes }, children));
  return `url(#${id})`;
}

/** The definitions that some markup refers to, directly or through one another. */
export function definitionsFor(markup: string, found = new Map<string, string>()): string {
  for (const [, id = ''] of markup.matchAll(/url\(#(d-\w+)\)/g)) {
    const definition = definitions.get(id);
    if (!definition || found.has(id)) continue;
    found.set(id, definition);
    definitionsFor(definition, found);
  }
  return [...found.values()].join('');
}
