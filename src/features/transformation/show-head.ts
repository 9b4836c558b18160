import { heroMaterials } from '#app/game/hero/hero-materials';
import type { CmdMonsterVO } from '#app/generated/messages';
import type { ViewHeroItem } from '#app/widgets/view-hero-item';
import type { Component } from '#platform/ui/component';

/** Shows a hero who may be changed. He is marked when he is needed elsewhere. */
export function showHead(row: Component, hero: CmdMonsterVO): void {
  row.tm<ViewHeroItem>('com_icon').updateByVo(hero);
  row.setSelectedPage('锁定', !!heroMaterials.obstacle?.(hero));
}
