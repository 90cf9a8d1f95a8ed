import { Component } from '@/engine';

interface GenderPicker {
  updateGender(gender: number): void;
}

/** One choice of the gender picker. */
export class SelectGenderItem extends Component {
  private picker: GenderPicker | null = null;
  private gender = -1;
  private selected = false;

  override onLoad(): void {
    this.node.on('click', this.choose, this);
  }

  updateInfo(picker: GenderPicker, gender: number, selected: boolean): void {
    this.picker = picker;
    this.gender = gender;
    this.selected = selected;
    const background = this.node.child('SelectBg');
    if (background) background.active = selected;
  }

  private choose(): void {
    if (!this.selected) this.picker?.updateGender(this.gender);
  }
}
