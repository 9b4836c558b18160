import { button, column, dialog, noneSome, row, stack, text, use } from '#design';
import { growthRow } from './growth-row';
import { heroWindow } from './hero-window';
import { chineseNumbers, perRank, rankPages } from './rank-pages';
import { resourceCost } from './resource-chip';

/** Raises a hero's rank. */
export default dialog('武将进阶', { width: 684, gap: 16, pages: { 进阶: rankPages, 新技能: noneSome } }, [
  heroWindow([
    use('com_hero', 'ui://公用0组件/公用_武将头像框', { left: 20, bottom: 16 }),
    stack({ right: 18, bottom: 16, width: 340, height: 100, skin: 'glass' }, [
      text.value('lb_caste', '一阶', {
        left: 10,
        right: 10,
        top: 8,
        height: 46,
        align: 'centre',
        size: 34,
        when: {
          新技能: { 无: { height: 84 } },
          进阶: perRank(rank => ({ text: `进阶至${chineseNumbers[rank]}阶` })),
        },
      }),
      row(
        { left: 0, right: 0, top: 54, height: 36, main: 'centre', gap: 8, live: true, on: { 新技能: '有' } },
        [text.onTeal('领悟技能', { size: 24 }), text.value('lb_skill', '', { size: 26 })],
      ),
    ]),
  ]),
  column({ skin: 'well', padding: [6, 0] }, [
    growthRow('com_lv', '等级上限', '经验'),
    growthRow('com_atk', '攻击', '属性_攻击'),
    growthRow('com_hp', '生命', '属性_生命'),
    growthRow('com_def', '防御', '属性_防御'),
    growthRow('com_speed', '速度', '属性_速度'),
  ]),
  row({ gap: 12, main: 'centre' }, [
    resourceCost('img_res1', 'lb_res1', '道具_突破丹'),
    resourceCost('img_res2', 'lb_res2', '道具_铜钱'),
  ]),
  button('btn_up', '进阶', { size: 'middle', self: 'centre' }),
]);
