/*
 * Shows the player's profile and gathers edits until Confirm sends those that differ from the
 * saved state. Picks live in three places: the typed name in its box, the gender in `cfg`, and the
 * labels in their chips. `change` compares these with what was last saved, and `checkChanged` must
 * run after every edit to bring Confirm and the chips up to date. A successful save goes through
 * `showSaved`, as the opening does, which makes the new values the ones to compare with.
 */
import { LanguageData } from '@/framework/language/LanguageData';
import { veltro } from '@/framework/veltro';
import { GameEvent } from '@/model/GameEvent';
import { isVip } from '@/model/player/isVip';
import { UIID } from '@/model/UIID';
import type { ProfileChange } from '@/net/api/friends';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { avatarOf } from '@/ui/avatar/avatarOf';
import { showAvatar } from '@/ui/avatar/showAvatar';
import { outlineColor } from '@/ui/kit';
import { waitFor } from '@/ui/notify/waitFor';
import { ResCtrl } from '@/ui/res/ResCtrl';
import { showWhenLoaded } from '@/ui/rewards/showProp';
import { addView } from '@/ui/view/addView';
import { countryArray, countryRowOf } from './countries';
import { GENDER_KEYS, shownGender } from './genders';
import { LABEL_KEYS, MOST_LABELS } from './labels';
import { type PlayerInfoEditParams, RelatedPlayerInfoEdit } from './PlayerInfoEdit.layout';
import { SignatureEditItem } from './SignatureEditItem';
import { type Profile, saveFields, saveProfile } from './saving';

/** Changes the player's nickname, gender and labels with one Confirm. The country has its own picker, which saves it. */
export class PlayerInfoEdit extends RelatedPlayerInfoEdit {
  readonly signSelectLimit = MOST_LABELS;

  /** What the server holds. A gender that is picked but not saved is in `cfg`. */
  private curGender = 0;
  private curSignList: string[] = [];
  /**
   * One chip for each of `LABEL_KEYS`, in the same order, since `showSaved` pairs them by index.
   */
  private signatureList: SignatureEditItem[] = [];

  private get cfg(): PlayerInfoEditParams {
    return this.params;
  }

  override initUI(cfg: PlayerInfoEditParams): void {
    const { nickName, gender, curSignList = [] } = cfg;
    this.defaultAvatarView.active = false;
    showAvatar(this.avatarNode, avatarOf(cfg));
    this.vipSpr.node.grey = !isVip();
    // The chips must exist before `showSaved` below, which fills them and then counts the chosen
    // ones.
    this.signatureList = LABEL_KEYS.map(() => addView(this.layoutSign, SignatureEditItem));
    for (const chip of this.signatureList) chip.init(this);
    this.showCountry(cfg.countryCode);
    this.showSaved({ nickname: nickName, gender, personSignatureList: curSignList });
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, {
      nickEditBtn: () => this.setTyping(true),
      // Opens at the gender picked so far, which may not be saved yet.
      genderEditBtn: () => veltro.gui.open(UIID.SelectGender, { gender: this.cfg.gender }),
      countryEditBtn: this.openCountries,
      confirmBtn: this.save,
      cancelBtn: this.uiAniClose,
      backBtn: this.uiAniClose,
    });
    // The name is compared when typing ends, not at each letter.
    this.wire(on, this.nickIpt.node, 'editing-ended', this.checkChanged);
    // Both pickers answer by event, so the editor needs no hold on either of them.
    this.wireEvents(on, { [GameEvent.CountryRe]: this.showCountry, [GameEvent.GenderRe]: this.pickGender });
  }

  /**
   * The key is not needed, because `checkChanged` reads all the chips anew.
   */
  onUpdateSelectSignature(_key: string): void {
    this.checkChanged();
  }

  checkChanged(): void {
    // With three chosen, 3 < 3 is false and the unchosen chips stop taking taps. Dropping one
    // opens them again.
    const roomForMore = this.personSignatureList.length < this.signSelectLimit;
    for (const chip of this.signatureList) chip.updateCanClick(roomForMore);
    // Only `undefined` means unchanged. An empty list is a real change, namely that all labels
    // were dropped.
    const changed = Object.values(this.change).some((value) => value !== undefined);
    this.confirmBtn.interactable = changed;
    this.confirmTxt.outlineColor = outlineColor(changed ? 'green' : 'slate');
  }

  /** Saves any fields, past the editor's own. */
  __renew(body: ProfileChange): Promise<void> {
    return saveFields(body);
  }

  /**
   * Chips that are not chosen give an empty string, which the filter removes. The rest keep the
   * order of `LABEL_KEYS`.
   */
  private get personSignatureList(): string[] {
    return this.signatureList.map((chip) => chip.getSelectSignKey()).filter(Boolean);
  }

  /** A saved label that has no chip here is no change of the player's. */
  private get signChanged(): boolean {
    // Both sides are in the order of `LABEL_KEYS`, so the order of the saved list does not matter:
    // a saved 005, 002 equals the chosen chips 002, 005.
    return this.personSignatureList.join() !== LABEL_KEYS.filter((key) => this.curSignList.includes(key)).join();
  }

  /** The fields that differ from the saved ones. */
  private get change(): Partial<Profile> {
    const { gender } = this.cfg;
    return {
      nickname: this.nickIpt.string || undefined,
      gender: gender === this.curGender ? undefined : gender,
      personSignatureList: this.signChanged ? this.personSignatureList : undefined,
    };
  }

  private async save(): Promise<void> {
    const saved = await waitFor(saveProfile(this.change));
    // A failed save leaves the box and the picks as they were for another try. The view may also
    // have closed during the wait, and then it must not be touched.
    if (saved && this.isValid) this.showSaved(saved);
  }

  private showSaved({ nickname, gender, personSignatureList }: Profile): void {
    this.curGender = gender;
    this.curSignList = personSignatureList;
    // Keeps the opening parameters in step with what is saved.
    Object.assign(this.cfg, { nickName: nickname, curSignList: personSignatureList });
    this.nickTxt.string = nickname;
    // An empty box counts as no new name, so this also takes the name out of `change`.
    this.nickIpt.string = '';
    this.setTyping(false);
    // Every chip is opened to taps here, and `checkChanged`, at the end of `pickGender`, closes
    // the unchosen ones again if the limit is reached.
    for (const [index, ContentKey] of LABEL_KEYS.entries())
      this.signatureList[index]?.updateInfo({
        ContentKey,
        Select: personSignatureList.includes(ContentKey),
        canClick: true,
      });
    // Comes last because it ends in `checkChanged`, which compares everything set above.
    this.pickGender(gender);
  }

  private setTyping(typing: boolean): void {
    this.nickTxt.node.active = !typing;
    this.nickIpt.node.active = typing;
    // The box gets the focus only once its node is active.
    if (typing) this.nickIpt.focus();
  }

  private pickGender(gender: number): void {
    const shown = shownGender(gender);
    // The raw value is kept and only the display is mapped. An unusual saved gender thus still
    // equals itself and does not count as a change.
    this.cfg.gender = gender;
    this.genderTxt.string = LanguageData.getLangByID(GENDER_KEYS[shown]);
    void showWhenLoaded(this.genderSpr, ResCtrl.Ins.getInfoSpriteAsync(`info-icon-gender-${shown}`));
    this.checkChanged();
  }

  private showCountry(code: string): void {
    // An unknown code gives row -1 and so no country, which leaves the name empty.
    const country = countryArray[countryRowOf(code)];
    this.cfg.countryCode = code;
    this.countryTxt.string = country ? LanguageData.getLangByID(country.KeyCode) : '';
    void showWhenLoaded(this.countrySpr, ResCtrl.Ins.getCountryFlagAsync(code));
  }

  private openCountries(): void {
    FirebaseAnalysis.analytics('country_edit');
    veltro.gui.open(UIID.CountrySelect, {});
  }
}
