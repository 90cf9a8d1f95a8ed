import type { Node } from '@/engine';
import { addView } from '../view/addView';
import { type AvatarViewParams, AvatarViewReflex } from './AvatarViewReflex';

/** Shows a player in the holder's widget, or with nothing hides it. A widget ends when its row is put aside. */
export function showAvatar(holder: Node, params: AvatarViewParams): AvatarViewReflex;
export function showAvatar(holder: Node, params: AvatarViewParams | undefined): AvatarViewReflex | undefined;
export function showAvatar(holder: Node, params: AvatarViewParams | undefined): AvatarViewReflex | undefined {
  const view = holder.getComponentInChildren(AvatarViewReflex) ?? undefined;
  if (view) view.node.active = params !== undefined;
  if (!params) return view;
  if (!view) return addView(holder, AvatarViewReflex, params);
  // One that has yet to start reads its parameters then.
  view.params = params;
  void view.updateInfo(params);
  return view;
}
