/** What the loading and the login screen have in common, so that one gives way to the other without a jump. */
import { button, COLORS, group, kitPicture, MARGIN, type Placement, picture, rays, skeleton } from '@/ui/kit';

export const LOGO_HEIGHT = 560;

const titlePicture = (name: string) => `loading/texture/${name}`;

/** Two corners of a board, lying faintly in the backdrop. */
export const stamp = () =>
  group(
    'background_stamp',
    { pin: 'fill' },
    picture('Upper', { src: titlePicture('stamp'), size: 520, angle: 24, pin: { top: -190, right: -230 } }),
    picture('Lower', { src: titlePicture('stamp'), size: 620, angle: -16, pin: { bottom: -220, left: -270 } }),
  );

export const logo = (placement: Placement) =>
  group(
    'logo',
    placement,
    picture('Halo', { src: kitPicture('halo'), size: 760, color: '#B48CFF', alpha: 0.55 }),
    rays('Rays', { size: 860, color: COLORS.mist, alpha: 0.3 }),
    skeleton('Emblem', { src: 'loading/spine/logo', animation: 'idle', y: -20 }),
  );

export const customerButton = () =>
  button('customerBtn', {
    tone: 'violet',
    w: 72,
    h: 72,
    icon: titlePicture('service'),
    pin: { top: MARGIN, left: MARGIN },
  });

export const fixButton = () =>
  button('fixBtn', {
    tone: 'violet',
    w: 176,
    h: 72,
    icon: titlePicture('repair'),
    text: 'Fix',
    size: 28,
    pin: { top: MARGIN, right: MARGIN },
  });
