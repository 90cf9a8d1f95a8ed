/** How mode selection settles what to show, and what it remembers for the next time. */

import { veltro } from '@/framework/veltro';
import { GameMatchingMode, GameMatchingType, TypePerson } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { entranceOf } from '@/model/tables/TableQueriesShowings';
import type { ModeChoice } from '@/ui/match/entrances';

export interface SchemaParams extends Partial<ModeChoice> {
  /** An entrance to show, and to press at once unless there is a `reason` to be here. */
  pid?: number | string;
  /** Nobody was found, or the search could not begin. */
  reason?: 'matchFail' | 'noSearch';
  newPlayerGame?: boolean;
}

const { CLASSIC, QUICK, MAGIC, GOLD_RUSH } = GameMatchingMode;
const { Ordinary, GoldRush } = GameMatchingType;
const { P2, P4 } = TypePerson;

const LAST = { type: 'LastGameType', mode: 'LastGameMode', person: 'LastGamePerson' } as const;

/** The values of `goldRushOpenEntrance`; any other opens the tables for four alone. */
const GOLD_RUSH_OPEN = { both: 0, twoOnly: 1 } as const;

export function goldRushSeats(person: TypePerson): boolean {
  const open = ModelLocator.defaultInitCfg.goldRushOpenEntrance;
  return open === GOLD_RUSH_OPEN.both || person === (open === GOLD_RUSH_OPEN.twoOnly ? P2 : P4);
}

/** `person` counts only for the modes that leave it open. */
export function choiceOf(mode: GameMatchingMode, person: TypePerson | undefined): ModeChoice {
  if (mode === GOLD_RUSH) return { type: GoldRush, mode, person: goldRushSeats(P4) ? P4 : P2 };
  return { type: Ordinary, mode, person: mode === MAGIC ? P2 : person };
}

export function openingChoice(params: SchemaParams): ModeChoice {
  const row = params.pid === undefined ? undefined : entranceOf(params.pid);
  const mode: GameMatchingMode = row?.gameMode ?? params.mode ?? lastMode();
  const person = row?.entranceNum ?? params.person;
  if (mode === GOLD_RUSH && person && goldRushSeats(person)) return { type: GoldRush, mode, person };
  if ([QUICK, MAGIC, GOLD_RUSH].includes(mode)) return choiceOf(mode, P2);
  const type = row ? Ordinary : (params.type ?? veltro.storage.getNumber(LAST.type, Ordinary));
  return { type, mode, person };
}

export function rememberChoice({ type, mode, person = P2 }: ModeChoice): void {
  veltro.storage.set(LAST.type, type);
  veltro.storage.set(LAST.mode, mode);
  veltro.storage.set(LAST.person, person);
}

/** Quick Play never opens on Gold Rush, which has a card of its own. */
export function forgetGoldRush(): void {
  if (veltro.storage.getNumber(LAST.mode) === GOLD_RUSH) veltro.storage.remove(LAST.mode);
}

/** Classic has no place on the switch, so nobody is left in it. */
function lastMode(): GameMatchingMode {
  const mode = veltro.storage.getNumber(LAST.mode, ModelLocator.defaultInitCfg.gameMode ?? QUICK);
  return mode === CLASSIC ? MAGIC : mode;
}
