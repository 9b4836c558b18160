import { SITE_TYPE, SKILL_FIRE_TYPE } from '#app/enum/fight';
import { ActionType } from '#app/generated/enums';
import type { CmdBattleAction, CmdMaidInfo } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import type { FindRow } from '#app/utils/attributes/fight-power-property';
import { BattleHeroAction } from './battle-hero-action';

/** When the phases of a skill happen: milliseconds from the start of its action, at normal speed. */
export interface SkillMoments {
  /** The fighter has reached the target and starts the attack. */
  cast: number;
  /** The skill's own effects appear. */
  effects: number;
  /** Targets show the hit effects. */
  hit: number;
  /** Targets lose or gain HP. */
  hurt: number;
  /** The fighter starts to return to its position. */
  end: number;
}

/** Animation before the attack of a unit that isn't on the field: a beauty or a sky book. In milliseconds. */
export interface Entrance {
  lasts: number;
  effectsAfterCast: number;
}

const beautyEntrance: Entrance = { lasts: 1800, effectsAfterCast: 1400 };
/** For the joint skill of two or three beauties. */
export const beautiesEntrance: Entrance = { lasts: 3400, effectsAfterCast: 3000 };
export const skyBookEntrance: Entrance = { lasts: 1600, effectsAfterCast: 0 };
const noEntrance: Entrance = { lasts: 0, effectsAfterCast: 0 };

/** Milliseconds that armies take to march in before the first action. */
export const marchTime = 800;
/** Milliseconds that reinforcements take to appear, before the first action of their round. */
export const helpShowTime = 800;
export const reliveTime = 1000;
/** Milliseconds between two actions: the replay needs one frame to notice the end and one to start the next. */
const actionGap = 20;

/** Phases of a skill when an action of this type uses it. */
export function skillMoments(
  skill: RefRow<'skillRef'>,
  type: ActionType,
  entrance = noEntrance,
): SkillMoments {
  const {
    site = SITE_TYPE.NONE,
    castDelay = 0,
    castTime = 0,
    hitTime = 0,
    hitDelay = 0,
    playTime = 1,
  } = skill;
  const isFighter = type === ActionType.monster;
  const cast = castDelay + (isFighter && site !== SITE_TYPE.NONE ? BattleHeroAction.moveToPos : 0);
  return {
    cast,
    effects: cast + (isFighter ? Math.max(castTime, 1) : entrance.effectsAfterCast),
    hit: cast + hitTime,
    hurt: cast + hitTime + hitDelay,
    end: cast + playTime,
  };
}

/**
 * Milliseconds that the replay of an action takes. Servers calculate the end of a battle with it, so it must match the
 * replay.
 *
 * @param beauties - beauties on the acting side
 */
export function actionTime(
  action: CmdBattleAction,
  beauties: readonly CmdMaidInfo[],
  findRow: FindRow,
): number {
  const revival = action.reliveAction.length ? reliveTime : 0;
  return attackTime(action, beauties, findRow) + revival + actionGap;
}

function attackTime(
  { type, round, attackAction }: CmdBattleAction,
  beauties: readonly CmdMaidInfo[],
  findRow: FindRow,
): number {
  const skill = attackAction && findRow('skillRef', attackAction.skill.skillRefId, 'id');
  // Actions before the first round and passive skills take no time.
  if (!skill || !round || skill.skillType[0] === 1) return 0;
  const entrance = entranceOf(type, attackAction.skill.skillRefId, beauties, findRow);
  const { end } = skillMoments(skill, type, entrance);

  const targets = new Map(
    attackAction.affectedMonster
      .filter(({ skillEffectRefId }) => Math.floor(skillEffectRefId / 100) === skill.id)
      .map(({ id, curHp }) => [id, curHp]),
  );
  const dying = (curHp: number): number => (curHp > 0 ? 0 : BattleHeroAction.die);
  const targetHp = [...targets.entries()].sort(([a], [b]) => a - b).map(([, curHp]) => curHp);
  if (type === ActionType.monster && skill.type === SKILL_FIRE_TYPE.MANY_NEAR) {
    return Math.max(...targetHp.map((curHp, place) => end * (place + 1) + dying(curHp)));
  }
  return Math.max(entrance.lasts, end + Math.max(0, ...targetHp.map(dying)));
}

/** Entrance animation of an action. Fighters on the field have none. */
export function entranceOf(
  type: ActionType,
  skillId: number,
  beauties: readonly CmdMaidInfo[],
  findRow: FindRow,
): Entrance {
  if (type === ActionType.skyBook) return skyBookEntrance;
  if (type !== ActionType.maid) return noEntrance;
  const row =
    findRow('maidSkillRef', skillId, 'skillRefId') ?? findRow('maidSkillRef', skillId, 'assistSkillRefId');
  const beauty = beauties.find(({ refId }) => refId === row?.refId);
  return beauty?.site === 0 && beauties.length > 1 ? beautiesEntrance : beautyEntrance;
}
