import { column, list, row, text } from '#design';
import { gearDialog } from '../样板/gear/gear-dialog';
import { brightnesses, firstColumn } from './brightness-columns';
import { fateHue, starHeader } from './fate-sky';

/** Odds and values of the attributes that rerolling can give, by brightness. */
export default gearDialog('可洗属性', { live: true, hue: fateHue }, [
  starHeader('lb_name', text.onTeal('越亮越难得，属性也越高', { size: 25 })),
  row({ height: 72, gap: 0 }, [
    text.secondOnTeal('出现几率', { width: firstColumn, align: 'centre', size: 23 }),
    ...brightnesses.map(number =>
      column({ grow: 1, cross: 'centre', gap: 0 }, [
        text.onTeal(`lb_bright${number}`, '璀璨', { size: 25 }),
        text.secondOnTeal(`lb_chance${number}`, '18%', { size: 23 }),
      ]),
    ),
  ]),
  list('list', 'ui://武将/组件_武将_觉醒属性详情_行', { height: 380, gap: 8, shrinks: true }),
]);
