/*
 * Lets a test act as a client inside the server's own process: requests go through `serve`, socket
 * messages through `accept`, both in their encoded form. Replies on the socket are decoded and
 * gathered in `inbox`, which `received` and `last` read. `testServer` builds the server with a
 * manual clock, and its `join` supplies the credentials before it connects, since the login sends
 * the user id.
 */
import { onTestFinished } from 'vitest';
import { onFault } from '@/engine/report';
import { ManualClock } from '@/engine/testing/ManualClock';
import { MsgId, type Replies, type Requests } from '@/model/wire/ludo';
import { ApiCode, type ApiEnvelope, type ApiPath, callTo, type ReplyOf, type RequestOf } from '@/net/api/Api';
import { readFrame, writeFrame } from '@/net/proto/frame';
import { messageName, type ReplyId, type RequestId } from '@/net/proto/messages';
import { decodeRecord, encodeRecord } from '@/net/proto/records';
import type { AccountChanges } from '../controls/accountControls';
import type { Server, ServerOptions } from '../core/Server';
import { createStandIn } from '../createStandIn';

/** A bare client for the server's own tests. It speaks the real wire format, and is answered at once. */
export class TestPlayer {
  userId = '';
  token = '';
  language = 'en';
  /**
   * Grows until a test replaces it, so counts cover everything since then, across reconnections
   * too.
   */
  inbox: { cmd: number; id: number; record: object }[] = [];
  private session: ReturnType<Server['accept']> | undefined;

  constructor(
    private readonly server: Server,
    private readonly device = 'phone',
  ) {}

  get account() {
    return this.server.accounts.get(this.userId);
  }

  /** The whole envelope, for any body at all. */
  ask<P extends ApiPath>(path: P, body: object = {}): ApiEnvelope<ReplyOf<P>> {
    const { method } = callTo(path);
    // In a query every value becomes text, so a handler of a GET route sees strings.
    const query = method === 'GET' ? `?${new URLSearchParams(Object.entries(body))}` : '';
    const headers = { 'x-token': this.token, 'x-device-idfa': this.device, 'x-language': this.language };
    let answer = '';
    // The callback has to run before `serve` returns; otherwise `answer` is still empty and
    // parsing it throws.
    this.server.serve({ method, url: path + query, headers, body: JSON.stringify(body) }, (response) => {
      answer = String(response?.body);
    });
    return JSON.parse(answer);
  }

  /** The data of a reply that must be a success. */
  call<P extends ApiPath>(path: P, body?: Partial<RequestOf<P>>): ReplyOf<P> {
    const { code, message, data } = this.ask(path, body);
    if (code !== ApiCode.Success) throw new Error(`${path} answered ${code}: ${message}`);
    return data as ReplyOf<P>;
  }

  connect(): this {
    // Assigned before the login is sent, because `sendRaw` silently drops messages while there is
    // no session.
    this.session = this.server.accept({ send: (message) => this.receive(message), close: () => {} });
    this.send(MsgId.Login, { userId: this.userId });
    return this;
  }

  disconnect(): void {
    this.session?.closed();
  }

  send<Id extends RequestId>(cmd: Id, record: Requests[Id], id = 0): void {
    this.sendRaw(writeFrame({ cmd, id, data: encodeRecord(`${messageName(cmd)}Req`, record) }));
  }

  /**
   * Takes anything at all, so a test can also send a frame that is malformed.
   */
  sendRaw(message: unknown): void {
    this.session?.received(message);
  }

  received<Id extends ReplyId>(cmd: Id): Replies[Id][] {
    return this.inbox.flatMap((message) => (message.cmd === cmd ? [message.record as Replies[Id]] : []));
  }

  last<Id extends ReplyId>(cmd: Id): Replies[Id] | undefined {
    return this.inbox.findLast((message) => message.cmd === cmd)?.record as Replies[Id] | undefined;
  }

  private receive(message: unknown): void {
    const frame = readFrame(message);
    const record = frame && decodeRecord(`${messageName(frame.cmd)}Resp`, frame.data);
    if (!frame || !record) throw new Error('The server sent a malformed frame');
    this.inbox.push({ cmd: frame.cmd, id: frame.id, record });
  }
}

/** A stand-in on a manual clock for one test, which fails if any handler throws. */
export function testServer(options: ServerOptions = {}) {
  // The clock is also spread in after the options below, so it replaces one that a caller passes.
  const clock = new ManualClock();
  const standIn = createStandIn({ ...options, clock });
  const faults: unknown[] = [];
  const stopListening = onFault((_kind, detail) => faults.push(detail));
  // The cleanup comes before the throw, or a fault would leave the listener and the server behind.
  // Only the first fault is reported.
  onTestFinished(() => {
    stopListening();
    standIn.close();
    if (faults.length > 0) throw faults[0];
  });

  /** A signed-in player with an open socket. */
  function join(name = 'ana', changes: AccountChanges = {}): TestPlayer {
    const credentials = standIn.controls.createAccount(name, { nickname: name, ...changes });
    // Each player's name doubles as the device id, so players who join under different names have
    // different devices.
    return Object.assign(new TestPlayer(standIn.server, name), credentials).connect();
  }

  return { ...standIn, clock, join };
}
