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

interface PropOptions {
  /** Loads the still picture, for an item whose picture is not its icon. */
  still?: (id: number) => Promise<SpriteFrame | null>;
  /** For slots that may be given another item while this one loads. */
  isWanted?: () => boolean;
}

/** Shows an item's looping animation if its row names one that can be had, else its still picture. */
export async function showProp(
  { iconSpr, iconSpine }: IconSlots,
  id: number,
  { still = ResCtrl.Ins.getPropsIconAsync, isWanted = () => true }: PropOptions = {},
): Promise<void> {
  const { animation } = new TablePropsList().init(id);
  const data = animation ? await ResCtrl.Ins.getPropsSpineAsync(id) : null;
  const picture = data ? null : await still(id);
  if (!iconSpine.isValid || !isWanted()) return;
  if (!animation || !data) {
    iconSpr.spriteFrame = picture;
    return;
  }
  iconSpr.node.active = false;
  iconSpine.active = true;
  const skeleton = iconSpine.getOrAddComponent(Skeleton);
  skeleton.skeletonData = data;
  void skeleton.play(animation, true);
}
