import { clock } from '@/engine';
import { veltro } from '@/framework/veltro';
import { tellFailure } from '@/net/tellFailure';

const PATIENCE_MS = 3000;

/**
 * A tap's handler that does nothing while a promise that it gave is pending. Of the server's delays the player of the `view`
 * is told meanwhile: by a spinner, and then in words.
 */
export function oneAtATime(handler: () => unknown, view?: { readonly isValid: boolean }): () => unknown {
  let isPending = false;
  const isAwaited = () => isPending && Boolean(view?.isValid);
  return () => {
    if (isPending) return undefined;
    const result = handler();
    if (!(result instanceof Promise)) return undefined;
    isPending = true;
    if (view) void tellOfDelay(isAwaited);
    return result.finally(() => {
      isPending = false;
    });
  };
}

async function tellOfDelay(isAwaited: () => boolean): Promise<void> {
  // An answer may also be the player's own, as to a question that the tap has opened.
  const isServerSlow = () => isAwaited() && veltro.http.asked.isWaiting;
  veltro.gui.notify.watchOpening(isAwaited, isServerSlow);
  await clock.wait(PATIENCE_MS);
  if (isServerSlow()) tellFailure();
}
