/*
 * Stages the banner together with the blinking notice, and the reconnect dialog alone, for the
 * gallery.
 */
import type { Stories } from '@tools/gallery/story';
import { UIID } from '@/model/UIID';

export default {
  async silent(stage) {
    await stage.open(UIID.NetInvalidTips);
    await stage.open(UIID.NetOffDialog);
    await stage.wait(1.2);
  },
  reconnect: (stage) => stage.open(UIID.ReconnectDialog),
} satisfies Stories;
