/** The two things that a host sells, as buttons of any size. */
import { Sprite } from '@/engine';
import { badge, button, group, LIP, label, link, type Placement, slab, slabKind, type Tone, use } from '@/ui/kit';
import { abovePrice, price } from '@/ui/widgets/price';
import { AudioWaveController } from '../../chat/voice/AudioWaveController';
import { hostPicture } from '../look/hostArt';
import { Greeting } from './Greeting';

type Box = Placement & { w: number; h: number };

/** The measures of a face with a word above a price. */
function faceOf({ w, h }: Box, outline: Tone) {
  const lip = LIP[slabKind(h)];
  // A box of 144 by 84 gives 84 * 0.29 = 24.36, so letters of size 24, and a word at most 144 - 12
  // = 132 wide.
  const size = Math.round(h * 0.29);
  return {
    lip,
    lines: { y: lip / 2 },
    word: { size, outline, w: w - 12 },
    price: { size, outline, h: size, gap: 4 },
  };
}

/**
 * The two parts find their nodes by name through `link`, so `voiceProgressSpr`, `crushVoiceNormal`
 * and `crushVoiceWaiting` must keep the names given to them below.
 */
export function voiceButton(box: Box) {
  const { w, h } = box;
  const face = faceOf(box, 'blue');
  const parts = [
    use(AudioWaveController, { uiSpr: link('voiceProgressSpr', Sprite) }),
    use(Greeting, { normalFace: link('crushVoiceNormal'), waitingFace: link('crushVoiceWaiting') }),
  ];
  // Starts empty and fills sideways as `fillRange` grows towards 1. Its group is shorter than the
  // button by the lip, so the fill covers the face alone.
  const fill = use(Sprite, { picture: hostPicture('voice-fill'), fill: 'horizontal', fillRange: 0 });
  return button(
    'crushVoiceBtn',
    { ...box, tone: 'blue', greyWhenDisabled: false, turns: 'self', with: parts },
    group('voiceProgressSpr', { ...face.lines, w, h: h - face.lip, with: [fill] }),
    slab('voiceMask', { w, h, tone: 'slate', active: false }),
    group(
      'crushVoiceNormal',
      {},
      abovePrice(label('Word', { ...face.word, text: 'hosts_voice' }), price('Price', 'crushVoiceNumTxt', face.price)),
    ),
    label('crushVoiceWaiting', { ...face.word, ...face.lines, text: 'translate_545', active: false }),
  );
}

/** `text` is the key of its invitation. */
export function playButton(box: Box, text: string) {
  const { w, h } = box;
  const face = faceOf(box, 'green');
  // Shared by the two words that stand without a price. They take the middle of the face, moved by
  // half the lip, and start hidden, so that `crushPlay` is the one face on show at first.
  const alone = { ...face.word, ...face.lines, h: h - 24, active: false };
  // `crushPlay`, `crushPlayWaiting` and `crushPlayCancel` are the faces that `InviteButton`
  // switches between. The discount badge lies inside `crushPlay`, so it goes out of sight with the
  // price it belongs to.
  return button(
    'crushPlayBtn',
    { ...box, greyWhenDisabled: false, turns: 'self' },
    slab('playMask', { w, h, tone: 'slate', active: false }),
    group(
      'crushPlay',
      {},
      abovePrice(
        label('Word', { ...face.word, text }),
        price('Price', 'crushPlayNumTxt', { ...face.price, currency: 'diamond' }),
      ),
      badge('crushDiscount', {
        tone: 'red',
        caption: 'crushDiscountTxt',
        x: w / 2 - 28,
        y: 2 - h / 2,
        w: 76,
        h: 36,
        angle: 8,
        active: false,
        turns: 'self',
      }),
    ),
    label('crushPlayWaiting', { ...alone, text: 'translate_545' }),
    label('crushPlayCancel', { ...alone, text: 'translate_546' }),
  );
}
