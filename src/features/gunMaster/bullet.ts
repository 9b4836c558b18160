import { FieldState } from '#app/game/small-game/field-battle';
import { FieldUnit } from '#app/game/small-game/field-unit';
import { airLayerOf, directionTo } from '#app/game/small-game/geometry';
import type { Point } from '#platform/point';
import type { Component } from '#platform/ui/component';
import { current } from './current';
import { settingOf } from './gun-battle';
import { GunMasterUtil } from './perspective';

/** Bolt on its way to a point of the field. It shrinks as it flies away. */
export class GunMasterBullet extends FieldUnit {
  private readonly battle = current.battle;
  private readonly to: Point;
  private readonly time: number;
  private age = 0;

  /**
   * @param aside - distance from the target to the side, in pixels near the wall. Only a bolt with 0 can count as a
   * miss.
   */
  constructor(
    field: Component,
    private readonly from: Point,
    target: Point,
    private readonly aside: number,
  ) {
    super(airLayerOf(field), 'ui://小游戏_抵御丧尸/组件_抵御丧尸_箭');
    this.to = { x: target.x + aside * GunMasterUtil.sizeAt(target.y, field.height), y: target.y };
    this.time = (1000 * Math.hypot(this.to.x - from.x, this.to.y - from.y)) / settingOf('bulletMoveSpeed');
    this.com.setPivot(0.5, 0.5, true);
    this.com.rotation = directionTo(from.x, from.y, this.to.x, this.to.y);
    this.fly(0);
  }

  override update(elapsed: number): void {
    if (this.battle.state === FieldState.pause) return;
    this.age += elapsed;
    this.fly(Math.min(this.age / this.time, 1));
    if (this.age < this.time) return;
    this.arrive();
    this.destroy();
  }

  private fly(share: number): void {
    const { com, from, to, field } = this;
    com.setPosition(from.x + (to.x - from.x) * share, from.y + (to.y - from.y) * share);
    const size = 1.2 + (GunMasterUtil.sizeAt(to.y, field.height) - 1.2) * share;
    com.setScale(size, size);
  }

  /** Hits the monster that stands in front of all others. */
  private arrive(): void {
    const { battle, to, aside } = this;
    if (!battle.isRunning) return;
    const [first] = battle.tlMonster
      .filter(monster => monster.isAt(to.x, to.y))
      .sort((one, other) => other.com.y - one.com.y);
    first?.onHit();
    if (first || !aside) battle.count(!!first, to.x, to.y);
  }
}
