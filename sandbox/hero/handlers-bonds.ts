/*
 * Binds heroes to the bond slots of other heroes and releases them again. The holder stores its
 * bonds as a list of star and bound hero, and each change writes a new list and refreshes the
 * holder. Bonds never chain: a bound hero can't take bonds, and a hero with bonds can't be bound.
 */
import { suits } from '#app/game/hero/bonds/bond-rules';
import { heroesInTeams } from '#app/game/hero/teams/heroes-in-teams';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { getRow, rows } from '#sandbox/core/tables';
import { refreshHero } from './handlers-growth';
import { bondOwnerOf, type Hero } from './heroes';

export default handlers({
  /** Binds a hero to the bond slot that a star has unlocked. Without a hero, the slot is emptied. */
  CmdMonsterFetterReqMsg(player, { monsterUniqueId, star, monsterId }) {
    const hero = player.records.CmdMonsterVO.get(monsterUniqueId);
    const places = rows('monsterFetterRef').where('monsterRefId', hero.monsterRefId);
    const place = places?.where('star', star)?.rows[0] ?? refuse('该武将没有此羁绊');
    if (hero.star < star) refuse('武将羁绊未解锁');
    if (bondOwnerOf(player, hero.monsterUniqueId)) refuse('该武将正作为其他武将的羁绊武将');
    // Leaves out the slot in question, so a new hero replaces the old one, and without a hero the
    // slot stays empty.
    const others = bondsOf(hero).filter(bond => bond.star !== star);
    if (monsterId) {
      const bound = player.records.CmdMonsterVO.get(monsterId);
      const { camp } = getRow('monsterRef', bound.monsterRefId);
      if (bound === hero || !suits(place, bound.monsterRefId, camp)) refuse('该武将不能绑定');
      // The old bonds are still stored at this point, so a hero already bound here has to be
      // released before moving to another slot.
      if (bondsOf(bound).length || bondOwnerOf(player, monsterId)) refuse('该武将已有羁绊');
      if (heroesInTeams(player.records.CmdFormationVO.all(), player.id).has(monsterId)) refuse('武将已上阵');
      others.push({ star, monsterId });
    }
    hero.fetter = { star: others };
    refreshHero(player, hero);
  },
});

/** Removes a hero from the bond that contains it. */
export function unequip(player: Player, hero: Hero): undefined {
  const holder = bondOwnerOf(player, hero.monsterUniqueId);
  if (!holder) return;
  holder.fetter = { star: bondsOf(holder).filter(({ monsterId }) => monsterId !== hero.monsterUniqueId) };
  refreshHero(player, holder);
}

/**
 * A hero who never had a bond may lack the whole entry.
 */
const bondsOf = ({ fetter }: Hero) => fetter?.star ?? [];
