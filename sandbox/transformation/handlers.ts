/*
 * Handles the requests that swap a hero into another kind, lower his stars or reset him fully. A
 * fall and a reset each come as a pair: the info request runs the same helper as the real one, but
 * inside `dryRun` and without the fee, so the refund shown is computed by the code that later pays
 * it. `fall` and `resetHero` work out the refund from the hero's old values before they change
 * him, and `refreshHero` comes after the change.
 */
import { mergeGoods } from '#app/utils/merge-goods';
import { campGroupKeys, swapCamps, targetStar } from '#features/transformation/swap-rules';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { findRow, getRow, rows, settingOf } from '#sandbox/core/tables';
import { refreshHero } from '#sandbox/hero/handlers-growth';
import {
  checkFree,
  type Hero,
  levelCostsOf,
  spentOnStars,
  turnInto,
  unequip,
  useUpHeroes,
} from '#sandbox/hero/heroes';

/** Swaps, star resets and full resets of heroes. They remove the hero's gear, which may no longer fit. */
export default handlers({
  /** Turns a hero into another kind. Heroes of that kind are used up; stars, level and rank stay. */
  CmdMonsterDisplaceReqMsg(player, { monsterUniqueId, targetMonsterUniqueId, monsterId }) {
    const heroes = player.records.CmdMonsterVO;
    const hero = heroes.get(monsterUniqueId);
    const row = findRow('monsterDisplaceFallRef', hero.star, 'star') ?? refuse('该武将不能置换');
    // Repeated ids are dropped, so one hero can't count twice: if two are needed, the ids 7 and 7
    // give one target and are refused.
    const targets = [...new Set(targetMonsterUniqueId)].map(id => heroes.get(id));
    if (targets.length !== row.displaceMainNum) refuse(`需要${row.displaceMainNum}名目标武将`);
    if (targets.some(({ monsterRefId }) => monsterRefId !== monsterId)) refuse('只能选择同一武将!');
    if (targets.some(({ star }) => star !== targetStar) || !canBecome(hero, monsterId)) {
      refuse('目标武将不符');
    }
    checkFree(player, [hero, ...targets]);
    player.pay(row.displaceConsume);
    // The argument is evaluated first, so the gear is off before the targets are used up and
    // before the hero changes kind.
    useUpHeroes(player, targets, unequip(player, hero));
    turnInto(player, hero, monsterId);
    refreshHero(player, hero);
  },

  CmdMonsterFallStarInfoReqMsg(player, { monsterUniqueId }) {
    const hero = player.records.CmdMonsterVO.get(monsterUniqueId);
    return { reward: player.dryRun(() => fall(player, hero, starAfterFall(hero))) };
  },

  CmdMonsterFallStarReqMsg(player, { monsterUniqueId }) {
    const hero = player.records.CmdMonsterVO.get(monsterUniqueId);
    // `fallRow` refuses heroes that can't be lowered, which happens before anything is paid.
    player.pay(fallRow(hero).fallStarConsume);
    return { reward: fall(player, hero, starAfterFall(hero)) };
  },

  CmdMonsterRegenerateInfoReqMsg(player, { monsterUniqueId }) {
    const hero = player.records.CmdMonsterVO.get(monsterUniqueId);
    return { reward: player.dryRun(() => resetHero(player, hero)) };
  },

  CmdMonsterRegenerateReqMsg(player, { monsterUniqueId }) {
    const hero = player.records.CmdMonsterVO.get(monsterUniqueId);
    player.pay(settingOf('monsterConfigRef', 'regenerateConsume'));
    return { reward: resetHero(player, hero) };
  },
});

/**
 * The new kind must differ from the present one, must exist at the hero's current star, because he
 * keeps it, and must belong to a camp that his own may be swapped into.
 */
function canBecome({ monsterRefId, star }: Hero, kind: number): boolean {
  const campOf = (refId: number) => getRow('monsterRef', refId).camp;
  const groups = campGroupKeys.map(key => settingOf('monsterConfigRef', key));
  const hasStar = !!rows('monsterStarRef').where('monsterRefId', kind)?.where('star', star)?.rows.length;
  return kind !== monsterRefId && hasStar && swapCamps(campOf(monsterRefId), groups).includes(campOf(kind));
}

// ---- Lowering stars

function fallRow({ star, monsterRefId }: Hero) {
  const { camp } = getRow('monsterRef', monsterRefId);
  const row = rows('monsterFallStarRef').where('star', star)?.where('camp', camp)?.rows[0];
  return row ?? refuse('该武将不能降星');
}

/** The star that remains after all refundable stars are given back. */
function starAfterFall(hero: Hero): number {
  // Refuses unless the camp has a row for this hero, so the list below isn't empty and its minimum
  // is a real star.
  const { camp } = fallRow(hero);
  const falling = rows('monsterFallStarRef').where('camp', camp)?.rows ?? [];
  // A fall goes all the way down, not one star at a time. If the camp has rows for stars 6, 7 and
  // 8, each of them falls to 6 - 1 = 5.
  return Math.min(...falling.map(({ star }) => star)) - 1;
}

function fall(player: Player, hero: Hero, star: number) {
  checkFree(player, [hero]);
  // The refund must be computed while the hero still has his old star, so this can't move below
  // the assignment.
  const back = player.gain(mergeGoods([...spentOnStars(hero, star), ...unequip(player, hero)]));
  hero.star = star;
  refreshHero(player, hero);
  return back;
}

/** Resets a hero to the initial state and refunds its costs. */
function resetHero(player: Player, hero: Hero) {
  const { initialStar } = getRow('monsterRef', hero.monsterRefId);
  // Such a hero has cost nothing that could be refunded.
  if (hero.level === 1 && !hero.caste && hero.star <= initialStar) refuse('该武将无需重生');
  checkFree(player, [hero]);
  // Stars and level are counted before the next line overwrites them.
  const spent = [...spentOnStars(hero, initialStar), ...levelCostsOf(hero), ...unequip(player, hero)];
  Object.assign(hero, { star: initialStar, level: 1, caste: 0 });
  refreshHero(player, hero);
  return player.gain(mergeGoods(spent));
}
