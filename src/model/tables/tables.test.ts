/*
 * Checks the shipped rows against one another, then the readers, queries and balance tiers. The
 * row checks walk the shipped tables directly, while readers and queries go through `tableOf`,
 * which prefers a loaded table. The last test loads tables that have no shipped fallback.
 */
import '@/engine/testing/stage';
import { expect, test } from 'vitest';
import { JsonUtil } from '@/framework/config/JsonUtil';
import { Exceptionals } from './Exceptionals';
import { ENTRANCES, PRODUCTS, PROPS } from './shipped';
import { TableQueriesShowings } from './TableQueriesShowings';
import { TableUtils } from './TableUtils';
import { TableLanguage, TablePromptWindow, TableRoleJob, TableRoleLevelUp } from './templateTables';

const { Query } = TableUtils;

test('the tables refer only to rows that exist', () => {
  for (const row of Object.values(ENTRANCES)) {
    expect(row.expAward).toHaveLength(row.entranceNum);
    // Also holds when a row has neither list, since both lengths are then undefined.
    expect(row.eventWeight?.length).toBe(row.event?.length);
    for (const id of row.recommendedItems ?? []) expect(PRODUCTS).toHaveProperty([id]);
    for (const id of [row.skin, row.matchingCoupon]) if (id) expect(PROPS).toHaveProperty([id]);
  }
  for (const item of Object.values(PROPS).filter(({ fragments }) => fragments)) {
    // A missing fragment row gives undefined here, which fails the comparison too.
    expect(PROPS[item.subId]?.propType).toBe(item.propType + 400);
  }
});

test('a table pays its winner more than the stake, and nearly all that its players have staked', () => {
  for (const { entranceFee = 0, entranceNum, winAwardList: [first = 0, ...others] = [] } of Object.values(ENTRANCES)) {
    if (first === 0) continue;
    // A fee of 500, two players and awards of 950 and 0 give 950 / 1000 = 0.95.
    const share = others.reduce((sum, award) => sum + award, first) / (entranceFee * entranceNum);
    expect([first > entranceFee, share >= 0.9, share <= 1]).toEqual([true, true, true]);
  }
});

test('a reader takes a number or text, and reads nothing for an unknown id', () => {
  const reader = new TableQueriesShowings();
  expect(reader.init('10006')).toMatchObject({ id: 10006, entranceFee: 500, winAwardList: [950, 0] });
  // The same reader held a fee of 500 a line earlier, so this also proves that `hold` removes the
  // old row's fields.
  expect(reader.init(61000).entranceFee).toBeUndefined();
  for (const id of [1, 'constructor']) expect(reader.init(id).data ?? reader.gameMode).toBeUndefined();
});

test('queries compare strictly and answer in id order', () => {
  // One field to each object, because `keysMatch` looks only at a condition's first field.
  const blitz = [{ visibility: 1 }, { gameMode: 2 }, { gameType: 0 }, { entranceNum: 2 }];
  expect(Query.keysResults('QueriesShowings', blitz)).toEqual(['10001', '10002', '10003', '10004', '10005']);
  expect(Query.keysResult('PropsList', [{ subId: 107003 }])).toBe('103006');
  expect(Query.keysResult('QueriesShowings', [{ gameMode: '2' }])).toBe(false);
  expect(Query.keysResultsSingle('ShopList', [{ product: 'none' }])).toBeNull();
});

// For a list field, each inner list must be wholly contained in the row's list, so an empty outer
// list passes and a flat one fails. An absent field fails even when undefined is expected.
test.each([
  [{ list: [[1, 2]] }, true],
  [{ list: [] }, true],
  [{ list: [[1, 4]] }, false],
  [{ list: [1, 2] }, false],
  [{ list: 1 }, false],
  [{ one: [4, 5] }, true],
  [{ one: 5, list: 'only the first field counts' }, true],
  [{ absent: undefined }, false],
])('the condition %j is %s', (condition, expected) => {
  const row: { list: number[]; one: number; absent?: number } = { list: [1, 2, 3], one: 5 };
  expect(Query.keysMatch(row, [condition])).toBe(expected);
});

// The first two cases sit on either side of a ceiling; the last two lie above all of theirs.
test.each([
  ['getBlitzP2SuggestEntranceId', 3500, 10001, 500],
  ['getBlitzP2SuggestEntranceId', 3501, 10002, 2500],
  ['getBlitzP4EntranceId', -1, 11001, 500],
  ['getClassicP2EntranceId', 200_001, 10010, 100_000],
  ['getBleedEntranceId', 3_000_000, 61003, 5000],
  ['getBleedP2EntranceId', 3_000_000, 62004, 10_000],
] as const)('%s(%i) leads to %i', (tiers, coins, entranceId, entranceFee) => {
  expect(Exceptionals[tiers](coins)).toEqual({ entranceId, entranceFee });
});

test('the template tables are read by their readers, the prompts three ids deep', async () => {
  // Without loading, `tableOf` would give an empty table for these four names.
  for (const name of ['Language', 'PromptWindow', 'RoleJob', 'RoleLevelUp']) await JsonUtil.loadAsync(name);
  // The second prompt's path leads to no row, so its title is undefined rather than an error.
  expect([
    new TableLanguage().init('role_attack').en,
    new TablePromptWindow().init(1, 1, 1).title,
    new TablePromptWindow().init(1, 2, 1).title,
    new TableRoleJob().init(2).armsName,
    new TableRoleLevelUp().init(3).needexp,
  ]).toEqual(['Attack', 'Notice', undefined, 'Archer', 300]);
});
