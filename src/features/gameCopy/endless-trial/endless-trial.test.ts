/*
 * Plays the endless trial through the real screens of a headless client against the sandbox
 * server. The tests share one client and one player and must run in this order, since each starts
 * from the screens, progress and rewards that the one before has left. Strength is set with grow,
 * and skipWave moves the clock instead of waiting for a battle.
 */
import { beforeAll, expect, it } from 'vitest';
import { DI } from '#app/controller/di';
import type { Player } from '#sandbox/core/player';
import { trialOf } from '#sandbox/game-copy/endless-trial/endless-trial';
import { endKey, leaveKey } from '#test/headless/battle-keys';
import { Client } from '#test/headless/client';
import { clock } from '#test/headless/clock';
import { trainHeroes } from '#test/net/strengthen';

let client: Client;
let player: Player;

const firstBuff = 'GameCopyEndlessTrialChooseBuff.list_buff#0.btn_choose';
const trial = () => DI.ModelMgr.ModelGameCopyEndlessTrial;
/**
 * Counts as 0 until the client has received the state of the trial.
 */
const passed = () => trial().getInfo()?.todayPassCount ?? 0;

beforeAll(async () => {
  client = await Client.startInCity('game-copy', 'friend', 'rank');
  await import('..');
  [player] = client.world.allPlayers();
  grow(200);
});

/**
 * Sets how strong the heroes are, and so how the next waves end: 200 is meant to win, 1 to lose.
 * The flush comes last, after both changes to the player.
 */
function grow(level: number): void {
  player.role.level = 40;
  trainHeroes(player, { level, star: 12, caste: 8 });
  client.world.flush();
}

/** Waits for the end of a wave that runs in the background. */
async function skipWave(): Promise<void> {
  const [wave] = DI.CacheMgr.getTlCmdBattleReportVO();
  // The clock never goes back: if the wave's end has already passed, the time stays as it is.
  clock.now = Math.max(clock.now, Number(wave.battleEndTime));
  // The wave counts as over once this very report object has left the cache.
  await client.until(
    () => !DI.CacheMgr.getTlCmdBattleReportVO().includes(wave),
    `the end of ${wave.stageRefId}`,
  );
  await client.pass(600);
}

async function closeRewards(): Promise<void> {
  await client.reads('恭喜获得');
  await client.pass(1000);
  client.touch({ x: 360, y: 1200 });
}

async function enterTrial(): Promise<void> {
  await client.tap('MainUIBottom.按钮_功能_副本');
  await client.tap('GameCopyMain.list_mid#2');
}

it('ranking and lending of heroes open above the trial', async () => {
  await enterTrial();
  await client.tap('GameCopyEndlessTrial.btn_rank');
  await client.tap('GameCopyEndlessTrialRankMain.btn_back');
  await client.tap('GameCopyEndlessTrial.btn_friend_help');
  await client.tap('GameCopyFriendMain.btn_close');
});

it('a team wins twenty waves, watched or in the background, despite a lost connection', async () => {
  await client.tap('GameCopyEndlessTrial.btn_challenge');
  await client.tap('HeroFormation.btn_fight');
  await client.tap(firstBuff);
  await client.sees(endKey);
  await client.until(() => passed() === 1, 'the second wave');

  // The waves go on after the player has left the battle.
  await client.tap(leaveKey);
  await client.tap('MainUIBottom.btn_main_city');
  while (passed() < 20) {
    // The connection drops in the middle of the run, after 12 of the 20 waves, so the remaining
    // ones also cover the recovery.
    if (passed() === 12) client.loseConnection();
    if (trial().IS_BUFF_TIME) await client.tap('MainUILeft.com_tip.list#0.btn_buff');
    // Asks again, because the state can change while the first tap is awaited.
    if (trial().IS_BUFF_TIME) await client.tap(firstBuff);
    await client.until(() => trial().NowFightStageIds.length, 'a wave');
    await skipWave();
  }
  expect(passed()).toBe(20);
});

it('after a defeat the player is back at the start of the trial and can claim rewards', async () => {
  grow(1);
  await enterTrial();
  await client.tap(firstBuff);
  await client.sees(endKey);
  await client.reads('神将试炼结束，今日已通关2');
  await closeRewards();
  await client.tap('GameCopyEndlessTrial.btn_detial');
  const before = player.role.diamond;
  await client.tap('GameCopyEndlessTrialRewardPreview.btn_get');
  await client.until(() => player.role.diamond > before, 'the reward');
  // The button claims the lowest open reward first. With rewards at every fifth wave, that of wave
  // 5 is now gone and wave 10 comes next.
  expect(trial().getNearFirstReward()).toMatchObject({ index: 10, getBtn: true });
});

it('giving up shows the rewards, and no further wave follows', async () => {
  await closeRewards();
  grow(200);
  // The last run ended in defeat, so the day's record of lives is emptied before the team fights
  // again.
  trialOf(player).today.lives = {};
  await client.tap('GameCopyEndlessTrialRewardPreview.btn_close');
  await client.tap('GameCopyEndlessTrial.btn_challenge');
  await client.tap('HeroFormation.btn_fight');
  await client.tap(firstBuff);
  await client.tap(endKey);
  await closeRewards();
  await client.pass(2000);
  // Both sides must agree after the pause: the client knows of no running wave, and the sandbox
  // holds no run.
  expect([trial().NowFightStageIds, trialOf(player).today.run]).toEqual([[], undefined]);
});

it('after a new login the waves wait until the player returns to the trial', async () => {
  await client.tap('GameCopyMain.list_mid#2');
  await client.tap('GameCopyEndlessTrial.btn_challenge');
  await client.tap('HeroFormation.btn_fight');
  await client.tap(firstBuff);
  await client.sees(endKey);
  await client.tap('MainUIBottom.btn_main_city');
  // These three calls replay a login for the trial's model alone; the battle reports are then
  // requested anew.
  await trial().exit();
  await trial().enter();
  await trial().afterEnterGame();
  DI.ModelMgr.Modelbattle.cmdGetBattleReqMsg();
  await skipWave();
  await closeRewards();
  await client.pass(2000);
  // The wave has ended, yet no trial battle may exist on the client before the player enters the
  // trial again.
  expect(DI.CtrlMgr.CtrlBattle.battleMgr.getCombatByType(trial().SceneType)).toBeUndefined();
  await enterTrial();
  await client.sees(endKey);
});
