/*
 * Runs the result screens in a local game, from adding a result to reading what its screen shows.
 * Results pass through a shared queue, so the tests wait in small steps and check which screen is
 * open at which moment. The game and its screens are shared by the tests, which is why the order
 * of results and the closing of screens matter. The last test needs no screen: it calls championOf
 * directly with handmade reports.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { enumBattleType } from '#app/enum/battle-type';
import { Currency } from '#app/enum/goods';
import { HeroId } from '#app/enum/hero-id';
import { CmdStatisticsObjType } from '#app/generated/enums';
import type { CmdBattleReportVO } from '#app/generated/messages';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';
import { UIMgr } from '#framework/ui/ui-mgr';
import { List } from '#platform/ui/list';
import { encode, withDefaults } from '#sandbox/core/wire';
import { rowsOf, screen } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import type { BattleEnterParam } from '../battle-enter-param';
import { championOf } from './champion';

let game: LocalGame;

beforeAll(async () => {
  game = await LocalGame.enter();
});

const proxyOf = (name: string): AnyProxy => UIMgr.instance.getProxyByName(name)!;
const goods = (number: number) => [{ id: 0, refId: Currency.gold, number }];

/**
 * Settles the screens in steps of 100 ms instead of one long wait, so what opens in one step can
 * react in the next. A duration between steps is rounded up: 250 takes three steps.
 */
async function pass(milliseconds: number): Promise<void> {
  for (let passed = 0; passed < milliseconds; passed += 100) await screensSettled(100);
}

it('a defeat shows four links, and the next result opens a second after it', async () => {
  const { CtrlBattle } = DI.CtrlMgr;
  const jump = vi.spyOn(DI.ModelMgr.ModelTask, 'openFuncByJumpId').mockResolvedValue(true);
  // Both results use the same screen, so the second has to wait until the first is closed.
  for (const battleId of ['1', '2']) {
    CtrlBattle.addBattleFail({ report: withDefaults('CmdBattleReportVO', { battleId }) });
  }
  await screensSettled();
  const proxy = proxyOf('BattleFail');
  const ways = rowsOf(screen('BattleFail'), 'list_way');
  expect(ways.map(way => way.tm('text_name').text)).toEqual(['武将列表', '武将升星', '武将布阵', '挂机收益']);
  // Index 2 is the third link, 武将布阵, whose jump id is expected to be 58.
  await tap(ways[2]);
  expect([proxy.isLoad, jump.mock.calls]).toEqual([false, [[58]]]);
  // The two waits enclose the pause of one second: after 800 ms the screen must still be closed,
  // after 1100 ms the second result must be open.
  await pass(800);
  expect(proxy.isLoad).toBe(false);
  await pass(300);
  expect(proxy.initParams.report.battleId).toBe('2');
});

it('results of battles in the background wait for the shown battle and its result', async () => {
  const { CtrlBattle } = DI.CtrlMgr;
  const { stage, mine_Atk, platform } = enumBattleType;
  const open = () =>
    ['BattleFail', 'BattleWin', 'BattleArenaEnd'].filter(name => UIMgr.instance.getProxyByName(name));
  const of = (fightType: enumBattleType) => ({ report: withDefaults('CmdBattleReportVO', { fightType }) });
  // With platform as the shown type, the results of stage and mine_Atk count as background ones
  // and are held back.
  CtrlBattle.battleMgr.curShowBattleType = platform;
  CtrlBattle.addBattleWin(of(stage));
  CtrlBattle.addBattleFail(of(mine_Atk));
  // Background results are checked for every 200 ms, so 500 ms would give them time to open if
  // they did not wait.
  await pass(500);
  expect(open()).toEqual([]);
  // This result belongs to the shown battle and does not wait. It has to be added before the type
  // is cleared, so that this screen then holds back the other two.
  CtrlBattle.showBattleArenaEnd(of(platform), true);
  CtrlBattle.battleMgr.curShowBattleType = undefined;
  // The waiting results follow in the order they were added, one at a time. Unloading the open
  // screen lets the next one appear.
  for (const name of ['BattleArenaEnd', 'BattleWin', 'BattleFail']) {
    await pass(1000);
    expect(open()).toEqual([name]);
    proxyOf(name).unload();
  }
});

it("a result that fails to open doesn't block the following ones", async () => {
  const { CtrlBattle } = DI.CtrlMgr;
  vi.spyOn(globalThis, 'reportError').mockImplementation(() => {});
  // Rejects one preload, so the first result fails to open while the second loads normally.
  vi.spyOn(DI.Ref, 'preload').mockRejectedValueOnce(new Error('offline'));
  for (const battleId of ['1', '2']) {
    CtrlBattle.addBattleFail({ report: withDefaults('CmdBattleReportVO', { battleId }) });
  }
  await pass(1200);
  expect(proxyOf('BattleFail').initParams.report.battleId).toBe('2');
});

it("the common victory screen shows the player's own reward and the total damage", async () => {
  const { guildBoss, bossServer_1 } = enumBattleType;
  // The amounts tell the sources apart: 5 comes from the reward inside the report, 7 from the
  // tlReward passed beside it.
  const rewardOf = (playerId: number) => ({ playerId, reward: { tlCmdGoods: goods(5) } });
  const message = encode('CmdBattleExtendGuildBoss', { totalDamage: 12_345 });
  const cmdGameExtend = { clazzName: 'CmdBattleExtendGuildBoss', message };
  // Opens a victory, reads its screen and closes it again. Reading must come before the tap, and
  // without the tap the next result would stay in the queue. The wait of 1200 ms outlasts the
  // pause of a second between results.
  const seen = async (report: Partial<CmdBattleReportVO>) => {
    const tlReward = goods(7);
    DI.CtrlMgr.CtrlBattle.addBattleWin({ report: withDefaults('CmdBattleReportVO', report), tlReward });
    await pass(1200);
    const com = screen('BattleWin');
    const shown = {
      goods: com
        .tm('list_reward', List)
        .getItemDatas<{ number: number }>()
        .map(({ number }) => number),
      damage: com.tmc('显示伤害').selectedPage === '是' && com.tm('lb_damage').text,
      statistics: com.tm('btn_statistics').visible,
    };
    await tap(com.tm('btn_confirm'));
    return shown;
  };
  const own = { fightType: guildBoss, cmdBattleReward: rewardOf(game.player.id), cmdGameExtend };
  expect(await seen(own)).toEqual({ goods: [5], damage: '总伤害:12345', statistics: true });
  // Here the reward belongs to player 5, so the list stays empty and does not fall back to the 7
  // of tlReward.
  const others = { fightType: guildBoss, cmdBattleReward: rewardOf(5) };
  expect(await seen(others)).toEqual({ goods: [], damage: false, statistics: true });
  expect(await seen({ fightType: bossServer_1 })).toEqual({ goods: [7], damage: false, statistics: false });
});

it('the statistics show the last battle of a chain, also when all were shown', async () => {
  const { battleCount } = DI.CtrlMgr.CtrlBattle;
  // The winner's id decides: 5 stands for somebody else and makes a defeat, the player's own id
  // makes a victory.
  const [lost, won] = [5, game.player.id].map(winPlayerId => {
    const leftBattleInfo = withDefaults('CmdBattleInfo', { playerInfo: { playerId: game.player.id } });
    return withDefaults('CmdBattleReportVO', { winPlayerId, leftBattleInfo });
  });
  // Unloads after reading, so that the second call starts with a closed screen. Page 0 is the
  // victory.
  const isWon = async (battle: BattleEnterParam) => {
    battleCount.load(battle);
    await screensSettled();
    const page = battleCount.ui!.com.tmc('结算').selectedIndex;
    battleCount.unload();
    await screensSettled();
    return page === 0;
  };
  // The report itself is lost in both cases, so a victory can only come from the last battle:
  // first from extraReport, then from chain, when extraReport is already empty.
  expect(await isWon({ report: lost, extraReport: [won] })).toBe(true);
  expect(await isWon({ report: lost, extraReport: [], chain: [lost, won] })).toBe(true);
});

it('the hero with the most damage represents a victory, or the first of the team if there was no damage', () => {
  const { zhangFei, guanYu, zhaoYun } = HeroId;
  // Uses the hero's reference id as the unit's id too, so that the entries made by done match
  // their heroes by id.
  const side = (playerId: number, heroes: readonly number[]) => ({
    playerInfo: { playerId },
    monsterInfo: heroes.map(monsterRefId => ({ id: monsterRefId, monsterRefId })),
  });
  const done = (id: number, camp: number, damage: number) => ({
    type: CmdStatisticsObjType.Monster,
    id,
    camp,
    damage,
  });
  const battle = {
    winPlayerId: 1,
    leftBattleInfo: side(1, [zhangFei, guanYu]),
    rightBattleInfo: side(2, [zhaoYun]),
  };
  const statistics = [done(zhangFei, 0, 100), done(guanYu, 0, 300), done(zhaoYun, 1, 900)];
  // On the left, 300 beats 100. The 900 of zhaoYun don't count, because they belong to the other
  // side.
  expect(championOf(withDefaults('CmdBattleReportVO', { ...battle, statistics }))?.monsterRefId).toBe(guanYu);
  // Without statistics, all heroes count as 0, and the stable sort keeps the first one in front.
  expect(championOf(withDefaults('CmdBattleReportVO', battle))?.monsterRefId).toBe(zhangFei);
  // Naming player 2 as the winner changes nothing, because the side is chosen by the logged-in
  // player's id.
  const stillStands = withDefaults('CmdBattleReportVO', { ...battle, statistics, winPlayerId: 2 });
  expect(championOf(stillStands)?.monsterRefId, 'a boss that no team can kill is not celebrated').toBe(
    guanYu,
  );
});
