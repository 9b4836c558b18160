import { component, shape } from '#design';
import { inset, side } from './cell';

/** Glow around a hero's cell. It moves while the transition `t0` plays. */
export default component(
  {
    width: side,
    height: side,
    transitions: {
      t0: {
        steps: [
          {
            child: 'frame',
            at: 0,
            duration: 0.7,
            ease: 'sineInOut',
            from: { alpha: 0.55 },
            to: { alpha: 1 },
          },
          { child: 'frame', at: 0.7, duration: 0.7, ease: 'sineInOut', to: { alpha: 0.55 } },
          { child: 'spark1', at: 0, duration: 0.7, from: { x: -15, y: -15 }, to: { x: side - 15 } },
          { child: 'spark1', at: 0.7, duration: 0.7, to: { y: side - 15 } },
          { child: 'spark2', at: 0, duration: 0.7, from: { x: side - 15, y: side - 15 }, to: { x: -15 } },
          { child: 'spark2', at: 0.7, duration: 0.7, to: { y: -15 } },
        ],
      },
    },
  },
  [
    shape('chosen', { name: 'frame', ...inset(0) }),
    ...['spark1', 'spark2'].map(name => shape('spark', { name, left: -15, top: -15, width: 30, height: 30 })),
  ],
);
