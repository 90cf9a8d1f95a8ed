import type { Node, SpriteFrame } from '@/engine';
import { veltro } from '@/framework/veltro';
import { offerSecondsLeft } from './bankruptcyOffer';
import { GameMatchingMode, GameMatchingType, PlayerPosition, ProductView, StorageKey } from './EnumLocator';
import { DefaultInitConfig, type SeatInfo, UserRecord } from './records/modelRecords';
import { UIID } from './UIID';
import type { Color, GameConfResp, GameRoomChatNotifyResp, Obstacle, RematchActionNotifyResp } from './wire/ludo';

const FIRST_HOT_UPDATE_VERSION = '1.0.0';

/** What nobody but the player who is signed in may find here. */
class PlayerModel {
  userId = '';
  /** The socket is logged in and usable. */
  isConnectedServer = false;
  /** The player has been connected before, so that the next socket login counts as a reconnection. */
  isWSLogined = false;

  // The current match or room
  battleId = '';
  /** The match whose result the player has left for its room. The server hears of that only as the room is entered. */
  leftBattleId = '';
  roomId = '';
  entranceId = '';
  tournamentId = '';
  tournamentRoomId = '';
  gameType = GameMatchingType.Ordinary;
  gameMode = GameMatchingMode.CLASSIC;
  GameConfig: GameConfResp | null = null;
  serverColor: Record<Color, number> = { RED: 0, GREEN: 1, YELLOW: 2, BLUE: 3 };
  /** Each colour's seat on this screen. */
  clientColor: Record<Color, number> = { RED: 0, GREEN: 1, YELLOW: 2, BLUE: 3 };
  /** Piece id to "<server colour>_<grid id>", as the server last confirmed. */
  chessMap: Record<string, string> = {};
  /** By server seat. */
  obstacles: Obstacle[] = [];
  /** By client seat, the local player first. */
  seatInfoList: SeatInfo[] = [];
  isGaming = false;
  /** The match screen ignores dice and movable-piece notices. */
  isSilent = false;
  /** The player owns the room. */
  isMaster = true;
  /** False for a spectator. */
  isPlayer = false;
  /** Take a seat as soon as the room's screen comes up. */
  isRob = false;
  /** The match screen was entered from a search, not by reconnecting. */
  matchingMode = false;
  matchingInfo: { chessboardEquip?: number | string } = { chessboardEquip: 0 };
  isRankMatching = false;
  rankMatchEntranceId = '';
  rematchNotify: RematchActionNotifyResp | null = null;
  /** The connection was lost during a match; the back key is blocked. */
  netOff = false;

  // Newcomers and guides
  newPlayerGaming = false;
  /** An index into `newPlayerEntranceIdList`. */
  newPlayerGameIndex = 0;
  canGuidePlayRecommend = true;
  guidePlayForceQuit = false;
  /** How many matches in a row were of `guidePlayType` and `guidePlayMode`. */
  guidePlaySameGameTimes = 0;
  guidePlayType = GameMatchingType.Ordinary;
  guidePlayMode = GameMatchingMode.CLASSIC;

  // Chat and voice in a match
  chatRecordNum = 50;
  /** Oldest first, at most `chatRecordNum`. */
  chatHistory: GameRoomChatNotifyResp[] = [];
  chatInputMsg = '';
  chatTrialRemaining = 0;
  chatTrialUse = 0;
  voiceChannel: string | null = null;
  voiceToken: string | null = null;
  /** The microphone is on. */
  voicing = false;

  // Screens
  GiftDialogOn = false;
  curPlayerPosition = PlayerPosition.HallHome;
  curProductView = ProductView.ShopPage;
  /** When the shop's offer for a bankrupt player began, in milliseconds; 0 once used, -1 before any. */
  shopFreeTime = -1;

  /** The chat of a match can be seen. One that could not be opened leaves nothing behind. */
  get chatOn(): boolean {
    return veltro.gui.get(UIID.Chat) !== null;
  }

  /** The same for the panel of phrases and emoji. */
  get chatEmojiOn(): boolean {
    return veltro.gui.get(UIID.Emoji) !== null;
  }
}

/** The app-wide model: plain fields, which their owners write and anyone reads. */
export class AppModel extends PlayerModel {
  // The device and the app
  os = '';
  androidID = '';
  appKey = '';
  appVersion = '';
  appChannel = '';
  appId = '';
  gameId = '';
  gameCode = '';
  deviceIDFA = '';
  deviceIMEI = '';
  countryCode = '';
  /** The JSON text of the host's device block. */
  deviceInfo = '';
  deviceManufacturer = '';
  deviceBrand = '';
  deviceHardware = '';
  deviceModel = '';
  osVersion = '';
  sdkVersion = '';
  /** The device's language; the player's choice is `curlanguage`. */
  language = 'en';
  curlanguage = 'en';
  /** No account exists yet for this device. */
  isNewDevice = false;
  isVibrator = true;
  hotUpdateVersion = '';

  // The login
  token = '';
  /** Empty or "guest" for a guest. */
  accountType = '';
  /** The account is new: its first matches have begun on this device, and were not over at the login. */
  isRegister = false;
  /** They are over since. */
  finishedNewPlayerGame = false;
  wsLoginSuc = false;
  user = new UserRecord();
  defaultInitCfg = new DefaultInitConfig();

  // Filled for the browser's test identities only
  userCode = '';
  anchorId = '';
  anchorType = '';
  isAdmin = false;
  isStatusHeight = false;

  // Screens
  /** Loaded portraits by user id. */
  avatarMap: Record<string, { spriteFrame: SpriteFrame; width: number; height: number }> = {};
  FriendPageIndex = 0;
  CollectPageIndex = 2;
  ShopPageIndex = 3;
  RankPageIndex = 4;
  playingBgMusic = false;
  hasLoadOk = false;
  /** Opens the VIP rooms' functions to everyone. */
  FreeVIP = false;

  // Reserved: nothing reads these
  camera: Node | null = null;
  world: Node | null = null;
  parentNo = '';
  gameNo = '';
  facebookLoginMarking = false;
  voiceAppId = '';
  rankUnlockLevel = 0;
  rankMatch = { showDanEffect: 0 };

  /** In a browser there is a user id before any login, and the token outlives a sign-out. */
  get isSignedIn(): boolean {
    return this.userId !== '' && this.token !== '';
  }

  /** The offer for a bankrupt player stands. */
  get isOpenFree(): boolean {
    return offerSecondsLeft(this.shopFreeTime) > 0;
  }

  /** For a sign-out. */
  forgetPlayer(): void {
    Object.assign(this, new PlayerModel());
  }

  /** Keeps the "reconnecting" banner in step with the connection. */
  setIsConnectedServer(connected: boolean): void {
    const { gui } = veltro;
    this.isConnectedServer = connected;
    console.log(`Game server connected: ${connected}`);
    if (!connected) {
      this.warnIfDisconnected();
      return;
    }
    if (this.isWSLogined) {
      gui.toast('translate_607', true);
      gui.waitClose();
    }
    this.isWSLogined = true;
    if (gui.has(UIID.NetInvalidTips)) gui.remove(UIID.NetInvalidTips);
  }

  /** Its layer would queue a second banner, which would come up after the connection is back. */
  warnIfDisconnected(): void {
    if (!this.isConnectedServer && !veltro.gui.has(UIID.NetInvalidTips)) veltro.gui.open(UIID.NetInvalidTips);
  }

  getIsConnectedServer(): boolean {
    return this.isConnectedServer;
  }

  setHotupdateVersion(version: string): void {
    this.hotUpdateVersion = version;
    veltro.storage.set(StorageKey.HotUpdateVersion, version);
  }

  getHotupdateVersion(): string {
    return this.hotUpdateVersion || veltro.storage.get(StorageKey.HotUpdateVersion) || FIRST_HOT_UPDATE_VERSION;
  }
}

export const ModelLocator = new AppModel();
