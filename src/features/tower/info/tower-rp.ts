/*
 * Lists up to three victories on a floor, the fastest, the one with the lowest power and the
 * player's own, and replays a chosen battle. The records arrive as the proxy's parameter, so
 * nothing is requested to fill the list. `init` attaches a kind to each victory, `showPass` draws
 * it and `replay` closes the tower's open screens before it asks for the battle.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { enumBattleType } from '#app/enum/battle-type';
import { TimeUtil } from '#app/utils/time-util';
import { ViewNewPlayerHeadItem } from '#app/widgets/players/view-new-player-head-item';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';
import type { FloorRecords } from '../tower';

/** Replays of victories on a floor. */
export class TowerRP extends GameLayerProxy<FloorRecords> {
  override getUIClass = () => LayerTowerRP;
  override getUrl = () => 'ui://试炼塔/组件_试练塔_通关战报';
  override getSortOrder = () => LayerOrder.EjectLevel;
  override getHasBackground = () => true;
}

/** What distinguishes a victory. Indexes of the pages 角标. */
enum Kind {
  own,
  fastest,
  weakest,
}

class LayerTowerRP extends GameLayer<TowerRP> {
  override readonly closesForOthers = true;

  override init({ fastestPass, lowestPowerPass, myPass }: FloorRecords): void {
    const list = this.com.tm('list', List);
    list.init(this, this.showPass);
    const passes = [
      { kind: Kind.fastest, pass: fastestPass },
      { kind: Kind.weakest, pass: lowestPowerPass },
      { kind: Kind.own, pass: myPass },
    ];
    // Drops the kinds without a victory, so `showPass` can rely on `pass` being set. The same
    // battle can appear twice, for example as both the fastest and the player's own.
    list.update(passes.filter(({ pass }) => pass));
  }

  private showPass(
    _index: number,
    row: Component,
    { kind, pass }: { kind: Kind; pass: NonNullable<FloorRecords['myPass']> },
  ): void {
    const { avatarRefId, nickname, power, timeConsuming, battleId } = pass;
    void row.tm('head', ViewNewPlayerHeadItem).updateHead2(avatarRefId);
    // Passes the enum's number as the page index, so reordering `Kind` would show the wrong mark.
    row.setSelectedIndex('角标', kind);
    row.tm('lb_name').text = nickname;
    row.tm('lb_power').text = `${FW.G_W('战斗力')}：${power}`;
    // The duration is in milliseconds and is rounded to whole seconds: 83500 becomes 84.
    const time = TimeUtil.timeSec2HMSStr2(Math.round(Number(timeConsuming) / 1000));
    row.tm('lb_time', Label).setVar('time', time).flushVars();
    // Old records contain no battle.
    row.tm('btn_see').visible = !!battleId;
    row.tm('btn_see').setClick(() => this.replay(battleId));
  }

  /**
   * Closes the floor's screen too. Otherwise it would cover the battle, and start a fight when the player saves another
   * team.
   */
  private replay(battleId: string): void {
    const { towerInfo, towerInfoS, towerInfoCamp } = DI.CtrlMgr.CtrlTower!;
    // Any of the three towers may have opened this list, so each floor screen is checked and only
    // loaded ones are closed.
    for (const screen of [this.proxy, towerInfo, towerInfoS, towerInfoCamp]) {
      if (screen.isLoad) screen.unload();
    }
    void DI.ModelMgr.Modelbattle.cmdGetBattleReportReqMsg(battleId, enumBattleType.watch);
  }
}
