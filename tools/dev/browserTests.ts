/** `npm run test:browser -- [Playwright's arguments]`: builds the site and its server, then plays the journeys. */
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { packageFile } from '../assets/files';
import { bundleForNode } from '../build/bundleForNode';
import { buildSite, serveSite } from './site';

const SERVER = 'build/server';

// The site must be built before it can be served, and the tests find the server's bundle through
// SERVER_BUNDLE.
await Promise.all([buildSite(), bundleForNode(SERVER, ['standins/server/main.ts'], true)]);
const site = await serveSite();
const env = { ...process.env, SITE_URL: site.url, SERVER_BUNDLE: `${SERVER}/main.js` };
const playwright = [packageFile('@playwright/test/cli'), 'test', ...process.argv.slice(2)];
/**
 * The exit event gives a null status when a signal ended the process, which becomes 1 below so
 * that it counts as a failure.
 */
const [status] = await once(spawn(process.execPath, playwright, { stdio: 'inherit', env }), 'exit');
await site.close();
process.exitCode = status ?? 1;
