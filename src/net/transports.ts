import { fetchTransport, type HttpTransport } from './http/httpTransport';
import { type SocketTransport, webSocketTransport } from './socket/socketTransport';

/** How bytes leave the client. Tests put a scripted or an in-process server here. */
export const transports: { http: HttpTransport; socket: SocketTransport } = {
  http: fetchTransport,
  socket: webSocketTransport,
};
