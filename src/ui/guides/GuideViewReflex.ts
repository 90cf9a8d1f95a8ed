/*
 * Plays a list of guide steps on the overlay, one at a time. `initGuide` shows the step at the
 * current index, or destroys the node when none is left. For a highlight step it finds the real
 * targets, cuts holes in the shade over them and lays proxies on the holes. A tap that counts goes
 * through `onTarget` to `checkNextGuide`, which moves the index on and sets up again. Targets,
 * holes and proxies share one index.
 */
import { type Button, Layers, Mask } from '@/engine';
import { veltro } from '@/framework/veltro';
import { UIID } from '@/model/UIID';
import { NativeUtils } from '@/platform/NativeUtils';
import { GuideController } from './GuideController';
import {
  GuideHighlightShape,
  GuideInteractiveType,
  type GuideStep,
  type GuideStepHighlight,
  GuideType,
} from './GuideStep';
import { RelatedGuideView } from './GuideView.layout';
import { leaveTutorialMatch } from './leaveTutorialMatch';
import { cut, type Hole, type Target, targetsOf } from './targets';

const FRAMES = {
  [GuideHighlightShape.Rect]: 'Rect1',
  [GuideHighlightShape.roundRect]: 'Rect2',
  [GuideHighlightShape.Circle]: 'Circle',
};
/**
 * Ring size over hole diameter: a radius of 50 gives a ring 118 wide.
 */
const RING_SPREAD = 1.18;
/** From a target's edge to the centre of the character and its bubble. */
const GUIDER_DISTANCE = 150;

const report = (welcome: string) => NativeUtils.General.analytics({ welcome }, `welcom_${welcome}`);
const sameHole = (a: Hole, b?: Hole) => a.x === b?.x && a.y === b.y && a.width === b.width && a.height === b.height;

/** Shows one group of steps above every screen. It takes all taps, and presses a real button only through its proxy. */
export class GuideViewReflex extends RelatedGuideView {
  private curGuideStepIndex = 0;
  private targets: Target[] = [];
  /** As last cut. */
  private holes: Hole[] = [];

  private get step(): GuideStep | undefined {
    return this.params.guideSteps[this.curGuideStepIndex];
  }

  private get proxies(): Button[] {
    return [this.simulation1Btn, this.simulation2Btn, this.simulation3Btn, this.simulation4Btn];
  }

  override initUI(): void {
    this.languageLayout();
    this.initGuide();
  }

  override initEvent(on: boolean): void {
    // The proxy's index is also its target's index, so the order of `proxies` matters.
    for (const [index, proxy] of this.proxies.entries()) this.wireTap(on, proxy, () => this.onTarget(index));
    this.wireTaps(on, {
      continueHLBtn: () => this.onTarget(0),
      highlight: this.onScreen,
      fullScreen: this.onScreen,
      skipBtn: this.onSkip,
      closeBtn: this.onClose,
      newPlayerBtn: this.onNewPlayer,
      oldPlayerBtn: this.onOldPlayer,
      haveAccountBtn: this.onHaveAccount,
    });
  }

  /** Comes in with its targets, and follows those that move. */
  override lateUpdate(): void {
    const { step } = this;
    // With no targets `every` is true, so a full-screen step stays in sight.
    this.node.layer = this.targets.every((target) => target.isInSight()) ? Layers.Inherited : Layers.WINGS;
    // Compares with the last cut, so the mask is redrawn only when a target has moved or changed
    // size.
    const moved = this.targets.some((target, index) => !sameHole(target.locate(), this.holes[index]));
    if (moved && step?.guideType === GuideType.Highlight) this.cutHoles(step);
  }

  private initGuide(): void {
    const { step } = this;
    if (!step) {
      this.node.destroy();
      return;
    }
    // Without this, a tap on a full-screen step that follows a highlight would press the earlier
    // step's button.
    this.targets = [];
    this.spineClick.active = false;
    this.fullScreen.active = step.guideType === GuideType.FullScreen;
    this.nonFullScreen.active = step.guideType === GuideType.NonFullScreen;
    this.highlight.active = step.guideType === GuideType.Highlight;
    this.welcome.active = step.guideType === GuideType.FullScreen && step.isWelcomeGuide;
    this.skipBtn.node.active = step.canSkip;
    if (step.guideType === GuideType.Highlight) this.initHighlight(step);
  }

  private initHighlight(step: GuideStepHighlight): void {
    // No result means that the step cannot be shown. The overlay then closes, and the controller
    // can end the guide without marking it as seen.
    const targets = targetsOf(step, this.node);
    if (!targets) {
      this.node.destroy();
      this.params.lostCallback?.();
      return;
    }
    this.targets = targets;
    this.guiderHL.active = step.guider;
    this.guiderHL.position = step.guiderPosition;
    this.guiderHLTxt.string = step.guiderContent;
    this.continueHLBtn.node.active = step.guiderContinueBtnShow;
    this.spineClick.active = step.interactiveType === GuideInteractiveType.ButtonClick;
    for (const [index, { node }] of this.proxies.entries()) {
      const target = targets[index];
      node.active = target !== undefined;
      // Shows the one frame that fits the target's shape. A proxy without a target shows none.
      for (const frame of node.children) frame.active = frame.name === (target && FRAMES[target.shape]);
    }
    // Must come before `stepAside`, which reads the holes.
    this.cutHoles(step);
    this.stepAside();
  }

  /** The places of targets vary with the screen's height, so that on a tall one the bubble could hide its own. */
  private stepAside(): void {
    const [target] = this.holes;
    if (!target || Math.abs(target.y - this.guiderHL.y) > target.height / 2) return;
    // Say the target is at y 100 with height 80 and the bubble at 112. They are 12 apart, within
    // 40, so the bubble moves 40 + 150 down to -90. Targets above the middle send it down, others
    // up.
    const distance = target.height / 2 + GUIDER_DISTANCE;
    this.guiderHL.y = target.y + (target.y > 0 ? -distance : distance);
  }

  private cutHoles({ roundRectRadius }: GuideStepHighlight): void {
    // Clears the last cut first, or the old holes would stay open beside the new ones.
    const pen = this.mask.getOrAddComponent(Mask).graphics.clear();
    // `locate` is called apart from its target here, so it must not depend on `this`.
    this.holes = this.targets.map(({ shape, locate }, index) => {
      const hole = locate();
      const proxy = this.proxies[index]?.node;
      const ring = hole.radius * 2 * RING_SPREAD;
      cut(pen, shape, hole, roundRectRadius);
      proxy?.setPosition(hole.x, hole.y);
      proxy?.setSize(hole.width, hole.height);
      proxy?.child('Circle')?.setSize(ring, ring);
      return hole;
    });
    pen.fill();
    // The hand goes to the first target, so this has to follow the loop that places the proxies.
    this.spineClick.position = this.simulation1Btn.node.position;
  }

  private onTarget(index: number): void {
    const button = this.targets[index]?.button;
    // The real button gets its click before the step's callback runs and the next step looks for
    // its targets.
    button?.node.emit('click', button);
    this.checkNextGuide();
  }

  private onScreen(): void {
    const { step } = this;
    if (step && 'clickScreenToNext' in step && step.clickScreenToNext) this.onTarget(0);
  }

  private checkNextGuide(): void {
    this.step?.callback();
    this.curGuideStepIndex++;
    // The press or the callback may have destroyed the overlay, and then no further step may be
    // set up.
    if (this.isValid) this.initGuide();
  }

  private onSkip(): void {
    if (!this.params.skipCallback) return;
    // A skip counts as seen: the controller's callback marks the guide done.
    this.params.skipCallback();
    this.node.destroy();
  }

  private onClose(): void {
    if (this.welcome.active) {
      // Gives the player's own id back before the match is left.
      GuideController.Ins.guideTutorialFinish();
      leaveTutorialMatch(UIID.Hall);
    }
    this.node.destroy();
  }

  private onNewPlayer(): void {
    report('newbie');
    this.checkNextGuide();
  }

  private onOldPlayer(): void {
    report('veteran');
    veltro.gui.open(UIID.GuideTutorialFinishPopUp);
    // This also destroys the overlay, so no step follows.
    GuideController.Ins.guideTutorialFinish();
  }

  private onHaveAccount(): void {
    report('have');
    GuideController.Ins.guideTutorialFinish();
    leaveTutorialMatch(UIID.Login);
  }
}
