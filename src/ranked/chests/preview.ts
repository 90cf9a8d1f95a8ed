/*
 * Turns the reward limits of a chest into the texts of its preview, keyed by the names in
 * PREVIEW_ROWS.
 */
import { Utils } from '@/framework/utils/Utils';
import type { ChestConfig } from '@/net/api/ranked';

export const PREVIEW_ROWS = ['gold0', 'skin1', 'skin2', 'skin3', 'exp'] as const;

/** What a kind of chest may hold, row by row. A row that it never holds has no text. */
export type Preview = Partial<Record<(typeof PREVIEW_ROWS)[number], string>>;

/**
 * Limits of 2 and 5 give "2-5", 3 and 3 give "3", and 0 and 0 give undefined. A least of 0 alone
 * does not drop the row: 0 and 4 give "0-4".
 */
function range(least: number, most: number, write: (amount: number) => string = String): string | undefined {
  if (least === 0 && most === 0) return undefined;
  return least === most ? write(least) : `${write(least)}-${write(most)}`;
}

export function previewOf(config: ChestConfig | undefined): Preview {
  // Without a config, no row has a text.
  if (!config) return {};
  const ranges = config.rewardsConfig;
  return {
    gold0: range(ranges.minCoin, ranges.maxCoin, Utils.Tool.indent),
    skin1: range(ranges.level_1_FragmentMin, ranges.level_1_FragmentMax),
    skin2: range(ranges.level_2_FragmentMin, ranges.level_2_FragmentMax),
    skin3: range(ranges.level_3_FragmentMin, ranges.level_3_FragmentMax),
    exp: range(ranges.exp, ranges.exp),
  };
}
