import type { Stories } from '@tools/gallery/story';
import { group } from '../kit';
import { type AvatarViewParams, AvatarViewReflex } from './AvatarViewReflex';

const PLAYERS: AvatarViewParams[] = [
  { frame: -1 },
  { locally: 106001 },
  { locally: 106004, frame: 102003 },
  { locally: 106007, frame: 102006 },
  { locally: 106002 },
  { locally: 106009, frame: 102001 },
];

export default {
  async players(stage) {
    const seat = (index: number) =>
      stage.show(group('Seat', { x: index % 2 ? 160 : -160, y: 340 - 340 * Math.floor(index / 2), scale: 2 }));
    const avatars = await Promise.all(PLAYERS.map((player, index) => seat(index).addReflex(AvatarViewReflex, player)));
    avatars[4]?.showCD(true, false, 10, 0.7);
    avatars[5]?.showCD(true, true, 3, 0.3);
  },
} satisfies Stories;
