/*
 * Stacks the hero's picture, a bar of four attributes, his skills and his gear, with a button for
 * all attributes at the end. The children given to `heroWindow` lie over the picture, so they
 * carry their own positions within its height of 430. The gear list and its empty note share one
 * stack, and page 无 of 有无 brings up the note.
 */
import { button, type Element, icon, list, noneSome, picture, row, stack, text, use } from '#design';
import { sectionTitle } from '../样板/gear/cost';
import { gearDialog } from '../样板/gear/gear-dialog';
import { heroWindow } from './hero-window';

/**
 * The first argument only picks the icon, so 攻击 gives 属性_攻击; `label` is the element's name, and
 * `value` is a sample.
 */
const fact = (name: string, label: string, value: string): Element =>
  row({ grow: 1, height: 46, gap: 5 }, [
    icon(`属性_${name}`, { size: 34 }),
    text.value(label, value, { grow: 1, height: 36, fit: 'shrink', size: 25 }),
  ]);

/** Details of another player's hero. */
export default gearDialog('武将详情', { hue: 22, pages: { 有无: noneSome } }, [
  heroWindow([
    row({ left: 20, top: 262, height: 42, skin: 'pill', gap: 4, padding: [0, 16, 0, 8], live: true }, [
      picture('img_job', '职业_攻击', { width: 30, height: 30, fit: 'contain' }),
      text.name('lb_job', '猛将', { size: 22 }),
    ]),
    use('com_hero', 'ui://公用0组件/公用_武将头像框', { left: 20, bottom: 16 }),
    row({ right: 18, bottom: 16, height: 56, skin: 'plate', gap: 8, padding: [0, 22, 0, 12], live: true }, [
      icon('战力', { size: 42 }),
      text.value('lb_power', '36.8万', { size: 34 }),
    ]),
  ]),
  row({ height: 60, skin: 'glass', gap: 6, padding: [0, 12] }, [
    fact('攻击', 'lb_attack', '12,480'),
    fact('生命', 'lb_hp', '98,640'),
    fact('防御', 'lb_def', '6,210'),
    fact('速度', 'lb_speed', '412'),
  ]),
  sectionTitle('技能'),
  list('list_skill', 'ui://武将/组件_武将列传_技能', {
    height: 146,
    layout: 'row',
    align: 'centre',
    gap: 2,
  }),
  sectionTitle('穿戴'),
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
