import type { Texture } from 'pixi.js';

/**
 * Shares textures that are drawn when they are first asked for, and keeps those used last, up to a number of
 * pixels.
 *
 * What falls out is not destroyed, since something may still show it: the renderer drops its own copy when
 * nothing has drawn it for a while, and the rest is freed with its last user.
 */
export class TextureStore<Value> {
  private readonly kept = new Map<string, { value: Value; pixels: number }>();
  private pixels = 0;

  constructor(
    private readonly maxPixels: number,
    private readonly texturesOf: (value: Value) => readonly Texture[],
  ) {}

  get(key: string, make: () => Value): Value {
    const known = this.kept.get(key);
    if (known) {
      // A map keeps the order of insertion, so what is used moves to its end.
      this.kept.delete(key);
      this.kept.set(key, known);
      return known.value;
    }
    const value = make();
    const pixels = this.texturesOf(value).reduce(
      (sum, { source }) => sum + source.pixelWidth * source.pixelHeight,
      0,
    );
    this.kept.set(key, { value, pixels });
    this.pixels += pixels;
    this.dropOldest();
    return value;
  }

  private dropOldest(): void {
    for (const [key, { pixels }] of this.kept) {
      if (this.pixels <= this.maxPixels || this.kept.size === 1) return;
      this.kept.delete(key);
      this.pixels -= pixels;
    }
  }
}
