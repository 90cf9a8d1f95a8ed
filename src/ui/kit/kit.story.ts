/*
 * Builds two sample scenes with the kit's builders, one of loose controls and one of a filled
 * dialog, and exports them as gallery stories. Both are blueprints made once, when the module
 * loads; a story only hands its own to the stage. The list of tones feeds the button grid, the
 * pager and the dialog's rows.
 */
import type { Stories } from '@tools/gallery/story';
import {
  badge,
  button,
  COLORS,
  checkbox,
  counter,
  dialogPanel,
  emptyState,
  footerY,
  grid,
  group,
  iconButton,
  inputField,
  kitPicture,
  label,
  pager,
  paragraph,
  picture,
  plate,
  progressBar,
  rays,
  redDot,
  row,
  scrollArea,
  slab,
  spinner,
  TONES,
  type Tone,
  tab,
  tabBar,
  toggleSwitch,
} from '.';

/**
 * `Object.keys` gives plain strings, hence the cast. The order is that of `TONES`, red first, on
 * which the pager's slice and the cream first row depend.
 */
const tones = Object.keys(TONES) as Tone[];

/**
 * Eight tones and the grey button make three rows of three: 3 × 216 and two default gaps of 12
 * give the grid's 672. The pager's slice takes green, yellow and blue, each as wide as its box.
 */
const controls = group(
  'Controls',
  {},
  counter(
    'Gold',
    { icon: kitPicture('coin'), string: '48.2K', x: -230, y: 580, end: 44 },
    iconButton('More', 'plus', { tone: 'green', x: 80, w: 44, h: 46 }),
  ),
  counter('Diamonds', { icon: kitPicture('diamond'), string: '120', y: 580 }),
  iconButton('Friends', 'friends', { x: 220, y: 580 }, redDot('Dot', { string: '3', x: 28, y: 28 })),
  iconButton('Settings', 'settings', { x: 303, y: 580 }, redDot('Dot', { x: 28, y: 28 })),
  grid(
    'Buttons',
    { y: 360, w: 672, columns: 3 },
    ...tones.map((tone) => button(tone, { tone, w: 216, text: 'btn_ok' })),
    button('Off', { w: 216, text: 'btn_ok', grey: true }),
  ),
  row(
    'Icons',
    { y: 130 },
    button('Pay', { tone: 'yellow', icon: kitPicture('coin'), string: '2,500' }),
    button('Watch', { tone: 'blue', glyph: 'video', string: 'x2', w: 180, h: 72 }),
    button('Small', { text: 'btn_ok', w: 140, h: 56 }),
  ),
  tabBar(
    'Tabs',
    { y: 20 },
    tab('One', { w: 200, text: 'language_english' }),
    tab('Two', { w: 200, text: 'language_arabic' }),
    tab('Three', { w: 200, text: 'language_hindi' }),
  ),
  progressBar(
    'Bar',
    { w: 320, x: -170, y: -70, progress: 0.62 },
    label('Share', { string: '310/500', size: 22, outline: 'green' }),
  ),
  row(
    'Choices',
    { x: 180, y: -70 },
    badge('Level', { string: 'LV.7' }),
    checkbox('Box', { checked: true }),
    checkbox('Empty'),
    toggleSwitch('Switch', { checked: true }),
  ),
  pager(
    'Cards',
    { w: 672, h: 260, y: -280, dotsY: -150 },
    ...tones
      .slice(1, 4)
      .map((tone) =>
        slab(
          tone,
          { tone, w: 672, h: 260 },
          rays('Light', { size: 250, color: COLORS.white }),
          picture('Prize', { src: kitPicture('diamond'), size: 120, motion: 'bob' }),
        ),
      ),
  ),
  spinner('Wait', { y: -540 }),
);

/**
 * The rows need 8 × 92 + 7 × 12 = 820 units in a box of 330, so there is something to scroll. The
 * height goes to `footerY` again, which gives 84 - 520 = -436; change all three together.
 */
const dialog = dialogPanel(
  'Panel',
  { h: 1040, title: 'title_choose_language', close: 'Close', footer: true },
  paragraph('Words', { text: 'title_choose_language', y: 390, h: 80 }),
  inputField('Name', { placeholder: 'title_choose_language', y: 300, w: 576 }),
  scrollArea(
    'Rows',
    { w: 576, h: 330, y: 80 },
    ...tones.map((tone, index) =>
      plate(
        tone,
        { w: 576, h: 92, color: index ? COLORS.lilac : COLORS.cream },
        label('Name', { string: tone, color: COLORS.ink, align: 'left', x: -260 }),
      ),
    ),
  ),
  emptyState('Nothing', { text: 'language_english', y: -230 }),
  button('Left', { tone: 'blue', text: 'language_france', x: -140, y: footerY(1040) }),
  button('Right', { text: 'btn_ok', x: 140, y: footerY(1040) }),
);

export default {
  controls: (stage) => stage.show(controls),
  dialog: (stage) => stage.show(dialog),
} satisfies Stories;
