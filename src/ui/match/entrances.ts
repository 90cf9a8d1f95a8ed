/** Which public tables a choice of mode offers, which of them suits a balance, and whom each admits. */

import { Utils } from '@/framework/utils/Utils';
import { Apps } from '@/model/Apps';
import { GameMatchingMode, GameMatchingType, Money, TypePerson } from '@/model/EnumLocator';
import { Monetary } from '@/model/Monetary';
import { type EntranceTier, Exceptionals } from '@/model/tables/Exceptionals';
import { entranceOf, TableQueriesShowings } from '@/model/tables/TableQueriesShowings';
import { TableUtils } from '@/model/tables/TableUtils';

const { CLASSIC, QUICK, MAGIC, GOLD_RUSH } = GameMatchingMode;
const { P2, P4 } = TypePerson;

export interface ModeChoice {
  type: GameMatchingType;
  mode: GameMatchingMode;
  /** Classic may be opened without one; it then lists the tables for two and suggests none. */
  person?: TypePerson;
}

/** Cheapest first. */
export function getIdList({ type, mode, person }: ModeChoice): number[] {
  const common = [{ visibility: 1 }, { Open: 1 }, { gameType: type }, { entranceNum: person === P4 ? P4 : P2 }];
  const matching = (...own: object[]) =>
    TableUtils.Query.keysResults(TableQueriesShowings.TableName, [...common, ...own]).map(Number);
  if (type === GameMatchingType.Ordinary) return matching({ gameMode: mode }, { entranceFeeType: Money.Gold });
  return type === GameMatchingType.GoldRush ? matching({ gameMode: GOLD_RUSH }) : [];
}

type TierOf = (coins: number) => EntranceTier;

const TIER_FUNCTIONS: { [Mode in GameMatchingMode]?: Record<TypePerson, TierOf> } = {
  [CLASSIC]: { [P2]: Exceptionals.getClassicP2EntranceId, [P4]: Exceptionals.getClassicP4EntranceId },
  [QUICK]: { [P2]: Exceptionals.getBlitzP2SuggestEntranceId, [P4]: Exceptionals.getBlitzP4EntranceId },
  [MAGIC]: { [P2]: Exceptionals.getMagicP2SuggestEntranceId, [P4]: Exceptionals.getMagicP2SuggestEntranceId },
  [GOLD_RUSH]: { [P2]: Exceptionals.getBleedP2EntranceId, [P4]: Exceptionals.getBleedEntranceId },
};

/** The tier for a balance or, where that table would turn so much gold away, the next one up that takes it. */
export function getEntranceId(choice: ModeChoice, coins: number): number | undefined {
  const tier = choice.person && TIER_FUNCTIONS[choice.mode]?.[choice.person](coins).entranceId;
  if (!tier) return undefined;
  const takes = (id: number) => id >= tier && admission(entranceOf(id), coins) !== 'too-rich';
  return getIdList(choice).find(takes) ?? tier;
}

/** The balances that a table admits, both ends included. */
export interface Band {
  lower: number;
  upper?: number;
}

export function bandOf([lower = 0, upper = -1]: readonly number[] = []): Band {
  return upper < 0 ? { lower } : { lower, upper };
}

export function admission({ limitFee, entranceFee = 0 }: TableQueriesShowings, coins = Monetary.Ins.coin) {
  const { lower, upper } = bandOf(limitFee);
  if (coins < Math.max(lower, entranceFee)) return 'too-poor';
  return upper !== undefined && coins > upper ? 'too-rich' : 'admitted';
}

/** A table without a fee takes a ticket. */
function admitsAtOnce(table: TableQueriesShowings): boolean {
  const { entranceFee, matchingCoupon = 0 } = table;
  const isPaid = entranceFee !== undefined || Number(Apps.httpProxy.props?.[matchingCoupon]?.propNum) > 0;
  return isPaid && admission(table) === 'admitted';
}

/** Where the player may go on: at the wanted table, or else at the next cheaper one of its kind, or the next dearer. */
export function openTable(wanted: TableQueriesShowings): TableQueriesShowings | undefined {
  const { gameType: type = 0, gameMode: mode = 0, entranceNum: person } = wanted;
  const open = getIdList({ type, mode, person }).map(entranceOf).filter(admitsAtOnce);
  return open.findLast(({ id }) => id <= wanted.id) ?? open[0];
}

export function bandText({ lower, upper }: Band): string {
  const { indent } = Utils.Tool;
  return upper === undefined ? `${indent(lower)}+` : `${indent(lower)}-${indent(upper)}`;
}
