/*
 * Plays both recycling tabs through their screens and compares what the dialogs promise with what
 * the player then has. All tests share one game, entered once, so heroes and goods left by one
 * test are still there in the next. For that reason they add what they need and compare with ids
 * or amounts of their own, not with fixed totals.
 */
import { beforeAll, expect, it } from 'vitest';
import { DI } from '#app/controller/di';
import { FormationType } from '#app/enum/formation';
import { Currency } from '#app/enum/goods';
import { HeroId } from '#app/enum/hero-id';
import type { CmdGoods, CmdItemVO, CmdMonsterVO } from '#app/generated/messages';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { createHero } from '#sandbox/hero/heroes';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import type { CtrlHeroRecycle } from './index';

const { yueJin, dianWei, zhaoYun } = HeroId;

let game: LocalGame;
let ctrl: CtrlHeroRecycle;

beforeAll(async () => {
  game = await LocalGame.enter();
  await import('./index');
  ctrl = DI.CtrlMgr.CtrlHeroRecycle!;
});

/**
 * Loads the main screen, taps the button of the tab and returns the component of the tab, not that
 * of the screen around it.
 */
async function open(tab: 1 | 2): Promise<Component> {
  ctrl.HeroRecycleMain.load();
  await screensSettled();
  await tap(ctrl.HeroRecycleMain.ui!.com.tm2(`btn_${tab}`));
  return ctrl.HeroRecycleMain.getRunningTab()!.ui!.com;
}

it('heroes give back the promised goods, and the automatic choice leaves out valuable ones', async () => {
  const ids: number[] = [];
  game.change(player => {
    // Changes for the four heroes below, matched by position: an untouched 乐进, a locked 典韦, a 典韦
    // at level 12 and an untouched 赵云. Only the first may be chosen automatically.
    const change: Partial<CmdMonsterVO>[] = [{}, { isLock: true }, { level: 12 }, {}];
    for (const [at, kind] of [yueJin, dianWei, dianWei, zhaoYun].entries()) {
      ids.push(Object.assign(createHero(player, kind), change[at]).monsterUniqueId);
    }
  });
  const [plain, , trained] = ids;
  const page = await open(1);
  // Nothing is chosen yet, so a message appears instead of the dialog.
  await tap(page.tm('btn_recycle'));
  expect(game.tips).toEqual(['请选择武将']);
  await tap(page.tm('btn_auto'));
  const picked = page.tm('list_chosen', List).getItemDatas<CmdMonsterVO>();
  const inTeam = game.player.records.CmdFormationVO.get(FormationType.main).monsters.map(
    place => place.monsterUniqueId,
  );
  const spare = picked.map(({ monsterUniqueId }) => monsterUniqueId);
  // The untouched hero must be among the chosen ones. None of the other three may be, nor anyone
  // who stands in the main team.
  expect([spare.includes(plain), spare.some(id => ids.slice(1).includes(id) || inTeam.includes(id))]).toEqual(
    [true, false],
  );

  const list = page.tm('list', List);
  const at = list.getItemDatas<CmdMonsterVO>().findIndex(hero => hero.monsterUniqueId === trained);
  // A tap adds the trained hero by hand, which the automatic choice had left out.
  await tap(list.getChildAt(at));
  await tap(page.tm('btn_recycle'));
  const dialog = ctrl.HeroRecycleConfirm.ui!.com;
  // The hero with 4 stars is named before the one with 3, although it was chosen last.
  expect(dialog.tm('lb_names').text).toMatch(/^4星典韦、.*3星乐进/);
  // Read before the tap, because the dialog is closed afterwards.
  const promised = dialog.tm('list', List).getItemDatas<CmdGoods>();
  await tap(dialog.tm('btn_recycle'));
  expect(game.rewards.at(-1)).toEqual(promised);
  expect([ctrl.HeroRecycleConfirm.isLoad, game.player.records.CmdMonsterVO.find(trained)]).toEqual([
    false,
    undefined,
  ]);
  // The dismissed heroes must also leave the selection, or the counter would still include them.
  expect(page.tm('text_select').text).toBe('0');
});

it('if only useful heroes are left, a message says what they are good for', async () => {
  // One hero to spare and one worth keeping. After the first is dismissed, the automatic choice
  // finds nobody and explains why.
  game.change(player => [yueJin, dianWei].map(kind => createHero(player, kind)));
  const page = await open(1);
  await tap(page.tm('btn_auto'));
  await tap(page.tm('btn_recycle'));
  await tap(ctrl.HeroRecycleConfirm.ui!.com.tm('btn_recycle'));
  await tap(page.tm('btn_auto'));
  expect(game.tips.at(-1)).toBe('多余的四星武将可去升星大厅助人升星');
});

it('the chosen number of fragments becomes souls, once even for two quick taps', async () => {
  // The item id of a hero's fragments is the hero's id plus 100,000.
  game.gain({ refId: zhaoYun + 100_000, number: 5 });
  const before = game.player.count(Currency.heroSouls);
  const page = await open(2);
  const list = page.tm('list', List);
  const at = list.getItemDatas<CmdItemVO>().findIndex(({ itemRefId }) => itemRefId === zhaoYun + 100_000);
  await tap(list.getChildAt(at));
  // The amount starts at all 5 fragments, so three taps leave 2.
  for (let times = 0; times < 3; times++) await tap(page.tm('com_amount.btn_less'));
  await tap(page.tm('btn_split'));
  const dialog = ctrl.HeroRecycleCardConfirm.ui!.com;
  // The pattern leaves room for the colour tags around the number and the name.
  expect(dialog.tm('lb_desc').text).toMatch(/^本次分解.*>?2.*赵云碎片.*可获得以下资源：$/);
  const key = dialog.tm('btn_split');
  // Both taps start before either is answered. A single split leaves 5 - 2 = 3 fragments and adds
  // 8 souls; a second one would leave 1 and add 16.
  await Promise.all([tap(key), tap(key)]);
  expect([game.player.count(zhaoYun + 100_000), game.player.count(Currency.heroSouls) - before]).toEqual([
    3, 8,
  ]);
  expect(ctrl.HeroRecycleCardConfirm.isLoad).toBe(false);
});

it('the help button shows and hides the rules', async () => {
  await open(1);
  const { com } = ctrl.HeroRecycleMain.ui!;
  const rules = com.tm('com_tip');
  // Starts with the state before any tap, which shows that the rules are hidden at first.
  const seen = [rules.visible];
  for (let times = 0; times < 2; times++) {
    await tap(com.tm('btn_help'));
    seen.push(rules.visible);
  }
  expect([seen, rules.tm('list', List).numItems]).toEqual([[false, true, false], 3]);
});
