/*
 * Fetches pages of hosts, stores them in the shared `Apps.crushProxy` and announces the resulting
 * list by event. Both commands go through `fetchHosts` and then `showPage`; a failed request comes
 * back as `undefined` and stops the command before the stored hosts are touched.
 */
import { Command } from '@/framework/mvc/Command';
import type { Notification } from '@/framework/mvc/Notification';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { GameEvent } from '@/model/GameEvent';
import type { CrushAnchor } from '@/net/api/chat';
import { waitFor } from '@/ui/notify/waitFor';
import { HOSTS_PER_PAGE } from './CrushProxy';

/** Nothing when the request failed; it has shown the server's message. */
async function fetchHosts(pageNum: number, pageSize: number): Promise<CrushAnchor[] | undefined> {
  try {
    // A reply without a list counts as an empty page. An empty array is truthy, so it still
    // reaches `showPage`, while `undefined` is kept for failure.
    return (await waitFor(Apps.httpProxy.queryAnchorList(pageNum, pageSize)))?.crushAnchorList ?? [];
  } catch {
    veltro.message.dispatchEvent(GameEvent.CrushAnchorListFailed);
    return undefined;
  }
}

function showPage(pageNum: number, hosts: CrushAnchor[]): void {
  Apps.crushProxy.addPage(pageNum, hosts);
  const crusherVirtualList = Apps.crushProxy.CrusherVirtualList;
  veltro.message.dispatchEvent(GameEvent.CrushUpdateCrushAnchorInfo, { crusherVirtualList });
}

/** Starts the list of hosts again from its first page. */
export class CrushOpenCmd extends Command<'APP_CRUSH_OPEN'> {
  async execute(): Promise<void> {
    Apps.crushProxy.CurPageNum = 0;
    const hosts = await fetchHosts(1, HOSTS_PER_PAGE);
    if (!hosts) return;
    // The old hosts go only once the reply is here, so a failed reload keeps them. This must come
    // before `showPage`, which adds the new ones.
    Apps.crushProxy.CrushAnchorList = [];
    showPage(1, hosts);
  }
}

/** Adds a further page of hosts. */
export class CrushQueryAnchorListCmd extends Command<'APP_CRUSH_QUERYANCHORLIST'> {
  async execute({ body: { pageNum, pageSize } }: Notification<'APP_CRUSH_QUERYANCHORLIST'>): Promise<void> {
    const hosts = await fetchHosts(pageNum, pageSize);
    if (hosts) showPage(pageNum, hosts);
  }
}
