/*
 * Answers the routes by which a player signs in, binds a social account, signs out or deletes the
 * account. Guest and social sign-ins reduce the request to a kind and an identity, and signIn
 * finds the account known by that pair or creates one. makeSocial turns an account into a social
 * one, both for a new account and for a guest who binds a provider. Sign-ins and binding all end
 * in replyFor, which gathers the profile, roles and wallet into one reply.
 */
import { TOKEN_PREFIX } from '@standins/phone/calls/signIn';
import { StringUtil } from '@/framework/utils/StringUtil';
import type { LoginReply } from '@/net/api/account';
import { type Account, guestNickname, hostMarksOf } from '../core/Accounts';
import { type Checked, oneOf, optional, text } from '../core/checks';
import { Failure, refuse } from '../core/Refusal';
import type { HttpRequest } from '../core/Router';
import { diamonds, gold, item } from '../core/rewards';
import type { Server } from '../core/Server';
import { LONGEST_NICKNAME } from './profile/editing';

type Headers = HttpRequest['headers'];

/** The kind of identity by which a guest is known. */
export const DEVICE = 'device';

/** What the login screen and the social page promise for a social account. A player gets it once for each provider. */
const SOCIAL_WELCOME = [gold(2000), diamonds(10)];

/** The social page promises it on top, for Facebook. */
const SPECIAL_DIE = 103005;

/**
 * Either identity field may be missing here; identityOf refuses when both are. The fixed channels
 * also keep a social sign-in from passing 'device' as its kind.
 */
const CREDENTIALS = {
  channel: oneOf('facebook', 'google', 'apple'),
  unionid: optional(text),
  accessToken: optional(text),
};

/**
 * With || an empty header counts as a missing one, so the second is tried and the result is ''
 * when neither says anything.
 */
const deviceOf = (headers: Headers) => headers['x-device-idfa'] || headers['x-device-androidid'] || '';

/** No provider is here to vouch for it. Google's sign-in names no user, so its token stands for one. */
const identityOf = ({ unionid, accessToken }: Checked<typeof CREDENTIALS>) =>
  unionid ?? accessToken ?? refuse('The sign-in names no user.', Failure.BadRequest);

/**
 * An access token may stand in for the identity, so its prefix is taken off before the rest serves
 * as a nickname of limited length.
 */
const nameOf = (identity: string) => StringUtil.sub(identity.replace(TOKEN_PREFIX, ''), LONGEST_NICKNAME);

/** Signing in and out, as a guest or with a social account. */
export function login({ api, accounts, wallet, sockets }: Server): void {
  // The factory makes a fresh list for each account; a shared one would let one player's welcome
  // use up another's.
  const welcomesOf = accounts.state('socialWelcomes', () => ({ providers: [] as string[] }));

  // Sends back the token it is given and issues none, so a caller decides between a new token and
  // the present one. isRegister is 1 only for an account created by this very request.
  function replyFor(account: Account, token: string, isRegister = 0): LoginReply {
    const { userId, accountType, nickname, avatar, gender, country, equipment, rank } = account;
    const extraInfo = {
      frameId: equipment.frame,
      doubleExpLeftSeconds: wallet.doubleExpSecondsOf(account),
      vipType: wallet.vipTypeOf(account),
      playerRank: rank,
    };
    const profile = { nickname, avatar, presetAvatar: equipment.avatar, gender, country, extraInfo };
    const roles = { promoter: account.promoter ? 1 : 0, ...hostMarksOf(account) };
    return { userId, token, accountType, isRegister, ...roles, ...profile, ...wallet.capitalOf(account) };
  }

  // The type follows the latest provider even when its welcome was given before, which is why it
  // is set ahead of the early return. The nickname changes only while it is still the guest's
  // default, so a name the player chose survives. Binding Google and then Facebook pays the
  // welcome twice, but binding Google again pays nothing.
  function makeSocial(account: Account, channel: string, identity: string): void {
    const { providers } = welcomesOf(account);
    account.accountType = channel;
    if (account.nickname === guestNickname(account.userId)) account.nickname = nameOf(identity);
    if (providers.includes(channel)) return;
    providers.push(channel);
    wallet.grant(account, ...SOCIAL_WELCOME);
    // Someone who already holds the die gets no second one.
    if (channel === 'facebook' && !account.props[SPECIAL_DIE]) wallet.grant(account, item(SPECIAL_DIE));
  }

  // A known identity only gets a new token: its nickname, country and welcome are left alone.
  // Creation comes first for a new one, since makeSocial and identify both need the account.
  function signIn(kind: string, identity: string, headers: Headers): LoginReply {
    const known = accounts.identifiedBy(kind, identity);
    if (known) return replyFor(known, accounts.issueToken(known));
    const account = accounts.create();
    if (kind !== DEVICE) makeSocial(account, kind, identity);
    // 'in' becomes 'IN' and is taken; a missing header or 'IND' fails the pattern and leaves the
    // country that the account was created with.
    const country = headers['x-country-code']?.toUpperCase() ?? '';
    if (/^[A-Z]{2}$/.test(country)) account.country = country;
    accounts.identify(account, kind, identity);
    return replyFor(account, accounts.issueToken(account), 1);
  }

  api.openRoute('/index/accountExist', {}, ({ headers }) => !!accounts.identifiedBy(DEVICE, deviceOf(headers)));

  api.openRoute('/authz/login/guestLogin', {}, ({ headers }) =>
    signIn(DEVICE, deviceOf(headers) || refuse('The device did not say who it is.', Failure.BadRequest), headers),
  );

  api.openRoute('/authz/login/loginByApp', CREDENTIALS, ({ body, headers }) =>
    signIn(body.channel, identityOf(body), headers),
  );

  // Returns the token that came with the request, so the client goes on with the one it has.
  api.route('/authz/login/autoLogin', {}, ({ account, headers }) => replyFor(account, headers['x-token'] ?? ''));

  // The owner is looked up before identify, so an identity held by another player is refused
  // before anything changes. Binding one's own again passes and brings no second welcome.
  api.route('/authz/login/bindThirdApp', CREDENTIALS, ({ account, body }) => {
    const owner = accounts.identifiedBy(body.channel, identityOf(body));
    if (owner && owner !== account) refuse('That account already belongs to another player.');
    accounts.identify(account, body.channel, identityOf(body));
    makeSocial(account, body.channel, identityOf(body));
    return replyFor(account, accounts.issueToken(account));
  });

  api.route('/authz/logout', {}, ({ account, headers }) => accounts.signOut(account, headers['x-token'] ?? ''));

  // The connections are dropped while the account still exists, and only then is it removed.
  api.route('/authz/delAccount', {}, ({ account }) => {
    sockets.drop(account);
    accounts.remove(account);
  });
}
