import { type ErrCode, type LoginReq, MsgId, type Replies, type Requests } from '@/model/wire/ludo';
import { readFrame, writeFrame } from '@/net/proto/frame';
import { messageName, type ReplyId, type RequestId } from '@/net/proto/messages';
import { decodeRecord, encodeRecord } from '@/net/proto/records';
import type { Account, Accounts } from './Accounts';
import { worded } from './Refusal';
import { Signal } from './Signal';

/** The client's end of a socket, as a transport presents it. */
export interface Peer {
  send(message: Uint8Array | string): void;
  close(): void;
}

export const SUCCESS = { respCode: { errCode: 'SUCC' } } as const;
/** A refusal, which the client shows as a toast. */
export const failure = ({ language }: Pick<Account, 'language'>, english: string, errCode: ErrCode = 'FAIL') => ({
  respCode: { errCode, msg: worded(english, language) },
});

function frameOf<Id extends ReplyId>(cmd: Id, record: Replies[Id], id = 0): Uint8Array {
  return writeFrame({ cmd, id, data: encodeRecord(`${messageName(cmd)}Resp`, record) });
}

/** The game sockets: who is on which, what they send and what is pushed to them. */
export class Sockets {
  /** After every socket login. */
  readonly online = new Signal<[account: Account]>();
  /** When a player's last socket has closed. */
  readonly offline = new Signal<[account: Account]>();
  readonly heard = new Signal<[cmd: number, record: object, userId: string | undefined]>();
  /** While set, nothing passes in either direction for the sockets it holds for. */
  isSilenced: (userId: string | undefined) => boolean = () => false;
  private readonly peers = new Map<Peer, Account | undefined>();
  private readonly handlers = new Map<number, Signal<[Account, object]>>();
  /** The socket whose message is being handled. */
  private speaker: Peer | undefined;

  constructor(private readonly accounts: Accounts) {
    accounts.signedOut.on((account) => this.signOut(account));
  }

  /** Hears a message from logged-in players. Trust the account, never an id inside the record. */
  on<Id extends RequestId>(cmd: Id, handle: (account: Account, record: Requests[Id]) => void): void {
    const signal = this.handlers.get(cmd) ?? new Signal();
    this.handlers.set(cmd, signal);
    signal.on((account, record) => handle(account, record as Requests[Id]));
  }

  hears(cmd: number): boolean {
    return cmd === MsgId.HeartBeat || cmd === MsgId.Login || this.handlers.has(cmd);
  }

  /** Reaches those who are online; the others miss it. */
  push<Id extends ReplyId>(to: Account | readonly Account[], cmd: Id, record: Replies[Id]): void {
    const peers = [to].flat().flatMap((account) => this.peersOf(account));
    if (peers.length === 0) return;
    const frame = frameOf(cmd, record);
    for (const peer of peers) this.send(peer, frame);
  }

  /** Reaches the player's other windows: not the one whose message is being handled. */
  pushElsewhere<Id extends ReplyId>(account: Account, cmd: Id, record: Replies[Id]): void {
    const frame = frameOf(cmd, record);
    for (const peer of this.peersOf(account)) if (peer !== this.speaker) this.send(peer, frame);
  }

  isOnline(account: Account): boolean {
    return this.peersOf(account).length > 0;
  }

  everyoneOnline(): Account[] {
    return [...new Set(this.peers.values())].filter((account) => account !== undefined);
  }

  /** One player's sockets, or all there are. */
  peersOf(account?: Account): Peer[] {
    return [...this.peers].flatMap(([peer, owner]) => (!account || owner === account ? [peer] : []));
  }

  drop(account?: Account): void {
    for (const peer of this.peersOf(account)) {
      this.closed(peer);
      peer.close();
    }
  }

  /** The sockets stay open, for whoever logs in on them next. */
  private signOut(account: Account): void {
    const peers = this.peersOf(account);
    for (const peer of peers) this.peers.set(peer, undefined);
    if (peers.length > 0) this.offline.emit(account);
  }

  opened(peer: Peer): void {
    this.peers.set(peer, undefined);
  }

  closed(peer: Peer): void {
    const account = this.peers.get(peer);
    this.peers.delete(peer);
    if (account && !this.isOnline(account)) this.offline.emit(account);
  }

  received(peer: Peer, message: unknown): void {
    const frame = readFrame(message);
    const record = frame && decodeRecord(`${messageName(frame.cmd)}Req`, frame.data);
    const account = this.peers.get(peer);
    if (!frame || !record || !this.peers.has(peer) || this.isSilenced(account?.userId)) return;
    this.heard.emit(frame.cmd, record, account?.userId);
    if (frame.cmd === MsgId.HeartBeat) this.send(peer, frameOf(MsgId.HeartBeat, {}, -frame.id));
    else if (frame.cmd === MsgId.Login) this.login(peer, record);
    else if (account) {
      this.speaker = peer;
      this.handlers.get(frame.cmd)?.emit(account, record);
      this.speaker = undefined;
    }
  }

  /** The login carries no token, so it is good only for a user who holds one. */
  private login(peer: Peer, { userId }: LoginReq): void {
    if (this.isSilenced(userId)) return;
    const found = this.accounts.find(userId);
    const account = found && this.accounts.isSignedIn(found) ? found : undefined;
    if (this.peers.get(peer) !== account) this.closed(peer);
    this.peers.set(peer, account);
    this.send(peer, frameOf(MsgId.Login, account ? SUCCESS : failure({}, 'Please sign in again.')));
    if (account) this.online.emit(account);
  }

  private send(peer: Peer, frame: Uint8Array): void {
    if (!this.isSilenced(this.peers.get(peer)?.userId)) peer.send(frame);
  }
}
