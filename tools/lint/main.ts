/** The project's own half of `npm run lint`. */
import { readFileSync } from 'node:fs';
import { filesIn } from '../assets/files';
import { doorFaults } from './doors';
import { FEATURES, faultsOf } from './rooms';

const files = filesIn('src', '.ts').map((file) => `src/${file}`);
const sources = Object.fromEntries(files.map((file) => [file, readFileSync(file, 'utf8')]));
const doorsOf = (feature: string) => Object.keys(JSON.parse(readFileSync(`src/${feature}/doors.json`, 'utf8')));
const faults = [
  ...Object.entries(sources).flatMap(([file, source]) => faultsOf(file, source)),
  ...doorFaults(sources, Object.fromEntries(FEATURES.map((feature) => [feature, doorsOf(feature)]))),
];

for (const fault of faults) console.error(fault);
process.exitCode = faults.length > 0 ? 1 : 0;
