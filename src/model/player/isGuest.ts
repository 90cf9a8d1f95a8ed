import { ModelLocator } from '../ModelLocator';

/** Whether the player has no social account yet. */
export const isGuest = (): boolean => ['', 'guest'].includes(ModelLocator.accountType);
