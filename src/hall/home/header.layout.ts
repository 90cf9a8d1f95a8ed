/** The upper half of the home page: balances, the player, the marquee and the entries of the daily features. */
import type { Fitting } from '@/engine';
import type { VMPath } from '@/framework/vm/VM';
import { bindText } from '@/framework/vm/VMLabel';
import { bindProgress } from '@/framework/vm/VMProgress';
import { bindState } from '@/framework/vm/VMState';
import type { RedMarks } from '@/model/redDots/records';
import {
  badge,
  type Children,
  COLORS,
  column,
  glyph,
  group,
  iconButton,
  kitPicture,
  label,
  picture,
  plate,
  progressBar,
  redDot,
  row,
  skeleton,
  slab,
  tapArea,
  well,
} from '@/ui/kit';
import { hallPicture, hallSkeleton } from '../hallArt';
import { lampTrack } from '../marquee/HorseRaceLamp.layout';
import { balanceZones } from '../widgets/balances.layout';

const LEADERBOARD_LEVEL = 3;
const [MAN, WOMAN] = [1, 2];
const ENTRY = { w: 106, h: 108 };
const ICON = { y: 14, size: 72 };

const dot = <Name extends string>(name: Name, path: VMPath) =>
  redDot(name, { x: 30, y: 44, active: false, with: [bindState(path)] });
const markOf = (name: keyof RedMarks) => dot('Dot', `REDPOINT.${name}.remainTimes`);

const socket = () => picture('Socket', { src: hallPicture('socket'), y: ICON.y });
const icon = <Name extends string>(name: Name, art: string, ...fittings: Fitting[]) =>
  picture(name, { src: hallPicture(`entry-${art}`), ...ICON, with: fittings });
/** A long name takes a second line, since 20 units is the least that can be read. */
const caption = (text: string, w = ENTRY.w + 4) =>
  label('Caption', { text, y: -42, w, h: 48, size: 20, lineHeight: 19, outline: 'night' });

/** An icon over its name, all of it one button. */
function entryButton<Name extends string, More extends Children>(name: Name, art: string, text: string, ...more: More) {
  return tapArea(name, ENTRY, socket(), icon('Icon', art), caption(text), ...more);
}

const topBar = (y: number) =>
  group(
    'topBar',
    { y },
    group('balances', { x: -110 }, ...balanceZones()),
    iconButton(
      'joinUsBtn',
      'friends',
      { x: 222 },
      redDot('Dot', { x: 26, y: 28, with: [bindState('REDPOINT.avaiableOfficalGroupCoinRedPoint.remainTimes')] }),
    ),
    iconButton('settingBtn', 'settings', { x: 303 }),
  );

const genderMark = <Name extends string>(name: Name, art: string, gender: number) =>
  picture(name, { src: hallPicture(art), x: 62, with: [bindState('USER.gender', (own) => Number(own) === gender)] });

const player = (y: number) =>
  group(
    'hallAvatarArea',
    { x: -160, y },
    group('avatarMc', { x: -124, scale: 0.94 }),
    picture('countrySpr', { x: -84, y: -38, w: 36, h: 27 }),
    label('nickTxt', { x: -58, y: 40, anchor_x: 0, w: 222, size: 30, align: 'left', outline: 'night' }),
    group(
      'levelNode',
      { x: -14, y: 0 },
      slab(
        'Level',
        { tone: 'blue', w: 88, h: 36 },
        label('levelTxt', { y: 2, w: 76, size: 22, outline: 'blue', with: [bindText('USER.level', 'LV.{{0}}')] }),
      ),
      genderMark('genderMan', 'man', MAN),
      genderMark('genderWoman', 'woman', WOMAN),
    ),
    badge('vipMc', {
      tone: 'yellow',
      text: 'translate_92',
      x: 100,
      w: 66,
      h: 36,
      with: [bindState('USER.extraInfo.vipType')],
    }),
    progressBar(
      'expPrs',
      { x: 46, y: -38, w: 208, h: 28, with: [bindProgress('USER.experience', 'USER.nextExp')] },
      label('expTxt', {
        w: 190,
        size: 20,
        outline: 'night',
        with: [bindText(['USER.experience', 'USER.nextExp'], '{{0}}/{{1}}')],
      }),
    ),
    tapArea('levelBtn', { x: 46, y: -18, w: 208, h: 76 }),
  );

const standings = (y: number) =>
  [
    group(
      'vipNd',
      { x: 76, y },
      entryButton(
        'vipBtn',
        'vip',
        'translate_91',
        picture('mask', { src: kitPicture('disc'), y: ICON.y, size: 80, color: COLORS.well, alpha: 0.3 }),
        plate(
          'labLock',
          { x: 28, y: -10, w: 32, h: 32, radius: 16, color: COLORS.well },
          glyph('Lock', 'lock', { size: 22 }),
        ),
        markOf('vipRedPoint'),
      ),
    ),
    group(
      'rankNd',
      { x: 292, y },
      tapArea(
        'rankBtn',
        ENTRY,
        socket(),
        icon(
          'rankBtnSpr',
          'rank',
          bindState('USER.level', (level) => Number(level) < LEADERBOARD_LEVEL, 'grey'),
        ),
        caption('module_leadboard', 128),
      ),
    ),
    group(
      'chestNd',
      { x: 182, y },
      entryButton('chestBtn', 'chest', 'translate_355', markOf('chestRedPoint')),
      plate(
        'chestStateQipao',
        { y: -84, w: 200, h: 48, color: COLORS.paper, active: false },
        picture('Tail', { src: kitPicture('pointer'), y: 30, angle: 180, color: COLORS.paper }),
        label('chestStateTxt', { w: 180, size: 22, color: COLORS.ink }),
      ),
    ),
  ] as const;

const dailyEntries = (y: number) =>
  row(
    'activityLeft',
    { x: -344, y, anchor_x: 0, h: ENTRY.h, gap: 8 },
    group('watchAd', ENTRY, entryButton('watchAdBtn', 'ad', 'home_watch_ad', markOf('adRedPoint'))),
    group('invite', ENTRY, entryButton('inviteBtn', 'invite', 'translate_79')),
    group('signEntry', ENTRY, entryButton('signBtn', 'sign', 'module_sign_in', dot('signRed', 'RED.signRedPoint'))),
    group(
      'taskNode',
      ENTRY,
      entryButton('taskBtn', 'task', 'translate_381', dot('taskRed', 'REDPOINT.dailyTaskRedPoint.remainTimes')),
    ),
    tapArea(
      'dailyMatch',
      { ...ENTRY, active: false },
      socket(),
      icon('Icon', 'dice'),
      caption('translate_587'),
      markOf('dailyMatchTaskRedPoint'),
    ),
  );

const sideEntries = (top: number) =>
  column(
    'activityRight',
    { x: 292, y: top, anchor_y: 1, w: ENTRY.w, gap: 14 },
    group(
      'onlineChestNd',
      ENTRY,
      entryButton(
        'onLineChestBtn',
        'online',
        'translate_138',
        well(
          'onLineClock',
          { y: -8, w: 96, h: 26, radius: 12, alpha: 0.9, active: false },
          label('onLineClockTxt', { w: 90, size: 20, color: COLORS.gold }),
        ),
        redDot('onlineChestRedPoint', { x: 30, y: 44, active: false }),
      ),
      skeleton('onLineGuide', {
        src: hallSkeleton('tap-hint'),
        animation: 'tap',
        x: 8,
        y: 8,
        scale: 0.55,
        active: false,
      }),
    ),
    group('luckySevenNd', ENTRY, entryButton('luckySevenBtn', 'lucky', 'translate_571')),
    group('giftGradeNd', ENTRY, entryButton('giftGradeBtn', 'packs', 'translate_185', markOf('levelPackRedPoint'))),
  );

/** Down to the foot of the row of entries. The column at the side hangs on below it. */
export const HEADER_HEIGHT = 388;

/** Its children are placed from its top edge. */
export const header = () =>
  group(
    'Header',
    { w: 720, h: HEADER_HEIGHT, anchor_y: 1 },
    topBar(-50),
    player(-152),
    group('lampNode', { y: -244 }, lampTrack()),
    dailyEntries(-332),
    sideEntries(-332 + ENTRY.h / 2),
    ...standings(-156),
  );
