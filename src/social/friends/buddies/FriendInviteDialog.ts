import { LanguageData } from '@/framework/language/LanguageData';
import { Apps } from '@/model/Apps';
import { FriendInviteType } from '@/model/EnumLocator';
import { GameEvent } from '@/model/GameEvent';
import { BuddyVO } from '@/model/records/BuddyVO';
import { PromptRed } from '@/model/redDots/PromptRed';
import { succeeds } from '@/net/http/ask';
import { RecycleScroll } from '@/ui/lists/recycle-scroll/RecycleScroll';
import { forgetRequest } from '../answerRequest';
import { BuddyListItemReflex } from '../invitations/BuddyListItemReflex';
import { FriendInviteMediator } from './BuddiesGameMediator';
import { RelatedFriendInviteDialog } from './FriendInviteDialog.layout';

/** The pending friend requests as a list of cards. Opened for invitations to games, it has none to show. */
export class FriendInviteDialog extends RelatedFriendInviteDialog {
  vos: BuddyVO[] = [];

  private get scroll(): RecycleScroll {
    return this.scrollView.getOrAddComponent(RecycleScroll);
  }

  override async initUI(type: FriendInviteType): Promise<void> {
    const isForGames = type === FriendInviteType.GAME;
    this.register(FriendInviteMediator);
    this.titleTxt.string = LanguageData.getLangByID(isForGames ? 'friend_invitation' : 'friend_request');
    this.scroll.onItemRender = (index, node) => {
      const vo = this.vos[index];
      if (vo) node.getComponent(BuddyListItemReflex)?.setData(vo, index);
    };
    this.showRequests();
    // A task's link may lead here before they have been read.
    if (!PromptRed.Ins.applyFriends) await this.reload();
  }

  override initEvent(on: boolean): void {
    this.wireEvents(on, { [GameEvent.BuddyItemRemove]: ({ e }) => this.onAnswered(e) });
  }

  override async reload(): Promise<void> {
    if ((await succeeds(Apps.redProxy.applyFriendsList(true))) && this.isValid) this.showRequests();
  }

  override destroying(): void {
    Apps.redProxy.applyFriendsList(true).catch(console.warn);
  }

  showRequests(): void {
    const requests = this.params === FriendInviteType.GAME ? [] : (PromptRed.Ins.applyFriends ?? []);
    this.vos = requests.map((request) => new BuddyVO(request, FriendInviteType.FRIEND));
    this.scroll.numItems = this.vos.length;
    this.nobody.active = this.vos.length === 0;
  }

  /** The prompts over this dialog raise the same event. */
  private onAnswered({ vo }: BuddyListItemReflex): void {
    if (vo && this.vos.includes(vo)) forgetRequest(vo.data);
  }
}
