import type { Texture } from 'pixi.js';
import { markupOf } from '../drawings/art-folders';
import { drawingHost } from '../drawings/drawing-host';
import { useSheet } from '../drawings/shared-sheets';
import { svgDocument } from '../drawings/svg';
import { type LargeDrawing, largeDrawings } from './large-drawing';

/** Maximum pixels per UI unit. Large pictures need no more. */
const finest = 1.5;

/** Whether there is a drawing that fills half a screen, by name: `赵云`, with other clothes `银鳞赵云`, or `黄巾盾兵`. */
export function hasLargeDrawing(name: string): boolean {
  return largeDrawings.has(name);
}

/**
 * Returns a hero's large drawing in a window of this size, without a background. All faces are at the same position,
 * and the drawing's lower edge is never visible. In a card's window, which is much higher than wide, it shows head and
 * chest.
 *
 * Every call adds a user of the texture; `release` removes it.
 */
export function largeHeroTexture(name: string, width: number, height: number): Texture {
  const resolution = Math.min(Math.max(drawingHost().density, 1), finest);
  return useSheet(`large hero ${resolution} ${name} ${width} ${height}`, () => ({
    resolution,
    cuts: [{ frame: { x: 0, y: 0, width, height } }],
    prepare: async () => {
      const { paths, face } = largeDrawings.get(name)!;
      const markup = (await Promise.all(paths.map(markupOf))).join('');
      const { x, y, scale } = placeOf(face, width, height);
      const drawing = `<g transform="translate(${x} ${y}) scale(${scale})">${markup}</g>`;
      const svg = svgDocument(drawing, { x: 0, y: 0, width, height }, resolution);
      return () => drawingHost().draw(svg);
    },
  }))[0];
}

/** Returns position and scale of the drawing in a window. */
function placeOf([faceX, faceY]: LargeDrawing['face'], width: number, height: number) {
  const isCard = height > width * 1.25;
  const scale = width / (isCard ? 273 : 660);
  const top = height * (isCard ? 0.37 : 0.335);
  return { x: width / 2 - faceX * scale, y: Math.max(top - faceY * scale, height), scale };
}
