/*
 * Opens the result screens with invented matches, so no game has to be played to see them. Rows
 * made by `player` are wrapped in a result and handed to the GUI, while the alms pop-up takes
 * plain values instead. The mode, and for the settlement dialog the type too, go into the shared
 * `ModelLocator` before the screen opens, and nothing here sets them back.
 */
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { GameMatchingMode, GameMatchingType } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { UIID } from '@/model/UIID';
import type { GamePlayerResult, GameResultNotifyResp } from '@/model/wire/ludo';

const NAMES = ['Mira', 'Anika', 'Omar', 'Luis'];
const FIRST_PORTRAIT = 106001;
const FRAME = 102001;

/**
 * Takes ranks from 1 to 4, one for each entry of `NAMES`. Rank 1 gets portrait 106002 and 50 - 10
 * = 40 experience, rank 4 gets 106005 and 10. A loss of 3700 stays in `winCoin` as -3700 but makes
 * `coinAdd` 0. `more` is spread last, so its fields win over these.
 */
function player(rank: number, winCoin: number, more: GamePlayerResult = {}): GamePlayerResult {
  const presetAvatar = FIRST_PORTRAIT + rank;
  return {
    userId: `test-${rank}`,
    nickName: NAMES[rank - 1],
    avatar: `ui/gui/common/texture/avatars/${presetAvatar}`,
    presetAvatar,
    frameId: FRAME,
    rank,
    expAdd: 50 - rank * 10,
    curExp: 400,
    nextLevExp: 1000,
    coinAdd: Math.max(winCoin, 0),
    winCoin,
    backToRoom: 0,
    mark: 0,
    ...more,
  };
}

function showGoldRushPage(gamePlayerResult: GamePlayerResult[]): void {
  const result: GameResultNotifyResp = {
    respCode: { errCode: 'SUCC' },
    entranceId: '61003',
    globalMultiplier: 37,
    gamePlayerResult,
  };
  ModelLocator.gameMode = GameMatchingMode.GOLD_RUSH;
  veltro.gui.open(UIID.SettlementGoldRush, result);
}

async function showSettlement(mode: GameMatchingMode, type: GameMatchingType, result: GameResultNotifyResp) {
  // Until this call is done nothing is set or opened, and if it fails the promise rejects with no
  // screen shown.
  await Apps.httpProxy.userEquip();
  ModelLocator.gameMode = mode;
  ModelLocator.gameType = type;
  veltro.gui.open(UIID.SettlementDialog, result);
}

/** A developer's way to the result screens, with made-up matches. */
export const ApiTest = {
  showCompoundSettle4(): void {
    // The three losses of 3700 add up to the winner's 11,100.
    showGoldRushPage([player(1, 11_100), ...[2, 3, 4].map((rank) => player(rank, -3700, { mark: 1 }))]);
  },

  showCompoundSettle1(): void {
    showGoldRushPage([player(4, -3700, { mark: 1 })]);
  },

  showSettlementGeneral(): Promise<void> {
    // `Math.sign` counts winnings of 1200 as one game won, and 0 as none.
    const career = (won: number) => ({ totalEarnInc: won, killCountInc: 2, winGamesInc: Math.sign(won) });
    const winner = player(1, 1200, { userId: ModelLocator.userId, playCareeStats: career(1200) });
    const others = [2, 3, 4].map((rank) => player(rank, -500, { playCareeStats: career(0) }));
    const result = { entranceId: '11002', globalMultiplier: 0, gamePlayerResult: [winner, ...others] };
    return showSettlement(GameMatchingMode.CLASSIC, GameMatchingType.Ordinary, result);
  },

  showSettlementGoldRush(): Promise<void> {
    const gamePlayerResult = [26_100, 8700, -8700, -26_100].map((winCoin, index) => player(index + 1, winCoin));
    const result = { entranceId: '61002', globalMultiplier: 174, gamePlayerResult };
    return showSettlement(GameMatchingMode.GOLD_RUSH, GameMatchingType.GoldRush, result);
  },

  showAlmsGoldRushPopup(): void {
    // The pop-up reads other fields than these, and so shows its default counts.
    veltro.gui.request(UIID.AlmsGoldRushPopup, { value: 1, max: 5 });
  },
};
