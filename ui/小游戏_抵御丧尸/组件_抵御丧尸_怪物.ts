import { bar, component, noYes, part, type TransitionStep } from '#design';

/** Pushes the monster back when it is hit. */
const hit: TransitionStep[] = [
  { child: 'pos', at: 0, duration: 0.04, to: { y: 36 } },
  { child: 'pos', at: 0.04, duration: 0.12, ease: 'backOut', to: { y: 44 } },
];

/** Position of the figure, of the target for bullets and of the hit effect. */
const point = { left: 30, top: 44, width: 1, height: 1 };

export default component(
  { width: 60, height: 88, pages: { boss: noYes }, transitions: { t0: { steps: hit } } },
  [
    part('pos', point, []),
    part('bullet', { ...point, hidden: true }, []),
    part('组件_受击特效', { ...point, hidden: true }, []),
    bar('组件_血条', '', {
      left: 2,
      top: -12,
      width: 56,
      height: 9,
      skin: 'barEnemy',
      when: { boss: { 是: { y: -18 } } },
    }),
  ],
);
