/*
 * Packs the real drawings and compares the result with a direct listing of the folders.
 */
import { expect, it } from 'vitest';
import { packDrawings } from './pack-drawings';
import { drawingFolders, readDrawings } from './read-drawings';

it('packs every drawing once, and large ones alone', () => {
  const packs = packDrawings();
  const sent = packs.flatMap(({ folder, drawings }) =>
    Object.keys(drawings).map(name => `${folder}/${name}`),
  );
  const all = drawingFolders().flatMap(folder =>
    Object.keys(readDrawings(folder)).map(name => `${folder}/${name}`),
  );
  // Sorted, since packing may change the order. Arrays keep duplicates, so a drawing that is sent
  // twice fails here.
  expect(sent.sort()).toEqual(all.sort());
  const lengths = packs.map(({ drawings }) => Object.values(drawings).map(({ markup }) => markup.length));
  // A pack with one drawing may have any length.
  for (const together of lengths.filter(({ length }) => length > 1)) {
    expect(Math.max(...together)).toBeLessThan(25_000);
    expect(together.reduce((sum, length) => sum + length)).toBeLessThan(200_000);
  }
});
