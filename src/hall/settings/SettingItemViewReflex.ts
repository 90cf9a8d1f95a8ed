/*
 * Turns a row config into a visible row and passes its taps and switch changes on to the tables of
 * settingActions. A switch keeps its state in storage: initUI reads it, and both that value and
 * each later toggle go through updateState, which saves, shows and applies it in one place.
 */
import { Toggle } from '@/engine';
import { LanguageData } from '@/framework/language/LanguageData';
import { veltro } from '@/framework/veltro';
import { ExternalLinks } from '@/model/EnumLocator';
import { visitCommunity } from '@/ui/hall/community';
import { hallPicture } from '@/ui/hall/hallArt';
import { RelatedSettingItemView, SWITCH_ROW_WIDTH } from './SettingItemView.layout';
import { askForGiftCode, BUTTONS, SWITCHES } from './settingActions';
import { type SettingItemConfig, EnumSettingItemType as Type } from './settingRows';

/**
 * The switches are missing here because their icons are separate nodes of the prefab, turned on by
 * type in initUI.
 */
const ICONS: Partial<Record<Type, string>> = {
  [Type.TermsOfService]: 'terms',
  [Type.PrivacyPolicy]: 'privacy',
  [Type.DeleteAccount]: 'delete',
  [Type.GiftCode]: 'gift',
  [Type.Promoter]: 'promoter',
  [Type.ContactUs]: 'contact',
};

/** One row of the settings: a switch, or a name with a button. */
export class SettingItemViewReflex extends RelatedSettingItemView {
  override initUI({ settingItemType: type, isToggle, isButton }: SettingItemConfig): void {
    // A third of the line, 184 instead of 576, lets the grid set the three switches side by side.
    if (isToggle) this.node.w = SWITCH_ROW_WIDTH;
    if (ICONS[type]) this.iconSpr.picture = hallPicture(`setting-${ICONS[type]}`);
    this.iconMusic.active = type === Type.Music;
    this.iconSound.active = type === Type.Sound;
    this.iconVibrate.active = type === Type.Vibrate;
    this.giftCodeBtn.node.active = type === Type.GiftCode;
    this.contactUsBtn.node.active = type === Type.ContactUs;
    this.normalBtn.node.active = isButton;
    this.normalTog.active = isToggle;
    // A missing key reads as 1, so a switch is on until the player turns it off. The value is also
    // applied at once, so building the music row with its switch on starts the music.
    this.updateState(veltro.storage.getNumber(this.storageKey, 1) === 1);
    this.languageLayout(veltro.language.current);
  }

  override initEvent(on: boolean): void {
    this.wire(on, this.normalTog, 'toggle', ({ isChecked }) => this.updateState(isChecked));
    this.wireTaps(on, {
      // The table has no entry for the gift code and the contact, and the optional call then does
      // nothing.
      normalBtn: () => BUTTONS[this.params.settingItemType]?.(),
      giftCodeBtn: askForGiftCode,
      contactUsBtn: () => visitCommunity(ExternalLinks.ChatGroup, 'set_custombtn_click'),
    });
  }

  /** Stores and applies a switch. */
  updateState(on: boolean): void {
    // Without this, initUI would store a state for rows that have none, under keys such as
    // "Ludo_Gift Code".
    if (!this.params.isToggle) return;
    veltro.storage.set(this.storageKey, on ? 1 : 0);
    // The toggle event leads back into this method, so a setter that raised it again would go
    // round in a circle.
    this.normalTog.getComponent(Toggle)?.setCheckedQuietly(on);
    SWITCHES[this.params.settingItemType]?.(on);
  }

  override languageLayout(language: string): void {
    const { isLabel, labelLangId } = this.params;
    this.labelTxt.string = isLabel ? LanguageData.getLangByID(labelLangId) : '';
    super.languageLayout(language);
  }

  private get storageKey(): string {
    // Changing a label in settingRows changes the key too, and the choice saved under the old one
    // is no longer found.
    return `Ludo_${this.params.label}`;
  }
}
