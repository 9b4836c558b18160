import type { FunctionName } from '#app/enum/function-id';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import type { World } from '#sandbox/core/world';
import type { OfferList } from '#sandbox/economy/offers';
import { sendUnclaimedRewards } from '#sandbox/mail/unclaimed-rewards';
import { type ActivityType, buttonOf } from './activities';
import { isButtonHidden, updateDisplay } from './displays';
import { EventContext, EventTable } from './event-table';
import { Packs } from './packs';
import { closeRuns } from './run-state';
import { beginRun, isListed, type Run, runOf, runsNow, typeNumber } from './runs';

// biome-ignore lint/suspicious/noExplicitAny: any constructor will do, since only the kind of its tables matters
export type Kind<Table> = abstract new (...given: any[]) => Table;

/**
 * Returns a table of a running activity with the player's context. Refuses the request if the activity is over, or if
 * the table has another kind.
 */
export function eventTable<Table extends EventTable>(
  player: Player,
  { activityId, jsonName }: { activityId: string; jsonName: string },
  kind: Kind<Table>,
): [table: Table, context: EventContext] {
  const run = runOf(player.world, activityId);
  const { tables = {} } = run.activity;
  const table = Object.hasOwn(tables, jsonName) ? tables[jsonName] : undefined;
  return table instanceof kind ? [table, new EventContext(player, run, jsonName)] : refuse('配置不存在');
}

/** Returns the name of an activity's first table of a kind, for messages that don't name one. */
export function nameOfTable<Table extends EventTable>(
  { world }: Player,
  activityId: string,
  kind: Kind<Table>,
): string {
  const tables = Object.entries(runOf(world, activityId).activity.tables ?? {});
  const [name] = tables.find(([, table]) => table instanceof kind) ?? refuse('配置不存在');
  return name;
}

/** Returns the packs of an activity. */
export function packsOf(player: Player, activityId = '', jsonName = ''): OfferList {
  const [table, context] = eventTable(player, { activityId, jsonName }, Packs);
  return table.list(context);
}

/**
 * Opens an activity today, regardless of the calendar. For tests and the GM console:
 *
 * ```ts
 * game.change(({ world }) => openActivity(world, 'newYear'));
 * ```
 */
export function openActivity(world: World, type: ActivityType, days?: number): void {
  const activity = world.rules.activities[type] ?? refuse('活动不存在');
  beginRun(world, type, days ?? activity.days);
  updateOnlinePlayers(world, buttonOf(activity));
}

/** Opens any event or offer by the function of its button. Offers that aren't activities last for a week by default. */
export function openEvent(world: World, button: FunctionName, days?: number): void {
  const { activities, displays } = world.rules;
  const types = Object.keys(activities) as ActivityType[];
  const type = types.find(type => {
    const activity = activities[type]!;
    return [activity, ...(activity.editions ?? [])].some(edition => buttonOf(edition) === button);
  });
  if (type) {
    openActivity(world, type, days);
    return;
  }
  if (!displays[button]) refuse('活动不存在');
  beginRun(world, button, days ?? 7);
  updateOnlinePlayers(world, button);
}

function updateOnlinePlayers(world: World, button: FunctionName | undefined): void {
  for (const player of world.allPlayers().filter(({ connection }) => connection)) {
    followActivities(player);
    if (button) updateDisplay(player, button);
  }
}

/**
 * Updates the client's list of running activities with their badges. Mails unclaimed rewards of activities that have
 * ended.
 */
export function followActivities(player: Player): void {
  const { records, world } = player;
  const runs = runsNow(world).filter(run => isMetBy(player, run));
  for (const run of closeRuns(player, runs)) {
    const left = tablesOf(player, run).flatMap(({ table, context }) => table.unclaimedRewards(context));
    sendUnclaimedRewards(player, run.activity.name, left, '', run.end);
  }
  for (const { id } of records.CmdActivitySimpleVO.all()) {
    if (!runs.some(run => run.id === id)) records.CmdActivitySimpleVO.delete(id);
  }
  for (const run of runs) {
    const redPoint = tablesOf(player, run).map(({ jsonName, table, context }) => {
      table.update(context);
      return { jsonName, number: table.unclaimedCount(context) };
    });
    if (!isListed(run)) continue;
    records.CmdActivitySimpleVO.put({
      id: run.id,
      name: run.activity.name,
      cmdActivityTypeEnum: typeNumber(run),
      cmdActivityTime: { startTime: run.start, endTime: run.end },
      jsonNames: Object.keys(run.activity.tables ?? {}),
      redPoint,
    });
  }
}

function isMetBy(player: Player, { activity }: Run): boolean {
  const button = buttonOf(activity);
  return !button || !isButtonHidden(player, button);
}

/** Returns the tables with rules. */
function tablesOf(player: Player, run: Run) {
  return Object.entries(run.activity.tables ?? {}).flatMap(([jsonName, table]) =>
    table instanceof EventTable ? { jsonName, table, context: new EventContext(player, run, jsonName) } : [],
  );
}
