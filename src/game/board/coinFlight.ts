/** Gold Rush money on its way from seat to seat. */
import { type Component, instantiate, type Node, type Prefab, tween } from '@/engine';
import { Physics } from '@/framework/utils/Physics';
import { veltro } from '@/framework/veltro';
import { ResCtrl } from '@/ui/res/ResCtrl';

const COIN_SPEED = 1280;
const LABEL_GAP = 10;
/** From the last coin's launch to the amounts being shown. */
const LANDING_SECONDS = 0.9;

/** So many gains in a row set a seat on fire. */
export const FLAMING_STREAK = 3;

export interface CoinStream {
  prefabName?: string;
  /** Seconds between two coins. */
  interval?: number;
  /** Coins after the first. */
  repeat?: number;
}

function launch(layer: Node, prefab: Prefab, payer: Node, receiver: Node): void {
  const [from, to] = [payer.worldPosition, receiver.worldPosition];
  const distance = Math.hypot(to.x - from.x, to.y - from.y);
  const seconds = distance / COIN_SPEED;
  const coin = instantiate(prefab);
  layer.addChild(coin);
  coin.worldPosition = from;
  coin.scale = 0.7;
  veltro.audio.playEffect('audios/coin');
  tween(coin).to(seconds, { scale: 1 }, { easing: 'circIn' }).start();
  Physics.moveAlongParabola(coin, from, to, seconds, Math.floor(distance / 8), () => coin.destroy());
}

/** Starts a stream of coins under the owner's node. Gives its seconds, or 0 when there is no coin to show. */
export async function flyCoins(
  owner: Component,
  payer: Node,
  receiver: Node,
  stream: CoinStream = {},
): Promise<number> {
  const { prefabName = 'GoldCoin', interval = 0.1, repeat = 10 } = stream;
  const prefab = await ResCtrl.Ins.getCommonPrefabAsync(prefabName);
  if (!prefab || !owner.isValid) return 0;
  owner.schedule(() => launch(owner.node, prefab, payer, receiver), interval, repeat);
  return interval * repeat;
}

/** Times what goes with the streams into one seat. Where no coin flies, nothing follows. */
export async function timePayment(
  owner: Component,
  streams: readonly Promise<number>[],
  { onArriving, onLanded }: Record<'onArriving' | 'onLanded', () => unknown>,
): Promise<void> {
  const seconds = Math.max(0, ...(await Promise.all(streams)));
  if (seconds === 0 || !owner.isValid) return;
  owner.scheduleOnce(onArriving, seconds / 2);
  owner.scheduleOnce(onLanded, seconds + LANDING_SECONDS);
}

/** Floats a gain or a loss up out of a seat, or only by `rise` where there is no room above it. */
export function floatCoinChange(seat: Node, amount: number, rise?: number): void {
  const label = ResCtrl.Ins.getCoinTransfer(amount);
  label.opacity = 80;
  seat.addChild(label);
  tween(label)
    .to(0.5, { opacity: 255, y: rise ?? (seat.h + label.h) / 2 + LABEL_GAP }, { easing: 'quartOut' })
    .delay(1)
    .to(0.5, { opacity: 0 })
    .call(() => label.destroy())
    .start();
}
