import { clock, type Node, sameSince } from '@/engine';
import { veltro } from '@/framework/veltro';
import { noteAccount } from '@/net/proxies/forgetAccount';
import { RECONNECTING, tellFailure } from '@/net/tellFailure';

const PATIENCE_MS = 3000;

/**
 * A tap's handler that does nothing while a promise that it gave is pending, unless the `control` shows something else by then.
 * Of the server's delays its player is told meanwhile.
 */
export function oneAtATime(handler: () => unknown, control: Node | null = null): () => unknown {
  let pending: { since: number } | undefined;
  return () => {
    const tap = { since: sameSince(control) };
    if (pending?.since === tap.since) return undefined;
    const result = handler();
    if (!(result instanceof Promise)) return undefined;
    pending = tap;
    if (control) void tellOfDelay(() => pending === tap && control.isValid);
    return result.finally(() => {
      if (pending === tap) pending = undefined;
    });
  };
}

/** The server keeps a player waiting for what they have tapped: a spinner shows it, and then it is told in words. */
export async function tellOfDelay(isPending: () => boolean): Promise<void> {
  const isSameAccount = noteAccount();
  const isAwaited = () => isPending() && isSameAccount();
  // An answer may also be the player's own, as to a question that the tap has opened.
  const isServerSlow = () => isAwaited() && veltro.http.asked.isWaiting;
  veltro.gui.notify.watchOpening(isAwaited, isServerSlow);
  // A tap may take several answers, of which each comes in time.
  for (let left = PATIENCE_MS; left > 0; left = PATIENCE_MS - veltro.http.asked.waitedMs) {
    await clock.wait(left);
    if (!isServerSlow()) return;
  }
  tellFailure(RECONNECTING);
}
