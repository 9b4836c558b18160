import { component, icon, row, type TransitionStep, text } from '#design';

/** @param y - final position of the child */
const rise = (child: string, y: number): TransitionStep[] => [
  { child, at: 0, duration: 1, ease: 'cubicOut', from: { y: y + 50 }, to: { y } },
  { child, at: 0, duration: 0.15, from: { alpha: 0 }, to: { alpha: 1 } },
  { child, at: 0.8, duration: 0.2, to: { alpha: 0 } },
];

/** Floating number for a hero's gain in power. */
export default component(
  { width: 640, height: 180, transitions: { t0: { steps: [...rise('sign', 12), ...rise('text_add', 3)] } } },
  [
    row({ centre: 'x', top: 0, height: 80, gap: 12 }, [
      icon('sign', '战力', { size: 56 }),
      text.number('text_add', '+1.2万'),
    ]),
  ],
);
