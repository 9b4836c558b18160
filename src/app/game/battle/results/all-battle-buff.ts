/*
 * Shows a live list of the buffs on the fighters of a running battle, one row per buff. The layer
 * reads the entities from the `ecs` that the proxy was opened with, flattens them into pairs of
 * fighter and buff, and hands these to a virtual list, which calls back to draw a row. A timer
 * repeats this while the layer is open, and the `BATTLE_OUT` event closes it.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import { ResourceMgr } from '#engine/resource-mgr';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import type { BattleECS } from '../replay/battle-ecs';
import type { BattleHeroECSEntity } from '../replay/units/battle-hero-ecs-entity';
import type { ShownBuff } from '../replay/units/unit-buffs';

/** Popup that lists the buffs of all fighters during a battle. */
export class AllBattleBuff extends GameLayerProxy<Pick<BattleECS, 'ecs'>> {
  override getUIClass = () => LayerAllBattleBuff;
  override getUrl = () => 'ui://战斗/组件_战斗_状态一览';
  override getSortOrder = () => LayerOrder.Combat;
}

interface Influence {
  fighter: BattleHeroECSEntity;
  buff: ShownBuff;
}

/** Milliseconds between updates of the list, because the battle continues below it. */
const interval = 500;

class LayerAllBattleBuff extends GameLayer<AllBattleBuff> {
  override init(): void {
    this.com.tm('list_buff', List).initVirtualList(this, this.showInfluence);
    // Fills the list during setup, without relying on the timer that `enter` starts.
    this.refresh();
  }

  override enter(): void {
    this.toolSet.addTimer(interval, this.refresh, this);
    this.listen(DI.DIEvent, DIEventType.BATTLE_OUT, this.unload);
  }

  private refresh(): void {
    const fighters = this.proxy.initParams.ecs.entityMgr.getAllEntity() as BattleHeroECSEntity[];
    // Groups rows by camp, lower number first. A fighter without buffs adds no row.
    const influences = fighters
      .sort((a, b) => a.camp - b.camp)
      .flatMap(fighter => [...fighter.getBuffs().values()].map(buff => ({ fighter, buff })));
    this.com.tm('list_buff', List).update(influences);
    this.com.setSelectedPage('状态', influences.length > 0);
  }

  /**
   * Sets each part of the row anew, because a virtual list can reuse a row for another entry.
   */
  private showInfluence(_index: number, row: Component, { fighter, buff }: Influence): void {
    const { monsterRefId } = fighter.record;
    row.setSelectedIndex('阵容', fighter.camp);
    row.tm('com_hero', ViewHeroItem).updateByRefId(monsterRefId, 0);
    row.tm('lb_who').text = DI.Ref.RefMgrmonsterRef.getRef('refId', monsterRefId)?.name ?? '';
    row.tm('img_buff').icon = ResourceMgr.handlePath(buff.icon);
    // Three layers read as `name×3`, a single one as the bare name.
    row.tm('lb_name').text = buff.layer > 1 ? `${buff.name}×${buff.layer}` : buff.name;
    row.tm('lb_desc').text = buff.desc;
  }
}
