import { button, column, component, icon, list, row, shape, stack, type TransitionStep, text } from '#design';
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

const ash = '#D3DADC';

/** The player has lost. What he can do about it stands in the middle. */
export default component(
  {
    width: 720,
    height: 1280,
    skin: 'dim',
    pages: vestPages,
    userData: { isToFull: 1 },
    transitions: { fall: { auto: 1, steps: [fall] } },
  },
  [
    icon('sword', 'shattered-sword steel', { size: 190, left: 265, top: 110, pivot: [0.5, 0.5] }),
    column({ left: 0, right: 0, top: 280, gap: 24, cross: 'centre' }, [
      stack({ width: 400, height: 86 }, [
        shape('ribbon', { grayed: true }),
        text.ribbon('title', '战斗失败', { centre: 'both', color: ash }),
      ]),
      column({ self: 'stretch', skin: 'band', padding: [28, 0, 32, 0], gap: 22, cross: 'centre' }, [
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
      ]),
    ]),
  ],
);
