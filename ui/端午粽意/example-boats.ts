/*
 * Plays the first days of the boat festival for one player on an in-process server and offers its
 * pages as examples. The requests are sent once, when the module loads. `prepareBoats` returns a
 * function, so the clock is set only when that function runs, and each example can choose its own
 * moment of the race.
 */
import { DI } from '#app/controller/di';
import type { LotteryPrize } from '#app/game/festival/lottery/lottery';
import { type OpenedExample, screenExample } from '#design/example';
import { DuanWuMain } from '#features/duanwu/main';
import { boatFestival, boatTables, betToken as token } from '#features/duanwu/table-names';
import { boatGoods } from '#ref/shared/duanwu-goods';
import { rulesOf } from '#sandbox/core/rules-of';
import { raceOfDay } from '#sandbox/duanwu/race-days';
import { boatFestivalTables } from '#sandbox/duanwu/tables';
import { openActivity } from '#sandbox/events/running-activities';
import type { Lottery } from '#sandbox/festival/lottery';
import { InProcessServer } from '#test/net/in-process-server';

const day = 86_400_000;
/** Noon in Beijing. */
const noon = Date.UTC(2027, 5, 7, 4);
let now = noon;

const server = await InProcessServer.open({ rules: await rulesOf('duanwu', 'summon'), now: () => now });
await DI.SDKMgr.createSDK('OstraSDK');
const { client } = server;
const { player, world } = client;
Object.assign(player.role, { level: 60, vipLevel: 6 });

/** On the third day the player has drawn prizes, made purchases and bet on two boats. */
openActivity(world, 'dragonBoat');
player.gain([
  { refId: boatGoods.zongzi, number: 90 },
  { refId: token, number: 30 },
]);
// Sends a heartbeat after each single day, so that the server sees no jump of two days. The clock
// goes from 7 to 9 June.
for (let visit = 0; visit < 2; visit++) {
  now += day;
  client.send('CmdHeartBeatReqMsg');
}
const [{ id: activityId }] = player.records.CmdActivitySimpleVO.all();
const take = (jsonName: string, refId: number) =>
  client.send('CmdActivityTaskTakeRewardReqMsg', { activityId, jsonName, refId });
take(boatTables.login, 1);
client.send('CmdActivityDragonBoatSelectLikeReqMsg', { activityId, likeRewardRefId: 103 });
// Three requests for 10 draws each make 30 draws, before the reward for draw tasks is taken below.
for (let draws = 0; draws < 3; draws++) {
  client.send('CmdActivityDragonBoatLotteryReqMsg', { activityId, num: 10 });
}
take(boatTables.drawTasks, 1);
// Both bets stay within the 30 tokens given above: 12 + 5 = 17.
client.send('CmdActivityDragonBoatGuessReqMsg', { activityId, boatRefId: 1, wager: 12 });
client.send('CmdActivityDragonBoatGuessReqMsg', { activityId, boatRefId: 3, wager: 5 });
world.flush();

/**
 * Read after the clock has reached the third day, so this is that day's race.
 */
const race = raceOfDay(world);

export const boatPrizes = (boatFestivalTables[boatTables.prizes] as Lottery).rows as readonly LotteryPrize[];

/** @param raceTime - seconds since the start of the race. Without it the boats wait at the start */
export const prepareBoats = (raceTime?: number) => () => {
  // `race.start` is in seconds and `now` in milliseconds, hence the factor 1000. The check is for
  // undefined because 0 is a valid value: the very start of the race.
  now = raceTime === undefined ? noon + 2 * day : (race.start + raceTime) * 1000;
  server.activate();
  // Requests the settings table once the server is active; the result is not awaited.
  void DI.ModelMgr.ModelAct.tableOf(boatFestival, boatTables.settings);
};

/** Example of the festival with one of its pages. */
export const boatsAt = (page: number, raceTime?: number): OpenedExample =>
  screenExample(DuanWuMain, {
    prepare: prepareBoats(raceTime),
    typical: page,
  });
