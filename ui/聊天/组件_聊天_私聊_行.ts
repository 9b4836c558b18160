/*
 * Lays out one row of the private chat list, a button with head, name, VIP level, title, a line of
 * text and a delete button. The screen fills the named children and switches the pages, which
 * decide whether the VIP tag and the red badge show.
 */
import { component, customButton, noneSome, noYes, row, shape, text, use } from '#design';
import { chatTitle } from './message-row';

/**
 * The badge is placed by its right edge, 688 - 562 = 126, so longer numbers widen it to the left,
 * over the head that ends at 18 + 92 = 110.
 */
export default component(
  {
    width: 688,
    height: 124,
    as: 'button',
    skin: 'row',
    pages: { vip: ['显示', '隐藏'], 红点: noneSome, 显示称号1: noYes },
  },
  [
    use('com_head', 'ui://公用0组件/公用_组件_玩家头像_level', { left: 18, top: 16, width: 92, height: 92 }),
    row({ right: 562, top: 8, height: 26, skin: 'badge', padding: [0, 9], live: true, on: { 红点: '有' } }, [
      text.badge('lb_redpoint_num', '3'),
    ]),
    row({ left: 130, top: 22, height: 36, gap: 10, live: true }, [
      text.strong('lb_name', '南风知意', { size: 27 }),
      row({ height: 24, skin: 'vip', padding: [0, 10], live: true, on: { vip: '显示' } }, [
        text.price('VIP', { size: 17 }),
        text.price('lb_vip', '3', { size: 17 }),
      ]),
      chatTitle,
    ]),
    text.second('lb_desc', '明晚函谷关见', {
      left: 130,
      width: 430,
      top: 66,
      height: 40,
      rich: true,
      fit: 'cut',
      size: 23,
    }),
    customButton('btn_del', { right: 20, centre: 'y', width: 76, height: 64 }, [
      shape('secondary', { left: 0, right: 0, top: 0, bottom: 0 }),
      text.secondary('title', '删除', { centre: 'both', margin: [0, 0, 4, 0], size: 24 }),
    ]),
  ],
);
