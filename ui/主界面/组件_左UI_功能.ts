import { component, icon, list, noYes, part, picture, shape, text } from '#design';
import { buttonsHeight } from '../征战/view';

/** Hints about things to do, beside a small figure of the lord. */
export default component({ width: 720, height: 1280 }, [
  part(
    'btn_limit_reward',
    { as: 'button', left: 14, bottom: buttonsHeight + 392, width: 66, height: 92, pages: { 特效: noYes } },
    [
      picture('fx/rays', {
        width: 120,
        height: 120,
        left: -27,
        top: -27,
        alpha: 0.7,
        additive: true,
        on: { 特效: '是' },
      }),
      shape('roundButton', { width: 66, height: 66 }),
      icon('福利', { size: 47, left: 9.5, top: 9.5 }),
      text.outlined('侧边栏', { centre: 'x', top: 60 }),
    ],
  ),
  part('com_tip', { left: 0, bottom: buttonsHeight + 212, width: 272, height: 150 }, [
    part('pos', { left: 52, bottom: 6, width: 1, height: 1, scale: [0.4, 0.4] }, []),
    list('list', 'ui://主界面/组件_左UI_提示', { left: 104, width: 164, bottom: 8, height: 108, gap: 8 }),
  ]),
]);
