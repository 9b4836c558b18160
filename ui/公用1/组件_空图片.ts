import { component, icon } from '#design';

/** Icon of goods that fly to the bag or chest. */
export default component(
  {
    width: 64,
    height: 64,
    transitions: {
      t0: {
        steps: [
          {
            child: 'icon',
            at: 0,
            duration: 0.3,
            ease: 'backOut',
            from: { scale: 0.3, alpha: 0 },
            to: { scale: 1, alpha: 1 },
          },
          // Shrinks to the size of the target.
          { child: 'icon', at: 0.3, duration: 0.9, ease: 'sineInOut', to: { scale: 0.55 } },
        ],
      },
    },
  },
  [icon('icon', '道具', { size: 64, pivot: [0.5, 0.5] })],
);
