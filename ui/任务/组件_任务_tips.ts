import { component, icon, shape, type TransitionStep, text } from '#design';

/** How far above its place everything waits, which is out of sight. */
const above = 300;

/** @param y - where the child stands */
const comeAndGo = (child: string, y: number): TransitionStep[] => [
  { child, at: 0, duration: 0.35, ease: 'backOut', from: { y: y - above }, to: { y } },
  { child, at: 2.6, duration: 0.3, ease: 'cubicIn', to: { y: y - above } },
];

/** Comes down from the upper edge when a task is done, and goes up again. */
export default component(
  {
    width: 720,
    height: 1280,
    transitions: {
      t0: {
        steps: [
          ...comeAndGo('ground', 176),
          ...comeAndGo('sign', 190),
          ...comeAndGo('lb_title', 187),
          ...comeAndGo('lb_desc', 226),
          ...comeAndGo('done', 190),
        ],
      },
    },
  },
  [
    shape('tealPanel', { name: 'ground', centre: 'x', top: 176, width: 520, height: 100 }),
    icon('sign', 'laurel-crown gold', { left: 122, top: 190, size: 72 }),
    text.value('lb_title', '任务完成', { left: 212, top: 187, width: 280 }),
    text.good('done', '已完成', { right: 122, top: 190 }),
    text.onTeal('lb_desc', '通关主线第十二关', { left: 212, top: 226, width: 380 }),
  ],
);
