import { SKILL_FIRE_TYPE } from '#app/enum/fight';
import { ActionType, CmdDamageEffect } from '#app/generated/enums';
import type { CmdMonsterBattleInfo } from '#app/generated/messages';
import { Component } from '#platform/ui/component';
import { BattleUtil } from '../../battle-util';
import type { Battlefield } from '../battlefield';
import { beastAttackUrl, effectUrl, isBehindFighter } from '../effects/battle-packages';
import type { SkillUse } from './skill-use';

interface Shift {
  x: number;
  y: number;
}

/** Scale of the effects of beasts, beauties and sky books. */
const largeScale = 2;
/** Projectiles hit the chest, not the feet. */
const chest: Shift = { x: 0, y: -60 };
const noShift: Shift = { x: 0, y: 0 };
/** First value of an area skill's `args`: the side that the effect covers. Any other value means the enemy's side. */
const ownSide = 0;
const wholeField = 2;
const evadingStep = 44;

/** Plays the visual effects and sounds of a skill. */
export class SkillEffects {
  constructor(
    private readonly use: SkillUse,
    private readonly field: Battlefield,
  ) {}

  /** Plays the effects that start together with the attack. */
  begin(): void {
    for (const effect of this.use.skill.startEff ?? []) this.playAtOrigin(effectUrl(effect));
  }

  /** Plays the skill's main effect according to its type: projectiles, an area or a flash. */
  fire(struck: readonly CmdMonsterBattleInfo[]): void {
    const { moments, skill } = this.use;
    switch (this.fireType) {
      case SKILL_FIRE_TYPE.FLY:
        this.field.effects.playSound(skill.startSound);
        this.sendBullets(struck);
        break;
      case SKILL_FIRE_TYPE.AOE:
        this.field.after(moments.effects - moments.cast, () => this.cover());
        break;
      case SKILL_FIRE_TYPE.MAGIC:
      case SKILL_FIRE_TYPE.WIFE:
      case SKILL_FIRE_TYPE.SKY_BOOK:
      case SKILL_FIRE_TYPE.NORMAL:
      case SKILL_FIRE_TYPE.MANY_NEAR:
        this.field.after(moments.effects - moments.cast, () => this.flash());
    }
  }

  private get fireType(): SKILL_FIRE_TYPE | undefined {
    const { action, skill } = this.use;
    const fromBehind: { readonly [type in ActionType]?: SKILL_FIRE_TYPE } = {
      [ActionType.magicCube]: SKILL_FIRE_TYPE.MAGIC,
      [ActionType.maid]: SKILL_FIRE_TYPE.WIFE,
      [ActionType.skyBook]: SKILL_FIRE_TYPE.SKY_BOOK,
    };
    return fromBehind[action.type as ActionType] ?? skill.type;
  }

  private flash(): void {
    const { castShift, startSound } = this.use.skill;
    this.field.effects.playSound(startSound);
    for (const url of this.castEffects) this.playAtOrigin(url, castShift);
  }

  private get castEffects(): string[] {
    const { skill, actor } = this.use;
    // Basic attacks without an effect of their own show that of the weapon.
    const blow = skill.castEffect || !actor ? [] : [actor.weaponEffect()];
    const effects = [...(skill.castEffect ?? []).map(effectUrl), ...blow];
    if (this.fireType !== SKILL_FIRE_TYPE.MAGIC) return effects;
    // A divine beast without a skill effect shows its own attack animation.
    const { magicCube } = this.field.side(this.use.isLeft);
    if (effects.length || !magicCube) return effects.slice(0, 1);
    return [beastAttackUrl(magicCube)];
  }

  /** Plays an effect at the acting fighter, or in the middle of the field if there is none. */
  private playAtOrigin(url: string, shift = noShift): void {
    const { actor, isLeft } = this.use;
    const { effects, com } = this.field;
    if (actor) {
      const { effectCom, groundCom } = actor.view;
      effects.playEffectUIAni(
        url,
        isBehindFighter(url) ? groundCom : effectCom,
        isBehindFighter(url) ? noShift : shift,
      );
      return;
    }
    const mirror = isLeft ? 1 : -1;
    const place = { x: shift.x * mirror, y: shift.y, scaleX: largeScale * mirror, scaleY: largeScale };
    effects.playEffectUIAni(url, com.tm(isBehindFighter(url) ? 'posM_D' : 'posM', Component), place);
  }

  /** Plays an area effect over one side or the whole field. */
  private cover(): void {
    const { skill, isLeft } = this.use;
    const { castShift = noShift, startSound, args = [], order } = skill;
    const [part, mirrors] = args;
    const onLeft = part === ownSide ? isLeft : !isLeft;
    const side = part === wholeField ? 'posM' : onLeft ? 'posLM' : 'posRM';
    // Effects with `order` 1 lie below the fighters.
    const place = this.field.com.tm2(order === 1 ? `${side}_D` : side, Component);
    const scaleX = mirrors && !isLeft ? -1 : 1;
    this.field.effects.playSound(startSound);
    for (const url of this.castEffects) {
      this.field.effects.playEffectUIAni(url, place, { x: castShift.x * scaleX, y: castShift.y, scaleX });
    }
  }

  private sendBullets(struck: readonly CmdMonsterBattleInfo[]): void {
    const { bulletEffect = [], bulletShift = chest, flySound, args = [] } = this.use.skill;
    const [launch = 0, flightTime = 0] = args;
    this.field.after(launch, () => {
      this.field.effects.playSound(flySound);
      const time = BattleUtil.instance.getTimeByNormalAction(flightTime);
      for (const { id } of struck) {
        for (const effect of bulletEffect) this.sendBullet(effectUrl(effect), id, bulletShift, time);
      }
    });
  }

  private sendBullet(url: string, targetId: number, { x, y }: Shift, time: number): void {
    const { actor, isLeft } = this.use;
    const target = this.field.unit(targetId);
    if (!actor || !target) return;
    const air = this.field.com.tm('skillEffect', Component);
    const [start, end] = [actor.place, target.place];
    const ahead = isLeft ? start.size : -start.size;
    const from = air.globalToLocal(start.globalX + ahead * x, start.globalY + start.size * y);
    const to = air.globalToLocal(end.globalX + end.size * chest.x, end.globalY + end.size * chest.y);
    this.field.effects.playFlyEffectUIAni(url, air, { from, to, isLeft, time });
  }

  /** Plays the hit effects on all targets. Targets that evade step back instead. */
  playHitEff(met: readonly CmdMonsterBattleInfo[]): void {
    const { hitEffect = [], hitSound, hitchange } = this.use.skill;
    for (const { id, damageEffectInfo } of met) {
      const unit = this.field.unit(id);
      if (!unit || !hitEffect.length) continue;
      if (damageEffectInfo.some(({ damageEffct }) => damageEffct === CmdDamageEffect.MISS)) {
        unit.recoil(evadingStep, 0);
        continue;
      }
      this.field.effects.playSound(hitSound);
      for (const effect of hitEffect) unit.playEffect(effectUrl(effect), hitchange ? -1 : 1);
    }
  }
}
