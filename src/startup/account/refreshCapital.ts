import { Apps } from '@/model/Apps';
import { ModelLocator } from '@/model/ModelLocator';
import { Monetary } from '@/model/Monetary';
import { progressOf } from '@/model/records/modelRecords';

/** For when pushes may have been missed: in the background, or while the socket was down. */
export async function refreshCapital(): Promise<void> {
  const { userId } = ModelLocator;
  const { coin, diamond } = Monetary.Ins;
  const asked = { coin, diamond };
  Apps.httpProxy.propsList(true).catch(() => console.warn('The items were not refreshed'));
  const capital = await Apps.httpProxy.capital().catch(() => console.warn('The balances were not refreshed'));
  if (!capital || userId !== ModelLocator.userId) return;
  const { user } = ModelLocator;
  // What was pushed meanwhile is newer than the answer.
  for (const kind of ['coin', 'diamond'] as const)
    if (Monetary.Ins[kind] === asked[kind]) Monetary.Ins[kind] = capital[kind] ?? asked[kind];
  for (const field of ['level', 'experience', 'nextExp'] as const) user[field] = capital[field] ?? user[field];
  user.progressExp = progressOf(user);
}
