/*
 * Gives the two quit dialogs their behaviour on top of the bases from the layout. In both, a
 * countdown calls `showLock`, which keeps the button that leaves disabled until 0 is reached,
 * while the button that stays works from the start. The give-up dialog also asks the running game
 * for the current loss and leaves by a notification; the newcomer's dialog leaves through the
 * callbacks it was opened with.
 */
import { LanguageData } from '@/framework/language/LanguageData';
import { Utils } from '@/framework/utils/Utils';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { ModelLocator } from '@/model/ModelLocator';
import { Notices } from '@/model/Notices';
import { UIID } from '@/model/UIID';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { FirebaseEventNames } from '@/platform/analytics/FirebaseEventNames';
import { TONES } from '@/ui/kit';
import { showRewardCells } from '@/ui/rewards/rewardCells';
import { Countdown } from '@/ui/view/Countdown';
import { lockedCaption } from './captions';
import {
  type GiveUpParams,
  type QuitNewPlayerParams,
  RelatedGiveUpDialog,
  RelatedLudoQuitNewPlayer,
} from './quit.layout';

const LOCK_SECONDS = { giveUp: 8, newcomer: 10 };
const LIGHT_GREY = '#E4E1EE';
const OUTLINES = { locked: '#313131', free: '#500909' } as const;

const inGrey = (key: string) => `<color=${LIGHT_GREY}>${LanguageData.getLangByID(key)}</color>`;

/** What quitting a Gold Rush costs. Mind that `cancelBtn` gives up and `confirmBtn` stays. */
export class LudoGiveUpDialog extends RelatedGiveUpDialog {
  /**
   * The amount now on show, kept so that `lateUpdate` can tell a change from a repeat.
   */
  private lost = 0;

  override initUI({ lost = 0 }: GiveUpParams): void {
    new Countdown(this, { tick: this.showLock, runs: 'always' }).start(LOCK_SECONDS.giveUp);
    // Drawn without comparing: if the loss is 0, it equals the field's first value, and
    // `lateUpdate` alone would never write the text.
    this.showLoss(lost);
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { cancelBtn: this.giveUp, confirmBtn: this.stay });
  }

  /** The match goes on behind the dialog, and its rate with it. */
  override lateUpdate(): void {
    const lost = this.params.game.getGiveUpLostCoin();
    // Building the rich text anew is worth it only when the number has moved: 300 followed by 300
    // does nothing, 300 followed by 1200 redraws.
    if (lost !== this.lost) this.showLoss(lost);
  }

  private showLock(left: number): void {
    // No greying is needed here, since the layout sets `greyWhenDisabled` for this button. The
    // newcomer's quit button has no such setting and is greyed by hand.
    this.cancelBtn.interactable = left === 0;
    this.cancelTxt.string = lockedCaption('translate_233', left);
  }

  private showLoss(lost: number): void {
    // `coin` is the key under which the layout registers the picture for this text; the two must
    // match.
    const amount = `<img src='coin' width=40 height=40/> <color=${TONES.red.light}><size=42>${lost}</size></color>`;
    this.lost = lost;
    this.contentRtx.string = `${inGrey('translate_234')}<br/>${amount} <br/>${inGrey('translate_235')}`;
  }

  private giveUp(): void {
    FirebaseAnalysis.analytics('goldrush_gaming_giveup');
    veltro.gui.remove(UIID.LudoGiveupDialog);
    // The dialog only announces the wish to leave; quitting the room is up to whoever handles the
    // notice.
    Apps.facade.sendNotification(Notices.Ludo.APP_LUDO_QUIT_ROOM);
  }

  private stay(): void {
    FirebaseAnalysis.analytics('goldrush_gaming_thinkagain');
    veltro.gui.remove(UIID.LudoGiveupDialog);
    FirebaseAnalysis.analytics(FirebaseEventNames.GAME_MENU_EXIT_GAME_CONFIRM);
  }
}

/** Shows a newcomer who wants to leave what finishing the match would earn. */
export class LudoQuitNewPlayer extends RelatedLudoQuitNewPlayer {
  override initUI({ rewards }: QuitNewPlayerParams): void {
    // At most one reward is shown, and an empty list simply gives no cell. `showTxt: 0` leaves out
    // the amount.
    showRewardCells(this.propMc, rewards.slice(0, 1), { showTxt: 0 });
    new Countdown(this, { tick: this.showLock, runs: 'always' }).start(LOCK_SECONDS.newcomer);
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { quitBtn: this.quit, continueBtn: this.playOn, closeBtn: this.close });
  }

  private showLock(left: number): void {
    const locked = left > 0;
    this.quitBtn.interactable = !locked;
    Utils.Trick.grays(this.quitBtn.node, locked);
    this.quitBtnTxt.outlineColor = locked ? OUTLINES.locked : OUTLINES.free;
    // With 3 seconds left the caption ends in `(3s)`; at 0 it is the bare words.
    this.quitBtnTxt.string = lockedCaption('translate_326', left);
  }

  private quit(): void {
    this.params.quitFunc();
    this.close();
    // Turns the index from 0 into a count from 1, so the second game, index 1, is reported as
    // `tutorial_exit_2`.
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
