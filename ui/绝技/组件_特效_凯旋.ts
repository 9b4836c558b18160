/*
 * Drops three sheets of paper one after another, each drifting sideways towards or past the middle
 * as it falls.
 */
import { effect, type Layer } from '../普攻/effect';

/**
 * At x = 50 the sheet drifts 40 to the left; at x = -40 or 0 it drifts 40 to the right.
 */
const paper = (x: number, at: number, turn: number): Layer => ({
  art: 'strike/triumph-paper',
  x,
  y: -430,
  at,
  time: 1.7,
  offset: [x > 0 ? -40 : 40, 620],
  turn: [-turn, turn],
  ease: 'quadOut',
});

/** Confetti after a victory. */
export default effect(paper(-40, 0, 7), paper(50, 0.3, -9), paper(0, 0.65, 5));
