/** The art source reads these addresses too, so this file imports nothing. */
export const ChatPicture = {
  /** Sliced, and the same upside down. */
  bubble: 'ui/gui/emoji/texture/bubble',
  /** Points down. */
  bubbleTail: 'ui/gui/emoji/texture/bubble-tail',
  /** White, to be tinted; points right. */
  rowTail: 'ui/gui/emoji/texture/row-tail',
  report: 'ui/gui/emoji/texture/report',
} as const;
