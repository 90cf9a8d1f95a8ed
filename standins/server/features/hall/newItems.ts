import { COLLECTIONS } from '@/model/redDots/records';
import { PropIgnores } from '@/rewards/collection/itemTerms';
import type { Server } from '../../core/Server';
import { redPoints } from './redPoints';

/** Marks a collectible that a player has just won, and its category, until each has been looked at. */
export function newItems(server: Server): void {
  const { accounts, wallet } = server;
  const { marks, markedItems, acknowledged, changed } = server.use(redPoints);

  for (const { type, count, list, wireName } of COLLECTIONS) {
    const unseen = accounts.state(list, () => ({ items: [] as string[], sinceLastVisit: 0 }));
    marks.set(count, (account) => unseen(account).sinceLastVisit);
    markedItems.set(list, (account) => unseen(account).items);

    wallet.granted.on((account, { rewardType, subId, reward }) => {
      const isFirst = rewardType === type && wallet.count(account, subId) === reward;
      // The mark of a board that is never listed could never be looked at.
      if (!isFirst || PropIgnores.includes(subId)) return;
      unseen(account).items.push(String(subId));
      unseen(account).sinceLastVisit++;
      changed(account);
    });

    acknowledged.on((account, module, collectionType) => {
      const state = unseen(account);
      if (module === `collection.${wireName}`) state.sinceLastVisit = 0;
      if (collectionType === wireName) state.items = state.items.filter((item) => item !== module);
    });
  }
}
