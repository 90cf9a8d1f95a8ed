/*
 * Shows one chat message, words or an emoji, in a bubble beside a seat and removes it after a
 * while. The layout holds a hidden bubble for every seat in CAMPS, with the seat's number in the
 * node names, and initUI finds the right one by building those names from seatIndex.
 */
import { type Blueprint, Label, Skeleton } from '@/engine';
import { fullScreen, group, paragraph, picture, prefab, skeleton } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { componentAt, nodeAt } from '../../board/nodeAt';
import { CAMPS } from '../../rules/LudoDefine';
import { placeOfSeat } from '../seats/seat.layout';
import { ChatPicture } from './chatArt';
import { EMOJI_IDS } from './messages';
import { BUBBLE_SECONDS } from './PlayerChatReflex';
import { playEmoji } from './playEmoji';

const TEXT = { w: 290, h: 130 };
const EMOJI = { w: 200, h: 200 };
const BUBBLE = { src: ChatPicture.bubble, fit: 'stretch' } as const;

export interface EmojiChatTipsParams {
  seatIndex: number;
  isEmoji: boolean;
  emojiName?: string;
  chatContent?: string;
}

function bubbleAt(seat: number): Blueprint {
  const place = placeOfSeat(seat);
  // Points from the seat towards the middle of the screen. For a seat at the lower left both are
  // 1, and the words' body lies at x = 145 - 50 = 95 and y = 65 + 70 = 135. Its near edge is then
  // 70 from the seat, as is the emoji's (170 - 100), so one tail at 84 fits both and overlaps them
  // by 14.
  const [across, up] = [-Math.sign(place.x), -Math.sign(place.y)];
  const body = ({ w, h }: typeof TEXT) => ({ ...BUBBLE, w, h, x: (w / 2 - 50) * across, y: (h / 2 + 70) * up });
  return group(
    `emojiChatTips_${seat}`,
    { ...place, active: false },
    picture(`chatTxtCont${seat}`, body(TEXT), paragraph(`chat${seat}Txt`, { w: 250, h: 96, size: 28 })),
    picture(`chatEmojiCont${seat}`, body(EMOJI), skeleton(`emoji${seat}Ske`)),
    picture('Tail', { src: ChatPicture.bubbleTail, anchor_y: 1, y: 84 * up, scale_y: up }),
  );
}

const chatTips = prefab(
  'ChatTips',
  TEXT,
  picture('chatCont', { ...BUBBLE, ...TEXT }, paragraph('chatTxt', { w: 250, h: 96, size: 28 })),
  group('Arrow', { y: 14 - TEXT.h / 2 }, picture('arrowMc', { src: ChatPicture.bubbleTail, anchor_y: 1 })),
);

const layout = fullScreen('EmojiChatTips', ...CAMPS.map(bubbleAt));

export class RelatedEmojiChatTips extends bindingOf(layout)<EmojiChatTipsParams> {}
export class RelatedChatTips extends bindingOf(chatTips) {}
export class RelatedLudoChatItem extends bindingOf(prefab('LudoChatItem')) {}

/** One message at one of four seats, for an owner whose seats have no bubbles. It removes itself. */
export class EmojiChatTipsReflex extends RelatedEmojiChatTips {
  override async initUI({ seatIndex, isEmoji, emojiName = '', chatContent = '' }: EmojiChatTipsParams): Promise<void> {
    const bubble = nodeAt(this.node, `emojiChatTips_${seatIndex}`);
    const [words, emoji] = [nodeAt(bubble, `chatTxtCont${seatIndex}`), nodeAt(bubble, `chatEmojiCont${seatIndex}`)];
    bubble.active = true;
    words.active = !isEmoji;
    emoji.active = isEmoji;
    // A name outside EMOJI_IDS is not played, but the bubble still goes through the timer below.
    if (!isEmoji) componentAt(words, `chat${seatIndex}Txt`, Label).string = chatContent;
    else if (EMOJI_IDS.includes(emojiName))
      await playEmoji(componentAt(emoji, `emoji${seatIndex}Ske`, Skeleton), emojiName);
    // The owner may have destroyed the node while the emoji was awaited, so this is checked before
    // the timer is set. For an emoji the time counts from when playEmoji is done.
    if (this.isValid) this.scheduleOnce(() => this.node.destroy(), BUBBLE_SECONDS);
  }
}
