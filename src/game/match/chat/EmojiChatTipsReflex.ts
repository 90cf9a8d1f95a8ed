import { Label, Skeleton } from '@/engine';
import { componentAt, nodeAt } from '../../board/nodeAt';
import { type EmojiChatTipsParams, RelatedEmojiChatTips } from './EmojiChatTips.layout';
import { EMOJI_IDS } from './messages';
import { BUBBLE_SECONDS } from './PlayerChatReflex';
import { playEmoji } from './playEmoji';

/** One message at one of four seats, for an owner whose seats have no bubbles. It removes itself. */
export class EmojiChatTipsReflex extends RelatedEmojiChatTips {
  override async initUI({ seatIndex, isEmoji, emojiName = '', chatContent = '' }: EmojiChatTipsParams): Promise<void> {
    const bubble = nodeAt(this.node, `emojiChatTips_${seatIndex}`);
    const [words, emoji] = [nodeAt(bubble, `chatTxtCont${seatIndex}`), nodeAt(bubble, `chatEmojiCont${seatIndex}`)];
    bubble.active = true;
    words.active = !isEmoji;
    emoji.active = isEmoji;
    if (!isEmoji) componentAt(words, `chat${seatIndex}Txt`, Label).string = chatContent;
    else if (EMOJI_IDS.includes(emojiName))
      await playEmoji(componentAt(emoji, `emoji${seatIndex}Ske`, Skeleton), emojiName);
    if (this.isValid) this.scheduleOnce(() => this.node.destroy(), BUBBLE_SECONDS);
  }
}
