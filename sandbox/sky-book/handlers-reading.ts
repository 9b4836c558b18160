/*
 * Handles the reading slots of the sky book, where fragments turn into random stratagems over
 * time. A slot stores only the progress at its last update and the time of that update. Current
 * progress is calculated from both and the book's reading speed when a request needs it, so no
 * timer runs. A slot goes from started to settled, and may be sped up in between.
 */
import { PrivilegeType, RechargeType } from '#app/enum/recharge';
import { meetsNeed } from '#app/game/hero/growth/star-up-slots';
import { CmdAppreciateType } from '#app/generated/enums';
import { progressOf } from '#features/skyBook/reading/reading';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { findRow, getRow } from '#sandbox/core/tables';
import { pickByWeight } from '#sandbox/economy/draws';
import { hasBought } from '#sandbox/economy/offers';
import { checkFree, useUpHeroes } from '#sandbox/hero/heroes';
import { type Book, bookOf, openBook } from './books';

type Slot = Book['appreciateMessage'][number];

/** End time of a permanent privilege. */
const permanentEndTime = 2 ** 31 - 1;

export function afterRequest(player: Player): void {
  const book = openBook(player);
  // Once the end time is permanent, the purchase needn't be looked up after each request.
  if (!book || book.vipEndTime === permanentEndTime) return;
  if (hasBought(player, RechargeType.Privilege, PrivilegeType.SKYBOOK)) book.vipEndTime = permanentEndTime;
}

export default handlers({
  CmdAutoBuyStatusReqMsg(player, { autoBuy }) {
    bookOf(player).autoBuy = autoBuy;
  },

  CmdPloyAppreciateReqMsg(player, { position, quality }) {
    const book = bookOf(player);
    const slot = slotOf(book, position);
    const now = player.world.seconds;
    if (slot.use) refuse('该孔位正在鉴析');
    // The privilege still counts in the second in which it ends.
    if (slot.type === CmdAppreciateType.vip && book.vipEndTime < now) refuse('该孔位尚未解锁');
    const { cost, totalAppreciateNum } = getRow('skyBookPloyAppreciateProbRef', quality, 'quality');
    player.pay(cost);
    const begun = { lastUpdateApprecaiteNum: 0, lastUpdateAppreciateTime: now };
    Object.assign(slot, { use: true, quality, totalAppreciateNum, ...begun });
  },

  CmdPloyAppreciateSettleReqMsg(player, { position }) {
    const book = bookOf(player);
    const slot = slotOf(book, position);
    if (!slot.use) refuse('当前孔位暂无残章在鉴析');
    // The finish is checked only here, so a completed slot stays in use until the player settles
    // it.
    if (progressOf(slot, speedOf(book), player.world.seconds) < slot.totalAppreciateNum) {
      refuse('鉴析尚未完成');
    }
    const { pool } = getRow('skyBookPloyAppreciateProbRef', slot.quality, 'quality');
    // The pool depends on the slot's quality, so it has to be read before the next line resets
    // that to 0.
    const { refId } = pickByWeight(player.world.random, pool);
    Object.assign(slot, { use: false, quality: 0, totalAppreciateNum: 0, lastUpdateApprecaiteNum: 0 });
    return { appreciateResult: player.gain({ refId, number: 1 }) };
  },

  /** Speeds up a slot. Uses incense from the bag, or buys it if there isn't enough. */
  CmdPloyAppreciateSpeedUpReqMsg(player, { position, speedType }) {
    const book = bookOf(player);
    const slot = slotOf(book, position);
    if (!slot.use) refuse('当前孔位暂无残章在鉴析');
    const { itemCost, treasureCost, points } = getRow('skyBookPloyAppreciateSpeedUpRef', speedType, 'type');
    const [incense] = itemCost;
    // The two prices are never mixed. If 5 incense are needed and the bag holds 4, the player pays
    // the whole `treasureCost` and keeps the 4.
    player.pay(player.count(incense.refId) >= incense.number ? itemCost : treasureCost);
    // Moves the progress made so far into the saved number, to which the points are then added.
    saveProgress(player, book, slot);
    slot.lastUpdateApprecaiteNum += points;
  },

  /** Raises the reading speed and uses up a hero. */
  CmdPloyAppreciateLevelUpReqMsg(player, { costMonsterUniqueId }) {
    const book = bookOf(player);
    const next = findRow('skyBookPloyAppreciateSpeedRef', book.appreciateLevel + 1, 'level');
    if (!next) refuse('已达等级上限');
    if (player.role.vipLevel < next.vipLevel) refuse('VIP等级不足');
    // The level and VIP checks come first, so a refused request doesn't cost a hero.
    useUpHeroes(player, [readerFor(player, next.costMonster, costMonsterUniqueId)]);
    // Save the progress at the old speed first.
    for (const slot of book.appreciateMessage) if (slot.use) saveProgress(player, book, slot);
    book.appreciateLevel++;
  },
});

/**
 * Positions come from the client, so an unknown one is refused and never creates a slot.
 */
function slotOf(book: Book, position: number): Slot {
  return book.appreciateMessage.find(slot => slot.position === position) ?? refuse('该孔位不存在');
}

function speedOf({ appreciateLevel }: Book): number {
  return getRow('skyBookPloyAppreciateSpeedRef', appreciateLevel, 'level').speed;
}

/** Saves a slot's progress up to now. */
function saveProgress({ world }: Player, book: Book, slot: Slot): void {
  slot.lastUpdateApprecaiteNum = progressOf(slot, speedOf(book), world.seconds);
  slot.lastUpdateAppreciateTime = world.seconds;
}

/**
 * Only checks and returns the hero: it must meet the need for its camp and be free. The caller
 * uses it up.
 */
function readerFor(player: Player, need: Parameters<typeof meetsNeed>[0], heroId: number) {
  const hero = player.records.CmdMonsterVO.get(heroId);
  if (!meetsNeed(need, hero, getRow('monsterRef', hero.monsterRefId).camp)) refuse('材料不足');
  checkFree(player, [hero]);
  return hero;
}
