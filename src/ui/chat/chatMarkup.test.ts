/*
 * Checks chat text by what a reader would see: content goes through the converters, is parsed by
 * the engine's own markup parser, and is flattened to a string in which pictures can be told from
 * letters.
 */
import { expect, test } from 'vitest';
import { parseMarkup } from '@/engine/text/markup';
import { isText, type TextStyle } from '@/engine/text/spans';
import { chatLine, chatMarkup, emojiTag, withEmojiTags } from './chatMarkup';

const PLAIN: TextStyle = {
  size: 28,
  weight: 'bold',
  color: '#fff',
  outlineColor: '#000',
  outlineWidth: 0,
  strike: false,
};

/** What is drawn, a picture as its name in a circle. Every name has a picture here. */
const drawn = (markup: string) =>
  parseMarkup(markup, PLAIN, 32, () => ({ width: 32, height: 32 }))
    .map((span) => (isText(span) ? span.text : `(${span.picture})`))
    .join('');

// Ids 99, 0 and 03 lie outside 1 to 15 as written, and an extra width attribute breaks the exact
// tag, so these must come out as text.
test.each([
  '<color=#f00>red</color><br/><size=200>',
  "<img src='3",
  "<img src='99' offset=5/><img src='0' offset=5/><img src='03' offset=5/>",
  "<img src='3' offset=5 width=200/>",
  '&lt; &amp; {0} $1 [emoji3]',
])('%s shows letter for letter', (content) => {
  expect(drawn(chatMarkup(content))).toBe(content);
});

test('the fifteen tokens become pictures, also in the middle of half a tag', () => {
  expect(drawn(chatMarkup(withEmojiTags('<b [emoji1]> [emoji15][emoji16]')))).toBe('<b (1)> (15)[emoji16]');
});

// The results fit an emoji counting two: thirteen make 26, over 25, so eleven stay, and 22 plus
// three dots fill the line.
test.each([
  [`hi ${emojiTag(3)}`, 'hi (3)'],
  ['a'.repeat(25), 'a'.repeat(25)],
  ['one\n\ntwo <b>', 'one two <b>'],
  [emojiTag(12).repeat(13), `${'(12)'.repeat(11)}...`],
  [`${'<'.repeat(21)}${emojiTag(3)}and more`, `${'<'.repeat(21)}...`],
  [`a${'🎲'.repeat(9)}`, `a${'🎲'.repeat(5)}...`],
])('%j on a line of 25 reads %j', (content, line) => {
  expect(drawn(chatLine(content, 25))).toBe(line);
});
