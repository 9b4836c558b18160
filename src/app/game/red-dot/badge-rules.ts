import { DI } from '#app/controller/di';
import type { TaskShowType } from '#app/enum/task';
import { CmdRedPointType } from '#app/generated/enums';
import { RDAllBase } from './rd-all-base';
import { RDAllBase2 } from './rd-all-base2';
import { RDBaseCmd } from './rd-base-cmd';
import { RDCounted } from './rd-counted';
import type { RedDotBase } from './red-dot-base';
import { RedDotType } from './red-dot-type';

export type RedDotName = keyof typeof RedDotType;

/** Creates the rule of a badge. */
export type BadgeRule<Rule extends RedDotBase = RedDotBase> = (type: RedDotType) => Rule;

/**
 * Badge rules by name: the default export of a feature's `badges.ts`. A badge without a rule is never lit. Add the name
 * of a new badge to `red-dot-type.ts`, and if the server counts it, its kind to `CmdRedPointType` in
 * `proto/game/enums.proto`.
 *
 * ```ts
 * export default {
 *   RDGuildAll: anyOf('RDGuildBoss', 'RDGuildSkill'),
 *   RDGuildBoss: fromServer(CmdRedPointType.guild_boss),
 *   RDGuildSkill: fromServer(CmdRedPointType.guild_skill),
 * } satisfies BadgeRules;
 * ```
 */
export type BadgeRules = { readonly [Name in RedDotName]?: BadgeRule };

/** Badge that the server counts. */
export function fromServer(kind: CmdRedPointType, subType?: number): BadgeRule<RDBaseCmd> {
  return type => new RDBaseCmd(type, kind, subType);
}

/** Badge with the number of claimable tasks in a list, counted by the server. */
export function fromTasks(list: TaskShowType): BadgeRule<RDBaseCmd> {
  return fromServer(CmdRedPointType.task, list);
}

/** Badge that the client counts from models and records. */
export function counted(count: ConstructorParameters<typeof RDCounted>[1]): BadgeRule<RDCounted> {
  return type => new RDCounted(type, count);
}

/** Badge that is lit while any of these is. Shows the first number above 0. */
export function anyOf(...names: RedDotName[]): BadgeRule<RDAllBase> {
  const types = names.map(name => RedDotType[name]);
  return type => new RDAllBase(type, types);
}

/** Badge with the sum of these badges' numbers. */
export function sumOf(...names: RedDotName[]): BadgeRule<RDCounted> {
  const types = names.map(name => RedDotType[name]);
  return counted(() => DI.ModelMgr.ModelRedDot.getNumber(types));
}

/**
 * Badge that is lit while any of several similar badges is, such as one for each day. Screens get those by key:
 *
 * ```ts
 * RDSevenDayGoalAll: perKey(() => days, 'RDSevenDayGoal', day => fromServer(CmdRedPointType.seven_day_goal, day)),
 * …
 * ModelRedDot.getRD(RedDotType.RDSevenDayGoalAll)?.getRDSubByKey(day)?.getIsActive()
 * ```
 */
export function perKey(
  keys: () => readonly number[],
  name: RedDotName,
  rule: (key: number) => BadgeRule,
): BadgeRule<RDAllBase2> {
  return type => new RDAllBase2(type, keys(), key => rule(key)(RedDotType[name]));
}
