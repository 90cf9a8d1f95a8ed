import { join } from 'node:path';
import { buildArt, importArt } from './art';
import { Cache } from './Cache';
import { filesIn, importTables, PROJECT_ROOT, readJson } from './files';
import { Site } from './Site';
import { buildTexts } from './texts';

/** Served as the site's static root. */
const ASSETS_FOLDER = join(PROJECT_ROOT, 'build/assets');

/** A launch reads one channel's file and most of the game's tables, so those come in one request. */
function buildConfig(site: Site): void {
  const folder = join(PROJECT_ROOT, 'assets/config');
  const tables: Record<string, unknown> = {};
  for (const file of filesIn(folder, '.json')) {
    const [path, value] = [`config/${file.replace(/\.json$/, '')}`, readJson(join(folder, file))];
    if (path.startsWith('config/game/')) tables[path] = value;
    else site.add({ path, kind: 'json', file: site.json('resources', path, value) });
  }
  const file = site.json('resources', 'tables', tables);
  for (const path of Object.keys(tables)) site.add({ path, kind: 'table', file });
}

/** What the updaters know this build by. */
function buildVersion(site: Site): void {
  for (const [name, path] of Object.entries({ Version: 'hotupdate/Version', project: 'project' })) {
    const value = readJson(join(PROJECT_ROOT, `assets/hotupdate/${name}.json`));
    site.add({ path, kind: 'json', file: site.replaceableJson('resources', name, value) });
  }
}

async function buildSounds(site: Site): Promise<void> {
  for (const { name, table } of await importTables(join(PROJECT_ROOT, 'assets/sounds'), '.sound.ts')) {
    const file = site.json('resources', `sounds-${name}`, table);
    for (const path of Object.keys(table)) site.add({ path, kind: 'sound', file });
  }
}

/**
 * Builds every bundle, painting only what no earlier build has, and returns the number of assets.
 * Sources are imported, so a process sees each as it first was: to build again after an edit, run a new one.
 */
export async function buildAssets(folder = ASSETS_FOLDER): Promise<number> {
  const site = new Site(folder);
  buildTexts(site);
  buildConfig(site);
  buildVersion(site);
  await buildSounds(site);
  await buildArt(await importArt(), site, new Cache());
  return site.finish();
}
