/** What a player may ask of a running match. Each is checked against the open prompt. */

import { GameMode } from '@/game/rules/LudoDefine';
import { type ChooseChessReq, MsgId } from '@/model/wire/ludo';
import { diamonds } from '../core/rewards';
import { failure, SUCCESS } from '../core/Sockets';
import { voicePriceOf } from '../shop/privileges';
import type { Match, Phase, Prompt } from './Match';
import { PACE } from './pace';
import { roomDataOf } from './records';
import type { Seat } from './Seat';

/** The client shows no toast for it. */
const QUIET_REFUSAL = failure({}, '');

/**
 * Gives the prompt only if it is for this very seat, still unanswered and, when a phase is named,
 * in that phase. A second tap or one that comes too late therefore finds nothing.
 */
function openPrompt({ prompt }: Match, seat: Seat, phase?: Phase): Prompt | undefined {
  return prompt?.seat === seat && !prompt.answered && (!phase || prompt.phase === phase) ? prompt : undefined;
}

/**
 * The mark is set before the nudge, so that a script which looks at the prompt on waking finds it
 * answered.
 */
function answer(match: Match, prompt: Prompt): void {
  prompt.answered = true;
  match.script.nudge();
}

/** A prompt that is told again restarts the player's countdown. The table waits for one such restart, not for more. */
function allowSecondCountdown(prompt: Prompt | undefined): void {
  if (prompt && prompt.phase !== 'RETHROW_DICE') prompt.restarted = true;
}

/** Sends the whole match, in the order on which the client depends. */
export function enter(match: Match, seat: Seat): void {
  const { goldRush } = match;
  // The start of the match waits until everyone is watching. The nudge further down makes it check
  // again, once this player has been sent the whole state.
  seat.watching = true;
  match.tell(seat, MsgId.EnterRoom, { ...SUCCESS, battleId: match.battleId });
  match.tell(seat, MsgId.GameConf, {
    ...match.config,
    imUnlockPrice: voicePriceOf(match.server.wallet, seat.account),
    finishNeedChessNumInBleed: goldRush?.piecesToFinish,
  });
  match.tell(seat, MsgId.GameRoomDataNotify, roomDataOf(match, seat));
  match.entered.emit(seat);
  if (match.mode !== GameMode.Classic) match.tellObstacles([seat]);
  goldRush?.tellRates([seat]);
  goldRush?.tellPools([seat]);
  match.script.nudge();
  if (match.stage !== 'playing') return;
  // The restart is allowed at once, though the prompt is told again only after the re-entry pause.
  // What is told then is whatever the match is asking at that moment.
  allowSecondCountdown(openPrompt(match, seat));
  goldRush?.allowSecondCountdown(seat);
  match.server.after(PACE.reentry, () => match.tellPrompt([seat]));
}

export function throwDice(match: Match, seat: Seat): void {
  const prompt = openPrompt(match, seat, 'THROW_DICE');
  if (prompt) answer(match, prompt);
}

/**
 * The checks run from the cheapest refusal to the payment. Spending comes last, so a request
 * without throws left or without an open prompt costs nothing.
 */
export function reThrowDice(match: Match, seat: Seat): void {
  const { wallet } = match.server;
  const prompt = openPrompt(match, seat, 'RETHROW_DICE');
  if (seat.reThrowsLeft === 0)
    match.tell(seat, MsgId.ReThrowDice, failure(seat.account, 'No re-throws left.', 'RETHROW_FAIL_NO_NUM'));
  else if (!prompt) match.tell(seat, MsgId.ReThrowDice, QUIET_REFUSAL);
  else if (!wallet.trySpend(seat.account, diamonds(seat.reThrowPrice)))
    match.tell(seat, MsgId.ReThrowDice, failure(seat.account, 'Not enough diamonds.', 'NO_DIAMOND'));
  else {
    match.tell(seat, MsgId.ReThrowDice, SUCCESS);
    seat.reThrows++;
    answer(match, prompt);
  }
}

/**
 * The request only serves to find a move among those the seat has now. The prompt receives the
 * match's own move, not the data the client sent.
 */
export function chooseChess(match: Match, seat: Seat, choice: ChooseChessReq): void {
  const prompt = openPrompt(match, seat, 'CHOSSE_CHESS');
  const move = match
    .movesOf(seat)
    .find(({ pid, diceNum }) => pid === choice.choosedChessId && diceNum === choice.choosedNum);
  if (prompt && move && move.endCamp === choice.targetArea && move.endGrid === choice.targetGridIndex) {
    prompt.move = move;
    answer(match, prompt);
    return;
  }
  match.tell(seat, MsgId.ChooseChess, QUIET_REFUSAL);
  allowSecondCountdown(prompt);
  // The client has begun the move and forgotten its choices. Otherwise the next board check puts it right.
  match.server.after(PACE.correction, () => {
    // The same prompt object must still be current after the pause. If the match has moved on to
    // another, telling the board and prompt again would serve no purpose.
    if (!prompt || match.prompt !== prompt) return;
    match.tellBoard(seat);
    match.tellPrompt([seat]);
  });
}

/**
 * The old value is read before it is cleared, because only a player who really was trusted, and
 * who has a prompt open, needs to be asked again. The standing is told in either case.
 */
export function cancelTrust(match: Match, seat: Seat): void {
  const wasTrusted = seat.trusted;
  seat.trusted = false;
  match.tellStanding(seat);
  if (!wasTrusted || !openPrompt(match, seat)) return;
  match.tellPrompt([seat]);
  match.script.nudge();
}

/**
 * In a match without a Gold Rush this does nothing.
 */
export function refuseReplenish(match: Match, seat: Seat): void {
  match.goldRush?.eliminate(seat);
}
