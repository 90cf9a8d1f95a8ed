/*
 * Gives each gender the language key of its name, and maps any number to a gender that can be
 * shown.
 */
import { Gender } from '@/net/api/friends';

/**
 * The `Record` type makes the compiler ask for a key whenever a gender is added.
 */
export const GENDER_KEYS: Record<Gender, string> = {
  [Gender.Secret]: 'translate_394',
  [Gender.Male]: 'translate_393',
  [Gender.Female]: 'translate_392',
};

/** Any other value shows as undisclosed. */
export const shownGender = (value: number): Gender =>
  value === Gender.Male || value === Gender.Female ? value : Gender.Secret;
