/** `npm run soak -- [trial…] [--seed n] [--size factor] [--workers n] [--round n]`: the trials beside this file, at full size. */
import { randomInt } from 'node:crypto';
import { rmSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { basename } from 'node:path';
import { parseArgs, stripVTControlCharacters } from 'node:util';
import { type Reporter, startVitest, type TestCase } from 'vitest/node';
import { ALL_SCREENS, UIID } from '@/model/UIID';
import { buildAssetsApart } from '../assets/buildApart';
import { giveUp } from '../dev/environment';
import { BUNDLE, bundleTrials } from './bundle';
import type { Counts, Share } from './rounds';
import { UNOPENED } from './unopened';

/** The same on every machine, so that a seed puts the same rounds into one process, in the same order. */
const SHARES = 6;
const STACK_LINES = 8;

const { values, positionals: filters } = parseArgs({
  allowPositionals: true,
  options: {
    seed: { type: 'string', default: String(randomInt(1_000_000)) },
    size: { type: 'string', default: '1' },
    workers: { type: 'string', default: String(Math.min(availableParallelism(), SHARES)) },
    round: { type: 'string' },
  },
});
const [seed, size, workers] = [Number(values.seed), Number(values.size), Number(values.workers)];
if (!Number.isInteger(seed) || !(size > 0) || !(workers >= 1)) giveUp('The seed, size and workers must be numbers.');

const tallies = new Map<string, { rounds: number; failed: number; seconds: number; counts: Counts }>();

const reached = new Set<UIID>();

const trialOf = (file: string) => basename(file, '.test.js');

function summaryOf(trial: string): string {
  const { rounds = 0, failed = 0, seconds = 0, counts = {} } = tallies.get(trial) ?? {};
  const done = Object.entries(counts).map(([what, count]) => `${count.toLocaleString('en')} ${what}`);
  const verdict = failed ? `✖ ${trial}: ${failed} of ${rounds} rounds failed` : `✔ ${trial}: ${rounds} rounds`;
  return `${verdict}, in ${Math.round(seconds)} s of worker time. ${done.join(', ')}`;
}

function tellScreens(title: string, screens: UIID[]): void {
  console.log(`${title} (${screens.length}): ${screens.map((id) => UIID[id]).join(', ')}\n`);
}

function tellFailure(trial: string, round: TestCase): void {
  console.log(`\n✖ ${trial}, ${round.name}`);
  for (const { message, diff, stacks = [] } of round.result().errors ?? []) {
    const places = stacks.slice(0, STACK_LINES).map(({ method, file, line }) => `    at ${method} ${file}:${line}`);
    console.log(stripVTControlCharacters([message, diff, ...places].filter(Boolean).join('\n')));
  }
}

const reporter: Reporter = {
  onTestCaseResult(round) {
    const { state } = round.result();
    if (state === 'skipped') return;
    const trial = trialOf(round.module.moduleId);
    const tally = tallies.get(trial) ?? { rounds: 0, failed: 0, seconds: 0, counts: {} };
    tallies.set(trial, tally);
    tally.rounds++;
    tally.seconds += (round.diagnostic()?.duration ?? 0) / 1000;
    for (const [what, count] of Object.entries(round.meta().counts ?? {}))
      tally.counts[what] = (tally.counts[what] ?? 0) + count;
    for (const screen of round.meta().screens ?? []) reached.add(screen);
    if (state === 'passed') return;
    tally.failed++;
    tellFailure(trial, round);
  },
  onTestModuleEnd({ moduleId }) {
    console.log(`So far, at ${Math.round(process.uptime())} s: ${summaryOf(trialOf(moduleId))}`);
  },
  onTestRunEnd(modules, strays) {
    for (const { stack, message } of [...modules.flatMap((module) => module.errors()), ...strays])
      console.log(`\n✖ Outside any round: ${stack ?? message}`);
  },
};

const allShares = Array.from({ length: SHARES }, (_, index): Share => ({ seed, size, index, of: SHARES }));
const shares = allShares.filter(({ index }) => values.round === undefined || Number(values.round) % SHARES === index);

console.log(`Seed ${seed}, size ${size}, ${workers} workers. To repeat: npm run soak -- --seed ${seed} --size ${size}`);
if (!(await buildAssetsApart())) giveUp('The assets could not be built.');
await bundleTrials();
const vitest = await startVitest('test', filters, {
  config: false,
  watch: false,
  passWithNoTests: true,
  maxWorkers: workers,
  reporters: [reporter],
  testNamePattern: values.round && `^round ${values.round}$`,
  projects: shares.map((share) => ({
    cacheDir: '.cache/vitest',
    test: {
      name: `share ${share.index + 1}`,
      include: [`${BUNDLE}/*.test.js`],
      server: { deps: { external: [/\.mjs$/] } },
      provide: { share },
    },
  })),
});
await vitest.close();
rmSync(BUNDLE, { recursive: true });

console.log();
if (reached.size > 0) {
  tellScreens(
    'Screens reached',
    ALL_SCREENS.filter((id) => reached.has(id)),
  );
  tellScreens(
    'Not reached',
    ALL_SCREENS.filter((id) => !reached.has(id) && !UNOPENED.has(id)),
  );
}
for (const trial of tallies.keys()) console.log(summaryOf(trial));
if (tallies.size === 0) giveUp(`No round was run for "${filters.join(' ')}".`);
console.log(`Seed ${seed}: ${process.exitCode ? 'FAILED' : 'passed'} in ${Math.round(process.uptime())} s.`);
