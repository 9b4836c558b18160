/*
 * Plays the events of the sandbox server through the client's own screens and requests. Each event
 * is opened from its button, then its task, pack and shop tables are worked through, and finally
 * the clock is moved to its end to check the letter with unclaimed rewards. A second test walks
 * through a year of the calendar. All tests share one game, its world and the clock, so whatever a
 * helper changes in the rules or the time has to be put back or tolerated by the next test.
 */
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
import { mailsOf } from '#sandbox/mail/mails';
import type { FinishCondition } from '#sandbox/task/progress';
import { clock } from './headless/clock';
import { screensSettled } from './headless/screens';
import { LocalGame } from './net/local-game';

// Without the tournament, which would open its result screen in between.
const game = await LocalGame.enter({ features: ['*', '!people', '!arena/tournament'] });
await Promise.all(Object.values(import.meta.glob('../src/features/*/index.ts')).map(load => load()));
const { world } = game.player;
game.payAtOnce();
game.change(({ role }) => Object.assign(role, { level: 200, vipLevel: 15 }));
/** All events of the server's calendar that have a button. */
const events = (Object.keys(world.rules.activities) as ActivityType[]).filter(type => {
  return buttonOf(editionOf(world.rules.activities[type]!, { start: 0 }));
});

/** Whether an event has more than offers and things to look at. */
const isPlayed = ({ activity }: Run): boolean =>
  Object.values(activity.tables ?? {}).some(
    table => table instanceof EventTable && !(table instanceof Packs),
  );

async function closeAll(): Promise<void> {
  // Proxies that aren't loaded are skipped, as there is nothing to unload.
  for (const proxy of UIMgr.instance.getAllRunning()) if (proxy.isLoad) proxy.unload();
  await screensSettled();
}

/** Opens an event from its button. Returns the class names of the open screens. */
async function openFromButton({ activity }: Run): Promise<string[]> {
  await closeAll();
  // A button without a jump target opens nothing. The result is then an empty list, which fails
  // the first check of the event test.
  await jumpTarget(eCARD_FUNCTION_TYPE[buttonOf(activity)!])?.({ id: 0, parameter: undefined });
  await screensSettled();
  return UIMgr.instance.getAllRunning().map(({ className }) => className);
}

/** Completes every task condition. Returns a function that undoes it. */
function finishEverything(): () => void {
  const { rules } = world;
  // Reports the target itself as the progress, so a condition with target 50 stands at 50 of 50.
  const done = (_player: unknown, { target }: FinishCondition) => target;
  // The proxy returns the same function for every kind of task. The rules are replaced by a copy
  // and not changed, so undoing only means putting the old object back.
  world.rules = { ...rules, taskProgress: new Proxy({}, { get: () => done }) };
  return () => {
    world.rules = rules;
  };
}

// ---- Shared event tables. Events with their own messages have their own tests.

/** False for tasks without rewards and for tasks that pay out automatically. */
const canBeClaimed = ({ rows, rules }: EventTasks): boolean =>
  !rules.givesAtOnce && (rows as { reward: Goods[] }[]).some(({ reward }) => reward.length);

/** Claims all rewards but the last one, and returns that one. */
async function claim({ id }: Run, name: string, table: EventTasks): Promise<readonly Goods[]> {
  const { ModelAct } = DI.ModelMgr;
  const ask = async () => (await ModelAct.cmdActivityTaskInfoReqMsg(id, name))!.task;
  expect(await ask(), `tasks of ${name} that can be done`).toHaveLength(table.rows.length);
  const undo = finishEverything();
  const waiting = (await ask()).filter(({ status }) => status === TaskState.TaskState_Achieved);
  // With five achieved tasks, this claims four and leaves the fifth for the letter at the end of
  // the event.
  for (const { taskRefId } of waiting.slice(0, -1)) {
    await ModelAct.cmdActivityTaskTakeRewardReqMsg(id, name, taskRefId);
  }
  // Has to be asked before `undo`, while the conditions still count as met.
  const left = (await ask()).filter(({ status }) => status === TaskState.TaskState_Achieved);
  undo();
  // Also fails if no task was achieved at all, since then nothing is left.
  expect(left).toHaveLength(1);
  const rows = table.rows as { taskRefId?: number; refId?: number; reward: Goods[] }[];
  // Some tables name their rows by `taskRefId`, others by `refId`. The server's answer uses
  // `taskRefId` for both.
  return rows.find(({ taskRefId, refId }) => (taskRefId ?? refId) === left[0].taskRefId)!.reward;
}

async function buyPacks(run: Run, name: string, { rows }: Packs): Promise<void> {
  // A function, so that each check reads the packs anew after a purchase.
  const offers = () => packsOf(game.player, run.id, name);
  const isOpen = (refId: number) => {
    try {
      // A pack for which `open` throws counts as closed and is not bought.
      return !!offers().open(refId);
    } catch {
      return false;
    }
  };
  const source = offersOfEvent(typeNumber(run), name);
  expect((await source.load())?.rows).toHaveLength(rows.length);
  // The filter runs completely before the first purchase. Packs that only open through another
  // purchase are therefore left out.
  for (const row of rows.filter(({ refId }) => isOpen(refId))) {
    await (row.goodsId ? source.buy(row) : source.take(row));
    expect(offers().bought(), `${name} ${row.refId}`).toContainEqual(
      expect.objectContaining({ refId: row.refId, count: 1 }),
    );
  }
}

async function buyWares({ id }: Run, name: string, { rows }: EventShop): Promise<void> {
  for (const { shopRefId, price } of rows as readonly EventShopItem[]) {
    // Pays in exactly the price before each purchase, so no ware depends on what the earlier ones
    // cost.
    game.gain(price);
    const answer = await DI.ModelMgr.ModelAct.cmdActivityShopPurchaseReqMsg(id, name, shopRefId, 1);
    expect(answer?.shops?.soldNum, `${name} ${shopRefId}`).toBe(1);
  }
}

it.each(events)('%s opens, grants and sells what it promises, and ends on time', async type => {
  game.change(({ world }) => openActivity(world, type));
  const run = runOfType(world, type)!;
  expect(await openFromButton(run)).not.toEqual([]);

  // Collects the one unclaimed reward of each task table. It stays empty for events without
  // claimable tasks, and then no letter is needed.
  let left: readonly Goods[] = [];
  for (const [name, table] of Object.entries(run.activity.tables ?? {})) {
    if (table instanceof EventTasks && canBeClaimed(table))
      left = [...left, ...(await claim(run, name, table))];
    if (table instanceof Packs) await buyPacks(run, name, table);
    if (table instanceof EventShop) await buyWares(run, name, table);
  }
  expect(game.tips).not.toContain(notOpenText);

  // Runs count in seconds, the clock in milliseconds.
  clock.now = run.end * 1000;
  await DI.ModelMgr.ModelAct.requestCmdAccumulativeDayInfo();
  const letter = mailsOf(game.player).findLast(({ title }) => title.startsWith(run.activity.name));
  // Equal goods are added up first: two tables that each leave 10 of an item require at least 20
  // in the letter. The letter may hold more. If it is missing, `sent` is undefined and the check
  // fails.
  for (const { refId, number } of Utils.mergeGoods(left)) {
    const sent = letter?.goods.find(goods => goods.refId === refId);
    expect(sent?.number, `${refId} in the letter`).toBeGreaterThanOrEqual(number);
  }
  expect(DI.CacheMgr.getCmdActivitySimpleVO(run.id)).toBeUndefined();
  // Some events restart at once, and showcases have nothing to play.
  if (!runOfType(world, type) && isPlayed(run)) expect(await openFromButton(run)).toEqual([]);
});

it('every day of the year has at least three events to play', () => {
  const start = clock.now;
  for (let days = 0; days < 365; days++, clock.now += day) {
    const played = runsNow(world).filter(run => buttonOf(run.activity) && isPlayed(run));
    // `WineHero` isn't on the calendar: its dates depend on the age of the server.
    const talk = world.rules.displays.WineHero?.(game.player);
    // The talk counts as one event, so two runs with a button are enough while it is on.
    expect(played.length + Number(!!talk), new Date(clock.now).toDateString()).toBeGreaterThanOrEqual(3);
  }
  // The clock is shared, so the year must not remain for later tests.
  clock.now = start;
});
