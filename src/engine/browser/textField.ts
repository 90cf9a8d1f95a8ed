import { screen } from '../screen';
import { cssFont } from '../text/typeface';
import { type FieldRequest, type FieldState, type TextField, textInput } from '../widgets/textInput';

const BARE_STYLE =
  'position:fixed;left:0;top:0;z-index:1;transform-origin:0 0;box-sizing:border-box;margin:0;padding:0;border:0;' +
  'outline:0;background:none;resize:none;user-select:text;-webkit-user-select:text';

/** Lets edit boxes lay a real input element over the game's frame. */
export function installTextFields(frame: HTMLElement): void {
  textInput.open = (request, state) => new ElementField(frame, request, state);
}

class ElementField implements TextField {
  private readonly element: HTMLInputElement | HTMLTextAreaElement;
  private readonly listeners = new AbortController();

  constructor(
    private readonly frame: HTMLElement,
    request: FieldRequest,
    state: FieldState,
  ) {
    const element = document.createElement(request.multiline ? 'textarea' : 'input');
    this.element = element;
    element.style.cssText = BARE_STYLE;
    element.inputMode = request.inputMode;
    element.enterKeyHint = request.multiline ? 'enter' : 'done';
    element.maxLength = request.maxLength;
    element.autocomplete = 'off';
    element.dir = 'auto';
    this.listen(request);
    this.show(state);
    document.body.append(element);
    element.focus();
    element.setSelectionRange(state.text.length, state.text.length);
  }

  show({ text, placeholder, box, fontSize, color, align }: FieldState): void {
    const { element } = this;
    // Writing even an equal value would break off a word that an input method is composing.
    if (element.value !== text) element.value = text;
    element.placeholder = placeholder;
    const frame = this.frame.getBoundingClientRect();
    const zoom = frame.width / screen.size.width;
    const left = frame.left + box.x * zoom;
    const top = frame.bottom - (box.y + box.height) * zoom;
    // Sized in world units and scaled down, because phones zoom the page in on a field with small type.
    Object.assign(element.style, {
      transform: `translate(${left}px, ${top}px) scale(${zoom})`,
      width: `${box.width}px`,
      height: `${box.height}px`,
      font: cssFont('bold', fontSize),
      textAlign: align,
      color,
    });
  }

  close(): void {
    this.listeners.abort();
    this.element.remove();
  }

  private listen({ multiline, onInput, onReturn, onBlur }: FieldRequest): void {
    const element: HTMLElement = this.element;
    const { signal } = this.listeners;
    const onKey = (event: KeyboardEvent) => {
      if (event.isComposing) return;
      if (event.key === 'Enter' && !multiline) onReturn();
      if (event.key === 'Escape') onBlur();
    };
    element.addEventListener('keydown', onKey, { signal });
    element.addEventListener('input', () => onInput(this.element.value), { signal });
    // Switching to another app, say to copy a code, blurs the element too but is no end of editing.
    element.addEventListener('blur', () => document.hasFocus() && onBlur(), { signal });
  }
}
