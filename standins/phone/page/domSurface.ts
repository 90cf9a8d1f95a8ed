/*
 * Draws the phone's sheets, notes and banners as DOM elements on top of the page. `ask` builds a
 * modal dialog whose promise settles when it closes, with the pressed button's name and the text
 * of the field. Notes and banners replace their predecessor, so at most one of each is on the
 * page.
 */
import type { Answer, PhoneSurface, Sheet } from '../Handset';

const NOTE_MS = 2500;

function element<Tag extends keyof HTMLElementTagNameMap>(
  tag: Tag,
  properties: Partial<HTMLElementTagNameMap[Tag]>,
  ...children: (Node | string)[]
): HTMLElementTagNameMap[Tag] {
  const made = Object.assign(document.createElement(tag), properties);
  // Strings are appended as text nodes, so markup in a title or a text is shown, not interpreted.
  made.append(...children);
  return made;
}

function ask<Choice extends string>({ title, text, field, choices }: Sheet<Choice>): Promise<Answer<Choice>> {
  // Made even when the sheet has no field, so that the answer can read its value either way.
  const input = element('input', { value: field?.value ?? '', maxLength: 32 });
  const buttons = Object.entries<string>(choices).map(([value, words], index) =>
    element('button', { value, autofocus: index === 0 }, words),
  );
  // With the method "dialog", pressing a button closes the sheet and leaves the button's value,
  // such as "complete", in `returnValue`. Enter in the field presses the first button, the main
  // choice.
  const form = element(
    'form',
    { method: 'dialog' },
    element('small', {}, 'Simulated'),
    element('h1', {}, title),
    element('p', {}, text),
    field ? element('label', {}, field.label, input) : '',
    ...buttons,
  );
  const sheet = element('dialog', { ariaLabel: title }, form);
  // While a sheet is up, the keys are not the game's.
  sheet.addEventListener('keydown', (event) => event.stopPropagation());
  document.body.append(sheet);
  sheet.showModal();
  return new Promise((resolve) =>
    sheet.addEventListener('close', () => {
      sheet.remove();
      // Escape, or `close()` without a value, leaves `returnValue` empty, which becomes "cancel".
      resolve({ choice: (sheet.returnValue || 'cancel') as Choice, value: input.value });
    }),
  );
}

function note(text: string): void {
  const line = element('output', {}, element('small', {}, 'Simulated'), text);
  document.querySelector('output')?.remove();
  document.body.append(line);
  // The timer holds its own line, so an older note's timer cannot cut a newer one short.
  setTimeout(() => line.remove(), NOTE_MS);
}

function banner(position: string | null): void {
  // The old banner goes first, so a call with another edge moves it and null just removes it.
  document.querySelector('aside')?.remove();
  if (position === null) return;
  document.body.append(element('aside', { className: position.toLowerCase() }, 'Simulated banner advertisement'));
}

/** The phone's own sheets and notes, laid over the page. */
export const domSurface: PhoneSurface = {
  ask,
  note,
  banner,
  openWeb: (url) => void open(url, '_blank', 'noopener'),
  copy: (text) => void navigator.clipboard?.writeText(text).catch(() => note(`Copy this: ${text}`)),
  // A browser refuses, loudly, to vibrate before the first touch.
  vibrate: (ms) => void (navigator.userActivation?.hasBeenActive && navigator.vibrate?.(ms)),
};
