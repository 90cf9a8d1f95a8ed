/** The project's own half of `npm run lint`. */
import { readFileSync } from 'node:fs';
import { filesIn, readJson } from '../assets/files';
import { doorFaults } from './doors';
import { FEATURES, faultsOf } from './rooms';
import { spareFaults } from './spare';

/**
 * The rules match paths from the project's root, so `src/` is put in front of each.
 */
const files = filesIn('src', '.ts').map((file) => `src/${file}`);
const sources = Object.fromEntries(files.map((file) => [file, readFileSync(file, 'utf8')]));
const doorsOf = (feature: string) => Object.keys(readJson<object>(`src/${feature}/doors.json`));
/**
 * The faults of all three checks are gathered before the first is printed, so one failing check
 * does not hide another's.
 */
const faults = [
  ...Object.entries(sources).flatMap(([file, source]) => faultsOf(file, source)),
  ...doorFaults(sources, Object.fromEntries(FEATURES.map((feature) => [feature, doorsOf(feature)]))),
  ...spareFaults(sources, readJson('src/spare.json')),
];

for (const fault of faults) console.error(fault);
// Setting the code instead of calling `process.exit` lets Node finish writing to stderr.
process.exitCode = faults.length > 0 ? 1 : 0;
