/** The pieces of both login screens. */
import { type ButtonOptions, button, COLORS, group, label, type Placement, picture, plate, type Tone } from '@/ui/kit';
import type { Provider } from './socialSignIn';

const loginPicture = (name: string) => `ui/gui/login/texture/${name}`;

export const WAY_IN = { w: 540, h: 88 };

/**
 * The Record type makes a provider without a look a compile error.
 */
const LOOKS: Record<Provider, { tone: Tone; text: string }> = {
  facebook: { tone: 'blue', text: 'btn_connect_with_fb' },
  google: { tone: 'red', text: 'translate_558' },
  apple: { tone: 'violet', text: 'btn_connect_with_apple' },
};

/**
 * The size comes from WAY_IN and the tone and text from LOOKS. The icon's file is named after the
 * provider, so 'google' gives ui/gui/login/texture/google.
 */
export const providerLook = (provider: Provider): ButtonOptions<never> => ({
  ...WAY_IN,
  ...LOOKS[provider],
  size: 32,
  icon: loginPicture(provider),
});

/**
 * Generic, so that the provider's literal type can carry over into the node's name: 'apple' gives
 * 'appleBtn'.
 */
export const providerButton = <P extends Provider>(provider: P) => button(`${provider}Btn`, providerLook(provider));

/**
 * The icon's name serves both as the picture's node name and as its file name. Plates are 184 wide
 * and are placed 196 apart, which leaves a gap of 12.
 */
const benefit = <Name extends string>(icon: Name, text: string, x: number) =>
  plate(
    'Benefit',
    { x, w: 184, h: 156 },
    picture(icon, { src: loginPicture(icon), size: 88, y: 28 }),
    label('Caption', { text, y: -44, w: 168, h: 56, size: 21, lineHeight: 24, color: COLORS.ink }),
  );

/** What a social account is good for. */
export const benefits = (placement: Placement) =>
  group(
    'settingMc',
    { turns: 'children', ...placement },
    benefit('icon_upload', 'login_benefit_save', -196),
    benefit('icon_devices', 'login_benefit_devices', 0),
    benefit('icon_login_rank', 'login_benefit_friends', 196),
  );
