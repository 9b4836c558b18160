/*
 * Draws one way to get a resource. 解锁 decides what stands at its end: the button that leads there,
 * or the unlock condition.
 */
import { button, component, noYes, row, text } from '#design';
import { heading } from './entry';

export default component({ width: 640, height: 92, skin: 'row', pages: { 解锁: noYes } }, [
  row({ left: 16, right: 16, centre: 'y', gap: 14, live: true }, [
    ...heading('道具_铜钱'),
    button.second('btn_goto', '前往', { on: { 解锁: '是' } }),
    text.second('lb_lock', '7级解锁', { size: 22, on: { 解锁: '否' } }),
  ]),
]);
