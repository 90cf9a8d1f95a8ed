import { director, guard } from '@/engine';
import { veltro } from '@/framework/veltro';
import { ModelLocator } from '@/model/ModelLocator';
import { Notices } from '@/model/Notices';
import { MsgId, type RespCode } from '@/model/wire/ludo';
import { ProtoUtil } from '../ProtoUtil';
import type { ReplyId } from '../proto/messages';
import { endWarnings } from '../socket/GameProtocol';
import { logMessage } from '../socket/messageLog';
import type { GameMessage, NetNodeGame } from '../socket/NetNodeGame';
import { toastIfAny } from '../toastIfAny';
import { notify } from './notify';
import { BALANCES, PLAY, route, TALK } from './routes';

/** Only the login goes on while the game starts, or the next page, room or match is on its way: nobody hears the rest. */
const isHeard = ({ cmd }: GameMessage) => cmd === MsgId.Login || !veltro.gui.isUnderWay;

/** Play that lags by more frames than this is no longer worth watching. */
const LONGEST_LAG = 60;

/**
 * The one door by which server messages reach the features. It handles one message a frame, in the order of arrival,
 * so that a burst never runs many handlers at once. Balances do not wait, and talk waits until nothing else does.
 */
export class NetMessageController {
  private static instance?: NetMessageController;

  static get Ins(): NetMessageController {
    NetMessageController.instance ??= new NetMessageController();
    return NetMessageController.instance;
  }

  private messageList: GameMessage[] = [];
  private balanceList: GameMessage[] = [];
  private talkList: GameMessage[] = [];
  private listening = false;

  private constructor() {
    director.on('after-update', this.update, this);
    director.on('show', this.catchUp, this);
  }

  /** Takes every message of the node but the heartbeat, and starts handling them. */
  listenTo(node: NetNodeGame): void {
    for (const [text, name] of ProtoUtil.messages()) {
      const id = Number(text);
      // An id that the server never sends has no reply record; the node drops such a frame.
      if (id !== MsgId.HeartBeat) node.on(id as ReplyId, `${name}Resp`, this.pushMessage, this);
    }
    this.startListening();
  }

  stopListeningTo(node: NetNodeGame): void {
    for (const id of ProtoUtil.messages().keys()) node.off(Number(id) as ReplyId, this.pushMessage, this);
    this.stopListening();
  }

  startListening(): void {
    this.listening = true;
  }

  stopListening(): void {
    this.listening = false;
    this.forget();
  }

  /** What waits was meant for the player who is signed in. */
  forget(): void {
    this.messageList = [];
    this.balanceList = [];
    this.talkList = [];
  }

  pushMessage<Id extends ReplyId>(message: GameMessage<Id>): void {
    if (ModelLocator.netOff) endWarnings();
    this.listFor(message.cmd).push(message);
  }

  update(): void {
    if (!this.listening) return;
    for (const message of this.balanceList.splice(0)) handle(message);
    if (this.messageList.length > LONGEST_LAG) this.skipPlay(LONGEST_LAG);
    if (!this.handleNext(this.messageList)) this.handleNext(this.talkList);
  }

  private handleNext(list: GameMessage[]): boolean {
    const next = list.find(isHeard);
    if (!next) return false;
    list.splice(list.indexOf(next), 1);
    handle(next);
    return true;
  }

  /** What has come while the app was hidden is known before any countdown goes on. */
  private catchUp(): void {
    this.skipPlay();
    while (this.handleNext(this.messageList));
  }

  private listFor(cmd: ReplyId): GameMessage[] {
    if (cmd in BALANCES) return this.balanceList;
    return cmd in TALK ? this.talkList : this.messageList;
  }

  /** Play that nobody saw, or that has piled up, is not played back: the match is entered anew, and drawn as it stands. */
  private skipPlay(tolerated = 0): void {
    const rest = this.messageList.filter(({ cmd }) => !(cmd in PLAY));
    if (this.messageList.length - rest.length <= tolerated) return;
    this.messageList = rest;
    notify(Notices.Game.APP_GAME_RECONNECT);
  }
}

function handle(message: GameMessage): void {
  logMessage('handling', message.cmd, message.resp);
  guard(() => {
    tellRefusal(message.cmd, message.resp.respCode);
    // An answer that is on its way may come from before this.
    veltro.http.asked.noteNews();
    if (message.cmd in BALANCES) veltro.http.asked.balances++;
    return route(message);
  });
}

/** A refused request is shown, and then routed like any other message. */
function tellRefusal(cmd: number, respCode: RespCode | undefined): void {
  if (!respCode || respCode.errCode === 'SUCC') return;
  console.warn(`Message ${cmd} came with the code ${respCode.errCode}`);
  toastIfAny(respCode.msg);
}
