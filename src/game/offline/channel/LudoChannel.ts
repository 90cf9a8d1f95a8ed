import { Emitter } from '@/engine/Emitter';
import type { Notifications, Requests, UIEvents } from './EventDefine';
import { LudoLogger } from './LudoLogger';
import { GetRequest, GetResponse, type MessageReq, type MessageRsp } from './LudoMessage';

type RequestEvents = { [Name in keyof Requests]: [MessageReq<Name>] };
type ResponseEvents = { [Name in keyof Notifications]: [MessageRsp<Name>] };

/** The in-process wire between the offline screens, their controller and the local server. It delivers at once. */
export class LudoChannel {
  static readonly ui = new Emitter<UIEvents>();
  static readonly s2c = new Emitter<ResponseEvents>();
  static readonly c2s = new Emitter<RequestEvents>();

  static request<Name extends keyof Requests>(name: Name, data: Requests[Name]): void {
    LudoLogger.client.debug('发送请求', name, data);
    LudoChannel.c2s.emit(name, ...([GetRequest(name, data)] as RequestEvents[Name]));
  }

  static notify<Name extends keyof Notifications>(name: Name, result: number, data: Notifications[Name]): void {
    LudoLogger.server.debug('下发响应', name, data);
    LudoChannel.s2c.emit(name, ...([GetResponse(name, result, data)] as ResponseEvents[Name]));
  }
}
