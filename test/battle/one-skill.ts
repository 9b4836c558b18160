import { enumBattleType } from '#app/enum/battle-type';
import type { CmdBattleReportVO } from '#app/generated/messages';
import { heroes } from '../../ref/hero';
import { armyOf } from '../../sandbox/battle/armies';
import { fight } from '../../sandbox/battle/battle';
import { findRow } from '../../sandbox/tables';

/** A battle of which only the uses of one hero's active skill are left; `plain` leaves his common blows instead. */
export function reportOf(
  hero: number,
  { isLeft = true, seed = 1, plain = false, count = 1, kill = false } = {},
): CmdBattleReportVO {
  const others = heroes.map(({ refId }) => refId).filter(id => id !== hero);
  const team = [hero, 800202, 800104, 800203, 800305, 800201]
    .filter((id, i, a) => a.indexOf(id) === i)
    .slice(0, 5);
  const foes = others.filter(id => !team.includes(id) && id > 800400).slice(0, 5);
  const mine = armyOf(team, { playerId: 1, name: '青衫客', level: 30, caste: 2 });
  const theirs = armyOf(
    [800502, 800401, 800404, 800603, 800403].map(id => (id === hero ? 800601 : id)),
    { playerId: 2, name: '拔山客', level: 30, caste: 2 },
  );
  void foes;
  const report = fight({
    left: isLeft ? mine : theirs,
    right: isLeft ? theirs : mine,
    seed,
    fightType: enumBattleType.test,
  });
  const ids = [...report.leftBattleInfo.monsterInfo, ...report.rightBattleInfo.monsterInfo]
    .filter(m => m.monsterRefId === hero)
    .map(m => m.id);
  const actions = report.tlCmdBattleCombat
    .flatMap(c => c.tlCmdBattleAction)
    .filter(({ attackAction, round }) => {
      const skill = attackAction && findRow('skillRef', attackAction.skill.skillRefId, 'id');
      if (!attackAction || !round || !skill || !ids.includes(attackAction.actionMonster.id)) return false;
      if (kill && !attackAction.affectedMonster.some(({ curHp }) => curHp <= 0)) return false;
      return plain ? skill.skillType[0] === 0 : skill.skillType[0] !== 0 && skill.skillType[0] !== 1;
    });
  if (!actions.length && seed < 60) return reportOf(hero, { isLeft, seed: seed + 1, plain, count, kill });
  report.tlCmdBattleCombat = [{ ...report.tlCmdBattleCombat[0], tlCmdBattleAction: actions.slice(0, count) }];
  return report;
}
