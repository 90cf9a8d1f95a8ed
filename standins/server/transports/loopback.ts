/*
 * Offers a server to other programs on the same machine, over HTTP and over WebSocket. Both
 * listeners bind to the loopback address, turn away pages of foreign origin and hand what they
 * receive to the same server object. Each resolves once its port is open and returns the actual
 * port, which matters when port 0 was asked for.
 */
import { once } from 'node:events';
import type { IncomingMessage } from 'node:http';
import type { AddressInfo } from 'node:net';
import fastify, { type FastifyInstance } from 'fastify';
import { WebSocketServer } from 'ws';
import { CONTROL_PATH } from '../controls/controlClient';
import type { Controls } from '../controls/controls';
import { Failure } from '../core/Refusal';
import type { Server } from '../core/Server';

const HOST = '127.0.0.1';
const LARGEST_MESSAGE = 1 << 20;

/**
 * Any other web page in the same browser could play in the player's name. A browser always says whose page asks; programs
 * and phones say nothing.
 */
function isOwnPage(origin: string | undefined, pages: readonly string[]): boolean {
  if (origin === undefined || pages.includes(origin)) return true;
  // Any port on this host will do. The origin "null", which browsers send for some pages, is no
  // URL; without canParse it would throw here.
  return URL.canParse(origin) && new URL(origin).hostname === HOST;
}

export interface Listener {
  port: number;
  url: string;
  close(): Promise<void>;
}

function serveControls(app: FastifyInstance, server: Server, controls: Controls): void {
  app.post<{ Params: { name: string }; Body: string }>(`${CONTROL_PATH}:name`, ({ params, body }) => {
    // Own properties only, so that inherited names such as "constructor" cannot be called.
    if (!Object.hasOwn(controls, params.name)) throw new Error('There is no such control.');
    // JSON has no undefined, so callers send null for an argument left out: [null, 5] becomes
    // undefined and 5, and a default value can apply.
    const args = JSON.parse(body).map((argument: unknown) => argument ?? undefined);
    return { data: server.transact(() => Reflect.get(controls, params.name)(...args)) };
  });
}

/** Portraits and greetings may be kept, as from any host of files. */
const LASTING_FILE = /\.(png|wav)$/;

export async function listenForHttp(
  server: Server,
  port: number,
  pages: readonly string[],
  controls?: Controls,
): Promise<Listener> {
  const app = fastify({ bodyLimit: LARGEST_MESSAGE, forceCloseConnections: true });
  app.removeAllContentTypeParsers();
  // Bodies of any type stay plain text, as the controls and the server take them unparsed.
  app.addContentTypeParser('*', { parseAs: 'string' }, (_request, body, done) => done(null, body));
  app.addHook('onRequest', async ({ headers }, reply) => {
    if (!isOwnPage(headers.origin, pages)) return reply.status(403).send();
    reply.header('Access-Control-Allow-Origin', '*');
    // The requested names are echoed because a browser does not count Authorization as covered by
    // "*".
    reply.header('Access-Control-Allow-Headers', headers['access-control-request-headers'] ?? '*');
    reply.header('Access-Control-Max-Age', 600);
  });
  app.setErrorHandler((error: Error, _request, reply) =>
    reply.status(Failure.BadRequest).send({ code: Failure.BadRequest, message: error.message }),
  );
  if (controls) serveControls(app, server, controls);
  app.all<{ Body: string | undefined }>('*', ({ method, url, headers, body, raw }, reply) => {
    if (method === 'OPTIONS') return void reply.status(204).send();
    const texts = Object.fromEntries(Object.entries(headers).map(([name, value]) => [name, String(value)]));
    server.serve({ method, url, headers: texts, body }, (response) => {
      // No response stands for a lost connection, so the client must see the socket break and not
      // an HTTP status.
      if (!response) return void raw.socket.destroy();
      const type = typeof response.body === 'string' ? 'application/json' : 'application/octet-stream';
      // Limited to status 200, or a failed answer for a portrait would be kept for a day as well.
      if (response.status === 200 && LASTING_FILE.test(url)) reply.header('Cache-Control', 'max-age=86400');
      reply
        .status(response.status)
        .type(response.type ?? type)
        .send(Buffer.from(response.body));
    });
  });
  const url = await app.listen({ host: HOST, port });
  server.api.located.emit(url);
  return { url, port: (app.server.address() as AddressInfo).port, close: () => app.close() };
}

export async function listenForSockets(server: Server, wanted: number, pages: readonly string[]): Promise<Listener> {
  const listener = new WebSocketServer({
    host: HOST,
    port: wanted,
    maxPayload: LARGEST_MESSAGE,
    verifyClient: ({ req }: { req: IncomingMessage }) => isOwnPage(req.headers.origin, pages),
  });
  listener.on('connection', (socket) => {
    const session = server.accept({ send: (message) => socket.send(message), close: () => socket.terminate() });
    socket.on('message', (data, isBinary) => session.received(isBinary ? data : String(data)));
    socket.on('close', session.closed);
    // An "error" event without a listener would be thrown and could end the process.
    socket.on('error', () => socket.terminate());
  });
  // The address is known only after this event. If the port is taken, the wait rejects instead.
  await once(listener, 'listening');
  const { port } = listener.address() as AddressInfo;
  const close = () =>
    new Promise<void>((resolve) => {
      // Closing the listener does not disconnect its clients, and the promise would wait for them
      // to leave.
      for (const socket of listener.clients) socket.terminate();
      listener.close(() => resolve());
    });
  return { url: `ws://${HOST}:${port}`, port, close };
}
