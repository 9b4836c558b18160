/*
 * Unlocks and improves battle arrays. After a request the default array is given once the function
 * is open, and the two handlers raise an array's level or grade by one step against payment. Level
 * and grade hold each other back, since the next row of either can demand a minimum of the other.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { CmdTacticalVO } from '#app/generated/messages';
import { isFunctionOpen } from '#sandbox/core/open-functions';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { getRow, rows, settingOf } from '#sandbox/core/tables';
import { refreshHeroes } from '#sandbox/hero/handlers-growth';

/** Gives players the default array when arrays unlock, and uses it in all their teams. */
export function afterRequest(player: Player): void {
  const { CmdTacticalVO, CmdFormationVO } = player.records;
  const plain = settingOf('tacticsConfigRef', 'defaultRefId');
  // Whoever has the default array already is left alone, so later changes of his teams aren't
  // touched.
  if (CmdTacticalVO.find(plain) || !isFunctionOpen(player, eCARD_FUNCTION_TYPE.tactical)) return;
  CmdTacticalVO.put({ refId: plain, level: 1, grade: 1 });
  // Fills in only teams without an array; a chosen one stays.
  for (const team of CmdFormationVO.all()) team.tacticalRefId ||= plain;
}

export default handlers({
  CmdTacticalLevelUpReqMsg(player, { refId }) {
    const array = arrayOf(player, refId);
    const levels = rows('tacticalLevellRef').where('refId', refId);
    // Looks up the row one step ahead, which holds the cost and the required grade. Without such a
    // row the last level is reached.
    const next = levels?.where('level', array.level + 1)?.rows[0] ?? refuse('已达最高等级');
    if (array.grade < next.grade) refuse('请先进阶战阵');
    player.pay(next.consume);
    array.level++;
    refreshHeroes(player);
  },

  CmdTacticalGradeUpReqMsg(player, { refId }) {
    const array = arrayOf(player, refId);
    const grades = rows('tacticalGradeRef').where('refId', refId);
    const next = grades?.where('grade', array.grade + 1)?.rows[0] ?? refuse('已达最高阶');
    if (array.level < next.level) refuse('战阵等级不足');
    player.pay(next.consume);
    array.grade++;
  },
});

/** Arrays that the player hasn't levelled up yet begin at level 0. */
function arrayOf(player: Player, refId: number): CmdTacticalVO {
  if (!isFunctionOpen(player, eCARD_FUNCTION_TYPE.tactical)) refuse('战阵尚未开启');
  const { CmdTacticalVO } = player.records;
  // The record is created on first use, after `getRow` has looked up the id. From level 0 the
  // first upgrade pays for the row of level 1.
  return (
    CmdTacticalVO.find(refId) ??
    CmdTacticalVO.put({ refId: getRow('tacticalRef', refId).refId, level: 0, grade: 1 })
  );
}
