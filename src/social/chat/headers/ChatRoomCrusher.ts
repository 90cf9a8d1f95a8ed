/*
 * Fills the strip above a conversation with a host and runs its paid invitation. Each update shows
 * the price, sets the button by her presence and starts a lookup of her record. A tap passes that
 * record to the waiting screen by way of inviteHost, or repeats the lookup if there is no record
 * yet.
 */
import { LanguageData } from '@/framework/language/LanguageData';
import { Utils } from '@/framework/utils/Utils';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { VirtualViewListItemType } from '@/model/EnumLocator';
import { ChatType } from '@/model/records/chatRecords';
import { UIID } from '@/model/UIID';
import type { ChatUserInfo, CrushAnchor } from '@/net/api/chat';
import { tellFailure } from '@/net/tellFailure';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { isSeated } from '@/ui/match/backToHall';
import { bindingOf } from '@/ui/view/bindingOf';
import { prices } from '../../hosts/buttons/prices';
import { inviteHost } from '../../hosts/waiting/invitationNews';
import { ChatHeader } from './ChatHeader';
import { hostHeader } from './header.layout';

/** The header of a player's conversation with a host. Its button asks her for a paid match. */
export class ChatRoomCrusher extends bindingOf(hostHeader, ChatHeader) {
  /** The language key of that button. */
  playText = 'translate_598';
  /**
   * Undefined until a lookup succeeds. A failed lookup leaves the value as it was.
   */
  anchorData?: CrushAnchor;

  protected override get listType(): VirtualViewListItemType {
    return VirtualViewListItemType.MessageCrushListItem;
  }

  override updateInfo(user: ChatUserInfo, chatType: ChatType): void {
    super.updateInfo(user, chatType);
    this.crushPlayNumTxt.string = Utils.Tool.indent(prices().inviteDiamond);
    this.playTxt.string = LanguageData.getLangByID(this.playText);
    const mayInvite = chatType === ChatType.CrushChat && !isSeated();
    this.price.active = mayInvite;
    this.battleBtn.node.active = mayInvite;
    this.battleBtn.interactable = this.isOnline;
    // While she is away the button keeps its place, and this cover of the same size lies over it.
    this.battleBtnMask.active = mayInvite && !this.isOnline;
    // Not awaited, so the header shows at once. A failure stays silent here, and the next tap asks
    // again.
    void this.askForHost(Number(this.user.userId));
  }

  override async OnClickBattleBtn(): Promise<void> {
    const { user, anchorData } = this;
    // While the wait for her is still loading, the button can be tapped again.
    if (!user.userId || veltro.gui.has(UIID.CrushMatching)) return;
    // This tap only fetches the record. The player has to tap once more to invite her, so a late
    // answer never spends diamonds unasked.
    if (!anchorData) {
      await this.askForHost(Number(user.userId));
      if (!this.anchorData) tellFailure();
      return;
    }
    if (!this.isOnline) return veltro.gui.toast('translate_602', true);
    FirebaseAnalysis.analytics('click_chat_msg_play_now');
    const showWait = () => veltro.gui.open(UIID.CrushMatching, anchorData);
    if (!inviteHost(user.userId, showWait)) veltro.gui.toast('translate_595', true);
  }

  private async askForHost(hostId: number): Promise<void> {
    // Written as a negation so that NaN, from an id that is no number, is turned away together
    // with zero and negatives.
    if (!(hostId > 0)) return;
    const host = await Apps.crushProxy.getSingleCrushAnchor(hostId).catch(() => undefined);
    if (host) this.anchorData = host;
  }
}
