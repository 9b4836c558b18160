/*
 * Lays out one attribute of the reroll list as current value, arrow and new value, with two lock
 * toggles at the right. The arrow and the new value appear only on page 有 of 结果, so before a
 * result the row shows just the current attribute.
 */
import { column, component, type Element, icon, noneSome, part, row, text } from '#design';
import { trayWidth } from '../样板/gear/candidate';
import { rightArrow } from '../样板/gear/compare';
import { lockToggle } from '../样板/gear/lock';
import { fateHue } from './fate-sky';

/**
 * Both uses contain the same child names, such as `lb_value`, so code must reach them through
 * `com_now` or `com_next`. Without `on`, the part is not tied to a page.
 */
const attribute = (name: string, style: typeof text.value, on?: Record<string, string>): Element =>
  part(name, { width: 196, height: 96, on }, [
    row({ left: 0, right: 0, top: 0, bottom: 0, gap: 8 }, [
      icon('icon', '属性_攻击', { size: 46 }),
      column({ grow: 1, gap: 2 }, [
        text.onTeal('lb_attr', '暴击伤害', { size: 24 }),
        row({ height: 34, gap: 8, live: true }, [
          style('lb_value', '+4.5%', { size: 25 }),
          text.onTeal('lb_bright', '璀璨', { size: 23 }),
        ]),
      ]),
    ]),
  ]);

/** An additional attribute with its new value. Kind and brightness can be locked separately. */
export default component(
  { width: trayWidth, height: 118, skin: 'tray', hue: fateHue, pages: { 结果: noneSome } },
  [
    row({ left: 16, right: 12, top: 0, bottom: 0, gap: 6 }, [
      attribute('com_now', text.value),
      rightArrow(30, { on: { 结果: '有' } }),
      attribute('com_next', text.good, { 结果: '有' }),
    ]),
    row({ right: 12, top: 0, bottom: 0, gap: 8 }, [
      lock('btn_lock_attr', '属性'),
      lock('btn_lock_bright', '亮度'),
    ]),
  ],
);

/**
 * Must stay a function declaration: the component above calls it while the module loads, which
 * works only because declarations are hoisted.
 */
function lock(name: string, title: string): Element {
  return column({ width: 60, gap: 2, cross: 'centre' }, [
    lockToggle(name),
    text.secondOnTeal(title, { size: 20 }),
  ]);
}
