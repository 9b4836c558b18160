/*
 * Tests saving teams through client requests: what is stored, which teams are refused, and how
 * power and reliefs follow. Each test gets a new role from `setUp` and places its heroes by their
 * index in the player's records. The last test puts a team into the records directly to see who
 * defends a mine.
 */
import { expect, test } from 'vitest';
import { FormationType } from '#app/enum/formation';
import { defendingArmy } from '#sandbox/battle/armies';
import { enterAsNewRole } from '#sandbox/core/test-client';

const arena = 2;

function setUp() {
  const client = enterAsNewRole();
  const { records, id: playerId } = client.player;
  const ids = records.CmdMonsterVO.all().map(({ monsterUniqueId }) => monsterUniqueId);
  // `hero` is an index into the role's heroes, not an id, and `playerId` names the hero's owner.
  const place = (hero: number, location: number) => ({ monsterUniqueId: ids[hero], location, playerId });
  return { client, records, place, playerId };
}

test("saves a team as requested; only the main team changes the player's power", () => {
  const { client, records, place } = setUp();
  const before = client.player.role.power;
  const relief = { monster: place(5, 0), battle: true, camp: 3 };
  client.ask('CmdMonsterFormationReqMsg', {
    info: { teamRefId: arena, monsters: [place(0, 4), place(1, 1)], relief },
  });
  expect(records.CmdFormationVO.get(arena)).toMatchObject({
    saveTimes: 1,
    monsters: [{ location: 4 }, { location: 1 }],
    relief: { camp: 3 },
  });
  // The arena team was stored, yet the power is still that from before.
  expect(client.player.role.power).toBe(before);
  client.ask('CmdMonsterFormationReqMsg', {
    info: { teamRefId: FormationType.main, monsters: [place(3, 2)], relief },
  });
  // Hero 3 stands in the team and hero 5 is its relief; the player's power is the sum of both.
  const powers = [3, 5].map(hero => records.CmdMonsterVO.all()[hero].configInfo!.monsterPower);
  expect(client.player.role.power).toBe(powers[0] + powers[1]);
});

test('refuses invalid teams', () => {
  const { client, records, place, playerId } = setUp();
  // Adds a second hero of the first one's kind, which is picked up at index 6 below.
  client.player.gain({ refId: records.CmdMonsterVO.all()[0].monsterRefId, number: 1 });
  const twin = { monsterUniqueId: records.CmdMonsterVO.all()[6].monsterUniqueId, location: 2, playerId };
  const save = (monsters: object[], teamRefId = arena) => {
    // Returns a function, since `toThrow` has to make the call itself to catch the refusal.
    return () => client.ask('CmdMonsterFormationReqMsg', { info: { teamRefId, monsters } });
  };
  // In turn: a place used twice, a place out of range, two heroes of one kind, a wrong owner, an
  // unknown hero and an unknown team.
  expect(save([place(0, 1), place(1, 1)])).toThrow('布阵位置错误');
  expect(save([place(0, 6)])).toThrow('布阵位置错误');
  expect(save([place(0, 1), twin])).toThrow('已上阵同类武将');
  expect(save([{ ...place(0, 1), playerId: playerId + 1 }])).toThrow('武将不存在');
  expect(save([{ ...place(0, 1), monsterUniqueId: 5 }])).toThrow('武将不存在');
  expect(save([], 999)).toThrow('配置不存在');
  // Set directly in the record, because a hero of this camp has to be converted before he may join
  // a team.
  records.CmdMonsterVO.all()[2].camp = 6;
  expect(save([place(2, 1)])).toThrow('魂武将请先转换阵营，才能上阵');
});

test('Changing the camp of a relief changes the camp of the relief in the team', () => {
  const { client, records, place } = setUp();
  const relief = { monster: place(5, 0), battle: true, camp: 3 };
  client.ask('CmdMonsterFormationReqMsg', { info: { teamRefId: arena, monsters: [place(0, 1)], relief } });
  const { monsterUniqueId } = relief.monster;
  client.ask('CmdMonsterCampAlterReqMsg', { monsterUniqueId, camp: 1 });
  expect(records.CmdFormationVO.get(arena).relief?.camp).toBe(1);
});

test("The main team defends a mine when the only defender, a friend's hero, is gone", () => {
  const { client, records, place, playerId } = setUp();
  // The hero's id is the player's own, but the other `playerId` makes him count as a friend's, and
  // no such hero was hired.
  const monsters = [{ ...place(0, 1), playerId: playerId + 1 }];
  records.CmdFormationVO.put({ ...records.CmdFormationVO.get(FormationType.mine_Def), monsters });
  // Five is the size of the main team that steps in; the mine's own team would have had one place.
  expect(defendingArmy(client.player, FormationType.mine_Def).heroes).toHaveLength(5);
});
