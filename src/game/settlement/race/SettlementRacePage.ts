/*
 * Builds the result of a tournament match: the winning or losing look, a row for each standing and
 * a countdown that leads out. Winning the final also fetches the prize, without holding up the
 * rest of the set-up. The OK button, the countdown's end and `normalDo` all go through
 * `leaveMatch`, so leaving by these ways does the same two things.
 */
import type { Label } from '@/engine';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { Notices } from '@/model/Notices';
import { UIID } from '@/model/UIID';
import type { GamePlayerResult, GameResultNotifyResp } from '@/model/wire/ludo';
import { requestFriend } from '@/social/friends/requestFriend';
import { avatarOf } from '@/ui/avatar/avatarOf';
import { showAvatar } from '@/ui/avatar/showAvatar';
import { showRewards } from '@/ui/rewards/showRewards';
import { addView } from '@/ui/view/addView';
import { Countdown } from '@/ui/view/Countdown';
import { isTournamentFinal } from '../../match/entrance';
import { tournamentRewards } from '../../match/screen/prizes';
import { announce, either, setShown } from '../look/effects';
import { frameHeight } from '../look/frame';
import { cameFirst, isOwn, standingsOf } from '../outcome';
import { type RaceItemParams, RelatedSettlementRaceItem, RelatedSettlementRacePage } from './race.layout';

const LIKE_DELAY = 0.1;
/**
 * The highest number the countdown text shows; the countdown itself is started one second higher.
 */
const SECONDS_SHOWN = 10;

/** One player in the result of a tournament match. */
export class SettlementRaceItemReflex extends RelatedSettlementRaceItem {
  override initUI({ data, isSelfWin }: RaceItemParams): void {
    this.initBackground(isSelfWin);
    this.initRank();
    this.nicknameTxt.string = data.nickName ?? '';
    showAvatar(this.avatarContainer, { ...avatarOf(data), interactive: true });
    setShown(!isOwn(data), this.addFriendBtn);
  }

  override initEvent(on: boolean): void {
    super.initEvent(on);
    this.wireTaps(on, { likeBtn: () => this.onLike(LIKE_DELAY), addFriendBtn: this.onAddFriend });
  }

  protected get player(): GamePlayerResult {
    return this.params.data;
  }

  protected get likeCount(): Label {
    return this.likeTxt;
  }

  private async onAddFriend(): Promise<void> {
    // The operands run in order: first the request, then the check that the row still exists, and
    // only then the button is touched.
    if ((await requestFriend(this.player.userId ?? '')) && this.isValid) setShown(false, this.addFriendBtn);
  }
}

/** The result of a tournament match. It leaves the match by itself, since the next round does not wait. */
export class SettlementRacePage extends RelatedSettlementRacePage {
  override initUI(result: GameResultNotifyResp = {}): void {
    // Opened without a result, the page gets an empty object. The frame is then hidden and neither
    // rows nor a countdown are made.
    this.frame.active = Object.keys(result).length > 0;
    if (!this.frame.active) return;
    const isSelfWin = cameFirst(result);
    either(
      isSelfWin,
      [this.settleBgSuc, this.titleWin, this.winTxt, this.cheers],
      [this.settleBgFail, this.titleLose, this.loseTxt],
    );
    const players = standingsOf(result);
    // Each row gets the same `isSelfWin`, so the background follows the player's own outcome and
    // not that of the row.
    for (const data of players) addView(this.ranking, SettlementRaceItemReflex, { data, isSelfWin });
    // Replaces the height for two rows that the layout starts with.
    this.frame.h = frameHeight(players.length);
    announce(this.frame, isSelfWin);
    const isChampion = isSelfWin && isTournamentFinal(result.entranceId);
    // Not awaited, so the countdown below is created before the rewards arrive.
    if (isChampion) void this.showPrize();
    // The bracket would open over the prize. Before the final nothing may hold the countdown up.
    const runs = isChampion ? 'seen' : 'awake';
    // It stands at its full time for one second more.
    new Countdown(this, { tick: (left) => this.showTime(left), end: leaveMatch, runs }).start(SECONDS_SHOWN + 1);
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { okBtn: leaveMatch });
  }

  override normalDo(): void {
    leaveMatch();
  }

  private showTime(left: number): void {
    // Started at 11, the countdown reads "(10s)" for both 11 and 10, then "(9s)" and so on down.
    this.countdownTxt.string = `(${Math.min(left, SECONDS_SHOWN)}s)`;
  }

  private async showPrize(): Promise<void> {
    const rewards = await tournamentRewards();
    // The page may have closed while the rewards were being fetched, and an empty list must not
    // open a popup.
    if (this.isValid && rewards.length > 0) showRewards(rewards);
  }
}

/**
 * Uses no `this`, so it can be handed over directly as a tap handler and as the countdown's `end`.
 */
function leaveMatch(): void {
  veltro.gui.remove(UIID.SettlementRace);
  Apps.facade.sendNotification(Notices.Ludo.APP_LUDO_QUIT_ROOM);
}
