import { DI } from '#app/controller/di';
import { powerOf } from '#app/game/hero/hero-order';
import type { CmdMonsterVO } from '#app/generated/messages';
import { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { Component } from '#platform/ui/component';

/** What a hero is good at, by the `type` of his row. */
const kinds: Readonly<Record<number, string>> = { 1: '镇卫', 2: '猛将', 4: '谋士', 5: '术士' };

/** Shows a hero in a row of those who are lent. */
export function showHeroOf(row: Component, hero: CmdMonsterVO): void {
  const { name = '', type = 0 } = DI.Ref.RefMgrmonsterRef.getRef('refId', hero.monsterRefId) ?? {};
  row.tm('com_hero', ViewHeroItem).updateByVo(hero);
  row.tm('lb_type').text = `[${FW.G_W(kinds[type] ?? '')}]`;
  row.tm('lb_name').text = FW.G_W(name);
  row.tm('lb_power').text = StringUtil.format(FW.G_W('战:{0}'), powerOf(hero));
  row.setSelectedPage('选中', hero.selected);
}
