/*
 * Handles upgrades of the sky book and its constellation, and the stratagems placed in both. Each
 * of the two has levels capped by a step, and the step can rise only when the level has reached
 * that cap. Both slot lists draw on the same stratagems, so each update is checked against the
 * other list before it is stored, and the `use` flags are then derived from both. Handlers check
 * first, then take the payment, then change the record.
 */
import { BAG_ITEM_TYPE } from '#app/enum/goods';
import type { CmdSkyBookPloyVO } from '#app/generated/messages';
import type { Goods } from '#app/ref/row-shapes';
import { mergeGoods } from '#app/utils/merge-goods';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { findRow, getRow, rows } from '#sandbox/core/tables';
import type { GoodsKinds } from '#sandbox/economy/goods';
import { refreshHeroes } from '#sandbox/hero/handlers-growth';
import { type Book, bookOf, gainsUpTo, openBook } from './books';

type Ploy = CmdSkyBookPloyVO;

const essayRefId = 200_427;

export const goods: GoodsKinds = {
  [BAG_ITEM_TYPE.SKYBOOKPLOY]: {
    create({ world, records }, refId) {
      const uniqueId = world.newId();
      const ploy = { uniqueId, refId: getRow('skyBookPloyRef', refId).refId, star: 0, use: false, new: true };
      records.CmdSkyBookPloyVO.put(ploy);
      return uniqueId;
    },
    // Equipped stratagems aren't counted.
    count: ({ records }, refId) =>
      records.CmdSkyBookPloyVO.all().filter(ploy => ploy.refId === refId && !ploy.use).length,
  },
};

export function afterRequest(player: Player): void {
  openBook(player);
}

export default handlers({
  // ---- The book

  CmdSkyBookLevelUpReqMsg(player) {
    const book = bookOf(player);
    // With a `maxLevel` of 10, the book can go from 9 to 10, and at 10 it needs the next step.
    if (book.level >= getRow('skyBookStepRef', book.step, 'step').maxLevel) refuse('请先进阶天书');
    player.pay(getRow('skyBookLevelRef', book.level, 'level').levelUpCost);
    book.level++;
    // The gains are stored in the book, so they must be recalculated after the level has changed.
    book.skyBookPanelConfigInfo = gainsUpTo(book.level);
    refreshHeroes(player);
  },

  CmdSkyBookStepUpReqMsg(player) {
    const book = bookOf(player);
    const { maxLevel, stepUpCost } = getRow('skyBookStepRef', book.step, 'step');
    if (book.level < maxLevel) refuse('天书等级不足');
    // The last step has no `stepUpCost`. The refusal is thrown while the argument is evaluated, so
    // nothing is paid.
    player.pay(stepUpCost ?? refuse('已达最高阶'));
    book.step++;
  },

  CmdSkyBookUpdatePloyReqMsg(player, { ployInfo }) {
    const book = bookOf(player);
    const { ployNum } = getRow('skyBookStepRef', book.step, 'step');
    book.ployInfo = checkSlots(player, ployInfo, ployNum, book.magicPloyInfo);
    markUsed(player, book);
  },

  // ---- The constellation

  CmdSkyBookMagicLevelUpReqMsg(player) {
    const book = bookOf(player);
    const { maxLevel } = getRow('skyBookMagicStepRef', book.magicStep, 'step');
    const next = findRow('skyBookMagicLevelRef', book.magicLevel + 1, 'level') ?? refuse('已达最高等级');
    // Compares the next level, not the current one: at level 10 with a cap of 10, level 11 is
    // refused.
    if (next.level > maxLevel) refuse('请先进阶附魔');
    player.pay(next.levelUpCost);
    book.magicLevel++;
    refreshHeroes(player);
  },

  CmdSkyBookMagicStepUpReqMsg(player) {
    const book = bookOf(player);
    const { maxLevel } = getRow('skyBookMagicStepRef', book.magicStep, 'step');
    const next = findRow('skyBookMagicStepRef', book.magicStep + 1, 'step') ?? refuse('已达最高阶');
    if (book.magicLevel < maxLevel) refuse('附魔等级不足');
    // The price is in the row of the next step, while the book's own steps have it in the current
    // row.
    player.pay(next.stepUpCost);
    book.magicStep++;
  },

  CmdSkyBookMagicUpdatePloyReqMsg(player, { ployInfo }) {
    const book = bookOf(player);
    const { ployNum } = getRow('skyBookMagicStepRef', book.magicStep, 'step');
    book.magicPloyInfo = checkSlots(player, ployInfo, ployNum, book.ployInfo);
    markUsed(player, book);
    refreshHeroes(player);
  },

  // ---- Stratagems

  CmdSkyBookPloyLevelUpReqMsg(player, { ployUniqueId }) {
    const ploy = player.records.CmdSkyBookPloyVO.get(ployUniqueId);
    // No cost for the next star means that the stratagem has all its stars.
    player.pay(costOf(ploy, ploy.star + 1) ?? refuse('已达最高星级'));
    ploy.star++;
    refreshHeroes(player);
  },

  CmdSkyBookPloyResetReqMsg(player, { ployUniqueId }) {
    const ploy = player.records.CmdSkyBookPloyVO.get(ployUniqueId);
    if (!ploy.star) refuse('该奇策无需重置');
    // The refund is calculated from the stars, so they may be reset only afterwards.
    const reward = player.gain(spentOn(ploy));
    ploy.star = 0;
    refreshHeroes(player);
    return { reward };
  },

  CmdSkyBookPloySplitPreviewReqMsg: ({ records }, { ployUniqueId }) => ({
    reward: { tlCmdGoods: worthOf(records.CmdSkyBookPloyVO.get(ployUniqueId)) },
  }),

  CmdSkyBookPloySplitReqMsg(player, { ployUniqueId }) {
    const ploy = player.records.CmdSkyBookPloyVO.get(ployUniqueId);
    if (ploy.use) refuse('该奇策已装配');
    // Goes through the same function as the preview, so the player gets what was shown.
    const worth = worthOf(ploy);
    player.records.CmdSkyBookPloyVO.delete(ployUniqueId);
    return { reward: player.gain(worth) };
  },
});

/**
 * Validates the stratagems for the slots of the book or the constellation.
 *
 * @param elsewhere - stratagems in the slots of the other one
 */
function checkSlots(
  { records }: Player,
  wanted: Book['ployInfo'],
  places: number,
  elsewhere: Book['ployInfo'],
): Book['ployInfo'] {
  const positions = new Set(wanted.map(({ position }) => position));
  const ids = new Set([...wanted, ...elsewhere].map(({ ployUniqueId }) => ployUniqueId));
  // A set drops duplicates, so a smaller size reveals them. With 3 wanted and 2 elsewhere, 4
  // different ids mean that one stratagem is used twice.
  const isTwice = positions.size < wanted.length || ids.size < wanted.length + elsewhere.length;
  if (isTwice) refuse('该奇策已装配');
  if (wanted.some(({ position }) => position < 1 || position > places)) refuse('该孔位尚未解锁');
  return wanted
    .map(({ position, ployUniqueId }) => {
      // The `refId` comes from the player's own record, not from the request.
      const { refId: ployRefId } = records.CmdSkyBookPloyVO.get(ployUniqueId);
      return { position, ployUniqueId, ployRefId };
    })
    .sort((left, right) => left.position - right.position);
}

/**
 * Goes through all stratagems, so those just taken out of a slot become free again.
 */
function markUsed({ records }: Player, { ployInfo, magicPloyInfo }: Book): void {
  const used = new Set([...ployInfo, ...magicPloyInfo].map(({ ployUniqueId }) => ployUniqueId));
  for (const ploy of records.CmdSkyBookPloyVO.all()) {
    ploy.use = used.has(ploy.uniqueId);
    // The mark isn't set again when the stratagem leaves its slot.
    if (ploy.use) ploy.new = false;
  }
}

// ---- Stars

function qualityOf({ refId }: Ploy): number {
  // Rows without a quality count as 3, for which the base amount of `worthOf` is 5.
  return getRow('skyBookPloyRef', refId).quality ?? 3;
}

/**
 * Undefined if the table has no row for this quality and star.
 */
function costOf(ploy: Ploy, star: number): Goods[] | undefined {
  return rows('skyBookPloyStarRef').where('quality', qualityOf(ploy))?.where('star', star)?.rows[0]?.cost;
}

/**
 * Adds up the costs of stars 1 to the current one, so 3 stars give back three costs, and none
 * gives an empty list.
 */
function spentOn(ploy: Ploy): Goods[] {
  return mergeGoods(Array.from({ length: ploy.star }, (_, at) => costOf(ploy, at + 1) ?? []).flat());
}

/** Goods for dismantling a stratagem: a base amount by quality, and the cost of its stars. */
function worthOf(ploy: Ploy): Goods[] {
  // The base doubles with each quality: 5 at quality 3, 10 at 4 and 20 at 5.
  return mergeGoods([{ refId: essayRefId, number: 5 * 2 ** (qualityOf(ploy) - 3) }, ...spentOn(ploy)]);
}
