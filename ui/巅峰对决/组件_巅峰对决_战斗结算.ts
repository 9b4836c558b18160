import { button, column, icon, list, noneSome, part, row, shape, stack, text } from '#design';
import { inset } from '../公用0组件/cell';
import { contestEnd } from '../样板/battles/contest-end';
import { winnings } from '../样板/battles/victory';
import { gradeEmblem, gradePages } from './grades';

/** Result of a duel, with the change of the player's grade. */
export default contestEnd(
  {
    controller: '结果',
    won: '0',
    lost: '1',
    titles: ['对决得胜', '惜败一招'],
    pages: { ...gradePages, 晋升: noneSome, 升段赛: noneSome },
  },
  [
    stack({ width: 640, height: 252 }, [
      gradeEmblem({ centre: 'x', top: 0, width: 250, height: 200 }),
      text.name('lb_grade', '都尉 II', {
        left: 0,
        right: 0,
        top: 204,
        height: 46,
        align: 'centre',
        size: 38,
      }),
      text.event('晋升', { right: 62, top: 60, size: 64, on: { 晋升: '有' } }),
    ]),
    row({ width: 560, height: 44, gap: 14, live: true, on: { 升段赛: '无' } }, [
      part('progress', { width: 400, height: 36, as: 'progress', userData: { value: 60, max: 100 } }, [
        shape('barTrack', inset(0)),
        shape('barDone', { name: 'bar' }),
        text.outlined('lb_points', '60/100', { centre: 'both', size: 25 }),
      ]),
      icon('绿箭头', {
        size: 30,
        rotation: 180,
        pivot: [0.5, 0.5],
        on: { 结果: '0' },
      }),
      icon('红箭头', { size: 30, on: { 结果: '1' } }),
      text.value('lb_change', '30', { size: 32 }),
    ]),
    column({ gap: 4, cross: 'centre', on: { 升段赛: '有' } }, [
      text.onTeal('升段赛', { size: 24 }),
      list('list_up_grade', 'ui://巅峰对决/组件_巅峰对决_晋级场次', {
        width: 320,
        height: 92,
        layout: 'row',
        gap: 16,
        align: 'centre',
        padding: [4, 4, 4, 4],
      }),
    ]),
    winnings(),
    text.onTeal('lb_note', '积分已满，下一战即为升段赛', {
      width: 600,
      height: 34,
      align: 'centre',
      size: 24,
    }),
    column({ gap: 16, cross: 'centre' }, [
      row({ width: 560, main: 'between' }, [
        button.second('btn_statistics', '伤害统计', { size: 'middle' }),
        button('btn_confirm', '确定', { size: 'middle' }),
      ]),
      text.secondOnTeal('text_timeTips', '{s=5}秒后关闭'),
    ]),
  ],
);
