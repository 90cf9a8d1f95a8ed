import { veltro } from '@/framework/veltro';

/** A wait for lists that are cached is usually over before it would be seen. */
const QUIET_WAIT_SECONDS = 0.5;

/** Holds the wait indicator up until the request has settled. */
export function waitFor<T>(request: Promise<T>, isCached = false): Promise<T> {
  veltro.gui.waitOpen(isCached ? QUIET_WAIT_SECONDS : 0);
  return request.finally(() => veltro.gui.waitClose());
}
