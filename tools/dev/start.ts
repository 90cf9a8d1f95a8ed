/** `npm start`: the game and its stand-in server, on this machine alone. */
import { startStandIn } from '@standins/server';
import { updates } from '@standins/server/features/updates';
import { createServer } from 'vite';
import { buildAssetsApart } from '../assets/buildApart';
import { assetWatcher } from './assetWatcher';
import { giveUp, LOOPBACK, portSetting } from './environment';
import { serverSettings } from './site';

/**
 * The ports are checked before the assets are built, so a bad setting ends the command at once.
 */
const port = await portSetting('PORT', 5173);
const apiPort = await portSetting('API_PORT', 8106);
const socketPort = await portSetting('SOCKET_PORT', 9999);
// Two settings with the same free port would each pass their own check, as nothing listens yet. A
// set drops duplicates, so fewer than three entries means a clash.
if (new Set([port, apiPort, socketPort]).size < 3) giveUp('PORT, API_PORT and SOCKET_PORT must differ.');

console.log('Building the assets…');
if (!(await buildAssetsApart())) giveUp('The assets could not be built.');

const { DATA_DIR = '.data', TEST_CONTROLS, OFFER_UPDATE } = process.env;
const pagesAt = [`http://localhost:${port}`];
/**
 * A failed start ends the command with its message alone, without a stack trace.
 */
const standIn = await startStandIn({
  apiPort,
  socketPort,
  dataDir: DATA_DIR,
  pages: pagesAt,
  testControls: TEST_CONTROLS === '1',
}).catch((error: Error) => giveUp(error.message));
if (OFFER_UPDATE) standIn.server.use(updates).offerUpdate(OFFER_UPDATE, standIn.apiUrl);
// Stories make accounts and push messages as they please, so they get a server of their own that keeps nothing.
const galleryStandIn = await startStandIn({ pages: pagesAt, testControls: true });

const pages = await createServer({
  logLevel: 'warn',
  server: { host: LOOPBACK, port, strictPort: true },
  plugins: [
    assetWatcher,
    {
      name: 'stand-in-addresses',
      // Each page is told its server as it is requested: paths beginning with /gallery get the
      // gallery's own, others the one that keeps accounts. The script is inline, so the global is
      // set before the page's deferred module scripts run.
      transformIndexHtml(_, { path }) {
        const settings = serverSettings(path.startsWith('/gallery') ? galleryStandIn : standIn);
        return [{ tag: 'script', children: `globalThis.ludoSettings = ${JSON.stringify(settings)};` }];
      },
    },
  ],
});
await pages.listen();

console.log(`
  On a simulated phone   http://${LOOPBACK}:${port}/phone.html
  In a plain browser     http://${LOOPBACK}:${port}/
  The gallery            http://${LOOPBACK}:${port}/gallery.html

  Add ?user=name to be another player. Accounts are kept in ${DATA_DIR || 'memory'}.
`);

// Each handler runs once, so a second Ctrl+C while the servers are still closing ends the process
// in the usual way.
for (const signal of ['SIGINT', 'SIGTERM']) {
  process.once(signal, async () => {
    await Promise.all([pages.close(), standIn.close(), galleryStandIn.close()]);
    process.exit();
  });
}
