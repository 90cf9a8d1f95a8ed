import { guard, Skeleton } from '@/engine';
import { veltro } from '@/framework/veltro';
import { UIID } from '@/model/UIID';
import { type EggParams, RelatedShopLuckyBagEffect } from './ShopLuckyBagEffect.layout';

/** Until the prizes have brought their own, or the shop would flash up. */
const SHADE_SECONDS = 0.3;

/** The egg of a lucky bag breaks. The player cannot close it, since the prizes follow from its end. */
export class ShopLuckyBagEffect extends RelatedShopLuckyBagEffect {
  override initUI(params: EggParams): void {
    guard(() => this.play(params));
  }

  private async play({ animation, callback }: EggParams): Promise<void> {
    const egg = this.eggSpine.getOrAddComponent(Skeleton);
    void veltro.audio.playEffect('audios/hall/open_egg');
    // An animation that is missing ends at once.
    await egg.play(animation);
    if (!this.isValid) return;
    egg.clear();
    guard(() => callback?.());
    this.scheduleOnce(() => veltro.gui.remove(UIID.ShopLuckyBagEffect), SHADE_SECONDS);
  }

  override normalDo(): void {}
}
