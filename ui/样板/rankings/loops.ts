import { flicker } from '../../公用0组件/flicker';

/** Rays behind somebody turn once a minute. Their pivot must be their middle. */
export const turning = {
  auto: -1,
  steps: [{ child: 'rays', at: 0, duration: 60, ease: 'linear', to: { rotation: 360 } }],
} as const;

/** Flames over a scene flicker. */
export const flickering = flicker('flames', { to: 0.78, seconds: 0.4 });
