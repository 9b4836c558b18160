import { button, list, noneSome, row, text } from '#design';
import { costChip } from '../样板/gear/cost';
import { gearDialog } from '../样板/gear/gear-dialog';
import { fateHue, starHeader } from './fate-sky';

/** Rerolls the additional attributes of a star. */
export default gearDialog('星命洗炼', { live: true, hue: fateHue, gap: 16, pages: { 结果: noneSome } }, [
  starHeader('lb_name', text.value('lb_lv', '2级', { size: 28 }), [
    button.help('btn_help'),
    button.second('btn_detail', '可洗属性', { width: 150 }),
  ]),
  list('list', 'ui://武将/组件_武将_觉醒洗炼_行', {
    height: 470,
    gap: 10,
    padding: [2, 0, 2, 0],
    shrinks: true,
  }),
  row({ height: 50, main: 'centre' }, [
    costChip('icon_cost', 'lb_cost', '道具_洗炼水', '320/2', { width: 200 }),
  ]),
  row({ height: 92, gap: 14, main: 'centre', live: true }, [
    button.second('btn_wash', '洗炼', { size: 'middle', width: 300 }),
    button('btn_take', '替换', { size: 'middle', width: 300, on: { 结果: '有' } }),
  ]),
]);
