/*
 * Checks hero bonds from the screens down to the local game that plays the server. Before each
 * test a player gets four heroes with 7 stars and opens the bond screen of one of them. The long
 * test then binds a comrade, strengthens him, tries to put him into the team and finally uses him
 * up, watching slot states and power. The others send forbidden requests directly, or check the
 * summing of effects alone.
 */
import { beforeEach, expect, test } from 'vitest';
import { DI } from '#app/controller/di';
import { AttributeType } from '#app/enum/fight';
import { FormationType } from '#app/enum/formation';
import { HeroId } from '#app/enum/hero-id';
import type { CmdMonsterVO } from '#app/generated/messages';
import { RequestMonsterFetter } from '#app/generated/requests';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { refreshHero } from '#sandbox/hero/handlers-growth';
import { useUpHeroes } from '#sandbox/hero/heroes';
import { clock } from '#test/headless/clock';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import { trainHeroes } from '#test/net/strengthen';
import { MonsterVO } from '../monster-vo';
import { sumOfBonds } from './bond-effects';

const { zhaoYun, zhangFei, liaoHua, dianWei } = HeroId;
const { atk, maxHp } = AttributeType;

let game: LocalGame;
/**
 * Fetched once per test. Later readings of `power` rely on the cached record being updated in
 * place.
 */
let hero: CmdMonsterVO;
let com: Component;

beforeEach(async () => {
  game = await LocalGame.enter();
  game.change(player => {
    player.gain([zhaoYun, zhangFei, liaoHua, dianWei].map(refId => ({ refId, number: 1 })));
    trainHeroes(player, { star: 7 });
  });
  hero = ownHero(zhaoYun);
  const { CtrlHero } = DI.CtrlMgr;
  CtrlHero.openHeroFetter(hero.monsterUniqueId);
  await screensSettled();
  com = CtrlHero._heroFetter.ui!.com;
});

/**
 * Takes the last match, in case the player has several heroes of the kind.
 */
const ownHero = (kind: number) =>
  DI.CacheMgr.getTlCmdHero().findLast(({ monsterRefId }) => monsterRefId === kind)!;
const power = () => hero.configInfo!.monsterPower;
const states = () => [1, 2, 3, 4].map(place => com.tm(`item_${place}`).tmc('状态').selectedPage);

test('bonds need stars, strengthen the hero, and keep the bound heroes from fighting', async () => {
  // With 7 stars, the first two slots are open and the other two are still locked.
  expect(states()).toEqual(['未绑定', '未绑定', '锁定', '锁定']);
  await tap(com.tm('item_3'));
  expect(game.tips).toEqual(['武将羁绊未解锁']);

  const before = power();
  await tap(com.tm('item_2'));
  const { _heroFetterSelect: select } = DI.CtrlMgr.CtrlHero;
  const offered = select.ui!.com.tm('list', List);
  // Of the other heroes, only the one whom this slot requires is offered.
  expect(offered.getItemDatas<CmdMonsterVO>().map(({ monsterRefId }) => monsterRefId)).toEqual([zhangFei]);
  await tap(offered.children[0]);
  await tap(select.ui!.com.tm('btn_sure'));
  await clock.pass(60);
  expect([select.isLoad, states()[1]]).toEqual([false, '已绑定']);
  expect(power()).toBeGreaterThan(before);
  // The power in the record has to agree with what the client calculates itself.
  expect(MonsterVO.of(hero).getFightValue()).toBe(power());
  const bound = power();
  game.change(player => {
    const comrade = player.records.CmdMonsterVO.get(ownHero(zhangFei).monsterUniqueId);
    // The bond's attributes depend on the stars of the bound hero, so raising his must raise the
    // owner's power, although the owner himself doesn't change.
    comrade.star = 10;
    refreshHero(player, comrade);
  });
  expect(power()).toBeGreaterThan(bound);
  expect(MonsterVO.of(hero).getFightValue()).toBe(power());
  DI.ModelMgr.ModelHero.getAllCmdHero();
  expect(DI.ModelMgr.ModelHero.getFetterMonsterId(ownHero(zhangFei).monsterUniqueId)).toBe(
    hero.monsterUniqueId,
  );

  const team = DI.ModelMgr.ModelHero.getBattleInfo(FormationType.main)!;
  // Copies an existing team member and swaps the id, which makes the bound hero the whole team.
  const place = { ...team.monsters[0], monsterUniqueId: ownHero(zhangFei).monsterUniqueId };
  await DI.ModelMgr.ModelHero.saveTeam({ ...team, monsters: [place] }, 0);
  expect(game.tips.at(-1)).toBe('武将正作为其他武将的羁绊武将');

  // Losing the bound hero has to free the slot and take away exactly what the bond gave, including
  // the gain from his 10 stars.
  game.change(player =>
    useUpHeroes(player, [player.records.CmdMonsterVO.get(ownHero(zhangFei).monsterUniqueId)]),
  );
  await clock.pass(60);
  expect([states()[1], power()]).toEqual(['未绑定', before]);
});

// The number is the star of the slot. The hero has 7 stars, so slots 6 and 7 are open and are
// refused because of the comrade, while 9 is refused because it is locked.
test.each([
  ['somebody of another camp', 6, dianWei, '该武将不能绑定'],
  ['somebody whom the place is not for', 7, liaoHua, '该武将不能绑定'],
  ['anybody before the star', 9, liaoHua, '武将羁绊未解锁'],
])('the server refuses %s', async (_case, star, kind, reason) => {
  const request = { monsterUniqueId: hero.monsterUniqueId, star, monsterId: ownHero(kind).monsterUniqueId };
  // Bypasses the selection screen, which wouldn't offer these heroes, so that the server's own
  // checks are tested.
  await DI.Net.send(new RequestMonsterFetter(request));
  expect(game.tips).toEqual([reason]);
});

test('absolute and percentage values of the same attribute stay separate', () => {
  const effects = [
    { type: atk, incValue: 10 },
    { type: atk, addValue: 200 },
    { type: maxHp, incValue: 5 },
    { type: atk, incValue: 3 },
    { type: atk, addValue: 100 },
  ];
  // Entries keep the order of first appearance: 10 + 3 percent, then 200 + 100 absolute, then the
  // other attribute.
  expect(sumOfBonds(effects)).toEqual([
    { type: atk, incValue: 13, addValue: 0 },
    { type: atk, incValue: 0, addValue: 300 },
    { type: maxHp, incValue: 5, addValue: 0 },
  ]);
});
