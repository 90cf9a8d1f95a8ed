/** A dan as the ranked screens picture it, whatever number the server sent. */
import { clamp, type Sprite } from '@/engine';
import { LanguageData } from '@/framework/language/LanguageData';
import { LEGEND } from '@/ui/ranks/ladder';
import { ResCtrl } from '@/ui/res/ResCtrl';
import { showWhenLoaded } from '@/ui/rewards/showProp';

export const NEVER_PLAYED = 0;

/**
 * Fractions are cut before the clamp, so 2.7 gives 2, -1 gives 0 and a code above the ladder gives
 * LEGEND. A missing code counts as never played.
 */
export const danOf = (rankCode = NEVER_PLAYED) => clamp(Math.trunc(rankCode), NEVER_PLAYED, LEGEND);

/**
 * Empty for one who has never played, so the caller has to bring its own words for that case.
 */
export function danName(rankCode: number): string {
  const dan = danOf(rankCode);
  return dan === NEVER_PLAYED ? '' : LanguageData.getLangByID(`rank_dan_${dan}_name`);
}

/**
 * The default emblem has a single picture, so the form makes no difference until a dan is reached.
 */
export function showEmblem(sprite: Sprite, rankCode: number, form: 'rm-dan' | 'rm-dan-icon' = 'rm-dan'): Promise<void> {
  const dan = danOf(rankCode);
  const name = dan === NEVER_PLAYED ? 'rm-dan-default' : `${form}-${dan}`;
  return showWhenLoaded(sprite, ResCtrl.Ins.getRankMatchSpriteAsync(name));
}

export const showChest = (sprite: Sprite, grade: number): Promise<void> =>
  showWhenLoaded(sprite, ResCtrl.Ins.getRankMatchChestSpriteFrameAsync(`rm-chest-${grade}`));
