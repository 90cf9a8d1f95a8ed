/** Keeps the features apart: one enters another only by its doors, and no chain of imports leads back. */
import { FEATURES, IMPORT, OUTSIDE_THE_PRODUCT, resolve } from './rooms';

/** By path from the project's root, with forward slashes. */
export type Sources = Record<string, string>;
/** By feature, the modules that others may import, as paths from its folder. */
export type Doors = Record<string, string[]>;

interface Crossing {
  file: string;
  from: string;
  to: string;
  module: string;
}

function placeOf(path: string): { feature: string; module: string } | undefined {
  const [root, feature = '', ...rest] = path.replace(/\.ts$/, '').split('/');
  return root === 'src' && FEATURES.includes(feature) ? { feature, module: rest.join('/') } : undefined;
}

function crossingsOf(file: string, source: string): Crossing[] {
  const from = placeOf(file)?.feature;
  if (!from || OUTSIDE_THE_PRODUCT.test(file)) return [];
  return [...source.matchAll(IMPORT)].flatMap(([, fixed, lazy]) => {
    const target = placeOf(resolve(file, fixed ?? lazy ?? ''));
    return target && target.feature !== from ? [{ file, from, to: target.feature, module: target.module }] : [];
  });
}

/** The shortest chain of imports that leads from a feature back to itself. */
function ringThrough(feature: string, crossings: Crossing[]): Crossing[] | undefined {
  const chains = new Map<string, Crossing[]>([[feature, []]]);
  for (const [reached, chain] of chains) {
    for (const step of crossings.filter(({ from }) => from === reached)) {
      if (step.to === feature) return [...chain, step];
      if (!chains.has(step.to)) chains.set(step.to, [...chain, step]);
    }
  }
  return undefined;
}

export function doorFaults(sources: Sources, doors: Doors): string[] {
  const crossings = Object.entries(sources).flatMap(([file, source]) => crossingsOf(file, source));
  const faults = crossings
    .filter(({ to, module }) => !doors[to]?.includes(module))
    .map(({ file, to, module }) => `${file}: imports ${to}/${module}, which src/${to}/doors.json does not list`);

  for (const [feature, modules] of Object.entries(doors)) {
    const gone = modules.filter((module) => !(`src/${feature}/${module}.ts` in sources));
    faults.push(...gone.map((module) => `src/${feature}/doors.json: lists ${module}, which does not exist`));
  }

  const ring = FEATURES.map((feature) => ringThrough(feature, crossings)).find(Boolean);
  const steps = ring?.map(({ file, to, module }) => `${file} imports ${to}/${module}`);
  if (steps) faults.push(`features import each other: ${steps.join(', and ')}`);
  return faults;
}
