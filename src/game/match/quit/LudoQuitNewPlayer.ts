/*
 * Runs the newcomer's quit dialog: it shows one reward and holds the quit button locked while a
 * countdown runs. The countdown feeds `showLock`, which redraws the button at each tick. Leaving
 * and playing on each call back into the opener through `params` and then close the dialog.
 */
import { Utils } from '@/framework/utils/Utils';
import { veltro } from '@/framework/veltro';
import { ModelLocator } from '@/model/ModelLocator';
import { UIID } from '@/model/UIID';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { addRewardCells } from '@/ui/rewards/rewardCells';
import { Countdown } from '@/ui/view/Countdown';
import { lockedCaption } from './captions';
import { type QuitNewPlayerParams, RelatedLudoQuitNewPlayer } from './LudoQuitNewPlayer.layout';

const LOCK_SECONDS = 10;
const OUTLINES = { locked: '#313131', free: '#500909' } as const;

/** Shows a newcomer who wants to leave what finishing the match would earn. */
export class LudoQuitNewPlayer extends RelatedLudoQuitNewPlayer {
  override initUI({ rewards }: QuitNewPlayerParams): void {
    // `slice` keeps the first reward and gives an empty list when there is none, so no index has
    // to be checked.
    addRewardCells(this.propMc, rewards.slice(0, 1), { showTxt: 0 });
    new Countdown(this, { tick: (left) => this.showLock(left) }).start(LOCK_SECONDS);
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { quitBtn: this.quit, continueBtn: this.playOn, closeBtn: this.close });
  }

  private showLock(left: number): void {
    const locked = left > 0;
    this.quitBtn.interactable = !locked;
    Utils.Trick.grays(this.quitBtn.node, locked);
    this.quitBtnTxt.outlineColor = locked ? OUTLINES.locked : OUTLINES.free;
    this.quitBtnTxt.string = lockedCaption('translate_326', left);
  }

  private quit(): void {
    ModelLocator.newPlayerGaming = false;
    this.params.quitFunc();
    this.close();
    // The index counts from 0 and the event from 1: index 0 is sent as `tutorial_exit_1`.
    FirebaseAnalysis.analytics(`tutorial_exit_${ModelLocator.newPlayerGameIndex + 1}`);
  }

  private playOn(): void {
    this.params.continueFunc();
    this.close();
  }

  private close(): void {
    veltro.gui.remove(UIID.LudoQuitNewPlayer);
  }
}
