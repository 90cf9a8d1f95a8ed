import { existsSync } from 'node:fs';
import { ScaledClock } from '@/engine/browser/ScaledClock';
import { deviceClock } from '@/engine/clock';
import { startStandIn } from './index';

// Has to run before the variables are read below. Values already set in the environment win over
// the file's.
if (existsSync('.env.local')) process.loadEnvFile('.env.local');

const { API_PORT = '8106', SOCKET_PORT = '9999', DATA_DIR = '.data', PAGES = '' } = process.env;
const { TEST_CONTROLS, SEED, SPEED = '1', SPED_UP_SINCE } = process.env;

const standIn = await startStandIn({
  apiPort: Number(API_PORT),
  socketPort: Number(SOCKET_PORT),
  dataDir: DATA_DIR,
  pages: PAGES.split(','),
  testControls: TEST_CONTROLS === '1',
  clock: new ScaledClock(deviceClock, Number(SPEED), SPED_UP_SINCE ? Number(SPED_UP_SINCE) : undefined),
  seed: SEED ? Number(SEED) : undefined,
}).catch((error: Error) => {
  console.error(error.message);
  process.exit(1);
});
console.log(`Stand-in server: ${standIn.apiUrl} and ${standIn.socketUrl}, state in ${DATA_DIR || 'memory'}`);

// Each signal is handled once; repeating it ends the process at once.
for (const signal of ['SIGINT', 'SIGTERM']) process.once(signal, () => standIn.close());
