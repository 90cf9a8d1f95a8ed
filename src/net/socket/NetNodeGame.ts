/*
 * Ties the general node to the game channel's socket, protocol and tips, and gives callers two
 * ways to talk: requests that resolve a promise, and listeners by message id. A request's callback
 * closes over the promise's resolve, and the base class is given both together as one object.
 * Listeners reach the base class inside a logging wrapper, and removal looks up that same wrapper,
 * because the base class knows the wrapper and not the handler.
 */
import { MsgId, type Replies } from '@/model/wire/ludo';
import { NetErrorCode, type NetMessage } from '../proto/IProtocolHelper';
import type { ReplyId } from '../proto/messages';
import { GameProtocol } from './GameProtocol';
import { logMessage } from './messageLog';
import { NetGameTips } from './NetGameTips';
import { NetNode } from './NetNode';
import type { NetCallback, RequestObject, WebSocketReturn } from './netTypes';
import { WebSock } from './WebSock';

export const HeartBeatInterval = 3000;
export const ReceiveTimeout = 60_000;
export const ReconnectInterval = 3000;

/** A received message, with the record that its id carries. */
export interface GameMessage<Id extends ReplyId = ReplyId> {
  cmd: Id;
  resp: Replies[Id];
}

type Handler<Id extends ReplyId> = (message: GameMessage<Id>) => void;

/** The game channel's connection. */
export class NetNodeGame extends NetNode {
  /** One logging wrapper for each handler, so that a handler is known again when it is added twice or removed. */
  private readonly wrappers = new WeakMap<object, NetCallback>();

  override init(): void {
    this.heartbeatInterval = HeartBeatInterval;
    this.receiveTimeout = ReceiveTimeout;
    this.reconnectInterval = ReconnectInterval;
    super.init(new WebSock(), new GameProtocol(), new NetGameTips());
  }

  makeRequest(
    resolve: (result: WebSocketReturn) => void,
    cmd: number,
    reqName: string,
    respName: string,
    params?: object,
    expectReply = false,
  ): RequestObject {
    // A failure resolves the promise too, with isSucc false and the code in err, so callers must
    // test isSucc and not rely on a catch. A success that carries no record gives an empty object.
    const callback = ({ code, resp = {} }: NetMessage) =>
      resolve(code === NetErrorCode.Success ? { isSucc: true, res: resp } : { isSucc: false, err: code });
    return { id: expectReply ? 1 : 0, cmd, reqName, respName, params, callback: { target: this, callback } };
  }

  /** Settles only when a reply comes, so never unless `expectReply` is set. */
  req(cmd: number, reqName: string, respName: string, params?: object, expectReply = false): Promise<WebSocketReturn> {
    return new Promise((resolve) =>
      this.request(this.makeRequest(resolve, cmd, reqName, respName, params, expectReply)),
    );
  }

  /** Asks for no reply, so it never settles. */
  reqUnique(cmd: number, reqName: string, respName: string, params?: object): Promise<WebSocketReturn> {
    return new Promise((resolve) => this.requestUnique(this.makeRequest(resolve, cmd, reqName, respName, params)));
  }

  on<Id extends ReplyId>(cmd: Id, respName: string, handler: Handler<Id>, target?: unknown): void {
    const callback = this.wrappers.get(handler) ?? logging(handler);
    this.wrappers.set(handler, callback);
    this.addResponeHandler({ cmd, respName, callback: { target, callback } });
  }

  off<Id extends ReplyId>(cmd: Id, handler: Handler<Id>, target?: unknown): void {
    const callback = this.wrappers.get(handler);
    // A handler that was never added has no wrapper, and the call does nothing. The wrapper stays
    // in the map, since the same handler may still be registered under another cmd or target.
    if (callback) this.removeResponeHandler(cmd, callback, target);
  }
}

/**
 * Returns a plain function and not an arrow, so that the `this` it is called with reaches the
 * handler.
 */
function logging<Id extends ReplyId>(handler: Handler<Id>): NetCallback {
  return function (this: unknown, message) {
    // Heartbeats still reach their handler; they are only kept out of the log.
    if (message.cmd !== MsgId.HeartBeat) logMessage('received', message.cmd, message.resp);
    handler.call(this, message as NetMessage & GameMessage<Id>);
  };
}
