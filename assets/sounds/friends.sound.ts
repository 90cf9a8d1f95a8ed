/*
 * Gives two bell phrases, one falling for an invitation and one rising for a new friend.
 */
import { type SoundTable, sound, tune } from './score';

export default {
  'audios/friends/invitation': sound({ peak: 0.26 }, tune('bell', 0.09, 'E6 C6 -')),
  'audios/friends/new_friend': sound({ peak: 0.28 }, tune('bell', 0.07, 'G5 C6 E6 G6+C6 -')),
} satisfies SoundTable;
