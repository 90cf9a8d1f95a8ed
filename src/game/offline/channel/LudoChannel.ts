import type { Notifications, Requests, UIEvents } from './EventDefine';
import { LudoLogger } from './LudoLogger';
import { GetRequest, GetResponse, type MessageReq, type MessageRsp } from './LudoMessage';

interface Subscription<Args extends unknown[]> {
  handler: (...args: Args) => void;
  owner: unknown;
}

/** Named events, delivered before `emit` returns. Subscribing twice counts once. */
class Target<Events extends Record<keyof Events, unknown[]>> {
  private readonly subscriptions: { [Name in keyof Events]?: Subscription<Events[Name]>[] } = {};

  on<Name extends keyof Events>(name: Name, handler: (...args: Events[Name]) => void, owner?: unknown): void {
    const list = this.subscriptions[name] ?? [];
    if (list.some((other) => other.handler === handler && other.owner === owner)) return;
    this.subscriptions[name] = [...list, { handler, owner }];
  }

  off<Name extends keyof Events>(name: Name, handler: (...args: Events[Name]) => void, owner?: unknown): void {
    this.subscriptions[name] = this.subscriptions[name]?.filter(
      (other) => other.handler !== handler || other.owner !== owner,
    );
  }

  emit<Name extends keyof Events>(name: Name, ...args: Events[Name]): void {
    for (const { handler, owner } of this.subscriptions[name] ?? []) handler.apply(owner, args);
  }
}

type RequestEvents = { [Name in keyof Requests]: [MessageReq<Name>] };
type ResponseEvents = { [Name in keyof Notifications]: [MessageRsp<Name>] };

/** The in-process wire between the offline screens, their controller and the local server. */
export class LudoChannel {
  static readonly ui = new Target<UIEvents>();
  static readonly s2c = new Target<ResponseEvents>();
  static readonly c2s = new Target<RequestEvents>();

  static request<Name extends keyof Requests>(name: Name, data: Requests[Name]): void {
    LudoLogger.client.debug('发送请求', name, data);
    LudoChannel.c2s.emit(name, ...([GetRequest(name, data)] as RequestEvents[Name]));
  }

  static notify<Name extends keyof Notifications>(name: Name, result: number, data: Notifications[Name]): void {
    LudoLogger.server.debug('下发响应', name, data);
    LudoChannel.s2c.emit(name, ...([GetResponse(name, result, data)] as ResponseEvents[Name]));
  }
}
