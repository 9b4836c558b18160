import { column, list, reward, shape, type TransitionStep, text } from '#design';

/** Where stars twinkle around the ribbon, and when. */
const sparks: [left: number, top: number, at: number][] = [
  [104, 42, 0],
  [592, 54, 0.5],
  [76, 142, 1],
  [626, 122, 1.4],
  [32, 312, 0.7],
  [664, 276, 1.8],
];

const twinkle = (child: string, at: number): TransitionStep[] => [
  { child, at, duration: 0.35, from: { scale: 0, alpha: 0 }, to: { scale: 1, alpha: 1 } },
  { child, at: at + 0.45, duration: 0.5, to: { scale: 0, alpha: 0 } },
];

/** What the player has won. A tap anywhere goes on. */
export default reward(
  '恭喜获得',
  {
    gap: 14,
    transitions: {
      twinkle: { auto: -1, steps: sparks.flatMap(([, , at], index) => twinkle(`spark${index}`, at)) },
    },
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
    ...sparks.map(([left, top], index) =>
      shape('spark', { name: `spark${index}`, left, top, width: 30, height: 30, pivot: [0.5, 0.5] }),
    ),
  ],
);
