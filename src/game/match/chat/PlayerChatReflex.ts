import { Component, clamp, escapeMarkup, type Node, type RichText, type Skeleton, stopTweens, tween } from '@/engine';
import { LanguageData } from '@/framework/language/LanguageData';
import { veltro } from '@/framework/veltro';
import { ChatKind, type ChatRecord, contentOf, EMOJI_IDS } from './messages';
import { playEmoji } from './playEmoji';

export const BUBBLE_SECONDS = 3;
const PADDING = 20;
const NARROWEST = 110;
const MOST_LINES = 4;
const EMOJI_BUBBLE = 200;
const SPRING_SECONDS = 0.2;

/** Which way the bubble opens from its seat, by direction. */
const WAYS = [
  { across: 1, up: 1 },
  { across: 1, up: -1 },
  { across: -1, up: -1 },
  { across: -1, up: 1 },
];

/** The speech bubble of one seat, in a match or in a room. `playerChat` gives its nodes. */
export class PlayerChatReflex extends Component {
  static readonly MaxWidth = 250;

  /** At -1 the owner calls `initDir`. */
  seatDir = -1;
  declare anchor: Node;
  declare chatBg: Node;
  declare richText: RichText;
  declare arrow: Node;
  declare emojiSke: Skeleton;

  /** Counts the messages, so that a slow emoji does not cover a later one. */
  private latest = 0;

  override onLoad(): void {
    this.initDir(this.seatDir);
  }

  initDir(direction: number): void {
    const way = WAYS[direction];
    if (!way) return;
    const { across, up } = way;
    const angle = up > 0 ? 0 : 180;
    this.anchor.setPosition(-50 * across, 70 * up);
    this.chatBg.setAnchor(across === up ? 0 : 1, 0);
    this.chatBg.angle = angle;
    this.richText.node.setAnchor(across > 0 ? 0 : 1, up > 0 ? 0 : 1);
    this.richText.node.setPosition(PADDING * across, PADDING * up);
    this.arrow.setPosition(50 * across, 14 * up);
    this.arrow.angle = angle;
    this.emojiSke.node.setPosition((EMOJI_BUBBLE / 2) * across, (EMOJI_BUBBLE / 2) * up);
  }

  /** An empty message, or one of an unknown kind, shows nothing. */
  showMessage(message: ChatRecord): void {
    const content = contentOf(message);
    if (!content) return;
    if (message.messageType === ChatKind.Text) this.showString(content);
    else if (message.messageType === ChatKind.Phrase) this.showString(LanguageData.getLangByID(content));
    else if (message.messageType === ChatKind.Emoji) void this.showEmoji(content);
  }

  showString(text: string): void {
    const { richText } = this;
    this.open(false);
    richText.maxWidth = 0;
    richText.maxLines = MOST_LINES;
    richText.string = escapeMarkup(text);
    richText.maxWidth = clamp(richText.node.w, NARROWEST - 2 * PADDING, PlayerChatReflex.MaxWidth);
    this.chatBg.setSize(richText.maxWidth + 2 * PADDING, richText.node.h + 2 * PADDING);
    this.scheduleOnce(this.hide, BUBBLE_SECONDS);
  }

  /** Its time runs from the moment that the emoji has arrived. */
  async showEmoji(id: string): Promise<void> {
    if (!EMOJI_IDS.includes(id)) return;
    const ticket = this.open(true);
    this.richText.string = '';
    this.chatBg.setSize(EMOJI_BUBBLE, EMOJI_BUBBLE);
    this.unschedule(this.hide);
    if (!(await playEmoji(this.emojiSke, id, () => ticket === this.latest))) return;
    this.scheduleOnce(this.hide, BUBBLE_SECONDS);
    veltro.audio.playEffect(`audios/emoji/${id}`);
  }

  private readonly hide = () => {
    this.anchor.active = false;
  };

  private open(withEmoji: boolean): number {
    const { anchor } = this;
    this.emojiSke.node.active = withEmoji;
    anchor.active = true;
    anchor.scale = 0.6;
    stopTweens(anchor);
    tween(anchor).to(SPRING_SECONDS, { scale: 1 }, { easing: 'backOut' }).start();
    return ++this.latest;
  }
}
