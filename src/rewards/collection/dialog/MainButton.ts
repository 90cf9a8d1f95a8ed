/*
 * Turns a row into the look and the meaning of the dialog's main button. `show` works out
 * `lockable` and `allowAdExchange`, then draws from them, and the dialog reads both fields at a
 * tap. `celebrate` leaves `lockable` at a value that neither wears nor unlocks, so the caller has
 * to call `show` afterwards.
 */
import { Skeleton, stopTweens, tween } from '@/engine';
import { LanguageData } from '@/framework/language/LanguageData';
import { veltro } from '@/framework/veltro';
import { slabPicture } from '@/ui/kit';
import { type CollectEntry, isReadyToUnlock, itemRow } from '../entries';
import { ExchangeType } from '../itemTerms';
import type { RelatedCollectPropDialog } from './CollectPropDialog.layout';

/** What a tap on the main button does. */
export enum Lockable {
  /**
   * A tap does nothing here unless `allowAdExchange` is set.
   */
  Short = -1,
  Wear = 0,
  Unlock = 1,
  JustUnlocked = 2,
}

const FADE = { delay: 0.4, seconds: 0.45 };
const OPAQUE = 255;

/** The dialog's main button, with its two faces: the action that can be taken, or what is still missing. */
export class MainButton {
  lockable = Lockable.Short;
  /** Whether a tap earns a fragment by an advertisement. */
  allowAdExchange = false;

  constructor(private readonly view: RelatedCollectPropDialog) {}

  private get effect(): Skeleton {
    return this.view.unlockMc.getOrAddComponent(Skeleton);
  }

  show(entry: CollectEntry): void {
    const { view } = this;
    const { unlock, propId } = entry.config;
    const ready = isReadyToUnlock(entry);
    const hasAction = unlock || ready;
    // Ownership comes first. An item not owned that needs 15 fragments is `Short` with 9 and
    // `Unlock` with 15.
    this.lockable = unlock ? Lockable.Wear : ready ? Lockable.Unlock : Lockable.Short;
    // Set before `showMissing`, which reads it to choose the colour and the marks.
    this.allowAdExchange = !hasAction && itemRow(propId).subExchangeType === ExchangeType.Advertisement;

    view.inUseMark.active = entry.selected;
    view.mainBtn.node.active = !entry.selected;
    view.mainBtn.interactable = hasAction || this.allowAdExchange;
    view.actionFace.active = hasAction;
    view.lockedSpr.node.active = !hasAction;
    this.showAction(ready);
    this.showMissing(entry);
  }

  /** Breaks the lock. Resolves when that is over, cut short or found to be missing. */
  async celebrate(): Promise<void> {
    // Set before the animation starts, so that the dialog holds back redraws from pushed counts
    // while it plays.
    this.lockable = Lockable.JustUnlocked;
    veltro.audio.playEffect('audios/collect/unlock');
    tween(this.view.actionTxt.node).delay(FADE.delay).to(FADE.seconds, { opacity: 0 }, { easing: 'sineOut' }).start();
    await this.effect.play('Unlock');
  }

  private showAction(ready: boolean): void {
    const { actionTxt, unlockMc } = this.view;
    // A fade still running would go on lowering the opacity that the next line restores.
    stopTweens(actionTxt.node);
    actionTxt.node.opacity = OPAQUE;
    actionTxt.string = LanguageData.getLangByID(ready ? 'word_unlock' : 'word_use');
    unlockMc.active = ready;
    if (ready) void this.effect.play('action', true);
  }

  private showMissing({ config: { debris, debrisNeed } }: CollectEntry): void {
    const { lockedSpr, progressTxt, neededBadgeSpr, adMark } = this.view;
    const byAdvertisement = this.allowAdExchange;
    lockedSpr.picture = slabPicture(byAdvertisement ? 'orange' : 'slate', lockedSpr.node.h);
    // Gives "9 / 15", or the word for locked when no fragments build the item.
    progressTxt.string = debrisNeed > 0 ? `${debris} / ${debrisNeed}` : LanguageData.getLangByID('word_locked');
    neededBadgeSpr.node.active = debrisNeed > 0 && !byAdvertisement;
    adMark.active = byAdvertisement;
  }
}
