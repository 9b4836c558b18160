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
  /** How long it runs. */
  readonly days: number;
  /** After so many days it begins anew; without it as soon as it is over. */
  readonly every?: number;
  /** It begins so many days later than others with the same rhythm. */
  readonly from?: number;
  /**
   * Its tables by their names. Clients only read those that are lists of rows. What players do with the others the server
   * answers by itself: `tasks`, `tiers`, `packs`, `wares` and `places` of the folder `events`.
   */
  readonly tables?: Readonly<Record<string, readonly object[] | EventTable>>;
  /** What is different when it comes back. They take turns. */
  readonly editions?: readonly Partial<Pick<Activity, 'name' | 'tables'>>[];
}

/**
 * Events that clients know without a record: the button of their function says when they run, and they have messages of
 * their own. Here they are activities like all others.
 */
type UnlistedType = 'qilinAppear' | 'tongQue';

export type ActivityType = keyof typeof CmdActivityTypeEnum | UnlistedType;

/**
 * The activities of a feature by their types:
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
 * What comes once a month takes its time from `events/calendar.ts`: `...inMonth('perfectGift')`.
 *
 * Badges are counted from these tables, and what a player has earned and not taken comes by letter at the end. What an
 * activity remembers besides belongs into `runState`. `openActivity` opens one for tests and for looking.
 */
export type Activities = { readonly [Type in ActivityType]?: Activity };

/** Refuses a request that names an activity of another type, or one that is over. */
export function checkActivity({ world }: Player, activityId: string, type: ActivityType): void {
  if (runOf(world, activityId).type !== type) refuse('活动已结束');
}

/** Settings of an activity, in a table whose name holds `ConfigRef`: which function it is, and the icon of its button. */
export function buttonSettings(name: FunctionName, icon: string): SettingRow[] {
  return [
    { key: 'id', value: eCARD_FUNCTION_TYPE[name] },
    { key: 'icon', value: icon },
  ];
}

/** The function that an activity names in its settings; nothing for one without a button. */
export function buttonOf({ tables = {} }: Pick<Activity, 'tables'>): FunctionName | undefined {
  const settings = Object.entries(tables).filter(([name]) => name.includes('ConfigRef'));
  const rows = settings.flatMap(([, table]) => table) as Partial<ReturnType<typeof buttonSettings>[number]>[];
  const id = rows.find(({ key }) => key === 'id')?.value as eCARD_FUNCTION_TYPE | undefined;
  return id && (eCARD_FUNCTION_TYPE[id] as FunctionName);
}

/** What a player's client is told of a function while its button is there. */
export type Display = Partial<Pick<Body<CmdDisplayVO>, 'endTime' | 'extend'>>;

/**
 * Functions that have a button on the bar of activities while the server says so. Each tells it, or gives nothing while
 * it has none. It is asked when the player enters the game and when the time of the button is over, and only if his
 * level opens the function:
 *
 * ```ts
 * export const displays: Displays = {
 *   SIGN_IN_ACT: () => ({}),
 *   Silk_Boss: ({ world }) => ({ endTime: endOfWeek(world) }),
 * };
 * ```
 */
export type Displays = { readonly [Name in FunctionName]?: (player: Player) => Display | undefined };
