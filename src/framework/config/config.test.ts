/*
 * Feeds the two configuration readers incomplete or malformed input and checks what they make of
 * it.
 */
import channelFile from '@assets/config/config.json';
import { expect, test } from 'vitest';
import { GameConfig } from './GameConfig';
import { GameQueryConfig } from './GameQueryConfig';

test('absent and empty language settings fall back to their defaults', () => {
  // The type and the texture path are absent, while the JSON path is an empty string, which must
  // count as absent too.
  const config = new GameConfig({ ...channelFile, language: { path: { json: '' } } });
  expect([config.language, config.languagePathJson, config.languagePathTexture]).toEqual([
    ['zh'],
    'language/json',
    'language/texture',
  ]);
});

test('a query survives stray pieces and broken escapes, and a later value wins', () => {
  // f%72 decodes to fr, while %E0 alone is not valid UTF-8 and stays as written.
  const { data } = new GameQueryConfig('https://host/?lang=en&flag&lang=f%72&sum=a=b&bad=%E0&none=?late=1');
  expect(data).toEqual({ lang: 'fr', sum: 'a=b', bad: '%E0', none: '', username: expect.stringMatching(/^\w{8}-/) });
});
