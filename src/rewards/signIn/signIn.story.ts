/*
 * Gallery scenes of the pop-up: one before today's claim, one after it with the fourth gift's
 * bubble open.
 */
import type { Stories } from '@tools/gallery/story';
import { UIID } from '@/model/UIID';
import { signedFor } from './signIn.fixture';

export default {
  async firstDay(stage) {
    await stage.signIn();
    await stage.open(UIID.SignPopUp);
    await stage.find('highlight');
  },
  async collected(stage) {
    await stage.open(UIID.SignPopUp, signedFor(3, false));
    await stage.tap('proTemp4/Gift');
  },
} satisfies Stories;
