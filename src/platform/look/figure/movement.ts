import { type Ease, easing } from '../../ui/easings';
import type { Pose } from './pose';

export type FigureAction = 'idle' | 'run' | 'attack' | 'cast' | 'hurt' | 'death';

/** A transition from the current pose to another one. */
export interface Step {
  to: Pose;
  /** Duration in milliseconds. */
  time: number;
  ease?: Ease;
  eyesShut?: boolean;
  /** Whether the bow is drawn. */
  drawn?: boolean;
}

export interface Movement {
  steps: readonly Step[];
  /** Whether it repeats by default. */
  loops: boolean;
  /** Index of the step with which a repetition starts. */
  loopFrom: number;
}

/** Returns the duration of one run, in milliseconds. */
export function timeOf({ steps }: Movement): number {
  return steps.reduce((time, step) => time + step.time, 0);
}

/** All movements of a figure. */
export type Movements = Readonly<Record<FigureAction, Movement>>;

const slowDown = easing('quadOut');
const speedUp = easing('quadIn');
const sway = easing('sineInOut');

function once(steps: readonly Step[]): Movement {
  return { steps, loops: false, loopFrom: 0 };
}

function loop(steps: readonly Step[], loopFrom = 0): Movement {
  return { steps, loops: true, loopFrom };
}

/** Alternates between two poses. */
export function swing(first: Pose, second: Pose, time: number): Movement {
  return loop([
    { to: first, time, ease: sway },
    { to: second, time, ease: sway },
  ]);
}

/** Breathes and sways slightly, after a transition from the current pose. */
export function breathe(rest: Pose, loose: number): Movement {
  const full: Pose = {
    ...rest,
    height: 1.03,
    lean: rest.lean - 0.015,
    frontArm: rest.frontArm - 0.08,
    rearArm: rest.rearArm + 0.08,
    head: rest.head + 0.03,
    loose,
  };
  return loop(
    [
      { to: rest, time: 150, ease: slowDown },
      { to: full, time: 800, ease: sway },
      { to: { ...rest, loose: -loose }, time: 800, ease: sway },
    ],
    1,
  );
}

/**
 * Prepares, attacks, pauses and returns to rest.
 *
 * @param wait - additional milliseconds before the attack. Default: 0.
 */
export function strike(ready: Pose, blow: Pose, rest: Pose, wait = 0): Movement {
  return once([
    { to: ready, time: 180, ease: slowDown, drawn: true },
    ...(wait ? [{ to: ready, time: wait, drawn: true }] : []),
    { to: blow, time: 90, ease: speedUp },
    { to: blow, time: 100 },
    { to: rest, time: 220, ease: sway },
  ]);
}

/** Is pushed back and flashes white, then returns to rest. */
export function flinch(struck: Pose, rest: Pose): Movement {
  return once([
    { to: struck, time: 50, ease: slowDown, eyesShut: true },
    // The flash is drawn in the struck pose, so it must not show earlier.
    { to: { ...struck, flash: 0.95 }, time: 0, eyesShut: true },
    { to: struck, time: 90, ease: speedUp, eyesShut: true },
    { to: rest, time: 140, ease: sway, eyesShut: true },
  ]);
}

/** Falls and fades out. */
export function die(fallen: Pose): Movement {
  return once([
    { to: fallen, time: 350, ease: speedUp, eyesShut: true },
    { to: { ...fallen, alpha: 0 }, time: 400, eyesShut: true },
  ]);
}
