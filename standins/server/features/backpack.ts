import { integer } from '../core/checks';
import { progressOf, rewardsOfLevel, TOP_LEVEL } from '../core/levels';
import type { Server } from '../core/Server';

/** A player's balances, level, items and equipment, as the client reads them. */
export function backpack({ api, wallet }: Server): void {
  api.route('/user/profile/capital', {}, ({ account }) => wallet.capitalOf(account));
  api.route('/user/profile/computeLevel', { currentExp: integer }, ({ body }) => progressOf(body.currentExp));

  api.route('/task/levelRewardConfig', {}, () => {
    // The client's preview leaves out the lowest level, which nobody rises to.
    const levels = Array.from({ length: TOP_LEVEL }, (_, index) => index + 1);
    return { levelRewards: Object.fromEntries(levels.map((level) => [level, rewardsOfLevel(level)])) };
  });

  api.route('/user/backpack/listProp', {}, ({ account }) => {
    const records = Object.entries(account.props).map(([id, propNum]) => [id, { propId: Number(id), propNum }]);
    return { props: Object.fromEntries(records) };
  });

  api.route('/user/backpack/userEquip', {}, ({ account: { equipment } }) => ({
    diceEquip: equipment.dice,
    chessboardEquip: equipment.board,
    chessEquip: equipment.token,
  }));
}
