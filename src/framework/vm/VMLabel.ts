import { escapeMarkup, type Fitting, RichText, TextGraphic, use } from '@/engine';
import type { VMPath } from './VM';
import { VMBinding } from './VMBinding';

/** Writes view-model fields into its node's label or rich text. */
export class VMLabel extends VMBinding {
  static override readonly cloned = ['template', 'paths'];

  /** "{{0}}" stands for the first path's value, "{{1}}" for the second's. */
  template = '{{0}}';

  protected show(values: unknown[]): void {
    const host = this.getComponent(TextGraphic);
    if (!host) return;
    const literal = host instanceof RichText ? escapeMarkup : String;
    host.string = this.template.replace(/\{\{(\d+)\}\}/g, (_, index) => literal(String(values[index] ?? '')));
  }
}

/** For a label's `with` list: `bindText('MONEY.str_coin')`, `bindText('USER.level', 'LV.{{0}}')`. */
export function bindText(paths: VMPath | VMPath[], template?: string): Fitting {
  return use(VMLabel, { template, paths: [paths].flat() });
}
