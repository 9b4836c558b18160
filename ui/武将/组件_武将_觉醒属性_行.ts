/*
 * Lays out one attribute as icon, name and bonus; the value takes the remaining width and ends at
 * the right.
 */
import { component, icon, row, text } from '#design';
import { fateHue } from './fate-sky';

export default component({ width: 302, height: 66, skin: 'tray', hue: fateHue }, [
  row({ left: 14, right: 16, top: 0, bottom: 0, gap: 8 }, [
    icon('icon', '属性_攻击', { size: 40 }),
    text.onTeal('lb_name', '攻击', { size: 25 }),
    text.good('lb_value', '+8%', { grow: 1, align: 'right', size: 26 }),
  ]),
]);
