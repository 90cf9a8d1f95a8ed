import type { Node } from '@/engine';
import type { BaseReflection } from '../view/BaseReflection';

/** For `initEvent`: shows a button's child of that name while a finger is on the button, and `allowed` agrees. */
export function wirePressedLook(
  view: Pick<BaseReflection, 'wire'>,
  on: boolean,
  button: Node,
  childName: string,
  allowed = () => true,
): void {
  const show = (pressed: boolean) => {
    const look = button.child(childName);
    if (look) look.active = pressed && allowed();
  };
  view.wire(on, button, 'touch-start', () => show(true));
  view.wire(on, button, 'touch-end', () => show(false));
  view.wire(on, button, 'touch-cancel', () => show(false));
}
