import type { Node } from '@/engine';
import { addView } from '../view/addView';
import { type AvatarViewParams, AvatarViewReflex } from './AvatarViewReflex';

/** Shows a player in the holder's widget, or with nothing hides it. A widget ends when its row is put aside. */
export function showAvatar(holder: Node, params: AvatarViewParams | undefined): void {
  const view = holder.getComponentInChildren(AvatarViewReflex);
  if (view) view.node.active = params !== undefined;
  if (!params) return;
  if (!view) {
    addView(holder, AvatarViewReflex, params);
    return;
  }
  // One that has yet to start reads its parameters then.
  view.params = params;
  void view.updateInfo(params);
}
