import { button, icon, list, part, picture, row, type TransitionStep, text } from '#design';
import { editionPages } from '../样板/edition-pages';
import { defeat } from './defeat';

/** A sword falls beside the flag and breaks. */
const fall: TransitionStep[] = [
  ...['sword', 'dust'].map((child): TransitionStep => ({ child, at: 0, to: { alpha: 0 } })),
  {
    child: 'flag',
    at: 0,
    duration: 0.4,
    ease: 'quadIn',
    from: { rotation: -14, alpha: 0 },
    to: { rotation: 6, alpha: 1 },
  },
  {
    child: 'sword',
    at: 0.15,
    duration: 0.45,
    ease: 'bounceOut',
    from: { y: -120, alpha: 0, rotation: -40 },
    to: { y: 176, alpha: 1, rotation: 0 },
  },
  {
    child: 'dust',
    at: 0.3,
    duration: 0.8,
    ease: 'cubicOut',
    from: { scale: 0.4, alpha: 0.9 },
    to: { scale: 1, alpha: 0.35 },
  },
];

/** Result screen after a defeat, with ways to get stronger. */
export default defeat(
  '战斗失败',
  {
    top: 350,
    pages: editionPages,
    crest: [
      part(
        '',
        {
          centre: 'x',
          width: 720,
          top: 0,
          height: 370,
          transitions: { fall: { auto: 1, steps: fall } },
        },
        [
          picture('strike/crater', { left: 130, top: 246, width: 460, height: 150 }),
          picture('flag', 'strike/death-flag-ours', {
            left: 196,
            top: 92,
            width: 206,
            height: 264,
            pivot: [0.3, 0.94],
          }),
          icon('sword', '断剑', { size: 190, left: 356, top: 176, pivot: [0.5, 0.5] }),
          picture('dust', 'strike/dust-wall', {
            left: 60,
            top: 262,
            width: 600,
            height: 130,
            pivot: [0.5, 1],
          }),
        ],
      ),
    ],
  },
  [
    text.onTeal('胜败乃兵家常事，主公不妨先壮大实力'),
    list('list_way', 'ui://征战/组件_征战_战斗失败_途径', {
      layout: 'wrap',
      width: 556,
      height: 248,
      gap: 16,
      crossGap: 16,
    }),
    button('btn_strong', '我要变强', { size: 'big' }),
    row({ width: 560, main: 'between' }, [
      button.second('btn_statistics', '伤害统计', { size: 'middle' }),
      button.second('btn_confirm', '返回', { size: 'middle' }),
    ]),
  ],
);
