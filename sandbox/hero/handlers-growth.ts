/*
 * Raises heroes in level and rank, locks them, resets them for a refund and reports their progress
 * to tasks. Level and rank limit each other: a rank caps the level, and the next rank requires
 * that cap to be reached, while the star limits both. Changes of level or rank end in
 * `refreshHero`, which other features also call so that a hero's derived values and the player's
 * power stay current.
 */
import type { RefRow } from '#app/ref/ref-rows';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { getRow, rows } from '#sandbox/core/tables';
import { countRequest } from '#sandbox/task/actions';
import type { TaskProgress } from '#sandbox/task/progress';
import { countPower } from './handlers-formations';
import { bondOwnerOf, type Hero, levelCostsOf, updateHero } from './heroes';

export default handlers({
  CmdMonsterLevelUpReqMsg(player, { monsterUniqueId, level: levels }) {
    const hero = player.records.CmdMonsterVO.get(monsterUniqueId);
    if (levels < 1) refuse('数量错误');
    // Checks the whole request before the first payment, so a request beyond the maximum isn't cut
    // down to what fits.
    if (hero.level + levels > highestLevel(hero)) refuse('已经达到最大等级');
    for (let gained = 0; gained < levels; gained++) {
      // Each level costs what the row of the current level says: going from 5 to 7 pays rows 5 and
      // 6.
      player.pay(getRow('monsterExpRef', hero.level, 'monsterLevel').cost);
      hero.level++;
    }
    refreshHero(player, hero);
    countRequest(player, 'CmdMonsterLevelUpReqMsg', levels);
    return { info: { monsterUniqueId, level: hero.level, exp: 0 } };
  },

  CmdMonsterCasteUpReqMsg(player, { monsterUniqueId }) {
    const hero = player.records.CmdMonsterVO.get(monsterUniqueId);
    const { maxLevel, cost } = rankRow(hero);
    if (hero.caste >= starRow(hero).rankMax) refuse('已经达到最大阶级');
    if (hero.level < maxLevel) refuse('武将等级不足');
    player.pay(cost);
    hero.caste++;
    refreshHero(player, hero);
  },

  CmdMonsterLockReqMsg({ records }, { monsterUniqueId }) {
    const hero = records.CmdMonsterVO.get(monsterUniqueId);
    hero.isLock = !hero.isLock;
  },

  // Shows the refund without changing the hero. It uses the same calculation as the reset itself.
  CmdMonsterResetInfoReqMsg({ records }, { monsterUniqueId }) {
    return { reward: { tlCmdGoods: levelCostsOf(records.CmdMonsterVO.get(monsterUniqueId)) } };
  },

  CmdMonsterResetReqMsg(player, { monsterUniqueId }) {
    const hero = player.records.CmdMonsterVO.get(monsterUniqueId);
    if (hero.level === 1 && hero.caste === 0) refuse('该武将无需重置');
    // The refund depends on the hero's present level and rank, so it has to be worked out before
    // they are set back.
    const reward = player.gain(levelCostsOf(hero));
    hero.level = 1;
    hero.caste = 0;
    refreshHero(player, hero);
    return { reward };
  },
});

/** Number of heroes with at least a level or rank, and the best level and star. */
export const taskProgress: TaskProgress = {
  heroesOfLevel: (player, { condition }) => count(player, ({ level }) => level >= Number(condition)),
  heroesOfRank: (player, { condition }) => count(player, ({ caste }) => caste >= Number(condition)),
  // The extra 0 is the result for a player without heroes, where `Math.max` would otherwise give
  // -Infinity.
  bestHeroLevel: ({ records }) => Math.max(...records.CmdMonsterVO.all().map(({ level }) => level), 0),
  bestHeroStar: ({ records }) => Math.max(...records.CmdMonsterVO.all().map(({ star }) => star), 0),
};

function count({ records }: Player, isCounted: (hero: Hero) => boolean): number {
  return records.CmdMonsterVO.all().filter(isCounted).length;
}

/** Updates a hero and the player's power. Call it after every change of the hero or its equipment. */
export function refreshHero(player: Player, hero: Hero): void {
  updateHero(hero, player);
  // A hero that holds this one in a bond is updated too, before the power is counted from both.
  const holder = bondOwnerOf(player, hero.monsterUniqueId);
  if (holder) updateHero(holder, player);
  countPower(player);
}

/** Updates all heroes. Call it after changes that affect all of them. */
export function refreshHeroes(player: Player): void {
  // The filter also does the work: it updates every hero and keeps those whose power changed, for
  // the message below.
  const changed = player.records.CmdMonsterVO.all().filter(hero => {
    const before = hero.configInfo?.monsterPower;
    updateHero(hero, player);
    return hero.configInfo?.monsterPower !== before;
  });
  // Runs before the early return, so the player's power is counted even if no hero's power
  // changed.
  countPower(player);
  if (!changed.length) return;
  player.push('CmdMonsterConfigBC', {
    tlCmdMonsterConfigVO: changed.map(({ monsterUniqueId, configInfo }) => ({ monsterUniqueId, configInfo })),
  });
}

/** Maximum level of the hero: that of its rank, or that of its star at the highest rank. */
function highestLevel(hero: Hero): number {
  const { rankMax, levelMax } = starRow(hero);
  // If the star allows rank 5 and level 100, a hero of rank 3 whose row says 40 stops at 40, and
  // one of rank 5 at 100.
  return hero.caste >= rankMax ? levelMax : Math.min(rankRow(hero).maxLevel, levelMax);
}

function starRow({ star }: Hero): RefRow<'monsterStarRankLimitRef'> {
  return getRow('monsterStarRankLimitRef', star, 'monsterStarRefId');
}

function rankRow({ monsterRefId, caste }: Hero): RefRow<'monsterRankRef'> {
  const ranks = rows('monsterRankRef').where('monsterRefId', monsterRefId);
  return ranks?.where('rankRefId', caste)?.rows[0] ?? refuse('配置不存在');
}
