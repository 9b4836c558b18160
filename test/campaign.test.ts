import { beforeAll, expect, it } from 'vitest';
import { DI } from '#app/controller/di';
import type { Component } from '#platform/ui/component';
import type { List } from '#platform/ui/list';
import { findObject, readText } from './flows/in-page';
import { Client } from './headless/client';

const incomeNotice = 2;
const hours = 3600;

let client: Client;

/** Looks at what he has won, and taps where nothing else lies. */
async function goOn(): Promise<void> {
  await client.pass(1000);
  client.touch({ x: 360, y: 1240 });
  await client.pass(200);
}

/** Taps on a key in the first row of a list. */
async function tapFirst(path: string, key: string): Promise<void> {
  await client.sees(path);
  const [row] = (findObject(path) as List).children as Component[];
  const { x, y } = row.tm(key).localToGlobal(20, 20);
  client.touch({ x, y });
}

beforeAll(async () => {
  client = await Client.start();
  await client.enterCity();
  const [{ records }] = client.world.allPlayers();
  Object.assign(records.CmdMainStageVO.get(), {
    currentStageId: 10010110,
    battleStageId: 10010201,
    startTimestamp: client.world.seconds - 9 * hours,
  });
});

it('a player who comes back hears what his team has earned, goes there and collects it', async () => {
  const [{ records, role }] = client.world.allPlayers();
  records.CmdTipsVO.put({ refId: incomeNotice });
  await client.tap('StageTip.btn_goto');
  await client.sees('StageIncomePreview.btn_get');
  const { gold } = role;
  await client.tap('StageIncomePreview.btn_get');
  await client.reads('满载而归');
  expect(role.gold).toBeGreaterThan(gold);
  await goOn();
  expect(readText('StageBottom.text_time')).toBe('00:00');
});

it('heroes join him for stages, chapters and the time that he spends in the game', {
  timeout: 20_000,
}, async () => {
  const heroes = () => DI.CacheMgr.getTlCmdHero().length;
  const before = heroes();
  const take = async (tap: Promise<void>, expected: number) => {
    await tap;
    await client.reads('恭喜获得');
    expect(heroes() - before).toBe(expected);
    await goOn();
  };
  await client.tap('StageTopRight.btn_chapter');
  await take(client.tap('StageChapter.按钮_空'), 1);
  await client.tap('StageChapter.btn_close');

  await client.tap('StageTopRight.btn_clearReward');
  await take(tapFirst('StageClearReward.list_task', 'btn_get'), 2);
  await client.tap('StageClearReward.btn_back');

  await client.pass(60_000);
  await client.tap('StageTopRight.btn_online_reward');
  await take(client.tap('StageOnlineReward.按钮_领取'), 3);
  // Beside it
  client.touch({ x: 30, y: 800 });

  await take(client.tap('StageTopRight.com_special_reward'), 4);
});
