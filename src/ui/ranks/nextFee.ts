/** "Play again" on a ranked result. Whether the next match is free, only the server knows. */
import type { Label } from '@/engine';
import { say } from '@/framework/language/say';
import { Apps } from '@/model/Apps';
import { Notices } from '@/model/Notices';
import type { UserRankRecord } from '@/net/api/ranked';
import { button, label, type TapOptions } from '../kit';
import { abovePrice, price, showPrice } from '../widgets/price';

export const feeOf = (record?: UserRankRecord): number =>
  !record || record.freeTimePeriod || record.freeTimes > 0 ? 0 : Number(record.entranceFee);

export const playAgainButton = ({ w, ...place }: TapOptions & { w: number }) =>
  button(
    'againBtn',
    { w, ...place },
    abovePrice(
      label('Word', { text: 'translate_30', size: 34, outline: 'green', w: w - 40 }),
      price('LayoutTicket', 'numTxt', { active: false }),
    ),
  );

/** What that button costs. */
export class NextFee {
  private named?: number;

  constructor(private readonly view: { isValid: boolean; numTxt: Label }) {}

  async read(): Promise<void> {
    const record = await Apps.rankMatchProxy.rankUserRank(true).catch(() => undefined);
    const { isValid, numTxt } = this.view;
    if (!record || !isValid) return;
    this.named = feeOf(record);
    showPrice(numTxt, this.named, say('translate_5'));
  }

  /** Has the ranked page search. At a fee that was not named, it waits for a tap there. */
  search(): void {
    const { rankUserRankData: record } = Apps.rankMatchProxy;
    if (record && feeOf(record) === this.named)
      Apps.facade.sendNotification(Notices.RankMatch.APP_RankMatch_StartMatching);
  }
}
