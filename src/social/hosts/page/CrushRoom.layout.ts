/*
 * Lays out a host's full-screen page: portrait, name, three buttons, balances and the hidden
 * waiting overlay. `CrushRoom` finds its nodes by the names given here, so a renamed node must be
 * renamed there too.
 */
import type { CrushAnchor } from '@/net/api/chat';
import { button, embed, FULL_SCREEN, fullScreen, group, iconButton, label, MARGIN, rays, tapArea } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { CurrencyMenu } from '@/ui/widgets/CurrencyMenu';
import { playButton, voiceButton } from '../buttons/buttons.layout';
import { GRAND_PORTRAIT } from '../look/hostArt';
import { grandPortrait, lounge } from '../look/lounge.layout';
import { connecting } from '../waiting/connecting.layout';

const PORTRAIT_Y = 210;
/**
 * With x at -148 and 148, the two buttons leave a gap of 24 and span 568 together, which is the
 * width of the play button below.
 */
const PAIR = { y: -210, w: 272, h: 112 };

/**
 * `matchingNode` starts inactive and follows the page's content, so it covers that content when
 * shown. `closeBtn` comes after it and is switched separately by `CrushRoom`.
 */
const layout = fullScreen(
  'CrushRoom',
  lounge(),
  rays('Rays', { y: PORTRAIT_Y, size: 760, color: '#FFB3D9', alpha: 0.55 }),
  tapArea(
    'avatarNode',
    { y: PORTRAIT_Y, w: GRAND_PORTRAIT, h: GRAND_PORTRAIT },
    ...grandPortrait('avatarSpr', 'Silhouette'),
  ),
  label('nicknameTxt', { y: -70, w: 600, size: 64, outline: 'pink' }),
  voiceButton({ ...PAIR, x: -148 }),
  button('chatBtn', { ...PAIR, x: 148, tone: 'orange', glyph: 'chat', text: 'translate_596', turns: 'both' }),
  playButton({ y: -366, w: 568, h: 136 }, 'translate_544'),
  group('topBar', { x: -108, w: 444, h: 76, pin: { top: MARGIN }, turns: 'self' }, embed('currencyMenu', CurrencyMenu)),
  group('matchingNode', { ...FULL_SCREEN, active: false }, ...connecting()),
  iconButton('closeBtn', 'close', { tone: 'pink', w: 76, h: 76, pin: { top: MARGIN, right: MARGIN }, turns: 'self' }),
);

export class RelatedCrushRoom extends bindingOf(layout)<CrushAnchor> {}
