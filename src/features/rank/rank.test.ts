/*
 * The tests drive the ranking screens in one local game that they share, so a reward claimed in
 * one test stays claimed in the next. Setup enters the game, then imports the feature, and then
 * asks for its controller. `openHub` opens the main screen and returns its rows; the tests tap
 * parts of those rows and compare the texts on screen with the models.
 */
import { beforeAll, expect, it } from 'vitest';
import { DI } from '#app/controller/di';
import { CmdRankType, CmdRedPointType } from '#app/generated/enums';
import type { Component } from '#platform/ui/component';
import { rowsOf, screen } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import type { CtrlRank } from './index';

let game: LocalGame;
let ranks: CtrlRank;

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['people', 'rank', 'guild'] });
  await import('./index');
  ranks = (await DI.CtrlMgr.getCtrlRank())!;
});

/**
 * `ui` is read after the screens have settled, since the rows are taken from the opened component.
 */
async function openHub(): Promise<Component[]> {
  ranks.showLayerRankMain();
  await screensSettled();
  return rowsOf(ranks.RankMain.ui!.com);
}

it('lists all rankings with their leaders and opens them', async () => {
  const rows = await openHub();
  expect(rows.map(row => row.tm('title').text)).toEqual(['战力榜', '征战榜', '联盟榜']);
  const leader = rows[0].tm('text_playerName').text;
  await tap(rows[0].tm('title'));
  const { com } = ranks.Rank.ui!;
  expect([com.tm('text_playerName1').text, com.tmc('类型').selectedPage]).toEqual([leader, '战力']);
  expect(com.tm('lb_score').text).toBe(String(game.player.role.power));
  // With the list closed here, the last check proves that a tap on the head opens the profile
  // without opening the list again.
  ranks.Rank.unload();
  await screensSettled();
  await tap(rows[1].tm('com_head'));
  expect([ranks.Rank.isLoad, ranks.RoleInfo.isLoad]).toEqual([false, true]);
});

it("the campaign's ranking shows the last stage as the score", async () => {
  await ranks.showLayerRank(CmdRankType.MainChapterRank);
  await screensSettled();
  const { com } = ranks.Rank.ui!;
  expect(com.tm('lb_rank').text).toBe('未上榜');
  const { ModelRank, ModelStage } = DI.ModelMgr;
  const [first] = ModelRank.getCmdGetTargetRankInfoRspMsg(CmdRankType.MainChapterRank)!.rankInfos;
  // The score counts stages from 1 and the lookup from 0: a score of 5 is looked up at index 4.
  const stage = ModelStage.getStageMainRefIdWithIndex(Number(first.playerScore) - 1)!;
  expect(rowsOf(com)[0].tm('lb_score').text).toBe(DI.Ref.getStageRefByRefId(stage)!.stageName);
});

it('a milestone that one player has reached rewards each player once', async () => {
  const waiting = () => DI.ModelMgr.ModelRedDot.getCmdRemind(CmdRedPointType.rank_reward, 12)!.number;
  const before = waiting();
  const [power] = await openHub();
  await tap(power.tm('img_box'));
  const rows = rowsOf(screen('RankReward'));
  await tap(rows[0].tm('title'));
  // The second tap must claim nothing: one reward arrives and the badge drops by exactly one.
  await tap(rows[0].tm('title'));
  expect([game.rewards.length, waiting()]).toEqual([1, before - 1]);
  expect(rows[0].tmc('已领取').selectedPage).toBe('是');
  await tap(rows.at(-1)!.tm('title'));
  expect(game.rewards).toHaveLength(1);
  await tap(rows[0].tm('rect_info'));
  const holders = rowsOf(screen('RankRewardInfo'));
  expect(holders[0].tm('text_playerName').text).toBe(rows[0].tm('text_playerName').text);
});
