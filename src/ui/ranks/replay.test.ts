/*
 * Checks the ladder's arithmetic by itself and then the replay that draws it. `emblem` builds the
 * nodes the logic needs, `danAni` is left running while `run` passes the time, and `shown` reads
 * back what a player would see. The last test ends a replay during its first pause, by way of the
 * logic or of its owner's node.
 */
import { beforeEach, expect, test } from 'vitest';
import { director, Label, Node, Sprite } from '@/engine';
import { ResCtrl } from '../res/ResCtrl';
import { run, startUi } from '../testing/startUi';
import { climbed, fallen, positionOf, rankOf } from './ladder';
import { RankMatchSettleLogic } from './RankMatchSettleLogic';

type State = [number, number, number];

beforeEach(() => startUi());

function emblem() {
  const root = new Node('result');
  director.scene.addChild(root);
  const part = (name: string, parent = root) => {
    const node = new Node(name);
    parent.addChild(node);
    return node;
  };
  const [holder, caps, light] = [part('capIcon'), part('caps'), part('light')];
  // The cap must be in its holder before `init`, which copies the holder five times and looks for
  // the child in each copy.
  part('Cap', holder);
  const [label, sprite] = [part('danTxt').addComponent(Label), part('danSpr').addComponent(Sprite)];
  const logic = new RankMatchSettleLogic();
  // The second call must be ignored. Otherwise the row would hold ten places, which the arch test
  // would notice.
  for (const _twice of [1, 2]) logic.init(root, part('cap1'), part('slots'), holder, caps, label, sprite, light);

  /** The dan of the picture, the number, and the caps that can be seen. */
  async function shown() {
    // Loaded in dan order, so the index of the sprite's picture plus one is the dan, and 0 means
    // it shows none of them.
    const pictures = await Promise.all(
      [1, 2, 3, 4, 5, 6].map((dan) => ResCtrl.Ins.getRankMatchSpriteAsync(`rm-dan-${dan}`)),
    );
    // In Legend the whole row is inactive while its caps may still be active themselves, hence the
    // check through the hierarchy. A faded cap counts as gone.
    const seen = caps.children
      .map((place) => place.child('Cap'))
      .filter((cap) => cap?.activeInHierarchy && cap.opacity);
    return [pictures.indexOf(sprite.spriteFrame) + 1, Number(label.string), seen.length];
  }
  return { logic, root, caps, shown };
}

// Legend's base is position 125, so climbing to 130 covers five of its points. The way down takes
// one step more than there is room for, which must stay at 0.
test('every step moves the ladder position by one, from the foot to Legend and back', () => {
  let rank = rankOf();
  for (let position = 1; position <= 130; position++) {
    rank = climbed(rank);
    expect([positionOf(rank), rank.currentPoints > 0]).toEqual([position, true]);
  }
  for (let position = 129; position >= -1; position--) {
    rank = fallen(rank);
    expect(positionOf(rank)).toBe(Math.max(position, 0));
  }
});

// Each row gives the start, the target, the points between and the picture at the end. From [2, 3,
// 4] to [2, 2, 1] is 39 to 41, so two steps. Legend's end reads [6, 3, 0] because its points are
// the number and no caps show.
test.each<[string, State, State, number, State]>([
  ['two drawings of one position', [3, 3, 5], [3, 2, 0], 0, [3, 3, 5]],
  ['a win that ends on a full row', [2, 3, 3], [2, 2, 0], 2, [2, 3, 5]],
  ['into the next sub-rank', [2, 3, 4], [2, 2, 1], 2, [2, 2, 1]],
  ['into Legend and on', [5, 1, 4], [6, 0, 3], 4, [6, 3, 0]],
  ['out of Legend', [6, 0, 3], [5, 1, 4], 4, [5, 1, 4]],
  ['onto the full row below Legend', [6, 0, 1], [6, 0, 0], 1, [5, 1, 5]],
  ['down from Legend without a point', [6, 0, 0], [5, 1, 3], 2, [5, 1, 3]],
  ['down a dan', [3, 5, 0], [2, 1, 4], 1, [2, 1, 4]],
  ['a first match', [0, 0, 0], [1, 5, 1], 1, [1, 5, 1]],
])('replays %s', async (_, from, to, points, end) => {
  const { logic, shown } = emblem();
  expect([logic.calTotalPoint(...from, ...to), logic.calTotalPoint(...to, ...from)]).toEqual([points, points]);
  void logic.danAni(...from, ...to);
  // Two seconds of pause and half a second per point, plus one second for the last glow, cap and
  // number to settle.
  await run(3 + points / 2);
  expect(await shown()).toEqual(end);
});

test.each(['logic', 'root'] as const)(
  'five places stand on an arch, and nothing moves once the %s is gone',
  async (gone) => {
    const screen = emblem();
    expect(screen.caps.children.map(({ y }) => y)).toEqual([-60, -30, 0, -30, -60]);
    void screen.logic.danAni(1, 1, 4, 2, 5, 3);
    // Still inside the pause of two seconds, so the start is on show and no step has been taken.
    await run(1.9);
    expect(await screen.shown()).toEqual([1, 1, 4]);
    // The first step, from position 24 to 25, would switch on this fifth cap, so its staying
    // inactive proves that the replay stopped.
    const lastCap = screen.caps.children[4]?.child('Cap');
    screen[gone].destroy();
    await run(3);
    expect(lastCap?.active).toBe(false);
  },
);
