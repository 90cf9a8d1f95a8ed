/*
 * Lets players change their nickname, gender, country and labels through one route. The checks in
 * CHANGE first clean or refuse each field, then the handler fills omitted fields from the account
 * and tests the waiting times. Writing starts only after the last possible refusal, so that order
 * must stay.
 */
import { ApiCode } from '@/net/api/Api';
import { Gender } from '@/net/api/friends';
import { countryRowOf } from '@/social/friends/profile/countries';
import { LABEL_KEYS, MOST_LABELS } from '@/social/friends/profile/labels';
import { type Check, list, oneOf, optional, text } from '../../core/checks';
import { refuse } from '../../core/Refusal';
import type { Server } from '../../core/Server';
import { DAY } from '../../core/time';
import { profiles } from '../profiles';

export const LONGEST_NICKNAME = 20;
const BETWEEN_CHANGES_MS = 60 * DAY;

/**
 * Counts characters as a reader sees them: an emoji joined from several code points is one, where
 * length would give more.
 */
const characters = new Intl.Segmenter();

/**
 * A missing name passes as undefined and keeps the old one. Spaces are collapsed before counting,
 * so a name of blanks ends up empty and is refused.
 */
const nickname: Check<string | undefined> = (value, field) => {
  if (value == null) return undefined;
  const name = text(value, field).replace(/\s+/g, ' ').trim();
  const { length } = [...characters.segment(name)];
  return length > 0 && length <= LONGEST_NICKNAME ? name : refuse('A nickname needs 1 to 20 characters.');
};

const country: Check<string> = (value, field) => {
  const code = text(value, field);
  return countryRowOf(code) >= 0 ? code : refuse('There is no such country.');
};

/**
 * Duplicates go before the count, so the same label sent four times counts as one.
 */
const labels: Check<string[]> = (value, field) => {
  const keys = [...new Set(list(oneOf(...LABEL_KEYS))(value, field))];
  return keys.length <= MOST_LABELS ? keys : refuse('You can carry up to three labels.');
};

const CHANGE = {
  nickname,
  gender: optional(oneOf(Gender.Secret, Gender.Male, Gender.Female)),
  countryCode: optional(country),
  personSignatureList: optional(labels),
};

/** A player's changes to the own profile. One that is refused in any field changes nothing. */
export function editing(server: Server): void {
  const { labelsOf } = server.use(profiles);
  const locksOf = server.accounts.state('profileLocks', () => ({ genderUntil: 0, countryUntil: 0 }));

  server.api.route('/user/profile/renew', CHANGE, ({ account, body }) => {
    const { nickname = account.nickname, gender = account.gender, countryCode = account.country } = body;
    // Both objects are the stored state itself, so the assignments below are what saves the
    // change.
    const [locks, carried, now] = [locksOf(account), labelsOf(account), server.now()];
    // Sending the present value again is no change: it neither meets the lock nor extends it.
    const [newGender, newCountry] = [gender !== account.gender, countryCode !== account.country];
    if (newGender && now < locks.genderUntil) refuse('Gender can be changed only once in 60 days.');
    if (newCountry && now < locks.countryUntil) refuse('The country changed recently.', ApiCode.CountryChangedRecently);

    if (newGender) locks.genderUntil = now + BETWEEN_CHANGES_MS;
    if (newCountry) locks.countryUntil = now + BETWEEN_CHANGES_MS;
    Object.assign(account, { nickname, gender, country: countryCode });
    // An empty list clears the labels, because ?? falls back only when the field is missing.
    carried.personSignatureList = body.personSignatureList ?? carried.personSignatureList;
    return { nickname, gender, countryCode, ...carried };
  });
}
