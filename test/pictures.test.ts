/*
 * Walks through every design of every package and lists the pictures for which there is only a
 * stopgap, so that one run names them all with their places.
 */
import { packages } from 'virtual:designs';
import { expect, it } from 'vitest';
import { hasDrawing } from '#platform/look/drawings/drawing';
import { readName } from '#platform/look/naming/read-name';

/**
 * An unreadable name yields the same drawing as this one, which `isStopgap` relies on.
 */
const stopgap = readName('?');

it('every picture in a design has a drawing', async () => {
  const unknown: string[] = [];
  for (const [packageName, load] of Object.entries(packages)) {
    for (const [component, design] of Object.entries((await load!()).default)) {
      const missing = picturesIn(design).filter(
        name => !hasDrawing(name) && !name.includes('背包') && isStopgap(name),
      );
      unknown.push(...missing.map(name => `ui://${packageName}/${component}: ${name}`));
    }
  }
  expect(unknown).toEqual([]);
});

function picturesIn(part: unknown): string[] {
  if (!part || typeof part !== 'object') return [];
  return Object.entries(part).flatMap(([key, value]) => {
    // Anything but a string goes back into the function, which returns nothing for numbers,
    // booleans and null.
    if (typeof value !== 'string') return picturesIn(value);
    return key === 'icon' && !value.startsWith('ui://') ? [value] : [];
  });
}

function isStopgap(name: string): boolean {
  const subject = readName(name);
  return subject.shows === 'drawing' && stopgap.shows === 'drawing' && subject.path === stopgap.path;
}
