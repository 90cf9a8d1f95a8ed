/*
 * Makes an emoji icon for each key of OFFLINE_EMOJI, at one size.
 */
import { OFFLINE_EMOJI, type OfflinePicture, offlinePicture } from '@/game/offline/offlineArt';
import { each, emojiIcon } from '../lib';

export default each(Object.keys(OFFLINE_EMOJI) as OfflinePicture[], (name) => [
  offlinePicture(name),
  emojiIcon(OFFLINE_EMOJI[name], 104),
]);
