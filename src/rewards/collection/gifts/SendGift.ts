import { LanguageData } from '@/framework/language/LanguageData';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { Notices } from '@/model/Notices';
import { succeeds } from '@/net/http/ask';
import { mirror } from '@/ui/kit';
import { VirtualList } from '@/ui/lists/virtual-list/VirtualList';
import { ResCtrl } from '@/ui/res/ResCtrl';
import { showWhenLoaded } from '@/ui/rewards/showProp';
import { itemRow } from '../entries';
import { RelatedSendGift, type SendGiftParams } from './SendGift.layout';
import { type GiftRow, SendGiftItem } from './SendGiftItem';

/** The player's friends, to whom the surplus fragments of one item can be given. The server keeps the daily limit. */
export class SendGift extends RelatedSendGift {
  private remaining = 0;

  override async initUI({ propId, remainFragNum }: SendGiftParams): Promise<void> {
    this.remaining = remainFragNum;
    mirror(LanguageData.current, this.closeBtn);
    void showWhenLoaded(this.fragmentSpr, ResCtrl.Ins.getPropsIconAsync(itemRow(propId).subId));

    const reply = await Apps.httpProxy.friendsList(true).catch(() => undefined);
    if (!this.isValid) return;
    this.waitingMark.active = false;
    this.noFriends.active = reply?.friends.length === 0;
    this.showRows(reply?.friends.map((friend) => ({ friend, propId })) ?? []);
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { closeBtn: this.close });
  }

  async send({ propId, friend }: GiftRow): Promise<void> {
    if (this.remaining <= 0) return;
    const gift = { propId };
    Apps.facade.sendNotification(Notices.Collect.APP_Collect_SendGiftStart, gift);
    if (!(await succeeds(Apps.collectsProxy.honorSendFragment(propId, friend.userId)))) return;
    Apps.facade.sendNotification(Notices.Collect.APP_Collect_SendGiftSuc, gift);
    veltro.gui.toast('translate_44', true);
    this.notifySendGiftSuc();
  }

  notifySendGiftSuc(): void {
    if (--this.remaining <= 0 && this.isValid) this.close();
  }

  private showRows(rows: GiftRow[]): void {
    const list = this.friends.getOrAddComponent(VirtualList);
    list.onItemRender = (node, index) => rows[index] && node.getComponent(SendGiftItem)?.updateInfo(rows[index], this);
    list.numItems = rows.length;
  }

  private close(): void {
    this.uiAniClose();
  }
}
