import type { ExtraEarnItem } from '@/model/wire/ludo';

/** Coins that fly to one seat, and the figures shown when they have landed. */
export interface Transfer {
  spenders: [sitNo: number, change: number][];
  earner: number;
  total: number;
}

/** A notice has one earner or one spender. A spender who pays several shows the whole loss with each flight. */
export function transfersOf(items: readonly ExtraEarnItem[]): Transfer[] {
  const all = items.map(({ earnerSitNo = 0, spenderSitNo = 0, earnNum = 0 }) => ({
    earnerSitNo,
    spenderSitNo,
    earnNum,
  }));
  const [first, second = first] = all;
  const paid = all.filter(({ earnNum }) => earnNum > 0);
  const total = paid.reduce((sum, { earnNum }) => sum + earnNum, 0);
  if (!first || total === 0) return [];
  if (first.earnerSitNo === second?.earnerSitNo) {
    return [
      { spenders: paid.map(({ spenderSitNo, earnNum }) => [spenderSitNo, -earnNum]), earner: first.earnerSitNo, total },
    ];
  }
  return paid.map(({ earnerSitNo, earnNum }) => ({
    spenders: [[first.spenderSitNo, -total]],
    earner: earnerSitNo,
    total: earnNum,
  }));
}
