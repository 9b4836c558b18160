import { button, column, dialog, noneSome, row, text, use } from '#design';
import { growthRow } from './growth-row';
import { chineseNumbers, perRank, rankPages } from './rank-pages';
import { resourceCost } from './resource-chip';

/** What the next rank brings a hero. */
export default dialog('武将进阶', { pages: { 进阶: rankPages, 新技能: noneSome } }, [
  row({ gap: 20 }, [
    use('com_hero', 'ui://公用0组件/公用_武将头像框'),
    column({ grow: 1, gap: 8 }, [
      text.h2('lb_caste', '一阶', {
        when: { 进阶: perRank(rank => ({ text: `进阶至${chineseNumbers[rank]}阶` })) },
      }),
      row({ gap: 8, on: { 新技能: '有' } }, [
        text.second('领悟技能', { size: 24 }),
        text.power('lb_skill', ''),
      ]),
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
