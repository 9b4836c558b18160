/*
 * Sets the footer's pages for two previews: a typical one with locked buttons and the pointing
 * finger, and the fullest one with all buttons unlocked and badged.
 */
import type { Example } from '#design/example';
import type { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';

const keys = [
  '按钮_功能_英雄',
  '按钮_功能_神兵',
  '按钮_功能_背包',
  'btn_main_city',
  'btn_war',
  '按钮_功能_副本',
  '按钮_功能_联盟',
];

function select(bar: Component): void {
  bar.tm('btn_main_city').setSelectedPage('选中', '1');
}

export default {
  typical(bar) {
    select(bar);
    for (const [name, level] of [
      ['按钮_功能_副本', 14],
      ['按钮_功能_联盟', 16],
    ] as const) {
      // Fills `{lv}` in the lock label, here for the two buttons whose label contains it.
      bar.tm(`${name}.lb_tips`, Label).setVar('lv', level).flushVars();
    }
    bar.tm('btn_war').setSelectedPage('引导手指', '有');
  },
  fullest(bar) {
    select(bar);
    for (const key of keys) {
      bar.tm(key).setSelectedPage('开启', '1');
      bar.tm(key).setSelectedPage('红点', '有');
    }
    bar.tm('按钮_功能_背包').setSelectedPage('新的', '是');
  },
} satisfies Example;
