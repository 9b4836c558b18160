import { button, column, icon, noYes, paragraph, row, stack, use } from '#design';
import { costChip, threaded } from '../穿戴/cost';
import { fact, pieceFloat } from '../穿戴/piece-float';

const growing = { 满级: '否' };
const cream = { color: '#F8EDD3', size: 25, valign: 'top' } as const;

/** What a hero has learnt from a book, and what comes next. */
export default pieceFloat(
  {
    pages: { 满级: noYes },
    emblem: stack({ width: 150, height: 150 }, [
      use('com_skill_icon', 'ui://公用0组件/公用_组件_技能图标', {
        left: 0,
        top: 0,
        scale: [150 / 88, 150 / 88],
      }),
    ]),
    facts: [fact('lb_lv', '3级')],
  },
  [
    paragraph('lb_desc', '造成的伤害提高4%', { ...cream, height: 70 }),
    column({ gap: 10, on: growing }, [
      threaded('下一级'),
      row({ height: 70, gap: 10, cross: 'start' }, [
        icon('upgrade jade', { size: 32 }),
        paragraph('lb_next', '造成的伤害提高5%', { ...cream, grow: 1, height: 70 }),
      ]),
      row({ height: 50, gap: 14, main: 'centre' }, [
        costChip('icon_cost1', 'lb_cost1', '道具_残卷', '320/20', { width: 200 }),
        costChip('icon_cost2', 'lb_cost2', '道具_铜钱', '86万/4万', { width: 216 }),
      ]),
    ]),
    row({ height: 96, gap: 14, main: 'centre', live: true }, [
      button.second('btn_forget', '遗忘', { size: 'middle' }),
      button('btn_up', '升级', { size: 'middle', on: growing }),
    ]),
  ],
);
