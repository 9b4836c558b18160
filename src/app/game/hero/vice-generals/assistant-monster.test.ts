/*
 * Plays the vice general features end to end against a headless local game: screens are opened and
 * tapped, then the game's tips, the hero's power and the model's list are checked. Before each
 * test a fresh game receives one hero, three vice generals of one kind and one of another camp.
 * Changes made through `game.change` stand for the server's side, while taps and model requests
 * stand for the player's. The tests share `game` and `hero`, which `beforeEach` replaces.
 */
import { beforeEach, expect, test } from 'vitest';
import { DI } from '#app/controller/di';
import { Currency } from '#app/enum/goods';
import { HeroId } from '#app/enum/hero-id';
import type { CmdMonsterVO } from '#app/generated/messages';
import { UIProxyMgr } from '#framework/ui/ui-proxy-mgr';
import type { Component } from '#platform/ui/component';
import { useUpHeroes } from '#sandbox/hero/heroes';
import { clock } from '#test/headless/clock';
import { openScreen, rowsOf } from '#test/headless/open';
import { tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import { trainHeroes } from '#test/net/strengthen';
import { MonsterVO } from '../monster-vo';
import { SelectAssistantMonster } from './select-assistant-monster';

const { zhaoYun } = HeroId;
const [zhouCang, caoHong] = [2_000_001, 2_000_003];
const drillBook = 200_411;

let game: LocalGame;
let hero: CmdMonsterVO;

beforeEach(async () => {
  game = await LocalGame.enter();
  game.change(player => {
    player.role.level = 50;
    // Three equal vice generals are needed: one joins the hero, one is consumed by the upgrade,
    // and one is left over to show that nothing more was taken.
    player.gain([zhaoYun, zhouCang, zhouCang, zhouCang, caoHong].map(refId => ({ refId, number: 1 })));
    trainHeroes(player, { star: 8 });
  });
  // Has to come after the change above, which gives the player this hero. The tests keep this
  // record and read it again later, so they count on it being updated in place.
  hero = DI.CacheMgr.getTlCmdHero().find(({ monsterRefId }) => monsterRefId === zhaoYun)!;
});

/**
 * Both helpers are functions, so every call reads the current state instead of a value from before
 * a request.
 */
const generals = () => DI.ModelMgr.ModelAssistantMonster.tlAssistantMonster;
const power = () => hero.configInfo!.monsterPower;

async function open(): Promise<Component> {
  const { AssistantMonsterMain } = DI.CtrlMgr.CtrlHero;
  return openScreen(AssistantMonsterMain, hero.monsterUniqueId);
}

test('a vice general can join a hero of his camp, gain a level, and leave again', async () => {
  const com = await open();
  const before = power();
  await tap(com.tm('按钮_副将'));
  const picker = DI.CtrlMgr.CtrlHero.AssistantMonsterListPutOn.ui!.com;
  // The player owns four vice generals, but the one of the other camp is not offered.
  expect(rowsOf(picker)).toHaveLength(3);
  await tap(picker.tm('按钮_选择'));
  expect(game.tips).toEqual(['请先选择副将']);
  await tap(rowsOf(picker)[0].tm('按钮_长按点击'));
  await tap(picker.tm('按钮_选择'));
  await clock.pass(60);
  expect([com.tm('lb_name').text, com.tmc('已选择副将').selectedPage]).toEqual(['周仓', '是']);
  expect(power()).toBeGreaterThan(before);
  expect(MonsterVO.of(hero).getFightValue()).toBe(power());

  // With gold and books in plenty, the missing fodder is the one thing left that can stop the
  // upgrade, as the next tip shows.
  game.change(player =>
    player.gain([Currency.gold, drillBook].map(refId => ({ refId, number: 10_000_000 }))),
  );
  await tap(com.tm('按钮_升级'));
  expect(game.tips.at(-1)).toBe('请先选择同名副将');
  await tap(rowsOf(com, 'list_cost')[0]);
  const fodder = UIProxyMgr.instance.getUIProxy(SelectAssistantMonster)!.ui!.com;
  await tap(rowsOf(fodder)[0].tm('按钮_长按点击'));
  await tap(fodder.tm('btn_sure'));
  // Two taps at once must count as one upgrade: the list below shows level 2, not 3, and a single
  // copy consumed.
  await Promise.all([tap(com.tm('按钮_升级')), tap(com.tm('按钮_升级'))]);
  await clock.pass(60);
  expect(game.tips.at(-1)).toBe('副将升级成功');
  expect(generals().map(({ level, refId }) => [refId, level])).toEqual([
    [zhouCang, 2],
    [zhouCang, 1],
    [caoHong, 1],
  ]);

  // The power must return exactly to its first value, although the vice general has meanwhile
  // risen to level 2.
  await tap(com.tm('按钮_卸下'));
  await clock.pass(60);
  expect([hero.assistantMonsterUniqueId, power(), generals()[0].hadPutOn]).toEqual([0, before, false]);
});

// Each case breaks one condition: level 50 is high enough but the camp differs, while at level 10
// the camp fits.
test.each([
  ['one of another camp', caoHong, 50, '须选择同阵营的副将'],
  ['any as long as the player is too young', zhouCang, 10, '副将尚未解锁'],
])('%s is refused', async (_case, refId, level, reason) => {
  game.change(({ role }) => void (role.level = level));
  const general = generals().find(each => each.refId === refId)!;
  const { ModelAssistantMonster } = DI.ModelMgr;
  await ModelAssistantMonster.CmdAssistantMonsterBattleReqMsg(hero.monsterUniqueId, general.uniqueId);
  expect(game.tips).toEqual([reason]);
});

test('a vice general is free again after his hero was consumed', async () => {
  const [general] = generals();
  await DI.ModelMgr.ModelAssistantMonster.CmdAssistantMonsterBattleReqMsg(
    hero.monsterUniqueId,
    general.uniqueId,
  );
  // `general` was fetched before the request, so this also checks that an existing wrapper sees
  // the new state of its record.
  expect(general.hadPutOn).toBe(true);
  game.change(player => useUpHeroes(player, [player.records.CmdMonsterVO.get(hero.monsterUniqueId)]));
  expect(generals()[0].hadPutOn).toBe(false);
});
