import type { NetMessage, NetRequest } from '../proto/IProtocolHelper';

export enum NetNodeState {
  Closed = 0,
  Connecting = 1,
  /** Open, and waiting for the node's check hook. */
  Checking = 2,
  Working = 3,
}

/** The kinds of report that a node gives its tips object. */
export enum NetTipsType {
  Connecting = 0,
  ReConnecting = 1,
  Requesting = 2,
  Disconnecting = 3,
}

/** Hears each phase of a connection begin (true) and end (false). */
export interface INetworkTips {
  connectTips(begun: boolean): void;
  reconnectTips(begun: boolean): void;
  requestTips(begun: boolean): void;
  disconnectTips(begun: boolean): void;
}

export type NetCallback = (message: NetMessage) => void;

export interface CallbackObject {
  target?: unknown;
  callback: NetCallback;
}

export type CallbackRunner = (receiver: CallbackObject, message: NetMessage) => void;

export interface RequestObject extends NetRequest {
  callback?: CallbackObject;
}

export interface ListenerEntry {
  cmd: number;
  respName: string;
  callback: CallbackObject;
}

export interface NetConnectOptions {
  url: string;
  /** 0: off. Above 0: that many attempts. Below 0: without limit. */
  autoReconnect?: number;
}

export type WebSocketReturn<Reply = object> = { isSucc: true; res: Reply } | { isSucc: false; err: number };
