/*
 * Turns a label into a field that the player can edit. Focusing hands the current text and a set
 * of callbacks to `editField`; typed text comes back through `type`, and leaving shows the label
 * again. Text set by code and typed text pass the same filter, but `type` also raises `changed`.
 * `editing` is set while the player edits and prevents a second start.
 */
import type { Box } from '../look/paint/box';
import { type TextStyle, textStyles } from '../look/text-styles';
import type { TextPiece } from '../text/text-layout';
import type { InputChild } from './design-data';
import { defineKind } from './factory';
import { Label } from './label';
import { RectClip } from './rect-clip';
import { editField, type TextEditing } from './text-input-element';
import type { UIEvent } from './ui-event';
import type { UIObject } from './ui-object';
import { root } from './ui-root';

type InputRules = Pick<InputChild, 'prompt' | 'maxLength' | 'password' | 'multiline' | 'allowed'>;

/**
 * A text field. Raises `changed` while the player types, `submit` when Enter is pressed, `focusIn` and `focusOut`.
 *
 * ```ts
 * const input = com.tm('input', TextInput);
 * input.maxLength = 12;
 * input.setOn('submit', () => rename(input.text));
 * ```
 */
export class TextInput extends Label {
  private rules: InputRules = { prompt: '' };
  private editing: TextEditing | undefined;

  constructor() {
    super();
    this.opaque = true;
  }

  /** Sets the placeholder and the rules for the text. */
  changeRules(rules: Partial<InputRules>): this {
    Object.assign(this.rules, rules);
    const { multiline } = this.rules;
    return this.change({ fit: multiline ? 'wrap' : 'cut', valign: multiline ? 'top' : 'middle' });
  }

  get maxLength(): number {
    return this.rules.maxLength ?? Number.POSITIVE_INFINITY;
  }
  /** Maximum number of characters; 0 for no limit. */
  set maxLength(maxLength: number) {
    // 0 becomes `undefined`, which the getter turns into infinity.
    this.rules.maxLength = maxLength || undefined;
    // Assigning the text again applies the new limit to what is already there.
    this.text = this.options.text;
  }

  get prompt(): string {
    return this.rules.prompt;
  }
  set prompt(prompt: string) {
    this.changeRules({ prompt });
  }

  override get text(): string {
    return super.text;
  }
  override set text(text: string) {
    super.text = this.accept(text);
    this.editing?.setText(this.text);
  }

  /** Starts editing, like a tap on the field. */
  focus(): void {
    if (this.editing || !this.enabled) return;
    const { multiline = false, password = false } = this.rules;
    this.editing = editField({
      text: this.text,
      textStyle: this.textStyle,
      align: this.options.align,
      isMultiline: multiline,
      isPassword: password,
      findBox: () => this.boxOnScreen(),
      typed: text => this.type(text),
      submitted: () => this.emit('submit'),
      left: () => this.leave(),
    });
    // Without an editing field the label stays drawn and `focusIn` isn't raised.
    if (!this.editing) return;
    // Stops the drawing but leaves `shown` as it is, which `boxOnScreen` depends on.
    this.view.renderable = false;
    this.emit('focusIn');
  }

  /** Enters a text like the player does. Returns the part of it that is allowed. */
  type(text: string): string {
    const accepted = this.accept(text);
    if (accepted !== this.text) {
      // Bypasses this class's setter, which would filter again and write into the open editing
      // field. The caller gets the accepted text as the return value.
      super.text = accepted;
      this.emit('changed');
    }
    return accepted;
  }

  /** Ends editing and closes a phone's keyboard. */
  blur(): void {
    this.editing?.end();
  }

  private leave(): void {
    this.editing = undefined;
    // Editing may end after the object is destroyed; its view must not be touched then.
    if (this.destroyed) return;
    this.view.renderable = true;
    this.emit('focusOut');
  }

  private accept(text: string): string {
    const { allowed, multiline } = this.rules;
    // In a field of one line, a run of line breaks becomes one space, which counts towards the
    // limit unless `allowed` removes it.
    const written = multiline ? text : text.replaceAll(/[\r\n]+/g, ' ');
    // `allowed` is the inside of a character class, such as `0-9a-z`. Spreading splits by code
    // points, so the cut can't halve a surrogate pair.
    const characters = [...(allowed ? written.replaceAll(new RegExp(`[^${allowed}]`, 'gu'), '') : written)];
    return characters.slice(0, this.maxLength).join('');
  }

  private boxOnScreen(): Box | undefined {
    let top: UIObject = this;
    // Any hidden object on the way up means that there is no box. The loop ends at the topmost
    // object, which must be the root.
    for (; top.parent; top = top.parent) if (!top.shown) return undefined;
    if (top !== root) return undefined;
    const { x, y } = this.localToGlobal();
    return { x, y, width: this.width, height: this.height };
  }

  protected override pieces(style: TextStyle): TextPiece[] {
    const { text } = this.options;
    if (!text) return [{ text: this.rules.prompt, style: { ...style, fill: textStyles.placeholder.fill } }];
    // Draws one dot per code point, the same unit that `accept` counts.
    return [{ text: this.rules.password ? '•'.repeat([...text].length) : text, style }];
  }

  /** A text field keeps its size. */
  protected override fitBoxToText(): void {}

  protected override handleEvent(event: UIEvent): void {
    if (event.type === 'click') this.focus();
  }

  override destroy(): void {
    // Must come before the base class marks the object as destroyed, so that `leave` can still
    // raise `focusOut`.
    this.blur();
    super.destroy();
  }
}

defineKind('input', data => {
  const { prompt, maxLength, password, multiline, allowed, style } = data;
  const input = new TextInput();
  if (multiline) input.view.addEffect(new RectClip(input));
  return input.change({ style }).changeRules({ prompt, maxLength, password, multiline, allowed });
});
