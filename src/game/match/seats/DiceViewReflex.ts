/*
 * Draws one die face and, when it was given a choice and not a bare number, lets a tap send that
 * choice to the room. `initUI` picks the face and enables the button, and the tap handler takes
 * the piece and its target from the same params.
 */
import type { MoveItem } from '@/model/wire/ludo';
import { picture, prefab, tapArea } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { BoardPicture } from '../../board/boardArt';
import { LudoRoom } from '../LudoRoom';

/** A die that, when tapped, moves a piece. */
export interface DieChoice {
  type: 'choose';
  chessId: number;
  info: MoveItem;
}

export const DIE_VIEW_SIZE = 92;

const box = { w: DIE_VIEW_SIZE, h: DIE_VIEW_SIZE };
const layout = prefab('DiceView', box, tapArea('diceBtn', { ...box, feedback: 'none' }, picture('diceSpr', box)));

export class RelatedDiceView extends bindingOf(layout)<number | DieChoice> {}

/** One face of a die, in a seat's list or in the die-choice bubble. */
export class DiceViewReflex extends RelatedDiceView {
  override onLoad(): void {
    super.onLoad();
    this.___complete();
  }

  override initUI(params: number | DieChoice): void {
    this.diceSpr.picture = BoardPicture.dieFace(this.getDiceNum());
    // A bare number is display only; a `DieChoice` object is what makes the die tappable.
    this.diceBtn.enabled = typeof params === 'object';
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { diceBtn: this.clickBtnChooseChess });
  }

  getDiceNum(): number {
    return typeof this.params === 'number' ? this.params : (this.params.info.choosedNum ?? 0);
  }

  private clickBtnChooseChess(): void {
    // Also narrows the type, so that `info` and `chessId` can be read below.
    if (typeof this.params === 'number') return;
    const { targetArea = 'RED', targetGridIndex = 0 } = this.params.info;
    LudoRoom.inst.requestChooseChess(this.params.chessId, this.getDiceNum(), targetArea, targetGridIndex);
  }
}
