/** Keeps the list of the modules that the game itself never runs, so that nobody takes one for a part of it. */
import type { Sources } from './doors';
import { IMPORT, OUTSIDE_THE_PRODUCT, resolve } from './rooms';

/** What runs without being imported: the page's script, the rooms' tables of screens, and the worker. */
const ENTRANCE = /^src\/(startup\/launch|\w+\/prefabs|engine\/audio\/synthesisWorker)\.ts$/;
const FOR_TYPES = /^(?:(?:import|export) type|declare) /;
const CODE = /^(?:export )?(?:default |abstract |async )*(?:const|let|class|function|enum) /m;

function modulesRunBy(file: string, sources: Sources): string[] {
  return [...(sources[file] ?? '').matchAll(IMPORT)].flatMap(([statement, fixed, lazy]) => {
    const target = resolve(file, fixed ?? lazy ?? '');
    return FOR_TYPES.test(statement) ? [] : [`${target}.ts`, `${target}/index.ts`].filter((path) => path in sources);
  });
}

/** `spare` holds paths from `src/`, without the ending. */
export function spareFaults(sources: Sources, spare: string[]): string[] {
  const reached = new Set(Object.keys(sources).filter((file) => ENTRANCE.test(file)));
  // The set grows as it is gone through.
  for (const file of reached) for (const module of modulesRunBy(file, sources)) reached.add(module);

  const idle = Object.keys(sources).filter(
    (file) => !reached.has(file) && !OUTSIDE_THE_PRODUCT.test(file) && CODE.test(sources[file] ?? ''),
  );
  const listed = spare.map((module) => `src/${module}.ts`);
  return [
    ...idle
      .filter((file) => !listed.includes(file))
      .map((file) => `${file}: the game never runs it, and src/spare.json does not list it`),
    ...listed.filter((file) => !idle.includes(file)).map((file) => `src/spare.json: ${file} is gone, or in use`),
  ];
}
