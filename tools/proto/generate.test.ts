import { readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { generate, SCHEMA_FILE } from './generate';

test('the generated files follow the schema', () => {
  for (const [path, text] of Object.entries(generate(readFileSync(SCHEMA_FILE, 'utf8')))) {
    expect(readFileSync(path, 'utf8'), `${path} is stale: run npm run proto`).toBe(text);
  }
});
