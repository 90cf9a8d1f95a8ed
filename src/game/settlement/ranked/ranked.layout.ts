/** The rank's emblem under its row of caps: replayed in a pop-up, and at rest on the result's second page. */
import {
  backdrop,
  COLORS,
  fullScreen,
  group,
  kitPicture,
  label,
  picture,
  plate,
  prefab,
  rays,
  row,
  slab,
  TONES,
  tapArea,
  well,
} from '@/ui/kit';
import { playAgainButton } from '@/ui/ranks/nextFee';
import { confetti, drizzle, PAGE, ribbon, ribbonText } from '../look/frame';
import { settlePicture } from '../look/settlementArt';

/**
 * Reference height for the heading: the ribbons hang at TITLE_Y - 10 = 320 and the title words at
 * TITLE_Y + 2 = 332, so moving this one value keeps the two together.
 */
const TITLE_Y = 330;
/**
 * Caps are built hidden, the empty slot and the filled cap alike, so nothing shows in either row
 * until code switches on those it needs.
 */
const CAP = { w: 96, h: 96, active: false };
const CAP_ROW = { y: 236, gap: 8 };
const TIP = { w: 340, h: 68, radius: 32 } as const;

/**
 * Shared by the pop-up and the page, which is why it holds no tap area and no backdrop of its own.
 * Parts for a win and for a loss lie in the same places (both ribbons at 320, both titles at 332,
 * both tip plates in `tips`), so one side has to be hidden when a result is shown. The slots and
 * the filled caps use the same CAP_ROW, so that a cap covers its slot.
 */
export const emblem = group(
  'PanelNode',
  {},
  group(
    'settleBgSuc',
    {},
    rays('Rays', { y: -20, size: 900, alpha: 0.55 }),
    ribbon('Ribbon', 'win', { y: TITLE_Y - 10 }),
  ),
  group(
    'settleBgFail',
    {},
    picture('Halo', { src: kitPicture('halo'), size: 620, y: -20, color: TONES.blue.light, alpha: 0.35 }),
    ribbon('Ribbon', 'lose', { y: TITLE_Y - 10 }),
  ),
  ribbonText('winTitleTxt', 'win', 'words_you_win', { y: TITLE_Y + 2 }),
  ribbonText('loseTitleTxt', 'lose', 'words_you_lose', { y: TITLE_Y + 2 }),
  group(
    'Dan',
    { scale: 0.84, y: 8 },
    picture('danSpr', { src: 'ui/gui/rankMatch/texture/rm-dan-default', size: 440, y: -30 }),
    label('danTxt', { font: 'ludoyellow', size: 92, y: -250, w: 260 }),
    row('layoutCaps', CAP_ROW, group('cap1', CAP, picture('capImg1', { src: settlePicture('cap-slot') }))),
    row('caps', CAP_ROW, group('capIcon', CAP, picture('Cap', { src: settlePicture('cap') }))),
    picture('light', { src: kitPicture('halo'), size: 900, y: -30, blend: 'add', active: false }),
  ),
  group(
    'tips',
    { y: -300 },
    plate('tipsSuc', { ...TIP, color: TONES.red.base }),
    well('tipsFail', TIP),
    label('pointChangeTxt', { size: 40, outline: 'night', w: TIP.w - 40 }),
  ),
);

/**
 * Tapping anywhere closes it: `bgCloseBtn` fills the screen, and its zoomScale of 1 keeps that
 * large area from changing size under the finger.
 */
export const popUp = fullScreen(
  'SettlementRankMatch',
  backdrop(),
  drizzle('gloom'),
  confetti('cheers'),
  tapArea('bgCloseBtn', { pin: 'fill', zoomScale: 1 }),
  group(
    'Panel',
    { y: 170 },
    group('panelMain', {}, emblem),
    well(
      'tip2',
      { y: -480, w: 560, h: 216, radius: 32 },
      label('Caption', { text: 'translate_479', size: 30, color: COLORS.gold, y: 76, w: 500 }),
      row('rewardNode', { y: -22 }),
    ),
  ),
  // Only the look of a button: the tap goes to the whole background.
  slab(
    'Continue',
    { tone: 'green', w: 320, h: 92, y: -530 },
    label('Caption', { text: 'translate_405', size: 34, outline: 'green', y: 4, w: 280 }),
  ),
);

/**
 * The emblem keeps its own inner layout here and is only moved, to y 110 instead of 170, which
 * leaves room for the button at -350.
 */
export const page = prefab(
  'SettlementRankMatchPage',
  PAGE,
  group('Panel', { y: 110 }, emblem),
  playAgainButton({ w: 440, h: 100, y: -350 }),
);
