import { Component } from '#platform/ui/component';
import { fill } from './fill';

/** Fills the bars of the home view in a design that has drawn them in. */
export function showHud(page: Component, place: string): void {
  chooseKey(page.tm('hud_keys', Component), place);
  fill(page.tm('hud_top.角色资源栏', Component), {
    '@com.头像显示': '是',
    'com.img_head': '头像_少年',
    '@显示vip': '是',
  });
}

/** Lights the key of the place where the player is. */
function chooseKey(keys: Component, place: string): void {
  for (const key of [
    '按钮_功能_英雄',
    '按钮_功能_神兵',
    '按钮_功能_背包',
    'btn_main_city',
    'btn_war',
    '按钮_功能_副本',
    '按钮_功能_联盟',
  ]) {
    fill(keys, { [`@${key}.开启`]: 1, [`@${key}.选中`]: key === place ? 1 : 0 });
  }
}
