import type { Button } from '@/engine';
import { ModelLocator } from '@/model/ModelLocator';
import { playNow } from '../playNow';
import { SizedChatItem } from './SubChatItemBase';

/** The card that suggests a game to two new friends. Either may take it up. */
export class PlayMsgChatItem extends SizedChatItem {
  declare playBtn: Button;

  override InitUI(): void {
    this.onTap(this.playBtn, this.onClickPlayBtn);
  }

  async onClickPlayBtn(): Promise<void> {
    const { UID, ToUID, Receiver } = this.message;
    const opponent = UID === Number(ModelLocator.userId) ? (ToUID ?? Receiver?.userId) : UID;
    if (opponent) await playNow(this.node, opponent);
  }
}

export class PlayMsgChatItem2 extends PlayMsgChatItem {}
