/** Whole matches by taps: none stalls, the board is the referee's after every turn, and no coin is lost or made. */
import { expect } from 'vitest';
import { drawnBoard, theGame } from '@/game/match/testing/matchScreen';
import { MsgId } from '@/model/wire/ludo';
import { OnlineMatch } from './OnlineMatch';
import { rounds } from './rounds';

rounds({ full: 500, sample: 1 }, async (round) => {
  const match = await OnlineMatch.begin(round);
  const { player } = match;
  theGame().player.node.on('changePlayerTurn', () => {
    round.count('boards compared');
    expect(drawnBoard()).toEqual(player.truth?.chessMap);
  });
  await player.playUntil(() => {
    round.expectNoFault();
    return match.isOver;
  });
  expect(player.session.controls.messages(MsgId.CancelTrust), 'turns that the player could not take').toEqual([]);
  await match.expectTheRightEnd();
  round.count('matches');
});
