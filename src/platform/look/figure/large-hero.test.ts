/*
 * Checks the large drawings against the files in `art/`, which are read relative to the working
 * directory.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { expect, it } from 'vitest';
import { largeDrawings } from './large-drawing';
import { faces } from './large-hero-faces';
import { soldiers } from './troops';

it('knows the position of the face in every large drawing', () => {
  const drawn = readdirSync('art/hero').map(file => file.replace('.svg', ''));
  expect(Object.keys(faces).toSorted()).toEqual(drawn.toSorted());
});

it.each(soldiers)('combines %s with all clothes that fit', soldier => {
  const { paths } = largeDrawings.get(soldier)!;
  const drawing = paths.map(path => readFileSync(`art/${path}.svg`, 'utf8')).join('');
  const ids = Array.from(drawing.matchAll(/ id="([^"]+)"/g), ([, id]) => id);
  // Collects the ids used through `href="#…"` or `url(#…)`; each must be defined in one of the
  // stacked drawings.
  const worn = new Set(Array.from(drawing.matchAll(/(?:href="|url\()#([\w-]+)/g), ([, id]) => id));
  expect([...worn].filter(id => !ids.includes(id))).toEqual([]);
  // Stacked drawings end up in one document, where a repeated id would be ambiguous.
  expect(new Set(ids).size).toBe(ids.length);
});
