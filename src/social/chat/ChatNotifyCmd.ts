import { Command } from '@/framework/mvc/Command';
import type { Notification } from '@/framework/mvc/Notification';
import { ModelLocator } from '@/model/ModelLocator';
import { ChatType, MsgType } from '@/model/records/chatRecords';
import { PopupMode, PopupType } from '@/model/records/popupMessages';
import { UIID } from '@/model/UIID';
import { PopupSystem } from '@/ui/queues/PopupSystem';
import { ChatUtility } from './ChatUtility';

const ANNOUNCED_CHATS = [ChatType.PrivateChat, ChatType.CrushChat];
/** These come with a card or a dialog of their own. */
const SILENT_KINDS = [MsgType.ShareHero, MsgType.Play];

/** Announces another player's or a host's message with the top banner, except during a match or in its conversation. */
export class ChatNotifyCmd extends Command<'APP_CHAT_NOTIFY'> {
  execute({ body: content }: Notification<'APP_CHAT_NOTIFY'>): void {
    if (String(content.Sender.userId) === String(ModelLocator.userId)) return;
    if (SILENT_KINDS.includes(content.MsgType) || !ANNOUNCED_CHATS.includes(content.ChatType)) return;
    if (this.facade.hasMediator('LudoViewMediator') || ChatUtility.Instance.isRead(content)) return;
    // One who writes on and on must not hold up all other pop-ups, so what waits shows the latest line.
    const waiting = PopupSystem.Ins.argsOfWaiting(
      UIID.PopupMsgNotify,
      (args) => args.popupType === PopupType.Chat && args.content.ChatChannelID === content.ChatChannelID,
    );
    if (waiting) waiting.content = content;
    else PopupSystem.Ins.open(UIID.PopupMsgNotify, { popupMode: PopupMode.Chat, popupType: PopupType.Chat, content });
  }
}
