import { SITE_TYPE, SKILL_FIRE_TYPE } from '#app/enum/fight';
import { ActionType } from '#app/generated/enums';
import type { CmdBattleAction, CmdMaidInfo } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import type { FindRow } from '#app/utils/attributes/fight-power-property';
import { BattleHeroAction } from './battle-hero-action';

/**
 * When the parts of a skill happen, in milliseconds from the beginning of its action. Everything here is at the usual
 * speed.
 */
export interface SkillMoments {
  /** The fighter has come near and strikes. */
  cast: number;
  /** The effects of the skill itself appear. */
  effects: number;
  /** When those whom it meets show that they are hit. */
  hit: number;
  /** When they lose or gain life. */
  hurt: number;
  /** The fighter goes back to his place. */
  end: number;
}

/** Those who do not stand on the field show themselves before they strike. */
export interface Entrance {
  lasts: number;
  effectsAfterCast: number;
}

const beautyEntrance: Entrance = { lasts: 1800, effectsAfterCast: 1400 };
/** Two or three beauties together. */
export const beautiesEntrance: Entrance = { lasts: 3400, effectsAfterCast: 3000 };
export const skyBookEntrance: Entrance = { lasts: 1600, effectsAfterCast: 0 };
const noEntrance: Entrance = { lasts: 0, effectsAfterCast: 0 };

/** Both armies march to their places before the first action. */
export const marchTime = 800;
/** Reinforcements come before the first action of their round. */
export const helpShowTime = 800;
export const reliveTime = 1000;
/** The replay sees in one frame that an action is over and begins the next one in the frame after it. */
const pause = 20;

/** When the parts of a skill happen, if an action of this type uses it. */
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
 * How long the replay shows an action. Servers tell the time by it, so that a battle is over when the player has
 * seen it.
 *
 * @param beauties - those of the side that acts
 */
export function actionTime(
  action: CmdBattleAction,
  beauties: readonly CmdMaidInfo[],
  findRow: FindRow,
): number {
  const revival = action.reliveAction.length ? reliveTime : 0;
  return attackTime(action, beauties, findRow) + revival + pause;
}

function attackTime(
  { type, round, attackAction }: CmdBattleAction,
  beauties: readonly CmdMaidInfo[],
  findRow: FindRow,
): number {
  const skill = attackAction && findRow('skillRef', attackAction.skill.skillRefId, 'id');
  // What happens before the first round, and what passive skills do, shows at once.
  if (!skill || !round || skill.skillType[0] === 1) return 0;
  const entrance = entranceOf(type, attackAction.skill.skillRefId, beauties, findRow);
  const { end } = skillMoments(skill, type, entrance);

  const targets = new Map(
    attackAction.affectedMonster
      .filter(({ skillEffectRefId }) => Math.floor(skillEffectRefId / 100) === skill.id)
      .map(({ id, curHp }) => [id, curHp]),
  );
  const dying = (curHp: number): number => (curHp > 0 ? 0 : BattleHeroAction.die);
  const lives = [...targets.entries()].sort(([a], [b]) => a - b).map(([, curHp]) => curHp);
  if (type === ActionType.monster && skill.type === SKILL_FIRE_TYPE.MANY_NEAR) {
    return Math.max(...lives.map((curHp, place) => end * (place + 1) + dying(curHp)));
  }
  return Math.max(entrance.lasts, end + Math.max(0, ...lives.map(dying)));
}

/** How those show themselves who act from behind an army. */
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
