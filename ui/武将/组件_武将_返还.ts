import { button, list, paragraph, row } from '#design';
import { sectionTitle } from '../样板/gear/cost';
import { gearDialog } from '../样板/gear/gear-dialog';

/** Confirmation for removing something from a hero, with the returned materials. */
export default gearDialog('确认', { hue: 210, width: 620, gap: 18 }, [
  paragraph('lb_desc', '遗忘后武将失去该战法，返还兵书与全部升级材料。', {
    align: 'centre',
    color: '#F8EDD3',
    height: 80,
  }),
  sectionTitle('返还'),
  list('list', 'ui://公用0组件/公用_道具_all', {
    height: 114,
    layout: 'row',
    align: 'centre',
    gap: 16,
    padding: [4, 4, 4, 4],
  }),
  row({ gap: 14 }, [
    button.second('btn_cancel', '取消', { size: 'middle', grow: 1 }),
    button('btn_sure', '确认', { size: 'middle', grow: 1 }),
  ]),
]);
