import { whileSignedIn } from '@/net/proxies/forgetAccount';
import { hasTime } from '../hall/rest';
import type { RewardRecord } from './RewardType';
import { showRewards } from './showRewards';

const LISTS = ['rewards', 'rewardList', 'signInRewardList', 'accumulateRewardList'] as const;

/** The forms in which the server answers a claim: a bare list, or lists by these names. */
export type Answer = readonly RewardRecord[] | { readonly [Name in (typeof LISTS)[number]]?: readonly RewardRecord[] };

interface Ceremony {
  /** Leads up to the rewards and then calls `show`, in place of showing them at once. It needs both them and the screen. */
  leadUp?(show: () => void): void;
  /** Runs when the player has looked at the rewards, or at once if there are none to look at. */
  afterwards?(): void;
}

/** A repeat of a request gets the first one's answer, whose rewards show once. */
const taken = new WeakSet<Answer>();

function takeRewards(answer: Answer | undefined): readonly RewardRecord[] {
  if (!answer || taken.has(answer)) return [];
  taken.add(answer);
  return 'length' in answer ? answer : LISTS.flatMap((name) => answer[name] ?? []);
}

/**
 * For every request that grants something: shows what it has brought, in its turn, and gives the answer. A player who has
 * left `screen` by then is shown it when they have time, also if what leads up to it never ends. It settles like the
 * request, but never after a sign-out: then nothing shows to the next player.
 */
export async function claim<Reply extends Answer | undefined>(
  request: Promise<Reply>,
  screen?: { readonly isValid: boolean },
  { leadUp, afterwards }: Ceremony = {},
): Promise<Reply> {
  const answer = await whileSignedIn(request);
  const rewards = takeRewards(answer);
  let isLedUp = !leadUp;
  if (rewards.length === 0) afterwards?.();
  else showRewards(rewards, afterwards, () => (screen?.isValid ? isLedUp : hasTime()));
  if (rewards.length > 0 && screen?.isValid)
    leadUp?.(() => {
      isLedUp = true;
    });
  return answer;
}
