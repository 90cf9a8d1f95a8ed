/** The project's own half of `npm run lint`. */
import { readFileSync } from 'node:fs';
import { filesIn } from '../assets/files';
import { faultsOf } from './rooms';

const files = filesIn('src', '.ts').map((file) => `src/${file}`);
const faults = files.flatMap((file) => faultsOf(file, readFileSync(file, 'utf8')));

for (const fault of faults) console.error(fault);
process.exitCode = faults.length > 0 ? 1 : 0;
