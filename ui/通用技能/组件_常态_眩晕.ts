/*
 * Computes keyframes that carry three stars around a flat ellipse, spaced evenly.
 */
import { loopedEffect } from './looped-effect';

const stars = 3;
/**
 * Steps per orbit. One extra keyframe repeats the first position, which closes the loop.
 */
const turn = 12;
const orbit = { width: 38, height: 9 };

/** Stars circle around a fighter's head. Those behind it are smaller. */
export default loopedEffect(
  1.3,
  ...Array.from({ length: stars }, (_, star) => ({
    art: 'star',
    x: 0,
    y: -128,
    moments: Array.from({ length: turn + 1 }, (_, step) => {
      // Shifts each star by a third of a turn from the previous one.
      const angle = (step / turn + star / stars) * 2 * Math.PI;
      // Positive at the front, where y is lower on the screen: the scale runs from 0.6 behind to
      // 1.1 in front.
      const depth = Math.sin(angle);
      return {
        at: step / turn,
        x: orbit.width * Math.cos(angle),
        y: orbit.height * depth,
        scale: 0.85 + 0.25 * depth,
      };
    }),
  })),
);
