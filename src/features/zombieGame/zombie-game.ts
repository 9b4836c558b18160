/*
 * Connects the battle to the screen. `startBattle` builds battle and player on the field, `steer`
 * passes the finger's position to the player, and `update` shows his lives and scrolls the road at
 * the speed of the objects on it. When a run ends, `openResult` picks the window.
 */
import { GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { SmallGameLayer } from '#app/game/small-game/small-game-layer';
import { FW } from '#framework/fw';
import type { Point } from '#platform/point';
import { Component } from '#platform/ui/component';
import { ZombieGamePlayer } from './player';
import { BattleDataZombieGame, stageTable } from './zombie-battle';

const roadLength = 1280;

export class ZombieGame extends GameLayerProxy {
  override getUIClass = () => LayerZombieGame;
  override getUrl = () => 'ui://突出尸围/组件_突出尸围';
}

class LayerZombieGame extends SmallGameLayer<ZombieGame> {
  override readonly tables = [
    'zombieGameConfigRef',
    'zombieGameStageRef',
    'zombieGameStage_tishenRef',
    'zombieGameMonsterRef',
    'zombieGameBuffRef',
    'zombieGameItemRef',
    'zombieGameTitleRef',
  ] as const;

  protected override readonly packages = [
    '突出尸围',
    '突出尸围_特效',
    '小游戏_突出尸围_玩家',
    '小游戏_抵御丧尸',
  ];
  protected override readonly game = () => DI.CtrlMgr.CtrlZombieGame!;
  protected override readonly retry = DIEventType.zombieGameRetry;
  protected override readonly next = DIEventType.zombieGameNext;

  /**
   * Narrows the inherited type without creating a field, which would reset the value after the
   * base constructor.
   */
  declare protected battle: BattleDataZombieGame | undefined;

  protected override startBattle(stage: number): BattleDataZombieGame {
    const field = this.com.tm('ground.field', Component);
    const battle = new BattleDataZombieGame(field, stage);
    // The player needs the battle in his constructor, so he is attached afterwards.
    battle.player = new ZombieGamePlayer(field, battle);
    const { title, light } = DI.Ref.RefMgrzombieGameTitleRef.getRef('stage', stage)!;
    this.com.tm('top.lb_stage').text = FW.G_W(`第${stage}关 ${title}`);
    this.com.tm('ground.road').view.tint = light;
    return battle;
  }

  protected override hasStage(stage: number): boolean {
    return !!stageTable().getRef('stage', stage);
  }

  protected override openResult(stage: number, won: boolean): void {
    const { ZombieGameResultWin, ZombieGameResultFail } = this.game();
    // After stage 5, `isPass` is true if the table has no stage 6.
    if (won) ZombieGameResultWin.load({ stage, isPass: !this.hasStage(stage + 1) });
    else ZombieGameResultFail.load();
  }

  protected override steer(point: Point | undefined): void {
    // Without a point the player keeps heading for his last target.
    if (point) this.battle?.player?.steer(point.x);
  }

  override update(elapsed: number): void {
    super.update(elapsed);
    const { battle } = this;
    if (!battle?.player) return;
    this.com.tm('top').setSelectedPage('生命', String(battle.player.lives));
    if (battle.isRunning) this.scroll(battle.distanceIn(elapsed / 1000));
  }

  private scroll(way: number): void {
    const road = this.com.tm('ground.road');
    // Keeps `y` from -1280 up to, but not including, 0. From -1, a step of 3 gives 1282 % 1280 -
    // 1280 = -1278, so the road jumps back by one length.
    road.y = ((road.y + roadLength + way) % roadLength) - roadLength;
  }
}
