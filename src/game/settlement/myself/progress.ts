/** How far a match has brought the player: in levels, and in a career. */
import type { Label, ProgressBar } from '@/engine';
import { Apps } from '@/model/Apps';
import { ModelLocator } from '@/model/ModelLocator';
import type { GamePlayerResult } from '@/model/wire/ludo';
import type { LevelProgress } from '@/net/api/account';
import type { Career, CareerStat, Stage } from '../LudoStatsInfo';
import { playProgressAni } from '../look/effects';
import { STAGE_FLAGS } from '../look/settlementArt';

/**
 * A result without career figures counts as three gains of 0, so the goals still show the standing
 * so far.
 */
export function gainsOf({ playCareeStats = {} }: GamePlayerResult): Career {
  const { totalEarnInc = 0, killCountInc = 0, winGamesInc = 0 } = playCareeStats;
  return { winGold: totalEarnInc, defeatNum: killCountInc, winNum: winGamesInc };
}

/**
 * 450 of 1000 gives `450/1000`. From the threshold on, only the total is shown.
 */
export const rateText = ({ total, threshold }: Stage) => (total >= threshold ? `${total}` : `${total}/${threshold}`);

/**
 * Stages count from 0 and pictures from 1: index 0 of `defeatNum` gives `settle-my-flag-kills-1`.
 */
export const flagOf = (stat: CareerStat, { index }: Stage) =>
  `settle-my-flag-${STAGE_FLAGS[stat]}-${index + 1}` as const;

/** Writes an estimate at once, and then the server's word, which it also gives. */
export async function showLevel(
  labels: Record<'level' | 'progress' | 'gain', Label>,
  { curExp = 0, expAdd = 0 }: GamePlayerResult,
): Promise<LevelProgress | undefined> {
  const write = ({ level, experience, nextExp }: LevelProgress) => {
    labels.level.string = `Lv.${level}`;
    labels.progress.string = `${experience}/${nextExp}`;
    labels.gain.string = `+${expAdd}`;
  };
  const { level, experience, nextExp } = ModelLocator.user;
  // The estimate keeps the old level even when the gain passes it: 90 + 20 of 100 reads `110/100`
  // until the server answers.
  write({ level, experience: experience + expAdd, nextExp });
  const computed = await Apps.httpProxy
    .computeLevel(curExp + expAdd)
    .catch((message) => void console.log('The new level is unknown', message));
  // The page may have been closed during the wait, and its labels must not be written then. A
  // failed request ends here too, with the estimate left standing.
  if (!computed || !labels.level.isValid) return undefined;
  write(computed);
  return computed;
}

/** A larger gain takes longer. */
export function playProgressUp(bar: ProgressBar | null, from: number, to: number, max: number): void {
  // From 200 to 700 of 1000 the bar fills to 0.7 in 0.5 seconds. The time is capped at one second.
  playProgressAni(bar, to / max, Math.min((to - from) / max, 1));
}
