import { SKILL_FIRE_TYPE } from '#app/enum/fight';
import { ActionType, CmdDamageEffect } from '#app/generated/enums';
import type { CmdMonsterBattleInfo } from '#app/generated/messages';
import { Component } from '#platform/ui/component';
import { BattleUtil } from '../../battle-util';
import type { Battlefield } from '../battlefield';
import { beastAttackUrl, effectUrl, liesBehind } from '../effects/battle-packages';
import type { SkillUse } from './skill-use';

interface Shift {
  x: number;
  y: number;
}

/** What comes from behind an army is larger than life. */
const largeScale = 2;
/** Bullets are aimed at a body, not at its feet. */
const chest: Shift = { x: 0, y: -60 };
const noShift: Shift = { x: 0, y: 0 };
/** The first of `args` of an area skill: the part of the field that it covers; otherwise that of the enemies. */
const ownSide = 0;
const wholeField = 2;
const evadingStep = 44;

/** Shows what flies, burns and flashes when a skill is used. */
export class SkillEffects {
  constructor(
    private readonly use: SkillUse,
    private readonly field: Battlefield,
  ) {}

  /** What is seen as soon as a fighter begins his blow. */
  begin(): void {
    for (const effect of this.use.skill.startEff ?? []) this.playAtOrigin(effectUrl(effect));
  }

  /** The skill itself, in the way in which it reaches those whom it strikes. */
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
    // Common blows by hand look like the weapon.
    const blow = skill.castEffect || !actor ? [] : [actor.blowEffect()];
    const effects = [...(skill.castEffect ?? []).map(effectUrl), ...blow];
    if (this.fireType !== SKILL_FIRE_TYPE.MAGIC) return effects;
    // A beast without an effect of its own leaps over the field itself.
    const { magicCube } = this.field.side(this.use.isLeft);
    if (effects.length || !magicCube) return effects.slice(0, 1);
    return [beastAttackUrl(magicCube)];
  }

  /** Plays an effect on the fighter, or over the whole field. */
  private playAtOrigin(url: string, shift = noShift): void {
    const { actor, isLeft } = this.use;
    const { effects, com } = this.field;
    if (actor) {
      const { effectCom, groundCom } = actor.view;
      effects.playEffectUIAni(
        url,
        liesBehind(url) ? groundCom : effectCom,
        liesBehind(url) ? noShift : shift,
      );
      return;
    }
    const mirror = isLeft ? 1 : -1;
    const place = { x: shift.x * mirror, y: shift.y, scaleX: largeScale * mirror, scaleY: largeScale };
    effects.playEffectUIAni(url, com.tm(liesBehind(url) ? 'posM_D' : 'posM', Component), place);
  }

  /** Plays the skill over one of the two sides. */
  private cover(): void {
    const { skill, isLeft } = this.use;
    const { castShift = noShift, startSound, args = [], order } = skill;
    const [part, mirrors] = args;
    const onLeft = part === ownSide ? isLeft : !isLeft;
    const side = part === wholeField ? 'posM' : onLeft ? 'posLM' : 'posRM';
    // Some lie under the feet of the fighters.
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

  /** Lets the skill be seen on those whom it meets. Who evades it steps back. */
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
