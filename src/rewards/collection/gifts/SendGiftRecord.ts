import { Apps } from '@/model/Apps';
import type { FragmentGiftRecord } from '@/net/api/backpack';
import { showRows } from '@/ui/lists/showRows';
import { VirtualList } from '@/ui/lists/virtual-list/VirtualList';
import { waitFor } from '@/ui/notify/waitFor';
import { GiftRecordType } from '../CollectsProxy';
import { RelatedSendGiftRecord } from './SendGiftRecord.layout';
import { SendGiftRecordItem } from './SendGiftRecordItem';

const PAGE_SIZE = 9;
/** A list at rest may lie a rounding error beyond its end. */
const LEAST_PULL = 1;
const PLACEHOLDERS = { length: 20, propId: 107001 };

interface Tab {
  readonly type: GiftRecordType;
  rows: FragmentGiftRecord[];
  loading?: boolean;
  /** Only the server's answer can say that there are no records. */
  answered?: boolean;
}

/** The fragments that the player has received and sent, a page more for each pull beyond the end. */
export class SendGiftRecord extends RelatedSendGiftRecord {
  override comesFilled = true;
  private readonly received: Tab = { type: GiftRecordType.Received, rows: [] };
  private readonly sent: Tab = { type: GiftRecordType.Sent, rows: [] };
  private shown = this.received;
  private wasPulled = false;

  private get list(): VirtualList {
    return this.records.getOrAddComponent(VirtualList);
  }

  /** Newer records stand before those that are here. The other tab asks anew when it is shown. */
  override async reload(): Promise<void> {
    const other = this.shown === this.sent ? this.received : this.sent;
    Object.assign(other, { rows: [], answered: false });
    await this.loadPage(this.shown, []);
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, {
      receivedBtn: () => this.showTab(this.received),
      sentBtn: () => this.showTab(this.sent),
    });
  }

  override update(): void {
    const { offset, maxOffset, content, view } = this.list.scrollView;
    const isPulled = (content?.h ?? 0) >= view.h && offset.y > maxOffset.y + LEAST_PULL;
    if (isPulled && !this.wasPulled) void this.loadPageWaiting(this.shown);
    this.wasPulled = isPulled;
  }

  /** For trying the layout without a server. */
  fillWithPlaceholders(tab: 'Received' | 'Sent'): void {
    const { length, propId } = PLACEHOLDERS;
    const row = (index: number) => ({ id: 0, createTime: 0, friendNickname: `${tab} Nick${index}`, propId });
    this[tab === 'Sent' ? 'sent' : 'received'].rows.push(...Array.from({ length }, (_, index) => row(index)));
    this.showRows();
  }

  private async showTab(tab: Tab): Promise<void> {
    if (tab === this.shown) return;
    this.shown = tab;
    const loaded = tab.rows.length === 0 && this.loadPageWaiting(tab);
    this.showRows();
    this.list.scrollTo(0, 0);
    await loaded;
  }

  private async loadPageWaiting(tab: Tab): Promise<void> {
    if (tab.loading) return;
    tab.loading = true;
    await waitFor(this.loadPage(tab));
    tab.loading = false;
  }

  /** Adds a page to the rows that are `kept`, or as many as there were beyond them. */
  private async loadPage(tab: Tab, kept = tab.rows): Promise<void> {
    const { rows } = tab;
    const limit = Math.max(rows.length - kept.length, PAGE_SIZE);
    const page = await Apps.collectsProxy.honorPropRecord(tab.type, limit, kept.at(-1)?.id).catch(() => null);
    // What is only read again gives way to a page that the player has pulled for meanwhile.
    const isOvertaken = kept !== rows && (tab.loading || tab.rows !== rows);
    if (page !== null && !isOvertaken) Object.assign(tab, { rows: [...kept, ...(page ?? [])], answered: true });
    if (this.isValid && tab === this.shown) this.showRows();
  }

  private showRows(): void {
    const { rows, answered = false } = this.shown;
    const idOf = ({ id }: FragmentGiftRecord) => id;
    showRows(this.list, rows, idOf, SendGiftRecordItem, (item, row) => item.updateInfo(row));
    this.noRecords.active = rows.length === 0 && answered;
  }
}
