/*
 * Runs the tab of recommended players. `getData` is the one place that loads: the first `reload`
 * and the button both go through it, and it draws the batch and starts the cooldown. The `wait`
 * node is both spinner and busy flag, so no second load starts while one is running.
 */
import { LanguageData } from '@/framework/language/LanguageData';
import { Apps } from '@/model/Apps';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { FirebaseEventNames } from '@/platform/analytics/FirebaseEventNames';
import { showRows } from '@/ui/lists/showRows';
import { VirtualList } from '@/ui/lists/virtual-list/VirtualList';
import { Countdown } from '@/ui/view/Countdown';
import { CircleMediator } from '../circle';
import { type InviteeVO, idOfInvitee } from '../InviteeVO';
import { askTypedId } from './askForFriendship';
import { RelatedMoreFriend } from './MoreFriend.layout';
import { MoreFriendItem } from './MoreFriendItem';

/** The "More Friends" tab: recommended players in batches, and a request by id. */
export class MoreFriendReflex extends RelatedMoreFriend {
  readonly timerRefreshTime = 5;

  moreFriendData: { inviteeVO: InviteeVO }[] = [];
  /** Runs until another batch may be asked for. */
  readonly timer = new Countdown(this, { frame: this.showCooldown, runs: 'always' });

  private get list(): VirtualList {
    return this.scrollView.getOrAddComponent(VirtualList);
  }

  override initUI(): void {
    this.register(CircleMediator);
    this.showCooldown();
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, {
      anotherBtn: this.onClickAnotherBtn,
      sendBtn: () => askTypedId(this.idIpt, FirebaseEventNames.add_friend_more_friends_search),
    });
  }

  /** Another batch is the player's to ask for. */
  override async reload(): Promise<void> {
    // Coming back with a batch in hand just redraws its rows. A load happens here when nothing is
    // held and none is under way.
    if (this.moreFriendData.length > 0) this.list.updateAll();
    else if (!this.wait.active) await this.getData(true);
  }

  async getData(force: boolean): Promise<void> {
    this.wait.active = true;
    const batch = await Apps.friendsProxy.moreFriend(force).catch(console.warn);
    if (!this.isValid) return;
    // Cleared before the check for a failed load; otherwise the spinner would stay and block later
    // attempts.
    this.wait.active = false;
    if (!batch) return;
    // Wrapped because the row's `updateInfo` expects an object with `inviteeVO`.
    this.moreFriendData = batch.map((inviteeVO) => ({ inviteeVO }));
    const idOf = ({ inviteeVO }: (typeof this.moreFriendData)[number]) => idOfInvitee(inviteeVO);
    showRows(this.list, this.moreFriendData, idOf, MoreFriendItem, (row, entry) => row.updateInfo(entry));
    this.list.scrollTo(0, 0);
    this.nobody.active = batch.length === 0;
    // Reached only after a successful load, so a failed one can be repeated at once.
    this.timer.start(this.timerRefreshTime);
  }

  private showCooldown(): void {
    const { remaining } = this.timer;
    // Rounds down: 4.7 reads as "[4]", and the last part of a second as "[0]" before the count
    // disappears.
    const count = remaining > 0 ? `[${Math.floor(remaining)}]` : '';
    this.anotherTxt.string = LanguageData.getLangByID('friend_another_batch') + count;
  }

  private async onClickAnotherBtn(): Promise<void> {
    // The button is not greyed during the cooldown; taps that come too early are dropped here,
    // before they are counted.
    if (this.timer.remaining > 0 || this.wait.active) return;
    FirebaseAnalysis.analytics('more_friends_refresh');
    await this.getData(false);
  }
}
