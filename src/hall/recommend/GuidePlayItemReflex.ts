/*
 * Turns one GamePlay into a card by looking up its kind for the texts and for the button's action.
 * The texts are set at once, while the poster is loaded in the background and appears when it
 * arrives.
 */
import { LanguageData } from '@/framework/language/LanguageData';
import type { GamePlay } from '@/net/api/account';
import { ResCtrl } from '@/ui/res/ResCtrl';
import { RelatedGuidePlayItem } from './GuidePlayItem.layout';
import { kindOf } from './kinds';
import { posterName } from './recommendArt';

/** One recommended kind of game, with the button that leads to it. */
export class GuidePlayItemReflex extends RelatedGuidePlayItem {
  override initUI({ data }: { data: GamePlay }): void {
    const { words } = kindOf(data);
    // The order of the labels matches that of words: for Quick, the title gets translate_288 and
    // the points 294 to 296.
    for (const [index, line] of [this.titleTxt, this.intro1Txt, this.intro2Txt, this.intro3Txt].entries()) {
      line.string = LanguageData.getLangByID(`translate_${words[index]}`);
    }
    void this.showArt(data);
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { goBtn: this.onClickGo });
  }

  private async showArt({ gameType, gameMode }: GamePlay): Promise<void> {
    const art = await ResCtrl.Ins.getSpriteGuidePlayAsync(posterName(gameType, gameMode));
    // The card may have been destroyed while the art was loading.
    if (this.isValid) this.artSpr.spriteFrame = art;
  }

  private onClickGo(): void {
    kindOf(this.params.data).go?.();
  }
}
