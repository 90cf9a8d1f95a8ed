import { type Node, Toggle } from '@/engine';
import { LanguageData } from '@/framework/language/LanguageData';
import { Utils } from '@/framework/utils/Utils';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { CollectType } from '@/model/EnumLocator';
import { PromptRed } from '@/model/redDots/PromptRed';
import { collectionOf } from '@/model/redDots/records';
import { UIID } from '@/model/UIID';
import { succeeds } from '@/net/http/ask';
import { tellFailure } from '@/net/tellFailure';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { FirebaseEventNames } from '@/platform/analytics/FirebaseEventNames';
import { addView } from '@/ui/view/addView';
import { CollectAvatarReflex } from '../classes/CollectAvatarReflex';
import { CollectPropReflex } from '../classes/CollectPropReflex';
import { RelatedCollectPage } from './CollectPage.layout';
import { GrowingMenu } from './GrowingMenu';
import { MENU_CLASSES, type MenuClass } from './menuClasses';

function acknowledge({ type, counter }: MenuClass): void {
  if (PromptRed.Ins[counter] <= 0) return;
  PromptRed.Ins[counter] = 0;
  Apps.redProxy.redAppear(`collection.${collectionOf(type)?.wireName}`);
}

/** The hall's collection tab: a menu of the five classes, over the page of the chosen one. */
export class CollectPageReflex extends RelatedCollectPage {
  override comesFilled = true;
  private shown: MenuClass = MENU_CLASSES[0];

  private get buttons(): GrowingMenu {
    return this.menu.getOrAddComponent(GrowingMenu);
  }

  override initUI(): void {
    this.toggleDice.getOrAddComponent(Toggle).isChecked = true;
    this.languageLayout(LanguageData.current);
    FirebaseAnalysis.analytics(FirebaseEventNames.OPEN_COLLECTIONS);
  }

  /** A class that is shown already, also because the player has chosen it meanwhile, reads its own list. */
  override async reload(isFirst = false): Promise<void> {
    if (this.buttons.current) return;
    const loaded = await succeeds(this.forebode());
    if (!this.isValid || this.buttons.current) return;
    if (loaded) this.onClickMenu(this.menuDice);
    else if (isFirst) tellFailure();
  }

  override initEvent(on: boolean): void {
    for (const button of this.menu.children) this.wireTap(on, button, () => this.onClickMenu(button));
    this.wireTaps(on, { giftRecordBtn: this.onClickGiftRecordBtn, olderRecordBtn: this.onClickGiftRecordBtn });
  }

  /** New items of the class that is shown are seen at once. */
  override update(): void {
    acknowledge(this.shown);
  }

  /** Loads the lists of all classes, so that each class's page finds its own at hand. */
  async forebode(): Promise<void> {
    await Promise.all(MENU_CLASSES.map(({ type }) => Apps.collectsProxy.honorList(type)));
  }

  onClickMenu(button: Node): void {
    const chosen = MENU_CLASSES[this.menu.children.indexOf(button)];
    if (!chosen || button === this.buttons.current) return;
    const { type } = chosen;
    this.shown = chosen;
    this.buttons.choose(button);
    // The waiting mark goes with them.
    this.content.destroyAllChildren();
    if (type === CollectType.Avatar) addView(this.content, CollectAvatarReflex, { type });
    else addView(this.content, CollectPropReflex, { type });
  }

  onClickGiftRecordBtn(): void {
    veltro.gui.open(UIID.SendGiftRecord);
  }

  override languageLayout(language: string): void {
    super.languageLayout(language);
    this.buttons.mirrored = Utils.Tool.isMirrorLayoutByLanguage(language);
    this.buttons.updateMenu();
  }
}
