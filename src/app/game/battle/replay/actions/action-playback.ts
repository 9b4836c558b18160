/*
 * Turns the actions of a battle report into animations on the field. `playAction` loads resources,
 * starts a new round if needed, and then hands an active skill to `SkillPlayback` or anything else
 * to `StatePlayback`. Parts that take time are begun and ended by name in the shared `pending`,
 * from which `isFinish` is read. `playAction` and `playActionHelpShow` therefore call
 * `pending.watch` before they begin any part. Reinforcements and revived fighters enter through
 * the `addHero` callback.
 */
import { DI } from '#app/controller/di';
import { CampType } from '#app/enum/fight';
import { ActionType } from '#app/generated/enums';
import type {
  CmdAttackAction,
  CmdBattleAction,
  CmdMonsterBattleInfo,
  CmdMonsterInfo,
  CmdReliveAction,
} from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import { findRow } from '#app/utils/attributes/fight-power-utils';
import { Log } from '#framework/log';
import { Component } from '#platform/ui/component';
import { entranceOf, helpShowTime, reliveTime, skillMoments } from '../../action-time';
import { testedSkill } from '../../gm/test-overrides';
import type { HelpShowAction } from '../action-queue';
import type { Battlefield } from '../battlefield';
import { type BattlePackages, resourcesOf } from '../effects/battle-packages';
import { commonEffects } from '../effects/common-effects';
import { StageLight } from '../effects/stage-light';
import type { BattleHeroECSEntity } from '../units/battle-hero-ecs-entity';
import { CompanionShows } from './companion-shows';
import { PendingParts } from './pending-parts';
import { SkillPlayback } from './skill-playback';
import { StatePlayback } from './state-playback';

/** Adds a fighter to the field, or revives a dead one. */
type AddHero = (fighter: CmdMonsterInfo | CmdMonsterBattleInfo, walksIn?: boolean) => void;

/**
 * Compared with the first entry of `skillType`, in the rows of skills and of skill effects alike.
 */
const passiveSkill = 1;

/** Plays the actions of a battle, one at a time. */
export class ActionPlayback {
  private readonly pending = new PendingParts();
  private readonly light: StageLight;
  private readonly shows: CompanionShows;
  private readonly states: StatePlayback;
  /**
   * Last round that was opened with a drum, 0 before the first one.
   */
  private round = 0;

  constructor(
    private readonly field: Battlefield,
    private readonly packages: BattlePackages,
    private readonly addHero: AddHero,
  ) {
    this.light = new StageLight(field);
    this.shows = new CompanionShows(field);
    // Revivals come back here because they need `pending` and `addHero`, which this class holds.
    this.states = new StatePlayback(field, packages, revival => this.revive(revival));
  }

  /** Whether the last action has been played to its end. */
  get isFinish(): boolean {
    return this.pending.isFinish;
  }

  /**
   * Starts an action and returns while its animations still run; `isFinish` tells when they are
   * over.
   */
  playAction(action: CmdBattleAction): void {
    const { attackAction, round } = action;
    this.pending.watch();
    this.packages.loadNextActionRes(round);
    this.field.hud?.refreshSkyBook(action);
    // Round 0 opens nothing, and further actions of the same round are passed over: rounds 0, 1,
    // 1, 2 give two drums.
    if (round && round !== this.round) this.beginRound(round);
    const skill = attackAction
      ? testedSkill(DI.Ref.RefMgrskillRef.getRef('id', attackAction.skill.skillRefId))
      : undefined;
    // An attack in round 0 is shown without an attack animation too, even if its skill is active.
    if (attackAction && skill && round && !isPassive(attackAction, skill)) {
      this.playSkill(action, attackAction, skill);
      return;
    }
    // Buffs, changes of HP and passive skills need no attack animation. Most passive skills show no numbers either.
    const isSilent = !!round && skill?.skillType[0] === passiveSkill && !skill.showZi;
    // Numbers are forced in round 0, without a skill, and for passive skills with `showZi`. A
    // skill that is passive only through its effect row also keeps them, since `isSilent` looks at
    // the skill's own type.
    this.states.playBuff(action, { withTargets: true, forcesNumbers: !isSilent });
  }

  /** Each round starts with a drum. */
  private beginRound(round: number): void {
    this.round = round;
    const { effects, com } = this.field;
    effects.playEffectUIAni(commonEffects.newRound, com.tm('posM_D', Component));
    effects.playSound('sound_fight_round');
  }

  private playSkill(action: CmdBattleAction, attack: CmdAttackAction, skill: RefRow<'skillRef'>): void {
    const { field, pending, light, states } = this;
    const isLeft = attack.actionMonster.camp === CampType.Left;
    const beauties = field.side(isLeft).maidInfo;
    // Settled before anything plays, because both the entrance of a beauty and the moments of the
    // skill depend on it.
    const entrance = entranceOf(action.type, skill.id, beauties, findRow);
    if (action.type === ActionType.maid) {
      pending.begin('wife');
      const onEnd = (): void => pending.end('wife');
      this.shows.playWifeShow({ skillId: skill.id, beauties, isLeft, entrance, onEnd });
    } else if (action.type === ActionType.skyBook) {
      // Must come before the call below: without a ploy, `playSkyBookAni` calls its callback at
      // once, and the part would be ended before it began.
      pending.begin('sky');
      this.shows.playSkyBookAni(action, () => pending.end('sky'));
    }
    // Beauties and sky books have no acting fighter. The same holds for a monster that is no
    // longer on the field; its skill is still played, with `actor` undefined, and `posM` is raised
    // instead.
    const actor = action.type === ActionType.monster ? this.bringForward(attack) : undefined;
    if (!actor) field.formation.upOrderForCom(field.com.tm('posM', Component));
    const moments = skillMoments(skill, action.type, entrance);
    new SkillPlayback(
      { action, attack, skill, actor, isLeft, moments },
      { field, pending, light, states },
    ).run();
  }

  /** Moves the acting fighter and its side in front of the others. */
  private bringForward({ actionMonster, skill }: CmdAttackAction): BattleHeroECSEntity | undefined {
    const actor = this.field.unit(actionMonster.id);
    if (!actor) {
      Log.instance.warn('行动单位为空或者已死亡', skill);
      return undefined;
    }
    // The camp is reordered only once the actor is found, so a missing one leaves the order to
    // `playSkill`.
    this.field.formation.changeOrderByCamp(actionMonster.camp);
    actor.hideHp();
    actor.hpLock = true;
    return actor;
  }

  /** Lets reinforcements march in. */
  playActionHelpShow({ heros }: HelpShowAction): void {
    this.pending.watch();
    this.pending.begin('helpShow');
    for (const hero of heros) this.addHero(hero, true);
    // The wait is the same for any number of reinforcements, as they all start together.
    this.field.after(helpShowTime, () => this.pending.end('helpShow'));
  }

  private revive({ monster, effectId }: CmdReliveAction): void {
    const unit = this.field.unit(monster.id);
    // Leaves before the part begins, since no timer would end it.
    if (!unit) return;
    this.pending.begin('relive');
    for (const url of resourcesOf(effectId)) unit.playEffect(url);
    // The effects play on the old unit first; `addHero` brings the fighter back only after
    // `reliveTime`. The part ends last, so the action can't finish before the fighter stands
    // again.
    this.field.after(reliveTime, () => {
      this.addHero(monster);
      this.pending.end('relive');
    });
  }

  /** Ends the running animations at once. */
  stop(): void {
    // Ends only what is seen of entrances and light. The parts in `pending` are not touched here.
    this.shows.hideMovice();
    this.light.lift();
  }

  destroy(): void {
    this.pending.destroy();
    this.shows.hideMovice();
  }
}

/**
 * Either row is enough to make an attack passive. If the effect has no row, the skill's own type
 * decides alone.
 */
function isPassive({ skill: { skillEffectRefId } }: CmdAttackAction, skill: RefRow<'skillRef'>): boolean {
  const effect = DI.Ref.RefMgrskillEffectRef.getRef('id', skillEffectRefId);
  return skill.skillType[0] === passiveSkill || effect?.skillType[0] === passiveSkill;
}
