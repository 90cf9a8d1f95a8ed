/*
 * Shows one row of the list on a card and answers the taps on it. The list hands the same card to
 * different rows, so `Refresh` stores the row first and then sets everything on show from it. The
 * taps read the host from that stored row, and so act on whoever is on the card at that moment. A
 * placeholder has no host, and its taps do nothing.
 */
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { ModelLocator } from '@/model/ModelLocator';
import { UIID } from '@/model/UIID';
import type { CrushAnchor } from '@/net/api/chat';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { ResCtrl } from '@/ui/res/ResCtrl';
import { greet } from '../buttons/Greeting';
import { type CrusherRow, STOCK_PORTRAITS } from '../CrushProxy';
import { showHost, showPlaceholder } from '../cards/hostCard';
import { isOnline, replacePicture } from '../look/hostLook';
import { RelatedCrusherItem } from './CrusherItem.layout';

const NAME_WIDTH = 14;

/**
 * Host ids are strings, so the player's own id is made one before the two are compared.
 */
const isOneself = ({ userId }: CrushAnchor) => userId === String(ModelLocator.userId);

/** A card of the grid: a host, or a placeholder. */
export class CrusherItem extends RelatedCrusherItem {
  cfg?: CrusherRow['data'];

  private get host(): CrushAnchor | undefined {
    return this.cfg?.crushAnchorListItem;
  }

  override onLoad(): void {
    super.onLoad();
    this.initEvent(true);
  }

  /**
   * Both directions pass the same method and `this`, which is what lets 'off' find the listener
   * that 'on' added.
   */
  initEvent(on: boolean): void {
    const wire = on ? 'on' : 'off';
    this.avatarBtn.node[wire]('click', this.onClickItem, this);
    this.crushVoiceBtn.node[wire]('click', this.onClickVoiceBtn, this);
    this.crushPlayBtn.node[wire]('click', this.onClickPlayBtn, this);
  }

  Init(data: CrusherRow['data'], position: number): void {
    this.Refresh(data, position);
  }

  Refresh(data: CrusherRow['data'], position: number): void {
    this.cfg = data;
    const { host } = this;
    // `state1` stands for status 1, and so on. A host without a status, or no host, puts all three
    // out.
    for (const [index, status] of [this.state1, this.state2, this.state3].entries())
      status.active = host?.onlineStatus === index + 1;
    if (host) {
      showHost(this, host, { mayInvite: isOnline(host) && !isOneself(host), nameWidth: NAME_WIDTH });
      return;
    }
    showPlaceholder(this);
    // The remainder keeps the index within the stock, however far down the list the card stands.
    const portrait = Apps.crushProxy.getRandomCrushAvatarId(position % STOCK_PORTRAITS.length);
    void replacePicture(this.imgSpr, ResCtrl.Ins.getAvatarCrushAsync(portrait));
  }

  onClickItem(): void {
    FirebaseAnalysis.analytics('crushView_click_anchorAvatar');
    if (this.host && !isOneself(this.host)) veltro.gui.open(UIID.CrushRoom, this.host);
  }

  onClickVoiceBtn(): void {
    if (this.host) greet(this, this.host.userId);
  }

  onClickPlayBtn(): void {
    // Opens her page and invites nobody yet. Oneself is not ruled out here: `Refresh` disables the
    // button on that card.
    if (this.host) veltro.gui.open(UIID.CrushRoom, this.host);
  }
}
