/*
 * Shows eight avatars in two columns for the gallery: six made from presets and frames, then two
 * with remote addresses. The photograph is drawn on a canvas and put on the server before the
 * avatars are built, so that its address answers when they ask for it.
 */
import type { Stories } from '@tools/gallery/story';
import { netConfig } from '@/net/netConfig';
import { group } from '../kit';
import { type AvatarViewParams, AvatarViewReflex } from './AvatarViewReflex';

/**
 * Positions matter: the fifth and sixth get the turn ring below, and the remote pictures follow
 * from index 6.
 */
const PLAYERS: AvatarViewParams[] = [
  { frame: -1 },
  { locally: 106001 },
  { locally: 106004, frame: 102003 },
  { locally: 106007, frame: 102006 },
  { locally: 106002 },
  { locally: 106009, frame: 102001 },
];

const PHOTO = { path: '/photos/sunset.png', width: 300, height: 150 };

/** A wide photograph, to show the cropping. */
async function photoBytes(): Promise<number[]> {
  const canvas = new OffscreenCanvas(PHOTO.width, PHOTO.height);
  const pen = canvas.getContext('2d');
  for (const [fillStyle, radius] of [
    ['#F5741A', 200],
    ['#FFB85C', 70],
    ['#FFE066', 40],
  ] as const) {
    // Without a new path, filling a smaller circle would repaint the larger ones in its colour.
    pen?.beginPath();
    pen?.arc(PHOTO.width / 2, PHOTO.height * 0.7, radius, 0, 2 * Math.PI);
    Object.assign(pen ?? {}, { fillStyle });
    pen?.fill();
  }
  return [...new Uint8Array(await (await canvas.convertToBlob()).arrayBuffer())];
}

export default {
  /** Presets and frames, the turn ring, and in the last row a remote picture and a dead address. */
  async players(stage) {
    await stage.server.putFile(PHOTO.path, await photoBytes());
    const remote = [PHOTO.path, '/photos/gone.png'].map((path) => ({ avatar: new URL(path, netConfig.http).href }));
    // Index 5 lands at x 160, y 450 - 300 * 2 = -150.
    const seat = (index: number) =>
      stage.show(group('Seat', { x: index % 2 ? 160 : -160, y: 450 - 300 * Math.floor(index / 2), scale: 2 }));
    const avatars = await Promise.all(
      [...PLAYERS, ...remote].map((player, index) => seat(index).addReflex(AvatarViewReflex, player)),
    );
    avatars[4]?.showCD(true, false, 10, 0.7);
    avatars[5]?.showCD(true, true, 3, 0.3);
    // Only the photograph is waited for; the dead address never brings a picture.
    await stage.until(() => avatars[6]?.avatarSpr.spriteFrame?.width === PHOTO.width);
  },
} satisfies Stories;
