import { button, component, icon, part } from '#design';

/** Covers the screen and takes all touches while the game waits for an answer. */
export default component({ width: 720, height: 1280 }, [
  button.ghost('按钮_点击', { left: 0, right: 0, top: 0, bottom: 0 }),
  part(
    'com_loading_ani',
    {
      width: 128,
      height: 128,
      centre: 'both',
      skin: 'tealPanel',
      transitions: {
        t0: {
          times: -1,
          steps: [
            {
              child: 'wheel',
              at: 0,
              duration: 1.6,
              ease: 'linear',
              from: { rotation: 0 },
              to: { rotation: 360 },
            },
          ],
        },
      },
    },
    [icon('wheel', 'cartwheel gold', { size: 96, centre: 'both', pivot: [0.5, 0.5] })],
  ),
]);
