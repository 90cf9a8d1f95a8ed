/** What the rows of the settings do. */

import { latinDigits } from '@/engine/text/latinDigits';
import { LanguageData } from '@/framework/language/LanguageData';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { ExternalLinks } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { UIID } from '@/model/UIID';
import { Routing } from '@/net/api/Routing';
import { ask, bare } from '@/net/http/ask';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { followLink } from '@/platform/withoutHost';
import { tips } from '@/ui/dialogs/tips';
import { HALL_MUSIC } from '@/ui/hall/music';
import { ResManager } from '@/ui/res/ResManager';
import { claim } from '@/ui/rewards/claim';
import { EnumSettingItemType as Type } from './settingRows';

const word = (key: string) => LanguageData.getLangByID(key);

/**
 * Called by a row's updateState, both for the stored value when the row is built and for each
 * later change.
 */
export const SWITCHES: Partial<Record<Type, (on: boolean) => void>> = {
  [Type.Music](on) {
    veltro.audio.switchMusic = on;
    // The settings can lie over a match, so the track follows the place: that of the match while
    // its screen is open, that of the hall otherwise.
    if (on) veltro.audio.playMusicLoop(veltro.gui.has(UIID.Ludo) ? 'audios/bg_music' : HALL_MUSIC);
    FirebaseAnalysis.analytics(on ? 'sitting_misic_open' : 'sitting_misic_close');
  },
  [Type.Sound](on) {
    veltro.audio.switchEffect = on;
  },
  [Type.Vibrate](on) {
    ModelLocator.isVibrator = on;
  },
};

/** The gift code and the contact have buttons of their own. */
export const BUTTONS: Partial<Record<Type, () => void>> = {
  [Type.TermsOfService]: () => followLink(ExternalLinks.TERMS),
  [Type.PrivacyPolicy]: () => followLink(ExternalLinks.PRIVACY),
  [Type.DeleteAccount]: confirmDeletion,
  [Type.Promoter]: () => veltro.gui.open(UIID.PromoterDialog, null, tips.getPopCommonEffect()),
};

export function askForGiftCode(): void {
  veltro.gui.open(UIID.InputDialog, {
    title: word('word_gift_code'),
    content: word('words_please_enter'),
    okWord: word('btn_ok'),
    cancelWord: word('btn_cancel'),
    // An empty entry sends nothing. The digits are converted before sending, so that a code typed
    // in another script's numerals can still match.
    okFunc: (code) => code && redeem(latinDigits(code)),
  });
}

async function redeem(activityCode: string): Promise<void> {
  // A gift code may be a promoter's user id, so it is noted as the inviter too, before the answer
  // is known and whatever it is.
  ModelLocator.user.inviter = activityCode;
  // A refused or failed claim ends here, so okFunc never hands a rejected promise to the dialog.
  await claim(ask(Routing.apis.ActivityCode, { activityCode }, bare)).catch(() => {});
}

/**
 * The deletion hangs on okFunc alone, so cancelling leaves the account untouched.
 */
function confirmDeletion(): void {
  veltro.gui.open(UIID.GeneralDialog, {
    title: word('btn_delete_account'),
    content: word('general_dialog_words2'),
    okWord: word('btn_delete'),
    cancelWord: word('btn_cancel'),
    needCancel: true,
    okFunc: deleteAccount,
  });
}

async function deleteAccount(): Promise<void> {
  veltro.gui.waitOpen();
  try {
    // A refusal throws, which skips the next two steps and leaves the player in the settings,
    // still signed in.
    await Apps.loginProxy.delAccount();
    ResManager.Ins.clear();
    veltro.gui.open(UIID.Login);
  } catch {
    // The player has been told.
  } finally {
    // Runs after success and failure alike; otherwise a refused deletion would leave the waiting
    // cover over the screen.
    veltro.gui.waitClose();
  }
}
