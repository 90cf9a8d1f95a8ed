/*
 * Describes the guide's node tree: a dimmed backdrop and a panel with a promotion area above a
 * scrolling list. Both areas start with a spinner, and the promotion pictures start hidden until
 * GoldGetReflex picks one.
 */
import { BlockInput, Sprite } from '@/engine';
import { BlurComponent } from '../effects/BlurComponent';
import {
  COLORS,
  dialogPanel,
  fullScreen,
  group,
  kitPicture,
  link,
  picture,
  plate,
  scrollArea,
  spinner,
  use,
} from '../kit';
import { bindingOf } from '../view/bindingOf';

const TIP = { w: 584, h: 200 };
/** Large enough to cover the screen even while the pop effect has the whole guide at a tenth of its size. */
const BACKDROP_SCALE = 10;

/**
 * The sprite serves as its own mask. With no target sprite and enableBlur left off, BlurComponent
 * only dims and never asks for a captured frame.
 */
const backdrop = picture('Backdrop', {
  src: kitPicture('plate-0'),
  fit: 'stretch',
  color: COLORS.shade,
  scale: BACKDROP_SCALE,
  with: [use(BlurComponent, { maskSprite: link('Backdrop', Sprite) }), use(BlockInput)],
});

/**
 * The list starts at 292, which is 16 below the tip area (76 + 200), and at the panel's height of
 * 900 it gets 900 - 292 - 42 = 566.
 */
const layout = fullScreen(
  'GoldGet',
  backdrop,
  dialogPanel(
    'panel',
    { y: -10, h: 900, caption: 'titleTxt', close: 'closeBtn' },
    plate(
      'tipBgNd',
      { ...TIP, pin: { top: 76 } },
      spinner('waiting2Mc', { size: 64, color: COLORS.softInk }),
      picture('tipBg1', { ...TIP, src: 'ui/gui/goldGet/diamond-get-bg', active: false }),
      picture('tipBg2', { ...TIP, src: 'ui/gui/goldGet/gold-get-bg', active: false }),
    ),
    group(
      'list',
      { w: TIP.w, pin: { top: 292, bottom: 42 } },
      scrollArea('ScrollView', { w: TIP.w, h: 566, pin: 'fill', content: 'content' }),
      spinner('waitingMc', { size: 72, color: COLORS.softInk }),
    ),
  ),
);

export class RelatedGoldGet extends bindingOf(layout)<number | undefined> {}
