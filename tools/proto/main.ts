/*
 * Overwrites each generated file with what the schema now yields.
 */
import { readFileSync, writeFileSync } from 'node:fs';
import { generate, SCHEMA_FILE } from './generate';

for (const [path, text] of Object.entries(generate(readFileSync(SCHEMA_FILE, 'utf8')))) writeFileSync(path, text);
