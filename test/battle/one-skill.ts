/*
 * Simulates battles with the seeds 1, 2, 3 and so on until one contains the wanted skill, then
 * cuts its report down to those uses. The actor's id alone tells whether it is a hero, beast,
 * beauty or ploy. That choice shapes both the army built around the actor and the skill ids
 * searched for in the report, so the two must divide the id ranges alike.
 */
import { enumBattleType } from '#app/enum/battle-type';
import { HeroId } from '#app/enum/hero-id';
import type { CmdBattleReportVO } from '#app/generated/messages';
import { beastSkillId, beautySkillId, jointSkillId, ploySkillId } from '#ref/shared/companion-skills';
import { activeId, skillIds } from '#ref/shared/hero-skills';
import { armyOf } from '#sandbox/battle/armies';
import type { Army } from '#sandbox/battle/army';
import { fight } from '#sandbox/battle/battle';
import { findRow } from '#sandbox/core/tables';

const {
  luBu,
  fuHao,
  xiShi,
  zhangLiang,
  jiangZiya,
  mengTian,
  zhaoYun,
  zhenMi,
  zhugeLiang,
  sunShangxiang,
  zhangFei,
} = HeroId;

/**
 * Lower bounds of the id ranges, themselves excluded. Ids below the first belong to heroes;
 * 1,600,001 is a beauty, as it lies above `beauty` but not above `ploy`.
 */
const beast = 1_100_000;
const beauty = 1_600_000;
const ploy = 2_200_000;
/** Maximum number of simulated battles until one shows the wanted skill. */
const maxBattles = 60;

/** The skill that a sample battle shows. */
interface OneSkill {
  /** Id of a hero, beast, beauty or ploy. */
  actor: number;
  /**
   * Puts the actor's army on the right side instead of the left.
   */
  isRight?: boolean;
  /** Shows the basic attack instead of the active skill. */
  isPlain?: boolean;
  /** Only uses that kill a fighter. */
  kills?: boolean;
  /** Two beauties act together. */
  isJoint?: boolean;
  /** Number of uses to show. Default: 1. */
  count?: number;
}

/** Returns a battle report reduced to the uses of one skill. */
export function reportOf(wanted: OneSkill): CmdBattleReportVO {
  const { actor, isRight, count = 1 } = wanted;
  const own = armyAround(wanted);
  // Replaces the actor among the foes, so the same hero never stands on both sides and the search
  // by `monsterRefId` in `usesOf` finds the right fighter. For `luBu` the foes start with
  // `mengTian`.
  const foes = [luBu, fuHao, xiShi, zhangLiang, jiangZiya].map(id => (id === actor ? mengTian : id));
  const others = armyOf(foes, { playerId: 2, name: '拔山客', level: 30, caste: 2 });
  const [left, right] = isRight ? [others, own] : [own, others];
  for (let seed = 1; seed <= maxBattles; seed++) {
    const report = fight({ left, right, seed, fightType: enumBattleType.test });
    const actions = usesOf(wanted, report);
    if (!actions.length) continue;
    const [combat] = report.tlCmdBattleCombat;
    // Gathers the uses from all combats into the first one and drops the other combats. The list
    // is shorter than `count` if the battle has fewer uses.
    return { ...report, tlCmdBattleCombat: [{ ...combat, tlCmdBattleAction: actions.slice(0, count) }] };
  }
  throw new Error(`${actor} never does that`);
}

function armyAround({ actor, isJoint }: OneSkill): Army {
  // The set drops the second mention of an actor who is already in the standard team. `luBu` makes
  // six, of whom the last is cut off below; `zhaoYun` leaves five. Ids of beasts, beauties and
  // ploys are filtered out, since they can't fight as heroes.
  const team = new Set(
    [actor, zhaoYun, zhenMi, zhugeLiang, sunShangxiang, zhangFei].filter(id => id < beast),
  );
  const army = armyOf([...team].slice(0, 5), { playerId: 1, name: '青衫客', level: 30, caste: 2 });
  // The ranges are tested from the highest down, because a ploy's id would also pass the tests for
  // beauties and beasts.
  if (actor > ploy) return { ...army, ploys: [{ refId: actor, star: 0 }] };
  if (actor > beauty) {
    // The partner is the first beauty, or the second if the actor is the first: 1,600,001 gets
    // 1,600,002, and 1,600,003 gets 1,600,001.
    const all = isJoint ? [actor, actor === beauty + 1 ? beauty + 2 : beauty + 1] : [actor];
    return { ...army, beauties: all.map(refId => ({ refId, skillLevel: 1 })) };
  }
  return actor > beast ? { ...army, beast: { refId: actor, skillLevel: 1 } } : army;
}

function usesOf({ actor, isPlain, kills }: OneSkill, report: CmdBattleReportVO) {
  const { leftBattleInfo, rightBattleInfo, tlCmdBattleCombat } = report;
  const fighters = [...leftBattleInfo.monsterInfo, ...rightBattleInfo.monsterInfo];
  const hero = fighters.find(({ monsterRefId }) => monsterRefId === actor);
  const skills = skillsOf(actor).flatMap(skillIds);
  return tlCmdBattleCombat
    .flatMap(({ tlCmdBattleAction }) => tlCmdBattleAction)
    .filter(({ attackAction, round }) => {
      if (!attackAction || !round) return false;
      const { skill, actionMonster, affectedMonster } = attackAction;
      // Drops uses that leave everyone affected alive, and also those that affect nobody, since
      // `every` is true for an empty list.
      if (kills && affectedMonster.every(({ curHp }) => curHp > 0)) return false;
      if (!isPlain) return skills.includes(skill.skillRefId);
      // A basic attack is recognised by a first skill type that is zero or missing. It has to be
      // matched by fighter, as `skills` holds only the other skills' ids.
      return actionMonster.id === hero?.id && !findRow('skillRef', skill.skillRefId, 'id')?.skillType[0];
    });
}

/** Ids of the first levels of an actor's skills. */
function skillsOf(actor: number): number[] {
  if (actor > ploy) return [ploySkillId(actor)];
  if (actor > beauty) return [beautySkillId(actor), jointSkillId(actor)];
  return [actor > beast ? beastSkillId(actor) : activeId(actor)];
}
