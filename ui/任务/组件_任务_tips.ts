import { component, icon, shape, type TransitionStep, text } from '#design';

/** How far above its place everything waits, which is out of sight. */
const above = 200;

/** @param y - where the child stands */
const comeAndGo = (child: string, y: number): TransitionStep[] => [
  { child, at: 0, duration: 0.35, ease: 'backOut', from: { y: y - above }, to: { y } },
  { child, at: 2.6, duration: 0.3, ease: 'cubicIn', to: { y: y - above } },
];

/**
 * Comes down over the title of whatever is open when a task is done, and goes up again. To its right there is room for
 * keys that end something early.
 */
export default component(
  {
    width: 720,
    height: 1280,
    transitions: {
      t0: {
        steps: [
          ...comeAndGo('ground', 6),
          ...comeAndGo('sign', 16),
          ...comeAndGo('lb_title', 13),
          ...comeAndGo('lb_desc', 50),
          ...comeAndGo('done', 16),
        ],
      },
    },
  },
  [
    shape('tealPanel', { name: 'ground', left: 16, top: 6, width: 504, height: 88 }),
    icon('sign', '桂冠', { left: 36, top: 16, size: 66 }),
    text.value('lb_title', '任务完成', { left: 118, top: 13, width: 280 }),
    text.good('done', '已完成', { right: 224, top: 16 }),
    text.onTeal('lb_desc', '通关主线第十二关', { left: 118, top: 50, width: 380 }),
  ],
);
