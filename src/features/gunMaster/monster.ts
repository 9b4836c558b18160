/*
 * Moves monsters from the horizon to the wall and decides what happens when bolts hit them.
 * `update` ages objects and moves monsters; `onHit` takes hit points and, at zero, triggers a
 * reward or an explosion, which calls `onHit` of others in turn. Every way out ends in `destroy`,
 * which tells the battle.
 */
import { flashOnHit, loopAnimation } from '#app/game/small-game/bodies';
import { feedback } from '#app/game/small-game/feedback';
import { FieldUnit } from '#app/game/small-game/field-unit';
import type { Component } from '#platform/ui/component';
import { current } from './current';
import { type Kind, kinds } from './kinds';
import { GunMasterUtil, wall } from './perspective';

/** Minimum distance of monsters from the sides of the field, in pixels. */
const margin = 90;
/** Milliseconds after which objects disappear. */
const objectLifetime = 7000;
/** Radius of an explosion near the wall, in pixels. */
const blastRadius = 230;
/** Pixels by which a bolt may miss and still hit. */
const grace = 16;

/** Anything that bolts can hit: a monster on its way to the wall, a target or a barrel. */
export class GunMasterMonster extends FieldUnit {
  readonly kind: Kind;

  private readonly battle = current.battle;
  private age = 0;

  constructor(
    field: Component,
    id: number,
    private hp: number,
  ) {
    super(field, kinds[id].icon);
    this.kind = kinds[id];
    const { com, kind } = this;
    const far = GunMasterUtil.horizonIn(field.height);
    // Monsters start at the horizon, objects 80 to 310 pixels below it.
    const depth = kind.speed ? 0 : 80 + 230 * Math.random();
    // Puts the origin at the middle of the feet. `isAt` and `sizeAt` rely on `com.y` being the
    // ground line.
    com.setPivot(0.5, 1, true);
    com.setPosition(margin + (field.width - 2 * margin) * Math.random(), far + depth);
    loopAnimation(com);
    this.fit();
  }

  private get size(): number {
    return this.kind.size * GunMasterUtil.sizeAt(this.com.y, this.field.height);
  }

  /** Whether a bolt that ends at this point hits. */
  isAt(x: number, y: number): boolean {
    const { com, size } = this;
    const [width, height] = [com.width * size, com.height * size];
    // A body 100 pixels wide at size 0.5 is hit up to 25 + 16 = 41 pixels from its middle.
    return Math.abs(x - com.x) < width / 2 + grace && y < com.y + grace && y > com.y - height - grace;
  }

  override update(elapsed: number): void {
    if (!this.battle.isRunning) return;
    const { com, kind, field } = this;
    this.age += elapsed;
    if (!kind.speed) {
      if (this.age > objectLifetime) this.destroy();
      return;
    }
    // Speed shrinks with the scale: a monster of kind 1 does 86 × 0.42 ≈ 36 pixels per second at
    // the horizon and 86 × 1.05 ≈ 90 at the wall.
    com.y += (kind.speed * GunMasterUtil.sizeAt(com.y, field.height) * elapsed) / 1000;
    this.fit();
    if (com.y < field.height - wall) return;
    this.vanish();
    this.battle.loseLife();
  }

  private fit(): void {
    this.com.setScale(this.size, this.size);
  }

  onHit(): void {
    if (this.die) return;
    const { com, size, battle, kind } = this;
    const [x, y] = [com.x, com.y - (com.height * size) / 2];
    feedback.burst('hit', x, y, 0.3 + 0.6 * size);
    feedback.sound('sound_fight_hit');
    flashOnHit(com);
    if (--this.hp > 0) return;
    if (kind.speed) battle.killCount++;
    // Goes before its effect starts. `onHit` ignores units with `die`, so two barrels within reach
    // of each other don't set each other off endlessly.
    this.vanish();
    if (kind.does === 'reward') battle.givePower(x, y);
    if (kind.does === 'explode') this.explode(x, y, size);
  }

  private explode(x: number, y: number, size: number): void {
    feedback.burst('hit', x, y, 4 * size);
    feedback.burst('shockwave', x, this.com.y, 3 * size);
    feedback.shake(10);
    feedback.sound('sound_fight_fire');
    for (const other of this.battle.tlMonster) {
      // Depth counts double, as the ground is seen at an angle. At size 0.5 the blast reaches 115
      // pixels to the sides, but 57.5 up or down the field.
      const distance = Math.hypot(other.com.x - x, 2 * (other.com.y - this.com.y));
      if (distance < blastRadius * size) for (let bolts = 0; bolts < 3; bolts++) other.onHit();
    }
  }

  private vanish(): void {
    const { com, size } = this;
    feedback.burst('smoke', com.x, com.y - (com.height * size) / 3, 0.4 + 0.8 * size);
    feedback.sound('sound_fight_die');
    this.destroy();
  }

  override destroy(): void {
    if (this.die) return;
    super.destroy();
    this.battle.leave(this);
  }
}
