/*
 * Opens the guide in the gallery, once signed in and twice with scripted replies. Each story ends
 * by finding a button, so the rows must have arrived.
 */
import type { Stories, Story } from '@tools/gallery/story';
import { UIID } from '@/model/UIID';
import { scriptedNet } from '@/net/testing/scriptedNet';
import { Earning } from './ways';

const guide =
  (earning: Earning): Story =>
  async (stage) => {
    const { http } = scriptedNet();
    http.reply('/pay/listSpecialPacksV2');
    // Clears the red dots of the Facebook and shop ways; ways without an entry keep their state,
    // and the chest ways have no key at all.
    http.reply('/index/getCapitalRedPoint', { facebookItem: { remain: false }, rechargeItem: { remain: false } });
    await stage.open(UIID.GoldGet, earning);
    await stage.find('gotoBtn');
  };

export default {
  /** With the server's own answers, and so with the promotion pages. */
  async gold(stage) {
    await stage.signIn();
    await stage.open(UIID.GoldGet, Earning.Gold);
    await stage.find('gotoBtn');
    await stage.find('TipPage');
  },
  noPromotion: guide(Earning.Gold),
  chests: guide(Earning.Chest),
} satisfies Stories;
