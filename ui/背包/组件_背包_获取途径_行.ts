import { button, component, icon, noYes, row, text } from '#design';

/** A place where the goods can be obtained. */
export default component({ width: 588, height: 82, skin: 'row', pages: { 解锁: noYes } }, [
  row({ padding: [0, 20, 0, 16], gap: 14, live: true }, [
    icon('img_way', '商店', { size: 54 }),
    text.strong('lb_name', '神秘商店', { grow: 1, fit: 'shrink' }),
    button('btn_goto', '前往', { width: 132, height: 60, on: { 解锁: '是' } }),
    text.second('lb_lock', '7级解锁', { size: 22, on: { 解锁: '否' } }),
  ]),
]);
