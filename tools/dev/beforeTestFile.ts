/** Test files run one after another in a process, which starts and loads far less. Each gets new modules and clean globals. */
import { afterAll, beforeEach, vi } from 'vitest';

/** The game logs thousands of lines, which are costly to send. Only a failed test tells its last ones. */
const TOLD_LINES = 300;

vi.unstubAllGlobals();
for (const name of ['ludoHost', 'ludoSettings']) Reflect.deleteProperty(globalThis, name);
vi.resetModules();

const { log } = console;
let lines: unknown[][] = [];
console.log = (...line) => {
  if (lines.length === 2 * TOLD_LINES) lines = lines.slice(-TOLD_LINES);
  lines.push(line);
};
beforeEach(({ onTestFailed }) => {
  lines = [];
  onTestFailed(() => {
    for (const line of lines.slice(-TOLD_LINES)) log(...line);
  });
});
afterAll(() => {
  console.log = log;
});
