/*
 * Compares the files on disk with what `generate` makes of the schema now, then checks that the
 * record types do not depend on how the schema types its ids.
 */
import { readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { generate, SCHEMA_FILE } from './generate';

const schema = readFileSync(SCHEMA_FILE, 'utf8');

test('the generated files follow the schema', () => {
  for (const [path, text] of Object.entries(generate(schema))) {
    expect(readFileSync(path, 'utf8'), `${path} is stale: run npm run proto`).toBe(text);
  }
});

test('the game is written for one kind of ids, whichever the schema has', () => {
  const types = (text: string) => generate(text)['src/model/wire/ludo.ts'];
  for (const kind of ['string', 'int64']) {
    // With `string`, a field `int64 userId = 1` becomes `string userId = 1`.
    expect(types(schema.replace(/\b(string|int64|int32) (\w+Id) =/g, `${kind} $2 =`))).toBe(types(schema));
  }
});
