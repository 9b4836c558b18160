import { component, type Design, picture, type TransitionStep } from '#design';
import { readDrawings } from '#design/drawings/read-drawings';

/** Something that is seen again and again while a state lasts. Places are seen from the feet. */
interface LoopLayer {
  /** A drawing of `art/fx`. */
  art: string;
  x: number;
  y: number;
  alpha?: number;
  /** What becomes of it: shares of the time, and how it is then. */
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

/** @param time - seconds, after which it begins anew */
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
