const characters = new Intl.Segmenter();

/** At most `limit` characters as a reader counts them, so that no emoji or accent is cut in two. */
export function shortName(name: string, limit: number): string {
  const all = Array.from(characters.segment(name), ({ segment }) => segment);
  return all.length > limit ? `${all.slice(0, limit).join('')}…` : name;
}
