/*
 * Loads the tutorial's finish pop-up on demand, by its address.
 */
import type { PrefabTable } from '@/engine';

export default {
  'ui/listings/guide/GuideTutorialFinishPopUp': async () =>
    (await import('./GuideTutorialFinishPopUp')).GuideTutorialFinishPopUp,
} satisfies PrefabTable;
