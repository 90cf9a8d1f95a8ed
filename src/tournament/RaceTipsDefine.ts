/*
 * Tells the player in words why a tournament request was refused. The handler looks up the reply's
 * code in a table of language keys, shows a toast if there is one, and hands the code back.
 */
import { veltro } from '@/framework/veltro';
import { RaceHttpErrCodeDefine } from '@/net/api/tournament';
import { type Failure, toldIfUnanswered } from '@/net/http/ask';

export { RaceHttpErrCodeDefine };

const Code = RaceHttpErrCodeDefine;

/** Language keys, so that a text follows the language in force. */
export const RaceHttpErrorTipsDefine: Partial<Record<number, string>> = {
  [Code.INSUFFICIENT_TICKETS_TOURNAMENTS]: 'translate_505',
  [Code.INSUFFICIENT_COIN_TOURNAMENTS]: 'translate_506',
  [Code.INSUFFICIENT_DIAMOND_TOURNAMENTS]: 'translate_507',
  [Code.TOURNAMENT_PARAM_ERROR]: 'translate_508',
  [Code.INSUFFICIENT_COIN_JOIN_TOURNAMENTS]: 'translate_509',
  [Code.INSUFFICIENT_DIAMOND_JOIN_TOURNAMENTS]: 'translate_510',
  [Code.USER_NOT_IN_TOURNAMENT_ROOM]: 'translate_511',
  [Code.TOURNAMENT_ROOM_NOT_EXISTS]: 'translate_512',
  [Code.TOURNAMENT_ALREADY_STARTED]: 'translate_513',
  [Code.TOURNAMENT_PLEASE_WAIT]: 'translate_514',
  [Code.TOURNAMENT_DISMISSED]: 'translate_515',
  [Code.TOURNAMENT_ALREADY_ENDED]: 'translate_525',
};

/** Shows the text of a known code, and nothing for any other. */
export const withRaceTip: Failure = toldIfUnanswered((reply) => {
  // A reply that is absent or has no code is looked up under 0, so that the index is a number in
  // any case.
  const key = RaceHttpErrorTipsDefine[reply?.code ?? 0];
  if (key) veltro.gui.toast(key, true);
  // Returned for codes without a text too, so that the caller can still tell them apart.
  return reply?.code;
});
