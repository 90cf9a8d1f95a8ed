/*
 * Loads the art of each kind through the catalog and compares the addresses that come back. The
 * keys come from the shipped tables where those name them, and otherwise from fixed ranges and
 * lists. An asset that is absent, a fallback or the same as an earlier one of its kind fails the
 * test.
 */
import { beforeAll, expect, it } from 'vitest';
import type { Asset } from '@/engine';
import { CollectType } from '@/model/EnumLocator';
import { ENTRANCES, PROPS } from '@/model/tables/shipped';
import { RewardType } from '../rewards/RewardType';
import { startUi } from '../testing/startUi';
import { ResCtrl } from './ResCtrl';

const catalog = ResCtrl.Ins;
const { Gold, Diamond, Exp } = RewardType;
const props = Object.values(PROPS);
const entrances = Object.values(ENTRANCES);

/**
 * Both ends are included, so 1 to 6 gives six numbers.
 */
const range = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, index) => from + index);
/**
 * Many props share a value, and loading it twice would look like two keys with the same art.
 * Undefined values are dropped, but a 0 is kept, which is why the chests turn theirs into
 * undefined first.
 */
const distinct = (values: (number | undefined)[]) => [...new Set(values.flatMap((value) => value ?? []))];
const idsOf = (type: CollectType) => Object.keys(PROPS).filter((id) => PROPS[id]?.propType === type);
/**
 * Returns a function because the table below is built before `beforeAll` has started the UI. The
 * loaders are called detached from the catalog, so they must not rely on `this` being passed, and
 * with the key alone, so that `map`'s index does not arrive as a second argument.
 */
const all =
  <Key>(keys: Key[], load: (key: Key) => Promise<Asset | null>) =>
  () =>
    Promise.all(keys.map((key) => load(key)));

// Once is enough, as the tests load assets and open no screens.
beforeAll(() => startUi());

it.each(
  Object.entries({
    item: all(Object.keys(PROPS), catalog.getPropsIconAsync),
    portrait: all(idsOf(CollectType.Avatar), catalog.getAvatarPortraitAsync),
    die: all(idsOf(CollectType.Dice), catalog.getDiceSpineAsync),
    'die’s effect': all(idsOf(CollectType.Dice), catalog.getDiceEffectSpineAsync),
    piece: all(idsOf(CollectType.Token), catalog.getPieceSpineAsync),
    board: all(idsOf(CollectType.Board), (id) => catalog.getChessboardSkinAsync('board', id)),
    'reward card': all(distinct([5, ...props.map(({ rewardBg }) => rewardBg)]), catalog.getRewardBgAsync),
    'fragment badge': all(distinct(props.map(({ quality }) => quality)), (quality) =>
      catalog.getRankMatchChestSpriteFrameAsync(`rm-skin-${quality}`),
    ),
    chest: all(distinct([...range(1, 6), ...entrances.map(({ chestDrop }) => chestDrop || undefined)]), (grade) =>
      catalog.getPropsIconByNameAsync(`icon-prop-chest-${grade}`),
    ),
    'event card': all(distinct(entrances.flatMap(({ event }) => event)), (id) => catalog.getRoundEventCard.load(id)),
    currency: all([Gold, Diamond, Exp], catalog.getAssetsIconAsync),
    'heap of gold': all(range(0, 7), (tier) => catalog.getGoodsAssetsFlagAsync(Gold, tier)),
    'heap of diamonds': all(range(0, 7), (tier) => catalog.getGoodsAssetsFlagAsync(Diamond, tier)),
    'die face': all(range(1, 6), catalog.getDiceNumIndexAsync),
    place: all(range(1, 4), (place) => catalog.getRoomViewSpriteAsync(`rank-${place}`)),
    rank: all(range(1, 6), (rank) => catalog.getRankMatchSpriteAsync(`rm-dan-${rank}`)),
    gift: all(range(100001, 100008), catalog.getGiftIconAsync),
    'gift’s flight': all(range(100001, 100008), catalog.getGiftDataAsync),
    flag: all(['sa', 'IN', 'pk', 'id', 'bd', 'es', 'fr', 'us'], catalog.getCountryFlagAsync),
  }),
)('every %s has art of its own, and no fallback', async (_, loadAll) => {
  // The order of the keys is kept, so an address can be traced to its key. A null asset becomes a
  // word that the filter below catches.
  const addresses = (await loadAll()).map((asset) => asset?.address ?? 'nothing');
  // With fewer than two addresses, the search for duplicates would prove nothing.
  expect(addresses.length).toBeGreaterThan(1);
  // Keeps the offenders, so a failure prints them. With addresses a, b, a, the third is first
  // found at 0, which is below its own index 2, and is reported.
  expect(
    addresses.filter((address, at) => /nothing|icon_upload/.test(address) || addresses.indexOf(address) < at),
  ).toEqual([]);
});
