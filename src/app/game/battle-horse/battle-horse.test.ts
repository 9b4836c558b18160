/*
 * Plays through the battle horse features in a local game: riding, levels, skill transfer,
 * exchange, cultivation, awakening, sharing and taming. All tests share one game that is entered
 * once, so those that need a known stable empty it first and then add their own horses. They work
 * through taps on the open pages and check both the texts shown and the records behind them. The
 * helpers read hero, horses and tab anew on each call, because taps and changes replace what was
 * there before.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { Currency } from '#app/enum/goods';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import type { CmdBattleHorseVO } from '#app/generated/messages';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { ProgressBar } from '#platform/ui/progress-bar';
import { horseGoods } from '#ref/shared/battle-horse-goods';
import { createHorse } from '#sandbox/battle-horse/handlers-stable';
import { refreshHero } from '#sandbox/hero/handlers-growth';
import { agree, isOpen, openScreen, refuse, rowsOf, screen } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';

const { diamonds } = Currency;
const { fodder, grain, lasso, teaching, spirit } = horseGoods;
/**
 * An awakened horse has the id of the original plus 100: 2500001 becomes 2500101.
 */
const [redHare, shadow, brown, teacher] = [2500001, 2500003, 2500008, 2505001];
/** Skill ids: the last three digits are kind, quality and level. */
const [strikeRed3, strikePurple1, bodyOrange1, armourPurple2] = [760153, 760131, 760241, 760332];

let game: LocalGame;

beforeAll(async () => {
  // The level and stars are set once for all tests. `refreshHero` comes after the star, so that it
  // works with the new value.
  game = await LocalGame.enter({ features: ['battle-horse', 'summon'] });
  game.change(player => {
    player.role.level = 60;
    for (const hero of player.records.CmdMonsterVO.all()) {
      hero.star = 6;
      refreshHero(player, hero);
    }
  });
});

/**
 * These are functions because the game is entered only in `beforeAll`; there would be nothing to
 * read while the module loads.
 */
const ctrl = () => DI.CtrlMgr.CtrlBattleHorse;
const hero = () => DI.CacheMgr.getTlCmdHero()[0];
const horses = () => DI.CacheMgr.getTlCmdBattleHorseVO();
/**
 * Use it only while the hero rides a horse. The `!` hides a missing one from the type checker.
 */
const ridden = () => DI.ModelMgr.ModelBattleHorse.getHeroBattleHorse(hero().monsterUniqueId)!;

/**
 * Fields in `change` override those of the created horse. The callback has to run before
 * `game.change` returns, since `id` is returned right after it.
 */
function addHorse(refId: number, skills: number[], change: Partial<CmdBattleHorseVO> = {}): number {
  let id = 0;
  game.change(player => {
    id = Object.assign(createHorse(player, refId, skills), change).uniqueId;
  });
  return id;
}

/** Removes all horses. */
function clearStable(): void {
  game.change(({ records }) => {
    for (const { uniqueId } of records.CmdBattleHorseVO.all()) records.CmdBattleHorseVO.delete(uniqueId);
    // Heroes must lose their reference as well, or they would still point to a horse that no
    // longer exists.
    for (const each of records.CmdMonsterVO.all()) each.battleHorseUniqueId = 0;
  });
}

async function openStable(): Promise<Component> {
  return openScreen(ctrl().BattleHorse, hero());
}

/**
 * Call it again after switching tabs; a component kept from before belongs to the old tab.
 */
const tab = () => ctrl().BattleHorse.getRunningTab()!.ui!.com as Component;

/**
 * Needs the stable open on the page with the hero's horse. Tests call it while the stable has a
 * single horse, so the first row is sure to be the one they want.
 */
async function rideFirst(): Promise<void> {
  await tap(tab().tm('组件_战马形象.按钮_战马'));
  await tap(rowsOf(ctrl().BattleHorseReplace.ui!.com)[0].tm('按钮_选择'));
}

it.each([
  [redHare, 9, ['', '10级解锁', '20级解锁', '40级解锁', '60级解锁', '觉醒解锁']],
  [redHare + 100, 10, ['', '', '20级解锁', '40级解锁', '60级解锁', '']],
  [brown, 60, ['', '', '', '', '']],
])('the slots of horse %i at level %i show the unlock tips %j', (refId, level, tips) => {
  const horse = { refId, level, cultivation: 0, tlBattleHorseAttachedSkill: [] } as never;
  const { tlBattleHorseSkillInfo } = DI.ModelMgr.ModelBattleHorse.getBattleHorseInfo(refId, horse, true);
  // `isunlock` is true while a slot is still locked, so open slots give an empty text. At level 9
  // just the first slot is open; at level 10 the second opens too. The sixth slot depends on
  // awakening and not on the level, and the brown horse has only five.
  expect(tlBattleHorseSkillInfo.map(({ isunlock, unlockTip }) => (isunlock ? unlockTip : ''))).toEqual(tips);
});

it('a hero without a horse can choose one, and gains the power that was announced', async () => {
  clearStable();
  const stable = await openStable();
  // Without a horse the cultivation tab must not open: a tip appears and the page stays in its
  // state for heroes on foot.
  await tap(stable.tm('按钮_战马培养'));
  expect([game.tips, tab().tmc('状态').selectedPage]).toEqual([['骑乘战马后可用'], '未骑乘']);

  // The horse arrives while the page is open, so the red dot has to appear without a reload.
  addHorse(redHare, [strikePurple1]);
  expect(tab().tm('组件_战马形象').tmc('红点').selectedPage).toBe('有');
  const before = Number(hero().configInfo!.monsterPower);
  await tap(tab().tm('组件_战马形象.按钮_战马'));
  const [row] = rowsOf(ctrl().BattleHorseReplace.ui!.com);
  // Takes the digits after the plus sign and drops the comma: "+1,234" becomes 1234.
  const promised = Number(/\+([\d,]+)/.exec(row.tm('lb_gain').text)![1].replace(',', ''));
  await tap(row.tm('按钮_选择'));
  expect([tab().tmc('状态').selectedPage, tab().tm('组件_战马形象.文本_战马名字').text]).toEqual([
    '骑乘',
    '赤兔',
  ]);
  // Checking that the promise is above zero matters: otherwise a gain of 0 that was announced as 0
  // would pass.
  expect([promised > 0, Number(hero().configInfo!.monsterPower) - before]).toEqual([true, promised]);

  // Switching to another hero and back updates the page.
  for (const [each, state] of [
    [DI.CacheMgr.getTlCmdHero()[1], '未骑乘'],
    [hero(), '骑乘'],
  ] as const) {
    ctrl().BattleHorse.load(each);
    await screensSettled();
    expect(tab().tmc('状态').selectedPage).toBe(state);
  }

  await tap(tab().tm('按钮_战马_替换'));
  // Dismounting must bring the power back to exactly what it was before the ride.
  await tap(rowsOf(ctrl().BattleHorseReplace.ui!.com)[0].tm('按钮_卸下'));
  expect([tab().tmc('状态').selectedPage, Number(hero().configInfo!.monsterPower)]).toEqual([
    '未骑乘',
    before,
  ]);
});

it('fodder raises the level up to the maximum, and a tip appears when it runs out', async () => {
  clearStable();
  addHorse(redHare, []);
  await openStable();
  await rideFirst();
  game.setOwned(fodder, 20);
  await tap(tab().tm('按钮_升级'));
  // Level 2 costs 17 of the 20 fodder, which leaves 3.
  expect([ridden().level, ridden().exp, game.player.count(fodder)]).toEqual([2, 0, 3]);
  await tap(tab().tm('按钮_升级'));
  const bar = tab().tm('组件_战马形象.经验进度条', ProgressBar);
  // The remaining 3 don't reach the 27 needed for the next level, so they stay in the bar as
  // progress.
  expect([ridden().level, bar.value, bar.max]).toEqual([2, 3, 27]);
  await tap(tab().tm('按钮_升级'));
  // Sets the maximum level directly. There is still no fodder, so the second tip also shows that
  // the level is checked before the fodder.
  game.change(player => Object.assign(player.records.CmdBattleHorseVO.all()[0], { level: 100 }));
  await tap(tab().tm('按钮_升级'));
  expect(game.tips).toEqual(['粮草不足', '已满级']);
});

it('transferring skills keeps locked and better ones, and refunds the fodder of the lost horse', async () => {
  clearStable();
  // At level 10 the horse has two slots, and both are taken. The transfer therefore has to replace
  // a skill.
  addHorse(redHare, [strikePurple1, armourPurple2], { level: 10 });
  const stable = await openStable();
  await rideFirst();
  // The first skill is of the same kind as the rider's purple one but better, and the second is of
  // a kind that the rider's horse lacks. This gives the marks for an improvement and for a new
  // skill; the third slot is empty. The 12 exp come back as fodder later.
  const source = addHorse(brown, [strikeRed3, bodyOrange1], { exp: 12 });
  game.setOwned(diamonds, 1000);
  await tap(stable.tm('按钮_战马技能遗传'));
  const choose = async () => {
    await tap(tab().tm('组件_战马形象左.按钮_战马'));
    await tap(rowsOf(ctrl().BattleHorseGeneticsList.ui!.com)[0].tm('按钮_选择'));
  };
  await choose();
  const marks = rowsOf(tab(), '技能列表左').map(item => item.tmc('右下角标识').selectedPage);
  expect(marks.slice(0, 3)).toEqual(['可提升', '新', '无']);

  const price = () => tab().tm('按钮_战马遗传消耗.文本_消耗').text;
  const prices = [price()];
  // Each lock doubles the price: 50, then 100 and 200. The second tap on slot 1 unlocks it, which
  // brings back 100, and the empty slot 4 changes nothing. Slot 0 stays locked for the transfer.
  for (const slot of [0, 1, 1, 4]) {
    await tap(rowsOf(tab(), '技能列表右')[slot]);
    prices.push(price());
  }
  expect(prices, 'an empty slot can not be locked').toEqual(['50', '100', '200', '100', '100']);

  // Forgets earlier rewards, so that the check below sees just the refund.
  game.rewards.length = 0;
  await tap(tab().tm('按钮_战马遗传消耗'));
  // At this level there are two slots. The new skill replaces the unlocked one.
  expect(ridden().tlBattleHorseAttachedSkill).toEqual([
    { index: 1, refId: strikePurple1 },
    { index: 2, refId: bodyOrange1 },
  ]);
  // The source horse is used up, and one lock made the price 100 of the 1000 diamonds.
  expect([horses().some(({ uniqueId }) => uniqueId === source), game.player.count(diamonds)]).toEqual([
    false,
    900,
  ]);
  expect(game.rewards).toEqual([[expect.objectContaining({ refId: fodder, number: 12 })]]);

  // Exchanging skills with another horse removes the lock.
  addHorse(shadow, []);
  await tap(stable.tm('按钮_战马传承'));
  await tap(tab().tm('组件_战马形象左.按钮_战马'));
  await tap(rowsOf(ctrl().BattleHorseInheritList.ui!.com)[0].tm('按钮_选择'));
  await tap(tab().tm('按钮_传承'));
  await tap(stable.tm('按钮_战马技能遗传'));
  // The other horse had no skills, so the ridden one ends up with none. The price without locks is
  // 50 again.
  expect([ridden().tlBattleHorseAttachedSkill, price()]).toEqual([[], '50']);

  // Locks don't apply to other horses.
  addHorse(shadow, [strikePurple1]);
  await tap(stable.tm('按钮_战马升级'));
  await tap(tab().tm('按钮_战马_替换'));
  await tap(rowsOf(ctrl().BattleHorseReplace.ui!.com)[1].tm('按钮_选择'));
  await tap(stable.tm('按钮_战马技能遗传'));
  expect(price()).toBe('50');
});

it('grain and other horses give the announced cultivation', async () => {
  clearStable();
  addHorse(redHare, []);
  const stable = await openStable();
  await rideFirst();
  addHorse(brown, []);
  // Locked, so it must neither appear in the list nor be consumed.
  addHorse(shadow, [], { lock: true });
  game.setOwned(grain, 5);
  await tap(stable.tm('按钮_战马培养'));
  // Of the three horses only the brown one is offered: one is ridden and one is locked.
  expect(rowsOf(tab(), '材料列表')).toHaveLength(1);
  await tap(tab().tm('按钮_一键放入'));
  expect(tab().tm('文本_培养增加').text).toBe('+70');
  await tap(tab().tm('按钮_培养'));
  // The horse starts with 300, so the announced 70 make 370. The grain and the brown horse are
  // gone, which leaves two horses.
  expect([ridden().cultivation, game.player.count(grain), horses().length]).toEqual([370, 0, 2]);
  // Nothing is put in after the first round, so this tap must only give a tip.
  await tap(tab().tm('按钮_培养'));
  expect(game.tips).toEqual(['请选择消耗的材料']);

  addHorse(shadow, []);
  await tap(rowsOf(tab(), '材料列表')[0]);
  await tap(tab().tm('按钮_培养'));
  // Consuming this horse needs the player's consent. After the refusal all three are still there:
  // the ridden, the locked and the new one.
  expect(await refuse()).toBe('将消耗绝影，是否继续？');
  expect(horses()).toHaveLength(3);
});

it('two horses exchange what the player has ticked, but keep their initial cultivation', async () => {
  clearStable();
  addHorse(redHare, [strikePurple1]);
  const stable = await openStable();
  await rideFirst();
  const other = addHorse(shadow, [strikeRed3, bodyOrange1], { cultivation: 900 });
  await tap(stable.tm('按钮_战马传承'));
  // No partner is chosen yet, so this tap gives the first of the two tips expected at the end.
  await tap(tab().tm('按钮_传承'));
  await tap(tab().tm('组件_战马形象左.按钮_战马'));
  await tap(rowsOf(ctrl().BattleHorseInheritList.ui!.com)[0].tm('按钮_选择'));
  // Skills are ticked at first. This tap takes them out of the exchange, so both horses keep
  // theirs.
  await tap(tab().tm('勾选_技能'));
  await tap(tab().tm('按钮_传承'));
  const skillsOf = (horse: CmdBattleHorseVO) => horse.tlBattleHorseAttachedSkill.length;
  const origin = DI.CacheMgr.getCmdBattleHorseVO(other)!;
  // Only cultivation above the initial value moves. The other horse has 900 with an initial 50, so
  // 850 go to the ridden one: 300 + 850 = 1150. That one had nothing above its 300, so the other
  // falls back to 50.
  expect([ridden().cultivation, skillsOf(ridden()), origin.cultivation, skillsOf(origin)]).toEqual([
    1150, 1, 50, 2,
  ]);
  expect(game.tips).toEqual(['请选择传承战马', '传承成功']);
});

it('a divine horse awakens when all goods are available, and gets another slot', async () => {
  clearStable();
  addHorse(redHare, []);
  await openStable();
  await rideFirst();
  game.setOwned(grain, 300);
  // One short of the 20 needed. The grain suffices, so the tip must name the spirit.
  game.setOwned(spirit, 19);
  await tap(tab().tm('按钮_战马觉醒'));
  const dialog = ctrl().BattleHorseAwake;
  await tap(dialog.ui!.com.tm('按钮_觉醒'));
  expect(game.tips).toEqual(['天马之魂不足']);
  game.setOwned(spirit, 20);
  // The dialog has to survive the failed attempt, as the same button is tapped again.
  await tap(dialog.ui!.com.tm('按钮_觉醒'));
  expect([dialog.isLoad, ridden().refId, tab().tmc('觉醒').selectedPage]).toEqual([false, 2500101, '无']);
  const slots = DI.ModelMgr.ModelBattleHorse.getBattleHorseInfo(ridden().refId, ridden());
  // Here `isunlock: false` means that the sixth slot is open.
  expect(slots.tlBattleHorseSkillInfo.at(-1)).toMatchObject({ cmd: { index: 6 }, isunlock: false });
});

it("other players can view a shared horse; a locked horse isn't offered as material", async () => {
  clearStable();
  const id = addHorse(shadow, [strikePurple1]);
  // Replaces sending, so no chat message goes out and its arguments can be compared.
  const send = vi.spyOn(DI.ModelMgr.ModelChatNew, 'CmdChatSendReqMsg').mockResolvedValue(true);
  ctrl().BattleHorseShare.load(horses()[0]);
  await screensSettled();
  await tap(ctrl().BattleHorseShare.ui!.com.tm('按钮_分享1'));
  const playerId = game.player.id;
  // The link carries the ids of player and horse, the same two values that `openBattleHorseInfo`
  // takes below.
  expect(send.mock.calls).toEqual([
    [1, `[color=#fe823f][url=event:battleHorse+${playerId},${id}][绝影][/url][/color]`, undefined, 3],
  ]);

  ctrl().openBattleHorseInfo({ playerId, uniqueId: id });
  await screensSettled();
  const details = ctrl().BattleHorseInfo;
  expect(details.ui!.com.tm('组件_战马形象.文本_战马名字').text).toBe('绝影');
  // Closed here because the tap in the bag must open the details again, this time for the lock
  // switch.
  details.unload();
  await screensSettled();
  DI.CtrlMgr.CtrlBag.BagMain.load({ tab: '战马' });
  await screensSettled();
  const cells = rowsOf(DI.CtrlMgr.CtrlBag.BagMain.ui!.com).map(cell => cell.tm('com_item1', ViewGoods));
  const isMarked = () => DI.ModelMgr.ModelRedDot.getIsActive([RedDotType.RDBagBattleHorse]);
  // Read before the tap, since tapping on the horse removes its badge.
  const marks = [isMarked()];
  await tap(cells.find(({ refId }) => refId === shadow)!);
  expect([...marks, isMarked()]).toEqual([true, false]);
  await tap(details.ui!.com.tm('开关_锁定'));
  expect(DI.ModelMgr.ModelBattleHorse.getAllFreeBattleHorse()).toEqual([]);
});

it('choosing a skill gives an old horse that can only transfer it', async () => {
  clearStable();
  game.setOwned(teaching, 1);
  DI.CtrlMgr.CtrlBag.showItmeTipsByState({ resId: teaching }, '神驹百炼');
  await screensSettled();
  await tap(screen('ItemInfo').tm('btn_use'));
  const { com } = DI.CtrlMgr.CtrlBag.BagBattleHorseSkilldingzhi.ui!;
  // Confirming without a choice must give a tip and keep the item. The next tap chooses the second
  // skill.
  await tap(com.tm('按钮_确定'));
  await tap(rowsOf(com)[1]);
  await tap(com.tm('按钮_确定'));
  expect(game.tips[0]).toBe('请选择一种技能');
  expect(horses()).toMatchObject([{ refId: teacher, tlBattleHorseAttachedSkill: [{ refId: 760251 }] }]);
  const { ModelBattleHorse } = DI.ModelMgr;
  // The horse is hidden from the usual lists. It appears among the free ones when the third
  // argument is true, and in the list of raw records.
  const counts = [
    ModelBattleHorse.getAllBattleHorse(),
    ModelBattleHorse.getAllFreeBattleHorse(),
    ModelBattleHorse.getAllFreeBattleHorse(0, 1, true),
    ModelBattleHorse.getAllBattleHorseVO(),
  ].map(({ length }) => length);
  expect([counts, game.player.count(teaching)]).toEqual([[0, 0, 1, 1], 0]);
});

it('taming costs lassos after the free draw, and draws fill chests', async () => {
  clearStable();
  game.setOwned(lasso, 7);
  game.setOwned(diamonds, 1000);
  ctrl().BattleHorseCardPool.load();
  await screensSettled();
  const { com } = ctrl().BattleHorseCardPool.ui!;
  await tap(com.tm('按钮_驯养1次'));
  // A function, as the same three values are compared again after later draws.
  const shown = () => [
    com.tmc('免费').selectedPage,
    com.tm('组件_皇家马场累计次数.文本_次数').text,
    game.player.count(lasso),
  ];
  // The free draw counts towards the chests but leaves all 7 lassos.
  expect(shown()).toEqual(['否', '1', 7]);
  await tap(com.tm('按钮_驯养10次'));
  expect([game.tips, isOpen('ProxyTip')]).toEqual([['资源不足'], false]);

  game.setOwned(diamonds, 2000);
  await tap(com.tm('按钮_驯养10次'));
  expect(await agree()).toBe('是否消耗540元宝驯养10次');
  // Ten draws use the 7 lassos, and the 3 missing ones cost 540: 2000 - 540 = 1460. The counter
  // goes from 1 to 11.
  expect([...shown(), game.player.count(diamonds)]).toEqual(['否', '11', 0, 1460]);

  const chest = com.tm('box0');
  expect([chest.tm('eff0').visible, chest.tmc('宝箱').selectedPage]).toEqual([true, '未开']);
  const before = game.player.count(fodder);
  await tap(chest);
  expect([chest.tmc('宝箱').selectedPage, game.player.count(fodder) - before]).toEqual(['已开', 300]);
  // This chest can't be opened yet, so the tap shows what is in it.
  await tap(com.tm('box1'));
  const goods = ctrl().BattleHorseCardPoolReward.ui!.com.tm('list', List).getItemDatas();
  expect(goods[0]).toEqual({ refId: spirit, number: 2 });

  await game.nextDay();
  // The free draw returns on the next day, but the counter keeps its 11.
  expect(shown().slice(0, 2)).toEqual(['是', '11']);
});
