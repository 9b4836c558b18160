import { feedback } from '#app/game/small-game/feedback';
import { FieldUnit } from '#app/game/small-game/field-unit';
import type { Component } from '#platform/ui/component';
import { ZombieGameBullet } from './bullet';
import { laneAt, middleOf, playerMargin } from './field';
import type { BattleDataZombieGame } from './zombie-battle';

const maxLives = 3;
/** Range in which the player can move. */
const sides = { left: 165, right: 555 } as const;
/** Milliseconds in which he covers most of the distance to the finger. */
const delay = 55;
/** Distance between parallel shots. */
const gap = 26;
/** Height at which shots start, above his feet. */
const bowHeight = 70;

/** The player's character. He runs and shoots automatically; the player moves him sideways. */
export class ZombieGamePlayer extends FieldUnit {
  lives = maxLives;

  private target = middleOf(1);
  private sinceShot = Number.POSITIVE_INFINITY;
  private isSafe = false;

  constructor(
    parent: Component,
    private readonly battle: BattleDataZombieGame,
  ) {
    super(parent, 'ui://小游戏_突出尸围_玩家/组件_突出尸围_玩家');
    const { com } = this;
    com.alpha = 1;
    com.setPosition(this.target - com.width / 2, parent.height - playerMargin - com.height);
    com.growth = [0, 0, 1, 0];
    this.showForm();
  }

  get x(): number {
    return this.com.x + this.com.width / 2;
  }

  get lane(): number {
    return laneAt(this.x);
  }

  /** Moves the player towards the finger. */
  steer(x: number): void {
    this.target = Math.min(Math.max(x, sides.left), sides.right);
  }

  runTo(lane: number): void {
    this.target = middleOf(lane);
  }

  override update(elapsed: number): void {
    if (!this.battle.isRunning) return;
    this.com.x += (this.target - this.x) * (1 - Math.exp(-elapsed / delay));
    this.sinceShot += elapsed;
    if (this.sinceShot > this.battle.getBulletSpeed()) this.shoot();
  }

  /** Updates the player's form and shield. */
  showForm(): void {
    this.com.setSelectedPage('形态', String(this.battle.aniType));
    this.com.setSelectedPage('护盾', this.battle.hasShield);
  }

  /** Returns whether the player or his shield was hit. After a hit he is invulnerable for a moment. */
  beStruck(): boolean {
    if (this.isSafe) return false;
    this.isSafe = true;
    this.com.tmt('hurt').play({ onEnd: () => (this.isSafe = false) });
    feedback.shake(12);
    if (this.battle.hasShield) {
      this.battle.hasShield = false;
      this.showForm();
      feedback.sound('sound_fight_shield');
      return true;
    }
    feedback.sound('sound_fight_blow');
    if (--this.lives === 0) this.battle.lose();
    return true;
  }

  private shoot(): void {
    this.sinceShot = 0;
    const { atk, crit, tlUrl } = this.battle.getbulletData();
    const y = this.com.y + this.com.height - bowHeight;
    for (const [at, url] of tlUrl.entries()) {
      const x = this.x + gap * (at - (tlUrl.length - 1) / 2);
      new ZombieGameBullet(this.field, url, { x, y, atk: atk / tlUrl.length, crit }, this.battle);
    }
    this.com.tmt('shoot').play();
  }
}
