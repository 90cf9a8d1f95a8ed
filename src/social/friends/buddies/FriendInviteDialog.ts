/*
 * Lists the friend requests that PromptRed holds. Drawing is done by showRequests alone, which
 * runs on opening, after a successful reload and when the mediator hears of a new request. An
 * answered card is handed to forgetRequest instead of being cut from vos here, and closing the
 * dialog fetches the requests once more.
 */
import { LanguageData } from '@/framework/language/LanguageData';
import { Apps } from '@/model/Apps';
import { FriendInviteType } from '@/model/EnumLocator';
import { GameEvent } from '@/model/GameEvent';
import { BuddyVO } from '@/model/records/BuddyVO';
import { PromptRed } from '@/model/redDots/PromptRed';
import { succeeds } from '@/net/http/ask';
import { RecycleScroll } from '@/ui/lists/recycle-scroll/RecycleScroll';
import { showRows } from '@/ui/lists/showRows';
import { forgetRequest } from '../answerRequest';
import { BuddyListItemReflex } from '../invitations/BuddyListItemReflex';
import { FriendInviteMediator } from './BuddiesGameMediator';
import { RelatedFriendInviteDialog } from './FriendInviteDialog.layout';

/** The pending friend requests as a list of cards. Opened for invitations to games, it has none to show. */
export class FriendInviteDialog extends RelatedFriendInviteDialog {
  vos: BuddyVO[] = [];

  override initUI(type: FriendInviteType): void {
    const isForGames = type === FriendInviteType.GAME;
    this.register(FriendInviteMediator);
    this.titleTxt.string = LanguageData.getLangByID(isForGames ? 'friend_invitation' : 'friend_request');
    // Draws what is already held. An empty array is truthy, so comesFilled becomes true only while
    // the requests are unread (null), not when there are simply none.
    this.showRequests();
    // A task's link may lead here before they have been read.
    this.comesFilled = !PromptRed.Ins.applyFriends;
  }

  override initEvent(on: boolean): void {
    this.wireEvents(on, { [GameEvent.BuddyItemRemove]: ({ e }) => this.onAnswered(e) });
  }

  override async reload(): Promise<void> {
    if ((await succeeds(Apps.redProxy.applyFriendsList(true))) && this.isValid) this.showRequests();
  }

  override destroying(): void {
    // The dialog is going away, so nothing waits for this and a failure is only logged.
    Apps.redProxy.applyFriendsList(true).catch(console.warn);
  }

  showRequests(): void {
    // For games the list is empty even when friend requests are pending; unread requests count as
    // none.
    const requests = this.params === FriendInviteType.GAME ? [] : (PromptRed.Ins.applyFriends ?? []);
    // Each call makes new BuddyVO objects, so showRows is given the sender's id to tell the cards
    // apart, not the object.
    this.vos = requests.map((request) => new BuddyVO(request, FriendInviteType.FRIEND));
    const list = this.scrollView.getOrAddComponent(RecycleScroll);
    const idOf = ({ data }: BuddyVO) => data.fromUserId;
    showRows(list, this.vos, idOf, BuddyListItemReflex, (row, vo, index) => row.setData(vo, index));
    this.nobody.active = this.vos.length === 0;
  }

  /** The prompts over this dialog raise the same event. */
  private onAnswered({ vo }: BuddyListItemReflex): void {
    // The comparison is by identity: a vo that this list did not make is passed over, even if it
    // has the same sender.
    if (vo && this.vos.includes(vo)) forgetRequest(vo.data);
  }
}
