/*
 * Runs the hall's home page on top of the nodes from the layout. Opening it fills in the player,
 * the locks and the language, and wires the controls; reload then fetches the chest and the
 * activities, which feed the pop-up chain and the offers. The chest, chain and offers are separate
 * objects that work on this page, and the mediator calls into them and the page as notices come.
 * Answers may arrive after the page has closed, so code that resumes after a request checks
 * isValid before it touches nodes.
 */
import { type Button, clamp, input, OPAQUE, ScrollView, Widget } from '@/engine';
import { LanguageData } from '@/framework/language/LanguageData';
import { DEVELOPMENT_BUILD, settingIsOn } from '@/framework/settings';
import { shortName } from '@/framework/utils/StringUtil';
import { Utils } from '@/framework/utils/Utils';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { GameEvent } from '@/model/GameEvent';
import { ModelLocator } from '@/model/ModelLocator';
import { ChestSummary } from '@/ranked/RankMatchProxy';
import type { AvatarViewParams, AvatarViewReflex } from '@/ui/avatar/AvatarViewReflex';
import { showAvatar } from '@/ui/avatar/showAvatar';
import { GuideController } from '@/ui/guides/GuideController';
import { ModuleManager } from '@/ui/ModuleManager';
import { ResCtrl } from '@/ui/res/ResCtrl';
import { showWhenLoaded } from '@/ui/rewards/showProp';
import { wirePressedLook } from '@/ui/widgets/pressedLook';
import { onDeveloperKey } from './developerKey';
import { HomeOffers } from './HomeOffers';
import { RelatedHomePage } from './HomePage.layout';
import { HomePageMediator } from './HomePageMediator';
import { HEADER_HEIGHT } from './header.layout';
import { homeControls } from './homeControls';
import { OnlineChestEntry } from './OnlineChestEntry';
import { PopUpChain } from './PopUpChain';

/**
 * A summary without an entry here, Unknown among them, hides the bubble.
 */
const CHEST_NEWS: Partial<Record<ChestSummary, string>> = {
  [ChestSummary.Ready]: 'translate_538',
  [ChestSummary.Locked]: 'translate_537',
};
const NICKNAME_LIMIT = 14;
const IDLE_SECONDS = 20;
/**
 * The illustration's height, and how far it shrinks and grows with the room that the screen leaves it.
 * Any larger, and the table's corner would reach under the column of entries beside it.
 */
const HERO = { height: 300, least: 0.86, most: 1.05 };

/** The hall's first page: the player, the daily features and the ways to play. */
export class HomePageReflex extends RelatedHomePage {
  readonly chest = new OnlineChestEntry(this);
  readonly chain = new PopUpChain(this);
  readonly offers = new HomeOffers(this);

  avr: AvatarViewReflex | null = null;
  cfg: AvatarViewParams = {};
  /**
   * True while the idle countdown is under way, not once the hand has been shown: guideRandomPlay
   * sets it back to false.
   */
  guideRandomPlayed = false;
  /**
   * Set once a configuration has arrived. A failed request leaves it false, so the next reload
   * tries again.
   */
  private hasActivities = false;

  override initUI(): void {
    this.register(HomePageMediator);
    GuideController.Ins.isGuideTutorial = false;
    this.__fringe(this.fringeMc);
    // The header sits below the fringe, so the stage's top moves down by the fringe's height as
    // well. This must follow __fringe and come before fitHero, which measures the stage.
    this.stageMc.getOrAddComponent(Widget).top = HEADER_HEIGHT + this.fringeMc.h;
    this.testNode.active = DEVELOPMENT_BUILD && settingIsOn('DEVELOPER_CONTROLS');
    this.avatarUpdate();
    this.updateVip();
    this.showNickname();
    this.updateLocks();
    this.fitHero();
    this.languageLayout(veltro.language.current);
    this.guideRandomPlayCheck();
    this.takeMarquee();
  }

  /** There is one strip, and other pages borrow it. */
  takeMarquee(): void {
    ModuleManager.horseRaceLampMng.checkShowLamp(this.lampNode);
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { ...homeControls(this), onLineChestBtn: () => this.chest.onTap() });
    for (const card of this.modeCards) {
      // A locked Gold Rush card keeps its look when pressed. The lock is read at each press, so
      // the card darkens as soon as the level is reached.
      wirePressedLook(this, on, card.node, 'btnMask', () => card !== this.bleedBtn || !this.bleedLock.active);
    }
    // Listening in the capture phase lets the page notice touches that land on its buttons too.
    this.wire(on, this.node, 'capture:touch-start', this.guideRandomPlayCancel);
    this.wire(on, this.node, 'capture:touch-end', this.guideRandomPlayCheck);
    this.wire(on, this.node, 'capture:touch-cancel', this.guideRandomPlayCheck);
    // The stage is pinned at top and bottom, so its height changes with the screen and the hero
    // has to be fitted again.
    this.wire(on, this.stageMc, 'size-changed', this.fitHero);
    if (DEVELOPMENT_BUILD && settingIsOn('DEVELOPER_CONTROLS'))
      this.wire(on, input, 'key-down', (press) => onDeveloperKey(this.node, press));
    this.wireEvents(on, {
      [GameEvent.CountryRe]: (code) => showWhenLoaded(this.countrySpr, ResCtrl.Ins.getCountryFlagAsync(code)),
      [GameEvent.PlayerInfoRe]: this.showNickname,
      [GameEvent.DailyMatchClose]: () => Utils.Nodes.hides(this.dailyMatch),
    });
  }

  override lateUpdate(): void {
    // Reading the level each frame saves having a notice for it: the locks follow a new level by
    // themselves.
    this.updateLocks();
  }

  /** The chain of pop-ups starts once only. */
  override reload(): unknown {
    // After the first configuration a reload only brings the daily match up to date, while the
    // chest is read each time.
    return Promise.all([this.chest.load(), this.hasActivities ? this.chain.showDailyMatch() : this.loadActivities()]);
  }

  avatarUpdate(): void {
    const { userId, avatar, locally, frame } = ModelLocator.user;
    this.cfg = { userId, avatar, locally, frame, interactive: true };
    this.avr = showAvatar(this.avatarMc, this.cfg);
  }

  updateVip(): void {
    // A vipType of 0 and a missing one both count as no membership.
    const locked = !ModelLocator.user.extraInfo.vipType;
    this.labLock.active = locked;
    this.mask.active = locked;
  }

  /** Says in a bubble what the ranked chests are waiting for. */
  async checkChestState(): Promise<void> {
    // A failed request becomes Unknown, so it hides the bubble instead of leaving an old message
    // up.
    const summary = await Apps.rankMatchProxy.getChestStatusByUserChests().catch(() => ChestSummary.Unknown);
    if (!this.isValid) return;
    const key = CHEST_NEWS[summary];
    this.chestStateQipao.active = key !== undefined;
    if (key) this.chestStateTxt.string = LanguageData.getLangByID(key);
  }

  override languageLayout(language: string): void {
    super.languageLayout(language);
    // The row of cards starts over, from the side that is read first.
    const cards = this.cardScroll.getOrAddComponent(ScrollView);
    // A scroll still in motion would carry the row away from the place set next.
    cards.stopAutoScroll();
    // Puts the content's anchored edge on the same edge of the view. With a view 720 wide, an
    // anchor of 0 gives -360, the left edge, and an anchor of 1 gives 360, the right one.
    this.content.x = (this.content.anchor_x - 0.5) * cards.view.w;
  }

  private get modeCards(): Button[] {
    const { quickBtn, bleedBtn, crushBtn, vipRoomBtn, privacyBtn, robotBtn, raceBtn, offlineBtn } = this;
    return [quickBtn, bleedBtn, crushBtn, vipRoomBtn, privacyBtn, robotBtn, raceBtn, offlineBtn];
  }

  /** The chain works on the configuration that the login fetched; the offers need a fresh one. */
  private async loadActivities(): Promise<void> {
    const config = await Apps.httpProxy.activityQuery().catch(() => undefined);
    // Two reloads can wait for the configuration at once. Whichever resumes second finds the flag
    // set and stops, or the chain would start twice.
    if (!config || !this.isValid || this.hasActivities) return;
    this.hasActivities = true;
    this.chain.activities(config);
    await this.offers.load();
  }

  private showNickname(): void {
    this.nickTxt.string = shortName(ModelLocator.user.nickname, NICKNAME_LIMIT);
  }

  private updateLocks(): void {
    const { level } = ModelLocator.user;
    const { goldRushUnlockLevel, crushCfgInfo } = ModelLocator.defaultInitCfg;
    // Reaching the level exactly unlocks: with a limit of 5, level 4 is locked and level 5 is not.
    this.bleedLock.active = level < goldRushUnlockLevel;
    this.bleedLvLockTxt.string = `Lv.${goldRushUnlockLevel}`;
    this.crushContainer.active = Boolean(crushCfgInfo.crushViewOpen);
    this.crushLock.active = level < crushCfgInfo.crushLevelLimit;
    this.crushLvLockTxt.string = `Lv.${crushCfgInfo.crushLevelLimit}`;
  }

  private fitHero(): void {
    // A stage 300 high gives scale 1. At 240 the ratio 0.8 is raised to 0.86, and at 330 the ratio
    // 1.1 is cut to 1.05.
    this.hero.scale = clamp(this.stageMc.h / HERO.height, HERO.least, HERO.most);
  }

  private guideRandomPlayCheck(): void {
    // Several touches may end one after another, but one countdown is enough. A new one starts
    // only after a touch or the hand itself has cleared the flag.
    if (this.guideRandomPlayed) return;
    this.guideRandomPlayed = true;
    this.scheduleOnce(this.guideRandomPlay, IDLE_SECONDS);
  }

  private guideRandomPlayCancel(): void {
    this.guideRandomPlayed = false;
    this.unschedule(this.guideRandomPlay);
    this.guideClick.active = false;
    // Undoes the hiding in guideRandomPlay. Opacity is used because the chest entry controls
    // active on the same node.
    this.onLineGuide.opacity = OPAQUE;
  }

  private guideRandomPlay(): void {
    this.guideRandomPlayed = false;
    // Placed at the moment of showing, as the button may have moved with the language or the
    // scrolling row.
    this.guideClick.worldPosition = this.quickBtn.node.worldPosition;
    this.guideClick.active = true;
    // One hand points at a time.
    this.onLineGuide.opacity = 0;
  }
}
