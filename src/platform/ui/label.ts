import type { Container } from 'pixi.js';
import { type TextStyle, type TextStyleName, textStyles } from '../look/text-styles';
import { legibleColour, legibleOnCell } from '../text/legible-colour';
import { readColour } from '../text/read-colour';
import { shrinkText } from '../text/shrink-text';
import { fillTemplate } from '../text/template';
import { textsOutdated } from '../text/text-density';
import { TextGraphics } from '../text/text-graphics';
import { alignLines, alignmentShare, layOut, type TextLayout, type TextPiece } from '../text/text-layout';
import { resizeStyle } from '../text/text-style';
import type { PageChange, TextChild } from './design-data';
import { UIObject } from './ui-object';

interface LabelOptions extends Pick<TextChild, 'size' | 'color' | 'fit'> {
  text: string;
  style: TextStyleName;
  align: NonNullable<TextChild['align']>;
  valign: NonNullable<TextChild['valign']>;
  /** Additional space between two lines. */
  lineSpacing?: number;
}

/**
 * A line or paragraph of text in one of the skin's text styles.
 *
 * ```ts
 * com.tm('文本_名字').text = hero.name;
 * com.tm('文本_时间', Label).setVar('time', '02:18:45').flushVars();
 * ```
 *
 * Without a `fit` the box grows with the text and stays at the side that the text is aligned to. With `wrap` only the
 * height grows.
 */
export class Label extends UIObject {
  protected readonly options: LabelOptions = { text: '', style: 'body', align: 'left', valign: 'top' };
  /** Only created if the text can have variables. */
  private variables: Map<string, string> | undefined;
  /** Colour in the design, if it differs from that of the text style. It matches the background. */
  private designedColour: string | undefined;
  /** Whether the text is a hidden sample of the design. */
  isSample = false;
  private isFollowing = false;
  private laidOut: TextLayout | undefined;
  private readonly stopRenewing: () => void;

  /** @param view - contains `textGraphics`. Only needed if the label shows more than text. */
  constructor(
    private readonly textGraphics = new TextGraphics(),
    view: Container = textGraphics,
  ) {
    super(view);
    this.stopRenewing = textsOutdated.add(() => this.change({}));
  }

  /** Changes several properties at once. */
  change(options: Partial<LabelOptions>): this {
    if (options.text !== undefined) this.endSample();
    Object.assign(this.options, options);
    this.laidOut = undefined;
    this.fitBoxToText();
    this.draw();
    return this;
  }

  /** Applies the design's properties. The designed box already fits the text. */
  build(options: Partial<LabelOptions>): void {
    this.findVariables(options.text);
    Object.assign(this.options, options);
    this.designedColour = options.color;
    this.laidOut = undefined;
    this.draw();
  }

  /** Only texts of the design can have variables: a player's text with braces is shown unchanged. */
  private findVariables(text: string | undefined): void {
    if (text?.includes('{')) this.variables ??= new Map();
  }

  /** Hides the sample text until code sets a text. Its size stays. */
  hideSample(): void {
    this.isSample = true;
    this.view.renderable = false;
  }

  private endSample(): void {
    if (!this.isSample) return;
    this.isSample = false;
    this.view.renderable = true;
  }

  override get text(): string {
    return this.options.text;
  }
  override set text(text: string) {
    // Tables and messages omit empty texts.
    const words = String(text ?? '');
    if (words !== this.options.text) this.change({ text: words });
    else this.endSample();
  }

  get style(): TextStyleName {
    return this.options.style;
  }
  set style(style: TextStyleName) {
    this.change({ style });
  }

  /** Font size. Default: that of the text style. */
  get size(): number {
    return this.textStyle.size;
  }
  set size(size: number) {
    this.change({ size });
  }

  /** Text colour, such as `#18bc1c`. Empty for that of the text style. */
  get color(): string {
    return this.options.color ?? '';
  }
  set color(color: string) {
    this.change({ color: this.legibleColour(color) });
  }

  /** Adjusts a colour from tables or messages, so that it is readable on the label's background. */
  legibleColour(colour: string): string {
    const named = readColour(colour);
    if (!named) return colour;
    if (this.style === 'count') return legibleOnCell(named);
    return legibleColour(named, this.designedColour || textStyles[this.style].fill);
  }

  set lineSpacing(lineSpacing: number) {
    this.change({ lineSpacing });
  }

  /** Width of the text, which may differ from that of the box. */
  get textWidth(): number {
    return this.layout.width;
  }
  get textHeight(): number {
    return this.layout.height;
  }

  /** Sets a variable of the text, such as `{num=5}`. Call {@link flushVars} to show it. */
  setVar(name: string, value: string | number): this {
    this.endSample();
    this.variables ??= new Map();
    this.variables.set(name, String(value));
    return this;
  }

  flushVars(): void {
    this.change({});
  }

  override applyChange({ text = this.text, style = this.style, ...change }: PageChange): void {
    const color = 'color' in change ? change.color : this.options.color;
    if ('color' in change) this.designedColour = change.color;
    if (text !== this.text) {
      this.findVariables(text);
      this.change({ text, style, color });
    } else if (style !== this.style || color !== this.options.color) {
      this.change({ style, color });
    }
  }

  /** The text with its formatting. Subclasses return several pieces. */
  protected pieces(style: TextStyle): TextPiece[] {
    return [{ text: this.filledText(), style }];
  }

  /** The text with the values of its variables. */
  protected filledText(): string {
    const { text } = this.options;
    return this.variables ? fillTemplate(text, this.variables) : text;
  }

  protected get textStyle(): TextStyle {
    const { style, size, color } = this.options;
    const resized = resizeStyle(textStyles[style], size);
    const fill = color && readColour(color);
    return fill ? { ...resized, fill } : resized;
  }

  /** Positions of the lines. Computed on first use after a change. */
  get layout(): TextLayout {
    const { width, height } = this;
    const { align, valign } = this.options;
    this.laidOut ??= this.layOut();
    alignLines(this.laidOut, { width, height, align, valign });
    return this.laidOut;
  }

  private layOut(): TextLayout {
    const { fit, lineSpacing } = this.options;
    const { width, height } = this;
    const pieces = this.pieces(this.textStyle);
    if (fit === 'shrink' && width) return shrinkText(pieces, { width, height }, { lineSpacing });
    return layOut(pieces, { width, lineSpacing, tooLong: fit === 'shrink' ? undefined : fit });
  }

  /** Adapts the box to the size of the text, unless `fit` keeps it. */
  protected fitBoxToText(): void {
    const { fit, align, valign } = this.options;
    if (fit && fit !== 'wrap') return;
    const width = fit ? this.width : Math.ceil(this.layout.width);
    const height = Math.ceil(this.layout.height);
    const growthX = width - this.width;
    const growthY = height - this.height;
    if (!growthX && !growthY) return;
    this.setPosition(this.x - growthX * alignmentShare(align), this.y - growthY * alignmentShare(valign));
    this.isFollowing = true;
    this.setSize(width, height);
    this.isFollowing = false;
  }

  protected override resized(growthX: number, growthY: number): void {
    if (this.isFollowing) return;
    this.laidOut = undefined;
    if (this.options.fit === 'wrap' && growthX && !growthY) this.fitBoxToText();
    this.draw();
  }

  protected draw(): void {
    this.textGraphics.setText(this);
  }

  override destroy(): void {
    this.stopRenewing();
    super.destroy();
  }
}
