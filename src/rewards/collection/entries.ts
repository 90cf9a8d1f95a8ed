/** A class's items as its page lists them: the item table joined with what the player holds. */
import { say } from '@/framework/language/say';
import type { CollectType } from '@/model/EnumLocator';
import { TablePropsList } from '@/model/tables/TablePropsList';
import { TableUtils } from '@/model/tables/TableUtils';
import type { HonorListData } from '@/net/api/backpack';
import { PropIgnores } from './itemTerms';

export interface CollectEntry {
  config: {
    propId: number;
    /** Higher is rarer. */
    rewardBg: number;
    /** The fragments held. */
    debris: number;
    /** The fragments that build it; 0 if none do. */
    debrisNeed: number;
    /** Whether the player owns it. */
    unlock: boolean;
  };
  /** Whether it is worn. */
  selected: boolean;
}

export const itemRow = (propId: number | string) => new TablePropsList().init(propId);

/**
 * What the item table says in English, in the language in force. It is its own key, where a number, or the item of a
 * fragment, is "{0}". What is too new to have a translation stays as it is.
 */
export function tableWords(english = ''): string {
  const [value] = /\b\d+\b|^.+(?= Fragment$)/.exec(english) ?? [];
  return value ? say(english.replace(value, '{0}'), say(value)) : say(english);
}

const idsOf = (propType: CollectType, isBasic: 0 | 1) =>
  TableUtils.Query.keysResults('PropsList', [{ propType }, { default: isBasic }]).map(Number);

/** The item that every player has. */
export const basicIdOf = (type: CollectType): number => idsOf(type, 1)[0] ?? 0;

/** The others, in ascending order. */
export const listedIdsOf = (type: CollectType): number[] => idsOf(type, 0).filter((id) => !PropIgnores.includes(id));

/** Whatever the server sent, a whole number from 0. */
export const asCount = (count: number | string | undefined): number => Math.max(Math.floor(Number(count)) || 0, 0);

export const fragmentsHeld = ({ fragment }: HonorListData, propId: number): number =>
  asCount(fragment?.[itemRow(propId).subId || '']);

export const isOwned = ({ userHonor }: HonorListData, id: number): boolean =>
  userHonor.some(({ propId }) => propId === id);

/** The worn item, if it is one that a page can show. Of two, the later in the list wins. */
export function wornIdOf(type: CollectType, { userHonor }: HonorListData): number | undefined {
  const isWorn = (id: number) => userHonor.some(({ propId, isWear }) => isWear && propId === id);
  return [basicIdOf(type), ...listedIdsOf(type)].findLast(isWorn);
}

export const isReadyToUnlock = ({ config: { unlock, debris, debrisNeed } }: CollectEntry): boolean =>
  !unlock && debrisNeed > 0 && debris >= debrisNeed;

/** What brings an entry forward, weightiest first. */
const PRECEDENCE: readonly ((entry: CollectEntry) => boolean | number)[] = [
  ({ selected }) => selected,
  isReadyToUnlock,
  ({ config }) => config.unlock,
  ({ config }) => !config.unlock && config.debris > 0,
  ({ config }) => config.rewardBg,
];

const byPrecedence = (one: CollectEntry, other: CollectEntry) =>
  PRECEDENCE.map((weigh) => Number(weigh(other)) - Number(weigh(one))).find(Boolean) ?? 0;

export function entriesOf(type: CollectType, record: HonorListData, wornId: number): CollectEntry[] {
  const entries = listedIdsOf(type).map((propId) => {
    const { rewardBg = 0, fragments: debrisNeed = 0 } = itemRow(propId);
    const unlock = isOwned(record, propId);
    const config = { propId, rewardBg, debris: fragmentsHeld(record, propId), debrisNeed, unlock };
    return { config, selected: propId === wornId };
  });
  return entries.sort(byPrecedence);
}
