import {
  bar,
  button,
  column,
  component,
  either,
  icon,
  part,
  picture,
  row,
  shape,
  stack,
  text,
} from '#design';

/** Texts of the player's own row stand on teal. */
const own = (style: 'value' | 'strongOnTeal') => ({ when: { 名次: { 我: { style } } } });

export default component(
  {
    width: 688,
    height: 116,
    skin: 'row',
    pages: { 名次: ['1', '2', '3', '其他', '我'], 状态: ['可领取', '已领取', '未达成'] },
  },
  [
    shape('row1', { on: { 名次: '1' } }),
    shape('row2', { on: { 名次: '2' } }),
    shape('row3', { on: { 名次: '3' } }),
    shape('rowOwn', { on: { 名次: '我' } }),
    row({ padding: [0, 16], gap: 16 }, [
      either({ width: 60, height: 76 }, [
        text.rank('text_rank', '4', { on: { 名次: ['其他', '我'] }, ...own('value') }),
        shape('medal1', { width: 60, height: 76, on: { 名次: '1' } }),
        shape('medal2', { width: 60, height: 76, on: { 名次: '2' } }),
        shape('medal3', { width: 60, height: 76, on: { 名次: '3' } }),
      ]),
      part('com_head', { width: 92, height: 92, skin: 'head', quality: 'orange' }, [
        picture('img_head', 'hero/1', { left: 6, right: 6, top: 6, bottom: 6 }),
      ]),
      column({ grow: 1 }, [
        text.strong('text_name', '拔山客', own('strongOnTeal')),
        row({ gap: 4 }, [icon('战力', { size: 30 }), text.power('text_power', '312.8万', own('value'))]),
        bar('bar_merit', '', { value: 8260, max: 10000, numbers: true }),
      ]),
      either({ width: 142 }, [
        button('btn_get', '领取', { badge: true, on: { 状态: '可领取' } }),
        button.off('btn_wait', '未达成', { on: { 状态: '未达成' } }),
        stack({ width: 124, height: 56, on: { 状态: '已领取' } }, [
          part('com_taken', { skin: 'stamp', rotation: -6, pivot: [0.5, 0.5] }, [
            text.stamp('已领取', { centre: 'both' }),
          ]),
        ]),
      ]),
    ]),
  ],
);
