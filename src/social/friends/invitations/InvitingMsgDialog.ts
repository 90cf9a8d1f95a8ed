import { tween } from '@/engine';
import { veltro } from '@/framework/veltro';
import { GameEvent } from '@/model/GameEvent';
import type { BuddyVO } from '@/model/records/BuddyVO';
import { UIID } from '@/model/UIID';
import { addView } from '@/ui/view/addView';
import { isOpen } from '../answerRequest';
import { asksFriendship, VeltroManager } from '../VeltroManager';
import { BuddyListItemReflex } from './BuddyListItemReflex';
import { RelatedInvitingMsgDialog } from './InvitingMsgDialog.layout';
import { InvitingMsgMediator } from './InvitingMsgMediator';
import { canBeAccepted } from './invitationKinds';

const MOST_CARDS = 2;
const SLIDE_IN = { from: 720, seconds: 0.25 };

/** The stack of invitations over whatever screen is open. It lasts as long as one shows or waits. */
export class InvitingMsgDialog extends RelatedInvitingMsgDialog {
  /** Oldest first. */
  queues: BuddyVO[] = [];
  items: BuddyListItemReflex[] = [];

  override initUI(first: BuddyVO): void {
    this.register(InvitingMsgMediator);
    this.__fringe(this.fringeMc);
    this.__messageIn(first, ...VeltroManager.Ins.takeHeld());
  }

  override initEvent(on: boolean): void {
    this.wireEvents(on, { [GameEvent.BuddyItemRemove]: ({ e }) => this.takeAway(e) });
    this.wire(on, veltro.gui.calls, 'open', (id) => {
      if (veltro.gui.configs[id]?.place === 'board') this.setAside(asksFriendship);
      // What begins online has closed the rest itself.
      if (id === UIID.LofRoom) veltro.gui.remove(UIID.InvitingMessageDialog);
    });
  }

  /** Like the X of its cards, which rests while a tournament is being joined. */
  override normalDo(id: UIID): void {
    if (this.items.every(({ closeBtn }) => closeBtn.interactable)) super.normalDo(id);
  }

  __messageIn(...records: BuddyVO[]): void {
    this.queues.push(...records.filter(canBeAccepted));
    this.draw();
  }

  /** A request may be answered elsewhere too. */
  takeAnswered(): void {
    this.setAside((record) => asksFriendship(record) && !isOpen(record.data));
  }

  /** What is open by then is asked again. */
  private setAside(isDue: (record: BuddyVO) => boolean): void {
    const cards = this.items.filter(({ vo }) => vo && isDue(vo));
    const due = [...cards.flatMap(({ vo }) => vo ?? []), ...this.queues.filter(isDue)];
    this.queues = this.queues.filter((record) => !isDue(record));
    for (const card of cards) this.takeAway(card);
    for (const record of due) void VeltroManager.Ins.askLater(record);
  }

  private takeAway(card: BuddyListItemReflex): void {
    if (this.items.includes(card)) card.node.destroy();
    this.items = this.items.filter((item) => item !== card);
    this.draw();
  }

  private draw(): void {
    for (const vo of this.queues.splice(0, MOST_CARDS - this.items.length)) this.items.push(this.addCard(vo));
    if (this.items.length === 0) veltro.gui.remove(UIID.InvitingMessageDialog);
  }

  /** At once, so that no card is ever on its way uncounted. */
  private addCard(vo: BuddyVO): BuddyListItemReflex {
    const card = addView(this.popMc, BuddyListItemReflex, { vo, index: this.items.length });
    const body = card.frameSpr.node;
    body.x = SLIDE_IN.from;
    tween(body).to(SLIDE_IN.seconds, { x: 0 }, { easing: 'backOut' }).start();
    void veltro.audio.playEffect('audios/friends/invitation');
    return card;
  }
}
