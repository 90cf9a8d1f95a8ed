/*
 * Decides which rows the settings have and in what order. SettingViewReflex makes one view for
 * each config and counts the configs for the panel's height, while the item type serves as the key
 * to the icons, switches and buttons. The choice depends on the account at the moment of the call,
 * so the list has to be asked for again when that changes.
 */
import { ModelLocator } from '@/model/ModelLocator';
import { isGuest } from '@/model/player/isGuest';

/**
 * Storage goes by the label and not by these numbers, so reordering the members loses no saved
 * switch.
 */
export enum EnumSettingItemType {
  Music,
  Sound,
  Vibrate,
  TermsOfService,
  PrivacyPolicy,
  DeleteAccount,
  GiftCode,
  Promoter,
  ContactUs,
}

export interface SettingItemConfig {
  settingItemType: EnumSettingItemType;
  /** In English; a switch is stored under "Ludo_" and this. */
  label: string;
  /**
   * A key for LanguageData, looked up when the label is written, so it follows a change of
   * language.
   */
  labelLangId: string;
  isLabel: boolean;
  isToggle: boolean;
  isButton: boolean;
}

/**
 * The first call fixes the kind of row, the second fills it in. A row is either a switch or a name
 * with a button, so the other two flags are the opposite of isToggle.
 */
const rowOf =
  (isToggle: boolean) =>
  (settingItemType: EnumSettingItemType, label: string, labelLangId: string): SettingItemConfig => ({
    settingItemType,
    label,
    labelLangId,
    isToggle,
    isLabel: !isToggle,
    isButton: !isToggle,
  });

const [switchRow, buttonRow] = [rowOf(true), rowOf(false)];

/** The limited form is for a match or a room, where the account must stay as it is. */
export function settingRows(limited: boolean): SettingItemConfig[] {
  const Type = EnumSettingItemType;
  // The switches have to stay together at the front: they share one line, and heightFor counts
  // just one for them.
  const basic = [
    switchRow(Type.Music, 'Music', 'translate_306'),
    switchRow(Type.Sound, 'Sound', 'word_sound'),
    switchRow(Type.Vibrate, 'Vibrate', 'word_vibrate'),
    buttonRow(Type.TermsOfService, 'Terms of Service', 'word_terms_of_service'),
    buttonRow(Type.PrivacyPolicy, 'Privacy Policy', 'word_privacy_policy'),
  ];
  if (limited) return basic;
  // A guest has no deletion row and only a promoter gets the invitation, so there are four to six
  // named rows.
  return [
    ...basic,
    ...(isGuest() ? [] : [buttonRow(Type.DeleteAccount, 'Delete Account', 'btn_delete_account')]),
    buttonRow(Type.GiftCode, 'Gift Code', 'word_gift_code'),
    ...(ModelLocator.user.promoter ? [buttonRow(Type.Promoter, 'Promoter', 'word_promoter')] : []),
    buttonRow(Type.ContactUs, 'Contact Us', 'translate_71'),
  ];
}
