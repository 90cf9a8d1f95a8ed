/** What the hosts' screens have in common. */
import { BlockInput } from '@/engine';
import { group, kitPicture, type Placement, picture, skeleton, use } from '@/ui/kit';
import { GRAND_PORTRAIT, hostPicture, RISING_HEARTS } from './hostArt';

/** The dusk behind a whole screen. It keeps touches from the screens beneath. */
export const lounge = () =>
  picture(
    'Lounge',
    { src: hostPicture('lounge'), fit: 'cover', pin: 'glass', with: [use(BlockInput)] },
    skeleton('Hearts', { src: RISING_HEARTS, animation: 'idle' }),
  );

export const portraitSprite = <Name extends string>(name: Name, size: number, src?: string) =>
  picture(name, { src, size, fit: 'cover', round: true });

/** Holds a portrait's place until the picture has come. */
export const silhouette = <Name extends string>(name: Name, size: number, placement: Placement = {}) =>
  group(
    name,
    placement,
    picture('Disc', { src: kitPicture('disc'), size, color: '#FFD3E8' }),
    picture('Figure', { src: kitPicture('glyph-user'), size: size * 0.62, color: '#F59BC6' }),
  );

/** A host's portrait, large and in a golden wreath. */
export const grandPortrait = <Name extends string, Spare extends string>(name: Name, spare: Spare) =>
  [
    silhouette(spare, GRAND_PORTRAIT),
    portraitSprite(name, GRAND_PORTRAIT),
    picture('Wreath', { src: hostPicture('wreath') }),
  ] as const;
