import { button, icon, list, part, row, type TransitionStep, text } from '#design';
import { defeat } from './defeat';
import { vestPages } from './vest-pages';

/** A broken sword falls, and sticks where the ribbon is. */
const fall: TransitionStep = {
  child: 'sword',
  at: 0,
  duration: 0.45,
  ease: 'bounceOut',
  from: { y: -160, alpha: 0, rotation: -40 },
  to: { y: 110, alpha: 1, rotation: 0 },
};

/** The player has lost. What he can do about it stands in the middle. */
export default defeat(
  '战斗失败',
  {
    top: 280,
    pages: vestPages,
    crest: [
      part(
        '',
        { centre: 'x', width: 720, top: 0, height: 300, transitions: { fall: { auto: 1, steps: [fall] } } },
        [icon('sword', 'shattered-sword steel', { size: 190, left: 265, top: 110, pivot: [0.5, 0.5] })],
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
