/** The three ways to shorten a chest's wait. */
import { hallPicture } from '@/ui/hall/hallArt';
import {
  button,
  COLORS,
  column,
  dialogPanel,
  dimmer,
  glyph,
  group,
  kitPicture,
  label,
  picture,
  rays,
  TONES,
  tapArea,
} from '@/ui/kit';
import { rankedPicture } from '../look/rankedArt';

/**
 * The common shape of the three buttons. The diamond button takes it as it is, and the other two
 * add a tone.
 */
const WAY = { w: 520, h: 104, turns: 'children' } as const;
/**
 * Spread before a picture's own values, because the later key wins: the halo gets size 150 instead
 * of 68, and the crown y 16 instead of 4.
 */
const ICON = { x: -200, y: 4, size: 68 };
/**
 * The diamond button moves its words to x 86 and narrows them to 300, so they start at -64. Its
 * price, 88 wide around -120, ends at -76. With the usual x 26 and width 360 the words would start
 * at -154 and run over it.
 */
const words = (outline: 'blue' | 'green' | 'yellow') => ({ x: 26, y: 4, w: 360, size: 36, outline });

/**
 * Starts hidden, and the chest views show it by setting speedUp active. The tap area that fills
 * the screen comes before the panel, so the panel lies over it. The views reach these nodes by
 * name, as with speedUp, speedUpBg and forceNowBtn, so a rename has to be made there too.
 */
export const speedUp = () =>
  group(
    'speedUp',
    { pin: 'fill', active: false },
    dimmer(),
    tapArea('speedUpBgBtn', { pin: 'fill', zoomScale: 1, feedback: 'none' }),
    dialogPanel(
      'speedUpBg',
      { h: 780, title: 'translate_150', close: 'speedCloseBtn' },
      rays('Rays', { y: 170, size: 330, color: TONES.yellow.base, alpha: 0.6 }),
      picture('Hourglass', { src: rankedPicture('hourglass'), y: 176, motion: 'sway' }),
      column(
        'ways',
        { y: -160, gap: 18 },
        button(
          'speedAdBtn',
          { ...WAY, tone: 'blue' },
          glyph('Video', 'video', ICON),
          label('speedAdTxt', { ...words('blue'), string: '-15 min' }),
        ),
        button(
          'forceNowBtn',
          WAY,
          picture('Diamond', { src: kitPicture('diamond'), ...ICON }),
          label('forceDiaTxt', { x: -120, y: 4, w: 88, size: 36, outline: 'green', color: COLORS.cream }),
          label('Words', { ...words('green'), x: 86, w: 300, text: 'translate_148' }),
        ),
        button(
          'goto2Btn',
          { ...WAY, tone: 'yellow' },
          picture('select', { src: kitPicture('halo'), ...ICON, size: 150, motion: 'pulse' }),
          picture('Crown', { src: hallPicture('entry-vip'), ...ICON, y: 16 }),
          label('Vip', { text: 'translate_92', x: ICON.x, y: -22, w: 84, size: 24, outline: 'night' }),
          label('Words', { ...words('yellow'), text: 'translate_216' }),
        ),
      ),
    ),
  );
