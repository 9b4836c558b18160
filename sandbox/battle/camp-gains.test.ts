import { expect, test } from 'vitest';
import { FormationType } from '#app/enum/formation';
import { enterAsNewRole } from '#sandbox/core/test-client';
import { playerArmy } from './armies';
import { campGains } from './camp-gains';
import { withHpRatios } from './hp-ratios';
import { reliefGains } from './relief-gains';

// The five heroes that a player begins with are three of 蜀, one of 魏 and one of 吴; the sixth is of 吴.
test.each([
  ['nobody relieves them', undefined, 3],
  ['a relief with few stars', { star: 9, camp: 2 }, 3],
  ['a relief who counts for 蜀', { star: 10, camp: 2 }, 4],
  ['a relief who counts for 吴', { star: 10, camp: 3 }, 3],
])('a team gains from those of one camp: %s', (_case, relief, united) => {
  const { player } = enterAsNewRole();
  const { CmdMonsterVO, CmdFormationVO } = player.records;
  const hero = CmdMonsterVO.all()[5];
  if (relief) {
    hero.star = relief.star;
    const monster = { monsterUniqueId: hero.monsterUniqueId, playerId: player.id };
    CmdFormationVO.put({
      ...CmdFormationVO.get(FormationType.main),
      relief: { monster, battle: true, camp: relief.camp },
    });
  }
  const army = playerArmy(player, FormationType.main);
  expect(campGains(army)).toMatchObject([{ addValue: united * 400 }]);
  expect(reliefGains(army)).toMatchObject(relief ? [{ addValue: relief.star * 50 }] : []);
  // Nobody counts for his camp any more once he has fallen.
  expect(campGains(withHpRatios(army, { [hero.monsterUniqueId]: 0 }))).toMatchObject([{ addValue: 3 * 400 }]);
});
