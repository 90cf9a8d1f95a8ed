import { type Node, stopTweens, tween } from '@/engine';
import { RewardPUItemReflex } from '@/ui/rewards/RewardPUItemReflex';
import { FIRST_PURCHASE_GIFT } from './membership';
import { DRAWER_HEIGHT, PANEL_Y, type RelatedVIPBuyView } from './VIPBuyView.layout';

const SLIDE_SECONDS = 0.5;
const GIFT_SCALE = 1.2;

function glide(node: Node, y: number) {
  stopTweens(node);
  return tween(node).to(SLIDE_SECONDS, { y }, { easing: 'cubicOut' });
}

/** The drawer at the foot of the membership screen, which holds the gift for a first purchase. */
export class GiftDrawer {
  private hasArrived = false;
  private isRaised = false;

  constructor(private readonly view: RelatedVIPBuyView) {}

  /** It slides in by itself the first time only. */
  show(shown: boolean): void {
    const { firstPurchase, gifts, stand } = this.view;
    firstPurchase.active = shown;
    if (!shown) glide(stand, PANEL_Y.alone).start();
    if (!shown || this.hasArrived) return;
    this.hasArrived = true;
    for (const gift of FIRST_PURCHASE_GIFT) gifts.addReflexSync(RewardPUItemReflex, { ...gift, scale: GIFT_SCALE });
    this.slide(true);
  }

  toggle(): void {
    this.slide(!this.isRaised);
  }

  slide(raised: boolean): void {
    const { stand, drawer, tray, downBtn, upBtn, arrow } = this.view;
    this.isRaised = raised;
    downBtn.interactable = false;
    upBtn.node.active = false;
    tray.active = true;
    glide(stand, raised ? PANEL_Y.overDrawer : PANEL_Y.alone).start();
    glide(drawer, raised ? 0 : -DRAWER_HEIGHT)
      .call(() => {
        arrow.angle = raised ? 0 : 180;
        downBtn.interactable = true;
        upBtn.node.active = !raised;
        // Its head would still show behind a phone's home indicator.
        tray.active = raised;
      })
      .start();
  }
}
