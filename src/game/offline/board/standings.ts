/*
 * Orders the players for the result screen, by quantity if the match reports any and otherwise by
 * who won.
 */
import type { MatchEvents, PlayerData } from '../channel/EventDefine';
import type { LofSettleParams, Standing } from '../settle/LofSettleView.layout';

const standingOf = ({ nickname, camp, robotType }: PlayerData): Standing => ({ nickName: nickname, camp, robotType });

/** What the result screen shows. `players` come in camp order, which settles every tie. */
export function standingsOf(
  { winner, team, compoundQuantity }: MatchEvents['GameOver'],
  players: readonly PlayerData[],
  sharedRate: number,
): LofSettleParams {
  if (compoundQuantity) {
    // A camp without an entry counts as 0, so it still gets a place.
    const rank = players.map((player) => ({
      ...standingOf(player),
      compoundQuantity: compoundQuantity[player.camp] ?? 0,
    }));
    return {
      rank: rank.sort((a, b) => b.compoundQuantity - a.compoundQuantity),
      compoundSharedRate: String(sharedRate),
    };
  }
  // If camp 2 wins with camp 0 in its team, camps 0, 1, 2, 3 get 1, 2, 0, 2 and are listed as 2,
  // 0, 1, 3.
  const placeOf = (player: PlayerData) => (player.camp === winner ? 0 : player.team === team ? 1 : 2);
  return players.toSorted((a, b) => placeOf(a) - placeOf(b)).map(standingOf);
}
