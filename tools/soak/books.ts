/** What a player holds, by the server's books and by the client's. */
import { isDeepStrictEqual } from 'node:util';
import type { Account } from '@standins/server/core/Accounts';
import { expect } from 'vitest';
import { runUntil } from '@/engine/testing/stage';
import { Apps } from '@/model/Apps';
import { CollectType } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { Monetary } from '@/model/Monetary';
import type { HonorListData } from '@/net/api/backpack';
import { TOURNAMENT_TICKET } from '@/net/api/tournament';
import { fragmentsHeld, itemRow, listedIdsOf } from '@/rewards/collection/entries';
import type { Session } from '@/startup/testing/launchClient';

/** Long enough for the client to find its way back to a server. */
const PATIENCE_SECONDS = 60;

const withoutZeros = (counts: [string, number | undefined][]) =>
  Object.fromEntries(counts.filter(([, count]) => count));

/** `items` holds the fragments too. */
export const holdingsOf = ({ coin, diamond, props }: Account) => ({
  coin,
  diamond,
  items: withoutZeros(Object.entries(props)),
  tickets: props[TOURNAMENT_TICKET] ?? 0,
});

function shownHoldings(): ReturnType<typeof holdingsOf> {
  const { coin, diamond, raceOpenTicket } = Monetary.Ins;
  const items = withoutZeros(Object.entries(Apps.httpProxy.props ?? {}).map(([id, { propNum }]) => [id, propNum]));
  return { coin, diamond, items, tickets: raceOpenTicket };
}

/** The list as the collection's page gets it when it opens: the one held, unless the server has a newer. */
async function collected(propClass: CollectType): Promise<HonorListData> {
  let list: HonorListData | undefined;
  void Apps.collectsProxy.honorList(propClass, true, true).then((answer) => {
    list = answer;
  });
  // No longer, since a friend may give a fragment at any time.
  return runUntil(() => list);
}

/** Left alone, the client comes to show the gold, diamonds, items and fragments that the server holds. */
export async function expectTheSameBooks({ server }: Session): Promise<void> {
  const held = () => holdingsOf(server.accounts.get(ModelLocator.userId));
  const agree = () => ModelLocator.isConnectedServer && isDeepStrictEqual(shownHoldings(), held());
  await runUntil(agree, PATIENCE_SECONDS).catch(() => {});
  expect(shownHoldings(), 'the client’s books').toEqual(held());
  for (const propClass of [CollectType.Dice, CollectType.Board, CollectType.Token]) {
    const list = await collected(propClass);
    const ids = listedIdsOf(propClass);
    expect(
      ids.map((id) => [id, fragmentsHeld(list, id)]),
      'the fragments in the collection',
    ).toEqual(ids.map((id) => [id, held().items[itemRow(id).subId || ''] ?? 0]));
  }
}
