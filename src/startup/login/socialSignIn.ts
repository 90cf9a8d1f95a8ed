import { LanguageData } from '@/framework/language/LanguageData';
import { OS } from '@/framework/utils/OS';
import { veltro } from '@/framework/veltro';
import { ModelLocator } from '@/model/ModelLocator';
import { UIID } from '@/model/UIID';
import { NativeUtils } from '@/platform/NativeUtils';
import { awaitSignIn } from '@/platform/withoutHost';
import { type Milestone, milestone } from '../milestone';

const { General } = NativeUtils;

/** The first version of the app whose host can sign in with Google. Compared as text. */
const GOOGLE_SINCE = '2008020';

export type Provider = 'facebook' | 'google' | 'apple';

const PROVIDERS: Record<Provider, { step?: Milestone; ask: () => void }> = {
  facebook: { step: 'FACEBOOK_GET_INFO', ask: General.loginFacebook },
  google: { step: 'GOOGLE_GET_INFO', ask: General.loginGoogle },
  apple: { ask: General.loginApple },
};

function askToUpdate(): void {
  veltro.gui.open(UIID.GeneralDialog, {
    title: LanguageData.getLangByID('common_prompt_title_sys'),
    content: LanguageData.getLangByID('login_update_for_google'),
    okWord: LanguageData.getLangByID('common_prompt_ok'),
    cancelWord: LanguageData.getLangByID('common_prompt_cancal'),
    okFunc: General.openInGooglePlay,
  });
}

/** Has the host show its sign-in; the result comes as an event. False when the app is too old for it. */
export function beginSignIn(provider: Provider): boolean {
  if (provider === 'google' && OS.os.native && ModelLocator.appVersion < GOOGLE_SINCE) {
    askToUpdate();
    return false;
  }
  const { step, ask } = PROVIDERS[provider];
  if (step) milestone(step);
  awaitSignIn(ask);
  return true;
}
