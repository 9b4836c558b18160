/*
 * Checks that the lands of the tables load, and that `checkLand` accepts or rejects small lands
 * built by `landWith`.
 */
import { expect, it } from 'vitest';
import { ExpeditionGridEvent } from '#app/enum/expedition';
import { rows } from '#sandbox/core/tables';
import { checkLand, Land, landOf } from './land';

const { itemBox, roadBlock, transmit } = ExpeditionGridEvent;

it('all lands of the tables are valid', () => {
  for (const { refId } of rows('epicStageRef').rows) {
    // `landOf` already runs `checkLand`, which throws on a broken land. That check does not
    // examine the start cell, hence the expectation below.
    const land = landOf(refId);
    expect(land.isFree(land.start)).toBe(true);
  }
});

/** A map with a chest behind a wall. Event 2 is the only gate. */
const cells = `
s.  s.  s.
  sW  s.  sW
s.  s.  s.
  s.  s.  s.
`;
const start = { x: 1, y: 2 };

function landWith(gate: object | undefined, ring?: string): Land {
  const at = (x: number, y: number, refId: number, model: number, effect: object = {}) => ({
    place: { x, y },
    event: { refId, model, aniUrl: '', clickEffect: [effect] },
    preEventRefId: 0,
  });
  // Without a gate, the cell at 1,1 is an open passage through the wall.
  return new Land(cells, start, [
    at(2, 0, 1, itemBox),
    ...(gate ? [at(1, 1, 2, roadBlock, gate)] : []),
    at(2, 2, 3, itemBox),
    ...(ring ? [at(0, 2, 4, transmit, { position: ring })] : []),
  ]);
}

// Chest 3 lies on the near side and can open the gate, but chest 1 lies behind it. Chest 1 is
// listed first, so its error appears before the gate's.
it.each([
  ['nothing bars the way', landWith(undefined), undefined],
  ['the gate opens after what lies before it', landWith({ opensAfter: [3] }), undefined],
  ['the key lies behind the gate', landWith({ opensAfter: [1] }), 'Event 1 at 2,0 is out of reach'],
  ['a ring leads into a wall', landWith(undefined, '0_1'), 'Event 4 at 0,2 leads where nobody can stand'],
  ['a ring leads onto a chest', landWith(undefined, '2_0'), 'Event 4 at 0,2 leads where nobody can stand'],
])('checks whether a land can be completed: %s', (_case, land, failure) => {
  const check = () => checkLand(land);
  if (failure) expect(check).toThrow(failure);
  else expect(check).not.toThrow();
});
