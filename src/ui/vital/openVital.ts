import { director } from '@/engine';
import { veltro } from '@/framework/veltro';
import type { ScreenArgs } from '@/model/screenParams';
import type { UIID } from '@/model/UIID';
import { showLaunchFailure } from './launchFailure';

/** A browser remembers a script that failed to load, so only a restart can try it again. */
export function offerRestart(): void {
  showLaunchFailure(veltro.gui.root, () => director.restart(), veltro.language.current || undefined);
}

/** Opens a screen without which the player has no way on. Resolves when it is there, or is not going to be. */
export function openVital<Id extends UIID>(id: Id, ...[params]: ScreenArgs<Id>): Promise<unknown> {
  return new Promise((resolve) => {
    veltro.gui.request(id, params, { onAdded: resolve, onAbandoned: () => resolve(null), onLoadFailure: offerRestart });
  });
}
