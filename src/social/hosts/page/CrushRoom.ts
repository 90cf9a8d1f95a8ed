/*
 * Runs a host's page, where the player can hear her greeting, open her chat or invite her to a
 * match. `initUI` fills the page from the host's record, and `initEvent` connects taps and
 * matching news. A tap on play goes to `InviteButton`; the wait is then driven by events, with
 * `showStage` raising the overlay and `endWait` taking it down.
 */
import { veltro } from '@/framework/veltro';
import { GoodsType } from '@/model/EnumLocator';
import { GameEvent } from '@/model/GameEvent';
import { ChatType } from '@/model/records/chatRecords';
import { UIID } from '@/model/UIID';
import type { CrushAnchor } from '@/net/api/chat';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { DotsTextAni } from '@/ui/buttons/DotsTextAni';
import { CurrencyMenu } from '@/ui/widgets/CurrencyMenu';
import { ownIdentity } from '../../chat/identities';
import { openChatPopUp } from '../../chat/openConversation';
import { greet } from '../buttons/Greeting';
import { InviteButton } from '../buttons/InviteButton';
import { showDiscount, showPrices } from '../buttons/prices';
import { isOnline, openPlayerCard, showPortrait } from '../look/hostLook';
import { cancelInvitation, type WaitStage, whenNoMatchComes } from '../waiting/invitationNews';
import { RelatedCrushRoom } from './CrushRoom.layout';

function tellOfTopUp(): void {
  FirebaseAnalysis.analytics('crushRoom_recharge_open');
  veltro.gui.toast('translate_595', true);
}

/** One host's page: her greeting, her conversation, and the invitation with its wait. */
export class CrushRoom extends RelatedCrushRoom {
  /**
   * `declare` adds the type without creating a field; the button exists once `initUI` has run.
   */
  declare invite: InviteButton;
  /**
   * Set at the 'start' stage and cleared by `endWait`. Closing the overlay leaves it set, since
   * the invitation may still stand.
   */
  isMatching = false;
  /** The host whom the latest invitation, from whichever screen, was for. */
  matchingUserId = 0;

  get cfg(): CrushAnchor {
    return this.params;
  }

  override initUI(host: CrushAnchor): void {
    this.invite = new InviteButton(this, host, tellOfTopUp);
    const balances = this.currencyMenu.getOrAddComponent(CurrencyMenu);
    balances.onClickGold = () => veltro.gui.open(UIID.ShopQuick, GoodsType.Gold);
    balances.onClickDiamond = () => veltro.gui.open(UIID.ShopQuick, GoodsType.Diamond);
    showPrices(this);
    showDiscount(this, isOnline(host));
    // The mask covers the play button of a host who is not in the hall. `onClickPlayBtn` checks
    // the same condition and answers with a toast.
    this.playMask.active = !isOnline(host);
    // Any run of white space becomes one space, so a name with line breaks stays on one line.
    this.nicknameTxt.string = host.nickname.replace(/\s+/g, ' ');
    // Not awaited: the page opens at once, and the silhouette holds the place until the picture is
    // loaded.
    void showPortrait(this.avatarSpr, host);
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, {
      avatarNode: () => openPlayerCard(this.cfg),
      crushVoiceBtn: this.onClickVoiceBtn,
      crushPlayBtn: this.onClickPlayBtn,
      chatBtn: this.onClickChat,
      matchingCloseBtn: this.onClickMatchingClose,
      closeBtn: this.onClickClose,
    });
    // The ways in which a wait can end without a match come from `whenNoMatchComes`, and they
    // share `endWait`.
    this.wireEvents(on, {
      [GameEvent.CrushUIUpdateMatchingState]: this.showStage,
      ...whenNoMatchComes(() => this.endWait()),
    });
  }

  onClickVoiceBtn(): unknown {
    return greet(this, this.cfg.userId);
  }

  onClickPlayBtn(): void {
    if (isOnline(this.cfg)) this.invite.tap();
    else veltro.gui.toast('translate_602', true);
  }

  /** The overlay goes at once, though the invitation stands until the server has confirmed. */
  onClickMatchingClose(): void {
    // Without a running wait there is nothing to take back, so no cancel is sent.
    if (this.isMatching) cancelInvitation();
    this.matchingNode.active = false;
  }

  onClickChat(): void {
    FirebaseAnalysis.analytics('crushRoom_click_chatBtn');
    const receiver = { userId: Number(this.cfg.userId) };
    openChatPopUp({ sender: ownIdentity(), receiver, chatType: ChatType.CrushChat });
  }

  onClickClose(): void {
    FirebaseAnalysis.analytics('crushRoom_click_backBtn');
    veltro.gui.remove(UIID.CrushRoom);
  }

  /**
   * Follows the stages of a wait. At 'start' both close buttons are hidden and the overlay
   * appears; at 'waitingEnd' the buttons come back. Other stages hide the buttons and leave the
   * overlay as it is.
   */
  private showStage({ userId, presetAvatar, state }: WaitStage): void {
    this.matchingUserId = userId;
    this.closeBtn.node.active = state === 'waitingEnd';
    this.matchingCloseBtn.node.active = state === 'waitingEnd';
    if (state !== 'start') return;
    this.isMatching = true;
    this.matchingNode.active = true;
    // A preset such as '106013' is shown as it is; an empty one counts as 0, and the uploaded
    // avatar is used.
    void showPortrait(this.matchingImgSpr, { presetAvatar, avatar: this.cfg.avatar });
    this.matchingTxt.getComponent(DotsTextAni)?.startDotAnimation();
  }

  private endWait(): void {
    this.isMatching = false;
    this.closeBtn.node.active = true;
    this.matchingNode.active = false;
    // The invitation may have been for another host, from another screen; then this page's button
    // is left alone. `userId` is text in the record, hence the conversion.
    if (this.matchingUserId === Number(this.cfg.userId)) this.invite.reset();
  }
}
