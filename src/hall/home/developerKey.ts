import { EditBox, type KeyPress, type Node } from '@/engine';

/** In a developer's build, O lays the ranked result's page over the home page, unless it was typed into a box. */
export async function onDeveloperKey(page: Node, { key }: KeyPress): Promise<void> {
  if (key.toLowerCase() !== 'o' || EditBox.focused) return;
  const { SettlementRankMatchPageReflex } = await import('@/game/settlement/ranked/SettlementRankMatchPageReflex');
  await page.addReflex(SettlementRankMatchPageReflex, { isWin: true });
}
