import { shortName } from '@/framework/utils/StringUtil';
import type { FragmentGiftRecord } from '@/net/api/backpack';
import { itemOf } from '@/ui/lists/virtual-list/itemOf';
import { itemRow, tableWords } from '../entries';
import { fragmentBadge } from '../looks';
import { LONGEST_NICKNAME, recordRow } from './rows.layout';

/** One fragment that was given or received, and the friend at the other end. */
export class SendGiftRecordItem extends itemOf(recordRow) {
  updateInfo({ friendNickname, propId }: FragmentGiftRecord): void {
    const { propName, quality } = itemRow(propId);
    this.nickTxt.string = shortName(friendNickname, LONGEST_NICKNAME);
    this.fragmentTxt.string = tableWords(propName);
    this.badgeSpr.picture = fragmentBadge(quality);
  }
}
