/*
 * Presents the outcome of the last settled bet as words and sound around a skeleton animation,
 * then closes itself. It takes no parameters: the score is read from the proxy on opening, so the
 * verdict must be stored there before this screen opens. The sign of the score picks the text, the
 * sound and the animation.
 */
import { guard, Skeleton } from '@/engine';
import { LanguageData } from '@/framework/language/LanguageData';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { UIID } from '@/model/UIID';
import { COLORS, group, kitPicture, label, picture, skeleton, stackedPopUp } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';

const layout = stackedPopUp(
  'DiceGameResultView',
  picture('Shade', { src: kitPicture('halo'), y: 60, size: 1100, color: COLORS.shade }),
  skeleton(
    'spine',
    { src: 'ui/gui/diceGame/result', y: 40, loop: false },
    group(
      'words',
      {},
      label('verdictTxt', { y: 6, w: 400, size: 60, outline: 'night' }),
      label('amountTxt', { y: -130, w: 520, size: 88, color: COLORS.gold, outline: 'orange' }),
    ),
  ),
);

export class RelatedDiceGameResultView extends bindingOf(layout)<undefined> {}

/** Shows whether the last bet won, and how much, until its animation ends. */
export class DiceGameResultView extends RelatedDiceGameResultView {
  override initUI(): void {
    guard(() => this.play());
  }

  private async play(): Promise<void> {
    const score = Apps.diceGameProxy.getBetResultScore();
    const outcome = score > 0 ? 'win' : 'loss';
    const animation = this.spine.getOrAddComponent(Skeleton);
    // A loss shows no amount, only the verdict text; a won 500 on Small shows "+1000".
    this.amountTxt.string = score > 0 ? `+${score}` : '';
    this.verdictTxt.string = LanguageData.getLangByID(score > 0 ? 'dice_you_win' : 'dice_you_lose');
    animation.attachTo('banner', this.words);
    veltro.audio.playEffect(`audios/diceGame/${outcome}`);
    await animation.play(`you-${outcome}`);
    // The screen may have been closed while the animation played, and then there is nothing left
    // to remove.
    if (this.isValid) veltro.gui.remove(UIID.DiceGameResultView);
  }
}
