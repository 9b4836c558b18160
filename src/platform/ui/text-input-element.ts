import { fontStack, weightOf } from '../look/fonts';
import type { Box } from '../look/paint/box';
import type { TextStyle } from '../look/text-styles';
import { stage } from '../stage/stage';
import { frames } from '../time/time';

/** A text field that is being edited. Positions and sizes are in UI units. */
interface EditedField {
  readonly text: string;
  readonly textStyle: TextStyle;
  readonly align: 'left' | 'centre' | 'right';
  readonly isPassword: boolean;
  readonly isMultiline: boolean;
  /** Returns the field's current box, or `undefined` if it is hidden, which ends the editing. */
  findBox(): Box | undefined;
  /** Called with the typed text. Returns the part of it that is allowed. */
  typed(text: string): string;
  submitted(): void;
  /** Called when the editing has ended. */
  left(): void;
}

/**
 * Key code while an input method handles the key. In Safari this is the only sign that Enter confirms a composition.
 */
const inputMethodKey = 229;

export interface TextEditing {
  setText(text: string): void;
  end(): void;
}

/**
 * Places an HTML input element over a field, to support the phone's keyboard and all input methods. Returns `undefined`
 * without a page, as in Node.
 */
export function editField(field: EditedField): TextEditing | undefined {
  if (typeof HTMLInputElement === 'undefined') return undefined;
  const element = createElement(field);
  let isOver = false;
  const end = (): void => {
    if (isOver) return;
    isOver = true;
    stopFollowing();
    document.removeEventListener('pointerdown', leaveOutside, true);
    element.remove();
    // Phones scroll the page up for their keyboard, and some don't scroll back.
    scrollTo(0, 0);
    field.left();
  };
  const place = (): void => {
    const box = field.findBox();
    if (box) layOver(element, box);
    else end();
  };
  const take = (): void => {
    const accepted = field.typed(element.value);
    if (accepted !== element.value) element.value = accepted;
  };
  const leaveOutside = ({ target }: Event): void => {
    if (target !== element) end();
  };

  element.addEventListener('input', event => {
    // Text in composition isn't final yet.
    if (!(event as InputEvent).isComposing) take();
  });
  element.addEventListener('compositionend', take);
  element.addEventListener('keydown', event => {
    const { key, isComposing, keyCode } = event as KeyboardEvent;
    if (key !== 'Enter' || isComposing || keyCode === inputMethodKey || field.isMultiline) return;
    field.submitted();
    // Closes the phone's keyboard.
    if (matchMedia('(pointer: coarse)').matches) end();
  });
  element.addEventListener('blur', end);

  const stopFollowing = frames.onTick(place);
  document.addEventListener('pointerdown', leaveOutside, true);
  document.body.append(element);
  place();
  element.focus();
  return {
    setText: text => {
      element.value = text;
    },
    end,
  };
}

function createElement(field: EditedField): HTMLInputElement | HTMLTextAreaElement {
  const element = document.createElement(field.isMultiline ? 'textarea' : 'input');
  if (element instanceof HTMLInputElement) element.type = field.isPassword ? 'password' : 'text';
  element.value = field.text;
  element.autocomplete = 'off';
  element.spellcheck = false;
  Object.assign(element.style, textCss(field));
  return element;
}

function layOver({ style }: HTMLElement, { x, y, width, height }: Box): void {
  const { left, top, scale } = stage.view;
  // Scaled as a whole, because phones zoom in on fields with a small font size.
  style.transform = `translate(${left + x * scale}px, ${top + y * scale}px) scale(${scale})`;
  style.width = `${width}px`;
  style.height = `${height}px`;
}

function textCss({ textStyle, align }: EditedField): Partial<CSSStyleDeclaration> {
  return {
    position: 'fixed',
    left: '0',
    top: '0',
    transformOrigin: '0 0',
    zIndex: '1',
    margin: '0',
    padding: '0',
    border: '0',
    outline: '0',
    resize: 'none',
    background: 'transparent',
    color: typeof textStyle.fill === 'string' ? textStyle.fill : textStyle.fill[0],
    fontFamily: fontStack(textStyle.family).join(', '),
    fontSize: `${textStyle.size}px`,
    fontWeight: weightOf(textStyle.family),
    lineHeight: textStyle.lineHeight ? `${textStyle.lineHeight}px` : 'normal',
    textAlign: align === 'centre' ? 'center' : align,
  };
}
