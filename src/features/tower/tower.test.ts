/*
 * Plays through the tower screens with taps against a local game and checks what they show, which
 * battles start and what is paid. A single game is entered before the first test, and the towers'
 * controller is loaded into it afterwards. Helpers find rows by the data or page they show, so
 * tests name towers and floors instead of positions. The clock is set by hand, which makes
 * weekdays and midnight repeatable.
 */
import { beforeAll, beforeEach, expect, it } from 'vitest';
import { DI } from '#app/controller/di';
import { FormationType } from '#app/enum/formation';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import * as sandbox from '#sandbox/tower/tower';
import { clock } from '#test/headless/clock';
import {
  agree,
  fightWithProposedTeam,
  fightWithTeam,
  openScreen,
  refuse,
  rowsOf,
  uiOf,
} from '#test/headless/open';
import { playOn, screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import { trainHeroes } from '#test/net/strengthen';
import type { CtrlTower } from './index';
import type { Floor } from './tower';

let game: LocalGame;
let towers: CtrlTower;

beforeAll(async () => {
  // A Monday, on which the towers of the first and the fourth camp are open.
  clock.now = new Date('2027-03-01T12:00:00+08:00').getTime();
  game = await LocalGame.enter({ features: ['tower', 'rank', 'people'] });
  await import('./index');
  towers = (await DI.CtrlMgr.getCtrlTower())!;
  game.change(player => {
    Object.assign(player.role, { level: 60, diamond: 1000 });
    player.records.CmdMainStageVO.get().battleStageId = 10_010_501;
    // The climbing and trial teams get the heroes of the main team, so their battles can start at
    // once. Camp teams aren't filled here, which is why the camp test fights with the proposed
    // team.
    const { monsters } = player.records.CmdFormationVO.get(FormationType.main);
    for (const { team } of [sandbox.climbTower, sandbox.trialTower]) {
      player.records.CmdFormationVO.get(team).monsters = monsters;
    }
  });
});

// Sets the same growth before each test, whatever the previous one trained.
beforeEach(() => train({ star: 12, caste: 0 }));

function train(growth: { star: number; caste: number }): void {
  game.change(player => {
    trainHeroes(player, { level: 200, ...growth });
  });
}

/**
 * Rows of this table name their id climbTowerRefId, while screens expect refId. The same mapping
 * is done by climbTower.getFloors.
 */
const floorOf = (floor: number) => {
  const row = DI.Ref.RefMgrclimbTowerRef.getRef('floor', floor)!;
  return { ...row, refId: row.climbTowerRefId };
};

/** Returns the row of a visible floor. */
function floorRow(page: AnyProxy, number: number): Component {
  const list = uiOf(page).tm('list', List);
  const index = list.getItemDatas<Floor | undefined>().findIndex(floor => floor?.floor === number);
  // The list is virtual and has children only for rows in view, so the index in the data must be
  // converted to that of a child.
  return list.children[list.itemIndexToChildIndex(index)] as Component;
}

async function choose(name: string): Promise<void> {
  await openScreen(towers.towerSelect);
  // The page 类型 of a row is set to the entry's name, which makes it the key for finding a tower.
  await tap(rowsOf(uiOf(towers.towerSelect)).find(key => key.tmc('类型').selectedPage === name)!);
  // Wait until the list has scrolled to the player's floor.
  await playOn(1000);
}

async function fight(info: AnyProxy): Promise<void> {
  await tap(uiOf(info).tm('btm_combat0'));
  await fightWithTeam();
}

it('floors are climbed manually and automatically, starting without a team', async () => {
  game.change(player => {
    // An empty team makes the first battle go through the proposed team.
    player.records.CmdFormationVO.get(FormationType.climbTower).monsters = [];
  });
  await choose('通天塔');
  expect([towers.tower.isLoad, towers.towerSelect.isLoad]).toEqual([true, false]);
  // Floor 3 can be looked at but not fought before floor 2 is won.
  await openScreen(towers.towerInfo, floorOf(3));
  await tap(uiOf(towers.towerInfo).tm('btm_combat0'));
  expect(game.tips).toEqual(['请先通关第2层']);
  towers.towerInfo.unload();
  await screensSettled();

  await tap(floorRow(towers.tower, 1).tm('btn_enter'));
  await tap(uiOf(towers.towerInfo).tm('btm_combat0'));
  await fightWithProposedTeam();
  expect([towers.towerInfo.isLoad, game.battles.length, game.battles[0].autoHide]).toEqual([false, 1, false]);
  await game.endBattle();

  const { _battleTowerWin: win } = DI.CtrlMgr.CtrlBattle;
  expect(uiOf(win).tm('list_reward', List).numItems).toBeGreaterThan(3);
  expect(DI.ModelMgr.ModelTower.getMyFloor()).toBe(1);
  // Continuing by hand closes the result and starts floor 2, the second battle.
  await tap(uiOf(win).tm('btn_next'));
  expect([win.isLoad, game.battles.length]).toEqual([false, 2]);
  await game.endBattle();
  await tap(uiOf(win).tm('btnAuto'));
  // With automatic climbing switched on, the third battle starts without a tap once the result's
  // countdown is over.
  await playOn(6500);
  expect([win.isLoad, game.battles.length]).toEqual([false, 3]);
  await game.endBattle();
  expect(DI.ModelMgr.ModelTower.getMyFloor()).toBe(3);
  // The second tap switches automatic climbing off again, so that confirming returns to the list
  // instead of starting floor 4.
  await tap(uiOf(win).tm('btnAuto'));
  await tap(uiOf(win).tm('btn_confirm'));
  await playOn(1000);
  // Three floors are won, so floor 4 is the next to fight and shows another state than floor 3.
  expect(floorRow(towers.tower, 4).tmc('状态').selectedPage).toBe('1');
  expect(floorRow(towers.tower, 3).tmc('状态').selectedPage).toBe('2');
});

it('automatic climbing ends at the highest floor', async () => {
  const { ModelTower } = DI.ModelMgr;
  const { floors } = sandbox.climbTower;
  // Leaves just the highest floor to be won.
  game.change(player => sandbox.passFloor(player, sandbox.climbTower, floors.length - 1));
  await ModelTower.sendTowerAutoMark(true);
  const { refId, stageRefId } = floors.at(-1)!;
  train({ star: 15, caste: 20 });
  await ModelTower.CmdClimbTowerBeginReqMsg(refId, stageRefId, true);
  await game.endBattle();
  await tap(uiOf(DI.CtrlMgr.CtrlBattle._battleTowerWin).tm('btn_next'));
  // There is no floor after this one, so no second battle starts and automatic climbing is
  // switched off.
  expect([game.battles.length, ModelTower.isAutoBattleNext]).toEqual([1, false]);
});

it('sweeps are free at first, then cost diamonds up to a daily limit', async () => {
  game.change(player => sandbox.passFloor(player, sandbox.climbTower, 10));
  await openScreen(towers.tower);
  const page = uiOf(towers.tower);
  await tap(page.tm('btn_add'));
  // Nothing can be bought while free sweeps are left.
  expect(game.tips).toEqual(['还有剩余挑战次数']);

  await openScreen(towers.towerInfo, floorOf(10));
  const sweep = uiOf(towers.towerInfo).tm('btn_sweep');
  // A double tap sweeps once.
  void tap(sweep);
  for (const _free of [1, 2]) await tap(sweep);
  // Three taps gave two rewards, since the first two were the double tap. Both free sweeps are
  // used, and the button now names the price.
  expect([game.rewards.length, sweep.tm('title').text]).toEqual([2, '40扫荡']);
  // Each purchase of the day costs more than the one before, and each sweeps at once, which brings
  // the rewards to four.
  for (const price of [40, 60]) {
    await tap(sweep);
    expect(await agree()).toBe(`是否花费${price}元宝购买一次挑战次数并扫荡？`);
  }
  // Both purchases are used up, so this tap gives a tip instead of a question.
  await tap(sweep);
  expect(game.rewards).toHaveLength(4);
  expect(game.tips.at(-1)).toBe('挑战次数不足且达到购买上限(增加vip等级可提高上限)');
  expect(page.tm('lb_buyTime').text).toBe('0');

  // A higher VIP level allows another purchase.
  game.change(player => Object.assign(player.role, { vipLevel: 3 }));
  await tap(sweep);
  // Being asked again proves that the limit has risen; refusing leaves the diamonds alone.
  expect(await refuse()).toContain('购买一次挑战次数并扫荡？');
});

it('the trial tower shows earned stars and lists floors that lack some', async () => {
  await choose('试炼塔');
  await tap(floorRow(towers.towerS, 1).tm('btn_enter'));
  await fight(towers.towerInfoS);
  await game.endBattle();
  const win = uiOf(DI.CtrlMgr.CtrlBattle._battleTowerWin);
  const stars = [0, 1, 2].map(at => win.tm(`tips${at}`));
  // All three conditions were met in this battle, so the floor shows three stars in the list
  // afterwards.
  expect(stars.map(line => line.tmc('type').selectedPage)).toEqual(['1', '1', '1']);
  expect(stars[2].tm('lb_tips').text).toBe('在5回合内取胜');
  await tap(win.tm('btn_confirm'));
  expect(floorRow(towers.towerS, 1).tm('com_star').tmc('star').selectedPage).toBe('3');

  // Floors 1 to 3 get 3, 1 and 2 stars. The chosen filter must leave a single row, which is floor
  // 3 with its two stars.
  DI.ModelMgr.ModelTowerS.tlPass = [3, 1, 2].map(star => ({ star, starSet: [] }));
  await tap(uiOf(towers.towerS).tm('btn_selectStar'));
  await tap(uiOf(towers.towerStarSel).tm('btn_tpye1'));
  const [floor, ...others] = rowsOf(uiOf(towers.towerStarSel));
  expect(others).toEqual([]);
  await tap(floor);
  expect(uiOf(towers.towerInfoS).tm('panel_bg.title').text).toBe('第3层');
});

it("the camps' towers open on certain weekdays", async () => {
  await choose('蜀');
  // On a Monday this camp's tower is closed: there is a tip, and no page is loaded.
  expect([game.tips, towers.towerCampMain.isLoad]).toEqual([['未到开启时间'], false]);
  await choose('魏');
  expect(uiOf(towers.towerCampMain).tm('文本_名字').text).toBe('魏营塔');
  await tap(floorRow(towers.towerCampMain, 1).tm('btn_enter'));
  expect(uiOf(towers.towerInfoCamp).tm('lb_tips').text).toBe('魏营前锋·其一');
});

it('reopening a tower resumes the unfinished battle', async () => {
  train({ star: 15, caste: 20 });
  await choose('魏');
  await tap(floorRow(towers.towerCampMain, 1).tm('btn_enter'));
  await tap(uiOf(towers.towerInfoCamp).tm('btm_combat0'));
  await fightWithProposedTeam();
  // The battle has been started but not ended when the player leaves the tower.
  DI.CtrlMgr.CtrlBattle.battleMgr.addReport(game.battles[0]);
  await tap(uiOf(towers.towerCampMain).tm('按钮_返回'));
  await choose('魏');
  // Choosing the tower again shows a second battle with the id of the first, so it was resumed and
  // not begun anew.
  expect(game.battles.map(({ report }) => report.battleId)).toEqual(
    Array(2).fill(game.battles[0].report.battleId),
  );

  const { _battleTowerWinCamp: win } = DI.CtrlMgr.CtrlBattle;
  // Ends the battles on floors 1 and 2 and moves on after each. The battle on floor 3 is ended
  // after the loop, which makes the third floor the highest completed one.
  for (const _floor of [2, 3]) {
    await game.endBattle();
    await tap(uiOf(win).tm('btn_next'));
  }
  await game.endBattle();
  const { refId } = sandbox.campTowers[0].floors[2];
  expect(DI.ModelMgr.ModelTower.getCurRefIdByCamp(1)).toBe(refId);
});

it("a replay closes the floor's screens", async () => {
  await openScreen(towers.towerInfo, floorOf(1));
  await tap(uiOf(towers.towerInfo).tm('btn_replay'));
  await tap(rowsOf(uiOf(towers.towerRP))[0].tm('btn_see'));
  // The battle is only watched, so it can't count as an attempt of the player.
  expect([towers.towerInfo.isLoad, towers.towerRP.isLoad, game.battles[0].justWatch]).toEqual([
    false,
    false,
    true,
  ]);
});

it.each([
  [22, 5000, '全队剩余生命不低于50%'],
  [2, 1, '阵亡武将不超过1名'],
  [1, 1, '战斗胜利'],
])('condition %i with %i reads %s', (type, number, text) => {
  expect(DI.ModelMgr.ModelTowerS.getPassTips(type, number)).toBe(text);
});

it('free sweeps are renewed at midnight, also while a floor is open', async () => {
  game.change(player => sandbox.passFloor(player, sandbox.campTowers[2], 3));
  // A Wednesday, ten seconds before midnight. Passing 20 seconds leads ten seconds into Thursday.
  clock.now = new Date('2027-03-03T23:59:50+08:00').getTime();
  await openScreen(towers.towerCampMain, 3);
  await openScreen(towers.towerInfoCamp, DI.Ref.RefMgrcampTowerRef_3.getRef('floor', 2)!);
  const sweep = uiOf(towers.towerInfoCamp).tm('btn_sweep');
  for (const _free of [1, 2]) await tap(sweep);
  expect(sweep.tm('title').text).toBe('60扫荡');
  // This tower is closed on Thursdays, but all camps share their sweeps.
  await clock.pass(20_000);
  await screensSettled();
  // The title has lost its price without the screen being reopened, and no further sweep was made.
  expect([game.rewards.length, sweep.tm('title').text]).toEqual([2, '扫荡']);
});

it("a price from before midnight isn't paid when sweeps are free again", async () => {
  game.change(player => sandbox.passFloor(player, sandbox.climbTower, 1));
  clock.now = new Date('2027-03-04T23:59:50+08:00').getTime();
  await openScreen(towers.tower);
  await openScreen(towers.towerInfo, floorOf(1));
  const sweep = uiOf(towers.towerInfo).tm('btn_sweep');
  for (const _free of [1, 2]) await tap(sweep);
  // The third tap asks for a purchase, and the question stays open over midnight.
  await tap(sweep);
  const owned = game.player.role.diamond;
  await clock.pass(20_000);
  await agree();
  await screensSettled();
  // Agreeing after midnight uses a free sweep: a third reward arrives, and the diamonds are
  // unchanged.
  expect([game.rewards.length, game.player.role.diamond]).toEqual([3, owned]);
});
