/*
 * Opens the settings in their different forms: the boolean is the limited flag, so false gives the
 * full list and true the short one for a match.
 */
import type { Stories } from '@tools/gallery/story';
import { ModelLocator } from '@/model/ModelLocator';
import { UIID } from '@/model/UIID';

export default {
  guest: (stage) => stage.open(UIID.Setting, false),
  inMatch: (stage) => stage.open(UIID.Setting, true),
  async member(stage) {
    Object.assign(ModelLocator, { accountType: 'google', appVersion: '2008020' });
    // Has to be set before the screen opens, since the rows are chosen while it is built.
    ModelLocator.user.promoter = 1;
    await stage.open(UIID.Setting, false);
  },
  promoter: (stage) => stage.open(UIID.PromoterDialog),
} satisfies Stories;
