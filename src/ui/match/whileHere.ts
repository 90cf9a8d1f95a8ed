import { veltro } from '@/framework/veltro';
import { ModelLocator } from '@/model/ModelLocator';

/**
 * Notes where in the game the player is. What it gives tells whether they have gone on to no other place since, for an
 * answer that comes late. The place that they asked on may have closed: that is for its own screen to tell.
 */
export function whileHere(): () => boolean {
  const { curPlayerPosition } = ModelLocator;
  const { screens } = veltro.gui;
  return () => {
    const { place } = veltro.gui;
    return ModelLocator.curPlayerPosition === curPlayerPosition && (!place || screens.includes(place));
  };
}

/** For a wish that belongs to the screen that it was made on: whoever closes that, too, has called it off. */
export function whileOnScreen(): () => boolean {
  const isHere = whileHere();
  const { front } = veltro.gui;
  return () => isHere() && (!front || veltro.gui.screens.includes(front));
}
