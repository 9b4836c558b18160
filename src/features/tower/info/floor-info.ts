/*
 * Presents one floor, from which the player can fight, sweep or look at the best victories. The
 * floor's row arrives through the proxy, and a subclass supplies the tower. `init` builds the
 * parts that stay the same, while `enter` subscribes to the tower's events, shows the rewards and
 * asks for records and sweeps. The answers come back through `updateInfo` and `loadSweeps`.
 * `showState` keeps the listed rewards in `reward`, which a sweep later passes on.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { Goods } from '#app/ref/row-shapes';
import { SoldierAni } from '#app/unit-ani/soldier-ani';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { lineUpToFight } from '#app/widgets/heroes/line-up-to-fight';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { LayerOrder } from '#framework/ui/layer-order';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';
import { BigNum } from '#libutil/big-num';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { Sweeps } from '../sweeps';
import type { Floor, FloorRecords, Tower } from '../tower';

/** Base proxy of a floor's screen. Opened with the floor's row. */
export abstract class FloorInfoProxy extends GameLayerProxy<Floor> {
  /**
   * A method and not an arrow field, since `TowerInfoS` overrides it with a method. A field would
   * be set on the instance and hide that override.
   */
  override getUrl() {
    return 'ui://试炼塔/组件_试练塔挑战';
  }

  override getSortOrder(): LayerOrder {
    return LayerOrder.EjectLevel;
  }

  override getHasBackground(): boolean {
    return true;
  }
}

/** Scale of the enemy's figure compared with battles. */
const figureScale = 1.6;

/** A floor with its enemy, its rewards and the best victories. */
export abstract class FloorInfo<Proxy extends AnyProxy> extends GameLayer<Proxy> {
  override readonly closesForOthers = true;
  /**
   * The type also admits the trial tower's tables, so that `TowerInfoS` can list them in its
   * override.
   */
  override readonly tables: readonly ('gamePriceRef' | 'trialTowerRef' | 'trialTowerConditionRef')[] = [
    'gamePriceRef',
  ];

  protected abstract readonly tower: Tower;
  private sweeps!: Sweeps;
  /**
   * Stays `undefined` until the answer for this floor arrives.
   */
  private records: FloorRecords | undefined;
  private reward: readonly Goods[] = [];
  private soldierAni: SoldierAni | undefined;

  protected get floor(): Floor {
    return this.proxy.initParams;
  }

  private get stage() {
    return DI.Ref.getStageRefByRefId(this.floor.stageRefId);
  }

  /** Whether the player has completed the floor. */
  private get isPassed(): boolean {
    // Relies on `refId` rising with the floors. If `currRefId` is 12, every floor up to `refId` 12
    // counts as completed.
    return this.tower.currRefId >= this.floor.refId;
  }

  override init(): void {
    const { com, floor, stage, tower } = this;
    this.sweeps = new Sweeps(tower);
    com.tm('panel_bg.title').text = StringUtil.format(FW.G_W('第{0}层'), floor.floor);
    com.tm('lb_tips').text = FW.G_W(stage?.stageName ?? '');
    com.tm('lb_power').text = BigNum.shortNumNew(stage?.pow ?? 0);
    com.tm('btn_replay').setClick(this.showRecords, this);
    for (const name of ['btm_combat0', 'btm_combat1']) com.tm(name).setClick(this.challenge, this);
    com.tm('btn_sweep').setClick(this.sweep, this);
    com.tm('list', List).init(this, this.showReward);
    this.soldierAni = SoldierAni.createHeroByUrl(floor.aniUrl);
    this.soldierAni.container.setScale(figureScale, figureScale);
    com.tm('pos', Component).addChild(this.soldierAni.container);
  }

  override enter(): void {
    const { DIEvent } = DI;
    const { events } = this.tower;
    // Subscribed before `askRecords`, whose answer arrives through this event.
    this.listen(DIEvent, events.informed, this.updateInfo);
    this.listen(DIEvent, events.counted, this.loadSweeps);
    this.showState();
    void this.tower.askRecords(this.floor.refId);
    void this.loadSweeps();
  }

  override becomeTop(): void {
    // Sweeps may have been bought or used while another screen was on top.
    void this.loadSweeps();
  }

  override release(): void {
    // The figure is created by this screen and must be destroyed with it. The check covers a
    // release before `init` has made one.
    this.soldierAni?.destroy();
  }

  private async loadSweeps(): Promise<void> {
    this.refreshSweepBtn();
    await this.sweeps.load();
    // The player may have closed the screen during the wait.
    if (this.isValid) this.refreshSweepBtn();
  }

  // ---- Details

  protected updateInfo(records: FloorRecords): void {
    // The event is shared by the tower's floors, so a late answer for a floor viewed earlier must
    // not replace this one's records.
    if (records.refId !== this.floor.refId) return;
    this.records = records;
    const { fastestPass, lowestPowerPass } = records;
    this.com.tm('lb_name0').text = fastestPass?.nickname ?? FW.G_W('虚位以待');
    this.com.tm('lb_name1').text = lowestPowerPass?.nickname ?? FW.G_W('虚位以待');
  }

  private showState(): void {
    const { isPassed, stage } = this;
    const { firstReward = [], reward = [] } = stage ?? {};
    // Before the first victory, its extra rewards come ahead of the regular ones: 2 and 3 goods
    // make a list of 5. Afterwards only the 3 regular ones remain. A missing stage gives an empty
    // list.
    this.reward = isPassed ? reward : [...firstReward, ...reward];
    this.com.setSelectedPage('状态', isPassed);
    this.com.tm('list', List).update(this.reward);
  }

  private showReward(_index: number, cell: Component, { refId, number }: Goods): void {
    const goods = cell.tm('com_icon', ViewGoods);
    goods.updateByRefId(refId, number);
    goods.showTips = true;
    cell.setSelectedPage('首通', !this.isPassed);
  }

  private refreshSweepBtn(): void {
    this.sweeps.showOn(this.com.tm('btn_sweep', Component));
  }

  private showRecords(): void {
    const { records } = this;
    // One victory of any kind is enough, since the replay list leaves out the missing ones. The
    // tip also appears while the records are still loading.
    const hasRecord = records?.fastestPass || records?.lowestPowerPass || records?.myPass;
    if (!hasRecord) DI.showTipFW('暂无战报信息');
    else DI.CtrlMgr.CtrlTower!.towerRP.load(records);
  }

  // ---- Actions

  private challenge(): void {
    const { floor, tower } = this;
    // If the battle manager reports a battle for this stage, the screen closes and no new one is
    // prepared.
    if (DI.CtrlMgr.CtrlBattle.battleMgr.checkIsCombat(floor.stageRefId, true)) {
      this.unload();
      return;
    }
    // First floor above the highest completed one. With floor 12 completed, 13 can be fought,
    // while 14 shows the tip to complete 13 first. Completed floors pass the check too, and once
    // all are completed `next` is `undefined` and nothing is blocked.
    const next = tower.getFloors().find(({ refId }) => refId > tower.currRefId);
    if (next && floor.refId > next.refId) {
      DI.showTip(StringUtil.format(FW.G_W('请先通关第{0}层'), floor.floor - 1));
      return;
    }
    // Nothing is sent to the server here; the battle begins in the callback.
    lineUpToFight(this, tower.team, () => this.fight());
  }

  /** Called when the player starts the battle in the team selection. */
  private fight(): void {
    // Both are read before `unload`, because `floor` comes from the proxy that is about to close.
    const { floor, tower } = this;
    this.unload();
    void tower.begin(floor, true);
  }

  private sweep(): void {
    const { floor, reward, sweeps, tower } = this;
    // The listed rewards go along with the request. `ModelTowerS`, for one, needs them to show
    // what the sweep gave.
    const sweep = () => void tower.sweep(reward, floor.refId);
    // With sweeps left, the sweep starts at once. At zero, the player is asked to buy one and
    // sweep in a single step, so `buy` also receives the sweep itself.
    if (tower.sweepsLeft) sweep();
    else void this.askOnce(() => sweeps.buy('购买一次挑战次数并扫荡？', () => this.sweep(), sweep));
  }
}
