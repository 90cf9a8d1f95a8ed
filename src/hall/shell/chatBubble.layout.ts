/*
 * Builds the chat bubble, which starts hidden; HallBase reaches its ChatBubble component through
 * the node hallChatMini.
 */
import { Mask } from '@/engine';
import { hallPicture } from '@/ui/hall/hallArt';
import { COLORS, group, picture, richText, tapArea, use } from '@/ui/kit';
import { ChatBubble } from './ChatBubble';

/**
 * The text window is 460 - 48 = 412 wide, and the text starts at 24 - 230 = -206, which is the
 * left edge of that centred window.
 */
const WIDTH = 460;

/** Speaks from the menu's Social button. A long message ends in an ellipsis. */
export const chatBubble = (style: Partial<Pick<ChatBubble, 'nameColor' | 'afterName'>> = {}) =>
  tapArea(
    'hallChatMini',
    { x: -112, w: WIDTH, h: 76, active: false, pin: { bottom: 102 }, turns: 'self', with: [use(ChatBubble, style)] },
    picture('hallChatQipao', { src: hallPicture('bubble'), fit: 'stretch', w: WIDTH, h: 76, turns: 'flip' }),
    group(
      'Window',
      { y: 8, w: WIDTH - 48, h: 48, with: [use(Mask)] },
      richText('hallChatRichText', {
        x: 24 - WIDTH / 2,
        anchor_x: 0,
        size: 24,
        maxWidth: WIDTH - 48,
        maxLines: 1,
        align: 'left',
        color: COLORS.ink,
        turns: 'self',
      }),
    ),
  );
