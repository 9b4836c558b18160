import { component, noneSome, noYes, part, shape, text, use } from '#design';
import { inside } from '../公用0组件/cell';

/** A hero of the player. */
export default component({ width: 164, height: 238, pages: { 出战: noYes, 红点: noneSome, 锁定: noYes } }, [
  use('com', 'ui://公用0组件/公用_武将卡牌', { ...inside(0), untouchable: true }),
  part(
    '上阵',
    { left: 12, top: 42, width: 30, height: 30, skin: 'tag', quality: 'green', on: { 出战: '是' } },
    [text.badge('阵', { centre: 'both' })],
  ),
  part(
    '羁绊',
    { left: 12, top: 42, width: 30, height: 30, skin: 'tag', quality: 'purple', on: { 锁定: '是' } },
    [text.badge('绊', { centre: 'both' })],
  ),
  shape('badgeDot', { width: 26, height: 26, top: -7, right: -7, on: { 红点: '有' } }),
]);
