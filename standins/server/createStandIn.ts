/*
 * Builds a server with all of `FEATURES` installed, and can join one to an in-process network for
 * tests.
 */
import type { ClockSource } from '@/engine/clock';
import { controls } from './controls/controls';
import { Server, type ServerOptions } from './core/Server';
import { FEATURES } from './features';
import { InProcessNetwork } from './transports/inProcess';

export function createServer(options: ServerOptions): Server {
  const server = new Server(options);
  for (const feature of FEATURES) server.use(feature);
  return server;
}

/** A stand-in inside a test's own process, on its clock. Put `network.http` and `network.socket` in `transports`. */
export function createStandIn(options: ServerOptions & { clock: ClockSource }) {
  // The seed comes first so that the options can replace it. An explicit `seed: undefined` does so
  // too, and then the clock's `random` provides the seed.
  const server = createServer({ seed: 1, ...options });
  const network = new InProcessNetwork(server, options.clock);
  return { server, network, controls: server.use(controls), close: () => server.close() };
}

export type InProcessStandIn = ReturnType<typeof createStandIn>;
