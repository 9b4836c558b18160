/*
 * Extends the common floor screen by a list of star conditions. The conditions come from the
 * floor's row in `trialTowerRef`, the fulfilled ones from the player's entry in `ModelTowerS`.
 * `showCondition` combines both for each row.
 */
import { DI } from '#app/controller/di';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import type { FloorRecords, StarCondition } from '../tower';
import { trialTower } from '../towers';
import { FloorInfo, FloorInfoProxy } from './floor-info';

/** A floor of the trial tower, with the conditions for its stars. */
export class TowerInfoS extends FloorInfoProxy {
  override getUIClass = () => LayerTowerInfoS;
  override getUrl() {
    return 'ui://试炼塔/组件_试练塔挑战2';
  }
}

class LayerTowerInfoS extends FloorInfo<TowerInfoS> {
  override readonly tables = ['gamePriceRef', 'trialTowerRef', 'trialTowerConditionRef'] as const;
  protected override readonly tower = trialTower;

  override init(): void {
    super.init();
    const list = this.com.tm('list_tips', List);
    list.init(this, this.showCondition);
    // The conditions of a floor are fixed, so they are set once. Later updates only redraw the
    // rows.
    list.update(DI.Ref.RefMgrtrialTowerRef.getRef('refId', this.floor.refId)?.starCondition);
  }

  protected override updateInfo(records: FloorRecords): void {
    super.updateInfo(records);
    this.com.tm('list_tips', List).refreshVirtualList();
  }

  private showCondition(_index: number, row: Component, { type, number }: StarCondition): void {
    const { ModelTowerS } = DI.ModelMgr;
    // Floor 5 reads index 4. A floor not yet completed has no entry, so none of its conditions is
    // marked as fulfilled.
    const { starSet = [] } = ModelTowerS.tlPass[this.floor.floor - 1] ?? {};
    row.tm('lb_tips').text = ModelTowerS.getPassTips(type, number);
    row.setSelectedPage('type', starSet.includes(type));
  }
}
