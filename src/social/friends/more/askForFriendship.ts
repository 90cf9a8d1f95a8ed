/** The two ways in which the "More Friends" tab and dialog send a request. */
import type { EditBox } from '@/engine';
import { latinDigits } from '@/engine/text/latinDigits';
import { veltro } from '@/framework/veltro';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { isFriend } from '../circle';
import type { InviteeVO } from '../InviteeVO';
import { requestFriend } from '../requestFriend';

/** Sends the id as it was typed, though in Latin digits, and lets the server judge it. One that is refused stays in the field. */
export async function askTypedId(field: EditBox, analyticsEvent?: string): Promise<void> {
  if (field.string === '') return veltro.gui.toast('friend_wrong_id', true);
  if (analyticsEvent) FirebaseAnalysis.analytics(analyticsEvent);
  if ((await requestFriend(latinDigits(field.string))) && field.isValid) field.string = '';
}

/** Nothing is left to ask: the request has gone out, or the two are friends by now. */
export const isAsked = ({ invited, data }: InviteeVO): boolean => invited || isFriend(data.userId);

/** Marks the player at once, and takes the mark back if the request fails. */
export async function askRecommended(player: InviteeVO, showMark: () => void): Promise<void> {
  player.invited = true;
  showMark();
  player.invited = await requestFriend(player.data.userId);
  showMark();
}
