/*
 * Lists the player's friends and gives one fragment to the friend chosen, for as long as any are
 * left. `load` fills the rows, at opening and again at each notice about friends, and `send`
 * reports the start and the success of a gift so that other views can adjust their counts.
 * `remaining` is this screen's own count; every result passes through `keep`, which closes the
 * screen at 0.
 */
import { Mediator, type NoticeHandlers } from '@/framework/mvc/Mediator';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import type { CollectType } from '@/model/EnumLocator';
import { Notices } from '@/model/Notices';
import { ask } from '@/net/http/ask';
import { showRows } from '@/ui/lists/showRows';
import { VirtualList } from '@/ui/lists/virtual-list/VirtualList';
import { ResCtrl } from '@/ui/res/ResCtrl';
import { showWhenLoaded } from '@/ui/rewards/showProp';
import { fragmentsHeld, itemRow } from '../entries';
import { RelatedSendGift, type SendGiftParams } from './SendGift.layout';
import { type GiftRow, SendGiftItem } from './SendGiftItem';

/** Keeps the list up with the player's friends. */
class SendGiftMediator extends Mediator<SendGift> {
  protected readonly handlers: NoticeHandlers = {
    [Notices.Friends.APP_FRIENDS_LIST_UPDATE]: () => this.view.load(false),
    [Notices.Friends.APP_FRIENDS_UPDATE_FRIENDLIST_BYCACHE]: () => this.view.load(false),
  };
}

/** The player's friends, to whom the surplus fragments of one item can be given. The server keeps the daily limit. */
export class SendGift extends RelatedSendGift {
  override comesFilled = true;
  private remaining = 0;
  private rows: GiftRow[] = [];

  override initUI({ propId, remainFragNum }: SendGiftParams): void {
    this.register(SendGiftMediator);
    // A copy taken at opening; from here on only `keep` changes it.
    this.remaining = remainFragNum;
    void showWhenLoaded(this.fragmentSpr, ResCtrl.Ins.getPropsIconAsync(itemRow(propId).subId));
  }

  override reload(): Promise<void> {
    return this.load(true);
  }

  async load(force: boolean): Promise<void> {
    const reply = await Apps.httpProxy.friendsList(force, ask).catch(() => undefined);
    if (!this.isValid) return;
    this.waitingMark.active = false;
    // Without a reply, the rows already listed stay as they were.
    if (!reply) return;
    this.noFriends.active = reply.friends.length === 0;
    this.rows = reply.friends.map((friend) => this.rowOf(friend));
    const idOf = ({ friend }: GiftRow) => friend.userId;
    showRows(this.list, this.rows, idOf, SendGiftItem, (item, row) => item.updateInfo(row, this));
  }

  /** One that is there already knows of the gift on its way. */
  private rowOf(friend: GiftRow['friend']): GiftRow {
    const { propId } = this.params;
    // The old row object is reused with the new friend data, so whatever else it carries outlives
    // a reload.
    const row = this.rows.find((one) => one.friend.userId === friend.userId);
    return Object.assign(row ?? { propId }, { friend });
  }

  async send({ propId, friend }: GiftRow): Promise<void> {
    if (this.remaining <= 0) return;
    // One object serves both notices, since the dialog recognises a gift by identity.
    const gift = { propId };
    const { collectsProxy, facade } = Apps;
    // Sent by this screen's earlier opening, which counts it and tells of it.
    const isUnderWay = collectsProxy.isSendingFragment(propId, friend.userId);
    if (!isUnderWay) facade.sendNotification(Notices.Collect.APP_Collect_SendGiftStart, gift);
    const isSent = await collectsProxy.honorSendFragment(propId, friend.userId).then(
      () => true,
      // The collection has been read again. Without an answer it shows whether the fragment has gone.
      (refusal?: string) => !refusal && heldNow(propId, this.remaining) < this.remaining,
    );
    if (isSent && !isUnderWay) {
      facade.sendNotification(Notices.Collect.APP_Collect_SendGiftSuc, gift);
      veltro.gui.toast('translate_44', true);
    }
    // A gift from the earlier opening lowers this screen's count too, though it is not announced
    // again.
    if (isSent) this.notifySendGiftSuc();
    else this.keep(heldNow(propId, this.remaining));
  }

  notifySendGiftSuc(): void {
    this.keep(this.remaining - 1);
  }

  private keep(fragments: number): void {
    this.remaining = fragments;
    // The answer may come after the player has closed the screen, which must not be closed twice.
    if (fragments <= 0 && this.isValid) this.uiAniClose();
  }

  private get list(): VirtualList {
    return this.friends.getOrAddComponent(VirtualList);
  }
}

function heldNow(propId: number, known: number): number {
  const record = Apps.collectsProxy.maps[itemRow(propId).propType as CollectType];
  // With no record for the item's class, the count already known stands.
  return record ? fragmentsHeld(record, propId) : known;
}
