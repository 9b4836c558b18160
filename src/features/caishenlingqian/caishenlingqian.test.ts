/*
 * Exercises the event's main screen, gift window and ranking in a local game, including the end of
 * the event and a failed load. The cases share `game` and the open screen `com`, and the order
 * matters: the first starts from a player without lots, and the last unloads the screen.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { CmdRankDataInfo } from '#app/generated/messages';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { fortuneLot } from '#ref/shared/caishenlingqian-goods';
import { openActivity } from '#sandbox/events/running-activities';
import { clock } from '#test/headless/clock';
import { openFunction, rowsOf, screen } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';

let game: LocalGame;
let com: Component;
/**
 * Replaces the display of drawn rewards and records the goods passed to it, so no result screen
 * covers the main one.
 */
const showDrawn = vi.fn();

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['caishenlingqian', 'summon', 'rank'] });
  game.payAtOnce();
  await import('./index');
  vi.spyOn(DI.ModelMgr.ModelSummon, 'showDrawn').mockImplementation(showDrawn);
  // The entry opens the screen only while the event is running, so the event has to start first.
  game.change(({ world }) => openActivity(world, 'wealthGod'));
  await openFunction(eCARD_FUNCTION_TYPE.caishenlingqian);
  com = DI.CtrlMgr.CtrlCaishenlingqian!.main.ui!.com;
});

it('sells lots to a player without any, and adds each draw to his score', async () => {
  expect([com.tm('lb_rank').text, com.tm('btn_gift').tmc('红点').selectedPage]).toEqual(['未上榜', '有']);
  // With no lots in the bag, this tap opens the gift window and draws nothing.
  await tap(com.tm('btn_ten'));
  // Looks the rows up on each call, as a purchase may redraw the list.
  const packs = () => rowsOf(screen('CaishenlingqianGift'));
  await tap(packs()[0].tm('btn_buy'));
  await tap(packs()[1].tm('btn_buy'));
  await tap(screen('CaishenlingqianGift').tm('btn_close'));
  expect([game.player.count(fortuneLot), com.tm('btn_gift').tmc('红点').selectedPage]).toEqual([22, '无']);
  await tap(com.tm('btn_ten'));
  await tap(com.tm('btn_one'));
  expect(showDrawn.mock.calls.map(([goods]) => goods.length)).toEqual([10, 1]);
  // The draws of 10 and 1 make 11 lots, at 10 points each.
  expect([com.tm('lb_score').text, com.tm('lb_rank').text]).toEqual(['110', '第1名']);
});

it('shows the known ranks, and marks the others as vacant', async () => {
  const { ModelCaishenlingqian } = DI.ModelMgr;
  const answer = (await ModelCaishenlingqian.reqRank())!;
  // Copies a real entry and varies only its name and rank data, so the answer must hold at least
  // one entry.
  const entry = (name: string, extInfo?: string) =>
    ({ ...answer.rankInfos[0], info: { ...answer.rankInfos[0].info, name }, extInfo }) as CmdRankDataInfo;
  // Covers a rank given as a number, as a string, and not at all. The second entry belongs on
  // place 3, which leaves place 2 vacant, and the third entry appears nowhere.
  const rankInfos = [entry('甲', '{"infactRank":1}'), entry('乙', '{"infactRank":"3"}'), entry('丙')];
  vi.spyOn(ModelCaishenlingqian, 'reqRank').mockResolvedValue({ ...answer, rankInfos, myRank: -1 });
  await tap(com.tm('btn_rank'));
  const panel = screen('RankCaishenlingqian');
  expect([1, 2, 3].map(place => panel.tm(`text_playerName${place}`).text)).toEqual(['甲', '虚位以待', '乙']);
  const rows = rowsOf(panel).slice(0, 3);
  expect(rows.map(row => row.tmc('上榜').selectedPage)).toEqual(['yes', 'no', 'yes']);
  const own = panel.tm('com_myRank');
  // A rank of -1 counts as unranked: no number and no rewards.
  expect([own.tm('text_rank2').text, own.tm('text_rank').text, own.tm('list', List).numItems]).toEqual([
    '未上榜',
    '',
    0,
  ]);
});

it('ignores a tap between the end of the event and the closing of its screen', async () => {
  const errors: unknown[] = [];
  const note = (error: unknown) => void errors.push(error);
  // The tap starts an async method, whose failure could surface as an unhandled rejection and not
  // in `tap` itself.
  process.on('unhandledRejection', note);
  const { now } = clock;
  // `endTime` is in seconds, the clock in milliseconds.
  clock.now = DI.ModelMgr.ModelCaishenlingqian.endTime * 1000;
  await tap(com.tm('btn_one'));
  process.off('unhandledRejection', note);
  clock.now = now;
  expect(errors).toEqual([]);
});

it("does not open when its tables can't be loaded", async () => {
  const { main } = DI.CtrlMgr.CtrlCaishenlingqian!;
  main.unload();
  // Drops the tables already loaded, so that opening the screen has to request them again.
  DI.ModelMgr.ModelAct.jsonMap.clear();
  vi.spyOn(globalThis, 'reportError').mockReturnValue();
  // Only the next request goes unanswered, which is why the second attempt succeeds.
  vi.mocked(DI.Net.send).mockResolvedValueOnce(undefined);
  const open = async () => {
    main.load();
    await screensSettled();
    return main.isLoad;
  };
  expect([await open(), game.tips, await open()]).toEqual([false, ['界面打开失败，请稍后再试'], true]);
});
