/*
 * Turns ids and names into asset addresses and hands out the pictures, skeletons, prefabs and
 * nodes found there. Small path builders give an address, or undefined when there is none;
 * `Entries` wraps them in getters, and `withTwins` adds the `Async` versions that `AssetCatalog`
 * inherits. Two of those are overridden, because animated props and boards can also come from the
 * remote bundle behind `ExtensionCtrl`. A plain getter finds only what an earlier load brought in,
 * so a load has to come first.
 */
import { type Asset, type AssetClass, type Node, Prefab, SpriteAtlas, type SpriteFrame } from '@/engine';
import { veltro } from '@/framework/veltro';
import { ModelLocator } from '@/model/ModelLocator';
import type { Id } from '@/net/api/common';
import { RewardType } from '../rewards/RewardType';
import { asset, type Fallback, instance, loadFirst, picture, skeleton, skin, withTwins } from './catalogEntry';
import { ExtensionCtrl } from './ExtensionCtrl';
import { RES } from './ResManager';

const MAIN = 'ui/gui/ludo/texture/panel/main';
const START = 'ui/gui/ludo/texture/panel/start';
const HALL = 'ui/gui/hall/texture';
const FRIENDS = 'ui/gui/friends/texture';
const COMMON = 'ui/gui/common/texture';
const SPINE = 'ui/gui/common/spine';

const HALL_UPLOAD = `${HALL}/icon_upload`;
const COMMON_UPLOAD = `${COMMON}/icon_upload`;
/**
 * The two ways of asking fall back to different pictures: a plain getter to the hall's icon, a
 * load to the common one. `getAssetsFlagSpriteAsync` for experience therefore ends at
 * "ui/gui/common/texture/icon_upload".
 */
const UPLOAD: Fallback = { get: HALL_UPLOAD, load: COMMON_UPLOAD };

const propIcon = (id: Id | undefined) => `${COMMON}/props/icon-prop-${id}`;

/** Currencies have a picture per variant, experience has none, and everything else is a prop. */
const flagIcon =
  (family: string) =>
  (kind: number | undefined, variant: Id = 0, propId: Id = ''): string | undefined => {
    // With family "icon" and variant 2 this gives "ui/gui/common/texture/icon/icon-gold-2".
    // `propId` plays no part for currencies, just as `variant` plays none for props.
    if (kind === RewardType.Gold) return `${COMMON}/icon/${family}-gold-${variant}`;
    if (kind === RewardType.Diamond) return `${COMMON}/icon/${family}-diamond-${variant}`;
    // Undefined means that there is no address to try, so the getter goes to its fallback. A kind
    // that is itself undefined counts as a prop here.
    return kind === RewardType.Exp ? undefined : propIcon(propId);
  };

/**
 * Unlike `flagIcon`, this has a picture for experience and uses `subId` only for an explicit
 * `Prop`.
 */
function rewardIcon(type: number | undefined, subId?: Id): string {
  if (type === RewardType.Gold) return `${COMMON}/icon/icon-gold`;
  if (type === RewardType.Diamond) return `${COMMON}/icon/icon-diamonds`;
  if (type === RewardType.Exp) return propIcon('exp');
  // An unknown or undefined type gets the common placeholder as its regular address, so even the
  // plain getter looks there before it turns to `UPLOAD.get`.
  return type === RewardType.Prop ? propIcon(subId) : COMMON_UPLOAD;
}

function countryFlag(code?: string | null): string | undefined {
  // Null, empty and one-letter codes give way to the player's own country. "FR" leads to
  // ".../flag/fr"; "" with a `countryCode` of "ID" leads to ".../flag/id". If neither is set there
  // is no address, and `getCountryFlag` names no fallback, so the answer is null.
  const country = code && code.length >= 2 ? code : ModelLocator.countryCode;
  return country ? `${COMMON}/flag/${country.toLowerCase()}` : undefined;
}

/**
 * The order of the fields matters. Initialisers run from top to bottom, and the skins and the
 * aliases read `this` while the object is being built, so the folders and default ids must stay
 * above them. The arrow functions read `this` only when called.
 */
class Entries {
  readonly resMain = MAIN;
  readonly resStart = START;
  readonly resHall = HALL;
  readonly resFriends = FRIENDS;
  readonly giftSpine = 'ui/gui/hall/spine/gift';
  readonly resComm = COMMON;
  readonly resDiceEffect = `${SPINE}/effect`;
  readonly resCommSpines = `${SPINE}/props`;
  readonly resAvatar = `${COMMON}/avatars`;
  readonly resChess = `${COMMON}/chessboard`;
  readonly resAvatarCrush = `${COMMON}/avatarCrush`;
  readonly resRank = 'ui/gui/rank/texture';
  readonly resEmoji = 'ui/gui/emoji/texture/spine';
  readonly resEffectObject = 'ui/gui/prefab';

  /**
   * These three skins are in "res" itself, so they can be shown without the remote bundle. They
   * also stand in for a skin that cannot be had: asking for piece 1 ends at "piece-105000".
   */
  readonly defaultDiceId = 103000;
  readonly defaultBoardId = 104000;
  readonly defaultPieceId = 105000;

  // Currencies, props and rewards
  readonly getAssetsFlag = picture(flagIcon('icon'), UPLOAD);
  /**
   * The same getter under a second name, so a change to its path or fallback affects both names.
   */
  readonly getAssetsFlagSprite = this.getAssetsFlag;
  readonly getGoodsAssetsFlag = picture(flagIcon('new'), UPLOAD);
  readonly getAssetsIcon = picture(rewardIcon, UPLOAD);
  readonly getPropSprite = this.getAssetsIcon;
  /**
   * Tiers below 3 share picture 1, tiers 3 and 4 picture 2, and tiers from 5 up picture 3; tier 4
   * gives "ui/gui/hall/texture/vec2".
   */
  readonly getGoodsTipFlag = picture((tier: number) => `${HALL}/vec${tier < 3 ? 1 : tier < 5 ? 2 : 3}`);
  readonly getPropsIcon = picture(propIcon, HALL_UPLOAD);
  readonly getPropsIconByName = picture((name: string) => `${COMMON}/props/${name}`, UPLOAD);
  readonly getPropsSpine = skeleton((id: Id) => `${COMMON}/props/spines/sp-prop-${id}`);
  readonly getRewardBg = picture((number: Id | undefined) => `ui/gui/reward/texture/rewardBg_${number}`, UPLOAD);
  readonly getGiftData = skeleton((id: Id) => `${this.giftSpine}/gift-${id}`);
  readonly getGiftIcon = picture((id: Id) => `${HALL}/gift/icon-${id}`, UPLOAD);

  // Skins
  readonly getDiceSpine = skin(`${this.resCommSpines}/dice-`, this.defaultDiceId, ExtensionCtrl.loadDice);
  /**
   * The prefix and the default id are for "res", the loader is for the remote bundle. The loader
   * answers null when the bundle is not there or lacks the id, and then the default skin is used.
   */
  readonly getDiceEffectSpine = skin(
    `${this.resDiceEffect}/dice-super-`,
    this.defaultDiceId,
    ExtensionCtrl.loadDiceSuper,
  );
  readonly getPieceSpine = skin(`${this.resCommSpines}/piece-`, this.defaultPieceId, ExtensionCtrl.loadPiece);
  /**
   * This looks only in "res"; the remote boards come in through the override of the `Async` twin
   * below. Part "board" of board 104000 is at ".../chessboard/sp104000/board".
   */
  readonly getChessboardSkin = picture((part: string, boardId: Id) => `${this.resChess}/sp${boardId}/${part}`);

  // Players
  readonly getFriendState = picture((state: Id) => `${FRIENDS}/friend-state-${state}`, `${FRIENDS}/friend-state-3`);
  readonly getCountryFlag = picture(countryFlag);
  readonly getDefaultAvatar = picture(() => `${MAIN}/sp-default`);
  readonly getDefaultPortrait = picture(() => `${COMMON}/avatarTEST`);
  readonly getAvatarPortrait = picture((id: Id) => `${this.resAvatar}/${id}`);
  readonly getAvatarCrush = picture((hostId: Id) => `${this.resAvatarCrush}/crush-${hostId}`);
  readonly getAvatarMaster = picture(() => `${START}/sp_avatar_master`);
  readonly getAvatarVisitor = picture(() => `${START}/sp_avatar_visitor`);
  readonly getFrameByIndex = picture((index: Id) => `${MAIN}/sp-frame-${index}`);
  readonly getAvatarFrame = picture((index: Id) => `${COMMON}/avatar-${index}`);

  // The match screen
  readonly getDiceBackground = picture((number: Id) => `${MAIN}/sp-dice-bg-0${number}`);
  readonly getDiceNumIndex = picture((face: Id) => `${MAIN}/touzi${face}`);
  readonly getRoundEventCard = picture((id: Id) => `ui/gui/ludoNew/texture/card/event-card-${id}`);
  /**
   * An emoji's picture and its skeleton share one address, except that the picture's goes on with
   * "/spriteFrame". Rename one and the other must follow.
   */
  readonly getAssetsEmoji = picture((name: Id) => `${this.resEmoji}/${name}/spriteFrame`, HALL_UPLOAD);
  readonly getAssetsEmojiSpin = skeleton((name: Id) => `${this.resEmoji}/${name}`);

  // Gold Rush effects
  readonly getCompoundPieceArrive = skeleton(() => `${SPINE}/arrive/chess-end`);
  readonly getCompoundBankrupt = skeleton(() => `${SPINE}/bankruptcy/bankruptcy`);
  readonly getCompoundFlame = skeleton(() => `${SPINE}/flame/flame`);
  readonly getCompoundChargeGiveup = skeleton(() => `${SPINE}/giveup/give`);
  readonly getCompoundChargeRivive = skeleton(() => `${SPINE}/resurrection/Gold-resurrection`);
  readonly getCompoundPieceRevive = skeleton(() => `${SPINE}/revive/chess-revive`);
  readonly getCompoundCharging = skeleton(() => `${SPINE}/supplement/Supplement-coins`);
  readonly getCompoundCoinTransfer = skeleton(() => `${SPINE}/head-light/head-light`);
  readonly getCompoundEscape = skeleton(() => `${SPINE}/escape/escape`);
  readonly getCompoundMagnification = skeleton(() => `${SPINE}/magnification/Magnification-effect`);
  readonly getEnterFinalEffect = skeleton(() => `${SPINE}/finish/finish_effects`);
  readonly getFrameBlinkEffect = skeleton(() => `${SPINE}/frame-blink/frame-blink`);

  // A feature's folder, by file name
  readonly getCommonSprite = picture((name: string) => `${COMMON}/${name}`, UPLOAD);
  readonly getCommonSpine = skeleton((name: string) => `ui/gui/common/${name}`);
  /**
   * The only skeleton getter here that takes a complete address; no folder is put in front.
   */
  readonly getSpine = skeleton((path: string) => path);
  readonly getHallSprite = picture((name: string) => `${HALL}/${name}`);
  readonly getAssetsRank = picture((name: string) => `${this.resRank}/${name}`, UPLOAD);
  readonly getRankMatchSprite = picture((name: string) => `ui/gui/rankMatch/texture/${name}`, UPLOAD);
  readonly getRankMatchSpine = skeleton((name: string) => `ui/gui/rankMatch/spine/${name}`);
  readonly getRankMatchChestSpriteFrame = picture((name: string) => `ui/gui/rankMatch/texture/chest/${name}`, UPLOAD);
  readonly getShopSprite = picture((name: string) => `ui/gui/shop/texture/${name}`, UPLOAD);
  readonly getSpriteSchema = picture((name: string) => `ui/gui/schema/texture/ui/${name}`);
  readonly getSpriteSettle = picture((name: string) => `ui/gui/settlement/texture/new-settle/${name}`);
  readonly getSpriteGuidePlay = picture((name: string) => `ui/gui/guidePlay/texture/${name}`, UPLOAD);
  readonly getRoomViewSprite = picture((name: string) => `ui/gui/roomView/texture/${name}`, UPLOAD);
  readonly getInfoSprite = picture((name: string) => `ui/gui/info/texture/${name}`, UPLOAD);
  readonly getDiamondGuideBg = picture(() => 'ui/gui/goldGet/diamond-get-bg');

  // Prefabs, and new nodes made from them
  readonly getCommonPrefab = asset(Prefab, (name: string) => `ui/listings/common/${name}`);
  readonly getGuiPrefab = asset(Prefab, (name: string) => `ui/gui/${name}`);
  readonly getChatRoomObject = instance('ui/gui/chat/prefab/ChatRoom');
  readonly getHorseRaceLampObject = instance('ui/gui/horseRaceLamp/prefab/HorseRaceLamp');
  readonly getLogDisplayObject = instance('ui/gui/prefab/LogDisplay');
  readonly getExtraEarnTip = instance('ui/listings/init/ludoNew/item/LudoExtraEarnTip');
}

/**
 * The art of the bundle "res", by id or name. A plain getter only looks at what is loaded;
 * its `Async` twin loads. Both answer with the fallback, or null, and neither throws.
 */
export class AssetCatalog extends withTwins(Entries) {
  /**
   * While the extension is open, "res" is not tried at all, so an unknown prop gives null and the
   * caller keeps its still picture.
   */
  override readonly getPropsSpineAsync = (id: Id) =>
    ExtensionCtrl.Open ? ExtensionCtrl.loadProp(id) : this.getPropsSpine.load(id);

  /**
   * Tries the remote bundle first and falls back to the same part of the default board, so that a
   * caller asking for a part never gets a different one. Board 1 with part "board" ends at
   * ".../chessboard/sp104000/board".
   */
  override readonly getChessboardSkinAsync = async (part: string, boardId: Id) => {
    const { load } = this.getChessboardSkin;
    // Ids may arrive as strings, hence `Number`: "104000" must count as the default board, which
    // is loaded from "res". With the extension closed, the requested id itself is looked for
    // there.
    if (!ExtensionCtrl.Open || Number(boardId) === this.defaultBoardId) return load(part, boardId);
    return (await ExtensionCtrl.loadChessboard(boardId, part)) ?? load(part, this.defaultBoardId);
  };

  /**
   * The two failures differ: without the atlas the caller gets the common placeholder, but a frame
   * name that the atlas lacks gives null.
   */
  async getInfoSpriteAtlasAsync(frameName: string): Promise<SpriteFrame | null> {
    const atlas = await this.loadCustomAssetAsync('ui/gui/info/texture/auto-atlas', SpriteAtlas);
    if (!atlas) return this.getCommonSprite.load('icon_upload');
    const frame = atlas.getSpriteFrame(frameName);
    if (!frame) console.log('atlas sprite is null');
    return frame ?? null;
  }

  /**
   * Makes its entry anew for each call, because name and bundle are known only now. It answers
   * null unless the prefab is already loaded; `getEffectObjectAsync` loads it first.
   */
  getEffectObject(name: string, bundle = RES): Node | null {
    return instance(`${this.resEffectObject}/${name}`, bundle)();
  }

  getEffectObjectAsync(name: string, bundle = RES): Promise<Node | null> {
    return instance(`${this.resEffectObject}/${name}`, bundle).load();
  }

  /**
   * Passes a single candidate to `loadFirst`, so there is no fallback here and the caller must
   * handle null.
   */
  loadCustomAssetAsync<T extends Asset>(path: string, kind: AssetClass<T>): Promise<T | null> {
    return loadFirst(kind, [path]);
  }

  /** Loads a whole folder, so that the plain getters find its contents. */
  loadDir(folder: string): Promise<boolean> {
    // A failure resolves to false instead of rejecting, so a caller that ignores the result will
    // not notice it.
    return new Promise((resolve) => veltro.res.loadDir(RES, folder, (error) => resolve(!error)));
  }
}
