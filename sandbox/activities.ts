import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { CmdActivityTypeEnum } from '#app/generated/enums';
import type { CmdDisplayVO } from '#app/generated/messages';
import type { Body } from '#framework/proto/messages';
import type { Player } from './player';
import { refuse } from './refusal';

/** A timed activity. Its runs follow each other without a pause. */
export interface Activity {
  readonly name: string;
  /** After so many days it ends, and the next one of its kind begins. */
  readonly days: number;
  /** Its tables by their names. */
  readonly tables?: Readonly<Record<string, readonly object[]>>;
}

/**
 * The activities of a feature by their types:
 *
 * ```ts
 * export const activities: Activities = {
 *   luckyStar: {
 *     name: '福星转盘',
 *     days: 3,
 *     tables: { luckyStarConfigRef: buttonSettings('luckStar', '活动_转盘') },
 *   },
 * };
 * ```
 */
export type Activities = { readonly [Type in keyof typeof CmdActivityTypeEnum]?: Activity };

/** Refuses a request that names an activity of another type, or one that is over. */
export function checkActivity(
  { records, world }: Player,
  activityId: string,
  type: keyof typeof CmdActivityTypeEnum,
): void {
  const activity = records.CmdActivitySimpleVO.find(activityId);
  const isRunning =
    activity?.cmdActivityTypeEnum === CmdActivityTypeEnum[type] &&
    world.seconds < (activity.cmdActivityTime?.endTime ?? 0);
  if (!isRunning) refuse('活动已结束');
}

type FunctionName = keyof typeof eCARD_FUNCTION_TYPE;

/** Settings of an activity, in a table whose name holds `ConfigRef`: which function it is, and the icon of its button. */
export function buttonSettings(name: FunctionName, icon: string): { key: string; value: unknown }[] {
  return [
    { key: 'id', value: eCARD_FUNCTION_TYPE[name] },
    { key: 'icon', value: icon },
  ];
}

/** What a player's client is told of a function while its button is there. */
export type Display = Partial<Pick<Body<CmdDisplayVO>, 'endTime' | 'extend'>>;

/**
 * Functions that have a button on the bar of activities while the server says so. Each tells it, or gives nothing while
 * it has none. It is asked when the player enters the game and when the time of the button is over:
 *
 * ```ts
 * export const displays: Displays = {
 *   SIGN_IN_ACT: () => ({}),
 *   Silk_Boss: ({ world }) => ({ endTime: endOfWeek(world) }),
 * };
 * ```
 */
export type Displays = { readonly [Name in FunctionName]?: (player: Player) => Display | undefined };
