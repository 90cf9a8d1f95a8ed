import { clamp, type Fitting, ProgressBar, use } from '@/engine';
import type { VMPath } from './VM';
import { VMBinding } from './VMBinding';

/** Fills its node's progress bar: by one field from 0 to 1, or by the share that one field is of another. */
export class VMProgress extends VMBinding {
  static override readonly cloned = ['paths'];

  protected show(values: unknown[]): void {
    const [amount = 0, total = 1] = values.map(Number);
    const bar = this.getComponent(ProgressBar);
    if (bar) bar.progress = total > 0 ? clamp(amount / total || 0, 0, 1) : 0;
  }
}

/** For a progress bar's `with` list: `bindProgress('USER.experience', 'USER.nextExp')`. */
export function bindProgress(...paths: [amount: VMPath, total?: VMPath]): Fitting {
  return use(VMProgress, { paths: paths.filter((path) => path !== undefined) });
}
