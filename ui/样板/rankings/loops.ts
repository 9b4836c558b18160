import { flicker } from '../../公用0组件/flicker';

/** Turns the child `rays` once a minute. Its pivot must be its centre. */
export const turning = {
  auto: -1,
  steps: [{ child: 'rays', at: 0, duration: 60, ease: 'linear', to: { rotation: 360 } }],
} as const;

/** Makes the child `flames` flicker. */
export const flickering = flicker('flames', { to: 0.78, seconds: 0.4 });
