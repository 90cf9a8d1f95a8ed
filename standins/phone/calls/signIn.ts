import type { HostEvent } from '@/platform/bridge/protocol';
import type { Calls, Handset } from '../Handset';

/** Before the account's name, which is all that a token tells. */
export const TOKEN_PREFIX = 'simulated-token-';

/** The three providers. A name is the whole of an account: the same name on another phone is the same player. */
export function signIn(phone: Handset): Calls {
  const provider = (title: string, event: HostEvent) => async () => {
    const { choice, value } = await phone.surface.ask({
      title: `Sign in with ${title}`,
      text: 'Any name will do. The same name is the same account on every phone.',
      field: { label: 'Account', value: phone.profile.owner },
      choices: { complete: 'Sign in', fail: 'Fail', cancel: 'Cancel' },
    });
    const id = value.trim();
    const token = TOKEN_PREFIX + id;
    const signedIn = choice === 'complete' && id !== '';
    if (choice === 'fail') phone.emit('ToastMessage', `${title} could not sign you in.`);
    phone.emit(event, signedIn ? { success: 1, id, token, idToken: token, code: 'simulated' } : { success: 0 });
  };

  return {
    loginFacebook: provider('Facebook', 'facebookInfo'),
    loginGoogle: provider('Google', 'googleLoginInfo'),
    loginApple: provider('Apple', 'appleLoginInfo'),
  };
}
