/*
 * Checks team membership, sorting, bonds, attribute pushes, material picks and skins of
 * `ModelHero` against a local game. The tests share one model, one game and the hero records read
 * after entering it. Bonds, power and skins are changed through `game.change` and then read back
 * from the model. Some changes outlast their test, such as the power 77 of the first hero, so a
 * test that needs the initial state belongs before them.
 */
import { beforeAll, describe, expect, test, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { HeroId } from '#app/enum/hero-id';
import type { CmdFormationVO, CmdMonsterVO } from '#app/generated/messages';
import { LocalGame } from '#test/net/local-game';
import { ModelHero } from './model-hero';

const model = ModelHero.instance;
let game: LocalGame;
let heroes: CmdMonsterVO[];

beforeAll(async () => {
  game = await LocalGame.enter();
  heroes = model.getAllCmdHero();
});

describe('teams', () => {
  const place = (monsterUniqueId: number, location: number, playerId = 1) => ({
    monsterUniqueId,
    location,
    playerId,
  });
  const team = (teamRefId: number, places: unknown[], relief?: unknown) =>
    ({ teamRefId, monsters: places, relief: relief ? { monster: relief } : null }) as CmdFormationVO;
  let teams: CmdFormationVO[];

  beforeAll(() => {
    // The player's id is known only after the outer `beforeAll` has entered the game, so the teams
    // can't be built while the tests are collected.
    const own = DI.CacheMgr.getCmdPlayer()!.playerId;
    teams = [
      team(1, [place(11, 1), place(12, 4)], place(11, 0, own)),
      team(6, [place(13, 2)], place(14, 0, own)),
      team(7, [], place(12, 0, own + 1)),
    ];
  });

  test.each([
    ['in a team and its relief', 11, [1]],
    ['in a team; a friend lends one with the same id', 12, [1]],
    ['only a relief', 14, [6]],
    ['at home', 15, []],
  ])('a hero %s', (_where, hero, ids) => {
    // Hero 11 has a slot and the relief of team 1, yet the id comes once. Hero 12 gives [1] and
    // not [1, 7], because the relief of team 7 belongs to another player.
    expect(model.isOnBattleIndes(hero, teams)).toEqual(ids);
    expect(model.isOnBattle(hero, teams)).toBe(ids.length > 0);
  });

  test('the slots of a single team can be checked, too', () => {
    const places = teams[0].monsters;
    expect([model.isOnBattle(12, places), model.isOnBattle(13, places), model.isOnBattle(12, [])]).toEqual([
      true,
      false,
      false,
    ]);
    // For a list of slots, the result is the `location`: hero 12 stands on 4, although his team is
    // 1.
    expect(model.isOnBattleIndes(12, places)).toEqual([4]);
  });

  test('a new player has five heroes in the main team and one outside', () => {
    expect(model.getTypes()[0].key).toBe('Main');
    expect(heroes.map(hero => model.checkIsOnBattle(hero))).toEqual([true, true, true, true, true, false]);
    expect(model.getBattleInfosByType(999)).toEqual([]);
    expect(model.getTeamFightValue([heroes[0], undefined])).toBe(heroes[0].configInfo!.monsterPower);
  });
});

describe('orders', () => {
  const hero = (fields: object) => ({ ...heroes[0], ...fields }) as CmdMonsterVO;

  test('lent heroes come first, then the strongest, and gaps last', () => {
    // Each hero differs from `heroes[0]` in the field that should decide his place. The lent one
    // also has just 1 star, which shows that the owner is compared before the stars.
    const best = hero({ star: 9 });
    const strong = hero({ configInfo: { monsterPower: 9e9 } });
    const grown = hero({ level: 7 });
    const first = hero({ monsterRefId: 1 });
    const lent = hero({ playerId: 5, star: 1 });
    const sorted = [heroes[0], first, grown, strong, best, lent].sort(model.sortHero);
    expect(sorted).toEqual([lent, best, strong, grown, first, heroes[0]]);
    // `sort` moves `undefined` to the end without calling the comparator, so gaps are checked by
    // direct calls.
    expect([model.sortHero(undefined, best), model.sortHero(best, undefined)]).toEqual([1, 0]);
  });

  test('heroes who can be consumed come first', () => {
    const busy = heroes[0];
    const busyAndLocked = hero({ isLock: true });
    // The sixth hero is outside the teams, as checked above. A team weighs more than a lock: the
    // locked idle hero still precedes the unlocked busy one.
    const idle = heroes[5];
    const locked = { ...idle, isLock: true };
    const sorted = [busyAndLocked, busy, locked, idle].sort(model.sortByLockOrBattle);
    expect(sorted).toEqual([idle, locked, busy, busyAndLocked]);
  });
});

test('a bond is found from both heroes until it ends', () => {
  const [holder, bound] = heroes;
  const bind = (monsterId?: number) =>
    game.change(({ records }) => {
      const star = monsterId ? [{ star: 3, monsterId }] : [];
      records.CmdMonsterVO.get(holder.monsterUniqueId).fetter = { star };
    });
  bind(bound.monsterUniqueId);
  expect([holder, bound, heroes[2]].map(hero => model.isOnFetter(hero))).toEqual([true, true, false]);
  expect(model.getFetterMonsterId(bound.monsterUniqueId)).toBe(holder.monsterUniqueId);
  expect(model.getAllHeroNoFetter()).not.toContain(bound);
  bind();
  // The map of bonds keeps the old one until `getAllCmdHero` builds it anew. Above, `isOnFetter`
  // has done this.
  model.getAllCmdHero();
  expect(model.getFetterMonsterId(bound.monsterUniqueId)).toBeUndefined();
});

test('new attributes from the server are stored and reported once', () => {
  const onChange = vi.fn();
  DI.DIEvent.eventProxy.addListener(DIEventType.HERO_POWER_CHANGE, model, onChange);
  const configInfo = { configInfos: [], monsterPower: 77 };
  const ids = [heroes[0].monsterUniqueId, 5];
  game.change(player =>
    player.push('CmdMonsterConfigBC', {
      tlCmdMonsterConfigVO: ids.map(monsterUniqueId => ({ monsterUniqueId, configInfo })),
    }),
  );
  // A push without changes returns before the event, so the count stays at one. The first push
  // lists two ids but reports once, after its loop.
  game.change(player => player.push('CmdMonsterConfigBC'));
  expect(heroes[0].configInfo?.monsterPower).toBe(77);
  expect(onChange).toHaveBeenCalledOnce();
});

test("a hero who is selected for one slot can't fill another", () => {
  model.saveTempMaterial({ index: 0, monsterUniqueId: [3, 4] }, 1);
  expect([model.checkInTempMaterial(4, 1), model.checkInTempMaterial(4, 0)]).toEqual([false, true]);
  model.clearTempMaterial();
  expect(model.checkInTempMaterial(4, 0)).toBe(false);
});

test('the default skin is always available, others once the player owns them', () => {
  const skin = 2700001;
  expect([model.getHasSkin(0), model.getHasSkin(skin), model.getCurSkinRefId(HeroId.zhaoYun)]).toEqual([
    true,
    false,
    0,
  ]);
  game.change(({ records }) => {
    // Ownership depends on the level, not on the number of copies. The skin that a hero wears is a
    // separate record.
    records.CmdSkinVO.put({ refId: skin, level: 2, number: 3 });
    records.CmdMonsterSkinVO.put({ monsterRefId: HeroId.zhaoYun, skinRefId: skin });
  });
  expect([model.getHasSkin(skin), model.getSkinLevel(skin), model.getSkinNum(skin)]).toEqual([true, 2, 3]);
  expect(model.getCurSkinRefId(HeroId.zhaoYun)).toBe(skin);
});
