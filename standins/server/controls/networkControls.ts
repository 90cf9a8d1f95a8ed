import type { MsgId, Replies } from '@/model/wire/ludo';
import type { ApiPath } from '@/net/api/Api';
import type { ReplyId } from '@/net/proto/messages';
import { Failure } from '../core/Refusal';
import { jsonResponse } from '../core/Router';
import type { Server } from '../core/Server';

/** What goes wrong with a path. With only `delayMs`, the true answer comes late. */
export interface PathFault {
  delayMs?: number;
  /** Answers with this envelope. */
  code?: number;
  message?: string;
  data?: unknown;
  /** Answers with this HTTP status. */
  status?: number;
  /** Cuts the connection, or never answers. */
  network?: 'cut' | 'stall';
  /** For this many requests; otherwise until `restore`. */
  times?: number;
}

export type Push = { [Id in ReplyId]: [cmd: Id, record: Replies[Id]] }[ReplyId];

const REMEMBERED = 5000;
const EVERYONE = '*';

function remember<T>(log: T[], entry: T): void {
  if (log.push(entry) > REMEMBERED) log.shift();
}

/** Controls over what crosses the wire, and a record of it. */
export function networkControls(server: Server) {
  const { api, accounts, sockets } = server;
  const faults = new Map<string, PathFault>();
  const silenced = new Set<string | undefined>();
  const requests: { path: string; body: unknown; userId?: string; time: number }[] = [];
  const messages: { cmd: number; record: object; userId?: string; time: number }[] = [];

  api.asked.on((path, body, userId) => remember(requests, { path, body, userId, time: server.now() }));
  sockets.heard.on((cmd, record, userId) => remember(messages, { cmd, record, userId, time: server.now() }));
  sockets.isSilenced = (userId) => silenced.has(EVERYONE) || silenced.has(userId);

  server.intercept = (path, answer, respond) => {
    const key = faults.has(path) ? path : EVERYONE;
    const fault = faults.get(key) ?? {};
    if (fault.times !== undefined && --fault.times <= 0) faults.delete(key);
    const { delayMs, code, message, data, status, network } = fault;
    const finish = () => {
      if (network === 'cut') respond();
      else respond(code || status ? jsonResponse({ code: code ?? Failure.Fault, message, data }, status) : answer());
    };
    if (network === 'stall') return;
    if (delayMs) server.after(delayMs, finish);
    else finish();
  };

  return {
    /** "*" stands for every path. */
    failPath(path: ApiPath | '*' | `/${string}`, fault: PathFault = { code: Failure.Fault, message: 'Server error' }) {
      faults.set(path, { ...fault });
    },
    /** Ends every fault and silence. */
    restore() {
      faults.clear();
      silenced.clear();
    },
    push(userId: string, ...[cmd, record]: Push) {
      sockets.push(accounts.get(userId), cmd, record);
    },
    /** Sends bytes, or a text frame, just as they are. */
    pushRaw(userId: string, message: number[] | string) {
      const raw = typeof message === 'string' ? message : Uint8Array.from(message);
      for (const peer of sockets.peersOf(accounts.get(userId))) peer.send(raw);
    },
    /** One player's socket, or everyone's. */
    dropSocket(userId?: string) {
      sockets.drop(userId === undefined ? undefined : accounts.get(userId));
    },
    /** The socket stays open and nothing passes, until `restore`. */
    silence(userId = EVERYONE) {
      silenced.add(userId);
    },
    onlineUsers: () => sockets.everyoneOnline().map(({ userId }) => userId),
    /** The HTTP requests so far, oldest first. */
    requests: (path?: ApiPath) => requests.filter((request) => !path || request.path === path),
    /** The socket messages received so far, oldest first. */
    messages: (cmd?: MsgId) => messages.filter((message) => cmd === undefined || message.cmd === cmd),
    /** Serves text, or bytes, at a path. */
    putFile(path: string, content: string | number[]) {
      api.files.set(path, typeof content === 'string' ? content : Uint8Array.from(content));
    },
  };
}
