/*
 * Moves one shot up the field and turns contact into damage. On each update the shot climbs, looks
 * in the battle's live monsters for one it has not met yet, and hands its `atk` and `crit` to that
 * monster's `onHit`. It disappears once it has met its quota, leaves the top edge or the battle
 * ends.
 */
import { FieldState } from '#app/game/small-game/field-battle';
import { FieldUnit } from '#app/game/small-game/field-unit';
import { airLayerOf } from '#app/game/small-game/geometry';
import type { Component } from '#platform/ui/component';
import type { ZombieGameMonster } from './field-monster';
import type { BattleDataZombieGame } from './zombie-battle';

interface Shot {
  x: number;
  y: number;
  atk: number;
  crit: boolean;
}

/** How many targets a shot hits, by the player's form. */
const maxHits = { 1: 1, 2: 2 } as const;

/** A shot that flies ahead until it hits something. */
export class ZombieGameBullet extends FieldUnit {
  /**
   * Without this memory, a shot that passes through would damage the same monster again on every
   * frame.
   */
  private readonly met = new Set<ZombieGameMonster>();

  constructor(
    parent: Component,
    url: string,
    private readonly shot: Shot,
    private readonly battle: BattleDataZombieGame,
  ) {
    super(airLayerOf(parent), url);
    this.com.setPosition(shot.x - this.com.width / 2, shot.y - this.com.height);
  }

  override update(elapsed: number): void {
    const { com, battle, shot } = this;
    if (battle.state === FieldState.pause) return;
    com.y -= (battle.bulletMoveSpeed * elapsed) / 1000;
    const next = battle.monsters.find(monster => !this.met.has(monster) && monster.isAt(shot.x, com.y));
    if (next) {
      this.met.add(next);
      next.onHit(shot.atk, shot.crit, shot.x);
    }
    // The form is read now, not at firing, so a change of form also affects shots already in the
    // air.
    const isSpent = this.met.size >= maxHits[battle.aniType];
    if (isSpent || com.y < -com.height || battle.state === FieldState.end) this.destroy();
  }
}
