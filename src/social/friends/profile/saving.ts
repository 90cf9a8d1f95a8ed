/** Changes of the own profile, and all that must follow one even when its screen has closed meanwhile. */
import { LanguageData } from '@/framework/language/LanguageData';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { GameEvent } from '@/model/GameEvent';
import { ModelLocator } from '@/model/ModelLocator';
import { ApiCode } from '@/net/api/Api';
import type { ProfileChange } from '@/net/api/friends';
import { Routing } from '@/net/api/Routing';
import { ask, askQuietly, type Failure, succeeds } from '@/net/http/ask';
import { noteAccount } from '@/net/proxies/forgetAccount';
import { tellFailure } from '@/net/tellFailure';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { ChatUtility } from '../../chat/ChatUtility';

/** It belongs to the device, not to the account. */
const COUNTRY_KEY = 'selfCountry';

export type Profile = Required<Pick<ProfileChange, 'nickname' | 'gender' | 'personSignatureList'>>;

export const storedCountry = (): string => veltro.storage.get(COUNTRY_KEY);

const tellWhyNot: Failure = (reply) =>
  tellFailure(
    reply?.code === ApiCode.CountryChangedRecently ? LanguageData.getLangByID('translate_70') : reply?.message,
  );

export async function saveCountry(countryCode: string): Promise<void> {
  if (!(await succeeds(askQuietly(Routing.apis.Renew, { countryCode }, tellWhyNot)))) return;
  FirebaseAnalysis.analytics('country_edit_success');
  veltro.storage.set(COUNTRY_KEY, countryCode);
  veltro.message.dispatchEvent(GameEvent.CountryRe, countryCode);
}

/** Gives the profile as the server now holds it. Nothing after a refusal, which the request has shown. */
export async function saveProfile(change: Partial<Profile>): Promise<Profile | undefined> {
  const isSameAccount = noteAccount();
  const request = Apps.httpProxy.Renew(change.nickname, change.gender, undefined, change.personSignatureList);
  const reply = await request.catch(() => undefined);
  if (!reply || !isSameAccount()) return undefined;
  const { user } = ModelLocator;
  const { nickname = user.nickname, gender = user.gender, personSignatureList = [] } = reply;
  const profile = { ...reply, nickname, gender, personSignatureList };
  Object.assign(user, { nickname, gender });
  ChatUtility.Instance.updateUserInfo();
  veltro.message.dispatchEvent(GameEvent.PlayerInfoRe, profile);
  // The card may lie over a board or a room that names the player.
  void veltro.gui.reload();
  veltro.gui.toast('translate_396', true);
  veltro.storage.set('RenewFinish', '1');
  return profile;
}

/** Saves any fields, and takes every text and list of the reply that is not empty into the user record. */
export async function saveFields(body: ProfileChange): Promise<void> {
  const request = ask(Routing.apis.Renew, body);
  if (!(await succeeds(request))) return;
  FirebaseAnalysis.analytics('nickname_edit_success');
  for (const [name, value] of Object.entries((await request) ?? {})) {
    const isFilled = (typeof value === 'string' || Array.isArray(value)) && value.length > 0;
    if (isFilled && !(name in Object.prototype)) Reflect.set(ModelLocator.user, name, value);
  }
  ChatUtility.Instance.updateUserInfo();
}
