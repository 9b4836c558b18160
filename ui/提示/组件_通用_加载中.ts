import { button, component, icon, part, type TransitionStep } from '#design';

const wheelTurns: TransitionStep = {
  child: 'wheel',
  at: 0,
  duration: 1.6,
  ease: 'linear',
  from: { rotation: 0 },
  to: { rotation: 360 },
};

/** Shows the spinner after 0.4 seconds, since most requests are faster. */
const appearsLate: TransitionStep[] = [
  { at: 0, from: { alpha: 0 }, to: { alpha: 0 }, transition: 'turn' },
  { at: 0.4, duration: 0.2, to: { alpha: 1 } },
];

/** Blocks all input while the game waits for a response. */
export default component({ width: 720, height: 1280 }, [
  button.ghost('按钮_点击', { left: 0, right: 0, top: 0, bottom: 0 }),
  part(
    'com_loading_ani',
    {
      width: 128,
      height: 128,
      centre: 'both',
      skin: 'tealPanel',
      transitions: { t0: { steps: appearsLate }, turn: { times: -1, steps: [wheelTurns] } },
    },
    [icon('wheel', '车轮', { size: 96, centre: 'both', pivot: [0.5, 0.5] })],
  ),
]);
