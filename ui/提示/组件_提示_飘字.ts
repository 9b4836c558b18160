import { component, shape, type TransitionStep, text } from '#design';

const rise = (child: string, y: number): TransitionStep[] => [
  {
    child,
    at: 0,
    duration: 0.2,
    ease: 'backOut',
    from: { scale: 0.7, alpha: 0 },
    to: { scale: 1, alpha: 1 },
  },
  { child, at: 0.9, duration: 0.4, ease: 'cubicIn', to: { y: y - 60, alpha: 0 } },
];

/** A line that appears in the middle of the screen, rises and is gone. */
export default component(
  { width: 640, height: 60, transitions: { t0: { steps: [...rise('ground', 0), ...rise('text_msg', 11)] } } },
  [
    shape('tip', { name: 'ground', pivot: [0.5, 0.5] }),
    text.strongOnTeal('text_msg', '使用成功', { centre: 'both', pivot: [0.5, 0.5] }),
  ],
);
