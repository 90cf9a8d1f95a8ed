/*
 * Builds a pop-up of ready-made phrases and emoji near the bottom of the screen, and sends the
 * tapped one as a chat message. The layout makes one button for each entry of the phrase and emoji
 * lists, and `initEvent` finds those buttons again as children of their containers, so a new entry
 * needs no wiring of its own. Both kinds of tap end in `send`, which reports, sends and then
 * closes the pop-up.
 */
import { BlockInput, Sprite } from '@/engine';
import { LanguageLabel } from '@/framework/language/LanguageLabel';
import { veltro } from '@/framework/veltro';
import { UIID } from '@/model/UIID';
import {
  banner,
  button,
  COLORS,
  column,
  fullScreen,
  grid,
  group,
  iconButton,
  kitPicture,
  plate,
  scrollArea,
  skeleton,
  tapArea,
  use,
} from '@/ui/kit';
import { ResCtrl } from '@/ui/res/ResCtrl';
import { popUpOf } from '@/ui/view/bindingOf';
import { isHost } from '../entrance';
import { LudoRoom } from '../LudoRoom';
import { ChatKind, EMOJI_IDS, ownMessage, reportChatUse } from './messages';
import { HOST_PHRASES, PHRASES } from './phrases';

const WIDTH = 672;
/**
 * Five tiles with their gaps take 5 × 118 + 4 × 8 = 622, and three phrases take 3 × 200 + 2 × 10 =
 * 620, so both just fit.
 */
const INNER = 624;
const TILE = { w: 118, h: 118 };

const hostPhrase = (text: string) => button(text, { text, tone: 'pink', w: INNER, h: 66, size: 26 });
const phrase = (text: string) => button(text, { text, tone: 'blue', w: 200, h: 76, size: 28 });

/**
 * The node is named by the emoji's id, and a tap sends that name, so the two must stay the same.
 */
const emoji = (id: string, index: number) =>
  tapArea(
    id,
    TILE,
    plate('Tile', { ...TILE, color: COLORS.paper }),
    skeleton(`spine${index + 1}`, { src: `${ResCtrl.Ins.resEmoji}/${id}`, animation: 'animation', scale: 0.76 }),
  );

const layout = fullScreen(
  'EmojiPopUp',
  group(
    'Panel',
    { pin: 'fill' },
    tapArea('closeLeftDownBtn', { pin: 'fill', zoomScale: 1, feedback: 'none' }),
    column(
      'emojiBg',
      {
        w: WIDTH,
        anchor_y: 0,
        pin: { bottom: 92 },
        padding: 30,
        with: [use(Sprite, { picture: kitPicture('panel') }), use(BlockInput)],
      },
      group(
        'Head',
        { w: WIDTH, h: 22 },
        banner('Heading', { text: 'title_emoji', w: 300, h: 84, y: 34 }),
        iconButton('closeBtn', 'close', { x: WIDTH / 2 - 28, y: 30, turns: 'self' }),
      ),
      column('layoutCrusherWordsBtns', { w: INNER, gap: 6 }, ...HOST_PHRASES.map(hostPhrase)),
      grid('layoutWordsBtns', { columns: 3, gap: 10, turns: 'self' }, ...PHRASES.map(phrase)),
      scrollArea(
        'ScrollViewEmoji',
        { w: INNER, h: 244, columns: 5, gap: 8, content: 'content' },
        ...EMOJI_IDS.map(emoji),
      ),
    ),
  ),
);

export class RelatedEmojiPopUp extends popUpOf(layout, 'emojiBg')<undefined> {}

/** Ready-made phrases and emoji. They are free at every table. */
export class EmojiPopUp extends RelatedEmojiPopUp {
  override initUI(): void {
    // The host's phrases are built for everybody and only hidden here, so a change of `isCrush`
    // shows at the next opening.
    this.layoutCrusherWordsBtns.active = isHost();
  }

  override initEvent(on: boolean): void {
    for (const button of [...this.layoutCrusherWordsBtns.children, ...this.layoutWordsBtns.children]) {
      // The key is read from the label at the moment of the tap.
      this.wireTap(on, button, () => this.onClickWordsBtn(button.getComponentInChildren(LanguageLabel)?.dataID ?? ''));
    }
    for (const button of this.content.children) this.wireTap(on, button, () => this.onClickEmojiBtn(button.name));
    this.wireTaps(on, { closeBtn: this.onClickCloseBtn, closeLeftDownBtn: this.onClickCloseBtn });
  }

  onClickWordsBtn(key: string): void {
    this.send(ChatKind.Phrase, key);
  }

  onClickEmojiBtn(id: string): void {
    this.send(ChatKind.Emoji, id);
  }

  onClickCloseBtn(): void {
    veltro.gui.remove(UIID.Emoji);
  }

  /**
   * Closing last means that one opening sends at most one message by tap.
   */
  private send(kind: ChatKind, content: string): void {
    reportChatUse(kind);
    LudoRoom.inst.requestSendChatMessage(ownMessage(kind, content));
    this.onClickCloseBtn();
  }
}
