/*
 * Carries requests and socket messages between client and server as callbacks on a shared clock.
 * Both directions and both transports pass through one queue, which adds the latency and keeps the
 * order. Whether the network is reachable is looked up when something arrives, so an outage also
 * catches what was sent before it.
 */
import type { ClockSource } from '@/engine/clock';
import type { HttpTransport } from '@/net/http/httpTransport';
import type { SocketTransport } from '@/net/socket/socketTransport';
import type { Server } from '../core/Server';

const CLOSED = { code: 1000, reason: '' };
const LOST = { code: 1006, reason: '' };

/** The client's two transports, wired straight to a server. Everything travels on the clock, with no I/O. */
export class InProcessNetwork {
  /** Each way. */
  latencyMs = 0;
  private reachable = true;
  private lastArrival = 0;

  constructor(
    private readonly server: Server,
    private readonly clock: ClockSource,
  ) {}

  /** Taking the network down also loses every open socket, and whatever is on its way. */
  setReachable(reachable: boolean): void {
    this.reachable = reachable;
    if (!reachable) this.server.sockets.drop();
  }

  readonly http: HttpTransport = ({ method, url, headers, body, signal }) =>
    new Promise((resolve, reject) => {
      const cut = () => reject(new Error('The connection failed'));
      // An abort rejects at once, without the latency. The request still reaches the server, and
      // its late response has no effect on a settled promise.
      signal.addEventListener('abort', () => reject(signal.reason));
      const { pathname, search } = new URL(url);
      const request = { method, url: pathname + search, headers: Object.fromEntries(new Headers(headers)), body };
      this.carry(() => {
        if (!this.reachable) return cut();
        this.server.serve(request, (response) =>
          this.carry(() => (response && this.reachable ? resolve(response) : cut())),
        );
      });
    });

  readonly socket: SocketTransport = (_url, events) => {
    let session: ReturnType<Server['accept']> | undefined;
    let listening = true;
    let ended = false;
    const end = (event: typeof CLOSED) => {
      // A close by the client and a loss of the network can both be on their way; the first to
      // arrive decides the event.
      if (ended) return;
      ended = true;
      listening = false;
      session?.closed();
      events.close(event);
    };
    this.carry(() => {
      if (!listening) return;
      if (!this.reachable) return end(LOST);
      session = this.server.accept({
        send: (message) => this.carry(() => listening && this.reachable && events.message(message)),
        close: () => this.carry(() => end(LOST)),
      });
      events.open();
    });
    return {
      send: (message) => this.carry(() => session?.received(message)),
      close: () => {
        // Messages stop at once, but the close event takes the usual latency.
        listening = false;
        this.carry(() => end(CLOSED));
      },
    };
  };

  /** Nothing overtakes, even when the latency falls. */
  private carry(arrive: () => void): void {
    const now = this.clock.uptime();
    // With 100 ms of latency, a message sent at 0 is due at 100. If the latency then falls to 10,
    // one sent at 50 also waits until 100, and not 60.
    this.lastArrival = Math.max(this.lastArrival, now + this.latencyMs);
    this.clock.after(this.lastArrival - now, arrive);
  }
}
