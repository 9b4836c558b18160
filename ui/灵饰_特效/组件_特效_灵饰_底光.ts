import { component, picture } from '#design';

const side = 264;

/** Rays that rotate behind a rare ornament while the transition `t0` runs. */
export default component(
  {
    width: side,
    height: side,
    transitions: {
      t0: { steps: [{ child: 'rays', at: 0, duration: 24, ease: 'linear', to: { rotation: 360 } }] },
    },
  },
  [
    picture('rays', 'fx/rays', {
      left: 0,
      top: 0,
      width: side,
      height: side,
      pivot: [0.5, 0.5],
      alpha: 0.4,
      additive: true,
    }),
  ],
);
