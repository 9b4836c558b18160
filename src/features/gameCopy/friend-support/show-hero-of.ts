/*
 * Fills a row with what the hiring tab and the lending tab have in common: the hero's picture,
 * class, name, power and selection mark. Each tab then adds its own button to the row.
 */
import { DI } from '#app/controller/di';
import { powerOf } from '#app/game/hero/hero-order';
import type { CmdMonsterVO } from '#app/generated/messages';
import { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { Component } from '#platform/ui/component';

/** Names of the hero classes, by `type` of `monsterRef`. */
const kinds: Readonly<Record<number, string>> = { 1: '镇卫', 2: '猛将', 4: '谋士', 5: '术士' };

/** Shows a hero in a list of lent heroes. */
export function showHeroOf(row: Component, hero: CmdMonsterVO): void {
  // A hero without a row in `monsterRef` gets an empty name and type 0, for which `kinds` has no
  // entry.
  const { name = '', type = 0 } = DI.Ref.RefMgrmonsterRef.getRef('refId', hero.monsterRefId) ?? {};
  row.tm('com_hero', ViewHeroItem).updateByVo(hero);
  row.tm('lb_type').text = `[${FW.G_W(kinds[type] ?? '')}]`;
  row.tm('lb_name').text = FW.G_W(name);
  row.tm('lb_power').text = StringUtil.format(FW.G_W('战:{0}'), powerOf(hero));
  row.setSelectedPage('选中', hero.selected);
}
