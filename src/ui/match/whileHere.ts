import { veltro } from '@/framework/veltro';
import { ModelLocator } from '@/model/ModelLocator';

/** Notes where in the game the player is. What it gives tells whether they are still there, for an answer that comes late. */
export function whileHere(): () => boolean {
  const { curPlayerPosition } = ModelLocator;
  const { place } = veltro.gui;
  return () => ModelLocator.curPlayerPosition === curPlayerPosition && veltro.gui.place === place;
}
