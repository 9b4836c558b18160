/*
 * Fills the reward window with sample goods, in a typical and a crowded state. Both states go
 * through `show`, which sets up how a row is drawn before it hands over the data.
 */
import type { Example } from '#design/example';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

type Goods = [name: string, count: string, quality: string];

const someGoods: Goods[] = [
  ['粮草', '5万', 'green'],
  ['马蹄铁', '20', 'blue'],
  ['兵书', '6', 'purple'],
  ['破军刃', '1', 'orange'],
  ['虎符', '1', 'red'],
];

function show(view: Component, shown: Goods[]): void {
  const list = view.tm('list_goods', List);
  list.init(undefined, (_index, row, [name, count, quality]: Goods) => {
    row.tm('text_name').text = name;
    row.tm('com_cell.icon').icon = `道具_${name}`;
    row.tm('com_cell.text_count').text = count;
    row.setSelectedPage('品质', quality);
  });
  list.update(shown);
}

export default {
  typical: view => show(view, someGoods),
  // Repeats the five goods 20 times and flattens them into 100 rows.
  fullest: view => show(view, Array(20).fill(someGoods).flat()),
} satisfies Example;
