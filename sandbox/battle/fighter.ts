import { AttributeType, type CampType } from '#app/enum/fight';
import { CmdDamageEffect } from '#app/generated/enums';
import type { CmdBattleSkill, CmdMonsterBattleInfo, CmdMonsterInfo } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import type { AttributeEffect } from '#app/ref/row-shapes';
import type { Body } from '#framework/proto/messages';
import { findRow } from '#sandbox/core/tables';
import type { ArmyHero } from './army';
import type { FighterStatistics } from './fighter-statistics';

/** A user of skills: a fighter, or a helper behind the army. */
export interface Actor {
  readonly camp: CampType;
  /** 0 for helpers, which aren't on the field. */
  readonly id: number;
  readonly usesMagic: boolean;
  readonly statistics: FighterStatistics;
  attribute(type: AttributeType): number;
}

/** A buff or debuff on a fighter. */
export interface ActiveBuff {
  effect: RefRow<'skillEffectRef'>;
  rule: RefRow<'skillBuffRef'>;
  level: number;
  caster: Actor;
  /** Number of the fighter's turns that are left. Default: no limit. */
  turns?: number;
  /** Damage or healing per turn, or the HP that a shield still absorbs. */
  amount: number;
}

export type FighterState = Body<CmdMonsterBattleInfo>;

const improves = 1;
const firstMagicClass = 4;

/** A hero during a battle. */
export class Fighter implements Actor {
  readonly maxHp: number;
  readonly usesMagic: boolean;
  readonly location: number;
  private readonly firstHp: number;
  hp: number;
  buffs: ActiveBuff[] = [];
  /** The round in which the hero joined the battle, or `undefined` before that. */
  arrival: number | undefined;
  /** Turns until the active skill is ready. */
  skillCooldown: number;

  private readonly attributes: ReadonlyMap<number, number>;

  constructor(
    readonly id: number,
    readonly camp: CampType,
    readonly entry: ArmyHero,
    readonly statistics: FighterStatistics,
    /** Bonuses from the army, which last for the whole battle. */
    private readonly gains: readonly AttributeEffect[],
  ) {
    const { hero, location } = entry;
    this.attributes = new Map(hero.configInfo?.configInfos.map(({ refId, value }) => [refId, value]));
    this.maxHp = Math.round(this.attribute(AttributeType.maxHp));
    this.firstHp = Math.ceil(this.maxHp * (hero.nowHpRatio || 1));
    this.hp = this.firstHp;
    this.usesMagic = findRow('monsterRef', hero.monsterRefId)!.type >= firstMagicClass;
    this.location = location;
    // Fighters use their active skills in different rounds, depending on their location.
    this.skillCooldown = entry.isReady ? 0 : location % 3;
  }

  get isFighting(): boolean {
    return this.arrival !== undefined && this.hp > 0;
  }

  get hasFallen(): boolean {
    return this.arrival !== undefined && this.hp <= 0;
  }

  get isStopped(): boolean {
    return this.buffs.some(({ rule }) => rule.stops);
  }

  attribute(type: AttributeType): number {
    let value = this.attributes.get(type) ?? 0;
    const changes = this.buffs.flatMap(({ effect }) => effect.args?.attribute ?? []);
    for (const change of [...this.gains, ...changes]) {
      if (change.type === type) value += (value * (change.addValue ?? 0)) / 10_000 + (change.incValue ?? 0);
    }
    return value;
  }

  /** Takes damage, which shields absorb first. Returns the absorbed damage and the lost HP. */
  takeDamage(damage: number): { absorbed: number; lost: number } {
    let left = damage;
    for (const buff of this.buffs.filter(({ rule }) => rule.absorbs)) {
      const absorbed = Math.min(buff.amount, left);
      buff.amount -= absorbed;
      left -= absorbed;
      if (!buff.amount) this.removeBuff(buff);
    }
    const lost = Math.min(left, this.hp);
    this.hp -= lost;
    if (!this.hp) this.buffs = [];
    return { absorbed: damage - left, lost };
  }

  /** Heals the fighter and returns the gained HP. */
  recover(amount: number): number {
    const gained = Math.min(amount, this.maxHp - this.hp);
    this.hp += gained;
    return gained;
  }

  /** Adds a buff. It replaces another one of the same group. */
  addBuff(buff: ActiveBuff): void {
    this.buffs = [...this.buffs.filter(({ effect }) => effect.group !== buff.effect.group), buff];
  }

  removeBuff(buff: ActiveBuff): void {
    this.buffs = this.buffs.filter(other => other !== buff);
  }

  /**
   * The fighter's state at the beginning. Fighters that never joined have 0 HP, so that they don't count for their
   * side's total.
   */
  get message(): Body<CmdMonsterInfo> {
    const { id, camp, location, arrival, firstHp, maxHp } = this;
    const { monsterUniqueId, monsterRefId, level, star, caste, camp: campType } = this.entry.hero;
    const { skinRefId, titleRefId } = this.entry.hero;
    const isComing = arrival !== undefined;
    return {
      id,
      camp,
      location: isComing ? location : 0,
      round: arrival,
      curHp: isComing ? firstHp : 0,
      maxHp: isComing ? maxHp : 0,
      monsterUniqueId,
      monsterRefId,
      level,
      star,
      caste,
      campType,
      skinRefId,
      titleRefId,
    };
  }

  /** Returns the fighter's current state. */
  state(change: FighterState = {}): FighterState {
    const { camp, id, maxHp, hp, buffs } = this;
    const { monsterUniqueId, monsterRefId } = this.entry.hero;
    const shield = buffs.reduce((sum, { rule, amount }) => (rule.absorbs ? sum + amount : sum), 0);
    return {
      camp,
      id,
      monsterUniqueId,
      monsterRefId,
      maxHp,
      curHp: hp,
      buff: buffs.filter(({ effect }) => effect.upOrDown === improves).map(buffMessage),
      deBuff: buffs.filter(({ effect }) => effect.upOrDown !== improves).map(buffMessage),
      effectInfo: shield ? [{ damageEffct: CmdDamageEffect.SHIELD_VALUE, value: shield }] : [],
      ...change,
    };
  }
}

export function buffMessage({ effect, level, caster, turns }: ActiveBuff): Body<CmdBattleSkill> {
  return {
    skillRefId: skillOf(effect.id),
    skillEffectRefId: effect.id,
    level,
    layer: 1,
    round: turns,
    casterId: caster.id,
  };
}

/** Returns the skill's id, which is part of the effect's id. */
function skillOf(effectId: number): number {
  return Math.floor(effectId / 100);
}
