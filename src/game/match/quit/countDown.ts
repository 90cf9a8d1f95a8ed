import type { Component } from '@/engine';
import { LanguageData } from '@/framework/language/LanguageData';

/** Tells the seconds left, at once and then every second down to 0. It ends with its owner. */
export function countDown(owner: Component, seconds: number, tick: (left: number) => void): void {
  let left = seconds;
  owner.schedule(() => tick(--left), 1, seconds - 1);
  tick(left);
}

export const secondsText = (left: number): string => `(${left}s)`;

/** The caption of a button that is locked for `left` more seconds. */
export function lockedCaption(key: string, left: number): string {
  const words = LanguageData.getLangByID(key);
  return left > 0 ? `${words} ${secondsText(left)}` : words;
}
