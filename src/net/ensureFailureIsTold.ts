import { veltro } from '@/framework/veltro';

const UNSTABLE_NETWORK = 'translate_604';

/** A player whose request has failed is never left without a word, also when the server gave none. */
export function ensureFailureIsTold(): void {
  if (veltro.gui.notify.toasts.length === 0) veltro.gui.toast(UNSTABLE_NETWORK, true);
}
