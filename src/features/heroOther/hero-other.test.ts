/*
 * Plays the array feature through its real screens against a local game: upgrading an array,
 * choosing one for a team, and the effect of arrays in battle. Each test enters a new game, so
 * nothing that one test studies or buys reaches the next. Tests prepare the player by changing the
 * game's records directly, tap buttons, and then compare what the screen shows with what the
 * records hold.
 */
import { beforeEach, expect, it } from 'vitest';
import { DI } from '#app/controller/di';
import { enumBattleType } from '#app/enum/battle-type';
import { AttributeType } from '#app/enum/fight';
import { FormationType } from '#app/enum/formation';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency } from '#app/enum/goods';
import { CtrlHero } from '#app/game/hero/ctrl-hero';
import { MonsterVO } from '#app/game/hero/monster-vo';
import type { CmdTacticalVO } from '#app/generated/messages';
import type { Component } from '#platform/ui/component';
import { playerArmy } from '#sandbox/battle/armies';
import { arrayGains } from '#sandbox/battle/array-gains';
import { fight } from '#sandbox/battle/battle';
import { clock } from '#test/headless/clock';
import { rowsOf, screen } from '#test/headless/open';
import { screensSettled, tapAndWait as tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';

/**
 * Array ids. `plain` is the one that the main team uses at the start.
 */
const [plain, tianFu, fengYang, longFei] = [1, 2, 3, 4];
/**
 * Goods that the first test hands out together with gold to pay for the upgrades.
 */
const [drawing, banner] = [200_486, 200_487];

let game: LocalGame;

beforeEach(async () => {
  game = await LocalGame.enter({ features: ['hero-other'] });
  await import('./index');
  game.change(({ role }) => (role.level = 46));
  // The server sends the arrays together with the answer to the next request.
  await DI.ModelMgr.ModelHero.cmdMonsterLockReqMsg(hero().monsterUniqueId);
});

/**
 * Reads the cache at each call, so that assertions after an upgrade don't look at a hero that was
 * fetched earlier.
 */
const hero = () => DI.CacheMgr.getTlCmdHero()[0];
const titles = (page: Component, list: string) => rowsOf(page, list).map(row => row.tm('title').text);
/**
 * Writes the record straight into the game, without the costs and requests of real upgrades.
 */
const study = (array: CmdTacticalVO) => game.change(({ records }) => records.CmdTacticalVO.put(array));

async function openArrays(): Promise<Component> {
  await DI.ModelMgr.ModelTask.openFuncById(eCARD_FUNCTION_TYPE.tactical);
  await screensSettled();
  return screen('TacticalUp');
}

it('an array is upgraded by levels and grades, and makes all heroes stronger', async () => {
  const page = await openArrays();
  // The default array can't be upgraded and must be missing from the list.
  expect(rowsOf(page, 'list').map(row => row.tm('lb_name').text)).not.toContain('方圆阵');
  expect([page.tm('panel_bg.title').text, titles(page, 'list_prop')]).toEqual([
    '天覆阵(Lv0)',
    ['生命:0', '攻击:0', '防御:0'],
  ]);
  // Nothing has been given to the player yet, so this tap only brings up the message about missing
  // goods.
  await tap(page.tm('btn_sure'));
  expect(game.tips.at(-1)).toBe('阵图不足');

  game.gain([Currency.gold, drawing, banner].map(refId => ({ refId, number: 1e7 })));
  // Kept from before the upgrades, to compare with the power after them.
  const power = hero().configInfo!.monsterPower;
  // Twelve taps lead from level 0 to level 12, the last one that grade 1 allows.
  for (let level = 1; level <= 12; level++) await tap(page.tm('btn_sure'));
  expect(titles(page, 'list_prop')).toEqual(['生命:1.00%', '攻击:1.00%', '防御:1.00%']);
  expect(hero().configInfo!.monsterPower).toBeGreaterThan(power);
  expect(MonsterVO.of(hero()).getFightValue()).toBe(hero().configInfo!.monsterPower);

  expect([page.tm('btn_sure').text, rowsOf(page, 'list_use_porp')[1].tm('lb_prompt').text]).toEqual([
    '进阶',
    '12级可进阶',
  ]);
  // The first tap raises the grade from 1 to 2 and leaves level 12 as it is. The second then
  // reaches level 13.
  await tap(page.tm('btn_sure'));
  await tap(page.tm('btn_sure'));
  expect(game.player.records.CmdTacticalVO.get(tianFu)).toMatchObject({ level: 13, grade: 2 });

  // No level follows 60, so the open screen must switch to the page for the maximum, list no costs
  // and hide the hint about the next gain (index 0).
  study({ refId: tianFu, level: 60, grade: 5 });
  await clock.pass(60);
  expect([
    page.tmc('满级').selectedPage,
    rowsOf(page, 'list_consume'),
    page.tmc('属性提示').selectedIndex,
  ]).toEqual(['是', [], 0]);
  // Another array that hasn't been studied must bring back the normal page, with nothing left over
  // from the one at its maximum.
  await tap(rowsOf(page, 'list')[1]);
  expect([page.tm('panel_bg.title').text, page.tmc('满级').selectedPage]).toEqual(['风扬阵(Lv0)', '否']);
});

it('a team uses the array that the player has chosen for it', async () => {
  const team = () => game.player.records.CmdFormationVO.get(FormationType.main);
  expect(team().tacticalRefId).toBe(plain);
  CtrlHero.instance.heroFormation.load();
  await screensSettled();
  const editor = CtrlHero.instance.heroFormation.ui!.com;
  expect(editor.tmc('战阵').selectedPage).toBe('是');
  // Only this array is studied. The one in the second row stays at level 0 and must be refused
  // below.
  study({ refId: longFei, level: 7, grade: 1 });

  await tap(editor.tm('btn_front'));
  const choices = rowsOf(screen('TacticalChange'), 'list');
  expect(choices.slice(0, 4).map(row => row.tmc('使用中').selectedPage)).toEqual(['是', '否', '否', '否']);
  await tap(choices[1].tm('btn_use'));
  expect([game.tips.at(-1), team().tacticalRefId]).toEqual(['该战阵尚未升级，无法使用', plain]);
  await tap(choices[3].tm('btn_use'));
  expect([team().tacticalRefId, editor.tm('btn_front.lb_lv').text]).toEqual([longFei, '7']);
});

it("an army gains from its array in battle, and from one that beats the other army's", () => {
  // Both sides get the same team, so any difference comes from the arrays alone.
  const army = (refId: number) => ({
    ...playerArmy(game.player, FormationType.main),
    array: { refId, level: 1, grade: 1 },
  });
  // Returns a list and not a sum, so that "no such effect" (`[]`) can be told from an effect of 0.
  const damage = (own: number, other: number) =>
    arrayGains(army(own), army(other))
      .filter(({ type }) => type === AttributeType.damageAdd)
      .map(({ incValue }) => incValue);
  // The first array beats the second: 500 for its own side, -500 for the other when the sides are
  // swapped. The first and the fourth don't affect each other.
  expect([damage(tianFu, fengYang), damage(fengYang, tianFu), damage(tianFu, longFei)]).toEqual([
    [500],
    [-500],
    [],
  ]);
  const report = fight({
    left: army(tianFu),
    right: army(fengYang),
    seed: 1,
    fightType: enumBattleType.stage,
  });
  expect([report.leftBattleInfo.tacticalInfo?.refId, report.rightBattleInfo.tacticalInfo?.refId]).toEqual([
    tianFu,
    fengYang,
  ]);
});
