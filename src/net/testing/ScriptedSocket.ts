import { MsgId, type Replies, type Requests } from '@/model/wire/ludo';
import { readFrame, writeFrame } from '../proto/frame';
import { messageName, type ReplyId, type RequestId } from '../proto/messages';
import { decodeRecord, encodeRecord } from '../proto/records';
import type { SocketEvents, SocketTransport } from '../socket/socketTransport';

export interface SeenFrame {
  cmd: number;
  id: number;
  record: object | undefined;
}

/** The far end of the game socket, driven by a test. Everything passes through the real codec. */
export class ScriptedSocket {
  /** The address of every connection attempt. */
  readonly attempts: string[] = [];
  readonly frames: SeenFrame[] = [];
  answersHeartbeats = true;
  private events?: SocketEvents;

  readonly transport: SocketTransport = (url, events) => {
    this.attempts.push(url);
    this.events = events;
    return {
      send: (data) => this.receive(data),
      close: (code = 1005, reason = '') => queueMicrotask(() => this.events === events && this.drop(code, reason)),
    };
  };

  /** Lets the current attempt succeed. */
  accept(): void {
    this.events?.open();
  }

  /** Ends the current connection or attempt. */
  drop(code = 1006, reason = ''): void {
    const { events } = this;
    this.events = undefined;
    events?.close({ code, reason });
  }

  /** The client's dispatcher handles it in a later frame. */
  push<Id extends ReplyId>(cmd: Id, record: Replies[Id], requestId = 0): void {
    this.pushRaw(writeFrame({ cmd, id: -requestId, data: encodeRecord(`${messageName(cmd)}Resp`, record) }));
  }

  pushRaw(data: Uint8Array | string): void {
    this.events?.message(data);
  }

  /** What the client has sent under one message id, oldest first. */
  sent<Id extends RequestId>(cmd: Id): Requests[Id][] {
    return this.frames.filter((frame) => frame.cmd === cmd).map(({ record }) => record as Requests[Id]);
  }

  private receive(data: Uint8Array | string): void {
    const frame = readFrame(data);
    if (!frame) throw new Error('The client sent something that is not a frame');
    const { cmd, id } = frame;
    this.frames.push({ cmd, id, record: decodeRecord(`${messageName(cmd)}Req`, frame.data) });
    if (cmd === MsgId.HeartBeat && this.answersHeartbeats) queueMicrotask(() => this.push(MsgId.HeartBeat, {}, id));
  }
}
