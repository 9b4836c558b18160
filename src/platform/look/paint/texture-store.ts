import type { Texture } from 'pixi.js';

/**
 * Cache for textures that are painted on first use. Above the maximum number of pixels, the least recently used ones
 * are removed.
 *
 * Removed textures aren't destroyed, since they may still be visible. The renderer unloads them when they haven't been
 * drawn for a while, and the garbage collector frees the rest.
 */
export class TextureStore<Value> {
  private readonly entries = new Map<string, { value: Value; pixels: number }>();
  private pixels = 0;

  constructor(
    private readonly maxPixels: number,
    private readonly texturesOf: (value: Value) => readonly Texture[],
  ) {}

  get(key: string, make: () => Value): Value {
    const known = this.entries.get(key);
    if (known) {
      // A map keeps the order of insertion, so the last used entry moves to the end.
      this.entries.delete(key);
      this.entries.set(key, known);
      return known.value;
    }
    const value = make();
    const pixels = this.texturesOf(value).reduce(
      (sum, { source }) => sum + source.pixelWidth * source.pixelHeight,
      0,
    );
    this.entries.set(key, { value, pixels });
    this.pixels += pixels;
    this.dropOldest();
    return value;
  }

  private dropOldest(): void {
    for (const [key, { pixels }] of this.entries) {
      if (this.pixels <= this.maxPixels || this.entries.size === 1) return;
      this.entries.delete(key);
      this.pixels -= pixels;
    }
  }
}
