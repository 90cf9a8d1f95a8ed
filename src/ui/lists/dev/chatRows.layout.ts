import { Layout } from '@/engine';
import { COLORS, column, plate, prefab, richText, use } from '../../kit';

export const ROW_WIDTH = 576;
export const MIN_ROW_HEIGHT = 100;
export const BUBBLE_PADDING = 20;

const WORDS = { size: 28, color: COLORS.ink, align: 'left' } as const;
const LEFT = { x: -ROW_WIDTH / 2, anchor_x: 0 };

/** `msgTxtP` takes up the room, `msgTxt` is read, and `msgTxtPNT` tells how long the text is unwrapped. */
export const bubbleLayout = prefab(
  'ChatBubble',
  { w: ROW_WIDTH, h: MIN_ROW_HEIGHT },
  column(
    'layout',
    { w: ROW_WIDTH, padding: 6 },
    plate(
      'layoutTxt',
      { ...LEFT, color: COLORS.cream, with: [use(Layout, { resize: 'container', padding: BUBBLE_PADDING })] },
      richText('msgTxtP', { ...WORDS, opacity: 0 }),
    ),
  ),
  richText('msgTxt', { ...WORDS, ...LEFT, x: LEFT.x + BUBBLE_PADDING }),
  richText('msgTxtPNT', { ...WORDS, active: false }),
);
