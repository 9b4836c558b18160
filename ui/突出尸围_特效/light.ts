/*
 * Builds the glow behind an item. Only the ring depends on the quality; the rays are the same for
 * each.
 */
import { component, type Design, picture, shape } from '#design';
import type { Quality } from '#platform/look/colours';

/** Glow of a weapon's quality: rays that rotate slowly around a ring. */
export function light(quality: Quality): Design {
  // One even, full turn in 12 seconds: 360 degrees look like 0, so the repeat shows no jump.
  const turn = { child: 'rays', at: 0, duration: 12, ease: 'linear', to: { rotation: 360 } } as const;
  return component({ width: 180, height: 160, transitions: { turn: { auto: -1, steps: [turn] } } }, [
    picture('rays', 'fx/rays', {
      left: -20,
      top: -30,
      width: 220,
      height: 220,
      pivot: [0.5, 0.5],
      alpha: 0.7,
      additive: true,
    }),
    shape('aura', { left: 10, top: 0, width: 160, height: 160, quality }),
  ]);
}
