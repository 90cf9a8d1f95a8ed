/*
 * Checks that ownable skins have their art, and that loose skeleton files are joined only when
 * they match. The first test derives the expected paths from the props table and the basic board's
 * own parts, then looks each up in ExtensionCtrl.
 */
import { beforeEach, expect, it } from 'vitest';
import { assets, JsonAsset, TextAsset, Texture } from '@/engine';
import { CollectType } from '@/model/EnumLocator';
import { PROPS } from '@/model/tables/shipped';
import { ExtensionCtrl } from '@/ui/res/ExtensionCtrl';
import { startUi } from '@/ui/testing/startUi';
import { skeletonFromFiles } from './remoteSkeleton';

const BASIC_PARTS = 'ui/gui/common/texture/chessboard/sp104000/';

/**
 * Default items are left out, so no remote art is demanded for them.
 */
const idsOf = (type: CollectType) =>
  Object.entries(PROPS).flatMap(([id, row]) => (row?.propType === type && !row.default ? [id] : []));

beforeEach(() => startUi());

it('has art for every die, piece and board that can be owned', () => {
  const res = assets.bundle('res');
  // Cutting the prefix off leaves names such as "board", which the other boards must have under
  // their own id.
  const parts = res.paths.filter((path) => path.startsWith(BASIC_PARTS)).map((path) => path.slice(BASIC_PARTS.length));
  const remote = [
    ...idsOf(CollectType.Dice).flatMap((id) => [`dice/dice-${id}`, `dice-super/dice-super-${id}`]),
    ...idsOf(CollectType.Token).map((id) => `piece/piece-${id}`),
    ...idsOf(CollectType.Board).flatMap((id) => parts.map((part) => `chessboard/sp${id}/${part}`)),
  ];
  // Without this, an empty list of parts would let the board check pass having compared nothing.
  expect(parts).toContain('board');
  expect(remote.filter((path) => !ExtensionCtrl.has(path))).toEqual([]);
});

it('builds a skeleton from loose files only when they fit together', () => {
  const rig = new JsonAsset({ parts: [{ name: 'cat', picture: 'body' }], skins: {}, animations: {} });
  const build = (atlas: string) => skeletonFromFiles(new Texture(64, 64), new TextAsset(atlas), rig);
  expect(build('cat-a_1.png\nbody 2 4 30 20')?.rig.parts[0]?.picture?.region).toEqual({
    x: 2,
    y: 4,
    width: 30,
    height: 20,
  });
  // The rig's cat needs "body" but the atlas offers only "tail", so the result is null instead of
  // a thrown error.
  expect(build('cat-a_1.png\ntail 0 0 1 1')).toBeNull();
});
