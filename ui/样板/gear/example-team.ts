import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { fill } from '../fill';

type Member = readonly [name: string, quality: string, camp: string];

const team: readonly Member[] = [
  ['赵云', '橙', '蜀'],
  ['关羽', '红', '蜀'],
  ['诸葛亮', '红', '蜀'],
  ['张飞', '橙', '蜀'],
  ['黄月英', '紫', '蜀'],
  ['孙尚香', '紫', '吴'],
];

/** Fills a hero's head or card with example data. */
export function showHead(head: Component, [name, quality, camp]: Member, level = ''): void {
  fill(head, { icon: `头像_${name}`, '@品质': quality });
  if (head.find('com_type')) fill(head, { '@com_type.阵容': camp });
  if (level) fill(head, { text_level: level, '@level': 'yes' });
}

/** Fills the list of heroes in the footer of a gear screen. */
export function showTeam(page: Component, count = 6, name = 'list_hero'): void {
  const list = page.tm(name, List);
  list.init(undefined, (index, row: Component, member: Member) => {
    showHead(row.tm('com_hero', Component), member);
    fill(row, { '@选中': index ? '否' : '是', '@红点': index === 2 ? '有' : '无' });
  });
  list.update(team.slice(0, count));
}
