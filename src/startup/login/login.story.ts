/*
 * Gives the gallery three scenes: the login screen, that screen on iOS with the terms refused, and
 * the account dialog.
 */
import type { Stories } from '@tools/gallery/story';
import { UIID } from '@/model/UIID';

export default {
  open: (stage) => stage.open(UIID.Login),
  async termsRefusedOnIos(stage) {
    // Must precede the opening, since `initUI` looks at the system only once.
    Object.assign(globalThis, { ludoHost: { os: 'ios', send() {} } });
    await stage.open(UIID.Login);
    await stage.tap('agreeTog');
  },
  account: (stage) => stage.open(UIID.LoginAccount),
} satisfies Stories;
