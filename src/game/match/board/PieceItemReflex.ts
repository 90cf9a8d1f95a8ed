/*
 * Describes a piece's node, a button around a skeleton that starts out unpressable, and gives it
 * the skin for `equip` once that has loaded.
 */
import { Button, Skeleton } from '@/engine';
import { prefab, skeleton, use } from '@/ui/kit';
import { ResCtrl } from '@/ui/res/ResCtrl';
import { bindingOf } from '@/ui/view/bindingOf';
import { BoardSpine } from '../../board/boardArt';

export interface PieceItemParams {
  pid: number;
  equip: number;
}

const layout = prefab(
  'PieceItem',
  { w: 72, h: 72, with: [use(Button, { interactable: false, zoomScale: 1 })] },
  skeleton('skinMc', { src: BoardSpine.basicPiece }),
);

export class RelatedPieceItem extends bindingOf(layout)<PieceItemParams> {}

/** The node of one piece, in its owner's skin. The board hears its taps. */
export class PieceItemReflex extends RelatedPieceItem {
  get skeleton(): Skeleton {
    return this.skinMc.getOrAddComponent(Skeleton);
  }

  async updateUI(params: PieceItemParams): Promise<void> {
    this.params = params;
    const data = await ResCtrl.Ins.getPieceSpineAsync(params.equip);
    // The skin may arrive after the node is gone or after a later call. Comparing `params` by
    // identity lets only the latest call set it.
    if (data && this.isValid && this.params === params) this.skeleton.skeletonData = data;
  }
}
