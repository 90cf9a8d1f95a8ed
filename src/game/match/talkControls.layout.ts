import { button, COLORS, glyph, group, kitPicture, label, link, picture, use, well } from '@/ui/kit';
import { Lamp } from './Lamp';
import { MatchPicture } from './matchArt';

const BOTTOM = 14;
export const MICROPHONE_PLACE = { w: 66, h: 66, pin: { left: 266, bottom: BOTTOM } };

const talkButton = <Name extends string>(name: Name, text: string, symbol: 'chat' | 'emoji', left: number) =>
  button(
    name,
    { tone: 'violet', w: 110, h: 66, pin: { left, bottom: BOTTOM } },
    glyph('Symbol', symbol, { size: 30, y: 13 }),
    label('Word', { text, size: 21, outline: 'violet', y: -13, w: 96 }),
  );

const microphone = use(Lamp, { checkMark: link('On'), uncheckMark: link('Off') });

/** Emoji, chat and the microphone, along the bottom edge of a match or a room. */
export const talkControls = [
  talkButton('chatEmojiBtn', 'btn_emoji', 'emoji', 24),
  talkButton('chatBtn', 'btn_chat', 'chat', 145),
  well(
    'voiceCost',
    { w: 234, h: 44, pin: { left: 331, bottom: BOTTOM + 12 }, active: false },
    label('voicePriceTxt', { size: 22, x: -15, w: 170 }),
    picture('Diamond', { src: kitPicture('diamond'), size: 30, x: 91 }),
  ),
  button(
    'voiceBtn',
    { tone: 'violet', ...MICROPHONE_PLACE, greyWhenDisabled: true, active: false },
    picture(
      'voiceLock',
      { src: MatchPicture.microphoneOff, y: 2 },
      glyph('Lock', 'lock', { size: 24, x: 18, y: -14, color: COLORS.gold }),
    ),
    group(
      'voiceTog',
      { y: 2, active: false, with: [microphone] },
      picture('On', { src: MatchPicture.microphone }),
      picture('Off', { src: MatchPicture.microphoneOff }),
    ),
  ),
] as const;
