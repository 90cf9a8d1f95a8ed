/** `npm run test:browser -- [Playwright's arguments]`: builds the site, then plays the journeys against it. */
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { packageFile } from '../assets/files';
import { buildSite, serveSite } from './site';

await buildSite();
const site = await serveSite();
const env = { ...process.env, SITE_URL: site.url };
const playwright = [packageFile('@playwright/test/cli'), 'test', ...process.argv.slice(2)];
const [status] = await once(spawn(process.execPath, playwright, { stdio: 'inherit', env }), 'exit');
await site.close();
process.exitCode = status ?? 1;
