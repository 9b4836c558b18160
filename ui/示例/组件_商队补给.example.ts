import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import type { Example } from '../../design/example';

const goods = [
  ['粮草', '5万', 'green'],
  ['马蹄铁', '20', 'blue'],
  ['兵书', '6', 'purple'],
  ['破军刃', '1', 'orange'],
  ['虎符', '1', 'red'],
];

function fillGoods(row: Component, [name, count, quality]: string[]): void {
  row.tm('text_name').text = name;
  row.tm('com_cell.icon').icon = `道具_${name}`;
  row.tm('com_cell.text_count').text = count;
  row.setSelectedPage('品质', quality);
}

function fill(dialog: Component, shown: string[][]): void {
  const list = dialog.tm('list_goods', List);
  list.init(undefined, (_index, row, item: string[]) => fillGoods(row, item));
  list.update(shown);
  dialog.tm('toggle_ticket').setSelectedPage('button', 'down');
}

export default {
  typical: dialog => fill(dialog, goods),
  fullest: dialog => {
    fill(dialog, [...goods, ...goods]);
    dialog.tm('text_count').text = '999';
    dialog.tm('text_owned').text = '持有 12,345,678';
    dialog.tm('text_price').text = '1,234,567';
  },
} satisfies Example;
