/*
 * Shows the daily task, pays out its chest, and leads to the friends page or a private room.
 * Opening and reloading both go through one method, which draws the task and keeps it as the
 * pop-up's parameters; claiming reads the task's id from there. A paid claim hides the button and
 * announces that the daily match is closed.
 */
import { Skeleton } from '@/engine';
import { LanguageData } from '@/framework/language/LanguageData';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { GameEvent } from '@/model/GameEvent';
import { TaskStatus } from '@/model/records/TaskStatus';
import { UIID } from '@/model/UIID';
import { askQuietly, succeeds } from '@/net/http/ask';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { askDailyMatch, type DailyMatchParams } from '@/ui/hall/dailyRewards';
import { reportButton } from '@/ui/hall/reportButton';
import { FRIENDS_LIST, isFreeToPlay, showFriendsPage } from '@/ui/hall/wayfinding';
import { PopupSystem } from '@/ui/queues/PopupSystem';
import { claim } from '@/ui/rewards/claim';
import { RelatedDailyMatchPopup } from './DailyMatch.layout';

/** The task names its chest by an id, which is the grade above `before`. */
const CHEST_IDS = { before: 2000, grades: 6 };

/** The daily task of playing with friends: its progress, its chest, and the three ways to find company. */
export class DailyMatch extends RelatedDailyMatchPopup {
  override initUI(task: DailyMatchParams): void {
    this.show(task);
    FirebaseAnalysis.analytics('dailyDice_show');
  }

  /** It opens with the task as it stands. */
  override async reload(isFirst = false): Promise<void> {
    if (isFirst) return;
    // A failed reading becomes undefined, which leaves the task already on show.
    const task = await askDailyMatch(askQuietly).catch(() => undefined);
    if (task && this.isValid) this.show(task);
  }

  override initEvent(on: boolean): void {
    const background = this.node.child('SpriteSplash');
    if (background) this.wireTap(on, background, this.uiAniClose);
    this.wireTaps(on, {
      btnClaim: this.claim,
      btnPublic: () => this.goToFriends('dailyDice_click_public'),
      btnGameBuddies: () => this.goToFriends('dailyDice_click_gameBuddies', { pageSub: FRIENDS_LIST }),
      btnPrivateRoom: this.goToPrivateRoom,
    });
  }

  private show(task: DailyMatchParams): void {
    const { rewards, currentValue, targetValue, taskStatus } = task;
    // Chest id 2003 gives grade 3 and so skin 3. A task without rewards gives NaN, which fails
    // both comparisons below.
    const grade = Number(rewards[0]?.subId) - CHEST_IDS.before;
    const chest = this.chest.getOrAddComponent(Skeleton);
    const tip = this.tip.uiLabel;
    // Claiming takes the task id from here, so after a reload it pays for the new task.
    this.params = task;
    // A task that names no chest keeps the layout's.
    if (grade >= 1 && grade <= CHEST_IDS.grades) chest.skin = String(grade);
    void chest.play('idle', true);
    if (tip) tip.string = `${LanguageData.getLangByID('translate_589')} ${currentValue}/${targetValue}`;
    this.btnClaim.active = taskStatus === TaskStatus.Claimable;
  }

  private async claim(): Promise<void> {
    // A refused claim ends here with the button still up, so the player can try again.
    if (!(await succeeds(claim(Apps.httpProxy.taskReceiveReward(Number(this.params.taskId)), this)))) return;
    // The pop-up may be gone when the reply comes; the event below goes out either way.
    if (this.isValid) this.btnClaim.active = false;
    veltro.message.dispatchEvent(GameEvent.DailyMatchClose);
  }

  private goToFriends(event: string, part: { pageSub?: number } = {}): void {
    // Pop-ups still waiting in the queue would otherwise follow the player onto the friends page.
    PopupSystem.Ins.clearPopup();
    showFriendsPage(part);
    FirebaseAnalysis.analytics(event);
  }

  private goToPrivateRoom(): void {
    // Reported before the check, so this counts refused taps too, while the analytics event below
    // counts those let through.
    reportButton('privacy');
    if (!isFreeToPlay()) return;
    PopupSystem.Ins.clearPopup();
    veltro.gui.replace(UIID.DailyMatchPopUp, UIID.PrivacyCreateDialog);
    FirebaseAnalysis.analytics('dailyDice_click_privateRoom');
  }
}
