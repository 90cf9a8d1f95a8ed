/*
 * Makes a tile report its gender when tapped, and shows or hides its highlight.
 */
import { Component } from '@/engine';

/** One choice of the gender picker. */
export class SelectGenderItem extends Component {
  /**
   * Does nothing until `updateInfo` replaces it.
   */
  private choose = (): void => {};

  override onLoad(): void {
    // Registered once, and looks up `choose` at each tap, so a redraw adds no second listener.
    this.node.on('click', () => this.choose());
  }

  updateInfo(picker: { updateGender(gender: number): void }, gender: number, selected: boolean): void {
    this.choose = () => {
      if (!selected) picker.updateGender(gender);
    };
    const background = this.node.child('SelectBg');
    if (background) background.active = selected;
  }
}
