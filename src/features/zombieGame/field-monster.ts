import { DI } from '#app/controller/di';
import { flashOnHit } from '#app/game/small-game/bodies';
import { feedback } from '#app/game/small-game/feedback';
import type { LaneRecord } from '#app/ref/rows/zombie-game';
import { Component } from '#platform/ui/component';
import { Tween } from '#platform/ui/tween';
import { Crowd } from './crowd';
import { halfLane } from './field';
import { ZombieGameObject } from './field-object';
import type { BattleDataZombieGame } from './zombie-battle';

/** The boss: speeds forward and sideways in pixels per second, and half his width. */
const guard = { speed: 52, turn: 80, width: 105 };
/** Pixels that the boss moves back after he has hit the player. */
const bossKnockback = 420;
/** Pixels behind the last row in which a shot still hits. */
const reach = 60;
/** Radius of an explosion in pixels. */
const blastRadius = 330;

/** A target with life: a group of zombies, a barrel, a bone wall or the boss. */
export class ZombieGameMonster extends ZombieGameObject {
  readonly isBoss: boolean;
  hp: number;

  private readonly blast: number;
  private readonly crowd: Crowd;

  constructor(
    parent: Component,
    record: LaneRecord,
    row: number,
    lane: number,
    battle: BattleDataZombieGame,
  ) {
    super(parent, record, row, lane, battle, 'ui://突出尸围/组件_突出尸围_怪物');
    const { id, hp = 1, number = 1 } = record;
    const { boss, icon, scale, blast = 0 } = DI.Ref.RefMgrzombieGameMonsterRef.getRef('id', id)!;
    this.isBoss = boss === 1;
    this.blast = blast;
    this.hp = hp;
    this.crowd = new Crowd(this.com.tm('bodies', Component), icon, scale, number);
    this.showLife();
  }

  /** Lower edge of the first row. */
  override get foot(): number {
    return super.foot - this.crowd.lead;
  }

  /** Whether a shot at this position hits. */
  isAt(x: number, y: number): boolean {
    const width = this.isBoss ? guard.width : halfLane;
    return (
      this.foot > 0 &&
      y < this.foot &&
      y > this.foot - this.depth - reach &&
      Math.abs(x - this.middle) < width
    );
  }

  onHit(damage: number, crit: boolean, x: number): void {
    if (this.die) return;
    this.hp -= damage;
    const y = this.foot - 50;
    feedback.burst(crit ? 'hit' : 'spark', x, y, crit ? 0.7 : 2.5);
    if (crit) feedback.number(String(Math.round(damage)), x, y - 40, 'critical');
    for (const body of this.crowd.front()) flashOnHit(body);
    this.removeBodies(Math.ceil((this.crowd.size * Math.max(this.hp, 0)) / (this.record!.hp ?? 1)));
    if (this.hp <= 0) this.fall();
    else this.showLife();
  }

  protected override get depth(): number {
    return this.crowd.depth;
  }

  protected override move(seconds: number): void {
    const { com, battle } = this;
    if (!this.isBoss) {
      com.y += battle.distanceIn(seconds);
      return;
    }
    // The boss enters at the bridge's speed, then slows down.
    com.y += this.foot < 330 ? battle.distanceIn(seconds) : guard.speed * seconds;
    const way = (battle.player?.x ?? this.middle) - this.middle;
    com.x += Math.sign(way) * Math.min(Math.abs(way), guard.turn * seconds);
  }

  /** The boss can't be avoided. */
  protected override get isInWay(): boolean {
    return this.isBoss || super.isInWay;
  }

  protected override meet(): void {
    if (!this.battle.player?.beStruck()) return;
    if (this.isBoss) this.stepBack();
    else this.fall();
  }

  private stepBack(): void {
    const { com } = this;
    Tween.kill(com);
    Tween.to(com.y, com.y - bossKnockback, 0.5, { target: com, ease: 'cubicOut', onStep: y => (com.y = y) });
  }

  /** Removes bodies until `left` remain. */
  private removeBodies(left: number): void {
    for (const { x, y } of this.crowd.shrinkTo(left)) {
      this.battle.killCount++;
      feedback.burst('smoke', this.com.x + x, this.com.y + y, 0.8);
      feedback.sound('sound_fight_die');
    }
  }

  private fall(): void {
    const { middle, foot } = this;
    this.removeBodies(0);
    this.destroy();
    if (this.isBoss) {
      feedback.burst('soul', middle, foot - 120, 2);
      feedback.shake(14);
      feedback.sound('sound_fight_great');
    }
    if (this.blast) this.explode(middle, foot);
  }

  private explode(x: number, y: number): void {
    feedback.burst('hit', x, y - 50, 3);
    feedback.burst('shockwave', x, y - 10, 2.4);
    feedback.shake(10);
    feedback.sound('sound_fight_fire');
    for (const monster of this.battle.monsters) {
      if (Math.hypot(monster.middle - x, monster.foot - y) < blastRadius) {
        monster.onHit(this.blast, true, monster.middle);
      }
    }
  }

  private showLife(): void {
    const life = this.com.tm('lb_hp');
    life.text = String(Math.ceil(this.hp));
    life.y = this.com.height - this.crowd.lead - 6;
  }

  override destroy(): void {
    if (this.die) return;
    Tween.kill(this.com);
    this.crowd.clear();
    super.destroy();
  }
}
