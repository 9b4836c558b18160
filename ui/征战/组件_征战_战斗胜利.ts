import {
  bar,
  button,
  check,
  column,
  icon,
  list,
  part,
  reward,
  row,
  shape,
  stack,
  type TransitionStep,
  text,
  use,
} from '#design';
import { vestPages } from './vest-pages';

/** The middle of the laurels, from which sparks fly as far as this. */
const middle = { x: 360, y: 200 };
const sparks = [
  [-250, -30],
  [-190, -110],
  [-90, -160],
  [90, -160],
  [190, -110],
  [250, -30],
] as const;
const sparkSize = 30;

/** The sign of victory comes down like a seal, and the laurels open around it. */
const strike: TransitionStep[] = [
  {
    child: 'sign',
    at: 0,
    duration: 0.22,
    ease: 'quadIn',
    from: { scale: 3.2, alpha: 0, rotation: -12 },
    to: { scale: 1, alpha: 1, rotation: 0 },
  },
  {
    child: 'laurels',
    at: 0.18,
    duration: 0.35,
    ease: 'backOut',
    from: { scale: 0.4, alpha: 0 },
    to: { scale: 1, alpha: 1 },
  },
  ...sparks.map(([x, y], index): TransitionStep => {
    const start = { x: middle.x - sparkSize / 2, y: middle.y - sparkSize / 2 };
    return {
      child: `spark${index}`,
      at: 0.22,
      duration: 0.7,
      ease: 'cubicOut',
      from: { ...start, scale: 2, alpha: 1 },
      to: { x: start.x + x, y: start.y + y, scale: 0.3, alpha: 0 },
    };
  }),
];

const levelUp: TransitionStep[] = [
  { child: 'text_level', sound: 'sound_star', at: 0, duration: 0.12, from: { scale: 1 }, to: { scale: 1.5 } },
  { child: 'text_level', at: 0.12, duration: 0.25, ease: 'quadIn', to: { scale: 1 } },
];

const spark = (_way: unknown, index: number) =>
  shape('spark', {
    name: `spark${index}`,
    left: 0,
    top: 0,
    width: sparkSize,
    height: sparkSize,
    pivot: [0.5, 0.5],
    alpha: 0,
  });

/** A victory on a way of stages. */
export default reward(
  '战斗胜利',
  {
    skin: 'dim',
    pages: { ...vestPages, 接着: ['返回', '下一关'] },
    transitions: { levelUp: { steps: levelUp } },
    crest: part(
      '',
      {
        centre: 'x',
        width: 720,
        top: 0,
        height: 2 * middle.y,
        transitions: { strike: { auto: 1, steps: strike } },
      },
      [
        icon('laurels', 'laurels gold', { size: 250, centre: 'both', pivot: [0.5, 0.5] }),
        text.event('sign', '胜', { centre: 'both', size: 132, pivot: [0.5, 0.5] }),
        ...sparks.map(spark),
      ],
    ),
  },
  [
    column({ self: 'stretch', cross: 'centre', skin: 'band', padding: [26, 0], gap: 22, live: true }, [
      row({ width: 560, gap: 22 }, [
        use('com_head', 'ui://公用0组件/公用_组件_玩家头像_level'),
        column({ grow: 1, gap: 8 }, [
          text.value('text_level', '1级', { size: 30, pivot: [0, 0.5] }),
          stack({ height: 34 }, [
            bar('progress_exp', '', { height: 34 }),
            text.outlined('text_exp', '', { left: 8, right: 8, centre: 'y', align: 'centre' }),
          ]),
        ]),
      ]),
      list('list_reward', 'ui://征战/组件_征战_战斗胜利_奖励', {
        layout: 'wrap',
        align: 'centre',
        width: 580,
        height: 126,
        gap: 8,
        crossGap: 10,
      }),
      row({ width: 560, height: 60, main: 'between' }, [
        stack({ width: 240, height: 60 }, [
          row({ gap: 12 }, [check('autoBattle'), text.onTeal('自动挑战下一关')]),
          button.ghost('btnAuto', {}),
        ]),
        text.secondOnTeal('text_timeTips', '{s=5}秒后返回', {
          width: 200,
          align: 'right',
          when: { 接着: { 下一关: { text: '{s=5}秒后下一关' } } },
        }),
      ]),
      row({ width: 560, main: 'between' }, [
        button.second('btn_confirm', '返回', { size: 'middle' }),
        button('btn_next', '下一关', { size: 'middle' }),
      ]),
      button.link('btn_statistics', '伤害统计'),
    ]),
  ],
);
