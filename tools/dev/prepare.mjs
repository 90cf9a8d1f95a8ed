// Runs before anything is installed, so it is plain JavaScript on Node alone.
import { spawnSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';

const OLDEST_NODE = [20, 19];

const readJson = (file) => JSON.parse(readFileSync(file, 'utf8'));

const [major, minor] = process.versions.node.split('.').map(Number);
if (major < OLDEST_NODE[0] || (major === OLDEST_NODE[0] && minor < OLDEST_NODE[1])) {
  console.error(`This project needs Node ${OLDEST_NODE.join('.')} or newer, and this is ${process.versions.node}.`);
  process.exit(1);
}

const isInstalled = ([folder, { version }]) =>
  existsSync(`${folder}/package.json`) && readJson(`${folder}/package.json`).version === version;

/**
 * The lock file lists the project itself under an empty folder name, and an optional package may
 * rightly be absent on this platform; neither is looked for.
 */
const needed = Object.entries(readJson('package-lock.json').packages).filter(
  ([folder, { optional }]) => folder && !optional,
);

if (!needed.every(isInstalled)) {
  console.log('Installing packages…');
  const options = { stdio: 'inherit', shell: true };
  // Without a status, as when npm was killed, the exit code is 1.
  process.exit(spawnSync('npm ci --include=dev --no-audit --no-fund', options).status ?? 1);
}
