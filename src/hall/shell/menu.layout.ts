/*
 * Builds three pieces of the hall's menu: a bar pinned to the bottom edge, a red dot tied to a
 * view-model path, and a pulsing offer badge.
 */
import { BlockInput } from '@/engine';
import type { VMPath } from '@/framework/vm/VM';
import { bindState } from '@/framework/vm/VMState';
import { hallPicture } from '@/ui/hall/hallArt';
import { MENU_HEIGHT } from '@/ui/hall/hallPages';
import { group, label, picture, redDot, slab, use } from '@/ui/kit';

export const menuBar = () =>
  group(
    'MenuBar',
    { h: MENU_HEIGHT, pin: { left: 0, right: 0, bottom: 0 } },
    picture('Ground', { src: hallPicture('menu-bar'), fit: 'stretch', pin: 'glassBelow', with: [use(BlockInput)] }),
  );

/**
 * Starts inactive; `bindState` ties it to the state at `path`.
 */
export const menuDot = <Name extends string>(name: Name, path: VMPath) =>
  redDot(name, { x: 36, y: 42, active: false, turns: 'self', with: [bindState(path)] });

/**
 * The label's name comes from the badge's: `shop` would hold `shopTxt`, so names must differ
 * between badges.
 */
export const offerBadge = <Name extends string>(name: Name, y: number) =>
  slab(
    name,
    { tone: 'red', y, w: 108, h: 58, angle: 6, motion: 'pulse', active: false },
    label(`${name}Txt`, { text: 'translate_274', y: 2, w: 96, h: 48, size: 22, lineHeight: 21, outline: 'red' }),
  );
