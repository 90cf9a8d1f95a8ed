import { instantiate, Prefab } from '@/engine';
import { veltro } from '@/framework/veltro';
import { type PopupMessage, PopupType } from '@/model/records/popupMessages';
import { UIID } from '@/model/UIID';
import { ResCtrl } from '@/ui/res/ResCtrl';
import { ResManager } from '@/ui/res/ResManager';
import { BaseReflection } from '@/ui/view/BaseReflection';
import { Countdown } from '@/ui/view/Countdown';
import { ChatUtility } from '../ChatUtility';
import { RelatedPopupMsgNotify } from './PopupMsgNotify.layout';
import { PopupMsgNotifyMediator } from './PopupMsgNotifyMediator';

const SHOWN_SECONDS = 3;

/** The banners belong to several features, so each is found by the prefab that is named after its view. */
const BANNERS = {
  [PopupType.Chat]: 'PopupMsgChatReflex',
  [PopupType.FriendAdded]: 'FriendAddSucReflex',
  [PopupType.TaskProgress]: 'TaskProgressNotifyReflex',
};

/** A message of somebody whom the chat does not know yet waits a moment for the name. */
async function loadBanner({ popupType, content }: PopupMessage): Promise<Prefab | null> {
  // Its conversation may have been opened while it waited for its turn.
  if (popupType === PopupType.Chat && ChatUtility.Instance.isRead(content)) return null;
  const address = ResManager.validity(BANNERS[popupType]);
  if (popupType === PopupType.Chat) await ChatUtility.Instance.meet(Number(content.Sender.userId));
  return address ? ResCtrl.Ins.loadCustomAssetAsync(address, Prefab) : null;
}

/** Carries a banner at the top of the screen, and closes itself when that has had its time. */
export class PopupMsgNotify extends RelatedPopupMsgNotify {
  readonly showTimer = new Countdown(this, { end: () => veltro.gui.remove(UIID.PopupMsgNotify), runs: 'awake' });

  override initUI(params: PopupMessage): void {
    this.register(PopupMsgNotifyMediator);
    this.__fringe(this.fringeMc);
    void this.place(params);
  }

  /** Stacks another of the server's banners under those that show. */
  updatePopupMsg(params: PopupMessage): void {
    this.node.siblingIndex = -1;
    if (params.popupType !== PopupType.Chat) void this.place(params);
  }

  /** The time runs from the banner's arrival, so that a slow download does not use it up. */
  private async place(params: PopupMessage): Promise<void> {
    const prefab = await loadBanner(params);
    if (!this.isValid) return;
    this.showTimer.start(prefab || this.container.children.length > 0 ? SHOWN_SECONDS : 0);
    if (!prefab) return;
    const banner = instantiate(prefab);
    const view = banner.getComponent(BaseReflection);
    if (view) view.params = params.popupType === PopupType.TaskProgress ? { ...params, ui: this } : params;
    this.container.addChild(banner);
  }
}
