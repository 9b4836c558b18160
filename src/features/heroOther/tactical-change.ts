/*
 * Lists all arrays, the default one included, and stores the chosen one in the team whose id the
 * dialog was opened with. The rows take level and grade from the player's records and compare
 * their id with the team's current array to mark the one in use. A successful choice closes the
 * dialog, so the rows aren't redrawn afterwards.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { RefRow } from '#app/ref/ref-rows';
import { ResourceMgr } from '#engine/resource-mgr';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { skillText, stateOf } from './arrays';

/** Dialog to choose the array of a team. Opens with the team's id. */
export class TacticalChange extends GameLayerProxy<number> {
  override getUIClass = () => LayerTacticalChange;
  override getUrl = () => 'ui://武将/组件_战阵_更换';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerTacticalChange extends GameLayer<TacticalChange> {
  override readonly tables = ['tacticalRef', 'tacticalGradeRef', 'skillRef'] as const;

  override init(): void {
    const list = this.com.tm('list', List);
    list.initVirtualList(this, this.showArray);
    list.update(DI.Ref.RefMgrtacticalRef.getRefAll());
  }

  /**
   * Looked up at each use, so that a save starts from the team as it is at that moment.
   */
  private get team() {
    return DI.ModelMgr.ModelHero.getBattleInfo(this.proxy.initParams);
  }

  private showArray(_index: number, row: Component, { refId, name, icon }: RefRow<'tacticalRef'>): void {
    const { level, grade } = stateOf(refId);
    row.tm('icon').icon = ResourceMgr.handlePath(icon);
    row.tm('lb_name').text = FW.G_W(name);
    row.tm('lb_lv').text = `Lv.${level}`;
    row.tm('lb_desc').text = FW.G_W(skillText(refId, grade));
    row.setSelectedPage('使用中', this.team?.tacticalRefId === refId);
    const button = row.tm('btn_use');
    // The button only looks disabled. It still takes clicks, so that the player is told why the
    // array can't be used.
    button.grayed = !level;
    button.setClick(() => {
      if (level) void this.use(refId);
      else DI.showTipFW('该战阵尚未升级，无法使用');
    });
  }

  private async use(tacticalRefId: number): Promise<void> {
    const { team } = this;
    if (!team) return;
    const { ModelHero } = DI.ModelMgr;
    const heroes = team.monsters.map(place => ModelHero.getCmdHeroByUid(place.monsterUniqueId));
    // The team's power before the change, which has to be computed before the save.
    const power = ModelHero.getTeamFightValue(heroes);
    // The spread keeps the heroes and other fields and replaces only the array, without changing
    // the object it came from. If the save doesn't succeed, the dialog stays open.
    if (await this.askOnce(() => ModelHero.saveTeam({ ...team, tacticalRefId }, power))) this.unload();
  }
}
