/*
 * Adds the menu to the hall and keeps the home page apart from the others: it is built into homeMc
 * and kept there, while the other pages come and go in contMc above it. Taps and notices meet in
 * __tgClickHandler, which ignores the current page, opens the events hub as a screen, and hands
 * the rest to openPage. That method records the choice before it marks the menu and starts a
 * build, since both read the recorded state.
 */
import { isValid, type Node, OPAQUE, stopTweens, tween } from '@/engine';
import { veltro } from '@/framework/veltro';
import { type GoodsType, HallPageType } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import type { HallPageChange } from '@/model/Notices';
import type { ConversationParams } from '@/model/records/chatRecords';
import { UIID } from '@/model/UIID';
import { buildPage, type HallPage, type HallParams, pageOfIndex, paramsOfPage } from '@/ui/hall/hallPages';
import { isMusicOn } from '@/ui/hall/music';
import { COLORS } from '@/ui/kit';
import type { BaseReflection } from '@/ui/view/BaseReflection';
import { HomePageReflex } from '../home/HomePageReflex';
import { RelatedHallView2 } from './HallView2.layout';

const { Friend, Cap, Home, Collect, Shop } = HallPageType;
/**
 * These can be opened anew while they are current, because a notice may ask for another part of
 * them.
 */
const PAGES_OF_PARTS = [Friend, Shop];
const CHOSEN_SCALE = 1.25;
const GROW_SECONDS = 0.2;

/** Where the player is between matches: the home page, the menu, and over the home page whichever other is chosen. */
export class HallView2 extends RelatedHallView2 {
  infoHomePage: BaseReflection | null = null;

  /**
   * Stops a second build from starting while the first is awaited, when haveHomePage is still
   * false.
   */
  private buildingHome = false;

  get haveHomePage(): boolean {
    return isValid(this.infoHomePage);
  }

  override async initUI(params?: HallParams): Promise<void> {
    this.prepare(params);
    this.markCurrentPage();
    await this.buildHomePage();
    if (!this.isValid) return;
    // The named page wins over the index. The index is compared with undefined because 0 is a
    // valid one.
    const { pageEnum, page, type, params: conversation } = this.cfg;
    if (pageEnum) this.__tgClickHandler(pageEnum, type, conversation);
    else if (page !== undefined) this.__tgClickHandler(pageOfIndex(page), type);
    this.arrive();
  }

  override initEvent(on: boolean): void {
    super.initEvent(on);
    for (const { page, icon } of this.menu) {
      if (icon.parent) this.wireTap(on, icon.parent, () => this.__tgClickHandler(page));
    }
  }

  override __pageChange({ pageEnum, type, pageSub, params }: HallPageChange): void {
    // Kept for later taps, which carry no part of their own. A notice without a part clears it.
    this.cfg.pageSub = pageSub;
    // The page may be open at another part than the one that is wanted.
    if (pageEnum === this.curPageEnum && PAGES_OF_PARTS.includes(pageEnum)) this.openPage(pageEnum, type, params);
    else this.__tgClickHandler(pageEnum, type, params);
  }

  __tgClickHandler(page: HallPageType, type?: GoodsType, params?: ConversationParams): void {
    // Lets a tap on Home through although it is the current page, if its build has failed or it is
    // gone.
    const retriesHome = page === Home && !this.haveHomePage;
    if (page === this.curPageEnum && !retriesHome) return;
    if (page === Cap) {
      // The hub is no page: curPageEnum and the menu marks stay as they are, and only the bubble
      // is put away.
      this.hallChatMini.active = false;
      veltro.gui.open(UIID.EventPopUp);
      return;
    }
    this.openPage(page, type, params);
  }

  override updateHalltg(): void {
    this.star.active = ModelLocator.isOpenFree;
  }

  /** The home page lives on beneath another, but need not be drawn there. */
  protected override onPageArrived(page: Node): void {
    super.onPageArrived(page);
    this.homeMc.opacity = 0;
  }

  protected override goHome(): void {
    this.__tgClickHandler(Home);
  }

  protected override startMusic(): void {
    // Music may still be playing from elsewhere, so switching it off has to stop it and not merely
    // skip the start.
    if (isMusicOn()) super.startMusic();
    else veltro.audio.stopMusic();
  }

  private openPage(page: HallPage, type?: GoodsType, params?: ConversationParams): void {
    this.turnTo(page);
    // Reopening Shop empties the page area at once, so the home page must be visible again until
    // the new page arrives.
    this.homeMc.opacity = OPAQUE;
    this.markCurrentPage();
    if (page === Home && this.haveHomePage && this.infoHomePage instanceof HomePageReflex)
      this.infoHomePage.takeMarquee();
    else if (page === Home) void this.buildHomePage();
    else void this.showPage(paramsOfPage(page, { type, params, pageSub: this.cfg.pageSub }));
  }

  private get menu(): { page: HallPageType; icon: Node }[] {
    return [
      { page: Friend, icon: this.tgFriendNor },
      { page: Cap, icon: this.tgCapNor },
      { page: Home, icon: this.tgHomeNor },
      { page: Collect, icon: this.tgCollectNor },
      { page: Shop, icon: this.tgShopNor },
    ];
  }

  private async buildHomePage(): Promise<void> {
    if (this.haveHomePage || this.buildingHome) return;
    this.buildingHome = true;
    const view = await buildPage(Home, undefined);
    this.buildingHome = false;
    // The hall was closed during the build, so the view has no parent that would destroy it.
    if (!this.isValid) return view?.node.destroy();
    this.infoHomePage = view;
    this.homeMc.destroyAllChildren();
    // A failure is reported only if the player is at home. On another page it stays silent, and
    // the next tap on Home tries again.
    if (view) this.homeMc.addChild(view.node);
    else if (this.curPageEnum === Home) this.failPage();
  }

  private markCurrentPage(): void {
    for (const { page, icon } of this.menu) showAsChosen(icon, page === this.curPageEnum);
  }
}

function showAsChosen(icon: Node, chosen: boolean): void {
  const [slab, caption] = [icon.parent?.child('Chosen'), icon.parent?.child('Caption')];
  if (slab) slab.active = chosen;
  if (caption) caption.color = chosen ? COLORS.white : COLORS.mist;
  // A growing tween that still runs would overwrite the scale set next. The icon restarts at 1
  // and, if chosen, grows to 1.25 within 0.2 seconds.
  stopTweens(icon);
  icon.scale = 1;
  if (chosen) tween(icon).to(GROW_SECONDS, { scale: CHOSEN_SCALE }, { easing: 'backOut' }).start();
}
