/*
 * Runs the add-friend dialog. `reload` and the button for another batch both end in `show`, which
 * waits for the players and draws them. Asking for another batch also starts a lock whose end is
 * stored on the device, and the countdown drives the button's state and caption from it.
 */
import { clock } from '@/engine';
import { say } from '@/framework/language/say';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { StorageKey } from '@/model/EnumLocator';
import { outlineColor } from '@/ui/kit';
import { showRows } from '@/ui/lists/showRows';
import { VirtualList } from '@/ui/lists/virtual-list/VirtualList';
import { Countdown } from '@/ui/view/Countdown';
import { CircleMediator } from '../circle';
import { type InviteeVO, idOfInvitee } from '../InviteeVO';
import { askTypedId } from './askForFriendship';
import { RelatedFriendMoreDialog } from './FriendMoreDialog.layout';
import { FriendMoreItem } from './FriendMoreItem';

const LOCK_MS = 10_000;
const LOCKED_OUTLINE = '#000000';

/** The lock is kept on the device, so that neither reopening nor restarting lifts it. */
const secondsLocked = () =>
  Math.max(Math.floor((veltro.storage.getNumber(StorageKey.OperatingTime, 0) - clock.now()) / 1000), 0);

/** The add-friend dialog: the batch of recommendations that is already held, and a request by id. */
export class FriendMoreDialog extends RelatedFriendMoreDialog {
  override comesFilled = true;
  list: InviteeVO[] = [];
  private readonly lock = new Countdown(this, { tick: this.__drawingAnother, runs: 'always' });

  override initUI(): void {
    this.register(CircleMediator);
    // Picks up a lock left from an earlier opening. A missing or past end gives 0, which leaves
    // the button free.
    this.lock.start(secondsLocked());
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, {
      anotherBtn: this.onClickAnotherBtn,
      sendBtn: () => askTypedId(this.idIpt),
    });
  }

  /** The batch that is held stays, with its marks. */
  override reload(): Promise<void> {
    return this.show(Apps.friendsProxy.recommends());
  }

  /**
   * A failed load is logged and leaves the batch on screen as it was. The validity check covers a
   * dialog closed while the answer was on its way.
   */
  private async show(loading: Promise<InviteeVO[]>): Promise<void> {
    const batch = await loading.catch(console.warn);
    if (!batch || !this.isValid) return;
    this.list = batch;
    const list = this.scrollView.getOrAddComponent(VirtualList);
    showRows(list, batch, idOfInvitee, FriendMoreItem, (row, vo) => row.setData(vo));
    this.nobody.active = batch.length === 0;
  }

  private __drawingAnother(seconds: number): void {
    const isLocked = seconds > 0;
    this.anotherBtn.interactable = !isLocked;
    // The caption runs one behind the countdown: 10 seconds left reads as 9, and the last locked
    // second as 0.
    this.anotherTxt.string = isLocked ? say('friend_wait', seconds - 1) : say('friend_another_batch');
    this.anotherTxt.outlineColor = isLocked ? LOCKED_OUTLINE : outlineColor('orange');
  }

  private onClickAnotherBtn(): Promise<void> {
    // Must come before `start`, because `secondsLocked` reads the stored end. Right after a tap it
    // yields about 10. The lock counts from the tap, whether or not the batch arrives.
    veltro.storage.set(StorageKey.OperatingTime, clock.now() + LOCK_MS);
    this.lock.start(secondsLocked());
    return this.show(Apps.friendsProxy.updateRecommends());
  }
}
