/*
 * Draws a dropped item as an icon that floats endlessly over a glow.
 */
import { component, icon, shape, type TransitionStep } from '#design';

/**
 * One cycle takes a second: up to y = 6, then down to 16, where the next cycle takes over.
 */
const float: TransitionStep[] = [
  { child: 'icon', at: 0, duration: 0.5, ease: 'sineInOut', to: { y: 6 } },
  { child: 'icon', at: 0.5, duration: 0.5, ease: 'sineInOut', to: { y: 16 } },
];

/** An item that a monster has dropped. */
export default component({ width: 90, height: 90, transitions: { float: { auto: -1, steps: float } } }, [
  shape('aura', { left: -10, top: -10, width: 110, height: 110, quality: 'orange' }),
  icon('icon', '寿桃', { size: 62, left: 14, top: 14 }),
]);
