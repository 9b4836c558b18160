import type { Component } from '#platform/ui/component';
import { ZombieGameObject } from './field-object';
import type { BattleDataZombieGame } from './zombie-battle';

/** How many times faster it approaches once the boss is beaten. */
const speedAfterBoss = 3;

/** The end of the bridge. Waits until the boss is beaten. */
export class ZombieGameEndPoint extends ZombieGameObject {
  constructor(parent: Component, record: undefined, row: number, lane: number, battle: BattleDataZombieGame) {
    super(parent, record, row, lane, battle, 'ui://突出尸围/组件_突出尸围_终点');
  }

  override update(elapsed: number): void {
    if (this.battle.isGuarded) return;
    this.battle.player?.runTo(this.lane);
    super.update(elapsed);
  }

  /** The end point spans both lanes. */
  protected override get isInWay(): boolean {
    return true;
  }

  protected override move(seconds: number): void {
    this.com.y += speedAfterBoss * this.battle.distanceIn(seconds);
  }

  protected override meet(): void {
    this.battle.win();
  }
}
