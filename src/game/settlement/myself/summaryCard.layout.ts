/** The own result as a compact card: portrait, skins, place and bars. The page leaves it hidden. */
import { COLORS, group, label, picture, progressBar, row, well } from '@/ui/kit';

/**
 * The three stats repeat the inner names `icon`, `Bar` and `RateTxt`, so a search for one of these
 * has to start from its own stat.
 */
const stat = <Name extends string>(name: Name, y: number) =>
  group(
    name,
    { y },
    picture('icon', { size: 76, x: -250 }),
    progressBar('Bar', { w: 380, x: -10, tone: 'yellow' }),
    label('RateTxt', { size: 22, outline: 'night', x: -10, w: 360 }),
    row('AddLayout', { x: 240 }, label('AddTxt', { size: 26, color: COLORS.gold, w: 100 })),
  );

const skin = <Name extends string>(name: Name, x: number) => picture(name, { size: 84, x, y: -40 });

/**
 * Hidden or not, the card is still switched by the page's `initResult`, which needs `topWin`,
 * `topLose`, `centerWin` and `centerLose` under these names. Each pair shares one position, since
 * only one of the two is on at a time. The bars step down by 110, with experience at 0 and the
 * stats at -110, -220 and -330.
 */
export const summaryCard = well(
  'summary',
  { w: 648, h: 860, radius: 40, alpha: 0.96, active: false },
  group(
    'Top',
    { y: 290 },
    group('avatar', { x: -190, scale: 1.5 }),
    skin('skinChessboard', 20),
    skin('skinPiece', 120),
    skin('skinDice', 220),
    group('topWin', { x: 120, y: 56 }, label('coinWinTxt', { font: 'ludoyellow', size: 56, w: 300 })),
    group('topLose', { x: 120, y: 56 }, label('coinLoseTxt', { font: 'ludored', size: 56, w: 300 })),
  ),
  group(
    'Center',
    {},
    group('centerWin', { y: 110 }, picture('rankWinSpr', { size: 96 })),
    group(
      'centerLose',
      { y: 110 },
      label('rankingTxt', { size: 48, x: -160, w: 140 }),
      label('LoseTxt', { text: 'translate_403', size: 40, x: 80, w: 320 }),
    ),
    progressBar(
      'expBar',
      { w: 380, x: -10, tone: 'blue' },
      label('lvTxt', { x: -240, w: 90 }),
      label('expTxt', { size: 22, outline: 'night', w: 360 }),
      label('expAddTxt', { size: 26, color: COLORS.gold, x: 250, w: 100 }),
    ),
    stat('earning', -110),
    stat('kills', -220),
    stat('wins', -330),
  ),
);
