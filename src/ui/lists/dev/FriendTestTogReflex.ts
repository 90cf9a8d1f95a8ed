/*
 * Sets an input field beside a button and binds both to the class, which only fills in the
 * placeholder.
 */
import { button, inputField, prefab } from '../../kit';
import { bindingOf } from '../../view/bindingOf';

const layout = prefab(
  'FriendTestTog',
  { w: 640, h: 92 },
  inputField('findIpt', { x: -95, w: 450 }),
  button('findBtn', { string: '查ID', tone: 'blue', x: 235, w: 170, h: 80 }),
);

export class RelatedFriendTestTog extends bindingOf(layout) {}

/** A developer's search row. Its button leads nowhere. */
export class FriendTestTogReflex extends RelatedFriendTestTog {
  override initUI(): void {
    this.findIpt.placeholder = 'Enter text here...';
  }
}
