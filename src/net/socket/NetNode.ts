import { guard } from '@/engine/report';
import { Logger } from '@/framework/log/Logger';
import { veltro } from '@/framework/veltro';
import { GameEvent } from '@/model/GameEvent';
import { MsgId } from '@/model/wire/ludo';
import { netPorts } from '../netPorts';
import type { IProtocolHelper, NetMessage } from '../proto/IProtocolHelper';
import {
  type CallbackObject,
  type CallbackRunner,
  type INetworkTips,
  type ListenerEntry,
  type NetCallback,
  type NetConnectOptions,
  NetNodeState,
  NetTipsType,
  type RequestObject,
} from './netTypes';
import type { SocketClose } from './socketTransport';
import { Timers } from './Timers';
import { WebSock } from './WebSock';

/** After this much silence, in milliseconds, the network icon blinks; after the second, a dialog opens. */
const NET_OFF_DELAY = 4000;
const NET_OFF_POPUP_DELAY = 10_000;
const MANUAL_RETRY_DELAY = 2000;
const MAX_WAITING_REQUESTS = 51;

const TIPS: Record<NetTipsType, keyof INetworkTips> = {
  [NetTipsType.Connecting]: 'connectTips',
  [NetTipsType.ReConnecting]: 'reconnectTips',
  [NetTipsType.Requesting]: 'requestTips',
  [NetTipsType.Disconnecting]: 'disconnectTips',
};

const callWithTarget: CallbackRunner = ({ target, callback }, message) => callback.call(target, message);

/** One connection: its state, the requests that await a reply, the listeners by message id, and its timers. */
export class NetNode {
  state = NetNodeState.Closed;
  /** Which connection this is, counted from 1. */
  line = 0;
  /** Vets each new connection, and calls back once it may be used. */
  checkHook?: (pass: () => void) => void;
  /** Asked after each close; false forbids the node's own reconnecting. */
  disconnectHook?: () => boolean;

  protected heartbeatInterval = 5000;
  protected receiveTimeout = 30_000;
  protected reconnectInterval = 5000;

  private socket?: WebSock;
  /** Ends as soon as the socket is heard or closed. */
  private readonly rival = new WebSock();
  private protocol?: IProtocolHelper;
  private tips?: INetworkTips;
  private runner = callWithTarget;
  private options?: NetConnectOptions;
  private autoReconnect = 0;
  private manual?: { attemptsLeft: number; done: (connected: boolean) => void };
  private waiting: RequestObject[] = [];
  private readonly listeners = new Map<number, readonly ListenerEntry[]>();
  private readonly timers = new Timers<'heartbeat' | 'receive' | 'netOff' | 'netOffPopUp' | 'reconnect' | 'manual'>();

  init(socket: WebSock, protocol: IProtocolHelper, tips?: INetworkTips, runner = callWithTarget): void {
    this.socket = socket;
    this.protocol = protocol;
    this.tips = tips;
    this.runner = runner;
    socket.onConnected = () => this.onConnected();
    socket.onMessage = (data) => this.onMessage(data);
    socket.onError = (error) => console.warn('Socket error', error);
    socket.onClosed = (event) => this.onClosed(event);
  }

  connect(options: NetConnectOptions): boolean {
    if (!this.socket || this.state !== NetNodeState.Closed) return false;
    this.state = NetNodeState.Connecting;
    const started = this.socket.connect(options);
    if (started) {
      if (!this.options) this.autoReconnect = options.autoReconnect ?? this.autoReconnect;
      this.options = options;
    }
    this.report(NetTipsType.Connecting, started);
    return started;
  }

  /** Closes the socket alone. Listeners and waiting requests stay for the next connection. */
  closeSocket(code?: number, reason?: string): void {
    this.socket?.close(code, reason);
  }

  /** Sends a heartbeat that the line has not answered on another line. If that is quicker, this one is dead, and not only slow. */
  challenge(): void {
    const { options, rival, waiting } = this;
    // Nothing else may be sent twice.
    const beat = waiting.find(({ cmd }) => cmd === MsgId.HeartBeat)?.buffer;
    if (this.state !== NetNodeState.Working || !options || !beat) return;
    rival.onConnected = () => rival.send(beat);
    rival.onMessage = () => this.closeSocket();
    rival.connect(options);
  }

  /** Closes the socket and forgets every listener and waiting request. */
  close(code?: number, reason?: string): void {
    if (this.state === NetNodeState.Closed) return;
    this.stopConnectionTimers();
    this.listeners.clear();
    this.waiting = [];
    for (const phase of [NetTipsType.Connecting, NetTipsType.Requesting, NetTipsType.Disconnecting]) {
      this.report(phase, false);
    }
    this.closeSocket(code, reason);
  }

  /** Unless it awaits a reply, a request made while the node is not working is lost. */
  request(request: RequestObject, showTips = true, force = false): void {
    this.protocol?.encode(request);
    this.base_request(request, showTips, force);
  }

  /** As `request`, but refused while another of that message id awaits its reply. */
  requestUnique(request: RequestObject, showTips = true, force = false): boolean {
    this.protocol?.encode(request);
    if (this.waiting.some(({ cmd }) => cmd === request.cmd)) return false;
    this.base_request(request, showTips, force);
    return true;
  }

  addResponeHandler(entry: ListenerEntry): void {
    const { callback, target } = entry.callback;
    const entries = this.listeners.get(entry.cmd) ?? [];
    if (!entries.some(isFor(callback, target))) this.listeners.set(entry.cmd, [...entries, entry]);
  }

  removeResponeHandler(cmd: number, callback: NetCallback, target?: unknown): void {
    const matches = isFor(callback, target);
    this.listeners.set(cmd, this.listeners.get(cmd)?.filter((entry) => !matches(entry)) ?? []);
  }

  /** Removes the listeners of one message id, or with 0 all of them. */
  cleanListeners(cmd = 0): void {
    if (cmd === 0) this.listeners.clear();
    else this.listeners.delete(cmd);
  }

  resetNetOffClosed(): void {
    this.timers.stop('netOffPopUp');
  }

  resetPopTimeout(): void {
    this.timers.after('netOffPopUp', NET_OFF_POPUP_DELAY, () => veltro.message.dispatchEvent(GameEvent.NetOffPopUp));
  }

  /** Tries up to `times` times to connect with the last options, and tells how it ended. */
  reconnect(times: number, done: (connected: boolean) => void): void {
    if (!this.options || !(times > 0)) done(false);
    else if (this.state === NetNodeState.Working) done(true);
    else {
      this.manual = { attemptsLeft: times, done };
      this.report(NetTipsType.ReConnecting, true);
      this.attemptManually();
    }
  }

  isAutoReconnect(): boolean {
    return this.autoReconnect !== 0;
  }

  rejectReconnect(): void {
    this.autoReconnect = 0;
    this.stopConnectionTimers();
  }

  private base_request(request: RequestObject, showTips: boolean, force: boolean): void {
    if (this.state === NetNodeState.Working || force) this.transmit(request);
    if (request.id > 0) this.waiting = [...this.waiting, request].slice(-MAX_WAITING_REQUESTS);
    if (showTips && request.cmd !== MsgId.HeartBeat) this.report(NetTipsType.Requesting, true);
  }

  private transmit({ buffer }: RequestObject): void {
    if (buffer) this.socket?.send(buffer);
  }

  private onConnected(): void {
    if (this.checkHook) {
      this.state = NetNodeState.Checking;
      this.checkHook(() => this.onChecked());
    } else {
      this.onChecked();
    }
    netPorts.phone?.socketConnected();
    this.timers.every('heartbeat', this.heartbeatInterval, () => {
      if (this.state === NetNodeState.Working) this.protocol?.onHeartbeat();
    });
  }

  private onChecked(): void {
    this.state = NetNodeState.Working;
    this.line++;
    for (const request of this.waiting) this.transmit(request);
    this.report(NetTipsType.Connecting, false);
    this.endManualReconnect(true);
  }

  private onMessage(data: Uint8Array | string): void {
    const message = this.protocol?.decodeCommon(data);
    if (!message) return;
    this.rival.close();
    this.timers.after('receive', this.receiveTimeout, () => this.closeSocket());
    this.timers.after('netOff', NET_OFF_DELAY, () => veltro.message.dispatchEvent(GameEvent.NetOff));
    this.resetPopTimeout();
    this.answerWaitingRequest(message);
    for (const { respName, callback } of this.listeners.get(message.cmd) ?? []) {
      const decoded = this.decode(message, respName);
      if (decoded) this.deliver(callback, decoded);
    }
  }

  private answerWaitingRequest(message: NetMessage): void {
    const request = this.waiting.find(({ id }) => id === -message.id);
    const reply = request && this.decode(message, request.respName);
    if (!reply) return;
    this.waiting = this.waiting.filter((other) => other !== request);
    if (request.callback) this.deliver(request.callback, reply);
    if (this.waiting.length === 0 && request.cmd !== MsgId.HeartBeat) this.report(NetTipsType.Requesting, false);
  }

  /** Each receiver gets a record of its own; none gets a body that does not decode. */
  private decode(message: NetMessage, respName: string | undefined): NetMessage | undefined {
    const decoded = { ...message };
    this.protocol?.decodeCustom({ respName }, decoded);
    const needsRecord = respName && message.data instanceof Uint8Array;
    if (decoded.resp || !needsRecord) return decoded;
    Logger.logNet(`Dropped message ${message.cmd}: it is not a ${respName}`);
    return undefined;
  }

  private deliver(receiver: CallbackObject, message: NetMessage): void {
    guard(() => this.runner(receiver, message));
  }

  private onClosed(event: SocketClose): void {
    if (this.state === NetNodeState.Working) netPorts.phone?.socketLost(event);
    this.state = NetNodeState.Closed;
    this.rival.close();
    this.stopConnectionTimers();
    // A listener's fault must not cost the reconnection.
    guard(() => veltro.message.dispatchEvent(GameEvent.GameServerDisconnected));
    this.report(NetTipsType.Disconnecting, true);
    if (this.disconnectHook?.() === false || !(this.manual || this.isAutoReconnect())) return;
    this.report(NetTipsType.ReConnecting, true);
    this.timers.after('reconnect', this.reconnectInterval, () =>
      this.manual ? this.attemptManually() : this.attemptAutomatically(),
    );
  }

  private attemptAutomatically(): void {
    if (this.autoReconnect > 0) this.autoReconnect--;
    if (this.options) this.connect(this.options);
  }

  private attemptManually(): void {
    if (!this.manual || !this.options) return;
    if (this.manual.attemptsLeft-- <= 0) {
      this.endManualReconnect(false);
      return;
    }
    if (this.connect(this.options)) return;
    // An older attempt is in the way. End it, and do not wait long for its close event.
    this.close();
    this.timers.after('manual', MANUAL_RETRY_DELAY, () => {
      this.state = NetNodeState.Closed;
      this.attemptManually();
    });
  }

  private endManualReconnect(connected: boolean): void {
    const { manual } = this;
    if (!manual) return;
    this.manual = undefined;
    this.timers.stop('manual');
    this.report(NetTipsType.ReConnecting, false);
    manual.done(connected);
  }

  /** The two silence timers are not among these: they go on after a close. */
  private stopConnectionTimers(): void {
    this.timers.stop('receive', 'heartbeat', 'reconnect', 'manual');
  }

  private report(type: NetTipsType, begun: boolean): void {
    guard(() => this.tips?.[TIPS[type]](begun));
  }
}

function isFor(callback: NetCallback, target: unknown): (entry: ListenerEntry) => boolean {
  return (entry) => entry.callback.callback === callback && entry.callback.target === target;
}
