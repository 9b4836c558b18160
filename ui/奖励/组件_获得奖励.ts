/*
 * Lays out the screen of received rewards: a chest as the crest, then a band with the list of
 * goods and a hint. The chest has two transitions that start by themselves: `open` runs once,
 * while `twinkle` repeats. Steps find their children by name, so the stars and their steps both
 * build `spark0` to `spark5` from the index in `sparks`.
 */
import { column, type Element, list, part, picture, reward, shape, type TransitionStep, text } from '#design';

/**
 * Also sets the chest's height: 340 + 40 = 380, just enough for the picture, which ends at 88 +
 * 291 = 379.
 */
const ribbonTop = 340;

/** Twinkling stars around the chest, with their delay in seconds. */
const sparks: [left: number, top: number, at: number][] = [
  [184, 180, 0.3],
  [512, 144, 0.8],
  [76, 362, 1.3],
  [626, 342, 1.7],
  [32, 532, 1],
  [664, 496, 2.1],
];

/**
 * A star grows for 0.35 seconds, stays for 0.1 and fades for 0.5, so it is gone 0.95 after its
 * delay. The last one starts at 2.1 and ends at 3.05.
 */
const twinkle = (child: string, at: number): TransitionStep[] => [
  { child, at, duration: 0.35, from: { scale: 0, alpha: 0 }, to: { scale: 1, alpha: 1 } },
  { child, at: at + 0.45, duration: 0.5, to: { scale: 0, alpha: 0 } },
];

/** Opening chest, from which the goods fly. */
const chest: Element = part(
  'chest',
  {
    centre: 'x',
    width: 720,
    top: 0,
    height: ribbonTop + 40,
    untouchable: true,
    transitions: {
      open: {
        auto: 1,
        steps: [
          { child: 'glow', at: 0, duration: 0.4, ease: 'cubicOut', from: { scale: 0.3 }, to: { scale: 1 } },
          {
            child: 'open',
            at: 0,
            duration: 0.32,
            ease: 'backOut',
            from: { scale: 0.5, rotation: -8, alpha: 0.4 },
            to: { scale: 1, rotation: 0, alpha: 1 },
          },
        ],
      },
      twinkle: { auto: -1, steps: sparks.flatMap(([, , at], index) => twinkle(`spark${index}`, at)) },
    },
  },
  [
    shape('halo', { name: 'glow', left: 80, top: -60, width: 560, height: 560, pivot: [0.5, 0.5] }),
    picture('open', 'field-map/chest-open', {
      left: 196,
      top: 88,
      width: 328,
      height: 291,
      pivot: [0.5, 0.86],
    }),
    ...sparks.map(([left, top], index) =>
      shape('spark', {
        name: `spark${index}`,
        left,
        top,
        width: 30,
        height: 30,
        pivot: [0.5, 0.5],
        alpha: 0,
      }),
    ),
  ],
);

/** Shows received rewards. A tap anywhere closes the screen. */
export default reward(
  '恭喜获得',
  {
    gap: 14,
    crest: chest,
    ribbonTop,
  },
  [
    column({ self: 'stretch', cross: 'centre', skin: 'band', padding: [18, 0, 20, 0], gap: 14, live: true }, [
      list('list_goods', 'ui://奖励/组件_获得奖励_物品', {
        layout: 'wrap',
        align: 'centre',
        width: 560,
        height: 158,
        padding: [10, 0, 0, 0],
        gap: 8,
        crossGap: 12,
      }),
      text.onTeal('lb_go_on', '点击任意处继续'),
    ]),
  ],
);
