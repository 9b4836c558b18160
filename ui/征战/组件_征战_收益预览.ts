import { button, column, dialog, icon, list, noneSome, part, row, shape, stack, text } from '#design';

/** What a minute brings of some goods. */
const rate = (number: number) =>
  part(`com_res${number}`, { grow: 1, height: 44 }, [
    icon('icon', '', { size: 36, left: 6, centre: 'y' }),
    text.strong('title', '0/分', { left: 46, right: 2, centre: 'y', size: 24 }),
  ]);

/** What the marching team has earned so far. */
export default dialog('挂机收益', { close: 'btn_back', gap: 18, pages: { 收获: noneSome } }, [
  row({ skin: 'well', height: 92, padding: [0, 24], gap: 16 }, [
    icon('hourglass gold', { size: 56 }),
    column({ grow: 1 }, [text.small('已累积'), text.strong('text_time', '00:00', { size: 34 })]),
    button.second('btn_details', '掉落详情', { width: 168 }),
  ]),
  row({ gap: 4 }, [1, 2, 3, 4].map(rate)),
  stack({ skin: 'well', height: 336 }, [
    text.second('text_empty', '团队正在搜集战利品…', { centre: 'both', on: { 收获: '无' } }),
    list('list_reward', 'ui://公用0组件/公用_道具_all_name', {
      left: 14,
      right: 14,
      top: 14,
      bottom: 14,
      layout: 'wrap',
      gap: 14,
      crossGap: 12,
    }),
  ]),
  shape('line', { height: 1 }),
  button('btn_get', '领取', { size: 'big', self: 'centre' }),
]);
