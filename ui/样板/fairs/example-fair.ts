/*
 * Builds one sandbox player who takes part in three fairs, and offers functions that open a fair's
 * page, stall or preview as that player. The set-up runs once, on import, and the examples share
 * its server, so what one of them changes there stays for the next. The fairs are opened before
 * the clock moves on and before payments and logins are counted.
 */
import { DI } from '#app/controller/di';
import { Currency, Item } from '#app/enum/goods';
import { type OpenedExample, screenExample } from '#design/example';
import type { FairStall } from '#features/activity/fair/exchange';
import type { FairPage } from '#features/activity/fair/page';
import type { FairPreview } from '#features/activity/fair/preview';
import { fairGoods } from '#ref/shared/fair-goods';
import { rulesOf } from '#sandbox/core/rules-of';
import { openActivity } from '#sandbox/events/running-activities';
import { countAction } from '#sandbox/task/actions';
import { InProcessServer } from '#test/net/in-process-server';

const day = 86_400_000;
/**
 * A variable that the server reads through a function, so the loop below can let days pass.
 */
let now = Date.UTC(2027, 0, 5, 4);

const server = await InProcessServer.open({
  rules: await rulesOf('activity/new-year', 'activity/sweeping-day', 'activity/honourable-labour'),
  now: () => now,
});
await DI.SDKMgr.createSDK('OstraSDK');
const { client } = server;
const { player, world } = client;

// Sets up the third day of each fair. The player has logged in every day and spent 98 yuan.
for (const type of ['newYear', 'sweepingDay', 'mayDay'] as const) openActivity(world, type);
// Each fair has its own coin, ingredients and treat, so the player gets a stock for each.
for (const { coin, flour, filling, treat } of Object.values(fairGoods)) {
  player.gain([
    { refId: coin, number: 268 },
    { refId: flour, number: 26 },
    { refId: filling, number: 11 },
    { refId: treat, number: 3 },
  ]);
}
Object.assign(player.role, { level: 42, vipLevel: 3 });
countAction(player, 'recharge', 980);
// Runs twice, for 1 and 2, which moves the clock from 5 to 7 January. The heartbeat after each
// step lets the server handle that day before the next one begins.
for (let passed = 1; passed < 3; passed++) {
  now += day;
  client.ask('CmdHeartBeatReqMsg');
}
for (const activity of player.records.CmdActivitySimpleVO.all()) {
  // Requires that every activity in the records has a name with this ending. The reward with refId
  // 1 is then already taken when a page opens.
  const jsonName = activity.jsonNames.find(name => name.endsWith('TaskLoginRef'))!;
  client.ask('CmdActivityTaskTakeRewardReqMsg', { activityId: activity.id, jsonName, refId: 1 });
}

/**
 * A screen class that can be created without arguments and carries its name in a static `__cname`.
 */
type ClassOf<Screen> = (new () => Screen) & { readonly __cname: string };

/** Example of a fair's page on the third day. */
export const fairExample = (page: ClassOf<FairPage>, toPage?: number): OpenedExample =>
  screenExample(page, {
    // Runs when the example is prepared, not on import.
    prepare: () => server.activate(),
    typical: { toPage },
  });

export const stallExample = (stall: ClassOf<FairStall>): OpenedExample =>
  screenExample(stall, { prepare: () => server.activate(), typical: undefined });

export const previewExample = (preview: ClassOf<FairPreview>): OpenedExample =>
  screenExample(preview, {
    prepare: () => server.activate(),
    typical: {
      tlReward: [
        { refId: Currency.diamonds, number: 30 },
        { refId: Item.commonVoucher, number: 2 },
        { refId: Item.goldChest, number: 2 },
      ],
      tips: '打开后随机获得以下奖励之一',
    },
  });
