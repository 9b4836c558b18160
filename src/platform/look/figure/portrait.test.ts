/*
 * Draws three portraits, compares their size with the requested one, counts the colours in the
 * pixels and checks that releasing a portrait restores the number of sheets in use. The size may
 * be read at once, but the pixels only after `finishDrawings`.
 */
import { createCanvas } from '@napi-rs/canvas';
import { expect, it } from 'vitest';
import { finishDrawings } from '../drawings/draw-queue';
import { release, sheetsInUse } from '../drawings/shared-sheets';
import { portraitTexture } from './portrait';

it.each([
  ['a hero in a head frame', { id: '赵云', size: 88 }],
  ['a hero on a card', { id: '赵云', size: { width: 150, height: 186 }, quality: 'red' }],
  ['a beast', { id: '白虎', size: 88 }],
] as const)('shows %s', async (_, options) => {
  const before = sheetsInUse();
  const texture = portraitTexture(options);
  await finishDrawings();
  const { width, height, source } = texture;
  expect([width, height]).toEqual(
    typeof options.size === 'number'
      ? [options.size, options.size]
      : [options.size.width, options.size.height],
  );
  const context = createCanvas(source.pixelWidth, source.pixelHeight).getContext('2d');
  context.drawImage(source.resource, 0, 0);
  const { data } = context.getImageData(0, 0, source.pixelWidth, source.pixelHeight);
  // Reads each pixel as one 32-bit number. A blank sheet would give a single value.
  expect(new Set(new Uint32Array(data.buffer)).size, 'colours').toBeGreaterThan(500);
  release(texture);
  expect(sheetsInUse()).toBe(before);
});
