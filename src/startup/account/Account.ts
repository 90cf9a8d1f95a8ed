import { clock, type TimerId } from '@/engine/clock';
import { ecs } from '@/framework/ecs/ecs';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { GameEvent } from '@/model/GameEvent';
import { ModelLocator } from '@/model/ModelLocator';
import { MsgId } from '@/model/wire/ludo';
import { NetMessageController } from '@/net/dispatch/NetMessageController';
import { netChannel } from '@/net/netChannel';
import { netPorts } from '@/net/netPorts';
import { NetNodeState } from '@/net/socket/netTypes';
import { AccountModelComp } from './AccountModelComp';
import { CatchUp, refreshCapital } from './catchUp';

const LOGIN_PATIENCE_MS = 10_000;

export const isSocketWorking = (): boolean => netChannel.game?.state === NetNodeState.Working;

/** Owns the game socket: it is open, and logged in, for as long as a player is signed in. */
export class Account extends ecs.Entity {
  declare AccountModel: AccountModelComp;
  /** A connection has been asked for, so that the next `connect` only has to log in. */
  builds = false;
  catchUp = new CatchUp();
  private dayWatch?: TimerId;
  private nextLogin?: TimerId;

  override init(): void {
    this.builds = false;
    this.catchUp = new CatchUp();
    this.add(AccountModelComp);
    netPorts.account = this;
    this.dayWatch = clock.setInterval(() => this.catchUp.watchDay(), 1000);
    veltro.message.on(GameEvent.GameServerConnected, this.login, this);
    veltro.message.on(GameEvent.LoginSuccessWs, this.onLoggedIn, this);
    veltro.message.on(GameEvent.GameServerDisconnected, this.onDisconnected, this);
    veltro.message.on(GameEvent.NetOff, this.onPause, this);
    veltro.message.on(GameEvent.NetOffPopUp, this.onSilence, this);
  }

  override destroy(): void {
    veltro.message.off(GameEvent.GameServerConnected, this.login, this);
    veltro.message.off(GameEvent.LoginSuccessWs, this.onLoggedIn, this);
    veltro.message.off(GameEvent.GameServerDisconnected, this.onDisconnected, this);
    veltro.message.off(GameEvent.NetOff, this.onPause, this);
    veltro.message.off(GameEvent.NetOffPopUp, this.onSilence, this);
    this.stopAsking();
    clock.clear(this.dayWatch);
    super.destroy();
  }

  createNet(): void {
    netChannel.gameCreate();
    netChannel.game?.on(MsgId.Login, 'LoginResp', this.stopAsking, this);
    this.listeners();
  }

  /** Routes the socket's messages to the dispatcher, or stops doing so. */
  listeners(on = true): void {
    if (!netChannel.game) return;
    if (on) NetMessageController.Ins.listenTo(netChannel.game);
    else NetMessageController.Ins.stopListeningTo(netChannel.game);
  }

  connect(): void {
    if (this.builds) {
      this.login();
      return;
    }
    netChannel.gameConnect();
    this.builds = true;
  }

  /** Follows every close. After a logout the socket stays closed. */
  reconnect(): void {
    if (!ModelLocator.userId) return;
    this.builds = false;
    this.connect();
  }

  /** Closes the socket, for another player to open. */
  change(): void {
    netChannel.gameClose();
    NetMessageController.Ins.forget();
    this.builds = false;
  }

  /** Without an answer the line is dead, and nothing else would tell: its silence counts from the first message. */
  login(): void {
    this.stopAsking();
    if (!isSocketWorking()) return;
    this.nextLogin = clock.setPatience(() => netChannel.gameClose(), LOGIN_PATIENCE_MS);
    netChannel.sendLogin();
  }

  refused(words?: string): Promise<void> {
    return Apps.loginProxy.leaveIfExpired(words);
  }

  /** What changed before it was pushed to nobody: since the last socket closed, or since the first requests were answered. */
  private onLoggedIn(): void {
    if (!ModelLocator.isWSLogined) return void refreshCapital();
    void this.catchUp.run();
    // For the first login `loggedCallback` asks.
    Apps.paymentProxy.askAfterPurchases();
  }

  private stopAsking(): void {
    clock.clear(this.nextLogin);
  }

  /** Early enough for the player's turn, for which the server waits ten seconds. */
  private onPause(): void {
    netChannel.game?.challenge();
  }

  /** A dead line swallows every tap, and would be given up only after a minute. Until its login, a new one has `login`'s time. */
  private onSilence(): void {
    if (ModelLocator.isConnectedServer) netChannel.gameClose();
  }

  private onDisconnected(): void {
    if (ModelLocator.userId) ModelLocator.setIsConnectedServer(false);
  }
}
ecs.register('Account', Account);
