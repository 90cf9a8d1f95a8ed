import { UIID } from '@/model/UIID';
import { noteAccount, whileSignedIn } from '@/net/proxies/forgetAccount';
import { restsInHall } from '../hall/rest';
import { isAtBoard } from '../match/backToHall';
import { PopupSystem } from '../queues/PopupSystem';
import type { RewardPopUpParams, RewardRecord } from './RewardType';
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

/** The next match drops whatever waits, and these have not been seen. */
function showInHall(params: RewardPopUpParams, isSameAccount = noteAccount()): void {
  const onAbandoned = () => !restsInHall() && isSameAccount() && showInHall(params, isSameAccount);
  PopupSystem.Ins.openInHall(UIID.RewardPopUp, params, { onAbandoned });
}

/**
 * For every request that grants something: shows what it has brought, in its turn, and gives the answer. If a match has
 * taken the place of `screen` by then, the rewards wait for the hall. It settles like the request, but never after a
 * sign-out: then nothing shows to the next player.
 */
export async function claim<Reply extends Answer | undefined>(
  request: Promise<Reply>,
  screen?: { readonly isValid: boolean },
  { leadUp, afterwards }: Ceremony = {},
): Promise<Reply> {
  const answer = await whileSignedIn(request);
  const rewards = takeRewards(answer);
  const show = () => {
    if (rewards.length === 0) afterwards?.();
    else if (screen?.isValid || !isAtBoard()) showRewards(rewards, afterwards);
    else showInHall({ rewards, backFunc: afterwards });
  };
  if (leadUp && rewards.length > 0 && screen?.isValid) leadUp(show);
  else show();
  return answer;
}
