/*
 * Carries out skills and buffs on the fighters and writes what happened into the action draft.
 * `SkillUse` goes through a skill's effects in order, chooses targets for each one and either
 * attacks, heals, revives or tries to add a buff. Buffs keep their caster and a fixed amount,
 * which `applyTurnBuffs` uses before the bearer's turn and `countDownBuffs` expires after it. All
 * damage and healing ends up in the statistics of the actor that caused it.
 */
import { AttributeType, HpChange } from '#app/enum/fight';
import { BuffActionType, CmdDamageEffect } from '#app/generated/enums';
import type { RefRow } from '#app/ref/ref-rows';
import type { Random } from '#sandbox/core/random';
import { findRow } from '#sandbox/core/tables';
import type { ActionDraft } from './action-draft';
import { rollAttack } from './attack-roll';
import type { ActiveBuff, Actor, Fighter } from './fighter';
import { chooseTargets } from './targets';

type Effect = RefRow<'skillEffectRef'>;

interface Field {
  fighters: readonly Fighter[];
  random: Random;
  /** Additional damage in this round, in ten-thousandths. */
  bonus: number;
}

/** Returns a skill's effects in their order. */
export function effectsOf(skillId: number): Effect[] {
  const effects: Effect[] = [];
  // Skill 1203 has its effects at 120301, 120302 and so on. The first missing id ends the list, so
  // ids must not have gaps.
  for (let id = skillId * 100 + 1; ; id++) {
    const effect = findRow('skillEffectRef', id, 'id');
    if (!effect) return effects;
    effects.push(effect);
  }
}

/** Applies a skill as its table rows say, and records it for the report. */
export class SkillUse {
  /**
   * Targets hit by the latest attack effect. Later effects can aim at them; targets that were
   * missed are not included.
   */
  private hit: Fighter[] = [];

  constructor(
    private readonly actor: Actor,
    private readonly skill: RefRow<'skillRef'>,
    private readonly field: Field,
    private readonly draft: ActionDraft,
  ) {}

  run(): void {
    const { actor, skill, draft } = this;
    const effects = effectsOf(skill.id);
    // Effects with `effectOrder` apply before the attack, and are already visible when it begins.
    for (const effect of effects) if (effect.effectOrder) this.apply(effect);
    // Has to come between the two loops, as it separates what happened before the attack from the
    // attack itself.
    draft.begin(actor, skill.id, skill.level);
    for (const effect of effects) if (!effect.effectOrder) this.apply(effect);
  }

  /** Applies a passive skill. The report contains its buffs, but no attack. */
  applyPassive(): void {
    for (const effect of effectsOf(this.skill.id)) this.apply(effect);
  }

  private apply(effect: Effect): void {
    const { actor, field, hit } = this;
    // Chosen anew for each effect, so the choice sees what the previous effects have done.
    const targets = chooseTargets(effect.aim, actor, field.fighters, hit, field.random);
    // The filter also carries out the attacks, and keeps the targets that were hit.
    if (effect.does === 'hurt') this.hit = targets.filter(target => this.attack(target, effect));
    else for (const target of targets) this.applyEffect(target, effect);
  }

  /** Attacks a target. Returns whether it was hit. */
  private attack(target: Fighter, effect: Effect): boolean {
    const { actor, field, draft } = this;
    const roll = rollAttack(actor, target, effect.ratio!, field.bonus, field.random);
    if (roll.misses) {
      draft.addTarget(target, {
        skillEffectRefId: effect.id,
        damageEffectInfo: [{ damageEffct: CmdDamageEffect.MISS }],
      });
      return false;
    }
    const { absorbed, lost } = target.takeDamage(roll.damage);
    count(actor, target, lost);
    // With 500 damage and 200 absorbed, `value` is 300, while `actualValue` is the HP really lost.
    // If the shield absorbs everything, the target still counts as hit, but the report shows
    // neither a loss of HP nor a critical hit.
    const value = roll.damage - absorbed;
    draft.addTarget(target, {
      skillEffectRefId: effect.id,
      value,
      actualValue: lost,
      hpRecover: value ? HpChange.hurt : 0,
      damageEffectInfo: [
        ...(absorbed ? [{ damageEffct: CmdDamageEffect.SHIELD_VALUE, value: absorbed }] : []),
        ...(roll.isCritical && value ? [{ damageEffct: CmdDamageEffect.CRIT }] : []),
      ],
    });
    return true;
  }

  private applyEffect(target: Fighter, effect: Effect): void {
    const { draft } = this;
    if (effect.does === 'heal') {
      // The HP really recovered, which is also what the report shows.
      const value = heal(this.actor, target, this.amount(target, effect));
      const change = { value, actualValue: value, hpRecover: value ? HpChange.healed : 0 };
      draft.addTarget(target, { skillEffectRefId: effect.id, ...change });
    } else if (effect.does === 'revive') {
      const value = heal(this.actor, target, this.amount(target, effect));
      target.addBuff(this.buffOf(effect, target));
      draft.revive(target, effect.id, { value, actualValue: value, hpRecover: HpChange.healed });
    } else {
      this.tryBuff(target, effect);
    }
  }

  private tryBuff(target: Fighter, effect: Effect): void {
    const { actor, field, draft } = this;
    const buff = this.buffOf(effect, target);
    const { chance = 10_000 } = effect;
    const roll = field.random.below(10_000);
    const { control, resistControl } = AttributeType;
    // Only buffs that stop the target depend on control and resistance. With chance 6000, control
    // 500 and resistance 1500, rolls below 5000 add the buff, rolls from 5000 to 5999 are reported
    // as immune, and higher ones leave no trace.
    const gain = buff.rule.stops ? actor.attribute(control) - target.attribute(resistControl) : 0;
    if (roll < chance + gain) {
      target.addBuff(buff);
      draft.buff(BuffActionType.addBuff, target, buff);
    } else if (roll < chance) {
      draft.addSideEffect(target, { damageEffectInfo: [{ damageEffct: CmdDamageEffect.IMMUNE }] });
    }
  }

  private buffOf(effect: Effect, target: Fighter): ActiveBuff {
    const rule = findRow('skillBuffRef', effect.type, 'id')!;
    const { level } = this.skill;
    return {
      effect,
      rule,
      level,
      caster: this.actor,
      turns: effect.turns,
      amount: this.amount(target, effect),
    };
  }

  private amount(target: Fighter, { ratio = 0, ofLife }: Effect): number {
    // A ratio of 2500 with 1200 attack gives 300. With `ofLife`, the target's maximum HP is the
    // base instead.
    const base = ofLife ? target.maxHp : this.actor.attribute(AttributeType.atk);
    return Math.round((base * ratio) / 10_000);
  }
}

/** Applies damage and healing of a fighter's buffs before its turn. */
export function applyTurnBuffs(fighter: Fighter, draft: ActionDraft): void {
  for (const buff of fighter.buffs) {
    const { caster, amount, rule } = buff;
    // Checked for each buff, since damage from an earlier one may have ended the fight for this
    // fighter.
    if (!rule.eachTurn || !fighter.isFighting) continue;
    if (rule.eachTurn === 'heal') {
      const value = heal(caster, fighter, amount);
      // Healing without effect is left out of the report.
      if (!value) continue;
      const change = { value, actualValue: value, hpRecover: HpChange.healed };
      draft.buff(BuffActionType.triggerBuff, fighter, buff, change);
    } else {
      const { absorbed, lost } = fighter.takeDamage(amount);
      // Credits the buff's caster, although it is the bearer's turn.
      count(caster, fighter, lost);
      const value = amount - absorbed;
      const change = { value, actualValue: lost, hpRecover: value ? HpChange.hurt : 0 };
      draft.buff(BuffActionType.triggerBuff, fighter, buff, change);
    }
  }
}

/** Shortens a fighter's buffs after its turn and removes expired ones. */
export function countDownBuffs(fighter: Fighter, draft: ActionDraft): void {
  for (const buff of fighter.buffs) {
    // Buffs without a number of turns don't expire here.
    if (buff.turns === undefined) continue;
    buff.turns--;
    // A buff with 2 turns survives the first countdown and is removed at the second.
    if (buff.turns > 0) continue;
    fighter.removeBuff(buff);
    draft.buff(BuffActionType.removeBuff, fighter, buff);
  }
}

function heal(actor: Actor, target: Fighter, amount: number): number {
  const { treatment, beTreated } = AttributeType;
  // Both attributes are in ten-thousandths and add up: 1500 and -500 turn 1000 into 1100. The
  // statistics count only what `recover` returns.
  const gain = actor.attribute(treatment) + target.attribute(beTreated);
  const value = target.recover(Math.round(amount * (1 + gain / 10_000)));
  actor.statistics.recover += value;
  return value;
}

function count(actor: Actor, target: Fighter, lost: number): void {
  // Both sides get the same number, so damage dealt and damage taken match.
  actor.statistics.damage += lost;
  target.statistics.damageTaken += lost;
}
