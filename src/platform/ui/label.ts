import type { Container } from 'pixi.js';
import { type TextLook, type TextStyleName, textStyles } from '../look/text-styles';
import { legibleColour, legibleOnCell } from '../text/legible-colour';
import { Letters } from '../text/letters';
import { readColour } from '../text/read-colour';
import { shrinkText } from '../text/shrink-text';
import { fillTemplate } from '../text/template';
import { textsOutdated } from '../text/text-density';
import { alignLines, layOut, shareBefore, type TextLayout, type TextPiece } from '../text/text-layout';
import { resizeLook } from '../text/text-look';
import type { PageChange, TextChild } from './design-data';
import { UIObject } from './ui-object';

interface LabelOptions extends Pick<TextChild, 'size' | 'color' | 'fit'> {
  text: string;
  style: TextStyleName;
  align: NonNullable<TextChild['align']>;
  valign: NonNullable<TextChild['valign']>;
  /** Added between two lines. */
  lineSpacing?: number;
}

/**
 * A line or a paragraph in one of the skin's text styles.
 *
 * ```ts
 * com.tm('文本_名字').text = hero.name;
 * com.tm('文本_时间', Label).setVar('time', '02:18:45').flushVars();
 * ```
 *
 * Without a `fit` its box follows its words and keeps to the side that it is aligned to; with `wrap` the height
 * does.
 */
export class Label extends UIObject {
  protected readonly options: LabelOptions = { text: '', style: 'body', align: 'left', valign: 'top' };
  /** There only where the text can have some. */
  private variables: Map<string, string> | undefined;
  /** The colour that the design gives it in place of its style's, which suits the ground. */
  private designed: string | undefined;
  /** Whether its words are hidden because they are only the design's. */
  isSample = false;
  private isFollowing = false;
  private laidOut: TextLayout | undefined;
  private readonly stopRenewing: () => void;

  /** `letters` may be a part of the view when there is more to show than characters. */
  constructor(
    private readonly letters = new Letters(),
    view: Container = letters,
  ) {
    super(view);
    this.stopRenewing = textsOutdated.add(() => this.change({}));
  }

  /** Changes several properties at once. */
  change(options: Partial<LabelOptions>): this {
    if (options.text !== undefined) this.endSample();
    Object.assign(this.options, options);
    this.laidOut = undefined;
    this.followWords();
    this.draw();
    return this;
  }

  /** Takes in what the design says. The box that it gives the text already fits the words. */
  build(options: Partial<LabelOptions>): void {
    this.findVariables(options.text);
    Object.assign(this.options, options);
    this.designed = options.color;
    this.laidOut = undefined;
    this.draw();
  }

  /** Only texts of the design have variables: a player could write some, too. */
  private findVariables(text: string | undefined): void {
    if (text?.includes('{')) this.variables ??= new Map();
  }

  /** Hides the words, which keep their place, until code writes the true ones. */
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
    // Tables and messages leave out what is empty.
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

  /** The style's own size when nothing else is given. */
  get size(): number {
    return this.look.size;
  }
  set size(size: number) {
    this.change({ size });
  }

  /** As `#18bc1c`; empty for the style's own. */
  get color(): string {
    return this.options.color ?? '';
  }
  set color(color: string) {
    this.change({ color: this.legible(color) });
  }

  /** A colour that tables or messages name, as it can be read where the label stands. */
  legible(colour: string): string {
    const named = readColour(colour);
    if (!named) return colour;
    if (this.style === 'count') return legibleOnCell(named);
    return legibleColour(named, this.designed || textStyles[this.style].fill);
  }

  set lineSpacing(lineSpacing: number) {
    this.change({ lineSpacing });
  }

  /** The size of the words, whatever the box. */
  get textWidth(): number {
    return this.layout.width;
  }
  get textHeight(): number {
    return this.layout.height;
  }

  /** Gives a variable of the text, like `{num=5}`, a value. It shows with {@link flushVars}. */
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
    if ('color' in change) this.designed = change.color;
    if (text !== this.text) {
      this.findVariables(text);
      this.change({ text, style, color });
    } else if (style !== this.style || color !== this.options.color) {
      this.change({ style, color });
    }
  }

  /** What the label shows, in the look that its style, size and colour make. */
  protected pieces(look: TextLook): TextPiece[] {
    return [{ text: this.filledText(), look }];
  }

  /** The text with its variables filled in. */
  protected filledText(): string {
    const { text } = this.options;
    return this.variables ? fillTemplate(text, this.variables) : text;
  }

  protected get look(): TextLook {
    const { style, size, color } = this.options;
    const look = resizeLook(textStyles[style], size);
    const fill = color && readColour(color);
    return fill ? { ...look, fill } : look;
  }

  /** The words in their lines, laid out when somebody first needs to know. */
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
    const pieces = this.pieces(this.look);
    if (fit === 'shrink' && width) return shrinkText(pieces, { width, height }, { lineSpacing });
    return layOut(pieces, { width, lineSpacing, tooLong: fit === 'shrink' ? undefined : fit });
  }

  /** Makes the box as large as the words, where it is to follow them. */
  protected followWords(): void {
    const { fit, align, valign } = this.options;
    if (fit && fit !== 'wrap') return;
    const width = fit ? this.width : Math.ceil(this.layout.width);
    const height = Math.ceil(this.layout.height);
    const growthX = width - this.width;
    const growthY = height - this.height;
    if (!growthX && !growthY) return;
    this.setPosition(this.x - growthX * shareBefore(align), this.y - growthY * shareBefore(valign));
    this.isFollowing = true;
    this.setSize(width, height);
    this.isFollowing = false;
  }

  protected override resized(growthX: number, growthY: number): void {
    if (this.isFollowing) return;
    this.laidOut = undefined;
    if (this.options.fit === 'wrap' && growthX && !growthY) this.followWords();
    this.draw();
  }

  protected draw(): void {
    this.letters.write(this);
  }

  override destroy(): void {
    this.stopRenewing();
    super.destroy();
  }
}
