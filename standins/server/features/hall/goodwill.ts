/*
 * Hands out one-time gifts and remembers by name which ones each account has had. Code exchange,
 * the community gift and the exit survey all pay through `give`, which refuses a name already on
 * the list. The survey also keeps the player's latest answers.
 */
import type { Account } from '../../core/Accounts';
import { flag, list, note, text } from '../../core/checks';
import { expOfLevel } from '../../core/levels';
import { refuse } from '../../core/Refusal';
import { withEnvelope } from '../../core/Router';
import { diamonds, experience, gold, type Reward } from '../../core/rewards';
import type { Server } from '../../core/Server';
import { REASONS_TO_LEAVE, wordsFor } from './wordings';

/** Also makes its player a host. */
const HOST_CODE = 'HOST';
/**
 * Keys must be in capitals, because the code a player types is trimmed and put in capitals before
 * the lookup.
 */
const GIFT_CODES = new Map([
  [HOST_CODE, [gold(100)]],
  ['WELCOME', [gold(2000), diamonds(10)]],
  ['LEVEL5', [experience(expOfLevel(5))]],
]);
const PROMOTER_GIFT = [gold(1000)];
const COMMUNITY_GIFT = [gold(500)];
const STAYING_GIFT = [gold(300)];
/**
 * When a sixth answer comes in, the oldest is dropped.
 */
const KEPT_ANSWERS = 5;
const MOST_REASONS = 10;

/** Gifts that a player gets once: for a code, for joining the community, and for staying after the exit survey. */
export function goodwill(server: Server) {
  const { api, accounts, wallet } = server;
  const stateOf = accounts.state('goodwill', () => ({
    given: [] as string[],
    feedback: [] as { content: string[]; stay: boolean }[],
  }));

  // Gift names are used outside this feature too: the marquee asks for `code:WELCOME` to leave out
  // its first tip. A change to the naming must be made there as well.
  const hasHad = (account: Account, gift: string) => stateOf(account).given.includes(gift);

  function give(account: Account, gift: string, rewards: Reward[]): Reward[] {
    if (hasHad(account, gift)) refuse('You have already received this gift.');
    // Noted before the grant, so anything that runs during the grant already sees the gift as
    // given.
    stateOf(account).given.push(gift);
    return wallet.grant(account, ...rewards);
  }

  api.route('/activityCode/exchange', { activityCode: text }, ({ account, body }) => {
    const code = body.activityCode.trim().toUpperCase();
    const rewards = GIFT_CODES.get(code);
    // Happens before `give`, so it takes effect even if the gift is then refused as already
    // received.
    if (code === HOST_CODE) account.host = true;
    if (rewards) return give(account, `code:${code}`, rewards);
    const promoter = accounts.find(code);
    if (!promoter?.promoter || promoter === account) refuse('This gift code is not valid.');
    // The name is the same for all promoters, so a player who has used one promoter's id cannot
    // use another's.
    return give(account, 'promoter', PROMOTER_GIFT);
  });

  api.route('/index/receiveOfficialCoin', {}, ({ account }) => give(account, 'community', COMMUNITY_GIFT));

  api.route('/user/profile/listFeedbackOption', {}, ({ account, headers }) =>
    withEnvelope({ options: [...wordsFor(headers, REASONS_TO_LEAVE)] }, { availableCoin: !hasHad(account, 'staying') }),
  );

  api.route('/user/profile/feedback', { content: list(note, MOST_REASONS), stay: flag }, ({ account, body }) => {
    stateOf(account).feedback = [...stateOf(account).feedback, body].slice(-KEPT_ANSWERS);
    // A second wish to stay is answered with an empty list, not a refusal, so the answer is still
    // accepted.
    return body.stay && !hasHad(account, 'staying') ? give(account, 'staying', STAYING_GIFT) : [];
  });

  return { stateOf, hasHad };
}
