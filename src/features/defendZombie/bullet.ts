/*
 * Aims, launches and moves the arrows of a shot. An arrow made without a direction is the first of
 * its shot: it aims at the nearest monster and creates the others with fixed directions. From then
 * on each one flies straight, without following its target, until it hits a monster, leaves the
 * field or the stage ends.
 */
import { FieldState } from '#app/game/small-game/field-battle';
import { FieldUnit } from '#app/game/small-game/field-unit';
import { airLayerOf } from '#app/game/small-game/geometry';
import type { Component } from '#platform/ui/component';
import { DefendZombieUtil } from './arena-geometry';
import { current } from './current';
import type { BulletData } from './defend-battle';
import type { DefendZombieMonster } from './monster';

/** Degrees between two arrows of one shot. */
const spread = 11;
/** Maximum distance between an arrow and the middle of a monster that it hits, in pixels. */
const reach = { x: 38, y: 52 } as const;

/** Arrow that flies to the nearest monster. It creates the other arrows of the shot, which fly at its sides. */
export class DefendZombieBullet extends FieldUnit {
  private readonly battle = current.battle;
  private readonly moveX: number;
  private readonly moveY: number;

  /** @param direction - in degrees. Default: to the nearest monster */
  constructor(
    hero: Component,
    private readonly data: BulletData,
    direction?: number,
  ) {
    super(airLayerOf(hero.parent!), 'ui://小游戏_抵御丧尸/组件_抵御丧尸_箭');
    const [x, y] = [hero.x + hero.width / 2, hero.y + hero.height / 2];
    const aim = direction ?? this.aimFrom(x, y);
    const { com } = this;
    com.setPivot(0.5, 0.5, true);
    com.setPosition(x, y);
    com.rotation = aim;
    // Converts the speed to pixels per millisecond, as `update` multiplies by milliseconds: 500
    // per second become 0.5, or 8 pixels in 16 ms.
    const { moveX, moveY } = DefendZombieUtil.getTargetPos(aim, data.moveSpeed / 1000);
    this.moveX = moveX;
    this.moveY = moveY;
    // Side arrows stop here. Otherwise each would create more arrows without end.
    if (direction !== undefined) return;
    for (let at = 1; at < data.number; at++) {
      const side = at % 2 ? 1 : -1;
      // Alternates between the sides: arrows 1 to 4 are turned by 11, -11, 22 and -22 degrees.
      new DefendZombieBullet(hero, data, aim + side * Math.ceil(at / 2) * spread);
    }
  }

  private aimFrom(x: number, y: number): number {
    let nearest = Number.POSITIVE_INFINITY;
    let aim = 0;
    for (const monster of this.battle.tlMonster) {
      const at = monster.getPos();
      // Monsters that can't be hurt yet count as 1000 pixels farther away: one outside at 200
      // loses to one inside at 900.
      const distance = Math.hypot(at.x - x, at.y - y) + (monster.canHurt ? 0 : 1000);
      if (distance >= nearest) continue;
      nearest = distance;
      aim = DefendZombieUtil.getRotation(x, y, at.x, at.y);
    }
    return aim;
  }

  override update(elapsed: number): void {
    const { com, field, battle } = this;
    // A paused arrow waits in place. At the end of the stage the method goes on, so that the arrow
    // is destroyed below.
    if (battle.state === FieldState.pause) return;
    com.setPosition(com.x + this.moveX * elapsed, com.y + this.moveY * elapsed);
    const met = battle.tlMonster.find(monster => this.hits(monster));
    met?.onHit(this.data.atk);
    const isOutside = com.x < 0 || com.y < 0 || com.x > field.width || com.y > field.height;
    if (met || isOutside || battle.state === FieldState.end) this.destroy();
  }

  private hits({ canHurt, com }: DefendZombieMonster): boolean {
    if (!canHurt) return false;
    const size = com.scaleX;
    // The reach grows with the monster: at scale 2 it is 76 by 104 pixels around the middle.
    return (
      Math.abs(com.x + (com.width / 2) * size - this.com.x) < reach.x * size &&
      Math.abs(com.y + (com.height / 2) * size - this.com.y) < reach.y * size
    );
  }
}
