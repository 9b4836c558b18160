/*
 * Draws one received item that flies in with `t0`. The steps of `arrive` and `stamp` share one
 * timeline: the goods land at 0.28, and the mark, hidden from 0, comes down from 0.26 to 0.42.
 */
import { component, noYes, part, shape, type TransitionStep, text, use } from '#design';
import { arrive, trail } from './arrive';

/**
 * The pivot in the middle lets the stamp shrink in place.
 */
const luck = { width: 50, height: 28, left: 2, top: -8, pivot: [0.5, 0.5] } as const;

/** Stamps a luck mark on goods after they have arrived. */
const stamp: TransitionStep[] = [
  { child: 'com_luck', at: 0, to: { alpha: 0 } },
  {
    child: 'com_luck',
    at: 0.26,
    duration: 0.16,
    ease: 'quadIn',
    from: { scale: 2.4, alpha: 0 },
    to: { scale: 1, alpha: 1 },
  },
];

export default component(
  {
    width: 124,
    height: 148,
    pages: { 暴击: noYes },
    transitions: { t0: { steps: [...arrive(), ...stamp] } },
  },
  [
    shape('streak', trail),
    use('com_goods', 'ui://公用0组件/公用_道具_all_name_深', { pivot: [0.5, 0.5], left: 0, top: 0 }),
    part('com_luck', { skin: 'tag', quality: 'red', ...luck, on: { 暴击: '是' } }, [
      text.badge('暴击', { centre: 'both' }),
    ]),
  ],
);
