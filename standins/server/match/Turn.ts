/*
 * Plays one seat's turn as a flow, in which each number yielded is a pause in milliseconds. The
 * main loop spends the dice in hand first, and throws again only when they allow no move and a
 * throw is still owed. Each decision goes through a prompt object that the match holds while the
 * player thinks and that is read back once the wait is over. Moves and cards steer the loop by
 * adding owed throws or by cutting the turn short.
 */
import { DiceIndex, SIXES_THAT_FORFEIT } from '@/game/rules/LudoDefine';
import { isSameGrid } from '@/game/rules/LudoHelper';
import { endOf, legsOf } from '@/game/rules/legs';
import type { MoveInfo } from '@/game/rules/MoveResult';
import { piecesToWin } from '@/game/rules/online';
import { GameMatchingType } from '@/model/EnumLocator';
import { MsgId } from '@/model/wire/ludo';
import { diamonds } from '../core/rewards';
import { SECOND } from '../core/time';
import { CardEvent, dealCards } from './cards';
import type { Card, Match, Phase, Prompt } from './Match';
import { msOfLeg, PACE } from './pace';
import { colorOf, moveRecordOf } from './records';
import { award } from './results';
import type { Flow } from './Script';
import type { Seat } from './Seat';

const FACES = [1, 2, 3, 4, 5, 6];
const GOLD_PARTY = { shareOfFee: 0.1, least: 20 };

const TIME_LIMITS = {
  THROW_DICE: 'throwCostTime',
  RETHROW_DICE: 'reThrowCostTime',
  CHOSSE_CHESS: 'chooseChessCostTime',
} as const satisfies Record<Phase, string>;

/** One seat's turn: its throws, its moves and all that follows from them. */
export class Turn {
  /**
   * A run of sixes uses up only one of these, as `throwDice` goes on by itself after a six.
   */
  private throwsOwed = 1;
  private cutShort = false;
  private nextChoiceAt = 0;

  constructor(
    private readonly match: Match,
    private readonly seat: Seat,
  ) {}

  *play(): Flow {
    const { match, seat } = this;
    match.turn = seat.sitNo;
    // Taken before the first prompt, so a player who runs out of time in this turn counts as
    // `isUnpaid` only if still trusted when the next one starts.
    seat.leftToAuto = seat.trusted;
    match.goldRush?.resetTempRate();
    while (this.goesOn) {
      if (this.throwsOwed > 0 && match.movesOf(seat).length === 0) yield* this.throwDice();
      else if (!(yield* this.chooseAndMove())) break;
    }
    // Dice that allowed no move, or that a forfeit or a card left unused, must not carry over into
    // the seat's next turn.
    seat.dice = [];
    this.countTrustedRound();
    yield PACE.handover;
  }

  private get goesOn(): boolean {
    return !this.cutShort && this.seat.inPlay && !this.match.decided;
  }

  /**
   * Only sixes still in hand count, since `chooseAndMove` takes out each die it uses.
   */
  private get isForfeit(): boolean {
    return this.seat.dice.filter((die) => die === DiceIndex.Six).length >= SIXES_THAT_FORFEIT;
  }

  /** Throws until something other than a six falls. */
  private *throwDice(): Flow {
    this.throwsOwed--;
    while (this.goesOn && (yield* this.throwOnce()) === DiceIndex.Six) {
      // Judged after any re-throws, so replacing the last six can save the turn. A forfeiting six
      // ends it before `afterSix` could pay for it.
      this.cutShort = this.isForfeit;
      if (this.goesOn && this.match.goldRush) yield* this.match.goldRush.afterSix(this.seat);
    }
  }

  /** Gives the face that stands once the player has stopped paying for re-throws. */
  private *throwOnce(): Flow<number | undefined> {
    const { match, seat } = this;
    // The face is drawn before the player taps, because the prompt tells it ahead. That also uses
    // up any luck at this point.
    const { die } = yield* this.demand({ seat, phase: 'THROW_DICE', die: this.nextDie() });
    if (!die || !seat.inPlay) return undefined;
    yield* this.showThrow([...seat.dice, die], false);
    // The client needs this phase after every throw of its own, however short. Robots never pay.
    while (!seat.account.robot && (yield* this.ask({ seat, phase: 'RETHROW_DICE' })).answered) {
      // Replaces only the newest die: [6, 3] re-thrown as a 5 becomes [6, 5]. The roll bypasses
      // `nextDie`, so card luck has no say in it.
      yield* this.showThrow(seat.dice.with(-1, match.dice.roll(seat.sitNo)), true);
    }
    return seat.dice.at(-1);
  }

  private nextDie(): number {
    const { match, seat } = this;
    const { luck } = seat;
    seat.luck = undefined;
    if (luck === 'six') return DiceIndex.Six;
    // Tries all six faces and takes the one used by the first legal move. If no face allows a
    // move, the ordinary roll decides and the luck is gone all the same.
    const ideal = luck === 'ideal' ? match.board.movesOf(seat.sitNo, FACES)[0] : undefined;
    return ideal?.diceNum ?? match.dice.roll(seat.sitNo);
  }

  private *showThrow(diceNum: number[], isReset: boolean): Flow {
    const { userId, sitNo, reThrowsLeft, reThrowPrice } = this.seat;
    this.seat.dice = diceNum;
    this.match.tellAll(MsgId.ThrowDiceNotify, {
      userId,
      sitNo,
      diceNum,
      isReset,
      leftReThrowDiceNum: reThrowsLeft,
      reThrowPrice,
    });
    yield PACE.roll;
  }

  /** False when the dice allow no move. */
  private *chooseAndMove(): Flow<boolean> {
    const { match, seat } = this;
    if (match.movesOf(seat).length === 0) return false;
    // Keeps a person's choices at least `PACE.betweenChoices` apart, counted from the end of the
    // previous one. Automatic seats skip this pause.
    const early = this.nextChoiceAt - match.server.uptime();
    if (early > 0 && !seat.automatic) yield early;
    // Without an answer, the first legal move is played. The moves are looked up after the wait.
    const { move = match.movesOf(seat)[0] } = yield* this.demand({ seat, phase: 'CHOSSE_CHESS' });
    this.nextChoiceAt = match.server.uptime() + PACE.betweenChoices;
    if (!move || !seat.inPlay) return false;
    // Takes out one die of that face only: a move by 6 turns [6, 6, 3] into [6, 3].
    seat.dice = seat.dice.toSpliced(seat.dice.indexOf(move.diceNum), 1);
    yield* this.move(move);
    match.tellBoard();
    const isHome = match.board.arrivals(seat.sitNo) >= piecesToWin(match.mode);
    if (isHome && seat.inPlay && !match.goldRush) award(match, seat);
    return true;
  }

  private *move(move: MoveInfo): Flow {
    const { match, seat } = this;
    for (const leg of legsOf(move, (victim) => match.board.waitingCellOf(victim).gid)) {
      // The board changes before the pause, so anyone sent it meanwhile sees the cell that the
      // piece is heading for.
      match.board.place(leg.pid, leg.to);
      match.tellAll(MsgId.MoveChessNotify, moveRecordOf(seat, leg));
      yield msOfLeg(leg, move.diceNum);
    }
    this.throwsOwed += move.extraThrows;
    if (move.killPid) this.creditCapture();
    match.moved.emit(seat, move);
    if (match.goldRush) yield* match.goldRush.afterMove(seat, move);
    const card = match.cards.find(({ cell }) => isSameGrid(cell, endOf(move)));
    // Gold Rush payments come first, and they may have decided the match, in which case the card
    // stays unturned.
    if (card && this.goesOn) yield* this.turnOver(card, move.pid);
  }

  private creditCapture(): void {
    const { match, seat } = this;
    seat.captures++;
    if (match.board.obstacles.delete(seat.sitNo)) match.tellObstacles();
  }

  private *turnOver(card: Card, pid: number): Flow {
    const { match, seat } = this;
    const { eventId, cell } = card;
    // Removed before its effect runs, as Lucky Steps calls `move` again and could otherwise find
    // the same card.
    match.cards = match.cards.filter((other) => other !== card);
    match.tellAll(MsgId.CardEventTriggerNotify, {
      eventId,
      areaColor: colorOf(cell.camp),
      gridIndex: cell.gid,
      sitNo: seat.sitNo,
    });
    yield PACE.card;
    if (this.goesOn) yield* this.takeEffect(card, pid);
    // Dealt only after the effect, when the pieces have come to rest, so that the new card gets a
    // free cell.
    dealCards(match);
    match.tellCards();
  }

  private *takeEffect({ eventId, value }: Card, pid: number): Flow {
    const { match, seat } = this;
    switch (eventId) {
      case CardEvent.LuckySix:
        // Adds no throw, so the six may have to wait on the seat for a later turn.
        seat.luck = 'six';
        break;
      case CardEvent.GoldParty: {
        // Asked of each rival: a fee of 1000 gives 100, while a fee of 150 gives 15 and is raised
        // to 20. `transfer` lowers it to what a rival has.
        const amount = Math.max(
          GOLD_PARTY.least,
          Math.floor((match.entrance.entranceFee ?? 0) * GOLD_PARTY.shareOfFee),
        );
        if (match.transfer(match.rivalsOf(seat).map((from) => ({ from, to: seat, amount })))) yield PACE.coins;
        break;
      }
      case CardEvent.QuickRest:
        this.cutShort = true;
        break;
      case CardEvent.PerfectRoll:
        seat.luck = 'ideal';
        this.throwsOwed++;
        break;
      case CardEvent.LuckySteps: {
        // When the piece cannot go that many steps, the card has no effect.
        const onward = match.board.moveOf(pid, value);
        if (onward) yield* this.move(onward);
        break;
      }
      case CardEvent.PowerSurge:
        match.goldRush?.surge(value);
    }
  }

  /** Like `ask`, but a player who does not answer is played for from then on. */
  private *demand(prompt: Prompt): Flow<Prompt> {
    const { match, seat } = this;
    yield* this.ask(prompt);
    // A seat that is already automatic, or that dropped out during the wait, is not announced as
    // trusted.
    if (!prompt.answered && !seat.automatic && seat.inPlay) {
      seat.trusted = true;
      match.tellStanding(seat);
    }
    return prompt;
  }

  private *ask(prompt: Prompt): Flow<Prompt> {
    const { match, seat } = this;
    // The same object stays in the match while the flow waits, so an answer written to it there is
    // what the caller gets back.
    match.prompt = prompt;
    match.tellPrompt();
    yield* match.script.until(
      () => !!prompt.answered || !seat.inPlay,
      () => this.timeFor(prompt),
    );
    match.prompt = undefined;
    match.tellStatus(seat, `${prompt.phase}_END`);
    return prompt;
  }

  private timeFor({ phase, restarted }: Prompt): number {
    const { account, automatic, dice, reThrowsLeft, reThrowPrice } = this.seat;
    // A six that leads to another throw anyway offers no paid re-throw, but a forfeiting six does.
    const throwsOn = dice.at(-1) === DiceIndex.Six && !this.isForfeit;
    const canPay = reThrowsLeft > 0 && this.match.server.wallet.canPay(account, diamonds(reThrowPrice));
    const mayThrowAgain = !automatic && !throwsOn && canPay;
    // A limit of zero makes `until` return at once, yet `ask` still announces the phase's start
    // and end.
    if (phase === 'RETHROW_DICE' && !mayThrowAgain) return 0;
    return automatic ? PACE.thought : this.match.config[TIME_LIMITS[phase]] * SECOND * (restarted ? 2 : 1);
  }

  private countTrustedRound(): void {
    const { match, seat } = this;
    if (!seat.trusted || match.entrance.gameType !== GameMatchingType.Race) return;
    match.tellAll(MsgId.TourRoomTrustedRoundsNotify, { userId: seat.userId, trustedRounds: ++seat.trustedRounds });
  }
}
