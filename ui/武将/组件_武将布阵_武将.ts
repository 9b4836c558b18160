/*
 * Draws a hero's small card with marks laid over it, each switched by its own yes/no page. The
 * pages are independent, so several marks can show at once. Only 阵亡 also changes the card itself,
 * by greying it.
 */
import { bar, component, type Element, noYes, shape, stack, text, use } from '#design';
import { inset } from '../公用0组件/cell';

const pages = { 选中: noYes, 援军: noYes, 真援军: noYes, 显示血量: noYes, 阵亡: noYes };

/**
 * Both marks take the same spot, so they would overlap if 援军 and 真援军 were both 是.
 */
const mark = (word: string, on: Record<string, string>, quality?: 'red'): Element =>
  stack({ left: 12, top: 42, width: 28, height: 28, skin: 'tag', quality, on }, [
    text.badge(word, { centre: 'both' }),
  ]);

/** A hero to place. Marks show borrowed heroes and the supporter. */
export default component({ width: 102, height: 160, pages }, [
  use('com', 'ui://公用0组件/公用_武将卡牌_小', { ...inset(0), when: { 阵亡: { 是: { grayed: true } } } }),
  shape('chosen', { ...inset(0), on: { 选中: '是' } }),
  mark('友', { 援军: '是' }),
  mark('援', { 真援军: '是' }, 'red'),
  shape('tick', { width: 30, height: 30, right: 6, bottom: 46, on: { 选中: '是' } }),
  bar('pb_blood', '', {
    left: 10,
    right: 10,
    bottom: 42,
    height: 12,
    max: 1,
    value: 1,
    on: { 显示血量: '是' },
  }),
  text.outlined('已阵亡', { left: 8, right: 8, top: 60, align: 'centre', on: { 阵亡: '是' } }),
]);
