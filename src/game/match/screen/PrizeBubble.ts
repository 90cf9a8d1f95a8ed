/*
 * Shows or hides the prize button and the bubble of prizes beside it. `offer` stores the prizes
 * and decides whether the button is there; `toggle` later builds the bubble from that stored list,
 * and it hides itself after a few seconds.
 */
import { Layout } from '@/engine';
import { Utils } from '@/framework/utils/Utils';
import { veltro } from '@/framework/veltro';
import { type RewardGameItemParams, RewardGameItemReflex } from '@/ui/rewards/RewardGameItemReflex';
import { addView } from '@/ui/view/addView';
import type { RelatedLudoView } from '../LudoView.layout';

const SHOWN_SECONDS = 3;
/** From the prize button to the middle of the first prize. */
const FIRST_CELL_OFFSET = 70;

/** The prize button and the bubble that hangs from it. */
export class PrizeBubble {
  rewardGameParams: readonly RewardGameItemParams[] = [];

  constructor(private readonly view: RelatedLudoView) {}

  offer(prizes: readonly RewardGameItemParams[]): void {
    this.rewardGameParams = prizes;
    this.view.rewardBtn.node.active = prizes.length > 0;
  }

  toggle(): void {
    if (this.view.rewardInfo.active) this.hide();
    else if (this.rewardGameParams.length > 0) this.show();
  }

  /**
   * An arrow field, because the scheduler gets it as a bare callback and it must keep its `this`.
   */
  private readonly hide = (): void => {
    this.view.rewardInfo.active = false;
  };

  private show(): void {
    const { rewardInfo, rewardContainer, rewardBgBtn, rewardBtn } = this.view;
    const side = Utils.Tool.isMirrorLayoutByLanguage(veltro.language.current) ? -1 : 1;
    const row = rewardContainer.getOrAddComponent(Layout);
    row.horizontalDirection = side < 0 ? 'rtl' : 'ltr';
    rewardContainer.destroyAllChildren();
    rewardInfo.active = true;
    for (const prize of this.rewardGameParams) addView(rewardContainer, RewardGameItemReflex, prize);
    // Laid out now, since the lines below read the row's width and must not see the old one.
    row.updateLayout();

    const cellWidth = rewardContainer.children[0]?.w ?? 0;
    // Half the distance between the first and last cell centres, which moves the bubble's middle
    // outward. With cells 100 wide, a spacing of 20 and 3 prizes it is 60 * 2 = 120, so the bubble
    // sits 190 from the button, to the left in a mirrored language. A single prize adds 0.
    const further = ((cellWidth + row.spacingX) / 2) * (this.rewardGameParams.length - 1);
    rewardInfo.x = rewardBtn.node.x + side * (FIRST_CELL_OFFSET + further);
    rewardBgBtn.node.w = rewardContainer.w;
    rewardBgBtn.node.scale_x = side;
    this.view.scheduleOnce(this.hide, SHOWN_SECONDS);
  }
}
