import { expect, it } from 'vitest';
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { jumpTarget } from '#app/game/system-task/jump-targets';
import { notOpenText } from '#app/game/tip/ctrl-tip';
import { TaskState } from '#app/generated/enums';
import type { Goods } from '#app/ref/row-shapes';
import { Utils } from '#app/utils/utils';
import { offersOfEvent } from '#app/widgets/offers/offer-source';
import { UIMgr } from '#framework/ui/ui-mgr';
import { day } from '#sandbox/core/durations';
import { type ActivityType, buttonOf } from '#sandbox/events/activities';
import { EventShop, type EventShopItem } from '#sandbox/events/event-shop';
import { EventTable } from '#sandbox/events/event-table';
import { EventTasks } from '#sandbox/events/event-tasks';
import { Packs } from '#sandbox/events/packs';
import { openActivity, packsOf } from '#sandbox/events/running-activities';
import { editionOf, type Run, runOfType, runsNow, typeNumber } from '#sandbox/events/runs';
import { lettersOf } from '#sandbox/mail/letters';
import type { FinishCondition } from '#sandbox/task/progress';
import { clock } from './headless/clock';
import { screensSettled } from './headless/screens';
import { LocalGame } from './net/local-game';

// The tournament would show its winners in between.
const game = await LocalGame.enter({ features: ['*', '!people', '!arena/tournament'] });
await Promise.all(Object.values(import.meta.glob('../src/features/*/index.ts')).map(load => load()));
const { world } = game.player;
game.payAtOnce();
game.change(({ role }) => Object.assign(role, { level: 200, vipLevel: 15 }));
/** Everything on the server's calendar that has a button, whichever feature it belongs to. */
const events = (Object.keys(world.rules.activities) as ActivityType[]).filter(type => {
  return buttonOf(editionOf(world.rules.activities[type]!, { start: 0 }));
});

/** Whether there is more to it than something to buy or to look at. */
const isPlayed = ({ activity }: Run): boolean =>
  Object.values(activity.tables ?? {}).some(
    table => table instanceof EventTable && !(table instanceof Packs),
  );

async function closeAll(): Promise<void> {
  for (const proxy of UIMgr.instance.getAllRunning()) if (proxy.isLoad) proxy.unload();
  await screensSettled();
}

/** Goes the way of the event's button, and gives the names of the screens that are open then. */
async function openFromButton({ activity }: Run): Promise<string[]> {
  await closeAll();
  await jumpTarget(eCARD_FUNCTION_TYPE[buttonOf(activity)!])?.({ id: 0, parameter: undefined });
  await screensSettled();
  return UIMgr.instance.getAllRunning().map(({ className }) => className);
}

/** The player has done whatever any task asks for. */
function finishEverything(): () => void {
  const { rules } = world;
  const done = (_player: unknown, { target }: FinishCondition) => target;
  world.rules = { ...rules, taskProgress: new Proxy({}, { get: () => done }) };
  return () => {
    world.rules = rules;
  };
}

// ---- What players do with the tables of an event. Those with messages of their own have tests of their own.

/** Some tasks only open something else, and some rewards come by themselves. */
const canBeClaimed = ({ rows, rules }: EventTasks): boolean =>
  !rules.givesAtOnce && (rows as { reward: Goods[] }[]).some(({ reward }) => reward.length);

/** Takes all rewards but the last one, and gives that. */
async function claim({ id }: Run, name: string, table: EventTasks): Promise<readonly Goods[]> {
  const { ModelAct } = DI.ModelMgr;
  const ask = async () => (await ModelAct.cmdActivityTaskInfoReqMsg(id, name))!.task;
  expect(await ask(), `tasks of ${name} that can be done`).toHaveLength(table.rows.length);
  const undo = finishEverything();
  const waiting = (await ask()).filter(({ status }) => status === TaskState.TaskState_Achieved);
  for (const { taskRefId } of waiting.slice(0, -1)) {
    await ModelAct.cmdActivityTaskTakeRewardReqMsg(id, name, taskRefId);
  }
  const left = (await ask()).filter(({ status }) => status === TaskState.TaskState_Achieved);
  undo();
  expect(left).toHaveLength(1);
  const rows = table.rows as { taskRefId?: number; refId?: number; reward: Goods[] }[];
  return rows.find(({ taskRefId, refId }) => (taskRefId ?? refId) === left[0].taskRefId)!.reward;
}

async function buyPacks(run: Run, name: string, { rows }: Packs): Promise<void> {
  const offers = () => packsOf(game.player, run.id, name);
  const isOpen = (refId: number) => {
    try {
      return !!offers().open(refId);
    } catch {
      return false;
    }
  };
  const source = offersOfEvent(typeNumber(run), name);
  expect((await source.load())?.rows).toHaveLength(rows.length);
  for (const row of rows.filter(({ refId }) => isOpen(refId))) {
    await (row.goodsId ? source.buy(row) : source.take(row));
    expect(offers().bought(), `${name} ${row.refId}`).toContainEqual(
      expect.objectContaining({ refId: row.refId, count: 1 }),
    );
  }
}

async function buyWares({ id }: Run, name: string, { rows }: EventShop): Promise<void> {
  for (const { shopRefId, price } of rows as readonly EventShopItem[]) {
    game.gain(price);
    const answer = await DI.ModelMgr.ModelAct.cmdActivityShopPurchaseReqMsg(id, name, shopRefId, 1);
    expect(answer?.shops?.soldNum, `${name} ${shopRefId}`).toBe(1);
  }
}

it.each(events)('%s opens, gives and sells what it says, and is over at its end', async type => {
  game.change(({ world }) => openActivity(world, type));
  const run = runOfType(world, type)!;
  expect(await openFromButton(run)).not.toEqual([]);

  let left: readonly Goods[] = [];
  for (const [name, table] of Object.entries(run.activity.tables ?? {})) {
    if (table instanceof EventTasks && canBeClaimed(table))
      left = [...left, ...(await claim(run, name, table))];
    if (table instanceof Packs) await buyPacks(run, name, table);
    if (table instanceof EventShop) await buyWares(run, name, table);
  }
  expect(game.tips).not.toContain(notOpenText);

  clock.now = run.end * 1000;
  await DI.ModelMgr.ModelAct.requestCmdAccumulativeDayInfo();
  const letter = lettersOf(game.player).findLast(({ title }) => title.startsWith(run.activity.name));
  for (const { refId, number } of Utils.mergeGoods(left)) {
    const sent = letter?.goods.find(goods => goods.refId === refId);
    expect(sent?.number, `${refId} in the letter`).toBeGreaterThanOrEqual(number);
  }
  expect(DI.CacheMgr.getCmdActivitySimpleVO(run.id)).toBeUndefined();
  // Some begin anew at once, and showcases are only looked at.
  if (!runOfType(world, type) && isPlayed(run)) expect(await openFromButton(run)).toEqual([]);
});

it('three different things can be played on every day of the year', () => {
  const start = clock.now;
  for (let days = 0; days < 365; days++, clock.now += day) {
    const played = runsNow(world).filter(run => buttonOf(run.activity) && isPlayed(run));
    // The talk about heroes keeps the time of each server.
    const talk = world.rules.displays.WineHero?.(game.player);
    expect(played.length + Number(!!talk), new Date(clock.now).toDateString()).toBeGreaterThanOrEqual(3);
  }
  clock.now = start;
});
