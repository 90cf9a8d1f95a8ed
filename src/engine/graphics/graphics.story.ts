/*
 * Lays out two gallery pages, one of sprite settings and one of masks, shapes and a camera
 * picture. Small helpers turn settings into blueprints, and `specimens` sets these in a captioned
 * grid. The sprite page is complete as a blueprint and is merely shown. The mask page needs more
 * work once its nodes exist: the drawn shapes are added first, and only then does the camera take
 * its picture, which would otherwise lack them.
 */
import type { Stories } from '@tools/gallery/story';
import { COLORS, group, type KitPicture, kitPicture, label, slab, TONES, well } from '@/ui/kit';
import { SpriteFrame } from '../assets/kinds';
import { type Blueprint, type NodeProps, node, type Settings, use } from '../blueprint';
import { Camera, RenderTexture } from './Camera';
import { Graphics } from './Graphics';
import { Mask } from './Mask';
import { EFFECTS, Material } from './Material';
import { Sprite } from './Sprite';

const SIDE = 150;

/** Three to a row, each under its caption. */
const specimens = (shown: Record<string, Blueprint>) =>
  group(
    'Specimens',
    {},
    ...Object.entries(shown).map(([caption, specimen], index) =>
      well(
        caption,
        { w: 208, h: 256, x: ((index % 3) - 1) * 232, y: 420 - Math.floor(index / 3) * 280 },
        group('Specimen', { y: 22 }, specimen),
        label('Caption', { string: caption, w: 190, y: -96, color: COLORS.mist }),
      ),
    ),
  );

/**
 * The node has a size from the start, so a loaded picture does not resize it unless `fit` is
 * "natural". Both `settings` and `props` override the defaults, except that `with` comes last and
 * cannot be replaced through `props`.
 */
const sprite = (picture: KitPicture, settings: Settings<Sprite> = {}, props: NodeProps = {}) =>
  node('Sprite', { w: SIDE, h: SIDE, ...props, with: [use(Sprite, { picture: kitPicture(picture), ...settings })] });

/**
 * Twelve entries fill four rows, with y running from 420 down to -420.
 */
const sprites = specimens({
  Plain: sprite('empty'),
  Sliced: sprite('slab-green', {}, { w: 180, h: 100 }),
  Tiled: sprite('coin', { fit: 'tile' }, { w: 160, h: 128 }),
  Bar: sprite('bar-yellow', { fill: 'horizontal', fillRange: 0.7 }, { w: 180, h: 28 }),
  Rising: sprite('empty', { fill: 'vertical', fillRange: 0.6 }),
  Radial: sprite('ring', { fill: 'radial', fillStart: 0.25, fillRange: -0.7, color: TONES.green.light }),
  Grey: sprite('empty', { grey: true }),
  Tinted: sprite('sparkle', { color: TONES.pink.light }, { w: 96, h: 96, angle: 20 }),
  Additive: group('Glow', {}, sprite('empty'), sprite('halo', { blend: 'add', color: COLORS.gold })),
  Round: sprite('night', { fit: 'cover', round: true }),
  Faded: sprite('empty', {}, { opacity: 110, scale_x: -1 }),
  Blurred: sprite('empty', { material: new Material(EFFECTS.glass) }),
});

/**
 * At 190 a side the card is larger than the masks around it, so that there is something to cut
 * off.
 */
const card = () => slab('Card', { tone: 'orange', w: 190, h: 190 }, sprite('empty'));
const masked = (settings: Settings<Mask>, props: NodeProps = {}, inner: Blueprint = card()) =>
  node('Mask', { w: 130, h: 130, ...props, with: [use(Mask, settings)] }, inner);

/**
 * In "Nested" the outer box is 130 by 90 and the ellipse inside it 130 by 130, so the box cuts the
 * ellipse at top and bottom.
 */
const masks = specimens({
  Box: masked({}),
  Rounded: masked({ radius: 36 }),
  Ellipse: masked({ shape: 'ellipse' }, { w: 170 }),
  Turned: masked({ radius: 16 }, { angle: 15 }),
  Nested: masked({}, { h: 90 }, masked({ shape: 'ellipse' })),
  Inverted: masked({ shape: 'ellipse', inverted: true }, { w: 90, h: 90 }),
  Drawn: masked({ shape: 'drawn' }),
  Holes: masked({ shape: 'drawn', inverted: true }),
  Shapes: node('Shapes', { with: [use(Graphics, { fillColor: TONES.blue.base, lineWidth: 6 })] }),
  'Grey tree': group('Tree', { grey: true }, card(), label('Price', { string: '500', size: 48, font: 'ludoyellow' })),
  Camera: node('Monitor', { w: 180, h: 180, with: [use(Sprite)] }),
});

export default {
  sprites: (stage) => stage.show(sprites),

  async masks(stage) {
    const root = stage.show(masks);
    // Drawn shapes are no blueprint setting, so they can be added only to live nodes. The names
    // must match the captions above: through the optional calls, a name that is not found is
    // skipped without an error.
    for (const name of ['Drawn', 'Holes']) {
      root
        .child(name)
        ?.getComponentInChildren(Mask)
        ?.graphics.roundRect(-70, -60, 100, 70, 16)
        .circle(25, 20, 45)
        .fill();
    }
    // Reading `graphics` above gave the two drawn masks a Graphics each, so "Shapes" is picked as
    // the last one. A specimen with a Graphics placed after it would get this drawing instead.
    root
      .getComponentsInChildren(Graphics)
      .at(-1)
      ?.circle(0, 10, 56)
      .fill()
      .stroke()
      .moveTo(-26, 8)
      .lineTo(-6, -12)
      .lineTo(28, 30)
      .stroke();

    await stage.wait(0.2);
    const targetTexture = new RenderTexture(180, 180);
    // The camera stays disabled and renders once by hand, so the monitor shows a still of this
    // moment.
    const camera = root.addComponent(Camera, { targetTexture, subject: root, orthoHeight: 560, enabled: false });
    camera.render();
    const screen = root.search('Monitor')?.getComponent(Sprite);
    // Set only after the render, so the monitor is still empty in its own picture.
    if (screen) screen.spriteFrame = new SpriteFrame(targetTexture);
  },
} satisfies Stories;
