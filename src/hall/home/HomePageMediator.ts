/*
 * Passes notices on to the open home page: each handler calls the page itself, its chest or its
 * offers. HomePageReflex registers it in initUI.
 */
import { Mediator, type NoticeHandlers } from '@/framework/mvc/Mediator';
import { veltro } from '@/framework/veltro';
import { Notices } from '@/model/Notices';
import type { HomePageReflex } from './HomePageReflex';

const { Home, Event } = Notices;

/** Keeps the home page up with the player, the online chest and the offers. */
export class HomePageMediator extends Mediator<HomePageReflex> {
  /**
   * The arrows look up the view when a notice comes, not while this field is being set up.
   */
  protected readonly handlers: NoticeHandlers = {
    [Home.APP_HOME_AVATAR_UPDATE]: () => this.view.avatarUpdate(),
    [Home.APP_HOME_ONLINEREWARDREADY]: () => this.view.chest.onLineChestReady(),
    [Home.APP_HOME_REFRESHONLINE]: (record) => this.view.chest.onLineTimeReward(record),
    [Event.CHANGE_LANGUAGE]: () => this.view.languageLayout(veltro.language.current),
    [Home.APP_HOME_VIPBUYSUC]: () => this.view.updateVip(),
    [Home.APP_HOME_UPDATESHOPFREE]: () => this.view.offers.updateShopFree(),
  };
}
