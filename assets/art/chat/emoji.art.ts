/** The emoji of the hall's chat, named by their number. */
import { emojiPicture } from '@/ui/chat/chatMarkup';
import { centred, each, emoji } from '../lib';

/**
 * The order is the numbering: the first face is 1 and the red heart 15. Add new faces at the end,
 * or the existing numbers will show other faces.
 */
const FACES = [
  'grinning-face-with-smiling-eyes',
  'face-with-tears-of-joy',
  'smiling-face-with-heart-eyes',
  'winking-face',
  'smiling-face-with-sunglasses',
  'partying-face',
  'thinking-face',
  'astonished-face',
  'loudly-crying-face',
  'pouting-face',
  'sleeping-face',
  'thumbs-up',
  'clapping-hands',
  'waving-hand',
  'red-heart',
];

export default each(FACES, (face, index) => [emojiPicture(String(index + 1)), centred(72, emoji(face, 0, 0, 70))]);
