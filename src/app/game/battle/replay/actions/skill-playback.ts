/*
 * Turns one recorded attack into a chain of scheduled calls: `run` starts the first pass, and a
 * pass goes from the approach through the cast and the hits to `goOn`. That method starts the next
 * pass or sends the fighters back, and `end` closes the action once the killed targets have
 * fallen. `targets` drive the passes, while `others` are shown at a time of their own. Delays go
 * through `Battlefield.after`, and `PendingParts` holds the 'action' part from `run` until `end`
 * or the timeout.
 */
import { CampType, SITE_TYPE, SKILL_FIRE_TYPE } from '#app/enum/fight';
import { ActionType } from '#app/generated/enums';
import type { CmdMonsterBattleInfo } from '#app/generated/messages';
import { BattleMonsterSource } from '../../battle-enum';
import { BattleHeroAction } from '../../battle-hero-action';
import { BattleUtil } from '../../battle-util';
import type { Battlefield } from '../battlefield';
import { commonEffects } from '../effects/common-effects';
import type { StageLight } from '../effects/stage-light';
import type { BattleHeroECSEntity } from '../units/battle-hero-ecs-entity';
import { Impact } from './impact';
import type { PendingParts } from './pending-parts';
import { SkillEffects } from './skill-effects';
import { hitsOf } from './skill-hits';
import { isActive, type SkillUse } from './skill-use';
import type { StatePlayback } from './state-playback';

interface SkillStage {
  field: Battlefield;
  light: StageLight;
  states: StatePlayback;
  pending: PendingParts;
}

/** Name of an active skill that uses the animation of a basic attack. */
const plainSkill = '君主野望';
/** `type` of `attackTimes` for skills that hit the same targets several times. */
const many = 1;

/** Plays one use of a skill: the run to the target, the attack, the hits and the way back. */
export class SkillPlayback {
  private readonly effects: SkillEffects;
  private readonly impact: Impact;
  private readonly targets: CmdMonsterBattleInfo[];
  private readonly others: CmdMonsterBattleInfo[];

  constructor(
    private readonly use: SkillUse,
    private readonly stage: SkillStage,
  ) {
    this.effects = new SkillEffects(use, stage.field);
    this.impact = new Impact(use, stage.field, stage.light);
    const { targets, others } = hitsOf(use.attack);
    this.targets = targets;
    this.others = others;
  }

  run(): void {
    const { action, skill } = this.use;
    const { field, states, pending } = this.stage;
    const { hitTime = 0, hitDelay = 0 } = skill;
    pending.begin('action');
    // Counts from the start of the run, not from the cast, and happens once however many passes
    // follow.
    field.after(hitTime + hitDelay, () => this.showOthers());
    states.playBuff(action, { phase: 'before' });
    if (this.use.actor) field.hud?.highlightActor(this.use.actor.record.id);
    if (isActive(this.use)) this.announce();
    this.startAttack(0);
  }

  /** Whether the fighter attacks the targets one after another. */
  private get attacksOneByOne(): boolean {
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
    actor?.playEffect(commonEffects.gathering);
  }

  // ---- Attack

  /** @param pass - index of the target, for skills that attack the targets one after another */
  private startAttack(pass: number): void {
    const { field, pending } = this.stage;
    // A slice instead of an index gives an empty list when the skill has no targets, so the later
    // loops simply do nothing.
    const struck = this.attacksOneByOne ? this.targets.slice(pass, pass + 1) : this.targets;
    // Each pass gets the full timeout, because a long row of targets could outlast a single one.
    pending.watch();
    this.approach(struck[0]);
    field.after(this.use.moments.cast, () => this.cast(struck, pass));
  }

  private approach(target: CmdMonsterBattleInfo | undefined): void {
    const { actor, skill, action } = this.use;
    const { field } = this.stage;
    // Without a `site` the fighter attacks from where it stands, and `goOn` plays no way back.
    if (!actor || !skill.site) return;
    actor.kickUpDust();
    actor.playEffect(commonEffects.rush);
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

  /**
   * The moments count from the start of the pass, but this runs at `moments.cast`, so that time is
   * subtracted: with a cast at 300 and a hit at 500, the hit comes 200 ms from now.
   */
  private cast(struck: readonly CmdMonsterBattleInfo[], pass: number): void {
    const { actor, skill, moments } = this.use;
    const after = (time: number, call: () => void): void => this.stage.field.after(time, call);
    actor?.playAttack(isActive(this.use) && skill.name !== plainSkill);
    this.effects.begin();
    this.effects.fire(struck);
    after(moments.hit - moments.cast, () => this.showHits(struck));
    if (skill.attackTimes?.type === many) {
      // These times already count from the cast, so nothing is subtracted.
      for (const [blow, { time }] of skill.attackTimes.pramas.entries()) {
        after(time, () => this.applyPartialHit(struck, blow));
      }
    } else {
      after(moments.hurt - moments.cast, () => this.hurt(struck));
    }
    after(moments.end - moments.cast, () => this.goOn(pass));
  }

  // ---- Hits

  /**
   * Plays the hit effects on all fighters that the skill affects. If it affects enemies, its buffs on allies show none.
   */
  private showHits(struck: readonly CmdMonsterBattleInfo[]): void {
    // The action can also list targets whose turn hasn't come, so in a one-by-one attack only the
    // current one reacts.
    const met = this.attacksOneByOne ? struck : [...BattleUtil.getAfterMonster(this.use.action).values()];
    const enemies = met.filter(({ id }) => this.stage.field.unit(id)?.isLeft === !this.use.isLeft);
    this.effects.playHitEff(enemies.length ? enemies : met);
  }

  private hurt(struck: readonly CmdMonsterBattleInfo[]): void {
    this.impact.land(struck);
    for (const info of struck) {
      this.count(info);
      // `true` forces the numbers, which `heroPlayByCmd` leaves out for `Attack_Affected` by
      // default.
      this.stage.states.heroPlayByCmd({ type: BattleMonsterSource.Attack_Affected, info }, true);
    }
  }

  /** One hit of a skill with several. Each takes its share of the HP, and targets can die only at the last one. */
  private applyPartialHit(struck: readonly CmdMonsterBattleInfo[], blow: number): void {
    const blows = this.use.skill.attackTimes!.pramas;
    const isLast = blow === blows.length - 1;
    // Shares of 0.3, 0.3 and 0.4 leave 0.7 after the first hit, so a target that loses 1000 HP and
    // ends at 100 shows 800. After the last hit the sum is 0, which gives the final HP.
    const stillToCome = blows.slice(blow + 1).reduce((sum, { percent }) => sum + percent, 0);
    this.impact.land(struck, isLast);
    // `showHits` plays the effects of the first hit.
    if (blow) this.effects.playHitEff(struck);
    for (const info of struck) {
      // `actualValue` covers the whole skill, so counting it at each hit would multiply the
      // statistics.
      if (isLast) this.count(info);
      this.stage.states.showPart(info, { percent: blows[blow].percent, stillToCome, isLast });
    }
  }

  private count({ actualValue, hpRecover }: CmdMonsterBattleInfo): void {
    const { actor, attack, action } = this.use;
    const { camp } = attack.actionMonster;
    this.stage.field.hud?.updateCount(actor?.record.id ?? 0, camp, action.type, actualValue, hpRecover);
  }

  // ---- End

  private goOn(pass: number): void {
    // The fighter goes straight to the next target without returning first. A skill without
    // targets ends after its single pass.
    if (this.attacksOneByOne && pass + 1 < this.targets.length) {
      this.startAttack(pass + 1);
      return;
    }
    if (this.use.skill.site) this.use.actor?.resetPos();
    for (const friend of this.friends) if (friend.isAway && !friend.isDie()) friend.resetPos();
    // Lifts the darkness before dying fighters fall, so that the field doesn't look empty.
    if (this.use.actor) this.use.actor.hpLock = false;
    this.stage.light.lift();
    this.stage.field.after(this.dyingTime, () => this.end());
  }

  /** Milliseconds until the last killed target has fallen. Targets that were killed earlier need less time. */
  private get dyingTime(): number {
    const { moments } = this.use;
    // Time since the target at this place was attacked, in whole passes. With three targets and
    // passes of 1000 ms, the first is 2000 ms ahead of the last.
    const since = (place: number): number =>
      this.attacksOneByOne ? (this.targets.length - 1 - place) * moments.end : 0;
    const times = this.targets.map(({ id, curHp }, place) =>
      curHp <= 0 && this.stage.field.unit(id) ? BattleHeroAction.die - since(place) : 0,
    );
    // The 0 covers an empty list, for which `Math.max` would give -Infinity, and targets whose
    // fall is long over, which give negative times.
    return Math.max(0, ...times);
  }

  /**
   * `pending.end` comes last, because it can make the action count as finished, and the states
   * after the attack still belong to it. Those of targets appear without numbers, which the hits
   * have already shown.
   */
  private end(): void {
    const { field, states, pending } = this.stage;
    field.formation.changeOrderForAll();
    states.playBuff(this.use.action, { phase: 'after', withTargets: true });
    pending.end('action');
  }
}
