import { Component } from '../Component';
import { director } from '../director';
import type { TouchPoints } from '../events';
import { covers } from '../hitTest';
import { input } from '../input';
import { Node } from '../Node';
import { Label } from '../text/Label';
import { latinDigits } from '../text/latinDigits';
import { MIN_TAP_SIZE } from './Button';
import { type FieldRequest, type FieldState, type InputMode, type TextField, textInput } from './textInput';
import { Widget } from './Widget';

/** "text-changed" tells of the player's changes alone. "editing-return" comes just before its "editing-ended". */
export type EditEvent = 'editing-began' | 'text-changed' | 'editing-return' | 'editing-ended';

declare module '../events' {
  interface NodeEvents extends Record<EditEvent, [box: EditBox]> {}
}

const INSET = 16;
const PLACEHOLDER_ALPHA = 0.5;
const HALF_A_PAIR_AT_THE_END = /[\uD800-\uDBFF]$/;

/**
 * A text that the player can change. While it has the focus, the host's own field lies over `textLabel`, so that
 * phone keyboards and input methods work. A touch elsewhere ends the editing before any node hears that touch.
 */
export class EditBox extends Component {
  static override readonly cloned = ['textLabel', 'placeholderLabel', 'string', 'maxLength', 'inputMode', 'multiline'];

  private static current: EditBox | null = null;

  /** The box that is being edited, if any. */
  static get focused(): EditBox | null {
    return EditBox.current;
  }

  /** Plain ones are made for a box that is given none. */
  textLabel: Label | null = null;
  placeholderLabel: Label | null = null;
  /** In UTF-16 units. */
  maxLength = 200;
  /** A "numeric" one takes nothing but digits. */
  inputMode: InputMode = 'text';
  multiline = false;

  private text = '';
  private hint: string | null = null;
  private field: TextField | null = null;

  get string(): string {
    return this.text;
  }
  set string(text: string) {
    this.text = text;
    this.refresh();
  }

  get placeholder(): string {
    return this.hint ?? this.placeholderLabel?.string ?? '';
  }
  set placeholder(hint: string) {
    this.hint = hint;
    this.refresh();
  }

  get isFocused(): boolean {
    return EditBox.current === this;
  }

  override onLoad(): void {
    this.node.minTapSize = MIN_TAP_SIZE;
    this.textLabel ??= this.makeLabel('text', 1);
    this.placeholderLabel ??= this.makeLabel('placeholder', PLACEHOLDER_ALPHA);
    this.refresh();
  }

  override onEnable(): void {
    this.node.on('touch-end', this.focus, this);
  }

  override onDisable(): void {
    this.node.off('touch-end', this.focus, this);
    this.dropFocus();
  }

  /** Ends the editing for a player who has been taken elsewhere. Nobody must take the text for an answer. */
  static drop(): void {
    EditBox.current?.dropFocus();
  }

  focus(): void {
    if (this.isFocused || !this.enabledInHierarchy) return;
    EditBox.current?.blur();
    EditBox.current = this;
    this.field = textInput.open?.(this.request, this.fieldState) ?? null;
    input.on('touch-start', this.onAnyTouch, this);
    director.on('after-update', this.refresh, this);
    this.refresh();
    this.node.emit('editing-began', this);
  }

  blur(): void {
    if (!this.isFocused) return;
    this.dropFocus();
    this.node.emit('editing-ended', this);
  }

  /** Takes the whole text as the player has typed it. */
  type(input: string): void {
    const typed = this.inputMode === 'numeric' ? latinDigits(input).replace(/\D/g, '') : input;
    const text =
      typed.length > this.maxLength ? typed.slice(0, this.maxLength).replace(HALF_A_PAIR_AT_THE_END, '') : typed;
    const changed = text !== this.text;
    this.string = text;
    if (changed) this.node.emit('text-changed', this);
  }

  /** The keyboard's return key. */
  submit(): void {
    this.node.emit('editing-return', this);
    this.blur();
  }

  private get request(): FieldRequest {
    return {
      inputMode: this.inputMode,
      multiline: this.multiline,
      maxLength: this.maxLength,
      onInput: (text) => this.type(text),
      onReturn: () => this.submit(),
      onBlur: () => this.blur(),
    };
  }

  private get fieldState(): FieldState {
    const { node = this.node, fontSize = 0, color = '#FFFFFF', align = 'left' } = this.textLabel ?? {};
    // A label that takes the size of its text says nothing about the room for typing.
    const frame = this.textLabel?.overflow === 'none' ? this.node : node;
    return { text: this.text, placeholder: this.placeholder, box: frame.worldBounds, fontSize, color, align };
  }

  private onAnyTouch({ location }: TouchPoints): void {
    if (!covers(this.node, location)) this.blur();
  }

  private dropFocus(): void {
    if (!this.isFocused) return;
    EditBox.current = null;
    input.offOwner(this);
    director.offOwner(this);
    this.field?.close();
    this.field = null;
    this.refresh();
  }

  private refresh(): void {
    const { textLabel, placeholderLabel, field, text, hint } = this;
    field?.show(this.fieldState);
    if (textLabel) {
      textLabel.string = text;
      textLabel.enabled = !field;
    }
    if (placeholderLabel) {
      if (hint !== null) placeholderLabel.string = hint;
      placeholderLabel.enabled = !field && text === '';
    }
  }

  private makeLabel(name: string, alpha: number): Label {
    const node = new Node(name);
    const { multiline } = this;
    const margin = multiline ? INSET : 0;
    const verticalAlign = multiline ? 'top' : 'center';
    const label = node.addComponent(Label, { overflow: 'clamp', wrap: multiline, align: 'left', verticalAlign, alpha });
    node.addComponent(Widget, { left: INSET, right: INSET, top: margin, bottom: margin });
    this.node.addChild(node);
    return label;
  }
}
