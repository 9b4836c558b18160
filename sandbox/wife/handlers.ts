/*
 * Trains beauties, resets them and brings new ones to the player. Each upgrade looks up the row of
 * the next step, takes its cost and raises one value of the beauty's record. Beauties arrive as
 * goods or, after a request, by fulfilled conditions; both ways end in `join`. Changes to level,
 * grade or star, and every arrival, are followed by `refreshHeroes`, so a new handler of that sort
 * has to call it too.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { BAG_ITEM_TYPE } from '#app/enum/goods';
import type { CmdMaidVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import { refundOf, resetLevel } from '#features/wife/refund';
import { isFunctionOpen } from '#sandbox/core/open-functions';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { findRow, rows, settingsOf } from '#sandbox/core/tables';
import type { GoodsKinds } from '#sandbox/economy/goods';
import { refreshHeroes } from '#sandbox/hero/handlers-growth';
import { leaveTeams } from './handlers-teams';

type Beauty = CmdMaidVO;

/**
 * The state of a new beauty and of one just reset. `isTrained` compares against the same values,
 * so change both together: skills begin at 1, everything else at 0.
 */
const untrained = { level: 0, exp: 0, grade: 0, star: 0, skillLevel: 1 };

const setting = settingsOf('maidConfigRef');

export default handlers({
  CmdMaidLevelExpUpReqMsg(player, { refId }) {
    const beauty = player.records.CmdMaidVO.get(refId);
    const next = findRow('maidLevelRef', beauty.level + 1, 'level') ?? refuse('已达到最大等级');
    player.pay(next.cost);
    beauty.exp += next.rewardExp;
    // One request raises at most one level, and surplus experience is kept. With 90 exp, a reward
    // of 20 and a need of 100, the beauty rises and keeps 10.
    if (beauty.exp >= next.expNeed) {
      beauty.exp -= next.expNeed;
      beauty.level++;
    }
    refreshHeroes(player);
  },

  CmdMaidGradeUpReqMsg(player, { refId, number }) {
    const beauty = player.records.CmdMaidVO.get(refId);
    if (number < 1) refuse('赏赐道具不足');
    // Each grade has its own cost, so they are paid one by one. A refusal at a later grade comes
    // after earlier ones were paid and counted, and relies on the whole request being undone, as
    // `World.attempt` does.
    for (let given = 0; given < number; given++) {
      const next = findRow('maidGradeRef', beauty.grade + 1, 'grade') ?? refuse('已达到最大等级');
      player.pay(next.cost);
      beauty.grade++;
    }
    refreshHeroes(player);
  },

  CmdMaidStarUpReqMsg(player, { refId }) {
    const beauty = player.records.CmdMaidVO.get(refId);
    const next = findRow('maidStarRef', beauty.star + 1, 'star') ?? refuse('已达到最大星级');
    player.pay(next.cost);
    beauty.star++;
    refreshHeroes(player);
  },

  CmdMaidSkillUpReqMsg(player, { refId }) {
    const beauty = player.records.CmdMaidVO.get(refId);
    const next = skillsOf(refId).find(({ skillLevel }) => skillLevel === beauty.skillLevel + 1);
    if (!next) refuse('已达到最大技能等级');
    if (beauty.level < next.needLevel) refuse('幽会等级不足');
    player.pay(next.cost);
    beauty.skillLevel++;
  },

  CmdMaidResetReqMsg(player, { refId }) {
    const beauty = player.records.CmdMaidVO.get(refId);
    if (player.role.level < resetLevel) refuse('等级不足');
    if (!isTrained(beauty)) refuse('美人等级不足,不能重置');
    player.pay(setting('resetConsume')[0]);
    // The refund is worked out from the current level, grade, star and skill, so it must come
    // before they are overwritten below.
    const refund = refundOf(beauty, {
      levels: rows('maidLevelRef').rows,
      grades: rows('maidGradeRef').rows,
      stars: rows('maidStarRef').rows,
      skills: skillsOf(refId),
      ratio: setting('resetRatio'),
    });
    Object.assign(beauty, untrained);
    // A reset beauty loses only her places as leader; she stays where she is an assistant.
    leaveTeams(player, refId, { onlyAsMain: true });
    refreshHeroes(player);
    return { cmdGoodsList: player.gain(refund) };
  },
});

export const goods: GoodsKinds = {
  [BAG_ITEM_TYPE.BEAUTY]: {
    count: ({ records }, refId) => Number(!!records.CmdMaidVO.find(refId)),
    /** Adds a beauty. Further copies are converted into gifts. */
    change(player, refId, difference) {
      if (difference < 1) refuse('美人不可消耗');
      const isNew = !player.records.CmdMaidVO.find(refId);
      if (isNew) join(player, refId);
      // A new beauty uses up one copy. Three copies give one beauty and two gifts, or three gifts
      // if the player already has her.
      player.gain(setting('repeatGift'), difference - Number(isNew));
    },
  },
};

/** Adds beauties whose conditions are met. */
export function afterRequest(player: Player): void {
  if (!isFunctionOpen(player, eCARD_FUNCTION_TYPE.ningxiangge)) return;
  const { CmdMaidVO } = player.records;
  // An empty collection marks the first time. The gift comes before the search below, so a beauty
  // it brings isn't added twice.
  if (!CmdMaidVO.size) player.gain(setting('firstGift'));
  const coming = rows('maidRef').rows.filter(row => !CmdMaidVO.find(row.refId) && isUnlocked(player, row));
  for (const { refId } of coming) join(player, refId);
}

/**
 * One fulfilled condition is enough, and a row without conditions is open to everyone. A beauty
 * the player lacks counts as grade 0; types other than `maidGrade` are never fulfilled.
 */
function isUnlocked({ records }: Player, { openCondition }: RefRow<'maidRef'>): boolean {
  if (!openCondition.length) return true;
  return openCondition.some(({ type, subType = 0, target }) => {
    return type === 'maidGrade' && (records.CmdMaidVO.find(subType)?.grade ?? 0) >= target;
  });
}

function join(player: Player, refId: number): void {
  player.records.CmdMaidVO.put({ refId, ...untrained });
  refreshHeroes(player);
}

function isTrained({ level, grade, star, skillLevel }: Beauty): boolean {
  return level > 0 || grade > 0 || star > 0 || skillLevel > 1;
}

/**
 * A beauty without skill rows yields an empty list, so her skill upgrade is refused as already at
 * the maximum.
 */
function skillsOf(refId: number): readonly RefRow<'maidSkillRef'>[] {
  return rows('maidSkillRef').where('refId', refId)?.rows ?? [];
}
