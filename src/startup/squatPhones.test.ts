/*
 * Puts the layouts of screens and hall pages on a stage of unusual proportions, and collects the
 * paths of grounds that leave a strip uncovered at the left or right. An empty list passes.
 */
import { expect, it, onTestFinished } from 'vitest';
import { assets, DESIGN_SIZE, instantiate, type Node, Prefab, Sprite, screen } from '@/engine';
import { step } from '@/engine/testing/stage';
import { ALL_SCREENS } from '@/model/UIID';
import { PAGE_ADDRESSES } from '@/ui/hall/hallPages';
import { UIConfigData } from '@/ui/UIConfigData';
import { startBareClient } from './testing/bareClient';

const isGround = ({ w, graphic }: Node) =>
  w >= DESIGN_SIZE.width && graphic instanceof Sprite && ['stretch', 'cover'].includes(graphic.fit);

/**
 * With a screen 800 wide, a ground from 20 to 780 stops short, while one from -10 to 810 does not.
 */
const stopsShort = ({ worldBounds: { x, width } }: Node) => x > 0 || x + width < screen.size.width;

it('shows every ground and bar from edge to edge, also where the screen is wider than the design', async () => {
  // Registered before the resize, so the size is restored even if the test fails.
  onTestFinished(() => screen.resize(DESIGN_SIZE));
  screen.resize({ width: 400, height: 640 });
  const stage = await startBareClient('en');
  const bundle = assets.bundle('res');
  const addresses = [...ALL_SCREENS.map((id) => UIConfigData[id].prefab), ...Object.values(PAGE_ADDRESSES)];
  const layouts = await Promise.all(addresses.filter((it) => bundle.has(it)).map((it) => bundle.load(it, Prefab)));
  const short = layouts.flatMap(({ blueprint }) => {
    const root = instantiate(blueprint);
    // Hidden nodes are switched on too, so that their grounds are laid out and measured.
    for (const node of root.walk()) node.active = true;
    stage.addChild(root);
    // Bounds are read only after this frame.
    step();
    const grounds = root.walk().filter(isGround);
    const paths = grounds.filter(stopsShort).map(({ path }) => path);
    root.destroy();
    return paths;
  });
  expect(short).toEqual([]);
});
