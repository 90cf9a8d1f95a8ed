import type { Skeleton } from '@/engine';
import { ResCtrl } from '@/ui/res/ResCtrl';

/** Loops an emoji once it has loaded. One that cannot be loaded leaves the skeleton empty. */
export async function playEmoji(skeleton: Skeleton, id: string, isStillWanted = () => true): Promise<boolean> {
  skeleton.skeletonData = null;
  const data = await ResCtrl.Ins.getAssetsEmojiSpinAsync(id);
  if (!skeleton.isValid || !isStillWanted()) return false;
  skeleton.skeletonData = data;
  if (data) void skeleton.play('animation', true);
  return true;
}
