import { parseJson } from '@/model/wire/json';
import type { TournamentConfigEntry } from '@/net/api/tournament';

const isAmount = (entry: unknown) => ['number', 'string'].includes(typeof entry) && Number.isFinite(Number(entry));

function numbersIn(json: string): number[] | undefined {
  const list = parseJson(json);
  return Array.isArray(list) && list.every(isAmount) ? list.map(Number) : undefined;
}

/** What a kind of tournament holds as JSON text. A list that cannot be read gives no prize, or nothing to choose. */
export function listsOf({ reward, mode, recruitTime }: TournamentConfigEntry) {
  const prizes = numbersIn(reward);
  return { prize: prizes && (prizes[0] ?? 0), types: numbersIn(mode) ?? [], minutes: numbersIn(recruitTime) ?? [] };
}
