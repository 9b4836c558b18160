import { DI } from '#app/controller/di';
import type { CmdMonsterFormation } from '#app/generated/messages';
import { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import type { Component } from '#platform/ui/component';
import type { List } from '#platform/ui/list';
import { ProgressBar } from '#platform/ui/progress-bar';

/** Shows the heroes of an army, with the remaining health of the player's own ones. */
export function showFighters(list: List, heroes: readonly CmdMonsterFormation[]): void {
  list.init(undefined, (_index, cell: Component, place: CmdMonsterFormation) => {
    const { monsterUniqueId, relief } = place;
    const hero = cell.tm('com_hero', ViewHeroItem);
    // Saved formations lack the current level and stars of their heroes.
    hero.updateByVo(DI.ModelMgr.ModelHero.getInfoByUid(monsterUniqueId) ?? place);
    hero.setReliefTips(!!relief);
    const { curHp = 0, initHp = 0 } = DI.ModelMgr.ModelCaptureCity.getMonsterInfoById(monsterUniqueId) ?? {};
    cell.tm('progress', ProgressBar).value = curHp && initHp ? curHp / initHp : 1;
  });
  list.update(heroes);
}
