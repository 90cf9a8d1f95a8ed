import type { Color, Rect } from '../math';
import type { TextAlign } from '../text/layout';

export type InputMode = 'text' | 'numeric' | 'email';

/** What the host's text field shows, and where. Lengths are in world units. */
export interface FieldState {
  text: string;
  placeholder: string;
  box: Rect;
  fontSize: number;
  color: Color;
  align: TextAlign;
}

export interface FieldRequest {
  inputMode: InputMode;
  multiline: boolean;
  maxLength: number;
  /** The whole text, after the player changed it. */
  onInput(text: string): void;
  onReturn(): void;
  /** The host took the focus away, as when the keyboard is dismissed. */
  onBlur(): void;
}

export interface TextField {
  show(state: FieldState): void;
  close(): void;
}

/** The host's way to open a focused text field, with its keyboard. Without one, an edit box is typed into from code. */
export const textInput: { open: ((request: FieldRequest, state: FieldState) => TextField) | null } = { open: null };
