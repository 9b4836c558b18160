import { button, column, dialog, icon, list, paragraph, row, stack, text, toggle, use } from '#design';
import { campFilter } from './camp-filter';

/** Settings of the supporter who joins the team during a battle. */
export default dialog('援军', { pages: { camp: ['可选', '不可选'] } }, [
  row({ skin: 'well', height: 262, padding: [12, 16], gap: 20 }, [
    use('com_hero', 'ui://公用0组件/公用_武将卡牌'),
    column({ grow: 1, gap: 12 }, [
      row({ gap: 10 }, [
        text.h2('lb_name', '张辽'),
        icon('img_job', '职业_攻击', { size: 36 }),
        text.second('lb_jobTips', '猛将', { size: 24 }),
      ]),
      text.power('lb_jobAddTips', '(攻击:+8%)', { size: 22 }),
      row({ gap: 12, height: 50 }, [text('参战', { grow: 1 }), toggle('tg')]),
      row({ gap: 12, height: 50 }, [
        text('计入阵营', { grow: 1, on: { camp: '可选' } }),
        use('downList', 'ui://武将/组件_下拉', { on: { camp: '可选' } }),
      ]),
    ]),
  ]),
  paragraph('lb_tips', '阵中尚有空位时，援军在第二回合入场。10星及以上的援军计入阵营加成。', {
    size: 22,
    color: '#7A6244',
  }),
  stack({ height: 46 }, campFilter({ left: 8, top: 0 })),
  list('list_heros', 'ui://武将/组件_武将布阵_武将', {
    height: 344,
    layout: 'wrap',
    gap: 10,
    crossGap: 12,
    padding: [6, 6, 6, 6],
  }),
  button('btn_sure', '确定', { size: 'middle', self: 'centre' }),
]);
