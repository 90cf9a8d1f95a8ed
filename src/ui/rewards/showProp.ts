import { type Node, Skeleton, type Sprite, type SpriteFrame } from '@/engine';
import { TablePropsList } from '@/model/tables/TablePropsList';
import { ResCtrl } from '../res/ResCtrl';

/** The two faces of a reward's picture, of which one shows. */
export interface IconSlots {
  iconSpr: Sprite;
  iconSpine: Node;
}

/** Gives a sprite the picture that is on its way, unless by then it is gone or has been asked to show another. */
export async function showWhenLoaded(sprite: Sprite, picture: Promise<SpriteFrame | null>): Promise<void> {
  const isReserved = sprite.reserve();
  const frame = await picture;
  if (isReserved()) sprite.spriteFrame = frame;
}

interface PropOptions {
  /** Loads the still picture, for an item whose picture is not its icon. */
  still?: (id: number) => Promise<SpriteFrame | null>;
}

/** Shows an item's looping animation if its row names one that can be had, else its still picture. The last one wins. */
export async function showProp(
  { iconSpr, iconSpine }: IconSlots,
  id: number,
  { still = ResCtrl.Ins.getPropsIconAsync }: PropOptions = {},
): Promise<void> {
  const isReserved = iconSpr.reserve();
  const { animation } = new TablePropsList().init(id);
  const data = animation ? await ResCtrl.Ins.getPropsSpineAsync(id) : null;
  const picture = data ? null : await still(id);
  if (!isReserved()) return;
  iconSpr.node.active = !data;
  iconSpine.active = !!data;
  if (!animation || !data) {
    iconSpr.spriteFrame = picture;
    return;
  }
  const skeleton = iconSpine.getOrAddComponent(Skeleton);
  skeleton.skeletonData = data;
  void skeleton.play(animation, true);
}
