/*
 * Checks which heroes can be used up for a star, both for the automatic choice and for the lists
 * to pick from. Each test enters a new game and gains one hero to raise; `own` adds possible
 * material, and `needs` replaces the requirements where a test depends on exact slots. The model
 * is a single instance that outlives the tests, so selections are cleared before each one and the
 * replaced lookup is restored afterwards.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { Camp } from '#app/enum/camp';
import { Currency } from '#app/enum/goods';
import { HeroId } from '#app/enum/hero-id';
import type { CmdMonsterVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import { LocalGame } from '#test/net/local-game';
import { ModelHero } from '../model-hero';

const model = ModelHero.instance;
const { zhaoYun, zhangFei, guanYu, zhouYu } = HeroId;
const { shu } = Camp;

let game: LocalGame;
let hero: CmdMonsterVO;

beforeEach(async () => {
  game = await LocalGame.enter();
  model.clearTempMaterial();
  [hero] = own(zhaoYun);
});

afterEach(async () => {
  // Spying again on a replaced method returns the existing spy, so this restores the real lookup
  // without keeping a reference. It does no harm after tests that never called `needs`.
  vi.spyOn(DI.Ref.RefMgrmonsterStarStuffRef, 'getRef').mockRestore();
  await model.exit();
});

/** Adds heroes with five stars and returns them. */
function own(...kinds: number[]): CmdMonsterVO[] {
  // Relies on new heroes being added at the end of the list.
  const before = DI.CacheMgr.getTlCmdHero().length;
  game.gain(kinds.map(refId => ({ refId, number: 1 })));
  return DI.CacheMgr.getTlCmdHero().slice(before);
}

function change(changed: CmdMonsterVO, fields: Partial<CmdMonsterVO>): void {
  game.change(({ records }) => Object.assign(records.CmdMonsterVO.get(changed.monsterUniqueId), fields));
}

function needs(row: Partial<RefRow<'monsterStarStuffRef'>>): void {
  // Returned for any hero and star, whatever the lookup asks for. Slots and costs that a test
  // doesn't name are empty.
  const whole = { monsterRefId: zhaoYun, star: 6, mainStuff: [], stuff: [], cost: [], ...row };
  vi.spyOn(DI.Ref.RefMgrmonsterStarStuffRef, 'getRef').mockReturnValue(whole);
}

const ids = (...heroes: CmdMonsterVO[]) => heroes.map(({ monsterUniqueId }) => monsterUniqueId);

// The stranger fits only the open slot, the brother that and the Shu slot, and both of the hero's
// own kind fit all three. So the main slot is left to those two, and the twin goes before the one
// with level 9.
test('heroes who fit few slots are used first, then those with low levels', () => {
  needs({
    mainStuff: [{ star: 5, number: 1 }],
    stuff: [
      { star: 5, number: 1, camp: shu },
      { star: 5, number: 1, camp: 0 },
    ],
  });
  const [grown, twin, brother, stranger] = own(zhaoYun, zhaoYun, zhangFei, zhouYu);
  change(grown, { level: 9 });
  const answer = model.getHeroCanStarUp(hero);
  expect(answer).toMatchObject({ num: 3, tip: '', proValue: 3, proTotal: 3 });
  expect([...answer.autoChooseUids]).toEqual([[0, ids(twin)]]);
  // `uids` holds all candidates, including the grown hero who isn't used.
  expect(new Set(answer.uids)).toEqual(new Set(ids(grown, twin, brother, stranger)));
});

test("heroes in teams, locked and bound heroes aren't used", () => {
  needs({ stuff: [{ star: 5, number: 1, camp: shu }] });
  const [brother, friend] = own(zhangFei, guanYu);
  change(brother, { isLock: true });
  expect(model.getHeroCanStarUp(hero).uids).toEqual(ids(friend));
  change(friend, { fetter: { star: [{ star: 5, monsterId: hero.monsterUniqueId }] } });
  // The tip of the whole check speaks only of costs, so it stays empty when heroes are missing.
  // The check of a single slot names it, counting the main slot as 1.
  const { num, tip, proValue, proTotal } = model.getHeroCanStarUp(hero);
  expect([num, tip, proValue, proTotal]).toEqual([0, '', 0, 1]);
  expect(model.getHeroCanStarUpStuff(hero, 0).tip).toBe('升星所需资源2不足');
});

test('the check includes the costs by default', () => {
  needs({ stuff: [{ star: 5, number: 1, camp: 0 }], cost: [{ refId: Currency.gold, number: 1e12 }] });
  own(zhouYu);
  expect(model.getHeroCanStarUp(hero)).toMatchObject({ num: 0, tip: '升星所需资源不足' });
  expect(model.getHeroCanStarUp(hero, false).num).toBe(1);
});

// Negative camps stand for one kind of hero. A filled `campList` replaces `camp`, so the 1 in the
// third case plays no part.
test.each([
  ['the same kind', { camp: -1 }, [zhaoYun]],
  ['a named kind', { camp: -2, monsterRefId: zhouYu }, [zhouYu]],
  ['one of several camps', { camp: 1, campList: [2, 3] }, [zhaoYun, zhangFei, zhouYu]],
  ['any camp', { camp: 0 }, [zhaoYun, zhangFei, zhouYu]],
])('a slot can require %s', (_case, wish, kinds) => {
  own(zhaoYun, zhangFei, zhouYu);
  const need = { star: 5, number: 1, ...wish };
  const choices = model.getChooseUpStarResHeros(false, need, hero.monsterUniqueId, 0, zhaoYun);
  const isNew = ({ cmdMonsterVO }: { cmdMonsterVO: CmdMonsterVO }) =>
    kinds.includes(cmdMonsterVO.monsterRefId);
  expect(choices.filter(isNew).map(({ cmdMonsterVO }) => cmdMonsterVO.monsterRefId)).toEqual(kinds);
  // Other heroes of the player may be listed too, but only as locked members of a team.
  expect(choices.every(choice => isNew(choice) || choice.lock)).toBe(true);
});

test('a hero who is selected for a slot is offered only there', () => {
  const [twin] = own(zhaoYun);
  const offered = (isMain: boolean, index: number) => {
    const need = { star: 5, number: 1, camp: -1 };
    const choices = model.getChooseUpStarResHeros(isMain, need, hero.monsterUniqueId, index, zhaoYun);
    return choices.some(({ cmdMonsterVO }) => cmdMonsterVO.monsterUniqueId === twin.monsterUniqueId);
  };
  model.saveTempMaterial({ index: 1, monsterUniqueId: ids(twin) }, 2);
  // These calls ask for the slot keys 0, 1 and 2. The twin meets the need in all three, so only
  // the selection can make the difference.
  expect([offered(true, 0), offered(false, 0), offered(false, 1)]).toEqual([false, false, true]);
});

test('a hero with all stars has no requirements', () => {
  // A copy, so that `hero` itself stays below the maximum for the last comparison.
  const highest = { ...hero, star: model.getMaxStarById(zhaoYun) };
  expect(model.getHeroCanStarUp(highest).tip).toBe('已经达到最大星级');
  expect([model.canStarUp(highest), model.canStarUp(hero)]).toEqual([false, true]);
});
