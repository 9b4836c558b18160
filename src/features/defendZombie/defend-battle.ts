import { DI } from '#app/controller/di';
import { feedback } from '#app/game/small-game/feedback';
import { FieldBattle, FieldState } from '#app/game/small-game/field-battle';
import { Waves } from '#app/game/small-game/waves';
import { settingsOf } from '#app/ref/settings';
import type { Point } from '#platform/point';
import type { Component } from '#platform/ui/component';
import { current } from './current';
import type { DefendZombieItem } from './drop';
import { type DropKind, dropOf, drops } from './drops';
import { DefendZombieMonster, type SpawnRecord } from './monster';
import type { DefendZombiePlayer } from './player';

export { FieldState as DefendZombieStateEnum };

/** Maximum number of monsters on the field. Only the boss comes in spite of it. */
const maxMonsters = 300;
/** Minimum time between two shots, in milliseconds. */
const minShotInterval = 130;

/** Arrows of one shot. */
export interface BulletData {
  atk: number;
  /** Number of arrows side by side. */
  number: number;
  moveSpeed: number;
}

/** Stage in the arena: growing waves of monsters, the items that they drop, and a boss at the end. */
export class BattleDataDefendZombie extends FieldBattle {
  static override gameState = FieldState.end;

  readonly monsterMoveSpeed = settingOf('monsterMoveSpeed');
  tlMonster: DefendZombieMonster[] = [];
  tlDropItem: DefendZombieItem[] = [];
  player: DefendZombiePlayer | undefined;

  private readonly row;
  /** Number of collected items, by kind. */
  private readonly taken = new Map<DropKind, number>();
  private readonly waves: Waves;
  private hasBoss = false;
  /** Number of monsters that have come in waves. */
  private came = 0;

  constructor(
    private readonly arena: Component,
    stage: number,
  ) {
    super(stage);
    current.battle = this;
    this.row = DI.Ref.RefMgrdefendZombieStage.getRef('stage', stage);
    this.waves = new Waves(this.row?.waves ?? [], ({ id, hp }) => {
      if (this.tlMonster.length >= maxMonsters) return;
      this.createMonster({ id, hp, rewardId: dropOf(++this.came) });
    });
  }

  static get instance(): BattleDataDefendZombie {
    return current.battle;
  }

  // ---- Monsters

  override update(elapsed: number): void {
    if (!this.isRunning || !this.row) return;
    this.waves.pass(elapsed / 1000);
    const { boss } = this.row;
    if (this.hasBoss || this.waves.time < boss.at) return;
    this.hasBoss = true;
    this.createMonster({ id: boss.id, hp: boss.hp });
    feedback.sound('sound_fight_roar');
  }

  /** Percent of the time until the boss comes. */
  override get progress(): number {
    return this.row ? Math.min((100 * this.waves.time) / this.row.boss.at, 100) : 0;
  }

  createMonster(record: SpawnRecord): void {
    const side = Math.random() < 0.5 ? 1 : 2;
    this.tlMonster.push(new DefendZombieMonster(this.arena, record, side));
  }
  removeMonster(monster: DefendZombieMonster): void {
    this.tlMonster = this.tlMonster.filter(other => other !== monster);
  }

  // ---- The player, and his collected items

  getPlayerPos(): Point {
    return this.player?.getPos() ?? { x: this.arena.width / 2, y: this.arena.height / 2 };
  }

  dropNewItem(item: DefendZombieItem): void {
    this.tlDropItem.push(item);
  }
  removeItem(item: DefendZombieItem): void {
    this.tlDropItem = this.tlDropItem.filter(other => other !== item);
  }

  take(kind: DropKind): void {
    this.taken.set(kind, this.countOf(kind) + 1);
  }

  getbulletData(): BulletData {
    return {
      atk: settingOf('defaultAtk') * (1 + drops.strongBow.gain * this.countOf('strongBow')),
      number: Math.min(1 + this.countOf('moreArrows'), drops.moreArrows.most),
      moveSpeed: settingOf('bulletMoveSpeed'),
    };
  }

  getBulletSpeed(): number {
    const quicker = (1 - drops.quickHands.gain) ** this.countOf('quickHands');
    return Math.max(settingOf('defaultAtkSpeed') * quicker, minShotInterval);
  }

  private countOf(kind: DropKind): number {
    return this.taken.get(kind) ?? 0;
  }

  // ---- End of the stage

  /** Called when the boss is gone. Wins the stage, unless that is over already. */
  showResultWin(): void {
    if (!this.isRunning) return;
    this.end(true);
    for (const monster of this.tlMonster) monster.vanish();
  }

  showResultFail(): void {
    this.end(false);
  }
}

export const settingOf = settingsOf('defendZombieConfig');
