/*
 * Shows both relief dialogs in the gallery, each with a fresh `HttpProxy` and made-up data.
 */
import type { Stories } from '@tools/gallery/story';
import { Apps } from '@/model/Apps';
import { UIID } from '@/model/UIID';
import { HttpProxy } from '@/net/proxies/HttpProxy';

export default {
  general(stage) {
    Apps.facade.registerProxy(new HttpProxy());
    // Replies are set before the dialog opens, because it asks for its amount and claims straight
    // away.
    stage.reply('/index/config', { alms: { almsCoin: 500, almsCoinTimes: 2, starterPackTimes: 1 } });
    stage.reply('/userCapital/receiveAlms', []);
    return stage.open(UIID.AlmsPopUp);
  },
  goldRush(stage) {
    Apps.facade.registerProxy(new HttpProxy());
    // Two of three received, so the counter reads "1/3".
    return stage.open(UIID.AlmsGoldRushPopup, { receiveTimes: 2, totalReceiveTimes: 3 });
  },
} satisfies Stories;
