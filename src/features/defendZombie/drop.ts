import { feedback } from '#app/game/small-game/feedback';
import { FieldUnit } from '#app/game/small-game/field-unit';
import type { Component } from '#platform/ui/component';
import { current } from './current';
import { type DropKind, drops, kindOf } from './drops';

/** Milliseconds until an item disappears, and duration of its fading at the end. */
const life = 11_000;
const fading = 2500;
/** Distance from which an item flies to the hero, and its speed, in pixels per second. */
const pull = { from: 115, speed: 420 } as const;
/** Monsters within this distance are hit by thunder, in pixels. */
const thunderRadius = 300;

/** Item that a monster has dropped. The hero collects it by walking over it. */
export class DefendZombieItem extends FieldUnit {
  readonly kind: DropKind;

  private readonly battle = current.battle;
  private age = 0;

  constructor(arena: Component, id: number, x: number, y: number) {
    super(arena, 'ui://小游戏_抵御丧尸/组件_抵御丧尸_掉落');
    this.kind = kindOf(id);
    const { com } = this;
    com.tm('icon').icon = drops[this.kind].icon;
    com.setPosition(x - com.width / 2, y - com.height / 2);
  }

  override update(elapsed: number): void {
    if (!this.battle.isRunning) return;
    this.age += elapsed;
    this.flyToHero(elapsed);
    this.com.alpha = Math.min((life - this.age) / fading, 1);
    if (this.age > life) this.destroy();
  }

  private flyToHero(elapsed: number): void {
    const { com, battle } = this;
    const hero = battle.player?.com;
    if (!hero) return;
    const wayX = hero.x + hero.width / 2 - com.x - com.width / 2;
    const wayY = hero.y + hero.height / 2 - com.y - com.height / 2;
    const distance = Math.hypot(wayX, wayY);
    if (!distance || distance > pull.from) return;
    const share = Math.min((pull.speed * elapsed) / 1000 / distance, 1);
    com.setPosition(com.x + wayX * share, com.y + wayY * share);
  }

  override destroy(): void {
    if (this.die) return;
    super.destroy();
    this.battle.removeItem(this);
  }

  /** Called when the hero collects the item. */
  onHit(): void {
    const { com, kind, battle } = this;
    const [x, y] = [com.x + com.width / 2, com.y + com.height / 2];
    battle.take(kind);
    if (kind === 'peach') battle.player?.heal(drops.peach.gain);
    if (kind === 'thunder') strike(x, y);
    feedback.number(drops[kind].name, x, y - 40, 'healed');
    feedback.burst('shockwave', x, y, 0.8);
    feedback.sound('sound_ui_wear');
    this.destroy();
  }
}

function strike(x: number, y: number): void {
  feedback.burst('hit', x, y, 4);
  feedback.burst('shockwave', x, y, 3);
  feedback.shake(10);
  feedback.sound('sound_fight_fire');
  for (const monster of current.battle.tlMonster) {
    const at = monster.getPos();
    if (Math.hypot(at.x - x, at.y - y) < thunderRadius) monster.onHit(drops.thunder.gain);
  }
}
