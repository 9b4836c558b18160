import { component, noYes, shape, text, use } from '#design';
import { inset } from '../公用0组件/cell';

const kept = { grayed: true };

/** A hero that can be consumed, unless he is in a team or locked. */
export default component(
  { width: 102, height: 160, pages: { 选中: noYes, 状态: ['可选', '上阵', '锁定'] } },
  [
    use('com', 'ui://公用0组件/公用_武将卡牌_小', {
      ...inset(0),
      untouchable: true,
      when: { 状态: { 上阵: kept, 锁定: kept } },
    }),
    shape('chosen', { ...inset(0), on: { 选中: '是' } }),
    shape('tick', { width: 30, height: 30, right: 6, bottom: 46, on: { 选中: '是' } }),
    text.outlined('已上阵', { left: 8, right: 8, top: 60, align: 'centre', on: { 状态: '上阵' } }),
    shape('lock', { width: 52, height: 52, centre: 'x', top: 44, on: { 状态: '锁定' } }),
  ],
);
