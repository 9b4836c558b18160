import { component, type Design, picture, type TransitionStep } from '#design';
import { readDrawings } from '#design/drawings/read-drawings';

/** A layer of an effect that repeats while a state lasts. Positions are relative to the fighter's feet. */
interface LoopLayer {
  /** Name of a drawing in `art/fx`. */
  art: string;
  x: number;
  y: number;
  alpha?: number;
  /** Keyframes. `at` is a share of the effect's duration, from 0 to 1. */
  moments: readonly Moment[];
}

interface Moment {
  at: number;
  x?: number;
  y?: number;
  scale?: number;
  alpha?: number;
}

const drawings = readDrawings('fx');

/** @param time - duration of one repetition in seconds */
export function loopedEffect(time: number, ...layers: readonly LoopLayer[]): Design {
  const steps = layers.flatMap((layer, index) => stepsOf(layer, `sign${index}`, time));
  return component(
    { width: 1, height: 1, transitions: { t0: { times: -1, steps } } },
    layers.map(({ art, x, y, alpha }, index) => {
      const [left, top, width, height] = drawings[art].box;
      const pivot = [-left / width, -top / height] as const;
      return picture(`sign${index}`, `fx/${art}`, {
        left: x + left,
        top: y + top,
        width,
        height,
        pivot,
        alpha,
      });
    }),
  );
}

function stepsOf({ art, x, y, moments }: LoopLayer, child: string, time: number): TransitionStep[] {
  const [left, top] = drawings[art].box;
  return moments.map(({ at, x: right, y: down, ...look }, index) => {
    const before = moments[index - 1]?.at ?? 0;
    const place = {
      ...(right !== undefined && { x: x + left + right }),
      ...(down !== undefined && { y: y + top + down }),
    };
    return {
      child,
      at: before * time,
      duration: (at - before) * time,
      ease: 'linear',
      to: { ...place, ...look },
    };
  });
}
