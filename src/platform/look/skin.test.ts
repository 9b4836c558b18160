/*
 * Runs the real style definitions through the skin and examines the resulting textures: their
 * pixels, their fixed edges, their heights and whether they are shared. The first two tests go
 * through all loaded styles and collect the names that fail, so that a failure lists every culprit
 * at once.
 */
import type { Texture } from 'pixi.js';
import { describe, expect, it } from 'vitest';
import { readStyles } from '#design/style-files';
import { type SkinName, type SkinPiece, skinPieces } from './skin';
import type { Style } from './styles/style';

const styles = await readStyles(file => import(file));
const all = [...styles].map(([name, { style }]) => [name, style] as [SkinName, Style]);

/** Whether the texture's part of the picture isn't empty. */
function isPainted({ frame, source }: Texture): boolean {
  const { x, y, width, height } = frame;
  // The frame is in UI units but getImageData counts pixels: at resolution 2, x = 10 is column 20.
  const [left, top, columns, lines] = [x, y, width, height].map(value => value * source.resolution);
  const context = (source.resource as HTMLCanvasElement).getContext('2d')!;
  // Every fourth byte is the alpha value, and a single one above 0 is enough.
  return context
    .getImageData(left, top, columns, lines)
    .data.some((value, index) => index % 4 === 3 && value);
}

/**
 * The margin is on both sides, so it is subtracted twice.
 */
const boxHeight = ({ texture, margin }: SkinPiece): number => texture.height - 2 * margin;

describe('skinPieces', () => {
  it('draws every style in every quality', () => {
    const empty = all.flatMap(([name, { inQualities }]) =>
      (inQualities ? (['white', 'green', 'blue', 'purple', 'orange', 'red'] as const) : [undefined])
        .filter(quality => !skinPieces(name, { quality }).every(({ texture }) => isPainted(texture)))
        .map(quality => `${name} ${quality}`),
    );
    expect(empty).toEqual([]);
  });

  it('leaves space to stretch between the fixed edges', () => {
    const tight = all.filter(([name]) =>
      skinPieces(name).some(({ texture, slices, margin }) => {
        if (!slices) return false;
        const [left, top, right, bottom] = slices;
        // Across, some width must remain to stretch; down, the edges may fill the box exactly,
        // since some styles are drawn for one height.
        return left + right >= texture.width - 2 * margin || top + bottom > texture.height - 2 * margin;
      }),
    );
    expect(tight.map(([name]) => name)).toEqual([]);
  });

  it('draws a button for the height of its box, and shares the texture', () => {
    const [button] = skinPieces('primary', { height: 71 });
    expect(boxHeight(button)).toBe(71);
    expect(skinPieces('primary', { height: 71 })[0].texture).toBe(button.texture);
    expect(boxHeight(skinPieces('primary')[0])).toBe(64);
  });

  it("uses an event's own colour instead of teal", () => {
    const texture = (name: SkinName, hue?: number): Texture => skinPieces(name, { hue }).at(-1)!.texture;
    expect(texture('tabOff', 158)).not.toBe(texture('tabOff'));
    // A style that isn't toned drops the hue before the key is made, so both calls find the same
    // texture.
    expect(texture('primary', 158)).toBe(texture('primary'));
  });
});
