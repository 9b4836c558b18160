/*
 * Connects the arena with the layer that the small games share. Starting a stage creates the
 * battle and then the hero, and sets title and light from the stage's row. Touches go to the
 * stick, and every update turns the stick's direction into a step or a stop of the hero while the
 * battle is running. The end of a stage opens one of two result screens.
 */
import { GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { SmallGameLayer } from '#app/game/small-game/small-game-layer';
import { FW } from '#framework/fw';
import type { Point } from '#platform/point';
import { Component } from '#platform/ui/component';
import { BattleDataDefendZombie } from './defend-battle';
import { DefendZombiePlayer } from './player';
import { Stick } from './stick';

/** Screen of the arena. */
export class DefendZombie extends GameLayerProxy {
  override getUIClass = () => LayerDefendZombie;
  override getUrl = () => 'ui://小游戏_抵御丧尸/组件_抵御丧尸';
}

class LayerDefendZombie extends SmallGameLayer<DefendZombie> {
  override readonly tables = ['defendZombieConfig', 'defendZombieMonster', 'defendZombieStage'] as const;

  protected override readonly packages = ['小游戏_抵御丧尸'];
  protected override readonly game = () => DI.CtrlMgr.CtrlDefendZombie!;
  protected override readonly retry = DIEventType.defendZombieRetry;
  protected override readonly next = DIEventType.defendZombieNext;

  /**
   * Only narrows the type. A real field would be initialized after the base constructor and could
   * overwrite a value set there.
   */
  declare protected battle: BattleDataDefendZombie | undefined;
  /**
   * Exists only after `init`, and both `steer` and `update` rely on it.
   */
  private stick!: Stick;

  override init(): void {
    super.init();
    this.stick = new Stick(this.com.tm('stick'));
  }

  protected override startBattle(stage: number): BattleDataDefendZombie {
    const arena = this.com.tm('ground.field', Component);
    // Must come before the hero: the constructor sets `current.battle`, which the hero reads while
    // he is being created.
    const battle = new BattleDataDefendZombie(arena, stage);
    battle.player = new DefendZombiePlayer(arena);
    // Requires a row for this stage, which is what `hasStage` tells.
    const { title, light } = DI.Ref.RefMgrdefendZombieStage.getRef('stage', stage)!;
    this.com.tm('top.lb_stage').text = FW.G_W(`第${stage}关 ${title}`);
    this.com.tm('ground.n0').view.tint = light;
    return battle;
  }

  protected override hasStage(stage: number): boolean {
    return !!DI.Ref.RefMgrdefendZombieStage.getRef('stage', stage);
  }

  protected override openResult(stage: number, won: boolean): void {
    const { DefendZombieResultWin, DefendZombieResultFail } = this.game();
    if (won) DefendZombieResultWin.load(stage);
    else DefendZombieResultFail.load();
  }

  protected override steer(point: Point | undefined): void {
    this.stick.follow(point);
  }

  override update(elapsed: number): void {
    super.update(elapsed);
    const { battle, stick } = this;
    if (!battle?.isRunning) return;
    // Compares with `undefined`, because 0 is a valid direction: to the right.
    if (stick.direction === undefined) battle.player?.playStop();
    else battle.player?.playMove(stick.direction, elapsed);
  }
}
