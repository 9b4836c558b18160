/*
 * Plays the growth requests of heroes through a test client and checks what they change: level,
 * rank, star, goods and the player's power. Each test begins with setUp, which enters as a new
 * role, so no test builds on what another one did. Some tests write a level straight into the
 * records to reach a limit without paying for the way there.
 */
import { expect, test } from 'vitest';
import { Currency } from '#app/enum/goods';
import { HeroId } from '#app/enum/hero-id';
import type { Int64 } from '#framework/proto/int64';
import { enterAsNewRole } from '#sandbox/core/test-client';
import { actionsSince } from '#sandbox/task/actions';

const { heroExperience, gold } = Currency;
const { ganNing, daQiao } = HeroId;

/**
 * Takes the first hero that a new role owns. The first two tests read this same object after a
 * request, so they count on the level being changed in place.
 */
function setUp() {
  const client = enterAsNewRole();
  const { player } = client;
  const { CmdMonsterVO: heroes } = player.records;
  const [hero] = heroes.all();
  const { monsterUniqueId } = hero;
  return { client, player, heroes, hero, monsterUniqueId };
}

test('Levelling up costs goods and makes the hero and the player stronger; resetting refunds them', () => {
  const { client, player, hero, monsterUniqueId } = setUp();
  const before = { power: player.role.power, experience: player.count(heroExperience) };
  // The level in this request is the number of levels to add, not the target: from 1, adding 5
  // gives 6, and the action counter rises by 5.
  client.ask('CmdMonsterLevelUpReqMsg', { monsterUniqueId, level: 5 });
  expect([hero.level, actionsSince(player, 'CmdMonsterLevelUpReqMsg', 0)]).toEqual([6, 5]);
  expect(player.count(heroExperience)).toBeLessThan(before.experience);
  expect(player.role.power).toBeGreaterThan(before.power);
  const { reward } = client.ask('CmdMonsterResetReqMsg', { monsterUniqueId });
  expect(reward!.tlCmdGoods).toHaveLength(2);
  expect([hero.level, player.count(heroExperience), player.role.power]).toEqual([
    1,
    before.experience,
    before.power,
  ]);
});

// Each row holds the case name, the starting state, the levels to ask for and the refusal. 18 + 5
// = 23 passes the limit, while 16 + 2 = 18 stays within it, so only the missing experience can
// cause that refusal.
test.each([
  ['beyond the limit of his rank', { level: 18 }, 5, '已经达到最大等级'],
  ['for nothing', {}, 0, '数量错误'],
  ['without the means', { level: 16, experience: 0 }, 2, '武将经验不足'],
])(
  'refuses to level up %s',
  (_case, { level = 1, experience: owned }: { level?: number; experience?: number }, levels, text) => {
    const { client, player, hero, monsterUniqueId } = setUp();
    hero.level = level;
    // Pays away everything the new role owns. Rows without an experience entry keep the starting
    // amount.
    if (owned === 0) player.pay({ refId: heroExperience, number: player.count(heroExperience) });
    client.world.flush();
    expect(() => client.ask('CmdMonsterLevelUpReqMsg', { monsterUniqueId, level: levels })).toThrow(text);
    expect(hero.level).toBe(level);
  },
);

test("A hero at the rank's maximum level can get the next rank, which unlocks a skill", () => {
  const { client, heroes, monsterUniqueId } = setUp();
  // Looks the hero up again on each call, so the checks hold even if a request replaces the
  // record.
  const hero = () => heroes.get(monsterUniqueId);
  const skills = hero().skill.length;
  expect(() => client.ask('CmdMonsterCasteUpReqMsg', { monsterUniqueId })).toThrow('武将等级不足');
  hero().level = 20;
  client.ask('CmdMonsterCasteUpReqMsg', { monsterUniqueId });
  expect([hero().caste, hero().skill.length]).toEqual([1, skills + 1]);
});

test("Raising a hero's star requires the right heroes and uses them up", () => {
  const { client, player, heroes } = setUp();
  player.gain([gold, ganNing, ganNing, daQiao].map(refId => ({ refId, number: refId === gold ? 1e6 : 1 })));
  // The three heroes just gained are the last ones, in the order of the list above: two of one
  // kind, then one of another.
  const [hero, twin, stranger] = heroes
    .all()
    .slice(-3)
    .map(each => each.monsterUniqueId);
  heroes.get(twin).level = 3;
  client.world.flush();
  const starUp = (...used: Int64[]) =>
    client.ask('CmdMonsterStarUpReqMsg', {
      monsterUniqueId: hero,
      mainStuff: [{ index: 0, monsterUniqueId: used }],
    });
  // In turn: no hero, one of another kind, the hero itself, and the right hero named twice.
  for (const wrong of [[], [stranger], [hero], [twin, twin]]) {
    expect(() => starUp(...wrong)).toThrow('材料不足');
  }
  client.ask('CmdMonsterLockReqMsg', { monsterUniqueId: twin });
  expect(() => starUp(twin)).toThrow('武将已上阵或锁定');
  // The same request locks and unlocks, so this second one frees the twin for the attempt that
  // succeeds.
  client.ask('CmdMonsterLockReqMsg', { monsterUniqueId: twin });
  expect(starUp(twin).reward!.tlCmdGoods).toHaveLength(2);
  expect([heroes.get(hero).star, heroes.find(twin)]).toEqual([5, undefined]);
});
