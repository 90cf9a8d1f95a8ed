import { CHIP, markChip, RelatedSignatureEditItem, writeChip } from './SignatureItem';

export interface ChipState {
  Select: boolean;
  ContentKey: string;
  /** Whether a tap may toggle it. */
  canClick: boolean;
}

interface ChipOwner {
  onUpdateSelectSignature(key: string): void;
}

const OUT_OF_REACH_OPACITY = 130;

/** A label in the editor, which a tap chooses or drops. */
export class SignatureEditItem extends RelatedSignatureEditItem {
  private cfg?: ChipState;
  private editor?: ChipOwner;

  override initEvent(on: boolean): void {
    this.wireTap(on, this.ref.get('Btn') ?? this.node, this.toggle);
  }

  init(editor: ChipOwner): void {
    this.editor = editor;
  }

  updateInfo(state: ChipState): void {
    this.cfg = state;
    writeChip(this.node, state.ContentKey, CHIP.mark);
    this.showMarks(state);
  }

  /** A chosen label is left alone, so that it can always be dropped. */
  updateCanClick(allowed: boolean): void {
    if (!this.cfg || this.cfg.Select) return;
    this.cfg.canClick = allowed;
    this.showMarks(this.cfg);
  }

  getSelectSignKey(): string {
    return this.cfg?.Select ? this.cfg.ContentKey : '';
  }

  getSignKey(): string {
    return this.cfg?.ContentKey ?? '';
  }

  private toggle(): void {
    if (!this.cfg?.canClick) return;
    this.cfg.Select = !this.cfg.Select;
    this.showMarks(this.cfg);
    this.editor?.onUpdateSelectSignature(this.cfg.ContentKey);
  }

  private showMarks({ Select, canClick }: ChipState): void {
    markChip(this.node, { Select, Remove: Select, Add: canClick && !Select });
    this.node.opacity = Select || canClick ? 255 : OUT_OF_REACH_OPACITY;
  }
}
