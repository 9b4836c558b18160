import { column, component, icon, noYes, row, text } from '#design';
import { inset } from '../公用0组件/cell';
import { fateHue } from './fate-sky';

/** An additional attribute of a star, or the level that unlocks it. */
export default component({ width: 214, height: 176, skin: 'tray', hue: fateHue, pages: { 开启: noYes } }, [
  column({ ...inset(8), main: 'centre', cross: 'centre', gap: 6, on: { 开启: '是' } }, [
    icon('icon', '属性_攻击', { size: 56 }),
    text.onTeal('lb_attr', '暴击伤害', { size: 24 }),
    row({ height: 34, gap: 10, live: true }, [
      text.value('lb_value', '+4.5%', { size: 26 }),
      text.onTeal('lb_bright', '璀璨', { size: 23 }),
    ]),
  ]),
  column({ ...inset(8), main: 'centre', cross: 'centre', gap: 10, on: { 开启: '否' } }, [
    icon('锁', { size: 56, alpha: 0.8 }),
    text.secondOnTeal('lb_lock', '3级解锁', { size: 24 }),
  ]),
]);
