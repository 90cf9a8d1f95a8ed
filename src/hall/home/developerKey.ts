import { EditBox, type KeyPress, type Node } from '@/engine';
import { DEVELOPMENT_BUILD } from '@/framework/settings';

/** In a developer's build, O lays the ranked result's page over the home page, unless it was typed into a box. */
export async function onDeveloperKey(page: Node, { key }: KeyPress): Promise<void> {
  if (!DEVELOPMENT_BUILD || key.toLowerCase() !== 'o' || EditBox.focused) return;
  const { SettlementRankMatchPageReflex } = await import('@/game/settlement/ranked/SettlementRankMatchPageReflex');
  await page.addReflex(SettlementRankMatchPageReflex, { isWin: true });
}
