import { DI } from '#app/controller/di';
import type { CmdMonsterVO } from '#app/generated/messages';
import { MaterialChoice } from '#app/widgets/choices/material-choice';
import { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import type { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';

/** Address of the shared design. */
export const heroMaterialChoiceUrl = 'ui://武将/组件_武将熔炼_选择材料';

/** Dialog in which the player selects heroes to consume. */
export abstract class HeroMaterialChoice<Params> extends MaterialChoice<Params, CmdMonsterVO> {
  override init(params: Params): void {
    super.init(params);
    this.com.setSelectedPage('有无', this.picker.offered.length > 0);
  }

  protected override showPiece(row: Component, hero: CmdMonsterVO): void {
    showHeroMaterial(row, hero);
  }

  protected override showCount(picked: number, most: number): void {
    this.com.tm('lb_select', Label).setVar('select', picked).setVar('need', most).flushVars();
  }
}

/** Shows a hero on the list, and why he can't be selected. */
export function showHeroMaterial(row: Component, hero: CmdMonsterVO): void {
  row.tm('com', ViewHeroItem).updateByVo(hero);
  const isBusy = DI.ModelMgr.ModelHero.checkIsOnBattle(hero);
  row.setSelectedPage('状态', isBusy ? '上阵' : hero.isLock ? '锁定' : '可选');
}
