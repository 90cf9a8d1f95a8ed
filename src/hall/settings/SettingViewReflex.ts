/*
 * Runs the settings pop-up. onAdded settles whether the form is limited, initUI builds the panel
 * and its rows from that, and initEvent ties the buttons and the sign-in results to their
 * follow-ups. A successful binding turns a guest into a member, so the login button and the rows
 * are then made anew. Texts that depend on the language pass through languageLayout, which
 * SettingViewMediator calls when the language changes.
 */
import { LanguageData } from '@/framework/language/LanguageData';
import { captioned } from '@/framework/language/say';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { GameEvent } from '@/model/GameEvent';
import { ModelLocator } from '@/model/ModelLocator';
import { isGuest } from '@/model/player/isGuest';
import { UIID } from '@/model/UIID';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { FirebaseEventNames } from '@/platform/analytics/FirebaseEventNames';
import { bindAccount } from '@/platform/bindAccount';
import { ROW } from './SettingItemView.layout';
import { SettingItemViewReflex } from './SettingItemViewReflex';
import { MARGINS, RelatedSettingView } from './SettingView.layout';
import { SettingViewMediator } from './SettingViewMediator';
import { type SettingItemConfig, settingRows } from './settingRows';
import { switchToApple } from './switchToApple';

/**
 * In seconds: of every 35 the bubble is up for 5 and hidden for 30.
 */
const BUBBLE = { shownSeconds: 5, everySeconds: 35 };

/** The switches and the legal links; in the full form also the gift code, the language and the account. */
export class SettingViewReflex extends RelatedSettingView {
  /**
   * Read by initUI and the row methods, so onAdded has to set it before they run.
   */
  limited = true;

  override onAdded(params: RelatedSettingView['params']): void {
    super.onAdded(params);
    // A boolean counts as it stands. Otherwise only an object with a page gives the full form: {
    // page: 0 } is full, while {}, null and undefined are limited.
    this.limited = typeof params === 'boolean' ? params : params?.page === undefined;
  }

  override async initUI(): Promise<void> {
    this.register(SettingViewMediator);
    FirebaseAnalysis.analytics(FirebaseEventNames.OPEN_SETTING);
    this.landfallMc.active = !this.limited;
    this.updateUI();
    // No rows exist yet, so this reaches the panel's own texts; each row writes its label when it
    // is built.
    this.languageLayout(veltro.language.current);
    await this.showRows();
  }

  override initEvent(on: boolean): void {
    // Wraps a follow-up so that it runs on success only; a failed sign-in just closes the waiting
    // cover, which would otherwise stay up.
    const ifSignedIn = (goOn: () => unknown) => (success: boolean) => (success ? goOn() : veltro.gui.waitClose());
    this.wireTaps(on, {
      languageBtn: () => veltro.gui.open(UIID.LanguageView),
      loginOperationBtn: () => (isGuest() ? veltro.gui.open(UIID.LoginAccount) : this.logout()),
    });
    this.wireEvents(on, {
      [GameEvent.LoginApp_Facebook]: ifSignedIn(() => bindAccount('FACEBOOK')),
      [GameEvent.LoginApp_Google]: ifSignedIn(() => bindAccount('GOOGLE')),
      [GameEvent.LoginApp_Apple]: ifSignedIn(switchToApple),
      [GameEvent.LoginAppBindSuccess]: () => {
        this.updateUI();
        return this.showRows();
      },
    });
  }

  override uiAniClose(): void {
    // Keeps a second tap from starting the close again during the animation.
    this.closeBtn.interactable = false;
    super.uiAniClose();
  }

  logout(): void {
    Apps.loginProxy.fullLogout();
  }

  updateUI(): void {
    this.writeLoginButton();
    this.flashLoginBubble();
    // The repeat goes on for a member too, where each turn leaves the bubble hidden.
    this.schedule(this.flashLoginBubble, BUBBLE.everySeconds);
  }

  override languageLayout(language: string): void {
    const { languages, languageWords } = veltro.language;
    // The two lists match by position. An unknown language has index -1, which reads undefined and
    // falls back to "English".
    const nameKey = languageWords[languages.indexOf(language)];
    this.languageTxt.string = nameKey ? LanguageData.getLangByID(nameKey) : 'English';
    const version = `${ModelLocator.appVersion}(${ModelLocator.getHotupdateVersion()})`;
    this.versionTxt.string = captioned('settings_version', version);
    this.writeLoginButton();
    super.languageLayout(language);
    for (const row of this.settingMc.getComponentsInChildren(SettingItemViewReflex)) row.languageLayout(language);
  }

  /** A guest has fewer. */
  private async showRows(): Promise<void> {
    const rows = settingRows(this.limited);
    // Set before the rows are awaited, so the panel has its final size while they come in one by
    // one.
    this.hallSetting.h = this.heightFor(rows);
    // After a binding the old rows are still here, and the new ones would be added below them.
    this.settingMc.destroyAllChildren();
    for (const row of rows) {
      await this.settingMc.addReflex(SettingItemViewReflex, row);
      // The screen can be closed during the wait, and a destroyed view must get no more rows.
      if (!this.isValid) return;
    }
  }

  private heightFor(rows: SettingItemConfig[]): number {
    // The 1 is the line that the three switches share. A guest's full form has four more, so 84 +
    // 5 * 96 - 12 + 152 + 84 = 788; the limited form has two more and no login area, so 84 + 3 *
    // 96 - 12 + 84 = 444.
    const lines = 1 + rows.filter(({ isToggle }) => !isToggle).length;
    const loginArea = this.limited ? 0 : MARGINS.loginArea;
    return MARGINS.head + lines * (ROW.h + ROW.gap) - ROW.gap + loginArea + MARGINS.foot;
  }

  private writeLoginButton(): void {
    this.loginOperationTxt.string = LanguageData.getLangByID(isGuest() ? 'btn_login' : 'btn_logout');
  }

  private flashLoginBubble(): void {
    this.loginQipao.active = isGuest();
    this.scheduleOnce(this.hideLoginBubble, BUBBLE.shownSeconds);
  }

  private hideLoginBubble(): void {
    this.loginQipao.active = false;
  }
}
