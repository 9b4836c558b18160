import { component, icon } from '#design';

/** Goods on their way to where they are kept. */
export default component(
  {
    width: 72,
    height: 72,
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
        ],
      },
    },
  },
  [icon('icon', '道具', { size: 72, pivot: [0.5, 0.5] })],
);
