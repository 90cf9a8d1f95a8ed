/*
 * Puts granted chests, still locked, on the player's shelf and serves the chest lists. A grant
 * from the wallet becomes one entry per chest, with numbers worked out from the grade; `kindOf`
 * also feeds the config route. The shelf is state of the account, and `shelfOf` is returned so
 * that other features can work on the same entries.
 */
import { type ChestConfig, ChestStatus, type UserChest } from '@/net/api/ranked';
import { RewardType } from '@/ui/rewards/RewardType';
import type { Server } from '../core/Server';

const GRADES = [1, 2, 3, 4, 5, 6];
const UNLOCK_SECONDS_PER_GRADE = 1800;
const DIAMONDS_PER_GRADE = 5;
const ADS_PER_CHEST = 3;

/**
 * Grade 3, for example, has 5400 seconds, 1800 to 4500 coins and one or two level 2 fragments;
 * grade 1 has none of level 2 or 3.
 */
const kindOf = (grade: number): ChestConfig => ({
  chestId: grade,
  grade,
  unlockSecs: UNLOCK_SECONDS_PER_GRADE * grade,
  unlockGames: grade,
  rewardsConfig: {
    minCoin: 200 * grade ** 2,
    maxCoin: 500 * grade ** 2,
    exp: 10 * grade,
    level_1_FragmentMin: grade,
    level_1_FragmentMax: 2 * grade,
    level_2_FragmentMin: Math.floor(grade / 3),
    level_2_FragmentMax: grade - 1,
    level_3_FragmentMin: Math.floor(grade / 6),
    level_3_FragmentMax: Math.floor(grade / 2),
  },
});

/** Keeps every chest that a player is granted. A chest's kind is its grade. */
export function chests({ api, accounts, wallet }: Server) {
  const shelfOf = accounts.state('chests', () => ({ lastId: 0, chests: [] as UserChest[] }));

  wallet.granted.on((account, { rewardType, subId: grade, reward }) => {
    if (rewardType !== RewardType.Chest || !GRADES.includes(grade) || account.robot) return;
    const shelf = shelfOf(account);
    for (let count = 0; count < reward; count++) {
      shelf.chests.push({
        userChestId: ++shelf.lastId,
        chestId: grade,
        status: ChestStatus.Locked,
        remainSecs: String(kindOf(grade).unlockSecs),
        gamesPlayed: 0,
        lockDiamonds: DIAMONDS_PER_GRADE * grade,
        availableWatchAdTimes: ADS_PER_CHEST,
      });
    }
  });

  api.route('/chest/listChestConfig', {}, () => GRADES.map(kindOf));

  // Six lists in the order of the grades, empty where the player has no such chest.
  api.route('/chest/listUserChests', {}, ({ account }) =>
    GRADES.map((grade) => shelfOf(account).chests.filter(({ chestId }) => chestId === grade)),
  );

  return { shelfOf };
}
