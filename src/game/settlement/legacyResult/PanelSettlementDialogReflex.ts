/*
 * Shows a finished match on a single panel and offers the ways on: home, another match, a rematch
 * or the room. `initUI` fills one of three row plates, sets up the buttons and starts a countdown
 * that picks a way on if the player does not. Whether another match is allowed is judged
 * asynchronously, and judged again when the mediator reports a new balance. Most ways out go
 * through `hide`, which removes the panel before the next screen opens. The Gold Rush outcome in
 * `compoundSettleMode` steers rows, buttons and timer alike.
 */
import { LanguageLabel } from '@/framework/language/LanguageLabel';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { GameMatchingMode, GameMatchingType, StorageKey } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { Notices } from '@/model/Notices';
import { TableQueriesShowings } from '@/model/tables/TableQueriesShowings';
import { UIID } from '@/model/UIID';
import type { GameResultNotifyResp, MatchMsgNotifyResp, RematchActionNotifyResp } from '@/model/wire/ludo';
import { Routing } from '@/net/api/Routing';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { hallIfNothingElse } from '@/ui/match/backToHall';
import { insist } from '@/ui/match/insist';
import { openMatch } from '@/ui/match/openMatch';
import { Countdown } from '@/ui/view/Countdown';
import { showPrice } from '@/ui/widgets/price';
import { isGoldRush } from '../../match/entrance';
import { entranceLevelUp, handOverSuggestions } from '../entranceLevelUp';
import { leadOn, openTables, returnToRoom } from '../exits';
import { either, growIn, setShown, shrinkOut } from '../look/effects';
import { frameHeight, RATE_HEIGHT } from '../look/frame';
import { GoldRushMarkSettleMode, goldRushOutcome, hasPlace, isWin, standingsOf, wentBankrupt } from '../outcome';
import { isNews, RematchAction, requestFriendBy, showRematchAnswer, storedRefusal } from '../rows/fellowPlayers';
import { TAKINGS } from '../rows/rowParts';
import { judgeAgain } from './judgeAgain';
import { PanelSettementDialogMediator } from './PanelSettementDialogMediator';
import { RelatedPanelSettlementDialog } from './panels.layout';
import { GIVE_UP_ROWS, GOLD_RUSH_ROWS, ORDINARY_ROWS } from './rowNames';
import { fillPlate, PAID_PLACES, type Standing } from './standingRow';

const { Ordinary, Crush, VIP, Privacy, GoldRush } = GameMatchingType;
const { None, Normal, Bankrupt, Giveup } = GoldRushMarkSettleMode;
const SECONDS = { ordinary: 20, other: 10 };

/**
 * An empty string stands for no record.
 */
const forgetMatchRecord = () => veltro.storage.set(StorageKey.MatchRecord, '');

/** No player reaches it, since `SettlementDialog` took its place: the result of any match on one screen, with a rematch. */
export class PanelSettlementDialogReflex extends RelatedPanelSettlementDialog {
  private readonly entrance = new TableQueriesShowings();
  /**
   * Room and battle are taken when the panel is created, so a rematch request or refusal names the
   * match just played even if `ModelLocator` has moved on since.
   */
  private readonly lastRoomId = ModelLocator.roomId;
  private readonly lastBattleId = ModelLocator.battleId;
  private rankList: Standing[] = [];
  /**
   * Stays None outside a Gold Rush, which keeps `leftEarly` false and the multiplier hidden there.
   */
  private compoundSettleMode = None;
  private anchorID = '';
  private readonly countdown = new Countdown(this, {
    tick: (left) => this.countTo(left),
    end: () => leadOn(() => this.callbackCountdown()),
    runs: 'seen',
  });
  /**
   * Becomes true once the panel has finished growing in; until then `close` does nothing.
   */
  private isCanClose = false;
  private leaving = false;
  /** The player has not asked for a rematch. */
  private noRematching = true;
  /** Nobody has declined one. */
  private noruned = true;

  override initUI(result: GameResultNotifyResp): void {
    this.register(PanelSettementDialogMediator);
    ModelLocator.chatTrialUse = 0;
    this.showBefore(result);
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, {
      homeBtn: this.__confirmClickHandler,
      home2Btn: this.__confirmClickHandler,
      againBtn: this.__againClickHandler,
      opponentBtn: this.__againClickHandler,
      rematchBtn: this.__rematchClickHandler,
      roomBtn: this.___roomClickHandler,
    });
    // The rows come from `rankList`, so this wires nothing unless `initUI` has filled the list
    // before.
    for (const standing of this.rankList) {
      const button = standing.part('addFriend');
      this.wireTap(on, button, () => requestFriendBy(button, standing.player));
    }
  }

  /**
   * Tied to destruction and not to a button, so that it happens whichever way the player leaves.
   */
  override onDestroy(): void {
    super.onDestroy();
    handOverSuggestions();
  }

  override normalDo(): void {
    this.__confirmClickHandler();
  }

  /**
   * A changed balance can alter what the player can afford, so the whole judgement is made again.
   */
  reflashBtn(): void {
    void this.previous();
  }

  __onRematchClickHandler(answer: RematchActionNotifyResp): void {
    if (isNews(answer)) this.showAnswer(answer);
  }

  __rematchRoom(room: MatchMsgNotifyResp): void {
    this.hide(() => {
      if (room.respCode?.errCode === 'SUCC') openMatch(room);
      else console.log('No room for the rematch', room.respCode);
    });
  }

  private get inRoom(): boolean {
    return this.entrance.gameType === VIP || this.entrance.gameType === Privacy;
  }

  /** The player is out of a Gold Rush that goes on. */
  private get leftEarly(): boolean {
    return this.compoundSettleMode === Bankrupt || this.compoundSettleMode === Giveup;
  }

  /**
   * Rows come before everything that reads them: `initButtons` counts them, and a stored refusal
   * is shown in the row of the player who sent it.
   */
  private showBefore(result: GameResultNotifyResp): void {
    this.entrance.init(result.entranceId);
    this.initContentList(result);
    this.initButtons();
    void this.previous().then(forgetMatchRecord);
    // A refusal can have arrived before this panel opened. It is shown before the pending
    // `previous` resumes, which then finds `noruned` already false and leaves Rematch disabled.
    const refusal = storedRefusal();
    if (refusal) this.showAnswer(refusal);
    growIn(this.nodeBody, () => {
      this.isCanClose = true;
    });
    this.startTimers();
    entranceLevelUp(result);
  }

  private initContentList(result: GameResultNotifyResp): void {
    // Outside a Gold Rush, players without a place are left out. In a Gold Rush they stay, since
    // the outcome is worked out from the whole list.
    const players = standingsOf(result).filter((player) => hasPlace(player) || isGoldRush());
    if (isGoldRush()) this.compoundSettleMode = goldRushOutcome(players);
    // Must be read after the mode is set on the line above, because the getter depends on it.
    const { leftEarly } = this;
    if (!isGoldRush()) this.rankList = fillPlate(this.faceplate, ORDINARY_ROWS, players);
    else if (leftEarly) this.rankList = fillPlate(this.compoundGiveupPlate, GIVE_UP_ROWS, players);
    else this.rankList = fillPlate(this.compoundPlate, GOLD_RUSH_ROWS, players);
    this.rankList.forEach(isGoldRush() ? showTakings : showPrize);
    const { globalMultiplier = 0 } = result;
    this.rate.active = this.compoundSettleMode === Normal;
    // A multiplier of 3 reads `x3`; one that is missing or below 1 leaves the text empty.
    this.compoundRateResTxt.string = globalMultiplier >= 1 ? `x${globalMultiplier}` : '';
    // The frame grows with the number of rows, plus the multiplier's strip when that is shown.
    this.nodeBody.h = frameHeight(this.rankList.length, this.rate.active ? RATE_HEIGHT : 0);
    // A player who left a Gold Rush early gets the cloud and never the crest, even if the result
    // counts as a win.
    either(
      isWin(result) && !leftEarly,
      [this.winRes, this.crest],
      [leftEarly ? this.compoundGiveup : this.wellRes, this.cloud],
    );
  }

  private initButtons(): void {
    const { gameType, entranceFee } = this.entrance;
    // Where "Again" leads to no match with an entrance fee of its own, the price shown is 0.
    const leadsToMatch = gameType !== Crush && !this.leftEarly;
    for (const label of [this.againPriceTxt, this.rematchPriceTxt, this.opponentPriceTxt])
      showPrice(label, leadsToMatch ? entranceFee : 0);
    const wording = this.againTxt.node.getOrAddComponent(LanguageLabel);
    // The panel with the new layout is for ordinary matches that show exactly two players.
    either(this.rankList.length === 2 && gameType === Ordinary, [this.newPanel], [this.oldPanel]);
    either(this.inRoom, [this.roomBtn], [this.homeBtn]);
    if (this.compoundSettleMode === Bankrupt) wording.dataID = 'translate_278';
    if (gameType !== Privacy) return;
    wording.enabled = false;
    this.againTxt.string = 'OK';
  }

  private async previous(): Promise<void> {
    const { allowed, tip = '', anchorID } = await judgeAgain(this.entrance, this.compoundSettleMode);
    // The panel may have been removed while the judgement was under way, and its labels must not
    // be touched then.
    if (!this.isValid) return;
    // A judgement that names no host keeps the one known from before.
    this.anchorID = anchorID ?? this.anchorID;
    // Without a host of the player's choice, "Again" only leads to all of them.
    showPrice(
      this.againDiamondsTxt,
      this.anchorID ? Number(ModelLocator.defaultInitCfg.crushCfgInfo.inviteDiamond) : 0,
    );
    this.againTipsTxt.string = tip;
    this.againBtn.interactable = allowed;
    this.opponentBtn.interactable = allowed;
    // Rematch needs more than permission: it stays off once the player has asked or somebody has
    // declined, however often the balance changes.
    this.rematchBtn.interactable = allowed && this.noRematching && this.noruned;
  }

  private showAnswer(answer: RematchActionNotifyResp): void {
    const row = this.rankList.find(({ player }) => player.userId === answer.userId);
    if (row) showRematchAnswer(answer, row.part('wish'), row.part('refusal'));
    if (answer.action !== RematchAction.Decline) return;
    // The flag is needed besides the button, because `previous` sets the button afresh on each run
    // and would otherwise enable it again.
    this.noruned = false;
    this.rematchBtn.interactable = false;
    // With the rematch off, looking for another opponent is open again after
    // `__rematchClickHandler` had disabled it.
    this.opponentBtn.interactable = true;
  }

  private startTimers(): void {
    const isOrdinary = ModelLocator.gameType === Ordinary;
    // `||` also replaces a configured 0, so the countdown cannot start at nothing: a missing or
    // zero time becomes 10 seconds.
    const seconds = isOrdinary ? SECONDS.ordinary : ModelLocator.GameConfig?.settleAnimationTime || SECONDS.other;
    this.showTime(seconds);
    // After an early exit no countdown starts, so the panel waits for the player. Otherwise it
    // runs one second longer than shown, from 21 for an ordinary match that reads 20s.
    if (this.leftEarly) setShown(false, this.homeTxt);
    else this.countdown.start(seconds + 1);
  }

  /** A second after it has shown 0, what could not be decided is tried once more. */
  private countTo(left: number): void {
    // The count runs one ahead of the label: 21 shows 20s and 1 shows 0s. The lower bound keeps a
    // final 0 from reading -1s.
    this.showTime(Math.max(left - 1, 0));
    if (left === 1) leadOn(() => this.callbackCountdown());
  }

  private showTime(seconds: number): void {
    for (const label of [this.homeTxt, this.home2Txt]) label.string = `${seconds}s`;
  }

  private callbackCountdown(): void {
    if (this.inRoom) this.enterRoom();
    else if (this.entrance.gameMode !== GameMatchingMode.GOLD_RUSH) {
      // The button doubles as the verdict: it is off while "Again" is not allowed and after the
      // player has asked for a rematch, so the timer starts no match against either.
      if (this.opponentBtn.interactable) this.__againClickHandler();
    } else if (this.compoundSettleMode === Normal) this.__confirmClickHandler();
  }

  private __rematchClickHandler(): void {
    FirebaseAnalysis.analytics('2players_game_rematch');
    this.noRematching = false;
    this.rematchBtn.interactable = false;
    // While the question is open, neither a second request nor a new opponent can be chosen. A
    // refusal turns the second button back on.
    this.opponentBtn.interactable = false;
    this.postRematch(RematchAction.Ask);
  }

  private postRematch(action: RematchAction): void {
    const { lastRoomId: roomId, lastBattleId: playNo } = this;
    const { entranceId = '' } = this.params;
    // The other player waits for a refusal also when this one has gone on.
    const isOver = () => action === RematchAction.Ask && !this.isValid;
    // A question is dropped once the panel is gone, as nobody is left to hear the answer; a
    // refusal goes on being sent.
    void insist(Routing.apis.handleRematch, { action, roomId, playNo, entranceId }, isOver);
  }

  private __againClickHandler(): void {
    // Drops what is scheduled on the panel, so that no timed way on competes with the one just
    // taken.
    this.unscheduleAllCallbacks();
    FirebaseAnalysis.analytics('2players_game_new');
    this.hide(() => this.playAgain());
  }

  private playAgain(): void {
    const { id: pid, gameType } = this.entrance;
    if (this.inRoom) this.enterRoom(true);
    else if (gameType === Ordinary) openTables({ pid });
    else if (gameType === Crush) playWithHost(this.anchorID);
    else if (gameType === GoldRush && this.compoundSettleMode !== Bankrupt) {
      // After a finished Gold Rush the same table is named; a player who gave up gets the
      // selection without a choice. After a bankruptcy this method opens nothing.
      veltro.gui.open(UIID.Schema, this.compoundSettleMode === Normal ? { pid } : undefined);
    }
  }

  private __confirmClickHandler(): void {
    forgetMatchRecord();
    // In an ordinary match with an opponent, going home counts as declining the rematch, and the
    // other side is told.
    if (this.entrance.gameType === Ordinary && this.rankList.length >= 2) this.postRematch(RematchAction.Decline);
    this.unscheduleAllCallbacks();
    this.close();
  }

  private close(): void {
    if (!this.isCanClose) return;
    this.hide(() => {
      ModelLocator.rematchNotify = null;
      if (this.entrance.gameType !== Ordinary) return hallIfNothingElse();
      // Names the type and no `pid`, since a `pid` would make mode selection press play at once.
      openTables({ type: Ordinary });
    });
  }

  private ___roomClickHandler(): void {
    this.hide(() => this.enterRoom());
  }

  /**
   * Only "Again" passes `autoReady`. The room button and the timer bring the player back without
   * declaring them ready.
   */
  private enterRoom(autoReady = false): void {
    returnToRoom(this.params, { autoReady });
  }

  /** Shrinks the panel and removes it. The first way out that is taken is the only one. */
  private hide(afterwards: () => unknown): void {
    if (this.leaving) return;
    // Set before the animation starts, because a second tap or the timer could otherwise take
    // another way out while the panel is still shrinking.
    this.leaving = true;
    shrinkOut(this.nodeBody, () => {
      veltro.gui.remove(UIID.Settlement);
      // Runs after the removal, so the next screen opens without this panel in the way.
      afterwards();
    });
  }
}

function showPrize(standing: Standing, index: number): void {
  const { coinAdd } = standing.player;
  // Gold of 0 or a missing value shows nothing, and neither does a row beyond the paid places.
  if (coinAdd && index < PAID_PLACES) standing.showCoins(`${coinAdd}`);
}

function showTakings(standing: Standing): void {
  // Unlike a prize, takings are shown even when they are 0 or missing: the row then reads 0 in the
  // style of a loss, with a grey coin.
  const { winCoin = 0 } = standing.player;
  const { amount, coin } = standing.showCoins(`${winCoin}`);
  Object.assign(amount, winCoin > 0 ? TAKINGS.gain : TAKINGS.loss);
  coin.grey = winCoin <= 0;
  standing.part('bankrupt').active = wentBankrupt(standing.player);
}

/** With the same host if the player had chosen one, else by way of the hosts' list. */
function playWithHost(anchorUserId: string): void {
  if (anchorUserId) Apps.facade.sendNotification(Notices.Crush.APP_CRUSH_INVITE_ANCHOR_PLAY, { anchorUserId });
  else Apps.facade.sendNotification(Notices.Crush.APP_CRUSH_OPEN);
}
