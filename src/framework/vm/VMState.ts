import { type Fitting, use } from '@/engine';
import type { VMPath } from './VM';
import { VMBinding } from './VMBinding';

export type StateAction = 'show' | 'hide' | 'grey';
export type StateCondition = (...values: unknown[]) => boolean;

/** The red dots' convention: a count above 0, true, or a list that is not empty, at any of the paths. */
const anyDue: StateCondition = (...values) =>
  values.some((value) => Number(Array.isArray(value) ? value.length : value) > 0);

/** Shows, hides or greys its node while view-model fields meet a condition, and undoes that while they do not. */
export class VMState extends VMBinding {
  static override readonly cloned = ['action', 'when', 'paths'];

  action: StateAction = 'show';
  when = anyDue;

  protected show(values: unknown[]): void {
    const met = this.when(...values);
    if (this.action === 'grey') this.node.grey = met;
    else this.node.active = met === (this.action === 'show');
  }
}

/**
 * For a node's `with` list. `bindState('REDPOINT.friendPoint.remainTimes')` makes a red dot;
 * `bindState('USER.level', (level) => Number(level) < 3, 'grey')` greys a locked feature.
 */
export function bindState(paths: VMPath | VMPath[], when?: StateCondition, action?: StateAction): Fitting {
  return use(VMState, { action, when, paths: [paths].flat() });
}
