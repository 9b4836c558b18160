/*
 * Lists, raises and resets a player's guild skills, and keeps the matching badge up to date.
 * Levels belong to the player's records, not to the guild, and are reached here through levelOf
 * and setLevel, while guildStarLevelRef gives the cost of each level. Both handlers that change
 * levels pay first, then store, then call refreshHeroes so that it sees the new levels.
 */
import { Currency } from '#app/enum/goods';
import { CmdRedPointType } from '#app/generated/enums';
import type { RefRow } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import { mergeGoods } from '#app/utils/merge-goods';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { getRow, rows } from '#sandbox/core/tables';
import { refreshHeroes } from '#sandbox/hero/handlers-growth';
import { setBadge } from '#sandbox/red-dot/badges';
import { findGuildOf, guildOf, guildSetting } from './guild';

export default handlers({
  CmdGuildGetStarListReqMsg(player) {
    guildOf(player);
    return {
      infos: rows('guildStarRef').rows.map(({ refId }) => ({ refId, level: levelOf(player, refId) })),
    };
  },

  CmdGuildLevelUpStarReqMsg(player, { refId }) {
    guildOf(player);
    const level = levelOf(player, getRow('guildStarRef', refId).refId) + 1;
    // A missing row for the next level marks the maximum: if the rows end at 10, looking for 11
    // finds nothing and the refusal comes before any payment.
    player.pay((findLevel(refId, level) ?? refuse('已达最高等级')).cost);
    setLevel(player, refId, level);
    refreshHeroes(player);
    return { star: { refId, level } };
  },

  /** Resets the skills of a class. Refunds their cost, but gold only partly. */
  CmdGuildResetStarInfoReqMsg(player, { type }) {
    guildOf(player);
    // An unlearnt skill has level 0, which is falsy and drops out here.
    const learnt = rows('guildStarRef').rows.filter(
      ({ refId, type: own }) => own === type && levelOf(player, refId),
    );
    if (!learnt.length) refuse('没有可重置的技能');
    player.pay(guildSetting('resetGuildConstellationCost')[0]);
    // The refund is worked out from the current levels, so it must come before the loop that sets
    // them to 0. The fee is taken earlier still, so refunded goods can't cover it.
    player.gain(refundFor(player, learnt));
    for (const { refId } of learnt) setLevel(player, refId, 0);
    refreshHeroes(player);
    return { type };
  },
});

/** Lights the badge if the player can pay for a level. */
export function afterRequest(player: Player): void {
  // One affordable skill is enough, but every part of its cost must be covered. A skill at its
  // maximum has no next cost and counts as not affordable.
  const canLearn =
    !!findGuildOf(player) &&
    rows('guildStarRef').rows.some(({ refId }) => {
      const cost = findLevel(refId, levelOf(player, refId) + 1)?.cost;
      return cost?.every(goods => player.count(goods.refId) >= goods.number);
    });
  setBadge(player, CmdRedPointType.guild_skill, Number(canLearn));
}

/** Levels are stored in `CmdSundriesVO`, where the client reads them for the heroes' attributes. */
function levelOf({ records }: Player, refId: number): number {
  return records.CmdSundriesVO.find(refId)?.number ?? 0;
}

function setLevel({ records }: Player, refId: number, level: number): void {
  (records.CmdSundriesVO.find(refId) ?? records.CmdSundriesVO.put({ refId })).number = level;
}

function findLevel(refId: number, level: number): RefRow<'guildStarLevelRef'> | undefined {
  return rows('guildStarLevelRef').where('starRefId', refId)?.where('starLevel', level)?.rows[0];
}

function refundFor(player: Player, skills: readonly RefRow<'guildStarRef'>[]): Goods[] {
  const paid = skills.flatMap(({ refId }) => {
    const levels = rows('guildStarLevelRef').where('starRefId', refId)?.rows ?? [];
    // A skill at level 3 contributes the costs of levels 1, 2 and 3.
    return levels.filter(({ starLevel }) => starLevel <= levelOf(player, refId)).flatMap(({ cost }) => cost);
  });
  // The setting is in ten-thousandths: 8000 gives 0.8, so 1001 gold returns 800 after rounding
  // down. Other goods are returned in full.
  const part = guildSetting('resetGuildConstellationGoldDiscount') / 10_000;
  return mergeGoods(paid).map(({ refId, number }) => ({
    refId,
    number: refId === Currency.gold ? Math.floor(number * part) : number,
  }));
}
