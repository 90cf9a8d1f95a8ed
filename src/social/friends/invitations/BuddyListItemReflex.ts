/*
 * Shows one invitation, lets the player answer it and announces when the card should go. `setData`
 * stores the record and redraws the card, which may have shown another record before. An answer
 * stops the countdown and greys the buttons while it is on its way; success asks the host to
 * remove the card, and failure makes it usable again. Work that waits compares the current record
 * with the one it began with, because the card can change hands meanwhile.
 */
import { clock, Sprite } from '@/engine';
import { LanguageData } from '@/framework/language/LanguageData';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { FriendInviteType, Money } from '@/model/EnumLocator';
import { GameEvent } from '@/model/GameEvent';
import type { BuddyVO } from '@/model/records/BuddyVO';
import { Answer } from '@/net/api/friends';
import { INVITATION_LIFETIME } from '@/net/dispatch/socialMessages';
import { whileSignedIn } from '@/net/proxies/forgetAccount';
import { showAvatar } from '@/ui/avatar/showAvatar';
import { slabPicture, type Tone } from '@/ui/kit';
import { Countdown } from '@/ui/view/Countdown';
import { answerRequest } from '../answerRequest';
import { friendsPicture } from '../friendsArt';
import { acceptInvitation } from './acceptInvitation';
import { CARD_HEIGHTS, RelatedBuddyListItem } from './BuddyListItem.layout';
import { inviterOf, kindOf, type Subject } from './invitationKinds';
import { type GameWords, roomWords, tournamentWords } from './invitationWords';

const TONES: Record<Subject, Tone> = { friendship: 'pink', room: 'blue', tournament: 'orange' };

/** An invitation: a prompt that counts down, or a row of a list. Its host takes it away when it says so. */
export class BuddyListItemReflex extends RelatedBuddyListItem {
  /**
   * Compared by identity after each wait, so a changed invitation must come as a new object to be
   * told apart.
   */
  vo?: BuddyVO;
  index = 0;
  /** The language key of the word on a prompt's button. */
  arts?: string;

  /** The first number, at which the count stands for a second more. */
  private longest = 0;
  /**
   * Starts one second above `longest`, and the tick caps the number. With 9.6 seconds left,
   * `longest` is 9 and the count runs for 10, so 9 stays for two ticks and the card does not close
   * early.
   */
  private readonly countdown = new Countdown(this, {
    tick: (left) => this.showCount(Math.min(left, this.longest)),
    end: () => this.__closeClickHandler(),
    runs: 'always',
  });

  /**
   * Decided by the record's kind, so it is right only after `__drawing` has set `arts`.
   */
  get isDialog(): boolean {
    return this.arts !== undefined;
  }

  override initUI(params: this['params']): void {
    if (params) this.setData(params.vo, params.index);
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, {
      agreeBtn: this.__agreeClickHandler,
      acceptBtn: this.__agreeClickHandler,
      refuseBtn: this.__refuseClickHandler,
      closeBtn: this.__closeClickHandler,
    });
  }

  setData(vo: BuddyVO, index: number): void {
    this.vo = vo;
    this.index = index;
    // A card that is not ready keeps the data without touching its nodes.
    if (this.isValid) this.__drawing(vo);
  }

  private __drawing(vo: BuddyVO): void {
    // A record of unknown kind is drawn as a friendship row without a prompt.
    const { subject = 'friendship', arts } = kindOf(vo) ?? {};
    const { nickname, ...looks } = inviterOf(vo);
    // Must come before `showFrame`, which reads `isDialog` to choose between the prompt's buttons
    // and the row's.
    this.arts = arts;
    this.showFrame(subject);
    showAvatar(this.avaMc, { ...looks, interactive: false });
    this.nickTxt.string = nickname;
    if (subject === 'friendship') this.tipsTxt.string = LanguageData.getLangByID('room_wants_to_make_f');
    if (subject === 'room') this.showGame(roomWords(vo.data.entranceId));
    if (subject === 'tournament') void this.showTournament(vo);
    if (arts) this.acceptTxt.string = LanguageData.getLangByID(arts);
    this.showAnswered(vo);
    this.__countdown();
  }

  private showFrame(subject: Subject): void {
    const isGame = subject !== 'friendship';
    const height = isGame ? CARD_HEIGHTS.game : CARD_HEIGHTS.plain;
    // The root takes the new height as well as the frame, so that the card's own size agrees with
    // what is drawn.
    for (const node of [this.node, this.frameSpr.node]) node.h = height;
    this.frameSpr.picture = slabPicture(TONES[subject], height);
    this.dialogPanel.active = this.isDialog;
    this.buttonFlow.active = !this.isDialog;
    for (const node of [this.gameDetails, this.agreeGame, this.refuseGame]) node.active = isGame;
    for (const node of [this.agreeFriend, this.refuseFriend]) node.active = !isGame;
  }

  private showGame({ tips, tag, icon, mode, fee, currency }: GameWords): void {
    this.tipsTxt.string = tips;
    this.roomTagTxt.string = tag;
    this.roomIconImg.getOrAddComponent(Sprite).picture = friendsPicture(icon);
    this.modeTxt.string = mode;
    this.betTxt.string = fee;
    this.goldSpr.node.active = currency === Money.Gold;
    this.diaSpr.node.active = currency === Money.Diamond;
  }

  private async showTournament(vo: BuddyVO): Promise<void> {
    const tournaments = Apps.raceRoomListProxy;
    // Drawn at once without the tournament's configuration, then again when that has been fetched.
    // A failed fetch is only logged, and the second drawing uses whatever the proxy holds.
    this.showGame(tournamentWords());
    await tournaments.fetchTournamentConfig().catch(console.warn);
    if (this.isValid && this.vo === vo)
      this.showGame(tournamentWords(tournaments.getTournamentConfigById(vo.data.tournamentId ?? '')));
  }

  private __countdown(): void {
    // Stops before the checks, so that a reused card does not keep counting for its former record.
    this.countdown.stop();
    if (!this.isDialog || !this.vo?.deadline || this.vo.isAnswered) return;
    this.longest = Math.trunc((this.vo.deadline - clock.now()) / 1000);
    this.countdown.start(this.longest + 1);
  }

  private showCount(left: number): void {
    this.acceptTxt.string = `${LanguageData.getLangByID(this.arts ?? '')}(${left})`;
  }

  private __agreeClickHandler(): void {
    void this.answer((vo) => acceptInvitation(vo, this.node));
  }

  private __refuseClickHandler(): void {
    // For anything but a listed friend request, refusing sends nothing and counts as done, so the
    // card goes at once.
    void this.answer(async ({ type, data }) => type !== FriendInviteType.FRIEND || answerRequest(data, Answer.Refuse));
  }

  /** The card stands until its answer is there, and for its full time if that was lost. By then it may be another's. */
  private async answer(send: (vo: BuddyVO) => Promise<boolean>): Promise<void> {
    const { vo } = this;
    if (!vo) return;
    // Stopped first, or the card could run out and be removed while the answer is on its way.
    this.countdown.stop();
    this.mark(vo, true);
    const isTaken = await whileSignedIn(send(vo));
    // The mark is cleared before the countdown starts again, since `__countdown` does nothing for
    // an answered record. It is cleared on the record even if the card now shows another.
    this.mark(vo, false);
    if (this.vo !== vo || !this.isValid) return;
    if (isTaken) return this.__closeClickHandler();
    // Renews a deadline that exists; a record without one stays without one, and gets no
    // countdown.
    vo.deadline &&= clock.now() + INVITATION_LIFETIME;
    this.__countdown();
  }

  private mark(vo: BuddyVO, isAnswered: boolean): void {
    vo.isAnswered = isAnswered;
    // The record is always updated, but the buttons change only while this card still shows it.
    if (this.isValid && this.vo === vo) this.showAnswered(vo);
  }

  private showAnswered(vo: BuddyVO): void {
    const look = { interactable: !vo.isAnswered, grey: vo.isAnswered };
    const buttons = [this.agreeBtn, this.refuseBtn, this.acceptBtn];
    // Whoever has said yes to a tournament has paid, and cannot call it off.
    if (kindOf(vo)?.subject === 'tournament') buttons.push(this.closeBtn);
    for (const button of buttons) Object.assign(button, look);
  }

  /** The server hears nothing of it, so a friend request stays pending. */
  private __closeClickHandler(): void {
    // The card does not destroy itself. The event names the card and its index so that the host
    // can remove it and close the gap.
    veltro.message.dispatchEvent(GameEvent.BuddyItemRemove, { e: this, index: this.index });
  }
}
