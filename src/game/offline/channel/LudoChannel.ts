/*
 * Carries typed messages between the offline client, its server and the screens over three shared
 * emitters. Requests and notifications are wrapped in an envelope, logged and emitted under their
 * own name, whereas UI events are emitted directly and bypass both steps.
 */
import { Emitter } from '@/engine/Emitter';
import type { Notifications, Requests, UIEvents } from './EventDefine';
import { LudoLogger } from './LudoLogger';

export const SUCCESS = 0;

export interface MessageReq<Name extends keyof Requests> {
  rid: Name;
  type: 'req';
  seq: number;
  data: Requests[Name];
}

export interface MessageRsp<Name extends keyof Notifications> {
  rid: Name;
  type: 'resp';
  result: number;
  data: Notifications[Name];
}

/**
 * One counter serves all requests, whatever their name; it is raised before use, so the first
 * request gets 1.
 */
let lastSeq = 0;

export function GetRequest<Name extends keyof Requests>(rid: Name, data: Requests[Name]): MessageReq<Name> {
  return { rid, type: 'req', seq: ++lastSeq, data };
}

export function GetResponse<Name extends keyof Notifications>(
  rid: Name,
  result: number,
  data: Notifications[Name],
): MessageRsp<Name> {
  // A response has no seq, so a listener can tell it only by its name.
  return { rid, type: 'resp', result, data };
}

/** Logs a response, and says whether it is an error. */
export function respSelfCheck({ rid, result, data }: MessageRsp<keyof Notifications>): boolean {
  if (result === SUCCESS) LudoLogger.client.debug('收到响应:', rid, data);
  else LudoLogger.client.error('响应错误:', rid, result);
  // True means failure, so a caller should stop when it gets true.
  return result !== SUCCESS;
}

type RequestEvents = { [Name in keyof Requests]: [MessageReq<Name>] };
type ResponseEvents = { [Name in keyof Notifications]: [MessageRsp<Name>] };

/** The in-process wire between the offline screens, their controller and the local server. It delivers at once. */
export class LudoChannel {
  static readonly ui = new Emitter<UIEvents>();
  static readonly s2c = new Emitter<ResponseEvents>();
  static readonly c2s = new Emitter<RequestEvents>();

  static request<Name extends keyof Requests>(name: Name, data: Requests[Name]): void {
    LudoLogger.client.debug('发送请求', name, data);
    // The cast is needed because TypeScript cannot match the tuple to the event while Name is
    // still generic.
    LudoChannel.c2s.emit(name, ...([GetRequest(name, data)] as RequestEvents[Name]));
  }

  static notify<Name extends keyof Notifications>(name: Name, result: number, data: Notifications[Name]): void {
    LudoLogger.server.debug('下发响应', name, data);
    LudoChannel.s2c.emit(name, ...([GetResponse(name, result, data)] as ResponseEvents[Name]));
  }
}
