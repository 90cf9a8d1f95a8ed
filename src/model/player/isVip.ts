import { ModelLocator } from '../ModelLocator';

/** Whether the player has a membership. */
export const isVip = (): boolean => ModelLocator.user.extraInfo.vipType > 0;
