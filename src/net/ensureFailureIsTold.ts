import { veltro } from '@/framework/veltro';
import { toastIfAny } from './toastIfAny';

const UNSTABLE_NETWORK = 'translate_604';

/** A player whose request has failed is never left without a word, also when the server gave none. */
export function ensureFailureIsTold(): undefined {
  if (veltro.gui.notify.toasts.length === 0) veltro.gui.toast(UNSTABLE_NETWORK, true);
}

/** Shows the server's message, or says that the network is unstable if it gave none. */
export function tellFailure(message: unknown): undefined {
  toastIfAny(message);
  ensureFailureIsTold();
}
