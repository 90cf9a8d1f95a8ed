import { LanguageData } from '@/framework/language/LanguageData';
import { veltro } from '@/framework/veltro';

const UNSTABLE_NETWORK = 'translate_604';
/** For `tellFailure` while a request is still under way or repeated: the player has only to wait. */
export const RECONNECTING = 'translate_580';

/**
 * A player whose request has failed is never left without a word: the server's, or else that the network is unstable.
 * Words that still stand are not said twice: they stand longer.
 */
export function tellFailure(message?: unknown): undefined {
  const words = LanguageData.getLangByID(typeof message === 'string' && message ? message : UNSTABLE_NETWORK);
  if (!veltro.gui.notify.renewToast(words)) veltro.gui.toast(words);
}
