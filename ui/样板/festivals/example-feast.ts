/*
 * Prepares one simulated server with four running festivals, and offers examples of their screens
 * on top of it. The setup is top-level code with `await`, so it runs once on import, before an
 * importer can use the exports. Its order matters: activities open first, then the clock advances,
 * then the player draws and claims. All examples share this server, world and player, so a change
 * made through one is there for the next.
 */
import { DI } from '#app/controller/di';
import type { FestivalHub } from '#app/game/festival/hub';
import type { LotteryPrize } from '#app/game/festival/lottery/lottery';
import type { CmdActivityTypeEnum } from '#app/generated/enums';
import { type OpenedExample, screenExample } from '#design/example';
import type { RequestName } from '#framework/proto/messages';
import type { ParamsOf, ProxyClass } from '#framework/ui/ui-base-proxy';
import { festivalGoods } from '#ref/shared/festival-goods';
import { rulesOf } from '#sandbox/core/rules-of';
import type { ActivityType } from '#sandbox/events/activities';
import { EventTasks } from '#sandbox/events/event-tasks';
import { Packs } from '#sandbox/events/packs';
import { openActivity, packsOf } from '#sandbox/events/running-activities';
import { runOfType } from '#sandbox/events/runs';
import { Lottery } from '#sandbox/festival/lottery';
import { countAction } from '#sandbox/task/actions';
import { InProcessServer } from '#test/net/in-process-server';

const day = 86_400_000;
let now = Date.UTC(2027, 0, 14, 4);

const server = await InProcessServer.open({
  rules: await rulesOf('may-day', 'merge-carnival', 'mid-autumn', 'panda', 'festival', 'people', 'summon'),
  // A function instead of a value, because `now` is still advanced below and the server has to see
  // the new time.
  now: () => now,
});
await DI.SDKMgr.createSDK('OstraSDK');
const { client } = server;
const { player, world } = client;
Object.assign(player.role, { level: 60, vipLevel: 6, diamond: 36_800 });

// Sets up the fourth day of each festival. The player has paid, drawn, and claimed or bought the first item of each
// list.
const types = ['labour', 'mergeCarnival', 'midAutumn', 'panda'] as const;
for (const type of types) openActivity(world, type);
player.gain(Object.values(festivalGoods).map(refId => ({ refId, number: 66 })));
countAction(player, 'recharge', 1980);
// Opening was day one, so three more days lead to the fourth. The clock moves before each
// heartbeat, so the server gets a request on each of these days instead of one after a jump.
for (let visit = 0; visit < 3; visit++) {
  now += day;
  client.send('CmdHeartBeatReqMsg');
}

const draws: { readonly [Type in (typeof types)[number]]: readonly [wish: RequestName, draw: RequestName] } =
  {
    labour: ['CmdActivityLikeSummonSelectLikeReqMsg', 'CmdActivityLikeSummonReqMsg'],
    mergeCarnival: ['CmdActivityMergeCarnivalSelectLikeReqMsg', 'CmdActivityMergeCarnivalLotteryReqMsg'],
    midAutumn: ['CmdActivityMidAutumnSelectLikeReqMsg', 'CmdActivityMidAutumnLotteryReqMsg'],
    panda: ['CmdActivityLikeSummonSelectLikeReqMsg', 'CmdActivityLikeSummonReqMsg'],
  };

for (const type of types) {
  // The `!` holds because the loop above opened an activity for each of `types`.
  const { id: activityId, activity } = runOfType(world, type)!;
  const [wish, draw] = draws[type];
  client.send(wish, { activityId, likeRewardRefId: 102 });
  // Three draws of ten make 30 per festival, sent after the wish.
  for (let times = 0; times < 3; times++) client.send(draw, { activityId, num: 10 });
  for (const [jsonName, table] of Object.entries(activity.tables ?? {})) {
    // Tables that give their rewards at once are skipped, as there is nothing to claim by request.
    if (table instanceof EventTasks && !table.rules.givesAtOnce) {
      client.send('CmdActivityTaskTakeRewardReqMsg', { activityId, jsonName, refId: 1 });
    }
    // Acts directly on the player's packs, without a client request.
    if (table instanceof Packs) packsOf(player, activityId, jsonName).sell(1);
  }
}
client.send('CmdHeartBeatReqMsg');
world.flush();

/**
 * Returns a function, so nothing is activated or loaded while the examples are being built.
 */
const prepare = (type: CmdActivityTypeEnum, settings: string) => () => {
  server.activate();
  void DI.ModelMgr.ModelAct.tableOf(type, settings);
};

/** Examples of a festival on its fourth day: `page` opens the main screen on a page, `window` a window. */
export function feastExamples(Hub: (new () => FestivalHub) & { readonly __cname: string }) {
  // This instance serves only to read the two fields; `screenExample` gets the class itself.
  const { type, settings } = new Hub();
  return {
    page: (typical: number): OpenedExample =>
      screenExample(Hub, { prepare: prepare(type, settings), typical }),
    window: <Type extends ProxyClass>(screen: Type, typical: ParamsOf<InstanceType<Type>>): OpenedExample =>
      screenExample(screen, { prepare: prepare(type, settings), typical }),
  };
}

export function prizesOf(type: ActivityType): readonly LotteryPrize[] {
  // Without a run or tables the result is an empty list, not an error.
  const tables = Object.values(runOfType(world, type)?.activity.tables ?? {});
  return (tables.find(table => table instanceof Lottery)?.rows ?? []) as readonly LotteryPrize[];
}
