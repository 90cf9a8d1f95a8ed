import { director, guard } from '@/engine';
import { MsgId, type RespCode } from '@/model/wire/ludo';
import { ProtoUtil } from '../ProtoUtil';
import type { ReplyId } from '../proto/messages';
import { logMessage } from '../socket/messageLog';
import type { GameMessage, NetNodeGame } from '../socket/NetNodeGame';
import { toastIfAny } from '../toastIfAny';
import { route } from './routes';

/**
 * The one door by which server messages reach the features. It handles one message a frame, in the order of arrival,
 * so that a burst never runs many handlers at once.
 */
export class NetMessageController {
  private static instance?: NetMessageController;

  static get Ins(): NetMessageController {
    NetMessageController.instance ??= new NetMessageController();
    return NetMessageController.instance;
  }

  private messageList: GameMessage[] = [];
  private listening = false;

  private constructor() {
    director.on('after-update', this.update, this);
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
    this.messageList = [];
  }

  pushMessage<Id extends ReplyId>(message: GameMessage<Id>): void {
    this.messageList.push(message);
  }

  update(): void {
    const message = this.listening ? this.messageList.shift() : undefined;
    if (!message) return;
    logMessage('handling', message.cmd, message.resp);
    guard(() => {
      tellRefusal(message.cmd, message.resp.respCode);
      return route(message);
    });
  }
}

/** A refused request is shown, and then routed like any other message. */
function tellRefusal(cmd: number, respCode: RespCode | undefined): void {
  if (!respCode || respCode.errCode === 'SUCC') return;
  console.warn(`Message ${cmd} came with the code ${respCode.errCode}`);
  toastIfAny(respCode.msg);
}
