/*
 * Fills the gallery's menu with plain links that reload the page with another query. There is one
 * section for the languages and one for each story file.
 */
import { LANGUAGES } from '@/framework/language/languages';

function choice(parameter: string, value: string, caption: string): HTMLElement {
  const query = new URLSearchParams(location.search);
  // Must be read before the query is changed below, or every link would be marked as the current
  // one.
  const ariaCurrent = String(query.get(parameter) === value);
  query.set(parameter, value);
  return Object.assign(document.createElement('a'), { href: `?${query}`, textContent: caption, ariaCurrent });
}

function addSection(menu: HTMLElement, heading: string, choices: HTMLElement[]): void {
  const title = Object.assign(document.createElement('b'), { textContent: heading });
  menu.appendChild(document.createElement('p')).append(title, ...choices);
}

/** Links to every language and every story. */
export function fillMenu(menu: HTMLElement, ids: string[]): void {
  addSection(
    menu,
    'Language',
    LANGUAGES.map((code) => choice('language', code, code)),
  );
  for (const file of new Set(ids.map((id) => id.replace(/:.*/, '')))) {
    // The colon keeps a file from also taking the stories of one whose name merely begins the
    // same.
    const own = ids.filter((id) => id.startsWith(`${file}:`));
    addSection(
      menu,
      file,
      own.map((id) => choice('story', id, id.slice(file.length + 1))),
    );
  }
  // Skips the languages in the first paragraph, so it is the current story that is scrolled into
  // view.
  menu.querySelector('p:not(:first-child) [aria-current="true"]')?.scrollIntoView({ block: 'center' });
}
