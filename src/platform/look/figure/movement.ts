import { type Ease, easing } from '../../ui/easings';
import type { Pose } from './pose';

export type FigureAction = 'idle' | 'run' | 'attack' | 'cast' | 'hurt' | 'death';

/** The way from wherever the figure is to the next pose. */
export interface Step {
  to: Pose;
  /** Milliseconds. */
  time: number;
  ease?: Ease;
  eyesShut?: boolean;
  /** The bow is drawn. */
  drawn?: boolean;
}

export interface Movement {
  steps: readonly Step[];
  /** Whether it goes on for ever unless told otherwise. */
  loops: boolean;
  /** The step where it goes on after its last one. */
  loopFrom: number;
}

/** Milliseconds that a movement takes once. */
export function timeOf({ steps }: Movement): number {
  return steps.reduce((time, step) => time + step.time, 0);
}

/** All that a figure can do. */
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

/** Two poses in turn, for ever. */
export function swing(first: Pose, second: Pose, time: number): Movement {
  return loop([
    { to: first, time, ease: sway },
    { to: second, time, ease: sway },
  ]);
}

/** Breathes and sways a little, after coming to rest from whatever was before. */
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

/** Gets ready, strikes, stands for a moment and goes back. `wait` is added before the blow. */
export function strike(ready: Pose, blow: Pose, rest: Pose, wait = 0): Movement {
  return once([
    { to: ready, time: 180, ease: slowDown, drawn: true },
    ...(wait ? [{ to: ready, time: wait, drawn: true }] : []),
    { to: blow, time: 90, ease: speedUp },
    { to: blow, time: 100 },
    { to: rest, time: 220, ease: sway },
  ]);
}

/** Is thrown back, flashes white and comes to itself. */
export function flinch(struck: Pose, rest: Pose): Movement {
  return once([
    { to: struck, time: 50, ease: slowDown, eyesShut: true },
    // The flash has the struck pose: seen earlier it would stand beside the body.
    { to: { ...struck, flash: 0.95 }, time: 0, eyesShut: true },
    { to: struck, time: 90, ease: speedUp, eyesShut: true },
    { to: rest, time: 140, ease: sway, eyesShut: true },
  ]);
}

/** Falls, lies and fades away. */
export function die(fallen: Pose): Movement {
  return once([
    { to: fallen, time: 350, ease: speedUp, eyesShut: true },
    { to: { ...fallen, alpha: 0 }, time: 400, eyesShut: true },
  ]);
}
