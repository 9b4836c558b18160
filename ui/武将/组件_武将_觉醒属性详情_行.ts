import { component, icon, row, text } from '#design';
import { trayWidth } from '../样板/gear/candidate';
import { brightnesses, firstColumn } from './brightness-columns';
import { fateHue } from './fate-sky';

/** An attribute with its value for each brightness. */
export default component({ width: trayWidth, height: 68, skin: 'tray', hue: fateHue }, [
  row({ left: 0, right: 0, top: 0, bottom: 0, gap: 0 }, [
    row({ width: firstColumn, gap: 8, padding: [0, 0, 0, 12] }, [
      icon('icon', '属性_攻击', { size: 36 }),
      text.onTeal('lb_attr', '伤害加成', { grow: 1, height: 34, fit: 'shrink', size: 24 }),
    ]),
    ...brightnesses.map(number =>
      text.value(`lb_value${number}`, '1.5%', {
        grow: 1,
        height: 34,
        align: 'centre',
        fit: 'shrink',
        size: 24,
      }),
    ),
  ]),
]);
