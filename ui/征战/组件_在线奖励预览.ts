import { button, column, component, icon, list, row, shape, stack, text } from '#design';

/** Rewards for today's online time. A tap outside closes the window. */
export default component(
  { width: 720, height: 1280, pages: { 倒计时: ['显示', '隐藏'] }, userData: { isToFull: 1 } },
  [
    button.ghost('btn_close', { left: 0, right: 0, top: 0, bottom: 0 }),
    column(
      { left: 76, top: 150, width: 568, skin: 'panel', padding: [26, 30, 30, 30], gap: 18, cross: 'centre' },
      [
        // Catches taps beside the rewards.
        button.ghost('ground', { left: 0, right: 0, top: 0, bottom: 0 }),
        row({ gap: 14 }, [
          shape('flankLeft', { width: 88, height: 14 }),
          text.h2('在线奖励', { size: 34 }),
          shape('flankRight', { width: 88, height: 14 }),
        ]),
        list('list', 'ui://征战/组件_在线奖励预览_奖励', {
          layout: 'wrap',
          align: 'centre',
          self: 'stretch',
          height: 296,
          gap: 10,
          crossGap: 14,
        }),
        stack({ self: 'stretch', height: 76 }, [
          row({ left: 8, centre: 'y', gap: 8, on: { 倒计时: '显示' } }, [
            icon('沙漏', { size: 40 }),
            text.strong('lb_timer', '00:10:00', { size: 30 }),
          ]),
          button('按钮_领取', '全部领取', { width: 230, height: 76, right: 0, centre: 'y' }),
        ]),
      ],
    ),
  ],
);
