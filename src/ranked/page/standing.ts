/** The words that the ranked page makes of the server's record. */
import { captioned, say } from '@/framework/language/say';
import { Utils } from '@/framework/utils/Utils';
import type { UserRankRecord } from '@/net/api/ranked';
import { feeOf } from '@/ui/ranks/nextFee';

const TIME_OF_DAY = 'HH:MM'.length;

export const winRateOf = ({ winCount, totalCount }: UserRankRecord) =>
  `${totalCount > 0 ? Math.round((100 * winCount) / totalCount) : 0}%`;

/** On a device so many hours ahead of UTC. Empty when the line is hidden. */
export function openingHoursOf({ openTime, openTimeTips }: UserRankRecord, offsetHours: number): string {
  if (!openTime || !openTimeTips) return '';
  const ends = [openTime.slice(0, TIME_OF_DAY), openTime.slice(-TIME_OF_DAY)].map((time) =>
    Utils.Tool.convertUTCPlus4ToAllTimeZones(time, offsetHours),
  );
  return ends.includes('') ? openTimeTips : say('ranked_opening_hours', ends.join('-'));
}

export interface PriceTag {
  caption: string;
  /** The smaller line beneath it. */
  note?: string;
  /** The caption is an amount of gold. */
  isFee?: boolean;
}

export function priceTagOf(record: UserRankRecord): PriceTag {
  if (!record.openTimePeriod) return { caption: say('translate_5') };
  if (record.freeTimePeriod) return { caption: say('translate_5'), note: record.freeTimeTips };
  if (record.freeTimes > 0) return { caption: say('translate_6'), note: captioned('translate_7', record.freeTimes) };
  return { caption: String(feeOf(record)), isFee: true };
}
