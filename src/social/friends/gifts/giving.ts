import { say } from '@/framework/language/say';
import { Apps } from '@/model/Apps';
import { Money } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { Monetary } from '@/model/Monetary';
import { Notices } from '@/model/Notices';
import type { Id } from '@/net/api/common';
import type { GiftConfigItem, GiftOrder } from '@/net/api/friends';
import { Routing } from '@/net/api/Routing';
import { isAsking, succeeds } from '@/net/http/ask';
import { whileSignedIn } from '@/net/proxies/forgetAccount';
import { toastIfAny } from '@/net/toastIfAny';
import type { GiftSeats } from './giftParams';
import { closesAfterGift } from './giftSheet';

const SHORT_OF: Record<number, string | undefined> = {
  [Money.Gold]: 'tips_insufficient_gold',
  [Money.Diamond]: 'tips_insufficient_Diamond',
};

export interface Giving {
  gift: Pick<GiftConfigItem, 'id' | 'giftWorth' | 'worthType'>;
  receiverId: Id;
  /** Given in a match, where the gift flies without waiting for the server. */
  seats?: Pick<GiftSeats, 'mine' | 'seat'>;
  /** More fields for the request. */
  order?: Partial<GiftOrder>;
  /** Runs when the player cannot pay. */
  onShort?(): void;
  /** Runs when the gift is certain to be sent. */
  onSending?(): void;
  /** Closes the list that the gift was picked from. */
  close?(): void;
}

function orderOf({ gift, receiverId, seats, order }: Giving): GiftOrder {
  const { user, roomId, battleId } = ModelLocator;
  return {
    giftId: gift.id,
    receiverId,
    senderId: user.userId,
    ...(seats && { roomId, battleId }),
    giftNum: 1,
    ...order,
  };
}

/** Sends one gift if the player can pay for it. Answers whether the server took it, once any failure has been told. */
export async function give(giving: Giving): Promise<boolean> {
  const { gift, seats, onShort, onSending, close } = giving;
  const order = orderOf(giving);
  // The twin of an order in flight would fly, and never be sent.
  if (isAsking(Routing.apis.GiftSend, order)) return false;
  if (!Monetary.Ins.consumptionVerification(gift.giftWorth, gift.worthType)) {
    close?.();
    onShort?.();
    toastIfAny(say(SHORT_OF[gift.worthType] ?? ''));
    return false;
  }
  onSending?.();
  if (seats) {
    const flight = { fromSeat: seats.mine, targetSeat: seats.seat, id: gift.id };
    Apps.facade.sendNotification(Notices.Player.APP_PLAYER_PLAY_GIFT, flight);
  }
  const sent = whileSignedIn(Apps.httpProxy.sendGift(order));
  if (closesAfterGift()) close?.();
  return succeeds(sent);
}
