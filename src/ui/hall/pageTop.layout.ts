/** What stands at the top of the hall's pages. The page that shows them fills them in and wires their buttons. */
import { bindText } from '@/framework/vm/VMLabel';
import { bindProgress } from '@/framework/vm/VMProgress';
import { bindState } from '@/framework/vm/VMState';
import { badge, group, iconButton, label, picture, progressBar, redDot, slab, tapArea } from '../kit';
import { balanceZones } from '../widgets/balances.layout';
import { hallPicture } from './hallArt';

/**
 * The values of `USER.gender` that the two gender marks answer to.
 */
const [MAN, WOMAN] = [1, 2];

/**
 * The page chooses only the height. The dot on joinUsBtn follows the bound `remainTimes`, so the
 * page need not switch it.
 */
export const topBar = (y: number) =>
  group(
    'topBar',
    { y, turns: 'children' },
    group('balances', { x: -110 }, ...balanceZones()),
    iconButton(
      'joinUsBtn',
      'globe',
      { x: 222 },
      redDot('Dot', { x: 26, y: 28, with: [bindState('REDPOINT.avaiableOfficalGroupCoinRedPoint.remainTimes')] }),
    ),
    iconButton('settingBtn', 'settings', { x: 303 }),
  );

/**
 * Both marks share one place, and each compares the gender with its own number: 1 shows the man, 2
 * the woman, anything else neither. `Number` lets a gender held as text match too.
 */
const genderMark = <Name extends string>(name: Name, art: string, gender: number) =>
  picture(name, { src: hallPicture(art), x: 62, with: [bindState('USER.gender', (own) => Number(own) === gender)] });

/**
 * The avatar, flag and nickname are left empty here and found by name, while level, gender, VIP
 * badge and experience follow the bound data: level 7 reads "LV.7", and 120 of 300 experience
 * reads "120/300". levelBtn has no look of its own. It reaches from y -56 to 20, and so lies over
 * both the level row and the bar.
 */
export const playerCard = (y: number) =>
  group(
    'hallAvatarArea',
    { x: -160, y, turns: 'both' },
    group('avatarMc', { x: -124, scale: 0.94 }),
    picture('countrySpr', { x: -84, y: -38, w: 36, h: 27 }),
    label('nickTxt', { x: -58, y: 40, anchor_x: 0, w: 222, size: 30, align: 'left', outline: 'night' }),
    group(
      'levelNode',
      { x: -14, y: 0, turns: 'children' },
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
        size: 21,
        outline: 'night',
        with: [bindText(['USER.experience', 'USER.nextExp'], '{{0}}/{{1}}')],
      }),
    ),
    tapArea('levelBtn', { x: 46, y: -18, w: 208, h: 76 }),
  );
