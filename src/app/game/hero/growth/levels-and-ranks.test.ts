/*
 * Checks the level and rank answers against a local game with its reference tables. The tests
 * share one game, and `heroWith` sets the goods before each check, so what an earlier case owned
 * has no effect. Goods belong to the player and not to the returned hero, so the latest call
 * decides what he can pay.
 */
import { beforeAll, expect, test } from 'vitest';
import { DI } from '#app/controller/di';
import { Currency, Item } from '#app/enum/goods';
import { levelLimitOf } from '#app/utils/attributes/fight-power-utils';
import { LocalGame } from '#test/net/local-game';
import { ModelHero } from '../model-hero';
import { levelBatch, levelsForTap } from './levels-and-ranks';

const model = ModelHero.instance;
const { heroExperience, gold } = Currency;

let game: LocalGame;

beforeAll(async () => {
  game = await LocalGame.enter();
});

/** Returns the first hero with other values, after setting the player's goods. */
function heroWith(
  state: { level: number; star?: number; caste?: number },
  owned: Record<number, number> = {},
) {
  // Goods that aren't named are set to 0, not left as they were.
  for (const refId of [heroExperience, gold, Item.ascensionPill]) game.setOwned(refId, owned[refId] ?? 0);
  return { ...DI.CacheMgr.getTlCmdHero()[0], star: 5, caste: 0, ...state };
}

const much = { [heroExperience]: 1e9, [gold]: 1e9, [Item.ascensionPill]: 1e6 };

// At level 18 with a limit of 20, the five wanted levels are cut to 2. Level 60 is the first with
// single steps.
test.each([
  ['a young hero gains five levels', { level: 3 }, 5],
  ['near his limit only what is left', { level: 18 }, 2],
  ['a grown one gains one', { level: 60, caste: 3 }, 1],
  ['at his limit nothing', { level: 20 }, 0],
])('%s', (_case, state, levels) => {
  const hero = heroWith(state, much);
  expect(model.getHeroCanLvUp(hero).num).toBe(levels);
});

test('the badge requires exactly the costs of the button', () => {
  const { cost, levels } = levelBatch(heroWith({ level: 3 }), levelsForTap(3));
  expect(levels).toBe(5);
  const owned = Object.fromEntries(cost.map(({ refId, number }) => [refId, number]));
  expect(model.getHeroCanLvUp(heroWith({ level: 3 }, owned)).num).toBe(5);
  // One gold less than the exact price must refuse the whole batch, not offer fewer levels.
  owned[gold]--;
  expect(model.getHeroCanLvUp(heroWith({ level: 3 }, owned))).toEqual({
    num: 0,
    tip: '升级所需资源不足',
  });
});

// Level 110 passes the level check and fails on the rank; level 120 already stops at the level.
test.each([
  ['at the limit of his rank', { level: 20 }, much, 1, ''],
  ['below it', { level: 19 }, much, 0, ''],
  ['without the means', { level: 20 }, {}, 0, '升阶级所需资源不足'],
  ['at the highest rank of his star', { level: 110, caste: 5 }, much, 0, '已经达到最大阶级'],
  ['at the highest level of his star', { level: 120, caste: 5 }, much, 0, '已经达到最大等级'],
])('a hero %s', (_case, state, owned, num, tip) => {
  const hero = heroWith(state, owned);
  expect(model.getHeroCanRankUp(hero)).toEqual({ num, tip });
  // At level 20 no level is left, so the shared button must pass on the answer for the rank.
  if (num) expect(model.getHeroCanRankOrLvUp(hero).num).toBe(num);
});

test('another star never lowers the level limit', () => {
  const { monsterRefId } = DI.CacheMgr.getTlCmdHero()[0];
  for (const { monsterStarRefId: star, rankMax: caste } of DI.Ref.RefMgrmonsterStarRankLimitRef.getRefAll()) {
    const [now, next] = [star, star + 1].map(stars => levelLimitOf({ monsterRefId, star: stars, caste }));
    expect(next).toBeGreaterThanOrEqual(now);
  }
});
