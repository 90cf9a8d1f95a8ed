import { ToggleContainer } from '@/engine';
import type { GoodsType } from '@/model/EnumLocator';
import {
  dialogPanel,
  dimmer,
  FULL_SCREEN,
  group,
  headingY,
  kitPicture,
  label,
  part,
  picture,
  prefab,
  scrollArea,
  slab,
  type Tone,
  tapArea,
  toggleable,
  use,
} from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';

const SHEET = { w: 696, h: 668, bottom: 14 };
const TAB = { w: 264, h: 84 };
const PACKS_HEIGHT = 580;

/** A currency's tab: grey until it is chosen. */
function currencyTab<Name extends string>(name: Name, x: number, tone: Tone, icon: 'coin' | 'diamond', text: string) {
  const face = (faceName: string, faceTone: Tone) =>
    slab(
      faceName,
      { ...TAB, tone: faceTone },
      picture('Icon', { src: kitPicture(icon), x: -88, y: 4, size: 52 }),
      label('Caption', { text, x: 28, y: 4, w: 168, size: 34, outline: faceTone }),
    );
  return part<Name>(name, { ...TAB, x }, toggleable({}, 2), [face('Off', 'slate'), face('On', tone)]);
}

const layout = prefab(
  'ShopQuickPage',
  FULL_SCREEN,
  dimmer('Dimmer', 0.8),
  tapArea('bgBtn', { pin: 'fill', zoomScale: 1, feedback: 'none' }),
  group('levelGift', { h: PACKS_HEIGHT, pin: { bottom: SHEET.bottom + SHEET.h + 36 } }),
  dialogPanel(
    'panel',
    { w: SHEET.w, h: SHEET.h, pin: { bottom: SHEET.bottom }, close: 'closeBtn' },
    scrollArea('scrollView', { y: -19, w: 652, h: 556, padding: 8, columns: 3, content: 'content' }),
    group(
      'Tabs',
      { y: headingY(SHEET.h), with: [use(ToggleContainer, { allowSwitchOff: true })] },
      currencyTab('goldToggle', -138, 'orange', 'coin', 'word_gold'),
      currencyTab('diamondToggle', 138, 'blue', 'diamond', 'word_diamond'),
    ),
  ),
);

export class RelatedShopQuickPage extends bindingOf(layout)<GoodsType> {}
