/*
 * Unlocks saints, raises their level by prayer and their caste by sublimation, undoes either for a
 * refund, and exchanges one power for another. A saint's record holds only its level, experience
 * and caste. What was spent is not stored but worked out again from the record and the cost
 * tables, so a change to how levels or castes are paid must also be made in the refund functions.
 * Each change to a saint refreshes the player's heroes.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { SaintResetType } from '#app/generated/enums';
import type { CmdSaintInfoVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import { mergeGoods } from '#app/utils/merge-goods';
import { prayersWithin } from '#features/saintLevel/saint-effects';
import { isFunctionOpen } from '#sandbox/core/open-functions';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { getRow, rows, settingsOf } from '#sandbox/core/tables';
import { refreshHeroes } from '#sandbox/hero/handlers-growth';

const setting = settingsOf('saintConfigRef');

/**
 * Used for new saints and for resets. Both copy its fields, so later changes to a saint don't
 * alter it.
 */
const initialLevel = { level: 1, currExp: 0 };

export default handlers({
  CmdSaintOpenReqMsg(player, { refId }) {
    if (!isFunctionOpen(player, eCARD_FUNCTION_TYPE.SaintSystem)) refuse('祭神尚未开启');
    const { openNeed } = getRow('saintRef', refId);
    const { CmdSaintInfoVO } = player.records;
    if (CmdSaintInfoVO.find(refId)) refuse('该神明已解锁');
    player.pay(openNeed);
    CmdSaintInfoVO.put({ refId, ...initialLevel, caste: 0 });
    refreshHeroes(player);
  },

  CmdSaintLevelUpReqMsg(player, { refId }) {
    const saint = player.records.CmdSaintInfoVO.get(refId);
    const { cost, needExp, rewardExp } = levelRow(refId, saint.level) ?? refuse('配置不存在');
    // The row of the current level holds the cost of leaving it. Without a next row there is
    // nothing to reach, so nothing is paid.
    if (!levelRow(refId, saint.level + 1)) refuse('已达最高等级');
    player.pay(cost);
    saint.currExp += rewardExp;
    // Gains at most one level per request and keeps the surplus. With 90 experience, a reward of
    // 20 and a need of 100, the saint reaches the next level with 10.
    if (saint.currExp >= needExp) {
      saint.currExp -= needExp;
      saint.level++;
    }
    refreshHeroes(player);
  },

  CmdSaintCasteUpReqMsg(player, { refId }) {
    const saint = player.records.CmdSaintInfoVO.get(refId);
    const { cost, levelLimit } = rankRow(refId, saint.caste) ?? refuse('配置不存在');
    if (!rankRow(refId, saint.caste + 1)) refuse('已达最高等级');
    if (saint.level < levelLimit) refuse('祈福等级不足');
    player.pay(cost);
    saint.caste++;
    refreshHeroes(player);
  },

  CmdSaintResettingReqMsg(player, { refId, isResetting, resetType }) {
    const saint = player.records.CmdSaintInfoVO.get(refId);
    const isPrayer = resetType === SaintResetType.level;
    // Must be worked out before the saint is reset, because it depends on the current level,
    // experience and caste.
    const back = mergeGoods(isPrayer ? spentOnPrayer(saint) : spentOnSublimation(saint));
    // Without isResetting, the request only shows what would be returned.
    if (!isResetting) return { reward: { tlCmdGoods: back } };
    if (!back.length) refuse('无需重置');
    // Only resetting the prayers has a price. Resetting the caste is free.
    if (isPrayer) player.pay(setting('saintLevelResetting')[0]);
    Object.assign(saint, isPrayer ? initialLevel : { caste: 0 });
    refreshHeroes(player);
    return { reward: player.gain(back) };
  },

  CmdSaintItemChangeReqMsg(player, { targetRefId, number, consumeRefId }) {
    const powers = setting('saintChangeItemRefId');
    const arePowers = [targetRefId, consumeRefId].every(refId => powers.includes(refId));
    if (!arePowers || targetRefId === consumeRefId) refuse('不可同神力转换');
    // Keeps zero and negative amounts from reaching the payment and the reward.
    if (number < 1) refuse('数量不能为0');
    player.pay({ refId: consumeRefId, number: setting('saintScale') }, number);
    return { reward: player.gain({ refId: targetRefId, number }) };
  },
});

function spentOnPrayer(saint: CmdSaintInfoVO): Goods[] {
  const levels = rows('saintLevelRef').where('refId', saint.refId)?.rows ?? [];
  return levels.flatMap(row => {
    if (row.level > saint.level) return [];
    // Levels already passed count with their full need, the current one with the experience gained
    // so far. At level 3 with 20 experience, rows 1 and 2 count fully and row 3 counts with 20.
    const prayers = prayersWithin(row.level < saint.level ? { currExp: row.needExp } : saint, row);
    // Goods with an amount of 0 are dropped, so that an untouched saint yields an empty list and
    // the reset is refused.
    return row.cost.map(({ refId, number }) => ({ refId, number: number * prayers })).filter(hasAny);
  });
}

function spentOnSublimation({ refId, caste }: CmdSaintInfoVO): Goods[] {
  const steps = rows('saintCasteRef').where('refId', refId)?.rows ?? [];
  // A row's cost pays for the step from its caste to the next. At caste 2, the rows 0 and 1 are
  // returned, but not row 2.
  return steps.flatMap(row => (row.caste < caste ? row.cost : []));
}

const hasAny = ({ number }: Goods): boolean => number > 0;

function levelRow(refId: number, level: number): RefRow<'saintLevelRef'> | undefined {
  return rows('saintLevelRef').where('refId', refId)?.where('level', level)?.rows[0];
}

function rankRow(refId: number, caste: number): RefRow<'saintCasteRef'> | undefined {
  return rows('saintCasteRef').where('refId', refId)?.where('caste', caste)?.rows[0];
}
