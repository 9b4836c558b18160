import { Container } from 'pixi.js';
import type { TextStyle } from '../look/text-styles';
import { escapeMarkup, parseMarkup } from '../text/markup';
import { TextGraphics } from '../text/text-graphics';
import type { TextPiece } from '../text/text-layout';
import { defineKind } from './factory';
import { Label } from './label';
import { Picture } from './picture';
import { showsSamples } from './samples';
import type { UIEvent } from './ui-event';
import type { UIObject } from './ui-object';

/**
 * A text with markup in square or angle brackets: `[color=#18bc1c]`, `[b]`, `[u]`, `[size=30]`, `[img]address[/img]`,
 * `[url=event:equip+12]`, `<br/>`. A tap on a link raises `clickLink` with its address.
 *
 * ```ts
 * const tip = com.tm('富文本_内容', RichText);
 * tip.text = `是否花费[img]ui://公用0/公用_图标_元宝_小[/img]${cost}加入 ${escapeMarkup(guild.name)}`;
 * tip.setOn('clickLink', event => open(event.data as string));
 * ```
 */
export class RichText extends Label {
  private allowedLinks: readonly string[] | undefined;
  private pictures: Picture[] = [];

  constructor() {
    const textGraphics = new TextGraphics();
    super(textGraphics, new Container({ children: [textGraphics] }));
  }

  /** Allowed link events, for texts from other players. `equip` allows `event:equip+12`. Default: all links. */
  set links(allowed: readonly string[] | undefined) {
    this.allowedLinks = allowed;
    this.change({});
  }

  /** Escapes markup in the value, unless `markup` is set. */
  override setVar(name: string, value: string | number, { markup = false } = {}): this {
    return super.setVar(name, markup ? value : escapeMarkup(String(value)));
  }

  protected override pieces(style: TextStyle): TextPiece[] {
    return parseMarkup(this.filledText(), style, { links: this.allowedLinks });
  }

  protected override draw(): void {
    super.draw();
    for (const picture of this.pictures) picture.destroy();
    this.pictures = this.layout.lines.flatMap(({ left, top, units }) =>
      units.flatMap(({ piece, x, y }) => {
        if (!piece.picture) return [];
        const { address, width, height } = piece.picture;
        const picture = new Picture();
        picture.fit = 'contain';
        picture.setSize(width, height);
        picture.setPosition(left + x, top + y);
        picture.icon = address;
        this.view.addChild(picture.view);
        return [picture];
      }),
    );
  }

  /** Takes taps on its links. Other taps only if the text has a listener. */
  override hitTest(x: number, y: number): UIObject | undefined {
    if (!this.touchable || !this.shown) return undefined;
    const point = this.parentToLocal(x, y);
    return this.linkAt(point.x, point.y) ? this : super.hitTest(x, y);
  }

  protected override handleEvent(event: UIEvent): void {
    if (event.type !== 'click') return;
    const point = this.globalToLocal(event.x, event.y);
    const link = this.linkAt(point.x, point.y);
    if (!link) return;
    event.stop();
    this.emit('clickLink', link);
  }

  private linkAt(x: number, y: number): string | undefined {
    const line = this.layout.lines.find(({ top, height }) => y >= top && y < top + height);
    const unit = line?.units.find(unit => x >= line.left + unit.x && x < line.left + unit.x + unit.width);
    return unit?.piece.link;
  }

  override destroy(): void {
    for (const picture of this.pictures) picture.destroy();
    super.destroy();
  }
}

defineKind('text', data => {
  const label = data.rich ? new RichText() : new Label();
  const [, , width, height] = data.box;
  label.setSize(width, height);
  const { text, style, size, color, fit, align = 'left' } = data;
  // A shrunk text stays in the middle of its line.
  const { valign = fit === 'shrink' ? 'middle' : 'top' } = data;
  label.build({ text, style, size, color, fit, align, valign });
  if (data.sample && !showsSamples()) label.hideSample();
  return label;
});
