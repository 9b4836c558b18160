import { component, icon, shape, type TransitionStep, text } from '#design';

/** Distance by which the elements start and end above their position, off the screen. */
const above = 200;

/** @param y - final position of the child */
const comeAndGo = (child: string, y: number): TransitionStep[] => [
  { child, at: 0, duration: 0.35, ease: 'backOut', from: { y: y - above }, to: { y } },
  { child, at: 2.6, duration: 0.3, ease: 'cubicIn', to: { y: y - above } },
];

/**
 * Notification about a finished task. It slides in at the top and out again, and leaves the right side free for
 * buttons.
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
