import { Prefab } from '@/engine';
import { Apps } from '@/model/Apps';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { VirtualViewList } from '@/ui/lists/virtual-view-list/VirtualViewList';
import { ResCtrl } from '@/ui/res/ResCtrl';
import { ChatUtility } from '../../chat/ChatUtility';
import { ConversationList } from '../../chat/messages/ConversationList';
import { RelatedCrushMessageList } from './CrushMessageList.layout';
import { CrushMessageListMediator } from './CrushMessageListMediator';

const ROW_PREFAB = 'ui/listings/friends/items/CrushMessageListItem';

/** The player's conversations with hosts, the unread ones first. */
export class CrushMessageList extends RelatedCrushMessageList {
  /** Absent until the rows' prefab has come. */
  private list?: ConversationList;

  get inited(): boolean {
    return this.list !== undefined;
  }

  override async initUI(): Promise<void> {
    this.register(CrushMessageListMediator);
    const rowPrefab = await ResCtrl.Ins.loadCustomAssetAsync(ROW_PREFAB, Prefab);
    if (!this.isValid || !rowPrefab) return;
    this.list = new ConversationList(this.verScrollView.getOrAddComponent(VirtualViewList), rowPrefab);
    this.updateMessageList();
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { closeBtn: this.onClickClose });
  }

  override reload(): void {
    this.NotifyChatMsg();
  }

  NotifyChatMsg(): void {
    if (this.inited) this.updateMessageList();
  }

  /** This is the answer to a request for the partners, so asking again at once would never end. */
  NotifyChatMsgUpdateList(): void {
    if (!this.inited) return;
    this.rebuild();
    ChatUtility.Instance.wishUserInfo();
  }

  updateMessageList(): void {
    this.rebuild();
    ChatUtility.Instance.updateUserInfo();
  }

  onClickClose(): void {
    FirebaseAnalysis.analytics('crushMessageList_close');
    this.uiAniClose();
  }

  private rebuild(): void {
    this.list?.show(Apps.chatProxy.getCrushMessageListData());
    this.noMessage.active = !this.list?.messageNum;
  }
}
