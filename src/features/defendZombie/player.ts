/*
 * Moves the hero, lets him shoot, and keeps his health. The screen calls `playMove` or `playStop`
 * by the stick, while `update` handles touches, items and shots on its own once both bodies are
 * loaded. Damage and healing both end in `updateHp`, which reports the defeat. The battle must be
 * created first, as the hero takes it from `current`.
 */
import { loopAnimation } from '#app/game/small-game/bodies';
import { feedback } from '#app/game/small-game/feedback';
import { FieldUnit } from '#app/game/small-game/field-unit';
import { Steps } from '#app/game/small-game/geometry';
import { FW } from '#framework/fw';
import type { Point } from '#platform/point';
import { Component } from '#platform/ui/component';
import { ProgressBar } from '#platform/ui/progress-bar';
import { DefendZombieUtil, leftMargin, rightMargin } from './arena-geometry';
import { DefendZombieBullet } from './bullet';
import { current } from './current';
import { settingOf } from './defend-battle';

const bodyScale = 0.6;

/** The hero in the arena. The player steers him, and he shoots automatically. */
export class DefendZombiePlayer extends FieldUnit {
  private readonly battle = current.battle;
  private readonly _leftPix = leftMargin;
  private readonly _rightPix = rightMargin;
  /** Margins of the background, in pixels. */
  private readonly _topPix = 234;
  private readonly _BottomPix = 188;
  /** Visible part of these margins. */
  private readonly _trueTopPix: number;
  private readonly _trueBottomPix: number;
  private readonly _moveSpeed = settingOf('playerMoveSpeed');
  private readonly _maxHp = settingOf('defaultHp');
  /**
   * Relies on `_maxHp` being initialized above it.
   */
  private _curHp = this._maxHp;
  /**
   * `false` from a touch until the end of the hurt animation.
   */
  private _canHurt = true;
  /**
   * Milliseconds since the last shot, not a point in time. `undefined` before the first one, which
   * therefore comes without waiting.
   */
  private _lastShootTime: number | undefined;
  private _clipStop: Component | undefined;
  private _clipMove: Component | undefined;
  private readonly bodies: Component[] = [];
  private readonly steps = new Steps();

  constructor(arena: Component) {
    super(arena, 'ui://小游戏_抵御丧尸/组件_抵御丧尸_玩家');
    const { com } = this;
    com.alpha = 1;
    com.setPosition((arena.width - com.width) / 2, (arena.height - com.height) / 2);
    void this.loadBodies();
    this.updateHp();
    // Height of the background that lies beyond the arena at each end. With 1600 against 1400 it
    // is 100, which leaves margins of 134 and 88. A larger overhang can't make them negative.
    const hidden = (arena.parent!.tm('n0').height - arena.height) / 2;
    this._trueTopPix = Math.max(this._topPix - hidden, 0);
    this._trueBottomPix = Math.max(this._BottomPix - hidden, 0);
  }

  private async loadBodies(): Promise<void> {
    const url = settingOf('playerUrl');
    // Both bodies load at once. If one is missing, `update` does nothing, so the hero neither
    // shoots nor gets hurt.
    const [stop, move] = await Promise.all([
      this.loadBody(`${url}/组件_待机`, true),
      this.loadBody(`${url}/组件_跑步`, false),
    ]);
    this._clipStop = stop;
    this._clipMove = move;
  }

  private async loadBody(url: string, isShown: boolean): Promise<Component | undefined> {
    const body = await FW.UIPackageMgr.createComAsync2(url);
    if (!body) {
      this.warn('url null', url);
      return undefined;
    }
    // The hero was destroyed during loading, after `destroy` had gone through `bodies`, so this
    // one is deleted here.
    if (this.die) {
      FW.UIPackageMgr.deleteObject(body);
      return undefined;
    }
    this.bodies.push(body);
    body.setScale(bodyScale, bodyScale);
    body.setPivot(0.5, 0.5, true);
    body.setPosition(0, 0);
    this.com.tm('pos', Component).addChild(body);
    loopAnimation(body);
    body.visible = isShown;
    return body;
  }

  getPos(): Point {
    // The corner of the component, not its middle. Monsters compare it with their own corner.
    return { x: this.com.x, y: this.com.y };
  }

  // ---- Steering

  /** @param direction - in degrees, 0 to the right and 90 down */
  playMove(direction: number | undefined, elapsed: number): void {
    if (direction === undefined) return;
    const { com, field } = this;
    // Expects degrees from -180 to 180: -45 and 45 face right, 135 faces left.
    com.tm('pos').scaleX = Math.abs(direction) <= 90 ? 1 : -1;
    this.showRunning(true);
    const step = this.steps.next(this._moveSpeed, elapsed);
    const { moveX, moveY } = DefendZombieUtil.getTargetPos(direction, step);
    // Each axis is checked on its own, so the hero slides along an edge when steered against it at
    // an angle. The check uses the place before the step: from 95 a step of 8 to the left still
    // leads to 87, and the next is refused.
    const canGoX = moveX < 0 ? com.x > this._leftPix : com.x < field.width - com.width - this._rightPix;
    const canGoY =
      moveY < 0 ? com.y > this._trueTopPix : com.y < field.height - com.height - this._trueBottomPix;
    com.setPosition(com.x + (canGoX ? moveX : 0), com.y + (canGoY ? moveY : 0));
  }

  playStop(): void {
    this.showRunning(false);
  }

  private showRunning(isRunning: boolean): void {
    if (this._clipMove) this._clipMove.visible = isRunning;
    if (this._clipStop) this._clipStop.visible = !isRunning;
  }

  // ---- Automatic actions

  override update(elapsed: number): void {
    if (this.die || !this.battle.isRunning || !this._clipStop || !this._clipMove) return;
    this.checkCollision();
    this.checkCollision2();
    if (this._lastShootTime === undefined) {
      this.playAttack();
      return;
    }
    this._lastShootTime += elapsed;
    // The battle returns an interval in milliseconds, despite the name. It is asked on each
    // update, so a collected item speeds up the very next shot.
    if (this._lastShootTime > this.battle.getBulletSpeed()) this.playAttack();
  }

  /** The first monster that touches the hero hurts him. Until he has recovered, none can hurt him again. */
  checkCollision(): void {
    if (!this._canHurt) return;
    const touching = this.battle.tlMonster.find(
      ({ die, com }) => !die && DefendZombieUtil.checkHit(com, this.com),
    );
    if (!touching) return;
    this._curHp -= touching.atk;
    this._canHurt = false;
    this.playHurtEffect();
    this.updateHp();
  }

  checkCollision2(): void {
    // `onHit` destroys the item, and the battle then replaces its list by a copy. The loop
    // continues over the old one.
    for (const item of this.battle.tlDropItem) {
      if (!item.die && DefendZombieUtil.checkHit(item.com, this.com)) item.onHit();
    }
  }

  playAttack(): void {
    // Starts the interval even without a target, so the next attempt also waits for its full
    // length.
    this._lastShootTime = 0;
    if (!this.battle.tlMonster.length) return;
    // Creates the whole shot: this arrow adds the others itself.
    new DefendZombieBullet(this.com, this.battle.getbulletData());
  }

  playHurtEffect(): void {
    feedback.shake(8);
    feedback.sound('sound_fight_blow');
    // The length of this animation is the time for which the hero can't be hurt.
    this.com.tmt('t0').play({ onEnd: () => (this._canHurt = true) });
  }

  heal(health: number): void {
    // Limits only the upper end: 900 plus 300 gives 1000 if that is the maximum. A negative amount
    // takes health away.
    this._curHp = Math.min(this._curHp + health, this._maxHp);
    this.updateHp();
  }

  updateHp(): void {
    const bar = this.com.tm('组件_血条', ProgressBar);
    bar.max = this._maxHp;
    bar.value = this._curHp;
    // Exactly 0 is still alive. The call in the constructor can't end the stage as long as the
    // hero starts with positive health.
    if (this._curHp < 0) this.battle.showResultFail();
  }

  override destroy(): void {
    if (this.die) return;
    for (const body of this.bodies) FW.UIPackageMgr.deleteObject(body);
    super.destroy();
  }
}
