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

const beast = 1_100_000;
const beauty = 1_600_000;
const ploy = 2_200_000;
/** Battles are fought anew until one of them shows what is asked for. */
const maxBattles = 60;

/** What is to be seen of a battle. */
interface OneSkill {
  /** The id of a hero, a beast, a beauty or a ploy. */
  actor: number;
  /** Whether he fights on the right side. */
  isRight?: boolean;
  /** His common blows in place of his skill. */
  isPlain?: boolean;
  /** Only where somebody falls. */
  kills?: boolean;
  /** Two beauties act together. */
  isJoint?: boolean;
  /** How often. */
  count?: number;
}

/** A battle of which only the uses of one skill are left. */
export function reportOf(wanted: OneSkill): CmdBattleReportVO {
  const { actor, isRight, count = 1 } = wanted;
  const own = armyAround(wanted);
  const foes = [luBu, fuHao, xiShi, zhangLiang, jiangZiya].map(id => (id === actor ? mengTian : id));
  const others = armyOf(foes, { playerId: 2, name: '拔山客', level: 30, caste: 2 });
  const [left, right] = isRight ? [others, own] : [own, others];
  for (let seed = 1; seed <= maxBattles; seed++) {
    const report = fight({ left, right, seed, fightType: enumBattleType.test });
    const actions = usesOf(wanted, report);
    if (!actions.length) continue;
    const [combat] = report.tlCmdBattleCombat;
    return { ...report, tlCmdBattleCombat: [{ ...combat, tlCmdBattleAction: actions.slice(0, count) }] };
  }
  throw new Error(`${actor} never does that`);
}

function armyAround({ actor, isJoint }: OneSkill): Army {
  const team = new Set(
    [actor, zhaoYun, zhenMi, zhugeLiang, sunShangxiang, zhangFei].filter(id => id < beast),
  );
  const army = armyOf([...team].slice(0, 5), { playerId: 1, name: '青衫客', level: 30, caste: 2 });
  if (actor > ploy) return { ...army, ploys: [{ refId: actor, star: 0 }] };
  if (actor > beauty) {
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
      if (kills && affectedMonster.every(({ curHp }) => curHp > 0)) return false;
      if (!isPlain) return skills.includes(skill.skillRefId);
      return actionMonster.id === hero?.id && !findRow('skillRef', skill.skillRefId, 'id')?.skillType[0];
    });
}

/** The first levels of what somebody can do. */
function skillsOf(actor: number): number[] {
  if (actor > ploy) return [ploySkillId(actor)];
  if (actor > beauty) return [beautySkillId(actor), jointSkillId(actor)];
  return [actor > beast ? beastSkillId(actor) : activeId(actor)];
}
