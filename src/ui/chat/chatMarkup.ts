/** What a player wrote, as markup. An emoji travels as one exact image tag; everything else is shown letter for letter. */
import { escapeMarkup } from '@/engine/text/markup';
import { exceed } from '@/framework/utils/text';

/** By the measure of `chatLength`. The server takes no more. */
export const LONGEST_MESSAGE = 500;

const EMOJI_COUNT = 15;
const EMOJI_ID = '([1-9]|1[0-5])';

export const EMOJI_IDS = Array.from({ length: EMOJI_COUNT }, (_, index) => String(index + 1));

export const emojiPicture = (id: string) => `ui/gui/chat/texture/emoji/${id}`;

/** For the `pictures` of a rich text that shows chat. */
export const EMOJI_PICTURES = Object.fromEntries(EMOJI_IDS.map((id) => [id, emojiPicture(id)]));

/** An emoji as it is typed, and as it is sent. */
export const emojiToken = (id: string | number) => `[emoji${id}]`;
export const emojiTag = (id: string | number) => `<img src='${id}' offset=5/>`;

const TOKEN = new RegExp(String.raw`\[emoji${EMOJI_ID}\]`, 'g');
const TAG = new RegExp(emojiTag(EMOJI_ID), 'g');
const TAG_OR_UNIT = new RegExp(`${TAG.source}|.`, 'gs');
/** Stands for an emoji where a text is measured. */
const WIDE_LETTER = '□';
const ELLIPSIS = '...';

/** Typed text as it goes on the wire. */
export const withEmojiTags = (typed: string) => typed.replace(TOKEN, (_, id: string) => emojiTag(id));

export const withoutEmoji = (content: string) => content.replace(TAG, '');

/** The length of a message, each emoji counting as one. */
export const chatLength = (content: string) => content.replace(TAG, WIDE_LETTER).length;

export function chatMarkup(content = ''): string {
  // Splitting at a pattern with a group leaves the ids at the odd places.
  return content
    .split(TAG)
    .map((piece, index) => (index % 2 ? emojiTag(piece) : escapeMarkup(piece)))
    .join('');
}

/** The same on one line, no wider than `width` by the measure of `exceed`. An emoji is wide, and is never cut. */
export function chatLine(content: string, width: number): string {
  const line = content.replace(/\s+/g, ' ');
  const measured = line.replace(TAG, WIDE_LETTER);
  const shortened = exceed(measured, width);
  if (shortened === measured) return chatMarkup(line);
  const kept = line.match(TAG_OR_UNIT)?.slice(0, shortened.length - ELLIPSIS.length) ?? [];
  return chatMarkup(kept.join('') + ELLIPSIS);
}
