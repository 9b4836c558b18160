/*
 * Lets a hero learn, level up and forget tactics books, which are kept in `hero.tactics`. Teaching
 * refuses a site that is taken and a book the hero already knows, so both values identify one
 * entry in the list. The handlers settle checks and payment first, then change the list and call
 * `refreshHero`. Levelling and refunds read the same cost table, so a book gives back what its
 * steps cost there.
 */
import type { CmdMonsterTacticsVO } from '#app/generated/messages';
import type { Goods } from '#app/ref/row-shapes';
import { mergeGoods } from '#app/utils/merge-goods';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { getRow, rows, settingOf } from '#sandbox/core/tables';
import { refreshHero } from './handlers-growth';
import type { Hero } from './heroes';

type Learnt = CmdMonsterTacticsVO;

export default handlers({
  /** Teaches a hero a book, which is used up. Forgetting it returns the book. */
  CmdMonsterTacticsOnReqMsg(player, { monsterId, site, tacticsRefId }) {
    const hero = player.records.CmdMonsterVO.get(monsterId);
    const stars = settingOf('tacticsConfigRef', 'siteOpen');
    // The negated comparison also refuses a site without an entry in `stars`, because comparing
    // with undefined is false.
    if (!(hero.star >= stars[site])) refuse('兵书位尚未开启');
    if (hero.tactics.some(book => book.site === site)) refuse('该位置已有兵书');
    if (hero.tactics.some(book => book.tacticsRefId === tacticsRefId)) refuse('已领悟该兵书');
    player.pay({ refId: getRow('tacticsRef', tacticsRefId).refId, number: 1 });
    hero.tactics.push({ site, tacticsRefId, level: 1 });
    refreshHero(player, hero);
  },

  CmdMonsterTacticsLevelUpReqMsg(player, { monsterId, site }) {
    const hero = player.records.CmdMonsterVO.get(monsterId);
    const book = learntAt(hero, site);
    // The row of the current level holds the price of the next one. A level without a price is the
    // highest.
    player.pay(costOf(book, book.level) ?? refuse('已达最高等级'));
    book.level++;
    refreshHero(player, hero);
  },

  /** Returns the book and all that its levels have cost. */
  CmdMonsterTacticsForgetReqMsg(player, { monsterId, site }) {
    const hero = player.records.CmdMonsterVO.get(monsterId);
    const book = learntAt(hero, site);
    player.gain(mergeGoods(refundOf(book)));
    hero.tactics = hero.tactics.filter(other => other.site !== site);
    refreshHero(player, hero);
  },
});

/**
 * Empties the list but pays nothing out: the caller has to hand over the returned goods, which
 * aren't merged yet.
 */
export function unequip(_player: Player, hero: Hero): Goods[] {
  const back = hero.tactics.flatMap(refundOf);
  hero.tactics = [];
  return back;
}

function learntAt({ tactics }: Hero, site: number): Learnt {
  return tactics.find(book => book.site === site) ?? refuse('该位置没有兵书');
}

function costOf({ tacticsRefId }: Learnt, level: number): Goods[] | undefined {
  const { precious } = getRow('tacticsRef', tacticsRefId);
  return rows('tacticsLevelRef').where('quality', precious)?.where('level', level)?.rows[0]?.cost;
}

function refundOf(book: Learnt): Goods[] {
  // A book of level 3 has paid the steps of levels 1 and 2. At level 1 the array is empty, and
  // only the book comes back.
  const levels = Array.from({ length: book.level - 1 }, (_, at) => costOf(book, at + 1) ?? []);
  return [{ refId: book.tacticsRefId, number: 1 }, ...levels.flat()];
}
