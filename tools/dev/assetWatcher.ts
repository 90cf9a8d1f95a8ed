import { readFileSync } from 'node:fs';
import { join, relative } from 'node:path';
import { setTimeout as pause } from 'node:timers/promises';
import { normalizePath, type Plugin } from 'vite';
import { buildAssetsApart } from '../assets/buildApart';
import { filesIn } from '../assets/files';

/** The art takes addresses, colours and measures from the client, so any of its modules may count. */
const SOURCE = /^(assets|src)\/.*(?<!\.test|\.story)\.(ts|json)$/;
/** Every other file has its content's hash in its name, and an index lists it. */
const INDEX = /\/(index[\w.]*|Version)\.json$/;
/** An editor's "save all" or a change of branch is one edit. */
const QUIET_MS = 100;

/** Gives a trigger that never runs two jobs at once, and runs one more for all that was asked meanwhile. */
export function oneAtATime(job: () => Promise<void>, quietMs = QUIET_MS): () => Promise<void> {
  let latest = Promise.resolve();
  let isWaiting = false;
  return () => {
    if (isWaiting) return latest;
    isWaiting = true;
    latest = latest
      .then(async () => {
        await pause(quietMs);
        isWaiting = false;
        await job();
      })
      .catch(console.error);
    return latest;
  };
}

function contentsOf(folder: string): string {
  const indexes = filesIn(folder, '.json').filter((file) => INDEX.test(file));
  return indexes.map((file) => readFileSync(join(folder, file), 'utf8')).join();
}

/** Builds the assets again when a source changes, and reloads the open pages if they came out differently. */
export const assetWatcher: Plugin = {
  name: 'asset-watcher',
  configureServer({ config, watcher, ws }) {
    const rebuild = oneAtATime(async () => {
      const before = contentsOf(config.publicDir);
      if (!(await buildAssetsApart()) || contentsOf(config.publicDir) === before) return;
      console.log('The assets have changed.');
      ws.send({ type: 'full-reload' });
    });
    watcher.on('all', (_, file) => {
      if (SOURCE.test(normalizePath(relative(config.root, file)))) void rebuild();
    });
  },
};
