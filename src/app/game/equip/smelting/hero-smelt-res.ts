import { GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { Need } from '#app/game/hero/growth/star-up-places';
import { heroMaterials, spareFirst } from '#app/game/hero/hero-materials';
import type { CmdMonsterStarMaterial, CmdMonsterVO } from '#app/generated/messages';
import { MaterialChoice } from '#app/widgets/material-choice';
import { MaterialPicker } from '#app/widgets/material-picker';
import type { ViewHeroItem } from '#app/widgets/view-hero-item';
import type { Int64 } from '#framework/proto/int64';
import type { Component } from '#platform/ui/component';
import type { Label } from '#platform/ui/label';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** The player has picked heroes who open a place for smelting. */
    [DIEventType.SELECT_SMELT_ITEMS]: [picked: { material: CmdMonsterStarMaterial }];
  }
}

export interface HeroSmeltResParams {
  need: Need;
  /** For whom it is done. */
  uid: Int64;
}

/** The player picks the heroes who are used up to open a place for smelting. */
export class HeroSmeltRes extends GameLayerProxy<HeroSmeltResParams> {
  static override __cname = 'HeroSmeltRes';

  override getUIClass = () => LayerHeroSmeltRes;
  override getUrl = () => 'ui://武将/组件_武将熔炼_选择材料';
}

class LayerHeroSmeltRes extends MaterialChoice<HeroSmeltResParams, CmdMonsterVO> {
  static override __cname = 'LayerHeroSmeltRes';

  override init(params: HeroSmeltResParams): void {
    super.init(params);
    this.com.setSelectedPage('有无', this.picker.offered.length > 0);
  }

  protected override pickerFor({ need, uid }: HeroSmeltResParams) {
    const { ModelHero } = DI.ModelMgr;
    const choices = ModelHero.getChooseSmeltResHeros(need, uid)
      .map(({ cmdMonsterVO }) => cmdMonsterVO)
      .sort(spareFirst);
    const picked = ModelHero.getTempSmeltMaterial(0)?.monsterUniqueId;
    return new MaterialPicker(heroMaterials, { candidates: () => choices, most: need.number }, picked);
  }

  protected override showPiece(row: Component, hero: CmdMonsterVO): void {
    row.tm<ViewHeroItem>('com').updateByVo(hero);
    const isBusy = DI.ModelMgr.ModelHero.checkIsOnBattle(hero);
    row.setSelectedPage('状态', isBusy ? '上阵' : hero.isLock ? '锁定' : '可选');
  }

  protected override showCount(picked: number, most: number): void {
    this.com.tm<Label>('lb_select').setVar('select', picked).setVar('need', most).flushVars();
  }

  protected override take(monsterUniqueId: Int64[]): void {
    DI.DIEvent.dispatchEvent(DIEventType.SELECT_SMELT_ITEMS, { material: { index: 0, monsterUniqueId } });
  }
}
