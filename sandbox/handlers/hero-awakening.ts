/*
 * Raises one awakening type of a hero by a level in exchange for other heroes, and takes it all
 * back in undress. The level reached in each type is the only progress kept; the next cost, the
 * skill and the goods returned are all worked out from it and the tables.
 */
import type { Goods } from '#app/ref/row-shapes';
import type { Player } from '../core/player';
import { refuse } from '../core/refusal';
import { handlers } from '../core/rules';
import { getRow, rows, settingOf } from '../core/tables';
import { pickedHeroes } from '../hero-material';
import { type Hero, marksOf, useUpHeroes } from '../heroes';
import { grown } from './hero-growth';

export default handlers({
  /** Other heroes are used up for it. */
  CmdMonsterAwakeReqMsg(player, { monsterUniqueId, type, stuff }) {
    const hero = player.records.CmdMonsterVO.get(monsterUniqueId);
    if (hero.star < setting('unlockMonsterStar')) refuse('武将星级不足');
    if (!setting('stars')[type - 1]) refuse('配置不存在');
    const star = hero.monsterAwake.find(each => each.type === type);
    // The present level is the index of the next cost: a type not yet begun pays entry 0, level 2
    // pays entry 2, and past the last entry the request is refused.
    const need = setting('stuff')[star?.level ?? 0] ?? refuse('已达最高等级');
    const ids = stuff.flatMap(picks => picks.monsterUniqueId);
    // A hero cannot be used up for his own awakening.
    if (ids.includes(monsterUniqueId)) refuse('材料不足');
    const { camp } = getRow('monsterRef', hero.monsterRefId);
    const reward = useUpHeroes(player, pickedHeroes(player, { ...need, camp }, ids));
    if (star) star.level++;
    else
      hero.monsterAwake.push({
        type,
        level: 1,
        extraEffect: [],
        starType: [],
        tempExtraEffect: [],
        tempStarType: [],
      });
    // Has to follow the change of level, because the skill depends on the sum over all types.
    hero.monsterAwakeSkillRefId = skillOf(hero);
    grown(player, hero);
    return { reward };
  },
});

export function undress(_player: Player, hero: Hero): Goods[] {
  // Level 2 has paid entries 0 and 1, which is what slice returns. It has to be read before the
  // next line clears the levels.
  const used = hero.monsterAwake.flatMap(({ level }) => setting('stuff').slice(0, level));
  Object.assign(hero, { monsterAwake: [], monsterAwakeSkillRefId: 0 });
  return marksOf(used);
}

function skillOf({ monsterAwake }: Hero): number {
  const total = monsterAwake.reduce((sum, { level }) => sum + level, 0);
  const reached = rows('monsterAwakeStarSkillRef').rows.filter(({ level }) => level <= total);
  // Takes the last row reached, so the table must be in rising order of level. With types at 3 and
  // 2 the sum is 5, and rows for 3 and 6 give the skill of 3. Below the first row it is 0.
  return reached.at(-1)?.skillId ?? 0;
}

function setting(key: string) {
  return settingOf('monsterAwakeConfigRef', key);
}
