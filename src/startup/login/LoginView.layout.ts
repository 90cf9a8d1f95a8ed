/*
 * Lays out the login screen: a logo over the backdrop, and below it a column with a card of social
 * sign-ins, the guest's "Play" button and the terms. The names given to the nodes become the
 * fields of the class at the end, through which the view reaches them. The view moves and scales
 * the logo and scales the agreement itself, so their placement here is only a start.
 */
import { Layout } from '@/engine';
import {
  backdrop,
  button,
  COLORS,
  checkbox,
  column,
  fullScreen,
  group,
  kitPicture,
  label,
  picture,
  plate,
  richText,
  row,
  tappable,
  use,
} from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { customerButton, fixButton, logo, stamp } from '../loading/title.layout';
import { benefits, providerLook, WAY_IN } from './signIn.layout';
import type { Provider } from './socialSignIn';

/**
 * The agreement is scaled down when it is wider than this, which is also the width of the column
 * around it.
 */
export const AGREEMENT_WIDTH = 672;

/**
 * Shared by the button and its veil, so that the veil covers it exactly.
 */
const PLAY = { w: 420, h: 112 };
const SMALL_PRINT = { size: 21, color: COLORS.mist };

/** Lies over a button until the terms are agreed to. */
const veil = <Name extends string>(name: Name, size: { w: number; h: number }) =>
  plate(name, { ...size, color: COLORS.mist, alpha: 0.55 });

/**
 * For 'google' this gives `googleBtn` with `googleOff` over it. The view puts the same names
 * together from the provider, so the endings must stay as they are.
 */
const wayIn = <P extends Provider>(provider: P) =>
  button(`${provider}Btn`, providerLook(provider), veil(`${provider}Off`, WAY_IN));

const link = <Name extends string>(name: Name, text: string) =>
  label(name, { ...SMALL_PRINT, text, color: COLORS.gold, with: tappable({}) });

const reward = (icon: 'coin' | 'diamond', amount: string) =>
  plate(
    'Reward',
    { w: 176, h: 46, color: COLORS.cream },
    picture('Icon', { src: kitPicture(icon), size: 56, x: -68 }),
    label('Amount', { string: amount, size: 30, color: COLORS.ink, x: 20, w: 116 }),
  );

const card = plate(
  'panel',
  {
    w: 640,
    radius: 40,
    color: COLORS.paper,
    with: [use(Layout, { type: 'vertical', resize: 'container', padding: 22, spacingY: 12 })],
  },
  group(
    'Offer',
    { w: 600, h: 44 },
    richText('offerRtx', { text: 'translate_576', size: 22, align: 'center', maxWidth: 600 }),
  ),
  row('Rewards', { h: 50, gap: 36 }, reward('coin', '+2,000'), reward('diamond', '+10')),
  benefits({ w: 580, h: 160 }),
  column('loginMc', { w: WAY_IN.w, gap: 10 }, wayIn('facebook'), wayIn('google'), wayIn('apple')),
);

/**
 * "Play" is 112 high around 38 and reaches from -18 to 94; the agreement is 48 high around -66 and
 * reaches from -90 to -42. Both fit into the 190, with 24 between them.
 */
const guestWay = group(
  'menuMc',
  { w: 672, h: 190 },
  button('playBtn', { ...PLAY, y: 38, text: 'btn_play', size: 52, glyph: 'play' }, veil('playOff', PLAY)),
  row(
    'agreement',
    { y: -66, h: 48, gap: 12, turns: 'self' },
    checkbox('agreeTog', { checked: true }),
    row(
      'termsAndPrivacy',
      { h: 48, gap: 6, turns: 'self' },
      label('Before', { ...SMALL_PRINT, text: 'terms_privacy_1' }),
      link('termsBtn', 'terms_privacy_terms'),
      label('Between', { ...SMALL_PRINT, text: 'terms_privacy_2' }),
      link('privacyBtn', 'terms_privacy_privacy'),
    ),
  ),
);

/**
 * `ways` hangs by its lower edge and grows upwards, so its `y + h` is its top. The view's `fit`
 * counts on that `anchor_y`.
 */
const layout = fullScreen(
  'LoginView',
  backdrop(),
  stamp(),
  logo({}),
  column('ways', { w: 672, gap: 20, anchor_y: 0, pin: { bottom: 24 } }, card, guestWay),
  customerButton(),
  fixButton(),
);

export class RelatedLoginView extends bindingOf(layout)<undefined> {}
