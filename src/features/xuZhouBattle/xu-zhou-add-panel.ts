/*
 * Lists the bonuses of the table and marks which ones the run has reached. The proxy names the
 * layer, its design and its order; the layer fills the list once in `init`, and each row compares
 * its own threshold with the number of beaten stages in the model.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { RefRow } from '#app/ref/ref-rows';
import { GameConsts } from '#app/utils/attributes/game-consts';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** Bonuses for the heroes, unlocked by beaten stages. */
export class XuZhouAddPanel extends GameLayerProxy {
  override getUIClass = () => LayerXuZhouAddPanel;
  override getUrl = () => 'ui://徐州之战/组件_徐州之战_增益';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerXuZhouAddPanel extends GameLayer<XuZhouAddPanel> {
  override readonly closesForOthers = true;
  /**
   * The rows are read in `init`, so the layer names the table that it needs.
   */
  override readonly tables = ['xuzhouBattleBuffRef'] as const;

  override init(): void {
    const list = this.com.tm('list', List);
    list.init(this, this.showGain);
    list.update(DI.Ref.RefMgrxuzhouBattleBuffRef.getRefAll());
  }

  /** Locked bonuses show when they unlock. */
  private showGain(_index: number, row: Component, gain: RefRow<'xuzhouBattleBuffRef'>): void {
    const { name, icon, desc, stages, effect } = gain;
    // Reaching the number is enough: a bonus for 10 stages is active with exactly 10.
    const isGained = DI.ModelMgr.ModelXuZhoubattle.countPassed() >= stages;
    row.grayed = !isGained;
    row.tm('icon').icon = icon;
    row.tm('lb_name').text = FW.G_W(name);
    row.tm('lb_desc').text = isGained
      ? FW.G_W(desc)
      : StringUtil.format(FW.G_W('攻破{0}座据点后生效'), stages);
    // Only the first effect of a bonus is shown.
    row.tm('lb_value').text = `+${GameConsts.getAttrValue(effect[0], 2, true)}`;
  }
}
