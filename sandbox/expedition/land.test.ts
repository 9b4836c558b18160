import { expect, it } from 'vitest';
import { rows } from '../tables';
import { landOf } from './land';

it('reads every land of the tables', () => {
  const lands = rows('epicStageRef').rows;
  for (const { refId } of lands) expect(landOf(refId).isFree(landOf(refId).start)).toBe(true);
});
