import { CampType, HpChange, SITE_TYPE, SKILL_FIRE_TYPE } from '#app/enum/fight';
import { ActionType, CmdDamageEffect } from '#app/generated/enums';
import type { CmdMonsterBattleInfo } from '#app/generated/messages';
import { BattleMonsterSource } from '../../battle-enum';
import { BattleHeroAction } from '../../battle-hero-action';
import { BattleUtil } from '../../battle-util';
import type { Battlefield } from '../battlefield';
import type { StageLight } from '../effects/stage-light';
import type { BattleHeroECSEntity } from '../units/battle-hero-ecs-entity';
import type { PendingParts } from './pending-parts';
import { blowEffect, SkillEffects } from './skill-effects';
import { hitsOf } from './skill-hits';
import type { SkillUse } from './skill-use';
import type { StatePlayback } from './state-playback';

/** What skills are played with. */
export interface SkillStage {
  field: Battlefield;
  light: StageLight;
  states: StatePlayback;
  pending: PendingParts;
}

/** How heavily a blow lands: milliseconds that time stands still, how far it throws back, and what the field does. */
interface Weight {
  stop: number;
  recoil: number;
  shake: number;
  zoom: number;
  light: string;
}

const lightBlow: Weight = { stop: 50, recoil: 16, shake: 2, zoom: 1, light: '#A9A79E' };
const criticalBlow: Weight = { stop: 90, recoil: 34, shake: 7, zoom: 1.03, light: '#E0B48A' };
const partOfSkill: Weight = { stop: 40, recoil: 22, shake: 5, zoom: 1, light: '#C9C2A8' };
const greatSkill: Weight = { stop: 120, recoil: 46, shake: 12, zoom: 1.07, light: '#F2D6A0' };
const shakeTime = 0.36;
const flashTime = 50;

/** An active skill whose blow looks like a common one. */
const plainSkill = '君主野望';
/** The `type` of `attackTimes` when a skill strikes the same enemies several times. */
const many = 1;

/** Plays one use of a skill: the way to the enemy, the blow, what it does, and the way back. */
export class SkillPlayback {
  private readonly effects: SkillEffects;
  private readonly targets: CmdMonsterBattleInfo[];
  private readonly others: CmdMonsterBattleInfo[];

  constructor(
    private readonly use: SkillUse,
    private readonly stage: SkillStage,
  ) {
    this.effects = new SkillEffects(use, stage.field);
    const { targets, others } = hitsOf(use.attack);
    this.targets = targets;
    this.others = others;
  }

  run(): void {
    const { action, skill } = this.use;
    const { field, states, pending } = this.stage;
    const { hitTime = 0, hitDelay = 0 } = skill;
    pending.begin('action');
    field.after(hitTime + hitDelay, () => this.showOthers());
    states.playBuff(action, { phase: 'before' });
    if (this.isActive) this.announce();
    this.strike(0);
  }

  /** Whether it is more than a common attack. */
  private get isActive(): boolean {
    return this.use.skill.skillType[0] !== 0;
  }

  /** Whether the fighter goes from one enemy to the next. */
  private get comesOneByOne(): boolean {
    const { action, skill } = this.use;
    return action.type === ActionType.monster && skill.type === SKILL_FIRE_TYPE.MANY_NEAR;
  }

  private showOthers(): void {
    const type = BattleMonsterSource.Attack_Action;
    for (const info of this.others) this.stage.states.heroPlayByCmd({ type, info });
  }

  private announce(): void {
    const { skill, action, actor, isLeft } = this.use;
    const { field, light } = this.stage;
    const side = isLeft ? CampType.Left : CampType.Right;
    field.hud?.showSkillName(side, skill.name, actor?.record.monsterRefId);
    field.effects.playSound(skill.yellSound);
    light.dim(action);
  }

  // ---- The blow

  /** @param pass - counts those who are visited one by one */
  private strike(pass: number): void {
    const { field, pending } = this.stage;
    const struck = this.comesOneByOne ? this.targets.slice(pass, pass + 1) : this.targets;
    pending.watch();
    this.approach(struck[0]);
    field.after(this.use.moments.cast, () => this.cast(struck, pass));
  }

  private approach(target: CmdMonsterBattleInfo | undefined): void {
    const { actor, skill, action } = this.use;
    const { field } = this.stage;
    if (!actor || !skill.site) return;
    actor.kickUpDust();
    if (skill.site === SITE_TYPE.CENTER) {
      actor.playHeroMoveByPos(field.com.tm('posM').localToGlobal(), skill.range);
    } else if (target) {
      const unit = field.unit(target.id);
      if (unit) {
        actor.playHeroMoveByComPos(unit.place, skill.range);
        for (const friend of this.friends) friend.makeRoomFor(unit.place);
      }
    } else {
      actor.error('配置了行动到目标出手 但受击目标队列为空 后端或者策划检查技能配置', action);
    }
  }

  private get friends(): BattleHeroECSEntity[] {
    const { actor, isLeft } = this.use;
    return this.stage.field.units.filter(unit => actor && unit !== actor && unit.isLeft === isLeft);
  }

  private cast(struck: readonly CmdMonsterBattleInfo[], pass: number): void {
    const { actor, skill, moments } = this.use;
    const after = (time: number, call: () => void): void => this.stage.field.after(time, call);
    actor?.playAttack(this.isActive && skill.name !== plainSkill);
    this.effects.begin();
    this.effects.fire(struck);
    after(moments.hit - moments.cast, () => this.showHits(struck));
    if (skill.attackTimes?.type === many) {
      for (const [blow, { time }] of skill.attackTimes.pramas.entries()) {
        after(time, () => this.hurtPartly(struck, blow));
      }
    } else {
      after(moments.hurt - moments.cast, () => this.hurt(struck));
    }
    after(moments.end - moments.cast, () => this.goOn(pass));
  }

  // ---- What it does

  /** Those who only get a buff of the skill show that it has met them, too. */
  private showHits(struck: readonly CmdMonsterBattleInfo[]): void {
    const met = this.comesOneByOne ? struck : [...BattleUtil.getAfterMonster(this.use.action).values()];
    this.effects.playHitEff(met);
  }

  private hurt(struck: readonly CmdMonsterBattleInfo[]): void {
    this.land(struck);
    for (const info of struck) {
      this.count(info);
      this.stage.states.heroPlayByCmd({ type: BattleMonsterSource.Attack_Affected, info }, true);
    }
  }

  /** One of several blows, which takes its part of the life. Nobody dies before the last one. */
  private hurtPartly(struck: readonly CmdMonsterBattleInfo[], blow: number): void {
    const blows = this.use.skill.attackTimes!.pramas;
    const isLast = blow === blows.length - 1;
    const stillToCome = blows.slice(blow + 1).reduce((sum, { percent }) => sum + percent, 0);
    this.land(struck, isLast);
    if (blow) this.effects.playHitEff(struck);
    for (const info of struck) {
      if (isLast) this.count(info);
      this.stage.states.showPart(info, { percent: blows[blow].percent, stillToCome, isLast });
    }
  }

  /** Time stands still for a moment where a weapon meets somebody; then he flies back, and the field shakes. */
  private land(struck: readonly CmdMonsterBattleInfo[], isLast = true): void {
    const { actor } = this.use;
    const { field, light } = this.stage;
    const hurt = struck.filter(({ hpRecover }) => hpRecover === HpChange.hurt);
    if (!hurt.length) return;
    const { stop, recoil, shake, zoom, light: colour } = this.weightOf(hurt, isLast);
    actor?.holdBlow(stop);
    if (isLast) {
      // What flashes up with the blow is at its full size by then.
      field.after(flashTime, () => field.effects.setStill(true));
      field.after(flashTime + stop, () => field.effects.setStill(false));
    }
    for (const { id } of hurt) field.unit(id)?.recoil(recoil, stop);
    if (actor && !this.isActive) {
      for (const { id } of hurt.filter(isCritical)) field.unit(id)?.playEffect(blowEffect(actor, true), -1);
    }
    light.flash(colour, stop + 60);
    field.camera.shake(shake, shakeTime);
    const target = field.unit(hurt[0].id);
    if (zoom > 1 && target) {
      const { globalX, globalY } = target.place;
      const isAlone = hurt.length === 1;
      field.camera.approach(
        isAlone ? globalX : 360,
        isAlone ? globalY - 80 : 700,
        isAlone ? zoom : (zoom + 1) / 2,
        stop / 1000,
      );
    }
  }

  private weightOf(hurt: readonly CmdMonsterBattleInfo[], isLast: boolean): Weight {
    if (this.isActive) return isLast ? greatSkill : partOfSkill;
    return hurt.some(isCritical) ? criticalBlow : lightBlow;
  }

  private count({ actualValue, hpRecover }: CmdMonsterBattleInfo): void {
    const { actor, attack, action } = this.use;
    const { camp } = attack.actionMonster;
    this.stage.field.hud?.updateCount(actor?.record.id ?? 0, camp, action.type, actualValue, hpRecover);
  }

  // ---- The end

  private goOn(pass: number): void {
    if (this.comesOneByOne && pass + 1 < this.targets.length) {
      this.strike(pass + 1);
      return;
    }
    if (this.use.skill.site) this.use.actor?.resetPos();
    for (const friend of this.friends) if (friend.isAway && !friend.isDie()) friend.resetPos();
    this.stage.field.after(this.dyingTime, () => this.end());
  }

  /** How long somebody whom the skill has killed still needs to fall. Others may have been struck since. */
  private get dyingTime(): number {
    const { moments } = this.use;
    const since = (place: number): number =>
      this.comesOneByOne ? (this.targets.length - 1 - place) * moments.end : 0;
    const times = this.targets.map(({ id, curHp }, place) =>
      curHp <= 0 && this.stage.field.unit(id) ? BattleHeroAction.die - since(place) : 0,
    );
    return Math.max(0, ...times);
  }

  private end(): void {
    const { actor, action } = this.use;
    const { field, light, states, pending } = this.stage;
    if (actor) actor.hpLock = false;
    light.lift();
    field.formation.changeOrderForAll();
    states.playBuff(action, { phase: 'after', withTargets: true });
    pending.end('action');
  }
}

function isCritical({ damageEffectInfo }: CmdMonsterBattleInfo): boolean {
  return damageEffectInfo.some(({ damageEffct }) => damageEffct === CmdDamageEffect.CRIT);
}
