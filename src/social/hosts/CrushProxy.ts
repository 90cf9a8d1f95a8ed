import type { AudioClip } from '@/engine';
import { BaseProxy } from '@/framework/mvc/BaseProxy';
import { getRandomElements } from '@/framework/utils/chance';
import { Apps } from '@/model/Apps';
import { VirtualViewListItemType } from '@/model/EnumLocator';
import { OnlineStatus } from '@/model/records/players';
import type { CrushAnchor } from '@/net/api/chat';
import { ResCtrl } from '@/ui/res/ResCtrl';

/** A card of the host grid. A `fake` one only fills the page. */
export interface CrusherRow {
  type: VirtualViewListItemType.CrusherItem;
  data: { fake: false; crushAnchorListItem: CrushAnchor } | { fake: true; crushAnchorListItem?: undefined };
}

export const HOSTS_PER_PAGE = 15;

export const STOCK_PORTRAITS = [1, 2, 3, 4, 5, 6, 7, 8, 9];

/** Their numbers stand in the order of the grid. */
const statusOf = ({ onlineStatus }: CrushAnchor): number => onlineStatus || OnlineStatus.Offline;

const rowOf = (data: CrusherRow['data']): CrusherRow => ({ type: VirtualViewListItemType.CrusherItem, data });

/** The hosts of paid matches: their list, its cards and their voice greetings. */
export class CrushProxy extends BaseProxy {
  CrushAnchorList: CrushAnchor[] = [];
  /** The last page that brought a host. */
  CurPageNum = 0;
  CrusherVirtualList: CrusherRow[] = [];
  private crushAvatarIdList = [...STOCK_PORTRAITS];

  /** Takes in one page. A host that is already held keeps the earlier record. */
  addPage(pageNum: number, hosts: readonly CrushAnchor[]): void {
    for (const host of hosts) if (!this.heldHost(host.userId)) this.CrushAnchorList.push(host);
    if (hosts.length > 0) this.CurPageNum = pageNum;
    this.CrushAnchorList.sort((a, b) => statusOf(a) - statusOf(b));
    this.updateCrusherVirtualList();
    this.resetCrushAvatarIdList();
  }

  /** Without any host the earlier cards stay. */
  updateCrusherVirtualList(): void {
    if (this.CrushAnchorList.length > 0)
      this.CrusherVirtualList = this.CrushAnchorList.map((host) => rowOf({ fake: false, crushAnchorListItem: host }));
    while (this.CrusherVirtualList.length < HOSTS_PER_PAGE) this.CrusherVirtualList.push(rowOf({ fake: true }));
  }

  getCrusherVirtualTypeArray(): VirtualViewListItemType[] {
    return this.CrusherVirtualList.map(({ type }) => type);
  }

  resetCrushAvatarIdList(): void {
    this.crushAvatarIdList = getRandomElements(STOCK_PORTRAITS, STOCK_PORTRAITS.length);
  }

  /** The stock portrait of a placeholder at this place of the grid. */
  getRandomCrushAvatarId(position: number): number {
    return this.crushAvatarIdList[position] ?? 1;
  }

  async getSingleCrushAnchor(hostId: number): Promise<CrushAnchor | undefined> {
    return this.heldHost(hostId) ?? Apps.httpProxy.getCrushAnchor(hostId);
  }

  /** Asks every time, although the clip is downloaded once: the server charges on the request. */
  async getCrushAnchorVoice(hostId: number): Promise<AudioClip> {
    const voiceUrl = (await Apps.httpProxy.getCrushVoice(hostId))?.voiceUrl;
    if (!voiceUrl) throw 'Voice URL is empty';
    return ResCtrl.Ins.loadAudioClip(hostId, voiceUrl);
  }

  private heldHost(hostId: number | string): CrushAnchor | undefined {
    return this.CrushAnchorList.find(({ userId }) => String(userId) === String(hostId));
  }
}
