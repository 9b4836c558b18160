/*
 * Draws lines of text on a canvas with a system font and shows the result as the sprite's texture.
 * Each non-empty text has a texture of its own, which is destroyed when the text changes or the
 * sprite is destroyed.
 */
import { CanvasSource, Sprite, Texture } from 'pixi.js';
import { viewWidth } from '#platform/stage/fit-view';

const lineHeight = 30;
const resolution = 2;
const dark = '#0C161B';

/** Centred lines of text in a system font, for use before the game's fonts are loaded. */
export class PlainText extends Sprite {
  private written = '';

  constructor(
    label: string,
    private readonly colour: string,
  ) {
    super({ label, anchor: 0.5 });
  }

  get text(): string {
    return this.written;
  }
  set text(text: string) {
    // Must come before `written` changes, because the old text tells whether there is a texture to
    // destroy.
    this.destroyTexture();
    this.written = text;
    this.texture = text ? this.draw(text.split('\n')) : Texture.EMPTY;
  }

  override destroy(): void {
    this.destroyTexture();
    super.destroy();
  }

  private draw(lines: readonly string[]): Texture {
    const canvas = document.createElement('canvas');
    canvas.width = viewWidth * resolution;
    // The extra line leaves room for outline and shadow: two lines are centred at 30 and 60 on a
    // height of 90.
    canvas.height = (lines.length + 1) * lineHeight * resolution;
    const context = canvas.getContext('2d')!;
    context.scale(resolution, resolution);
    context.font = '22px "PingFang SC", "Microsoft YaHei", "Noto Sans CJK SC", sans-serif';
    context.textAlign = 'center';
    context.textBaseline = 'middle';
    context.lineJoin = 'round';
    // An outline and a shadow keep the text readable on any picture.
    context.strokeStyle = dark;
    context.lineWidth = 6;
    context.shadowColor = dark;
    // Unlike the line width, a canvas shadow ignores `scale`, so the blur is multiplied here.
    context.shadowBlur = 12 * resolution;
    const write = (how: 'strokeText' | 'fillText') => {
      for (const [index, line] of lines.entries()) {
        context[how](line, viewWidth / 2, (index + 1) * lineHeight);
      }
    };
    // All outlines come first, so that none covers the filled letters of a neighbouring line.
    write('strokeText');
    context.shadowColor = 'transparent';
    context.fillStyle = this.colour;
    write('fillText');
    return new Texture({ source: new CanvasSource({ resource: canvas, resolution }) });
  }

  private destroyTexture(): void {
    // Empty text shows the shared `Texture.EMPTY`, which must not be destroyed. `true` destroys
    // the canvas source too.
    if (this.written) this.texture.destroy(true);
  }
}
