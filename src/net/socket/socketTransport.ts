export interface SocketClose {
  code: number;
  reason: string;
}

export interface SocketEvents {
  open(): void;
  /** One whole message. The game speaks bytes; text is passed on so that it can be refused. */
  message(data: Uint8Array | string): void;
  error(error: unknown): void;
  /** Comes once, last, whether or not the socket ever opened. */
  close(event: SocketClose): void;
}

export interface SocketLink {
  send(data: Uint8Array | string): void;
  close(code?: number, reason?: string): void;
}

/** Starts one connection. Its events come later, never inside this call. */
export type SocketTransport = (url: string, events: SocketEvents) => SocketLink;

export const webSocketTransport: SocketTransport = (url, events) => {
  const socket = new WebSocket(url);
  socket.binaryType = 'arraybuffer';
  socket.onopen = () => events.open();
  socket.onmessage = ({ data }) => events.message(data instanceof ArrayBuffer ? new Uint8Array(data) : String(data));
  socket.onerror = (event) => events.error(event);
  socket.onclose = ({ code, reason }) => events.close({ code, reason });
  return {
    send: (data) => socket.send(typeof data === 'string' ? data : new Uint8Array(data)),
    close: (code, reason) => socket.close(code, reason),
  };
};
