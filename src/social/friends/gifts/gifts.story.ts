/*
 * Gallery stories that each put one gift view on the stage and return once there is something to
 * look at. Positions given in the stage's own coordinates are turned into world positions before a
 * view gets them. The picker and the dialog are ready when a gift button can be found. The flight
 * and the effect wait for their skeleton's data, play for 1.2 seconds and are then frozen, so that
 * the picture holds still in mid-motion.
 */
import type { Stage } from '@tools/gallery/Stage';
import type { Stories } from '@tools/gallery/story';
import { director, Skeleton } from '@/engine';
import { UIID } from '@/model/UIID';
import { addView } from '@/ui/view/addView';
import { GiftDialogReflex } from './GiftDialogReflex';
import { GiftPlayingReflex } from './GiftPlayingReflex';
import { GiftOrigin } from './giftParams';

const CROWN = 100007;

const at = (stage: Stage, x: number, y: number) => stage.node.toWorld({ x, y });

/** Holds what is playing at a moment worth seeing. */
async function freezeAfter(stage: Stage, seconds: number): Promise<void> {
  await stage.wait(seconds);
  // The search covers the whole scene, because an opened popup need not stand under the stage's
  // own node. Freezing before the wait would show the first frame.
  for (const skeleton of director.scene.getComponentsInChildren(Skeleton)) skeleton.timeScale = 0;
}

export default {
  async pickerAtSeat(stage) {
    await stage.signIn();
    const place = { targetWorldPos: at(stage, 320, 520), offset: { x: 0, y: -30 }, dir: { x: 0, y: 1 } };
    await stage.open(UIID.GiftPopUp, { targetInfo: { userId: '9000001' }, fromId: GiftOrigin.Seat, ...place });
    await stage.find('giftItemBtn');
  },
  async dialogAtSeat(stage) {
    await stage.signIn();
    addView(stage.node, GiftDialogReflex, {
      mine: 0,
      seat: 1,
      info: { userId: '9000001' },
      pitch: at(stage, -280, -380),
    });
    await stage.find('giftItemBtn');
  },
  async flight(stage) {
    await stage.signIn();
    const ends = { from: at(stage, -280, -380), target: at(stage, 220, 400), fcs: 0, tcs: 2 };
    addView(stage.node, GiftPlayingReflex, { id: 100001, ...ends });
    await stage.until(() => stage.node.getComponentInChildren(Skeleton)?.skeletonData);
    await freezeAfter(stage, 1.2);
  },
  async effect(stage) {
    const spineResPath = `ui/gui/hall/spine/gift/gift-${CROWN}`;
    const effect = await stage.open(UIID.EffectPopUp, {
      spineResPath,
      effectType: 0,
      startWorldPos: at(stage, 90, -300),
    });
    await stage.until(() => effect?.getComponentInChildren(Skeleton)?.skeletonData);
    await freezeAfter(stage, 1.2);
  },
} satisfies Stories;
