/*
 * Plays the start of the campaign through the user interface, as one continuous story. All tests
 * share the client that `beforeAll` starts, and each continues on the screen and with the progress
 * that the one before left, so they depend on their order and can't run alone. Game records are
 * touched directly only to simulate a long absence.
 */
import { beforeAll, expect, it } from 'vitest';
import { DI } from '#app/controller/di';
import { stagesInChapter } from '#ref/shared/chapters';
import { findPlace, readText } from './flows/in-page';
import { endKey } from './headless/battle-keys';
import { Client } from './headless/client';

const incomeNotice = 2;
const hours = 3600;

let client: Client;

beforeAll(async () => {
  client = await Client.startInCity();
  await client.tap('MainUIBottom.btn_war');
});

/** Waits for the reward, then closes it with a tap beside it. */
async function goOn(): Promise<void> {
  await client.pass(1000);
  client.touch({ x: 360, y: 1240 });
  await client.pass(200);
}

/** Ends the current battle. Returns whether the player won. */
async function isWon(): Promise<boolean> {
  await client.tap(endKey);
  const results = ['BattleStageWin.btn_next', 'BattleFail.btn_strong'];
  // Either button ends the wait, and the one that was found tells the result.
  return (await client.until(() => results.find(findPlace), 'the end of the battle')) === results[0];
}

async function challenge(): Promise<boolean> {
  await client.tap('StageBottom.btn_challenge');
  await client.tap('HeroFormation.btn_fight');
  return isWon();
}

it('a new player wins the first stages, loses a harder one, and completes the chapter after upgrading heroes', async () => {
  let victories = 0;
  // Only the first battle needs `challenge`: the next button leads straight into another one,
  // which `isWon` then ends. The loop stops at the first defeat, which isn't counted.
  for (let won = await challenge(); won; won = await isWon()) {
    victories++;
    await client.tap('BattleStageWin.btn_next');
  }
  expect(victories).toBeGreaterThanOrEqual(4);
  expect(victories).toBeLessThan(stagesInChapter);

  await client.tap('BattleFail.list_way#1');
  await client.tap('HeroInfo.list_page#0');
  for (let hero = 0; hero < 5; hero++) {
    for (let presses = 0; presses < 2; presses++) {
      await client.tap('HeroInfo.btn_up');
      await client.pass(300);
    }
    await client.tap('HeroInfo.btn_right');
    await client.pass(600);
  }
  await client.tap('HeroInfo.btn_back');
  // Has no condition because a defeat already fails the expectation. `victories` goes on from the
  // count before the defeat, and the loop must break before the tap, since the last victory of the
  // chapter is left with `btn_confirm` instead of `btn_next`.
  for (let won = await challenge(); ; won = await isWon()) {
    expect(won).toBe(true);
    if (++victories === stagesInChapter) break;
    await client.tap('BattleStageWin.btn_next');
  }
  await client.tap('BattleStageWin.btn_confirm');
  expect(readText('StageBottom.btn_challenge.title')).toBe(`第${stagesInChapter + 1}关`);
});

it('a returning player sees the idle rewards, goes to them and collects them', async () => {
  // The player can't leave until the animation of the new chapter has ended.
  const { CtrlMainCity } = DI.CtrlMgr;
  await client.until(() => !CtrlMainCity.isLandChanging, 'the next land');
  await client.tap('MainUIBottom.btn_main_city');
  const [{ records, role }] = client.world.allPlayers();
  // Moves the start of the idle time 32,400 seconds back, as if the player had been away for nine
  // hours.
  records.CmdMainStageVO.get().startTimestamp -= 9 * hours;
  records.CmdTipsVO.put({ refId: incomeNotice });
  await client.tap('StageTip.btn_goto');
  await client.sees('StageIncomePreview.btn_get');
  // Copies the number before the tap, because `role.gold` is read again afterwards for the
  // comparison.
  const { gold } = role;
  await client.tap('StageIncomePreview.btn_get');
  await client.reads('满载而归');
  expect(role.gold).toBeGreaterThan(gold);
  await goOn();
  expect(readText('StageBottom.text_time')).toBe('00:00');
});

it('stages, chapters and online time reward the player with heroes', async () => {
  // A function, so that `take` counts anew before and after each reward.
  const heroes = () => DI.CacheMgr.getTlCmdHero().length;
  const take = async (path: string) => {
    const before = heroes();
    await client.tap(path);
    await client.reads('点击任意处继续');
    expect(heroes()).toBeGreaterThan(before);
    await goOn();
  };
  await client.tap('StageTopRight.btn_chapter');
  await take('StageChapter.按钮_空');
  await client.tap('StageChapter.btn_close');

  await client.tap('StageTopRight.btn_clearReward');
  await take('StageClearReward.list_task#0.btn_get');
  await client.tap('StageClearReward.btn_back');

  await client.pass(60_000);
  await client.tap('StageTopRight.btn_online_reward');
  await take('StageOnlineReward.按钮_领取');
  // A tap beside the reward closes it.
  client.touch({ x: 30, y: 800 });

  await take('StageTopRight.com_special_reward');
});
