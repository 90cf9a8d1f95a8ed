/*
 * Shows the player's conversations with hosts in a pop-up and opens the one that is tapped. The
 * shared conversation list does the general work; this class supplies the rows, the row prefab and
 * the motion. The mediator passes chat notices on to the view, and a tapped row opens its chat and
 * removes the list.
 */
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { ChatType } from '@/model/records/chatRecords';
import { UIID } from '@/model/UIID';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { popIn, popOut } from '@/ui/view/popUpMotion';
import type { MessageItemData, MessageRow } from '../../chat/ChatProxy';
import { MessageListItem2 } from '../../chat/messages/MessageListItem2';
import { CrushMessageListMediator } from '../../chat/messages/MessageListMediator';
import { ChatSource, conversationOf, openChatPopUp } from '../../chat/openConversation';
import { RelatedCrushMessageList, RelatedCrushMessageListItem } from './CrushMessageList.layout';

/** The player's conversations with hosts, the unread ones first. */
export class CrushMessageList extends RelatedCrushMessageList {
  protected readonly rowPrefab = 'ui/listings/friends/items/CrushMessageListItem';

  /**
   * The mediator is registered before the shared setup starts. The list takes no parameter, hence
   * `undefined`.
   */
  override initUI(): Promise<void> {
    this.register(CrushMessageListMediator);
    return super.initUI(undefined);
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { closeBtn: this.onClickClose });
  }

  override uiAniOpen(): void {
    popIn(this);
  }

  override uiAniClose(): void {
    popOut(this);
  }

  /**
   * Closes through the pop-out motion, whereas opening a conversation removes the screen directly.
   */
  onClickClose(): void {
    FirebaseAnalysis.analytics('crushMessageList_close');
    this.uiAniClose();
  }

  protected readRows(): MessageRow[] {
    return Apps.chatProxy.getCrushMessageListData();
  }
}

/** A conversation with a host, which opens in a pop-up in place of the list. */
export class CrushMessageListItem extends MessageListItem2 {
  static override readonly layout = RelatedCrushMessageListItem.layout;

  /**
   * `chatType` stands after the spread, so it wins over a type that `conversationOf` may supply.
   * The row belongs to the list, so the list is removed last.
   */
  protected override open(data: MessageItemData): void {
    openChatPopUp({ ...conversationOf(data), chatType: ChatType.CrushChat }, ChatSource.MessageList);
    veltro.gui.remove(UIID.CrushMessageList);
  }
}
