import { eCARD_FUNCTION_TYPE, type FunctionName } from '#app/enum/function-id';
import type { CmdActivityTypeEnum } from '#app/generated/enums';
import type { CmdDisplayVO } from '#app/generated/messages';
import type { SettingRow } from '#app/ref/row-shapes';
import type { Body } from '#framework/proto/messages';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import type { EventTable } from './event-table';
import { runOf } from './runs';

declare module '#sandbox/core/rules' {
  interface RuleFile {
    activities?: Activities;
    displays?: Displays;
  }
}

/** A timed activity. */
export interface Activity {
  readonly name: string;
  /** Duration of a run. */
  readonly days: number;
  /** Days from one start to the next. Default: `days`, so that runs follow without a break. */
  readonly every?: number;
  /** Shifts the start by this number of days. With 0, intervals are counted from 1970-01-01, a Thursday. */
  readonly from?: number;
  /**
   * Tables by name. Plain lists are only sent to clients. The server handles requests for the others: `tasks`, `tiers`,
   * `packs`, `shopItems` and `eventRanking` in the folder `events`.
   */
  readonly tables?: Readonly<Record<string, readonly object[] | EventTable>>;
  /** Differences between runs, which rotate. */
  readonly editions?: readonly Partial<Pick<Activity, 'name' | 'tables'>>[];
}

/**
 * Activities that aren't in the client's list: the display of their button says when they run, and they have messages
 * of their own.
 */
type UnlistedType = 'qilinAppear' | 'tongQue';

export type ActivityType = keyof typeof CmdActivityTypeEnum | UnlistedType;

/**
 * Activities of a feature by type:
 *
 * ```ts
 * export const activities: Activities = {
 *   luckyStar: {
 *     name: '福星转盘',
 *     days: 3,
 *     every: 14,
 *     tables: {
 *       luckyStarConfigRef: buttonSettings('luckStar', '活动_转盘'),
 *       luckyStarTaskRef: tasks([{ taskRefId: 1, name: '登录1天', finishCondition: … }]),
 *       luckyStarRechargeRef: packs([{ refId: 1, goodsId: 'pay_6', count: 3, reward: [ … ] }]),
 *     },
 *   },
 * };
 * ```
 *
 * Monthly activities get their time from `events/calendar.ts`: `...scheduleOf('perfectGift')`.
 *
 * The tables also drive the badges, and unclaimed rewards are sent by mail at the end. Store further data of a run with
 * `runState`. Open an activity in tests with `openActivity`.
 */
export type Activities = { readonly [Type in ActivityType]?: Activity };

/** Refuses the request if the activity is over or has another type. */
export function checkActivity({ world }: Player, activityId: string, type: ActivityType): void {
  if (runOf(world, activityId).type !== type) refuse('活动已结束');
}

/**
 * Returns the rows of an activity's settings table, whose name must contain `ConfigRef`: the button's function and
 * icon.
 */
export function buttonSettings(name: FunctionName, icon: string): SettingRow[] {
  return [
    { key: 'id', value: eCARD_FUNCTION_TYPE[name] },
    { key: 'icon', value: icon },
  ];
}

/** Returns the function in an activity's settings, or `undefined` if it has no button. */
export function buttonOf({ tables = {} }: Pick<Activity, 'tables'>): FunctionName | undefined {
  const settings = Object.entries(tables).filter(([name]) => name.includes('ConfigRef'));
  const rows = settings.flatMap(([, table]) => table) as Partial<ReturnType<typeof buttonSettings>[number]>[];
  const id = rows.find(({ key }) => key === 'id')?.value as eCARD_FUNCTION_TYPE | undefined;
  return id && (eCARD_FUNCTION_TYPE[id] as FunctionName);
}

/** Details of a displayed button for the client. */
export type Display = Partial<Pick<Body<CmdDisplayVO>, 'endTime' | 'extend'>>;

/**
 * Buttons on the bar of activities that aren't always there. Each function returns `undefined` while its button is
 * hidden. It is called when the player enters the game and when `endTime` is over, but only after the player's level
 * has unlocked the function:
 *
 * ```ts
 * export const displays: Displays = {
 *   SIGN_IN_ACT: () => ({}),
 *   Silk_Boss: ({ world }) => ({ endTime: endOfWeek(world) }),
 * };
 * ```
 */
export type Displays = { readonly [Name in FunctionName]?: (player: Player) => Display | undefined };
