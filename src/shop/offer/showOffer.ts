import type { Label, Node } from '@/engine';
import { TimeUtil } from '@/framework/time/TimeUtil';
import { offerSecondsLeft } from '@/model/bankruptcyOffer';
import { ModelLocator } from '@/model/ModelLocator';

/** Keeps an `offerRibbon` up with the offer to a bankrupt player. For every frame: it can begin or end at any time. */
export function showOffer({ tipBg, timeTxt }: { tipBg: Node; timeTxt: Label }): void {
  const left = offerSecondsLeft(ModelLocator.shopFreeTime);
  tipBg.active = left > 0;
  timeTxt.string = TimeUtil.FormatTimeToHHMMSS(left);
}
