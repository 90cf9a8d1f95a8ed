/*
 * Fills one card of the people page from its row and turns taps on it into a greeting, an
 * invitation or the opening of the player's card. A row without a host becomes a placeholder,
 * whose taps do nothing because the handlers look for the host or the invite button first. News of
 * an invitation comes in with the invited id: the card of that host resets its button, while
 * another card lifts the block on its input.
 */
import type { ErrCode } from '@/model/wire/ludo';
import type { CrushAnchor } from '@/net/api/chat';
import { greet } from '../buttons/Greeting';
import { InviteButton } from '../buttons/InviteButton';
import { showDiscount } from '../buttons/prices';
import { CrushMatchingState } from '../CrushMatchingState';
import { showHost, showPlaceholder } from '../cards/hostCard';
import { openPlayerCard } from '../look/hostLook';
import { RelatedCrushPeopleItem } from './people.layout';

const NAME_WIDTH = 12;

/** A host's card that greets, invites and cancels by itself. */
export class CrushPeopleItemReflex extends RelatedCrushPeopleItem {
  /** A placeholder has none. */
  invite?: InviteButton;

  get cfg() {
    return this.params;
  }

  private get host(): CrushAnchor | undefined {
    return this.cfg.crushAnchorListItem;
  }

  override initUI(): void {
    const { host } = this;
    this.defaultAvatar.active = !host;
    if (!host) {
      showPlaceholder(this);
      return;
    }
    showHost(this, host, { mayInvite: true, nameWidth: NAME_WIDTH });
    showDiscount(this);
    this.invite = new InviteButton(this, host);
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { crushVoiceBtn: this.onClickVoiceBtn, crushPlayBtn: this.onClickPlayBtn });
    this.wireTap(on, this.node, this.onClickItem);
  }

  crushPlayBtnState(play: boolean, waiting: boolean, cancel: boolean, interactable: boolean): void {
    this.invite?.crushPlayBtnState(play, waiting, cancel, interactable);
  }

  /** While one host is invited, the other hosts' cards take no tap. */
  updateInteractiveState(invitedId: number, isFree: boolean): void {
    // With host 5 invited and isFree false, card 5 still takes taps, so that it can cancel, and
    // card 6 is blocked; isFree true opens both.
    if (this.host) this.inputBlock.active = !isFree && !this.shows(invitedId);
  }

  updateCrushMatchingState(invitedId: number, state: CrushMatchingState): void {
    if (state === CrushMatchingState.MatchingCancel) this.endInvitation(invitedId);
  }

  updateRespMatchingMsgNotify(invitedId: number, code: ErrCode): void {
    // A success changes nothing here; any other code ends the invitation just as a cancel does.
    if (code !== 'SUCC') this.endInvitation(invitedId);
  }

  onClickItem(): void {
    if (this.host) openPlayerCard(this.host);
  }

  onClickVoiceBtn(): unknown {
    return this.host && greet(this, this.host.userId);
  }

  onClickPlayBtn(): void {
    this.invite?.tap();
  }

  private shows(hostId: number): boolean {
    // Number(undefined) is NaN, which equals nothing, so a placeholder matches no id.
    return Number(this.host?.userId) === hostId;
  }

  private endInvitation(invitedId: number): void {
    if (this.shows(invitedId)) this.invite?.reset();
    else this.inputBlock.active = false;
  }
}
