import { type Node, Skeleton, type Sprite, type SpriteFrame } from '@/engine';
import { TablePropsList } from '@/model/tables/TablePropsList';
import { ResCtrl } from '../res/ResCtrl';

/** The two faces of a reward's picture, of which one shows. */
export interface IconSlots {
  iconSpr: Sprite;
  iconSpine: Node;
}

/** Gives a sprite the picture that is on its way, if the sprite is still there by then. */
export async function showWhenLoaded(sprite: Sprite, picture: Promise<SpriteFrame | null>): Promise<void> {
  const frame = await picture;
  if (sprite.isValid) sprite.spriteFrame = frame;
}

/** Shows an item's looping animation if its row names one, else its still picture. */
export async function showProp(
  { iconSpr, iconSpine }: IconSlots,
  id: number,
  still: (id: number) => Promise<SpriteFrame | null> = ResCtrl.Ins.getPropsIconAsync,
): Promise<void> {
  const { animation } = new TablePropsList().init(id);
  const data = animation ? await ResCtrl.Ins.getPropsSpineAsync(id) : null;
  if (!iconSpine.isValid) return;
  if (!animation || !data) return showWhenLoaded(iconSpr, still(id));
  iconSpr.node.active = false;
  iconSpine.active = true;
  const skeleton = iconSpine.getOrAddComponent(Skeleton);
  skeleton.skeletonData = data;
  void skeleton.play(animation, true);
}
