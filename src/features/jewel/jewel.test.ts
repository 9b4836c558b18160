/*
 * Plays the bead features from end to end against a local game: screens are opened and tapped, and
 * the tests then compare beads, power, tips and goods. Each test starts from a fresh game with
 * trained heroes, and the helpers below give beads, put them on and find rows. Goods and beads are
 * added on the game's side, while most checks read the client's cache, so a passing test also
 * shows that the changes have reached the client.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { Currency } from '#app/enum/goods';
import { MonsterVO } from '#app/game/hero/monster-vo';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { CmdPreciousBeadOperateType } from '#app/generated/enums';
import type { CmdPreciousBeadVO } from '#app/generated/messages';
import { RequestPreciousBeadGuardInfo } from '#app/generated/requests';
import { Component } from '#platform/ui/component';
import { day } from '#sandbox/core/durations';
import { useUpHeroes } from '#sandbox/hero/heroes';
import { clock } from '#test/headless/clock';
import { agree, isOpen, rowsOf, screen } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import { trainHeroes } from '#test/net/strengthen';

const { diamonds } = Currency;
const [charm, powder, flame, gauze, perfectPack] = [200_520, 200_521, 200_522, 200_523, 200_524];
const [attack, life, defence, speed] = [1, 2, 3, 4];
/**
 * Builds a bead's `refId` from its parts: `kind(5, attack, 1)` is 2,300,000 + 50,000 + 1,000 + 1 =
 * 2,351,001. Enhancing raises the last part, smelting the order.
 */
const kind = (order: number, type: number, stage = 0) => 2_300_000 + order * 10_000 + type * 1000 + stage;

let game: LocalGame;

beforeEach(async () => {
  game = await LocalGame.enter({ features: ['jewel'] });
  // Loading the module registers the controller, which the tests reach through `DI.CtrlMgr`.
  await import('./index');
  game.change(player => {
    player.role.level = 80;
    trainHeroes(player, { star: 12 });
  });
});

const model = () => DI.ModelMgr.ModelJewel;
const hero = () => DI.CacheMgr.getTlCmdHero()[0];
/**
 * The power stored with the hero, as opposed to the one that `MonsterVO` calculates.
 */
const power = () => hero().configInfo!.monsterPower;
const owned = () => DI.CacheMgr.getTlCmdPreciousBeadVO();
const enrich = (...refIds: number[]) => game.gain(refIds.map(refId => ({ refId, number: 100_000 })));

/**
 * Returns just the new beads, all at stage 0. This relies on the cache listing new beads after the
 * known ones.
 */
function give(order: number, type: number, number = 1): CmdPreciousBeadVO[] {
  const known = owned().length;
  game.gain({ refId: kind(order, type), number });
  return owned().slice(known);
}

async function open(name: string): Promise<Component> {
  await screensSettled();
  return screen(name);
}

test('a bead is found in the sea, put on, enhanced, smelted and taken off again', async () => {
  DI.CtrlMgr.CtrlJewel!.openLayerJewelExplore();
  const sea = await open('JewelExplore');
  await tap(sea.tm('按钮_抽奖一次'));
  expect([owned().length, sea.tmc('免费探索').selectedIndex]).toEqual([1, 0]);

  DI.CtrlMgr.CtrlJewel!.openLayerJewelHero(hero().monsterUniqueId);
  const com = await open('JewelFourGuard');
  // Taken before a bead is worn, to measure the gain now and to compare again once the bead is
  // off.
  const bare = power();
  const [found] = give(5, attack);
  // Slot 2 is still locked without enhancements, so the tap leaves the overview, page 0, open.
  await tap(com.tm('宝珠2'));
  expect(com.tmc('类型').selectedIndex).toBe(0);
  await tap(com.tm('宝珠1'));
  // The bead from the sea and the one just given.
  expect(rowsOf(com, 'list_jewel').length).toBe(2);
  await tap(rowsOf(com, 'list_jewel')[0]);
  const details = await open('BagJewelDetails');
  // Strips everything but the digits, so that the promised gain can be compared with the real one.
  const gain = Number(details.tm('lb_gain').text.replace(/\D/g, ''));
  await tap(details.tm('btn_put_on'));
  // The bead sits in slot 1, the power has risen by the promised gain, and page 2, the details,
  // has opened.
  expect([found.slot, power() - bare, com.tmc('类型').selectedIndex]).toEqual([1, gain, 2]);

  enrich(powder);
  give(1, life, 2);
  // The bar now shows the tabs for a chosen bead, so index 1 is enhancement, not formations.
  await tap(rowsOf(com, 'list_tab')[1]);
  // No material has been picked yet, so this attempt has to fail with a tip.
  await tap(com.tm('宝珠强化.按钮_强化'));
  expect(game.tips).toEqual(['道具不足']);
  await tap(rowsOf(com.tm('宝珠强化', Component), 'list_cost')[0]);
  const choice = await open('SelectJewelMaterials');
  // The cost is one bead. The second pick is therefore refused and the count stays at 1/1.
  await tap(rowsOf(choice, 'list')[0].tm('按钮_选择'));
  await tap(rowsOf(choice, 'list')[1].tm('按钮_选择'));
  expect([game.tips.at(-1), choice.tm('lb_selNum').text]).toEqual(['选择上限', '已选择：1/1']);
  await tap(choice.tm('btn_sure'));
  const before = power();
  await tap(com.tm('宝珠强化.按钮_强化'));
  expect([game.tips.at(-1), found.beadRefId, power() - before]).toEqual([
    '强化成功',
    kind(5, attack, 1),
    2200,
  ]);

  enrich(flame);
  await tap(rowsOf(com, 'list_tab')[2]);
  expect(com.tm('宝珠神炼.文本_神炼加成').text).toBe('1815');
  await tap(com.tm('宝珠神炼.按钮_神炼'));
  // Smelting takes the bead from order 5 to 6 and keeps its stage 1. The gain shown beforehand is
  // found among its attributes.
  expect([found.beadRefId, found.attribute.some(({ attributeValue }) => attributeValue === 1815)]).toEqual([
    kind(6, attack, 1),
    true,
  ]);
  // The bead has no further kind to be smelted into, so the tab answers with a tip.
  await tap(rowsOf(com, 'list_tab')[2]);
  expect(game.tips.at(-1)).toBe('当前宝珠无法神炼');
  await tap(com.tm('宝珠详情.按钮_卸下'));
  // Slot 0 means not worn. The power is back at its first value and the overview is open.
  expect([found.slot, power(), com.tmc('类型').selectedIndex]).toEqual([0, bare, 0]);
});

test('a bead replaces a worn one, or gives it an attribute and is used up', async () => {
  enrich(gauze);
  // Three beads of the same order: one to wear, one to replace it, one to be used up.
  const [worn, other, material] = [...give(4, attack), ...give(4, defence), ...give(4, speed)];
  await beadsOn(worn);
  DI.CtrlMgr.CtrlJewel!.openLayerJewelHero(hero().monsterUniqueId);
  const com = await open('JewelFourGuard');
  await tap(com.tm('宝珠1'));
  await tap(com.tm('宝珠详情.按钮_更换'));
  let panel = await open('JewelExtend');
  // Confirming without a choice must show a tip and change nothing.
  await tap(panel.tm('btn_confirm'));
  expect(game.tips).toEqual(['请选择宝珠']);
  await tap(rowsOf(panel, 'list_item')[rowIndex(panel, '辉光玄水珠')]);
  await tap(panel.tm('btn_confirm'));
  // The two beads have changed places, and the panel, still open, shows the new one on its left.
  expect([worn.slot, other.slot, panel.tm('com_left.文本_名称').text]).toEqual([0, 1, '辉光玄水珠']);
  await tap(panel.tm('btn_close'));

  // Selects the bead in slot 1, so that the bar offers its tabs.
  await tap(com.tm('宝珠1'));
  await tap(rowsOf(com, 'list_tab')[1]);
  await tap(com.tm('宝珠强化.按钮_传承'));
  panel = await open('JewelExtend');
  await tap(rowsOf(panel, 'list_item')[rowIndex(panel, '辉光追风珠')]);
  await tap(panel.tm('btn_confirm'));
  const last = await open('JewelExtending');
  // The first attribute of the material is fixed and can't be passed on; the second one can.
  const [fixed, given] = rowsOf(last.tm('com_right', Component), 'list');
  // Read now, because the window is closed by the time the name is compared.
  const name = given.tm('文本_描述').text;
  await tap(last.tm('按钮_传承'));
  await tap(fixed);
  await tap(rowsOf(last.tm('com_left', Component), 'list')[1]);
  await tap(last.tm('按钮_传承'));
  // The first tip came from the panel before. The others follow the steps above: nothing chosen, a
  // fixed attribute tapped, and a target without a source.
  expect(game.tips.slice(1)).toEqual(['请选择被传承属性', '不能传承固定资质', '请选择传承属性']);
  await tap(given);
  await tap(last.tm('按钮_传承'));
  await agree();
  // The material is gone from the cache and the window has closed by itself.
  expect([DI.CacheMgr.getCmdPreciousBeadVO(material.beadUniqueId), isOpen('JewelExtending')]).toEqual([
    undefined,
    false,
  ]);
  // The attribute taken over is the one in state 2. Its name must occur in the text that was shown
  // for the material.
  const accepted = other.attribute.find(({ attributeState }) => attributeState === 2)!;
  const row = DI.Ref.RefMgrpreciousBeadAttributeRef.getRef('refId', accepted.attributeRefId)!;
  expect(name).toContain(row.name);
});

/**
 * Finds a row by the bead's name, so the tests don't depend on the order of the list. Without a
 * match it returns −1, and there is no row to tap.
 */
function rowIndex(panel: Component, name: string): number {
  return rowsOf(panel, 'list_item').findIndex(row => row.tm('文本_描述').text === name);
}

/**
 * Puts the beads into slots 1, 2 and so on of the first hero, in the order given. It goes through
 * the model, without a screen.
 */
const beadsOn = (...worn: CmdPreciousBeadVO[]) =>
  Promise.all(
    worn.map(({ beadUniqueId }, at) =>
      model().requestSwitchOrUnloadJewel(
        CmdPreciousBeadOperateType.BEAD_LOAD,
        hero().monsterUniqueId,
        at + 1,
        beadUniqueId,
      ),
    ),
  );

test('two parts of a cost take different beads, and locked beads are never used up', async () => {
  enrich(powder);
  const [worn] = give(5, attack);
  game.change(({ records }) => {
    // Set directly to stage 8, since the step to stage 9 costs beads in two separate parts.
    records.CmdPreciousBeadVO.get(worn.beadUniqueId).beadRefId = kind(5, attack, 8);
  });
  await beadsOn(worn);
  // Three beads, of which the first gets locked, leave two as material.
  const [locked] = give(2, attack, 3);
  await model().requestLockJewel(locked.beadUniqueId);
  DI.CtrlMgr.CtrlJewel!.openLayerJewelHero(hero().monsterUniqueId);
  const com = await open('JewelFourGuard');
  await tap(com.tm('宝珠1'));
  await tap(rowsOf(com, 'list_tab')[1]);
  // A function, because the rows have to be read again after each pick.
  const needs = () => rowsOf(com.tm('宝珠强化', Component), 'list_cost');
  const offered: number[] = [];
  for (const need of [0, 1]) {
    await tap(needs()[need]);
    const choice = await open('SelectJewelMaterials');
    offered.push(rowsOf(choice, 'list').length);
    await tap(rowsOf(choice, 'list')[0].tm('按钮_选择'));
    await tap(choice.tm('btn_sure'));
  }
  // The first part is offered both unlocked beads, the second only the one that is left. Both
  // parts then show 1/1.
  expect([offered, needs().map(row => row.tm('title').text)]).toEqual([
    [2, 1],
    ['1/1', '1/1', '90'],
  ]);
  // Has to be asked before the tap, which uses up the material.
  const isReady = model().checkJewelCanUp(worn.beadUniqueId);
  await tap(com.tm('宝珠强化.按钮_强化'));
  // Both picked beads are gone, while the worn bead, now at stage 9, and the locked one remain.
  expect([isReady, worn.beadRefId, owned()]).toEqual([true, kind(5, attack, 9), [worn, locked]]);
});

test('exploring is free once a day, then costs charms, or diamonds if the player agrees', async () => {
  const count = (refId: number) => game.player.count(refId);
  game.gain({ refId: diamonds, number: 2000 });
  const before = count(diamonds);
  DI.CtrlMgr.CtrlJewel!.openLayerJewelExplore();
  const sea = await open('JewelExplore');
  const badge = () => DI.ModelMgr.ModelRedDot.getIsActive([RedDotType.RDJewelExplore]);
  expect(badge()).toBe(true);
  await tap(sea.tm('按钮_抽奖一次'));
  await tap(sea.tm('按钮_抽奖一次'));
  // The first tap was free. The second has found no bead yet, because it waits for the player's
  // consent to pay.
  expect([owned().length, badge(), isOpen('ProxyTip')]).toEqual([1, false, true]);
  await agree();
  expect([owned().length, before - count(diamonds)]).toEqual([2, 150]);
  game.gain({ refId: charm, number: 10 });
  await tap(sea.tm('按钮_抽奖十次'));
  // Ten charms pay for ten beads: 2 + 10 = 12. The diamonds spent stay at 150.
  expect([owned().length, count(charm), before - count(diamonds)]).toEqual([12, 0, 150]);
  // If the player agrees only after midnight, exploring is free again.
  await tap(sea.tm('按钮_抽奖一次'));
  // The day changes between question and answer, so the thirteenth bead must cost nothing although
  // the player agreed to pay.
  await game.nextDay();
  await agree();
  expect([owned().length, before - count(diamonds)]).toEqual([13, 150]);
  await tap(sea.tm('按钮_详情记录'));
  expect(rowsOf(await open('ExploreRecord'), 'list_record').length).toBeGreaterThan(5);
  // Moves just the clock, without the game's own change of day. The counts must still come back as
  // 0.
  clock.now += day;
  expect((await model().requestExploreInfo())!).toEqual({ allExploreNum: 0, freeExploreNum: 0 });
});

test('a pack gives a bead with the perfect attributes that the player has chosen', async () => {
  game.gain({ refId: perfectPack, number: 2 });
  DI.CtrlMgr.CtrlBag.showPanelJewelGiftBag3({ refId: perfectPack, number: 1, limitNum: 2 });
  const com = await open('JewelGiftBagSelect');
  const names = () => rowsOf(com, 'list').map(row => row.tm('文本_资质描述').text);
  expect(names()).toEqual(['生命', '防御', '速度']);
  await tap(rowsOf(com, 'list')[0]);
  await tap(com.tm('按钮_选择'));
  await tap(rowsOf(com, 'list_tab')[2]);
  expect(names()).toContain('猛将攻击');
  await tap(rowsOf(com, 'list')[0]);
  await tap(rowsOf(com, 'list')[1]);
  // One attribute isn't enough to open the pack, hence the first tip. The third one tapped exceeds
  // the limit of two, hence the second.
  expect(game.tips).toEqual(['请选择资质', '最多选择2条属性']);
  // Two quick taps open only one pack.
  await Promise.all([tap(com.tm('按钮_选择')), tap(com.tm('按钮_选择'))]);
  const attributes = owned()[0].attribute.map(({ attributeRefId }) => attributeRefId);
  // Two packs were given, so one left over shows that the second tap opened nothing.
  expect([owned()[0].beadRefId, attributes.slice(0, 3), game.player.count(perfectPack)]).toEqual([
    kind(5, attack),
    [5002, 5021, 51],
    1,
  ]);
});

test('two quick taps take a bead off once, without an error message', async () => {
  const [worn] = give(1, attack);
  await beadsOn(worn);
  const { BEAD_UNLOAD } = CmdPreciousBeadOperateType;
  const takeOff = () => model().requestSwitchOrUnloadJewel(BEAD_UNLOAD, hero().monsterUniqueId, 1);
  // Both requests start before either has been answered. The list of tips has to stay empty.
  await Promise.all([takeOff(), takeOff()]);
  expect([worn.slot, game.tips]).toEqual([0, []]);
});

test('client and server calculate the same power for a hero, whatever beads are worn', async () => {
  // Five orders with four types each give 20 beads.
  const pool = [1, 2, 3, 4, 5].flatMap(order =>
    [attack, life, defence, speed].flatMap(type => give(order, type)),
  );
  const { BEAD_LOAD, BEAD_UNLOAD } = CmdPreciousBeadOperateType;
  game.change(({ records }) => {
    // Raises each bead to stage 10, so that formations count towards the power as well.
    for (const bead of records.CmdPreciousBeadVO.all()) bead.beadRefId += 10;
  });
  // The slots take turns, and steps of 7 through 20 beads reach each bead once before one repeats.
  // Every fifth step takes a bead off instead. The last such step is 34, for slot 3, which step 38
  // fills again. A fortieth step would empty slot 4.
  for (let step = 0; step < 39; step++) {
    const slot = (step % 4) + 1;
    const { beadUniqueId } = pool[(step * 7) % pool.length];
    const operation = step % 5 === 4 ? BEAD_UNLOAD : BEAD_LOAD;
    await model().requestSwitchOrUnloadJewel(operation, hero().monsterUniqueId, slot, beadUniqueId);
    expect(MonsterVO.of(hero()).getFightValue()).toBe(power());
  }
  const worn = owned().filter(({ slot }) => slot);
  // Four beads at stage 10 make a total of 40 enhancements.
  expect([worn.length, hero().beadGuard!.totalEnhance]).toEqual([4, 40]);
  game.change(player => useUpHeroes(player, [player.records.CmdMonsterVO.get(hero().monsterUniqueId)]));
  // Checks the same bead objects as before: once the hero is used up, they must have neither a
  // slot nor a wearer.
  expect(worn.some(({ slot, monsterUniqueId }) => slot || monsterUniqueId)).toBe(false);
});

test('a hero with too few stars shows no badge; for others the guard is requested once', async () => {
  const send = vi.mocked(DI.Net.send);
  // Counts only these requests, since other features send some, too.
  const asked = () =>
    send.mock.calls.filter(([request]) => request instanceof RequestPreciousBeadGuardInfo).length;
  const told = vi.fn();
  // The second hero, since the first is the one that `hero()` returns for the other tests.
  const { monsterUniqueId } = DI.CacheMgr.getTlCmdHero()[1];
  game.change(({ records }) => {
    records.CmdMonsterVO.get(monsterUniqueId).star = 8;
  });
  // Forgets requests sent while the game was starting, so that the counts below begin at 0.
  send.mockClear();
  await model().checkRdShow(monsterUniqueId, false, told);
  // With 8 stars there is no request, and the callback isn't called at all.
  expect([asked(), told.mock.calls]).toEqual([0, []]);
  game.change(({ records }) => {
    records.CmdMonsterVO.get(monsterUniqueId).star = 9;
  });
  await model().checkRdShow(monsterUniqueId, false, told);
  await model().checkRdShow(monsterUniqueId, false, told);
  // With 9 stars both calls report a badge, but the second one gets by without a new request.
  expect([asked(), told.mock.calls]).toEqual([1, [[true], [true]]]);
});

test('many beads can be taken apart at once, with the selection of the last time', async () => {
  // The two middle steps below protect `shell` by a lock and `best` by its mark, so `ember` and
  // `leaf` remain to be taken apart.
  const [ember, leaf, shell, best] = [give(2, attack), give(2, life), give(1, defence), give(2, life)].flat();
  await model().requestLockJewel(shell.beadUniqueId);
  game.change(({ records }) => (records.CmdPreciousBeadVO.get(best.beadUniqueId).excellent = true));
  const window = async () => {
    DI.CtrlMgr.CtrlBag.BagJewelResolve.load();
    return open('BagJewelResolve');
  };
  const com = await window();
  expect(com.tm('lb_count').text).toBe('将分解2颗宝珠');
  // Deselects the first type, attack, which saves `ember`.
  await tap(rowsOf(com, 'list_type')[0]);
  const send = vi.mocked(DI.Net.send);
  send.mockClear();
  await tap(com.tm('btn_ok'));
  await agree();
  // However many beads are chosen, a single message has to be sent.
  expect(send).toHaveBeenCalledOnce();
  expect([isOpen('BagJewelResolve'), owned()]).toEqual([false, [ember, shell, best]]);

  const again = await window();
  // The selection was remembered: `ember` is still left out, and the other two are protected, so
  // nothing is chosen.
  expect([again.tm('lb_count').text, leaf.slot]).toEqual(['将分解0颗宝珠', 0]);
  await tap(again.tm('btn_keep'));
  const [shown] = rowsOf(again);
  expect(shown.tmc('极品').selectedIndex).toBe(1);
});
