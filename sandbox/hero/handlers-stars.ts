/*
 * Raises a hero's star by using up other heroes as material. The row of the next star defines the
 * places to fill, and the heroes picked for each place are checked before anything is paid or used
 * up.
 */
import { slotsOf } from '#app/game/hero/growth/star-up-slots';
import type { CmdMonsterStarMaterial } from '#app/generated/messages';
import type { Int64 } from '#framework/proto/int64';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { rows } from '#sandbox/core/tables';
import { refreshHero } from './handlers-growth';
import { useUpHeroes } from './heroes';
import { pickedHeroes } from './material';

type Picks = readonly CmdMonsterStarMaterial[];

export default handlers({
  /** Uses up other heroes. */
  CmdMonsterStarUpReqMsg(player, { monsterUniqueId, mainStuff, stuff }) {
    const hero = player.records.CmdMonsterVO.get(monsterUniqueId);
    const next = rows('monsterStarStuffRef')
      .where('monsterRefId', hero.monsterRefId)
      ?.where('star', hero.star + 1);
    const [row] = next?.rows ?? refuse('已经达到最大星级');
    const used = slotsOf(row).flatMap(place => {
      // Key 0 is the main material. Other keys start at 1 while the request counts from 0, so key
      // 3 reads index 2.
      const picks = place.key ? picksAt(stuff, place.key - 1) : picksAt(mainStuff, 0);
      return pickedHeroes(player, place, picks);
    });
    // One hero can't fill two places, and the hero being raised can't be its own material.
    if (new Set(used).size < used.length || used.includes(hero)) refuse('材料不足');
    player.pay(row.cost);
    const reward = useUpHeroes(player, used);
    hero.star++;
    refreshHero(player, hero);
    return { reward };
  },
});

function picksAt(picks: Picks, index: number): readonly Int64[] {
  return picks.find(pick => pick.index === index)?.monsterUniqueId ?? [];
}
