import { feedback } from '#app/game/small-game/feedback';
import { FieldUnit } from '#app/game/small-game/field-unit';
import type { Point } from '#platform/point';
import type { Component } from '#platform/ui/component';
import { GunMasterBullet } from './bullet';
import { current } from './current';
import { settingOf } from './gun-battle';

/** Maximum rotation of the crossbow to each side, in degrees. */
const maxTurn = 52;
/** Distance between bolts that fly together, in pixels near the wall. */
const spread = 74;

/** The player's crossbow. Shoots at the finger as long as it touches the field. */
export class GunMasterPlayer extends FieldUnit {
  private readonly battle = current.battle;
  private target: Point | undefined;
  private sinceShot = Number.POSITIVE_INFINITY;

  constructor(field: Component) {
    super(field, 'ui://小游戏_枪击达人/组件_枪击达人_弩');
    const { com } = this;
    com.setPosition((field.width - com.width) / 2, field.height - com.height);
    com.growth = [0, 0, 1, 0];
  }

  /** Point that the bow turns around, in the field's coordinates. */
  private get swivel(): Point {
    const { com } = this;
    return { x: com.x + com.width / 2, y: com.y + com.height - 102 };
  }

  /**
   * Sets the position of the finger, or `undefined` when it is lifted. Tries to shoot at once, so that a short tap
   * counts.
   */
  aim(target: Point | undefined): void {
    this.target = target;
    if (target) this.tryToShoot();
  }

  override update(elapsed: number): void {
    this.sinceShot += elapsed;
    this.tryToShoot();
  }

  private tryToShoot(): void {
    const { target, battle } = this;
    if (!target || !battle.isRunning || this.sinceShot < settingOf('shotInterval')) return;
    this.sinceShot = 0;
    const { x, y } = this.swivel;
    const turn = (Math.atan2(target.x - x, y - target.y) * 180) / Math.PI;
    this.com.tm('bow').rotation = Math.min(Math.max(turn, -maxTurn), maxTurn);
    this.com.tmt('shoot').play();
    feedback.sound('sound_fight_arrow');
    for (const side of battle.hasPower ? [0, -1, 1] : [0]) {
      new GunMasterBullet(this.field, { x, y: y - 90 }, target, side * spread);
    }
  }
}
