import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { ModelLocator } from '@/model/ModelLocator';
import { Monetary } from '@/model/Monetary';
import { progressOf } from '@/model/records/modelRecords';

/** For when pushes may have been missed: in the background, or while the socket was down. */
export async function refreshCapital(): Promise<void> {
  const { userId } = ModelLocator;
  // An answer that is on its way may come from before what was missed.
  veltro.http.asked.noteNews();
  const takeBalances = Monetary.Ins.awaitBalances();
  const items = Apps.httpProxy.propsList(true).catch(() => console.warn('The items were not refreshed'));
  const capital = await Apps.httpProxy.capital().catch(() => console.warn('The balances were not refreshed'));
  if (!capital || userId !== ModelLocator.userId) return;
  takeBalances(capital);
  const { user } = ModelLocator;
  for (const field of ['level', 'experience', 'nextExp'] as const) user[field] = capital[field] ?? user[field];
  user.progressExp = progressOf(user);
  await items;
}

/** For when more than that may have changed unseen: also has the open screens read their data again. */
export async function catchUp(): Promise<void> {
  await Promise.all([refreshCapital(), veltro.gui.reload()]);
}
