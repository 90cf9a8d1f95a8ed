import { MsgId } from '@/model/wire/ludo';
import type { Match } from './Match';
import { PACE } from './pace';
import { rankTheRest } from './results';
import type { Flow } from './Script';
import type { Seat } from './Seat';
import { Turn } from './Turn';

/** From waiting for the players' screens to the result, which `settle` pays out. */
export function* playMatch(match: Match, settle: () => void): Flow {
  yield* match.script.until(
    () => match.people.every(({ watching }) => watching),
    () => PACE.arrival,
  );
  match.tellAll(MsgId.GameStatusNotify, { status: 'GAMING' });
  yield PACE.opening;
  match.stage = 'playing';
  let seat = contenderFrom(match, match.turn);
  for (; seat && !match.decided; seat = contenderFrom(match, seat.sitNo + 1)) {
    withdrawLeavers(match);
    yield* new Turn(match, seat).play();
  }
  closeTable(match, settle);
}

/** Ends the match as it stands, whatever it was doing. */
export function closeTable(match: Match, settle: () => void): void {
  if (!match.running) return;
  if (match.prompt) match.tellStatus(match.prompt.seat, `${match.prompt.phase}_END`);
  match.prompt = undefined;
  match.stage = 'settling';
  rankTheRest(match);
  match.tellAll(MsgId.GameStatusNotify, { status: 'SETTLING' });
  match.script.play(settleSoon(settle));
}

/** Between two turns, where no move that a client has foreseen can be upset by it. */
function withdrawLeavers(match: Match): void {
  const gone = match.seats.filter((seat) => seat.gaveUp || seat.eliminated);
  if (gone.map(({ sitNo }) => match.board.withdraw(sitNo)).includes(true)) match.tellBoard();
}

function* settleSoon(settle: () => void): Flow {
  yield PACE.result;
  settle();
}

function contenderFrom({ contenders }: Match, sitNo: number): Seat | undefined {
  return contenders.find((seat) => seat.sitNo >= sitNo) ?? contenders[0];
}
