/*
 * Lets code write a rule once and apply it to both x and y.
 */
import type { Vec2 } from '../math';

export type Axis = 'x' | 'y';

export const AXES = ['x', 'y'] as const;
export const STILL: Readonly<Vec2> = { x: 0, y: 0 };

export const perAxis = (value: (axis: Axis) => number): Vec2 => ({ x: value('x'), y: value('y') });
export const isZero = ({ x, y }: Vec2): boolean => x === 0 && y === 0;
