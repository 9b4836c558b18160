/*
 * Loading screen with a progress bar, a spark for the end of its fill, the percentage and a line
 * of tips below.
 */
import { bar, component, shape, text, use } from '#design';

/**
 * The chip extends 3 units past the bar on each side: it starts at 47 against 50, and spans 130 to
 * 170 from the bottom against 133 to 167.
 */
export default component({ width: 720, height: 1280, userData: { isToFull: 1 } }, [
  use('com_bg', 'ui://登录/组件_底图', { left: 0, right: 0, top: 0, bottom: 0 }),
  text.name('reward', '首次进入游戏可领取见面礼', { centre: 'x', bottom: 196 }),
  shape('chip', { left: 47, right: 47, bottom: 130, height: 40 }),
  bar('bar', '', { left: 50, right: 50, bottom: 133, height: 34 }),
  shape('spark', { name: 'effect', left: 50, bottom: 135, width: 30, height: 30, additive: true }),
  text.outlined('title', '0%', { centre: 'x', bottom: 134 }),
  text.outlined('lb_load', '正在进入游戏…', { centre: 'x', bottom: 64 }),
]);
