import { setting } from '@/framework/settings';
import { ChannelKey, EnvironmentType, PayChannel, PlayerPosition } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import type { Order } from '@/net/api/shop';
import { netConfig } from '@/net/netConfig';

const STORE_CHANNELS = new Map<string, PayChannel>([
  [ChannelKey.Google, PayChannel.Google],
  [ChannelKey.Apple, PayChannel.Apple],
  [ChannelKey.Wap, PayChannel.PaymentMax],
  [ChannelKey.Pellicor, PayChannel.PaymentMax],
]);

/** Against a developer's server every channel pays on the web page. */
export function paysInSandbox(): boolean {
  return netConfig.environment === EnvironmentType.local || netConfig.environment === EnvironmentType.debug;
}

/** How a distribution channel takes money. Nothing for a channel that sells nothing. */
export function payRoadOf(channel: string): PayChannel | undefined {
  return paysInSandbox() ? PayChannel.PaymentMax : STORE_CHANNELS.get(channel);
}

export function simulateChannelSelection(channel: string): PayChannel {
  return payRoadOf(channel) ?? PayChannel.PaymentMax;
}

/** The order for a product, with where the player stood and which screen sold it. */
export function orderFor(productId: string, channel: string): Order {
  const { curPlayerPosition: position, entranceId } = ModelLocator;
  const atTable = position === PlayerPosition.Gaming || position === PlayerPosition.Room;
  return {
    payChannel: String(simulateChannelSelection(channel)),
    payType: 'CARD',
    payedBackUrl: setting('PAYED_BACK_URL', 'https://ludo.example/'),
    productId,
    region: ModelLocator.countryCode,
    userId: ModelLocator.user.userId,
    sourceLocation: atTable ? `${position}-${entranceId}` : position,
    sourcePage: ModelLocator.curProductView,
  };
}
