import { veltro } from '@/framework/veltro';

/** Shows a text from the server or the host as it was written. An absent or empty one shows nothing. */
export function toastIfAny(text: unknown): void {
  if (typeof text === 'string' && text) veltro.gui.toast(text);
}
