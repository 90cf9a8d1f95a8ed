import { Camera, Sprite } from '@/engine';
import { RtToSprite } from '@/ui/capture/RtToSprite';
import { group, link, picture, use } from '@/ui/kit';
import { DieModel } from './DieModel';
import { AT_REST } from './space';

/** A die that stands off the screen, and a camera's live picture of it, on which a drag turns it. */
export const turntable = group(
  'Turntable',
  {},
  group(
    'Die',
    { x: 2000, with: [use(DieModel, { pose: { ...AT_REST, position: [0, 0.5, 0] } })] },
    group('Eye', { with: [use(Camera, { orthoHeight: 150, subject: link('Die') })] }),
  ),
  picture('Live', {
    size: 480,
    with: [
      use(RtToSprite, {
        camera: link('Eye', Camera),
        sprite: link('Live', Sprite),
        rotation: true,
        model: link('Die'),
      }),
    ],
  }),
);
