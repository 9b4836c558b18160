/*
 * Lays out the end of a 3v3 battle: the score, both teams side by side, the winnings and the
 * buttons. Each team has its own controller `积分`, whose page decides how the change of points
 * looks: page 1 shows the green arrow, page 2 the red one, and page 0 neither arrow nor number.
 */
import { button, column, type Element, icon, part, row, text, use } from '#design';
import { contestEnd } from '../样板/battles/contest-end';
import { winnings } from '../样板/battles/victory';

/**
 * Turns an arrow by half a circle. The pivot in the middle keeps it in its place.
 */
const up = { rotation: 180, pivot: [0.5, 0.5] } as const;

/**
 * The number becomes part of the name, so `head(2)` is `com_head2`. Both teams use the same three
 * names, each within its own part.
 */
const head = (at: number): Element =>
  use(`com_head${at}`, 'ui://公用0组件/公用_组件_玩家头像_level', { width: 84, height: 84 });

/** A team with its new points and rank. */
const team = (name: string): Element =>
  part(name, { width: 312, height: 250, skin: 'glass', pages: { 积分: ['0', '1', '2'] } }, [
    text.strongOnTeal('lb_name', '常山义从', {
      left: 14,
      right: 14,
      top: 14,
      align: 'centre',
      size: 29,
      fit: 'shrink',
    }),
    row({ left: 12, right: 12, top: 66, height: 92, main: 'around' }, [head(1), head(2), head(3)]),
    text.value('lb_rank', '第18名', { left: 14, right: 14, top: 166, align: 'centre', size: 27 }),
    row({ left: 0, right: 0, top: 202, height: 36, main: 'centre', gap: 8, live: true }, [
      text.onTeal('lb_score', '积分：1,286', { size: 23 }),
      icon('绿箭头', { size: 24, ...up, on: { 积分: '1' } }),
      icon('红箭头', { size: 24, on: { 积分: '2' } }),
      text.value('lb_change', '30', { size: 24, on: { 积分: ['1', '2'] } }),
    ]),
  ]);

/** Result of a battle. */
export default contestEnd({ controller: '结果', won: '0', lost: '1', titles: ['战斗胜利', '战斗失败'] }, [
  text.number('lb_result', '2:1', { size: 64 }),
  row({ width: 680, main: 'between' }, [team('com_team0'), team('com_team1')]),
  winnings(),
  column({ gap: 16, cross: 'centre' }, [
    row({ width: 560, main: 'between' }, [
      button.second('btn_statistics', '伤害统计', { size: 'middle' }),
      button('btn_confirm', '确定', { size: 'middle' }),
    ]),
    text.secondOnTeal('text_timeTips', '{s=5}秒后关闭'),
  ]),
]);
