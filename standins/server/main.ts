import { startStandIn } from './index';

const { API_PORT = '8106', SOCKET_PORT = '9999', DATA_DIR = '.data', TEST_CONTROLS, SEED } = process.env;

const standIn = await startStandIn({
  apiPort: Number(API_PORT),
  socketPort: Number(SOCKET_PORT),
  dataDir: DATA_DIR,
  testControls: TEST_CONTROLS === '1',
  seed: SEED ? Number(SEED) : undefined,
});
console.log(`Stand-in server: ${standIn.apiUrl} and ${standIn.socketUrl}, state in ${DATA_DIR || 'memory'}`);

for (const signal of ['SIGINT', 'SIGTERM']) process.once(signal, () => standIn.close());
