import type { LanguageCode } from '@/framework/language/languages';
import refusals from './refusals.json';

/** The refusals that a player can meet on the client's screens, by their English. */
const TRANSLATIONS: Record<string, Partial<Record<LanguageCode, string>>> = refusals;

export const worded = (english: string, language: LanguageCode = 'en') => TRANSLATIONS[english]?.[language] ?? english;

/** The stand-in's own failure codes. The client knows them only as "not 200". */
export enum Failure {
  BadRequest = 400,
  NotFound = 404,
  Refused = 409,
  Fault = 500,
}

/** Thrown by a handler to answer with an error envelope. The message is shown to the player. */
export class Refusal extends Error {
  constructor(
    message: string,
    readonly code: number = Failure.Refused,
  ) {
    super(message);
  }

  wordedIn(language: LanguageCode): string {
    return worded(this.message, language);
  }
}

export function refuse(message: string, code?: number): never {
  throw new Refusal(message, code);
}
