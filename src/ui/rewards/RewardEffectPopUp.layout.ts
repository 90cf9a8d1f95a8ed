/*
 * Lays out the bar and the flying pictures of the reward fly-in, and types them for the pop-up
 * class. The pop-up sets the bar's top to the height of `fringeMc`, writes the running balances
 * into the two labels, and clones `goldObj` and `diamondObj`, which stay inactive themselves.
 */
import { COLORS, fullScreen, group, kitPicture, label, picture, plate } from '../kit';
import { bindingOf } from '../view/bindingOf';
import type { RewardEffectParams } from './RewardType';

const ZONE = { w: 240, h: 64, radius: 32, color: COLORS.well, turns: 'both' } as const;
const AMOUNT = { x: 22, w: 160, size: 34 };
const ICON = { x: -96, size: 76 };

/**
 * `Name` stays a literal type, so "gold" yields the typed members `goldZone`, `gold` and
 * `goldTxt`, which the pop-up reads by name.
 */
const zone = <Name extends 'gold' | 'diamond'>(name: Name, src: string, x: number) =>
  plate(`${name}Zone`, { ...ZONE, x }, picture(name, { ...ICON, src }), label(`${name}Txt`, AMOUNT));

/** Hides the counters of the screen beneath, which already show the new balances. */
const STRIP = plate('Strip', { pin: { top: -220, bottom: 0, left: 0, right: 0 }, radius: 32, color: COLORS.night });

const layout = fullScreen(
  'RewardEffectPopUp',
  group(
    'panel',
    { pin: 'fill' },
    group('fringeMc'),
    group(
      'menuTop',
      { h: 90, pin: { top: 0, left: 0, right: 0 } },
      STRIP,
      zone('gold', kitPicture('coin'), -150),
      zone('diamond', kitPicture('diamond'), 150),
    ),
    picture('goldObj', { src: kitPicture('coin'), size: 72, active: false }),
    picture('diamondObj', { src: kitPicture('diamond'), size: 72, active: false }),
  ),
);

export class RelatedRewardEffectPopUp extends bindingOf(layout)<RewardEffectParams> {}
