/*
 * One attribute in the details list: icon, name and a right-aligned value that takes the remaining
 * width.
 */
import { component, icon, row, text } from '#design';

export default component({ width: 280, height: 60, skin: 'well' }, [
  row({ left: 12, right: 16, centre: 'y', gap: 8 }, [
    icon('icon', '属性_攻击', { size: 36 }),
    text.second('lb_name', '攻击', { size: 24 }),
    text.strong('lb_value', '12,480', { grow: 1, align: 'right', size: 24 }),
  ]),
]);
