import { type Container, Graphics } from 'pixi.js';
import { type TextLook, type TextStyleName, textStyles } from '../look/text-styles';
import { drawText } from '../text/draw-text';
import { readColour } from '../text/read-colour';
import { shrinkText } from '../text/shrink-text';
import { fillTemplate } from '../text/template';
import { textsOutdated } from '../text/text-density';
import { alignLines, layOut, shareBefore, type TextLayout, type TextPiece } from '../text/text-layout';
import { resizeLook } from '../text/text-look';
import type { PageChange, TextChild } from './design-data';
import { UIObject } from './ui-object';

export interface LabelOptions extends Pick<TextChild, 'size' | 'color' | 'fit'> {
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
  /** Whether its words are hidden because they are only the design's. */
  isSample = false;
  private isFollowing = false;
  protected layout: TextLayout = { width: 0, height: 0, lines: [] };
  private readonly stopRenewing: () => void;

  /** `letters` may be a part of the view when there is more to show than characters. */
  constructor(
    private readonly letters = new Graphics({ roundPixels: true }),
    view: Container = letters,
  ) {
    super(view);
    letters.context.batchMode = 'batch';
    this.stopRenewing = textsOutdated.add(() => this.change({}));
  }

  /** Changes several properties at once. */
  change(options: Partial<LabelOptions>): this {
    if (options.text !== undefined) this.endSample();
    Object.assign(this.options, options);
    this.layout = this.layOut();
    this.followWords();
    this.draw();
    return this;
  }

  /** The same with what the design says. Only its texts have variables: a player could write some, too. */
  design(options: Partial<LabelOptions>): this {
    if (options.text?.includes('{')) this.variables ??= new Map();
    return this.change(options);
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
    this.change({ color });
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
    if (text !== this.text || style !== this.style || color !== this.options.color) {
      this.design({ style, color, ...(text !== this.text && { text }) });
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
    const width = fit ? this.width : Math.ceil(this.layout.width);
    const height = fit && fit !== 'wrap' ? this.height : Math.ceil(this.layout.height);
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
    this.layout = this.layOut();
    if (this.options.fit === 'wrap' && growthX && !growthY) this.followWords();
    this.draw();
  }

  protected draw(): void {
    const { width, height } = this;
    const { align, valign } = this.options;
    alignLines(this.layout, { width, height, align, valign });
    drawText(this.letters, this.layout);
  }

  override destroy(): void {
    this.stopRenewing();
    super.destroy();
  }
}
