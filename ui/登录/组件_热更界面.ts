/*
 * Update screen with two pages: a countdown before the update and a message while it runs. Both
 * texts have the same position, so only one may show at a time.
 */
import { component, shape, stack, text, use } from '#design';

const pages = { 提示: ['倒计时', '更新中'] };

/**
 * The bar is a plain shape in a track, not the `bar` builder. The track is 720 - 50 - 50 = 620
 * wide, so a width of 310 is half full.
 */
export default component({ width: 720, height: 1280, pages, userData: { isToFull: 1, isFull: 1 } }, [
  use('com_bg', 'ui://登录/组件_底图', { left: 0, right: 0, top: 0, bottom: 0 }),
  text.name('text_updateTip', '1.0.0 -> 1.0.1', { centre: 'x', bottom: 196 }),
  stack({ left: 50, right: 50, bottom: 133, height: 34, skin: 'barTrack' }, [
    shape('barRun', { name: 'bar', left: 0, top: 0, bottom: 0, width: 310 }),
  ]),
  text.outlined('text_updateNum', '', { centre: 'x', bottom: 134 }),
  text.outlined('text_timeTips', '{s=3} 秒后开始更新，请保持网络畅通', {
    centre: 'x',
    bottom: 64,
    on: { 提示: '倒计时' },
  }),
  text.outlined('正在更新资源，请勿离开', { centre: 'x', bottom: 64, on: { 提示: '更新中' } }),
]);
