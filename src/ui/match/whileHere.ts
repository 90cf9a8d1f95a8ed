import { ModelLocator } from '@/model/ModelLocator';

/** Notes the part of the game that the player is in. What it gives tells whether they are still there. */
export function whileHere(): () => boolean {
  const { curPlayerPosition } = ModelLocator;
  return () => ModelLocator.curPlayerPosition === curPlayerPosition;
}
