import { Mask } from '@/engine';
import { hallPicture } from '../hall/hallArt';
import { group, kitPicture, picture, plate, prefab, richText, use } from '../kit';

const TRACK = { w: 672, h: 44 };

/** The only pictures that an announcement can show. */
const PICTURES = { coin: kitPicture('coin'), diamond: kitPicture('diamond'), trophy: hallPicture('entry-rank') };

/** The empty strip. A page that keeps one beneath the marquee does not blink between announcements. */
export const lampTrack = () =>
  plate(
    'Track',
    { ...TRACK, color: '#211262', turns: 'children' },
    picture('Megaphone', { src: hallPicture('megaphone'), x: 28 - TRACK.w / 2, size: 38, motion: 'sway' }),
  );

export const layout = prefab(
  'HorseRaceLamp',
  TRACK,
  lampTrack(),
  group(
    'Panel',
    { x: 20, turns: 'both', w: TRACK.w - 68, h: TRACK.h, with: [use(Mask)] },
    richText('Words', { anchor_x: 0, size: 24, lineHeight: 32, color: '#EDE6FF', pictures: PICTURES }),
  ),
);
