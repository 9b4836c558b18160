import { button, column, type Element, icon, list, noneSome, picture, row, stack, text, use } from '#design';
import { threaded } from '../穿戴/cost';
import { velvet } from '../穿戴/velvet';

const fact = (name: string, label: string, value: string): Element =>
  row({ grow: 1, height: 46, gap: 8 }, [
    icon(`属性_${name}`, { size: 36 }),
    text.value(label, value, { grow: 1, height: 36, fit: 'shrink', size: 26 }),
  ]);

/** A hero whom another player leads. */
export default velvet('武将详情', { hue: 22, pages: { 有无: noneSome } }, [
  row({ height: 246, gap: 24 }, [
    use('com_hero', 'ui://公用0组件/公用_武将卡牌', { width: 164, height: 238 }),
    column({ grow: 1, gap: 8 }, [
      row({ height: 46, gap: 10 }, [
        text.title('lb_name', '赵云', { grow: 1, height: 46, fit: 'shrink', size: 38 }),
        picture('img_job', '职业_攻击', { width: 38, height: 38, fit: 'contain' }),
        text.onTeal('lb_job', '猛将', { size: 25 }),
      ]),
      row({ height: 50, gap: 8 }, [
        icon('战力', { size: 42 }),
        text.value('lb_power', '36.8万', { size: 34 }),
      ]),
      row({ gap: 8 }, [fact('攻击', 'lb_attack', '12,480'), fact('生命', 'lb_hp', '98,640')]),
      row({ gap: 8 }, [fact('防御', 'lb_def', '6,210'), fact('速度', 'lb_speed', '412')]),
    ]),
  ]),
  threaded('技能'),
  list('list_skill', 'ui://武将/组件_武将列传_技能', {
    height: 146,
    layout: 'row',
    align: 'centre',
    gap: 2,
  }),
  threaded('穿戴'),
  stack({ height: 116, skin: 'sunk' }, [
    list('list_gear', 'ui://公用0组件/公用_道具_all', {
      left: 8,
      right: 8,
      top: 6,
      bottom: 4,
      layout: 'row',
      align: 'centre',
      gap: 12,
    }),
    text.secondOnTeal('未穿戴装备', { centre: 'both', on: { 有无: '无' } }),
  ]),
  row({ main: 'centre' }, [button.second('btn_nature', '全部属性', { size: 'middle' })]),
]);
