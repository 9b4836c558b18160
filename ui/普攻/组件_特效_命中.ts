import { effect } from './effect';

/** A blow that meets a body. */
export default effect(
  { art: 'hit', y: -62, time: 0.3, scale: [0.5, 1.2], turn: [-14, 10] },
  ...[-150, -95, -35, 25].map(angle => {
    const way = [70 * Math.cos((angle * Math.PI) / 180), 70 * Math.sin((angle * Math.PI) / 180)] as const;
    return { art: 'spark', y: -62, time: 0.34, scale: [1.6, 0.5], way, ease: 'cubicOut' } as const;
  }),
);
