import type { MatchEvents, PlayerData } from '../channel/EventDefine';
import type { LofSettleParams } from '../settle/LofSettleView.layout';

/** What the result screen shows. `players` come in camp order, which settles every tie. */
export function standingsOf(
  { winner, team, compoundQuantity }: MatchEvents['GameOver'],
  players: readonly PlayerData[],
  sharedRate: number,
): LofSettleParams {
  if (compoundQuantity) {
    const rank = players.map(({ camp, nickname }) => ({
      nickName: nickname,
      compoundQuantity: compoundQuantity[camp] ?? 0,
    }));
    return {
      rank: rank.sort((a, b) => b.compoundQuantity - a.compoundQuantity),
      compoundSharedRate: String(sharedRate),
    };
  }
  const placeOf = (player: PlayerData) => (player.camp === winner ? 0 : player.team === team ? 1 : 2);
  return players.toSorted((a, b) => placeOf(a) - placeOf(b)).map(({ nickname }) => ({ nickName: nickname }));
}
