/*
 * Handles requests that mount, feed, awaken, lock, show and create battle horses. The bond between
 * horse and rider is stored twice, as `monsterUniqueId` on the horse and `battleHorseUniqueId` on
 * the hero, and both sides must change together. Whatever alters a horse's level or `refId` ends
 * with `changed`, which also refreshes the rider. Mounting and dismounting leave the horse's own
 * values alone and call `refreshHero` directly.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { ITEM_TYPE } from '#app/enum/goods';
import { isFunctionOpen } from '#sandbox/core/open-functions';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { findRow, getRow, settingOf } from '#sandbox/core/tables';
import { refreshHero } from '#sandbox/hero/handlers-growth';
import type { Hero } from '#sandbox/hero/heroes';
import { changed, createHorse, type Horse } from './handlers-stable';

/** The horse that carries a customized skill and can pass it on. */
const teacher = 2_505_001;

export default handlers({
  /** Assigns a horse to a hero, or removes it. */
  CmdBattleHorseBattleReqMsg(player, { battleHorseUniqueId, monsterUniqueId, battle }) {
    const horse = player.records.CmdBattleHorseVO.get(battleHorseUniqueId);
    if (!battle) {
      // The rider comes from the horse's record, so the `monsterUniqueId` of the request doesn't
      // matter here.
      const rider = player.records.CmdMonsterVO.get(horse.monsterUniqueId);
      dismount(player, rider);
      refreshHero(player, rider);
      return;
    }
    const hero = player.records.CmdMonsterVO.get(monsterUniqueId);
    checkRider(player, hero);
    if (horse.monsterUniqueId) refuse('该战马正在骑乘中');
    // Comes after all refusals, so a refused request leaves the hero on the former horse. Without
    // this step, that horse would still name the hero as its rider.
    dismount(player, hero);
    horse.monsterUniqueId = monsterUniqueId;
    horse.new = false;
    hero.battleHorseUniqueId = battleHorseUniqueId;
    refreshHero(player, hero);
  },

  /** Feeds the horse until it reaches the next level or the fodder is used up. */
  CmdBattleHorseLevelUpReqMsg(player, { uniqueId }) {
    const horse = player.records.CmdBattleHorseVO.get(uniqueId);
    const next = findRow('battleHorseLevelRef', horse.level + 1, 'level') ?? refuse('已满级');
    // The row of the next level holds the experience for reaching it, and one fodder adds one
    // point. With 100 needed and 30 present, 70 are missing: a player with 50 fodder ends at 80,
    // one with 200 pays only 70 and levels up.
    const missing = next.levelUpNeedExp - horse.exp;
    const fed = Math.min(missing, player.count(next.levelUpGoodRefId));
    if (!fed) refuse('粮草不足');
    player.pay({ refId: next.levelUpGoodRefId, number: fed });
    horse.exp += fed;
    if (fed < missing) return;
    horse.level++;
    horse.exp = 0;
    changed(player, horse);
  },

  CmdBattleHorseAwakeReqMsg(player, { uniqueId }) {
    const horse = player.records.CmdBattleHorseVO.get(uniqueId);
    const { awakened } = getRow('battleHorseRef', horse.refId);
    if (!awakened) refuse('该战马无法觉醒');
    player.pay(settingOf('battleHorseConfigRef', 'awakeCost'));
    horse.refId = awakened;
    changed(player, horse);
  },

  CmdBattleHorseLockReqMsg({ records }, { uniqueId: ids, lock }) {
    for (const id of ids) records.CmdBattleHorseVO.get(id).lock = lock;
  },

  CmdBattleHorseInfoReqMsg({ world }, { playerId, uniqueId }) {
    const horse = world.findPlayer(playerId)?.records.CmdBattleHorseVO.find(uniqueId);
    return { CmdBattleHorseVO: horse ?? refuse('战马不存在') };
  },

  CmdBattleHorseCustomizeSkillReqMsg(player, { skillRefId, itemRefId }) {
    const { type } = getRow('itemRef_2', itemRefId);
    if (type !== ITEM_TYPE.BATTLE_BAG_SKILL_CUSTOMIZATION) refuse('该道具无法使用');
    const offered = settingOf('battleHorseConfigRef', 'customizeSkill');
    const { refId, quality, level } = getRow('battleHorseAttachedSkillRef', skillRefId);
    // Both values must match the setting exactly; a better skill is refused too.
    if (quality !== offered.quality || level !== offered.level) refuse('无法选择该技能');
    player.pay({ refId: itemRefId, number: 1 });
    createHorse(player, teacher, [refId]);
  },
});

/**
 * Only clears the bond. The hero's attributes stay as they were until the caller refreshes them.
 */
export function unequip(player: Player, hero: Hero): undefined {
  dismount(player, hero);
}

function checkRider(player: Player, { star }: Hero): void {
  const needed = settingOf('battleHorseConfigRef', 'unlockMonsterStar');
  if (star < needed) refuse(`${needed}星武将才能骑乘战马`);
  if (!isFunctionOpen(player, eCARD_FUNCTION_TYPE.zhanma)) refuse('战马功能未开放');
}

function dismount({ records }: Player, hero: Hero): void {
  const horse: Horse | undefined = records.CmdBattleHorseVO.find(hero.battleHorseUniqueId);
  if (horse) horse.monsterUniqueId = 0;
  hero.battleHorseUniqueId = 0;
}
