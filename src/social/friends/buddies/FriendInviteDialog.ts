import { LanguageData } from '@/framework/language/LanguageData';
import { Apps } from '@/model/Apps';
import { FriendInviteType } from '@/model/EnumLocator';
import { GameEvent } from '@/model/GameEvent';
import { BuddyVO } from '@/model/records/BuddyVO';
import { PromptRed } from '@/model/redDots/PromptRed';
import { RecycleScroll } from '@/ui/lists/recycle-scroll/RecycleScroll';
import { FriendInviteMediator } from '../../silentMediators';
import { forgetRequest } from '../answerRequest';
import { BuddyListItemReflex } from '../invitations/BuddyListItemReflex';
import { RelatedFriendInviteDialog } from './FriendInviteDialog.layout';

/** The pending friend requests as a list of cards. Opened for invitations to games, it has none to show. */
export class FriendInviteDialog extends RelatedFriendInviteDialog {
  vos: BuddyVO[] = [];

  private get scroll(): RecycleScroll {
    return this.scrollView.getOrAddComponent(RecycleScroll);
  }

  override initUI(type: FriendInviteType): void {
    const isForGames = type === FriendInviteType.GAME;
    this.register(FriendInviteMediator);
    this.titleTxt.string = LanguageData.getLangByID(isForGames ? 'friend_invitation' : 'friend_request');
    this.scroll.onItemRender = (index, node) => {
      const vo = this.vos[index];
      if (vo) node.getComponent(BuddyListItemReflex)?.setData(vo, index);
    };
    this.showRequests();
  }

  override initEvent(on: boolean): void {
    this.wireEvents(on, { [GameEvent.BuddyItemRemove]: this.onAnswered });
  }

  override async reload(): Promise<void> {
    await Apps.redProxy.applyFriendsList(true);
    if (this.isValid) this.showRequests();
  }

  override destroying(): void {
    Apps.redProxy.applyFriendsList(true).catch(console.warn);
  }

  /** The prompts over this dialog raise the same event, with indexes of their own. */
  private onAnswered({ e: card, index }: { e: BuddyListItemReflex; index: number }): void {
    const vo = this.vos[index];
    if (!vo || card.vo !== vo) return;
    forgetRequest(vo.data);
    this.show(this.vos.toSpliced(index, 1));
  }

  private showRequests(): void {
    const requests = this.params === FriendInviteType.GAME ? [] : (PromptRed.Ins.applyFriends ?? []);
    this.show(requests.map((request) => new BuddyVO(request, FriendInviteType.FRIEND)));
  }

  private show(vos: BuddyVO[]): void {
    this.vos = vos;
    this.scroll.numItems = vos.length;
    this.nobody.active = vos.length === 0;
  }
}
