/*
 * Lets the player choose one of three genders and announces the choice by event on Confirm. The
 * choice is kept in `params.gender`: a tapped tile calls `updateGender`, which stores it and
 * redraws all the tiles.
 */
import { veltro } from '@/framework/veltro';
import { GameEvent } from '@/model/GameEvent';
import { shownGender } from './genders';
import { RelatedSelectGender } from './SelectGender.layout';
import { SelectGenderItem } from './SelectGenderItem';

/** Hands a gender to the profile editor, which saves it later. */
export class SelectGender extends RelatedSelectGender {
  override initUI(): void {
    this.updateItem();
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { sureBtn: this.confirm });
  }

  updateGender(gender: number): void {
    this.params.gender = gender;
    this.updateItem();
  }

  updateItem(): void {
    // Any unusual value lights the undisclosed tile, so one tile is lit in every case.
    const chosen = shownGender(this.params.gender);
    // The index in this list serves as the gender's value, so the order must stay 0, 1, 2.
    const rows = [this.selectGenderItem0, this.selectGenderItem1, this.selectGenderItem2];
    for (const [gender, row] of rows.entries())
      row.getOrAddComponent(SelectGenderItem).updateInfo(this, gender, gender === chosen);
  }

  private confirm(): void {
    // Closing by any other way sends nothing, and the editor keeps its gender.
    veltro.message.dispatchEvent(GameEvent.GenderRe, this.params.gender);
    this.uiAniClose();
  }
}
