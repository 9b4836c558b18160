/*
 * Moves a monster through its life on the field. It is created outside the arena, walks in
 * horizontally, and can be hurt only from then on, while it follows the hero. Hits lower its
 * health. The last one counts the kill, drops the item, shows smoke and destroys the monster,
 * which takes it off the battle's list. When a boss is destroyed, the battle is told to end in a
 * win.
 */
import { DI } from '#app/controller/di';
import { flashOnHit, loopAnimation } from '#app/game/small-game/bodies';
import { feedback } from '#app/game/small-game/feedback';
import { FieldUnit } from '#app/game/small-game/field-unit';
import { Steps } from '#app/game/small-game/geometry';
import { FW } from '#framework/fw';
import type { Point } from '#platform/point';
import { Component } from '#platform/ui/component';
import { ProgressBar } from '#platform/ui/progress-bar';
import { DefendZombieUtil, leftMargin, rightMargin } from './arena-geometry';
import { current } from './current';
import { DefendZombieItem } from './drop';

/**
 * What a wave or the boss entry of a stage decides about a monster. Attack, looks and boss flag
 * come from the monster table instead, by `id`.
 */
export interface SpawnRecord {
  id: number;
  hp: number;
  /** Id of the item that it drops. 0 or `undefined` for none. */
  rewardId?: number;
}

const bodyScale = 0.6;
/** Distance from the hero at which a monster stops, on each axis, in pixels. */
const nearEnough = 40;

/** Monster that walks in from a side, and then follows the hero. */
export class DefendZombieMonster extends FieldUnit {
  /** Damage that the hero takes from a touch. */
  readonly atk: number;
  /** `false` until the monster is inside the arena. */
  canHurt = false;

  /**
   * Read on creation, so a battle must exist by then. The monster stays with this battle even if
   * another becomes the current one.
   */
  private readonly battle = current.battle;
  private readonly _leftPix = leftMargin;
  private readonly _rightPix = rightMargin;
  private readonly _maxHp: number;
  private readonly _rewardId: number;
  private readonly _isBoss: boolean;
  private _curHp: number;
  private body: Component | undefined;
  private readonly bar: ProgressBar;
  private readonly steps = new Steps();

  /** @param _posType - 1 enters from the left, any other value from the right */
  constructor(
    arena: Component,
    { id, hp, rewardId = 0 }: SpawnRecord,
    private readonly _posType: number,
  ) {
    super(arena, 'ui://小游戏_抵御丧尸/组件_抵御丧尸_怪物');
    const row = DI.Ref.RefMgrdefendZombieMonster.getRef('id', id);
    this._isBoss = row?.boss === 1;
    // A monster without a row in the table does no damage.
    this.atk = row?.atk ?? 0;
    this._maxHp = hp;
    this._curHp = hp;
    this._rewardId = rewardId;
    // Needs `_isBoss`, which decides the margin.
    this.place();
    const size = this._isBoss ? 2 : 1;
    this.com.setScale(size, size);
    this.com.setSelectedPage('boss', this._isBoss);
    this.com.tm('组件_受击特效').visible = false;
    this.bar = this.com.tm('组件_血条', ProgressBar);
    // Taken out until the first damage, when `updateHp` adds it.
    this.bar.removeFromParent();
    // Not awaited: the monster can walk, and even die, before its body has arrived.
    void this.loadBody(row?.icon ?? '');
    this.updateHp();
  }

  private place(): void {
    const { com, field } = this;
    const isLeft = this._posType === 1;
    const side = isLeft ? 'left' : 'right';
    // A boss, drawn at double size, keeps its unscaled height away from both ends of the entrance.
    const margin = this._isBoss ? com.height : 0;
    const top = field.parent!.tm(`${side}_top`).y + margin;
    const bottom = field.parent!.tm(`${side}_bottom`).y - margin;
    const x = isLeft ? -com.width : field.width + com.width;
    // Any whole step from `top` to just before `bottom`: between 300 and 700, the offset is 0 to
    // 399.
    com.setPosition(x, top + Math.floor(Math.random() * (bottom - top)));
  }

  private async loadBody(url: string): Promise<void> {
    const body = await FW.UIPackageMgr.createComAsync2(url, 'pool');
    if (!body) {
      this.warn('url null', url);
    } else if (this.die) {
      // The monster died during loading, so its `destroy` could not delete this body.
      FW.UIPackageMgr.deleteObject(body);
    } else {
      this.body = body;
      body.setScale(bodyScale, bodyScale);
      body.setPivot(0.5, 0.5, true);
      body.setPosition(0, 0);
      this.com.tm('pos', Component).addChild(body);
      loopAnimation(body);
    }
  }

  /** Point that arrows aim at. */
  getPos(): Point {
    return this.pointAt('bullet');
  }

  private pointAt(child: string): Point {
    const { x, y } = this.com.tm(child);
    return { x: this.com.x + x, y: this.com.y + y };
  }

  override update(elapsed: number): void {
    if (this.battle.isRunning && !this.die) this.playMove(elapsed);
  }

  playMove(elapsed: number): void {
    const { com } = this;
    const step = this.steps.next(this.battle.monsterMoveSpeed, elapsed);
    const { x, y } = com;
    // Outside the margins only `x` changes, so a monster enters at the height at which it was
    // placed.
    if (x < this._leftPix) {
      com.x = x + step;
      this.face(1);
    } else if (x > this.field.width - this._rightPix) {
      com.x = x - step;
      this.face(-1);
    } else {
      // Nothing resets this, so a monster that has once been inside can be hurt for good.
      this.canHurt = true;
      const hero = this.battle.getPlayerPos();
      const direction = DefendZombieUtil.getRotation(x, y, hero.x, hero.y);
      const { moveX, moveY } = DefendZombieUtil.getTargetPos(direction, step);
      this.face(moveX > 0 ? 1 : -1);
      // Each axis stops on its own: with the hero 200 pixels to the right and 30 below, only `x`
      // changes.
      com.setPosition(
        Math.abs(hero.x - x) > nearEnough ? x + moveX : x,
        Math.abs(hero.y - y) > nearEnough ? y + moveY : y,
      );
    }
  }

  /**
   * Mirrors only the holder of the body. The health bar hangs on the monster itself and isn't
   * flipped.
   */
  private face(side: 1 | -1): void {
    const holder = this.com.tm('pos');
    if (holder.scaleX !== side) holder.scaleX = side;
  }

  /** Monsters get a health bar only when they are hurt: hundreds of bars would slow down the game, even hidden ones. */
  updateHp(): void {
    const { bar } = this;
    bar.max = this._maxHp;
    bar.value = this._curHp;
    if (this._curHp < this._maxHp && !bar.parent) this.com.addChild(bar);
  }

  playHitEffect(): void {
    this.com.tmt('t0').play();
    if (this.body) flashOnHit(this.body);
    const { x, y } = this.pointAt('组件_受击特效');
    feedback.burst('spark', x, y, 2.5);
    feedback.sound('sound_fight_hit');
  }

  onHit(damage: number): void {
    // Several arrows or a thunder may hit in the same moment. Without this check a dead monster
    // would count as killed again and drop a second item.
    if (this.die) return;
    this.playHitEffect();
    this._curHp -= damage;
    this.updateHp();
    if (this._curHp > 0) return;
    this.battle.killCount++;
    if (this._rewardId) this.createDropObj();
    // Must come before `destroy`, which makes the component visible again.
    this.vanish();
    this.destroy();
  }

  createDropObj(): void {
    const { x, y } = this.pointAt('pos');
    this.battle.dropNewItem(new DefendZombieItem(this.field, this._rewardId, x, y));
  }

  /** Replaces the monster by smoke. */
  vanish(): void {
    // Only hides the monster, which stays on the battle's list. A won stage uses this for all that
    // are left.
    const { x, y } = this.pointAt('pos');
    feedback.burst('smoke', x, y, this._isBoss ? 2.4 : 0.8);
    feedback.sound('sound_fight_die');
    this.com.visible = false;
  }

  override destroy(): void {
    if (this.die) return;
    const { body } = this;
    this.body = undefined;
    this.com.visible = true;
    // Puts the bar back before the base class destroys the component. The bar of an unhurt monster
    // has no parent and would be left behind.
    this.com.addChild(this.bar);
    if (body) FW.UIPackageMgr.deleteObject(body);
    super.destroy();
    this.battle.removeMonster(this);
    // Comes after the removal from the list, so that the win doesn't let the boss vanish a second
    // time. If the stage is already over, the call has no effect.
    if (this._isBoss) this.battle.showResultWin();
  }
}
