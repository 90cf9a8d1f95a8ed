import { type Controls, controls } from './controls/controls';
import type { Server, ServerOptions } from './core/Server';
import { createServer } from './createStandIn';
import { listenForHttp, listenForSockets } from './transports/loopback';

export interface StandInOptions extends ServerOptions {
  /** 0, the default, takes any free port. */
  apiPort?: number;
  socketPort?: number;
  /** The origins whose web pages are answered, besides all those of 127.0.0.1. */
  pages?: readonly string[];
  /** Lets tests set the server's state and disturb its traffic. */
  testControls?: boolean;
}

export interface StandIn {
  server: Server;
  apiUrl: string;
  apiPort: number;
  socketUrl: string;
  socketPort: number;
  /** Throws unless `testControls` is on. */
  readonly controls: Controls;
  close(): Promise<void>;
}

/** Starts the stand-in game server on loopback: the HTTP API on one port, the game socket on another. */
export async function startStandIn(options: StandInOptions = {}): Promise<StandIn> {
  const server = createServer(options);
  const testControls = options.testControls ? server.use(controls) : undefined;
  const { apiPort = 0, socketPort = 0, pages = [] } = options;
  const api = await listenForHttp(server, apiPort, pages, testControls);
  const socket = await listenForSockets(server, socketPort, pages).catch(async (error) => {
    await api.close();
    throw error;
  });
  return {
    server,
    apiUrl: api.url,
    apiPort: api.port,
    socketUrl: socket.url,
    socketPort: socket.port,
    get controls() {
      if (!testControls) throw new Error('This stand-in was started without testControls');
      return testControls;
    },
    async close() {
      await Promise.all([api.close(), socket.close()]);
      server.close();
    },
  };
}
