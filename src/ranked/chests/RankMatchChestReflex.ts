import { DESIGN_SIZE, instantiate, type Node, OPAQUE, Skeleton, Sprite, stopTweens, tween, Widget } from '@/engine';
import { Utils } from '@/framework/utils/Utils';
import { MENU_HEIGHT } from '@/ui/hall/hallPages';
import { ResCtrl } from '@/ui/res/ResCtrl';
import { showWhenLoaded } from '@/ui/rewards/showProp';
import { ChestView, FADE_SECONDS } from './ChestView';
import { RankMatchChestReflexMediator } from './chestMediators';

/** How far to the side a chest or a flag waits, and how high a chest flies. */
const WINGS = 600;
const FLIGHT_SECONDS = 0.2;
const FLAG_SECONDS = 1;
const PREVIEW_PAUSE_SECONDS = 1;
const FLAGS_IN_USE = 2;

/** The chests as a part of another page. Its chests and flags fly in and out, and it opens no shop. */
export class RankMatchChestReflex extends ChestView {
  /** The newest last. */
  private flags: Node[] = [];
  private readonly spareFlags: Node[] = [];

  override initUI(): void {
    this.register(RankMatchChestReflexMediator);
    this.flags = [this.flag1Spr.node];
    this.unlockTimeTxtNode.active = true;
    super.initUI();
    this.clearHallMenu();
  }

  override initEvent(on: boolean): void {
    super.initEvent(on);
    this.wireTaps(on, { backBtn: () => this.node.destroy() });
  }

  showSpeedUp(): void {
    this.speedUp.active = true;
  }

  hideSpeedUp(): void {
    this.speedUp.active = false;
  }

  /** Its buttons stay as they are while a request is under way. */
  showCover(): void {}

  protected override setLock(locked: boolean): void {
    super.setLock(locked);
    for (const arrow of [this.leftBtn, this.rightBtn]) arrow.node.active = !locked;
  }

  protected override updateSelectItem(slot: number): void {
    if (slot !== this.curSelectIndex) super.updateSelectItem(slot);
  }

  protected override showTaskState(): void {
    super.showTaskState();
    this.unlockTimeTxtNode.active = true;
  }

  protected override updateBtnState(): void {
    super.updateBtnState();
    this.forceNowBtn.node.active = true;
  }

  protected exchangeChests(former: Node): void {
    const { chest } = this;
    const bringOn = () => {
      former.destroy();
      if (chest === this.chest) this.flyIn();
    };
    this.hoistFlag();
    this.noChestTxt.node.active = false;
    stopTweens(former);
    if (former.active) this.fly(former, 0, -WINGS, bringOn);
    else this.scheduleOnce(bringOn, FLIGHT_SECONDS);
  }

  protected exchangePreviews(): void {
    tween(this.layoutRewardNode)
      .to(FADE_SECONDS, { opacity: 0 })
      .delay(PREVIEW_PAUSE_SECONDS)
      .call(() => this.updateRewardState())
      .set({ opacity: OPAQUE })
      .start();
  }

  /** The hall's menu lies over the foot of its pages, so all but the scenery shrinks into what is left. */
  private clearHallMenu(): void {
    const panel = this.chestBtns.parent;
    if (!panel) return;
    panel.scale = 1 - MENU_HEIGHT / DESIGN_SIZE.height;
    Object.assign(panel.getOrAddComponent(Widget), { top: -MENU_HEIGHT / 2, bottom: MENU_HEIGHT / 2 });
  }

  private flyIn(): void {
    this.updateChestState();
    if (!this.chest.active) return;
    void this.chest.getOrAddComponent(Skeleton).play('idle', true);
    this.chest.x += WINGS;
    this.fly(this.chest, WINGS, 0, () => this.updateChestState());
  }

  /** Between two places that are so far to the side of the centre. */
  private fly(chest: Node, from: number, to: number, arrived: () => void): void {
    const { x, y } = this.chest2Spine.worldPosition;
    Utils.Physics.moveAlongParabola(chest, { x: x + from, y }, { x: x + to, y }, FLIGHT_SECONDS, WINGS, arrived);
  }

  private hoistFlag(): void {
    const pole = this.flag1Spr.node.parent;
    const former = this.flags.at(-1);
    const flag = this.spareFlags.pop() ?? instantiate(this.flag1Spr.node);
    const picture = ResCtrl.Ins.getRankMatchChestSpriteFrameAsync(`rm-flag-${this.curSelectIndex + 1}`);
    pole?.addChild(flag);
    Object.assign(flag, { x: WINGS, active: true });
    void showWhenLoaded(flag.getOrAddComponent(Sprite), picture);
    tween(flag)
      .delay(FLIGHT_SECONDS)
      .to(FLAG_SECONDS, { x: 0 }, { easing: 'bounceOut' })
      .call(() => former && this.flags.includes(former) && Utils.Nodes.hides(former))
      .start();
    this.flags.push(flag);
    for (const old of this.flags.splice(0, this.flags.length - FLAGS_IN_USE)) {
      stopTweens(old);
      old.active = false;
      this.spareFlags.push(old);
    }
  }
}
