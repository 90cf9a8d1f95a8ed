import { Label, Skeleton } from '@/engine';
import { partOf } from '../parts';
import { type EmojiChatTipsParams, RelatedEmojiChatTips } from './EmojiChatTips.layout';
import { EMOJI_IDS } from './messages';
import { BUBBLE_SECONDS } from './PlayerChatReflex';
import { playEmoji } from './playEmoji';

/** One message at one of four seats, for an owner whose seats have no bubbles. It removes itself. */
export class EmojiChatTipsReflex extends RelatedEmojiChatTips {
  override async initUI({ seatIndex, isEmoji, emojiName = '', chatContent = '' }: EmojiChatTipsParams): Promise<void> {
    const bubble = partOf(this.node, `emojiChatTips_${seatIndex}`);
    const [words, emoji] = [partOf(bubble, `chatTxtCont${seatIndex}`), partOf(bubble, `chatEmojiCont${seatIndex}`)];
    bubble.active = true;
    words.active = !isEmoji;
    emoji.active = isEmoji;
    if (!isEmoji) partOf(words, `chat${seatIndex}Txt`, Label).string = chatContent;
    else if (EMOJI_IDS.includes(emojiName)) await playEmoji(partOf(emoji, `emoji${seatIndex}Ske`, Skeleton), emojiName);
    if (this.isValid) this.scheduleOnce(() => this.node.destroy(), BUBBLE_SECONDS);
  }
}
