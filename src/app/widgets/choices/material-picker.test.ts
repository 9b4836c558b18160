/*
 * Tests `MaterialPicker` without a list, on plain objects. The picks are read through `ids`, which
 * checks the stored picks against the current candidates each time.
 */
import { expect, test } from 'vitest';
import { type MaterialKind, MaterialPicker } from './material-picker';

interface Piece {
  id: number;
  quality: number;
  isLocked?: boolean;
}

const kind: MaterialKind<Piece> = {
  idOf: ({ id }) => id,
  nameOf: ({ id }) => `${id}`,
  obstacle: ({ isLocked }) => (isLocked ? 'locked' : undefined),
  order: (left, right) => left.quality - right.quality,
};

/**
 * Builds new objects on each call, because a test locks one of them.
 */
const pieces = (): Piece[] => [
  { id: 1, quality: 5 },
  { id: 2, quality: 1, isLocked: true },
  { id: 3, quality: 3 },
  { id: 4, quality: 2 },
  { id: 5, quality: 2 },
];

test('picks stay with their pieces when the list changes', () => {
  let owned = pieces();
  const picker = new MaterialPicker(kind, { candidates: () => owned });
  for (const at of [3, 0, 2]) picker.toggle(owned[at]);
  expect(picker.ids).toEqual([4, 1, 3]);
  // The order of picking survives the reversal, and the pick of the removed piece 1 disappears.
  owned = owned.reverse().filter(({ id }) => id !== 1);
  expect(picker.ids).toEqual([4, 3]);
  owned[owned.findIndex(({ id }) => id === 4)].isLocked = true;
  expect(picker.ids).toEqual([3]);
});

test('never picks locked, too good or hidden pieces for the player', () => {
  const owned = pieces();
  const picker = new MaterialPicker(kind, {
    candidates: () => owned,
    isTooGood: ({ quality }) => quality > 4,
  });
  picker.fill();
  // 2 is locked and 1 too good. 4 and 5 are equal in quality, so the stable sort keeps their
  // order.
  expect(picker.ids).toEqual([4, 5, 3]);
  // The condition is asked before each pick, so filling stops at exactly two.
  picker.fill(picked => picked.length === 2);
  expect(picker.ids).toEqual([4, 5]);
  picker.filter = ({ quality }) => quality > 2;
  picker.fill();
  expect(picker.ids).toEqual([3]);
  // Piece 1 can be picked by hand although it is too good for `fill`; the locked one returns its
  // reason.
  expect([picker.toggle(owned[1]), picker.toggle(owned[0]), picker.ids]).toEqual([
    'locked',
    undefined,
    [3, 1],
  ]);
});

test('refuses more than the maximum, but replaces a single pick', () => {
  const owned = pieces();
  const pickTwo = (max: number) => {
    // Piece 1 is picked from the start. With a maximum of 1 each toggle replaces the pick, with 2
    // the second toggle is refused.
    const picker = new MaterialPicker(kind, { candidates: () => owned, max }, [1]);
    const refusals = [picker.toggle(owned[2]), picker.toggle(owned[3])];
    return [refusals.filter(refusal => refusal).length, picker.ids];
  };
  expect([pickTwo(1), pickTwo(2), pickTwo(3)]).toEqual([
    [0, [4]],
    [1, [1, 3]],
    [0, [1, 3, 4]],
  ]);
});
