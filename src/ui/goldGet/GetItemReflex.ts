/*
 * Draws one way to earn something and leads there when its button is tapped. The row's params are
 * the Way record itself, not a copy, so when GoldGetReflex has updated the red points it calls
 * show again and the same row displays the new state.
 */
import { LanguageData } from '@/framework/language/LanguageData';
import { veltro } from '@/framework/veltro';
import { UIID } from '@/model/UIID';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { button, COLORS, label, picture, plate, prefab, redDot } from '../kit';
import { bindingOf } from '../view/bindingOf';
import { Earning, type Way } from './ways';

const ROW = { w: 584, h: 104 };

const layout = prefab(
  'GetItem',
  ROW,
  plate('getBg', ROW),
  plate('gotBg', { ...ROW, color: COLORS.cream }),
  picture('iconSpr', { x: -236, size: 76, turns: 'self' }),
  label('tipTxt', { x: -26, w: 316, h: 84, color: COLORS.ink, align: 'left', turns: 'self' }),
  button('gotoBtn', { x: 208, w: 136, h: 72, text: 'translate_145', caption: 'gotoTxt', turns: 'self' }),
  redDot('redPoint', { x: 270, y: 32, turns: 'self' }),
);

export class RelatedGetItem extends bindingOf(layout)<Way> {}

/** One row of the guide. */
export class GetItemReflex extends RelatedGetItem {
  show(): void {
    const { name, icon, redShow } = this.params;
    // The two backgrounds exclude each other: the cream one goes with the red dot, the other with
    // a way where nothing waits.
    this.gotBg.active = redShow;
    this.getBg.active = !redShow;
    this.redPoint.active = redShow;
    this.iconSpr.picture = `ui/gui/goldGet/way-${icon}`;
    this.tipTxt.string = LanguageData.getLangByID(name);
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { gotoBtn: this.__gotoBtnHandler });
  }

  private __gotoBtnHandler(): unknown {
    FirebaseAnalysis.analytics(this.params.type === Earning.Gold ? 'click_gold_go' : 'click_diamond_go');
    // The guide closes before turnTo runs, so the destination does not open underneath it or count
    // it among the open screens.
    veltro.gui.remove(UIID.GoldGet);
    return this.params.turnTo();
  }
}
