/*
 * Builds the envelopes that carry requests and responses between the two ends of an offline match.
 * The message name in rid fixes the type of data, so a mismatch fails to compile.
 */
import type { Notifications, Requests } from './EventDefine';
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
 * Shared by all requests, so seq keeps rising from match to match. The increment comes before the
 * read: the first request carries 1.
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
  return { rid, type: 'resp', result, data };
}

/** Logs a response, and says whether it is an error. */
export function respSelfCheck({ rid, result, data }: MessageRsp<keyof Notifications>): boolean {
  if (result === SUCCESS) LudoLogger.client.debug('收到响应:', rid, data);
  else LudoLogger.client.error('响应错误:', rid, result);
  return result !== SUCCESS;
}
