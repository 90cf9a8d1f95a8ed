/** `npm run bench -- [names] [--json]` runs the `*.bench.ts` files of this folder and prints their figures. */
import { readdirSync } from 'node:fs';
import { cpus } from 'node:os';
import { parseArgs } from 'node:util';
import { giveUp } from '../dev/environment';
import { Bench, type Benchmark, type Figure } from './Bench';

/**
 * Number drops the trailing zeros that toFixed leaves, so 1.20 becomes 1.2, and trim removes the
 * space before an empty unit.
 */
const amount = (value: number, unit: string) => `${Number(value.toFixed(2))} ${unit}`.trim();

/**
 * A figure with both bounds is judged by its least alone. The unrounded value is compared, so
 * 0.001 against a limit of 0 prints as 0 and is still missed, as is NaN, which fails either
 * comparison.
 */
function verdict({ value, limit, least, unit }: Figure): string {
  if (least !== undefined) return `at least ${amount(least, unit)}${value >= least ? '' : '  MISSED'}`;
  return limit === undefined ? '' : `at most ${amount(limit, unit)}${value <= limit ? '' : '  MISSED'}`;
}

function tableOf(figures: readonly Figure[]): string {
  const rows = figures.map((figure) => [figure.measure, amount(figure.value, figure.unit), verdict(figure)]);
  const lines = [['Measure', 'Result', 'Aim'], ...rows];
  const widthOf = (column: number) => Math.max(...lines.map((cells) => cells[column]?.length ?? 0));
  return lines.map((cells) => cells.map((cell, column) => cell.padEnd(widthOf(column))).join('   ')).join('\n');
}

const { values, positionals } = parseArgs({ options: { json: { type: 'boolean' } }, allowPositionals: true });
/**
 * Names match any part of the file name, so "list" picks lists.bench.ts; with several names, one
 * match is enough.
 */
const isWanted = (file: string) => positionals.length === 0 || positionals.some((name) => file.includes(name));
const files = readdirSync(import.meta.dirname).filter((file) => file.endsWith('.bench.ts') && isWanted(file));
if (files.length === 0) giveUp(`No benchmark has "${positionals.join('" or "')}" in its name.`);

const bench = new Bench();
const figures: Figure[] = [];
try {
  for (const file of files) {
    const benchmark: Benchmark = (await import(`./${file}`)).default;
    try {
      // Rows are added only once the whole benchmark has resolved, so one that fails leaves none
      // behind.
      figures.push(...(await benchmark(bench)));
    } catch (error) {
      // The others' figures are still worth having.
      console.error(error);
      // Setting the code instead of exiting lets the remaining benchmarks run and the browser
      // close.
      process.exitCode = 1;
    }
    // Progress goes to stderr, which keeps stdout to the table or, with --json, to text that
    // parses.
    console.error(`${file} done at ${Math.round(process.uptime())} s`);
  }
} finally {
  await bench.close();
}

const machine = `${cpus()[0]?.model}, ${cpus().length} cores`;
console.log(values.json ? JSON.stringify({ machine, figures }, null, 2) : `${tableOf(figures)}\n\n${machine}`);
