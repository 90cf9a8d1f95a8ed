/*
 * Fills the hub from two tables: one instance of each service class becomes a proxy, each listed
 * notice gets its command, and the application mediator comes last. The table of services also
 * feeds the type system, where its keys become the members of `Proxies` in `@/model/Apps`. One
 * entry therefore serves both registration and typing, and a new service or command needs no
 * change to the loops that walk the tables.
 */
import { Command, type CommandClass } from '@/framework/mvc/Command';
import type { NoticeName } from '@/framework/mvc/Notification';
import { SettlementQuitCmd } from '@/game/settlement/SettlementQuitCmd';
import { RespMatchMsgNotifyCmd } from '@/hall/modes/RespMatchMsgNotifyCmd';
import type { ApplicationFacade } from '@/model/hub/ApplicationFacade';
import { ApplicationMediator } from '@/model/hub/ApplicationMediator';
import { GameStatusProxy } from '@/model/hub/GameStatusProxy';
import { Notices } from '@/model/Notices';
import { HttpProxy } from '@/net/proxies/HttpProxy';
import { RedProxy } from '@/net/proxies/RedProxy';
import { RankMatchProxy } from '@/ranked/RankMatchProxy';
import { RankProxy } from '@/ranked/RankProxy';
import { RefreshInfoCmd } from '@/ranked/RefreshInfoCmd';
import { CollectsProxy } from '@/rewards/collection/CollectsProxy';
import { DiceGameProxy } from '@/rewards/dice/DiceGameProxy';
import { PassesHttpProxy } from '@/rewards/pass/PassesHttpProxy';
import { ReqEnterRoomCmd, RespEnterRoomCmd } from '@/rooms/enterRoomCommands';
import { PageProxy } from '@/rooms/PageProxy';
import { PaymentProxy } from '@/shop/payment/PaymentProxy';
import { ChatNotifyCmd } from '@/social/chat/ChatNotifyCmd';
import { ChatProxy } from '@/social/chat/ChatProxy';
import { FriendsProxy } from '@/social/friends/FriendsProxy';
import { CrushProxy } from '@/social/hosts/CrushProxy';
import { CrushInviteAnchorPlayCancelCmd, CrushInviteAnchorPlayCmd } from '@/social/hosts/hostInviteCommands';
import { CrushOpenCmd, CrushQueryAnchorListCmd } from '@/social/hosts/hostListCommands';
import {
  RacePlayerEnterNotifyCmd,
  RacePlayerLeaveNotifyCmd,
  RaceRoomBattleResultNotifyCmd,
  RaceRoomBracketInfoNotifyCmd,
  RaceRoomStartNotifyCmd,
  RaceRoomStatusUpdateCmd,
} from '@/tournament/progressCommands';
import { RaceMainProxy } from '@/tournament/RaceMainProxy';
import { RaceRoomCreateProxy } from '@/tournament/RaceRoomCreateProxy';
import { RaceRoomListProxy } from '@/tournament/RaceRoomListProxy';
import {
  OpenCompleteRaceMainCmd,
  ReqEnterRaceRoomCmd,
  ReqLeaveRaceRoomCmd,
  RespEnterRaceRoomCmd,
  RespLeaveRaceRoomCmd,
} from '@/tournament/roomCommands';
import { SeatKeeper } from '@/ui/match/SeatKeeper';
import { LoginProxy } from '../login/LoginProxy';
import { HttpLoginNativeBindCmd, HttpLoginNativeCmd } from '../login/loginCommands';

/** Every feature's lasting service, in the order of registration. `Apps` has a getter for each. */
export const PROXIES = {
  LoginProxy,
  HttpProxy,
  RedProxy,
  PaymentProxy,
  PageProxy,
  PassesHttpProxy,
  FriendsProxy,
  CollectsProxy,
  RankProxy,
  GameStatusProxy,
  SeatKeeper,
  RankMatchProxy,
  DiceGameProxy,
  RaceRoomListProxy,
  RaceRoomCreateProxy,
  RaceMainProxy,
  CrushProxy,
  ChatProxy,
};

/**
 * Lowers the first letter of each key and pairs it with the instance type, so `GameStatusProxy`
 * gives `gameStatusProxy: GameStatusProxy`. The key in the table decides the name, so renaming a
 * key renames the member for every user of `Apps`.
 */
type Registered = { [Name in keyof typeof PROXIES as Uncapitalize<Name>]: InstanceType<(typeof PROXIES)[Name]> };

/**
 * Merges into the interface that the model declares, so the model need not import the features.
 * This adds types only and creates nothing at run time.
 */
declare module '@/model/Apps' {
  // The body is empty because the members all come from the mapped type.
  interface Proxies extends Registered {}
}

/** Bound before any screen opens, so a notice's command always runs before its mediators. */
const COMMANDS: { readonly [N in NoticeName]?: CommandClass<N> } = {
  [Notices.Login.APP_LOGIN_HTTP_LOGIN_NATIVE]: HttpLoginNativeCmd,
  [Notices.Login.APP_LOGIN_HTTP_LOGIN_NATIVE_BIND]: HttpLoginNativeBindCmd,
  [Notices.Game.APP_GAME_MATCH_MSG_NOTIFY_RESP]: RespMatchMsgNotifyCmd,
  [Notices.Game.APP_GAME_REQ_ENTER_ROOM]: ReqEnterRoomCmd,
  [Notices.Game.APP_GAME_RESP_ENTER_ROOM]: RespEnterRoomCmd,
  [Notices.Room.APP_ROOM_SETTLEMENTQUIT]: SettlementQuitCmd,
  [Notices.RankMatch.APP_RankMatch_RefreshInfo]: RefreshInfoCmd,
  [Notices.Race.APP_RACE_REQ_ENTER_ROOM]: ReqEnterRaceRoomCmd,
  [Notices.Race.APP_RACE_RESP_ENTER_ROOM]: RespEnterRaceRoomCmd,
  [Notices.Race.APP_RACE_RESP_QUIT_ROOM]: RespLeaveRaceRoomCmd,
  [Notices.Race.APP_RACE_REQ_LEAVE_ROOM]: ReqLeaveRaceRoomCmd,
  [Notices.Race.APP_RACE_PLAYER_ENTER_ROOM]: RacePlayerEnterNotifyCmd,
  [Notices.Race.APP_RACE_PLAYER_LEAVE_ROOM]: RacePlayerLeaveNotifyCmd,
  [Notices.Race.APP_RACE_ROOM_UPDATE_STATUS]: RaceRoomStatusUpdateCmd,
  [Notices.Race.APP_RACE_BRACKET_INFO_NOTIFY]: RaceRoomBracketInfoNotifyCmd,
  [Notices.Race.APP_RACE_ROOM_GAME_START_NOTIFY]: RaceRoomStartNotifyCmd,
  [Notices.Race.APP_RACE_OPEN_COMPLETE_ROOM]: OpenCompleteRaceMainCmd,
  [Notices.Race.APP_RACE_ROOM_BATTLE_GAME_DATA_NOTIFY]: RaceRoomBattleResultNotifyCmd,
  [Notices.Crush.APP_CRUSH_OPEN]: CrushOpenCmd,
  [Notices.Crush.APP_CRUSH_QUERYANCHORLIST]: CrushQueryAnchorListCmd,
  [Notices.Crush.APP_CRUSH_INVITE_ANCHOR_PLAY]: CrushInviteAnchorPlayCmd,
  [Notices.Crush.APP_CRUSH_INVITE_ANCHOR_PLAY_CANCEL]: CrushInviteAnchorPlayCancelCmd,
  [Notices.Chat.APP_CHAT_NOTIFY]: ChatNotifyCmd,
};

/** Fills the MVC hub, once. */
export class ApplicationStartupCommand extends Command<typeof ApplicationFacade.STARTUP> {
  /**
   * Each run builds new instances of all the services, so it belongs to the start and not to a
   * later refresh.
   */
  execute(): void {
    // Building and registering alternate in the order of the table. A constructor can thus find
    // the services listed above its own in the hub, but not those below.
    for (const Service of Object.values(PROXIES)) this.facade.registerProxy(new Service());
    // `Object.keys` gives plain strings to the compiler. The cast holds because the table is keyed
    // by notice names.
    for (const name of Object.keys(COMMANDS) as NoticeName[]) this.bind(name);
    // Registered when the services and commands are already in place.
    this.facade.registerMediator(new ApplicationMediator(undefined));
  }

  /**
   * The type parameter ties a name to the command class for that same name. Called directly in the
   * loop, `registerCommand` would get a union of names and a union of classes, with nothing to
   * show that they match.
   */
  private bind<N extends NoticeName>(name: N): void {
    // Entries are optional in the table's type, so the lookup has to be checked even though the
    // names come from its own keys.
    const command = COMMANDS[name];
    if (command) this.facade.registerCommand(name, command);
  }
}
