/*
 * Checks the real drawings, which are read once when the module loads and shared by the tests.
 * References and ids are found in the markup with regular expressions, while validity and empty
 * rows are tested by rendering.
 */
import { createCanvas, type Image, loadImage } from '@napi-rs/canvas';
import { describe, expect, it } from 'vitest';
import type { DrawingBox } from '#platform/look/drawings/drawing-host';
import { drawingFolders, readDrawings } from './read-drawings';

const drawings = drawingFolders().flatMap(folder =>
  Object.entries(readDrawings(folder)).map(([name, drawing]) => ({ name: `${folder}/${name}`, ...drawing })),
);

/**
 * The markup lacks its `svg` element, so this adds one. Equal view box and size give one pixel per
 * unit.
 */
function open(markup: string, [x, y, width, height]: DrawingBox): Promise<Image> {
  const view = `viewBox="${x} ${y} ${width} ${height}" width="${width}" height="${height}"`;
  return loadImage(Buffer.from(`<svg xmlns="http://www.w3.org/2000/svg" ${view}>${markup}</svg>`));
}

/**
 * Relies on the single quotes that `readDrawings` writes. The space before `id` keeps out
 * attributes such as `data-id`.
 */
const idsIn = (markup: string): string[] => [...markup.matchAll(/ id='([^']+)'/g)].map(([, id]) => id);

/** Returns whether a drawing is transparent between two heights of its view box. */
async function isEmpty(markup: string, box: DrawingBox, top: number, bottom: number): Promise<boolean> {
  const [x, , width] = box;
  const height = bottom - top;
  // Without cropped rows on this side there is nothing to draw.
  if (!height) return true;
  const image = await open(markup, [x, top, width, height]);
  const context = createCanvas(width, height).getContext('2d');
  context.drawImage(image, 0, 0);
  const { data } = context.getImageData(0, 0, width, height);
  // Each number covers the four bytes of a pixel, so it is 0 only if colour and alpha are.
  return new Uint32Array(data.buffer).every(pixel => pixel === 0);
}

describe('drawings', () => {
  it('are valid, and refer only to ids that exist', async () => {
    // Soldiers use the clothes that are defined in their army's file.
    const dress = drawings
      .filter(({ name }) => name.startsWith('soldier/'))
      .flatMap(each => idsIn(each.markup));
    const faults: string[] = [];
    for (const { name, markup, box } of drawings) {
      const known = new Set([...idsIn(markup), ...(name.startsWith('soldier/') ? dress : [])]);
      // Finds both `url(#a)` and `href='#a'`.
      const named = [...markup.matchAll(/(?:url\(|href=')#([^')]+)/g)].map(([, id]) => id);
      faults.push(...named.filter(id => !known.has(id)).map(id => `${name} has no ${id}`));
      // Collects the failure instead of throwing, so that one run reports all faulty drawings.
      await open(markup, box).catch(() => faults.push(`${name} is no picture`));
    }
    expect(faults).toEqual([]);
  });

  it('have unique ids, so that several can be joined', () => {
    const owners = new Map<string, string>();
    for (const { name, markup } of drawings.filter(drawing => drawing.name.startsWith('figure/'))) {
      for (const id of idsIn(markup)) {
        // Also fails if one drawing defines the same id twice.
        expect(owners.get(id), `${name} uses the id ${id} of another drawing`).toBeUndefined();
        owners.set(id, name);
      }
    }
  });

  it('crop only empty rows', async () => {
    // Values after the fourth come from `data-rows`.
    const cropped = drawings.filter(({ box }) => box.length > 4);
    expect(cropped).not.toHaveLength(0);
    for (const { name, markup, box } of cropped) {
      // With the box `[0, 0, 100, 200, 30, 150]`, rows 0 to 30 and 180 to 200 must be empty.
      const [, y, , height, filledTop = y, filledHeight = height] = box;
      const empty = [
        await isEmpty(markup, box, y, filledTop),
        await isEmpty(markup, box, filledTop + filledHeight, y + height),
      ];
      expect(empty, `the rows above and below data-rows of ${name}`).toEqual([true, true]);
    }
  });
});
