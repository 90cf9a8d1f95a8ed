import { Apps } from '@/model/Apps';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { popIn, popOut } from '@/ui/view/popUpMotion';
import type { MessageRow } from '../../chat/ChatProxy';
import { CrushMessageListMediator } from '../../chat/messages/MessageListMediator';
import { RelatedCrushMessageList } from './CrushMessageList.layout';

/** The player's conversations with hosts, the unread ones first. */
export class CrushMessageList extends RelatedCrushMessageList {
  protected readonly rowPrefab = 'ui/listings/friends/items/CrushMessageListItem';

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

  onClickClose(): void {
    FirebaseAnalysis.analytics('crushMessageList_close');
    this.uiAniClose();
  }

  protected readRows(): MessageRow[] {
    return Apps.chatProxy.getCrushMessageListData();
  }
}
