/*
 * Fills the merit ranking with sample players. The ranks go through a virtual list, while the
 * player's own row lies outside it and is filled by the same `fillRow`. The fullest example
 * repeats one long entry 200 times.
 */
import type { Example } from '#design/example';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { ProgressBar } from '#platform/ui/progress-bar';

interface Rank {
  name: string;
  power: string;
  merit: number;
  taken?: boolean;
}

const ranks: Rank[] = [
  { name: '拔山客', power: '312.8万', merit: 10000, taken: true },
  { name: '南风知意', power: '286.4万', merit: 10000 },
  { name: '长平旧卒', power: '271.0万', merit: 10000 },
  { name: '老将军饭否', power: '228.6万', merit: 8260 },
  { name: '运筹一卷', power: '196.3万', merit: 6410 },
  { name: '易水寒', power: '188.7万', merit: 4150 },
];
const own: Rank = { name: '青衫客', power: '128.6万', merit: 2080 };

/**
 * `taken` is tested before the merit: 拔山客 shows 已领取, 南风知意 with 10000 but no `taken` shows 可领取, and
 * 8260 shows 未达成. Places after the third share the page 其他.
 */
function fillRow(row: Component, place: number, { name, power, merit, taken }: Rank): void {
  const done = merit >= 10000;
  row.tm('text_rank').text = String(place);
  row.setSelectedPage('名次', place <= 3 ? String(place) : '其他');
  row.setSelectedPage('状态', taken ? '已领取' : done ? '可领取' : '未达成');
  row.tm('text_name').text = name;
  row.tm('text_power').text = power;
  row.tm('com_head.img_head').icon = `头像_${name}`;
  row.tm('bar_merit', ProgressBar).value = merit;
  row.tm('btn_get').setSelectedPage('红点', '有');
}

function fill(page: Component, shown: Rank[]): void {
  const list = page.tm('list_rank', List);
  // The list's index starts at 0, places at 1.
  list.initVirtualList(undefined, (index, row, rank: Rank) => fillRow(row, index + 1, rank));
  list.update(shown);
  const ownRow = page.tm('com_own', Component);
  fillRow(ownRow, 18, own);
  // Has to follow `fillRow`, which chose 其他 for place 18 and would otherwise undo this page.
  ownRow.setSelectedPage('名次', '我');
}

export default {
  typical: page => fill(page, ranks),
  fullest: page => {
    // One short of the 10000 needed, so the rows stay in 未达成.
    const longest = { name: '一个名字很长的玩家', power: '99,999.9亿', merit: 9999 };
    fill(page, Array(200).fill(longest));
    page.tm('text_total').text = '999,999,999';
  },
} satisfies Example;
