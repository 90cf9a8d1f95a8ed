/*
 * Shows one card in several ways that can be compared by eye: the card itself, a sprite fed by a
 * camera that sits inside the card, and a still capture that goes through base64 and back into a
 * texture. All are drawn at the size of one shared constant.
 */
import type { Stories } from '@tools/gallery/story';
import { assetFiles, Camera, Sprite, SpriteFrame } from '@/engine';
import { veltro } from '@/framework/veltro';
import { group, kitPicture, link, picture, slab, use } from '../kit';
import { RtToSprite } from './RtToSprite';
import { Screenshot } from './Screenshot';

const CARD = { w: 300, h: 240 };

export default {
  /** A card; below it a live camera's view of it; then its share image, encoded and read back. */
  async copies(stage) {
    // The camera's orthoHeight is half the card's height, 240 / 2 = 120, and its subject is the
    // card it sits in.
    const card = stage.show(
      slab(
        'Card',
        { ...CARD, y: 360, tone: 'green' },
        picture('Coin', { src: kitPicture('coin'), x: -70, y: 40, size: 110 }),
        group('Eye', { with: [use(Camera, { orthoHeight: CARD.h / 2, subject: link('Card') })] }),
      ),
    );
    const live = stage.show(picture('Live', CARD));
    live.addComponent(RtToSprite, {
      camera: card.getComponentInChildren(Camera) ?? undefined,
      sprite: live.getOrAddComponent(Sprite),
    });
    await stage.wait(0.2);
    const image = Screenshot.captureWechatShareImage(card, veltro.gui.camera);
    // The capture is bare base64, so the data URL prefix has to be added before it can load as a
    // texture.
    const texture = await assetFiles.texture(`data:image/png;base64,${image}`);
    stage.show(picture('Shared', { ...CARD, y: -360 })).getOrAddComponent(Sprite).spriteFrame = new SpriteFrame(
      texture,
    );
  },
} satisfies Stories;
