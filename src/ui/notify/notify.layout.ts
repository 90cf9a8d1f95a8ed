/*
 * Builds the prefabs for toasts, for the spinner and for a bare dimming sheet. The spinner's nodes
 * and its `LoadingIndicator` are declared once and shared: `waitLayout` adds a veil behind them,
 * `openingLayout` does not.
 */
import { Label, link, node, prefab, Sprite, use, Widget } from '@/engine';
import { COLORS, TONES } from '../kit/palette';
import { kitPicture } from '../kit/pictures';
import { veil } from '../layers/mask.layout';
import { LoadingIndicator } from './LoadingIndicator';
import { Notify } from './Notify';

const plate = use(Sprite, { picture: kitPicture('plate-32'), color: COLORS.well, alpha: 0.94 });

/**
 * `Notify` sits on the inner node, whose scale and opacity it animates. Its link to the outer
 * `item` lets it shrink the whole toast to the screen's width without the two scales overwriting
 * each other.
 */
export const toastLayout = node(
  'item',
  {},
  node(
    'prompt',
    { with: [plate, use(Notify, { item: link('item'), lab_content: link('lab_content', Label) })] },
    node('Rim', {
      with: [
        use(Sprite, { picture: kitPicture('rim-32'), color: TONES.violet.light }),
        use(Widget, { top: 0, right: 0, bottom: 0, left: 0 }),
      ],
    }),
    node('lab_content', { with: [use(Label, { fontSize: 28 })] }),
  ),
);

export const notifyLayout = prefab('notify', { y: 160 }, toastLayout);

const spinner = [
  node('Plate', { w: 150, h: 150, with: [plate] }),
  node('loading', { w: 88, h: 88, with: [use(Sprite, { picture: kitPicture('spinner') })] }),
] as const;
const turning = use(LoadingIndicator, { loading: link('loading') });

export const waitLayout = prefab('wait', { with: [...veil(0.35), turning] }, ...spinner);

/** Blocks nothing: the player may think better of it. */
export const openingLayout = prefab('opening', { with: [turning] }, ...spinner);

export const opacityMaskLayout = prefab('opacityMask', { with: veil(0.45) });
