/** The optimised client with the test handle, the gallery and the simulated phone added. */
import type { AddressInfo } from 'node:net';
import { build, preview, resolveConfig } from 'vite';
import { buildAssets } from '../assets/buildAssets';
import { LOOPBACK } from './environment';

const MODE = 'inspect';

export interface Site {
  url: string;
  close(): Promise<void>;
}

/** Builds one of the sites of vite.config.ts, and gives its folder. */
export async function buildSite(mode = MODE): Promise<string> {
  await buildAssets();
  await build({ mode, logLevel: 'warn' });
  return (await resolveConfig({ mode }, 'build')).build.outDir;
}

/** Serves the last build on a free port. */
export async function serveSite(): Promise<Site> {
  const server = await preview({ mode: MODE, logLevel: 'warn', preview: { host: LOOPBACK, port: 0 } });
  const { port } = server.httpServer.address() as AddressInfo;
  return { url: `http://${LOOPBACK}:${port}`, close: () => server.close() };
}

/** The settings that point a development build at a stand-in server. */
export function serverSettings({ apiPort, socketPort }: { apiPort: number; socketPort: number }) {
  return { API_PORT: String(apiPort), SOCKET_PORT: String(socketPort) };
}
