import { DI } from '#app/controller/di';
import { feedback } from '#app/game/small-game/feedback';
import { FieldBattle, FieldState } from '#app/game/small-game/field-battle';
import { Waves } from '#app/game/small-game/waves';
import type { SettingKey } from '#app/ref/ref-rows';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { current } from './current';
import { GunMasterMonster } from './monster';
import type { GunMasterPlayer } from './player';

/** The game is lost when this many monsters have reached the wall. */
const maxLives = 3;

/** A stage of the crossbow game: its waves of monsters, the lives, and the hits in a row. */
export class BattleDataGunMaster extends FieldBattle {
  static override gameState = FieldState.end;

  lives = maxLives;
  /** Number of hits since the last miss. */
  combo = 0;
  tlMonster: GunMasterMonster[] = [];
  player: GunMasterPlayer | undefined;

  private readonly waves: Waves;
  /** Milliseconds left in which three bolts fly at once. */
  private power = 0;

  constructor(
    private readonly field: Component,
    stage: number,
  ) {
    super(stage);
    current.battle = this;
    const row = this.getRefStage().getRef('stage', stage);
    this.waves = new Waves(row?.waves ?? [], ({ id, hp }) => {
      this.tlMonster.push(new GunMasterMonster(this.field, id, hp));
    });
  }

  static get instance(): BattleDataGunMaster {
    return current.battle;
  }

  getRefStage() {
    return DI.Ref.RefMgrgunMasterStage;
  }

  get hasPower(): boolean {
    return this.power > 0;
  }

  override get progress(): number {
    return Math.min((100 * this.waves.time) / this.waves.end, 100);
  }

  override update(elapsed: number): void {
    if (!this.isRunning) return;
    this.waves.pass(elapsed / 1000);
    this.power -= elapsed;
    if (this.waves.time > this.waves.end && !this.tlMonster.some(({ kind }) => kind.speed)) this.end(true);
  }

  /** For a while, each shot has three bolts. */
  givePower(x: number, y: number): void {
    this.power = settingOf('powerTime');
    feedback.number(FW.G_W('三连弩'), x, y, 'healed');
    feedback.sound('sound_star');
  }

  /** Counts a shot as a hit or a miss. */
  count(hit: boolean, x: number, y: number): void {
    this.combo = hit ? this.combo + 1 : 0;
    if (hit && this.combo % settingOf('comboForPower') === 0) this.givePower(x, y);
  }

  leave(monster: GunMasterMonster): void {
    this.tlMonster = this.tlMonster.filter(other => other !== monster);
  }

  /** Called when a monster has reached the wall. */
  loseLife(): void {
    feedback.shake(14);
    feedback.sound('sound_fight_blow');
    if (--this.lives === 0) this.end(false);
  }
}

export function settingOf(key: SettingKey<'gunMasterConfig'>): number {
  return DI.Ref.findSetting('gunMasterConfig', key) ?? 0;
}
