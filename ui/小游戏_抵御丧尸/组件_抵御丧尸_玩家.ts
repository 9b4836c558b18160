/*
 * Gives the player a position marker and a health bar above his figure.
 */
import { bar, component, part, type TransitionStep } from '#design';

/** The player blinks while he is invulnerable after a hit. */
const hurt: TransitionStep[] = [0, 1, 2].flatMap(blink => [
  { at: 0.24 * blink, duration: 0.1, to: { alpha: 0.3 } },
  { at: 0.24 * blink + 0.12, duration: 0.1, to: { alpha: 1 } },
]);

/**
 * The last blink starts at 0.48 and ends at 0.6 + 0.1, so t0 takes 0.7 seconds.
 */
export default component({ width: 60, height: 90, transitions: { t0: { steps: hurt } } }, [
  part('pos', { left: 30, top: 45, width: 1, height: 1 }, []),
  bar('组件_血条', '', { left: -10, top: -24, width: 80, height: 12, skin: 'barDone' }),
]);
