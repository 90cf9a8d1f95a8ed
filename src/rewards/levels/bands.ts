import type { RewardRecord } from '@/ui/rewards/RewardType';

export interface LevelEntry {
  /** Its place in the band. */
  index: number;
  lv: number;
  data: readonly RewardRecord[];
}

const BAND = 10;

export const bandOfLevel = (level: number): number => Math.max(Math.floor((level - 1) / BAND), 0);

const closes = ({ lv }: LevelEntry) => lv % BAND === 0;

/** The table in bands, each of which ends on a multiple of ten. The lowest level is left out. */
export function bandsOf(table: Record<string, readonly RewardRecord[]>): LevelEntry[][] {
  const bands: LevelEntry[][] = [];
  let open: LevelEntry[] = [];
  for (const [level, data] of Object.entries(table).slice(1)) {
    if (open.length === BAND) break;
    if (open.length === 0) bands.push(open);
    const entry = { index: open.length, lv: Number(level), data };
    open.push(entry);
    if (closes(entry)) open = [];
  }
  return bands;
}

/** A band that is not closed has no tab. */
export function tabLabelOf(band: readonly LevelEntry[]): string | undefined {
  const last = band.at(-1);
  return last && closes(last) ? `Lv.${band[0]?.lv}-Lv.${last.lv}` : undefined;
}
