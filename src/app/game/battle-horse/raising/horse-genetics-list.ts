/*
 * Offers free horses for the skill transfer and narrows them with a drop-down. `HorseChoice`
 * builds the list and reports the chosen horse; this class supplies the parameters from its proxy
 * and the horses for the selected filter. A change of the filter updates the options and then the
 * list.
 */
import { GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { CmdBattleHorseVO } from '#app/generated/messages';
import type { Int64 } from '#framework/proto/int64';
import { Component } from '#platform/ui/component';
import { DropDown } from '#platform/ui/drop-down';
import { HorseChoice, type HorseChoiceParams } from './horse-choice';

/** Popup to choose the horse whose skills are transferred. Can be filtered by the quality of skills. */
export class BattleHorseGeneticsList extends GameLayerProxy {
  battleHorseGeneticsListParams: HorseChoiceParams | undefined;

  override getUIClass = () => LayerBattleHorseGeneticsList;
  override getUrl = () => 'ui://战马系统/组件_战马_技能转移_战马列表';
}

class LayerBattleHorseGeneticsList extends HorseChoice<BattleHorseGeneticsList> {
  protected override readonly showsSkillTips = true;

  protected override get choice() {
    return this.proxy.battleHorseGeneticsListParams;
  }

  /** Drop-down whose options are the values of `BattleHorseSkillFilter`. */
  private get filter(): DropDown {
    return this.com.tm('战马品质筛选下拉', DropDown);
  }

  protected override horses(exceptId: Int64): CmdBattleHorseVO[] {
    const { ModelBattleHorse } = DI.ModelMgr;
    // The index of the option is used directly as the filter value, so the order of the options
    // must match that of the values.
    return ModelBattleHorse.getAllFreeBattleHorse(exceptId, this.filter.selectedIndex, true);
  }

  override init(): void {
    super.init();
    this.filter.setOn('changed', this.changeFilter, this);
    this.showFilter();
  }

  override release(): void {
    // Lets go of the caller and its callback, which the proxy would otherwise keep after the popup
    // is gone.
    this.proxy.battleHorseGeneticsListParams = undefined;
  }

  private changeFilter(): void {
    this.showFilter();
    this.updateList();
  }

  private showFilter(): void {
    const { filter } = this;
    // The position of an option also selects its quality page, so each option shows the quality it
    // filters by.
    for (const [index, option] of (filter.tm('options', Component).children as Component[]).entries()) {
      option.setSelectedPage('状态', index === filter.selectedIndex ? '选中' : '未选中');
      option.setSelectedIndex('品质', index);
    }
  }
}
