import { transports } from '../transports';
import type { SocketClose, SocketLink } from './socketTransport';

export type SocketAddress = { url: string } | { protocol: string; ip: string; port: number | string };

/** The close code of a connection that ended without a closing handshake. */
const ABNORMAL_CLOSURE = 1006;
/** That of one that was closed without any. */
const NO_CODE = 1005;

/** One socket at a time, over whichever transport is in place. */
export class WebSock {
  onConnected?: () => void;
  onMessage?: (data: Uint8Array | string) => void;
  onError?: (error: unknown) => void;
  onClosed?: (event: SocketClose) => void;

  private link?: SocketLink;
  private phase: 'idle' | 'connecting' | 'open' = 'idle';
  private attempts = 0;

  /** False when the previous attempt is still under way. */
  connect(address: SocketAddress): boolean {
    if (this.phase === 'connecting') {
      console.log('websocket connecting, wait for a moment...');
      return false;
    }
    this.phase = 'connecting';
    this.open('url' in address ? address.url : `${address.protocol}://${address.ip}:${address.port}`);
    return true;
  }

  /** 1 when the socket took the data, -1 when it is not open. */
  send(data: Uint8Array | string): 1 | -1 {
    if (this.phase !== 'open') return -1;
    this.link?.send(data);
    return 1;
  }

  /** Nothing more is heard of the link: on a dead line its own close event can take a minute, and reach the next player. */
  close(code?: number, reason = ''): void {
    const { link } = this;
    if (!link) return;
    this.attempts++;
    this.phase = 'idle';
    this.link = undefined;
    // A browser takes a reason only with a code.
    if (code === undefined) link.close();
    else link.close(code, reason);
    queueMicrotask(() => this.onClosed?.({ code: code ?? NO_CODE, reason }));
  }

  private open(url: string): void {
    const attempt = ++this.attempts;
    // The last words of a socket that was replaced must not be taken for its successor's.
    const whileCurrent =
      <Args extends unknown[]>(handler: (...args: Args) => void) =>
      (...args: Args) => {
        if (attempt === this.attempts) handler(...args);
      };
    const events = {
      open: whileCurrent(() => {
        this.phase = 'open';
        this.onConnected?.();
      }),
      message: whileCurrent((data: Uint8Array | string) => this.onMessage?.(data)),
      error: whileCurrent((error: unknown) => this.onError?.(error)),
      close: whileCurrent((event: SocketClose) => {
        this.phase = 'idle';
        this.link = undefined;
        this.onClosed?.(event);
      }),
    };
    try {
      this.link = transports.socket(url, events);
    } catch (error) {
      // A browser refuses some addresses on the spot; that too must end in a close.
      this.link = undefined;
      events.error(error);
      queueMicrotask(() => events.close({ code: ABNORMAL_CLOSURE, reason: 'refused' }));
    }
  }
}
