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

/** Makes the rule of a badge when play begins for the first time. */
export type BadgeRule<Rule extends RedDotBase = RedDotBase> = (type: RedDotType) => Rule;

/**
 * What the file `badges.ts` of a feature exports: the rules of its badges by their names. A badge without a rule is
 * never lit. The name of a new one goes into `red-dot-type.ts`, and its kind, if the server counts it, into
 * `CmdRedPointType` of `proto/game/enums.proto`.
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

/** The server counts it. */
export function fromServer(kind: CmdRedPointType, subType?: number): BadgeRule<RDBaseCmd> {
  return type => new RDBaseCmd(type, kind, subType);
}

/** The server counts the tasks of a list whose reward can be claimed. */
export function fromTasks(list: TaskShowType): BadgeRule<RDBaseCmd> {
  return fromServer(CmdRedPointType.task, list);
}

/** The client counts it, from what models and records say. */
export function counted(count: ConstructorParameters<typeof RDCounted>[1]): BadgeRule<RDCounted> {
  return type => new RDCounted(type, count);
}

/** It is lit while one of these is, and shows the first number among them. */
export function anyOf(...names: RedDotName[]): BadgeRule<RDAllBase> {
  const types = names.map(name => RedDotType[name]);
  return type => new RDAllBase(type, types);
}

/** The same with the sum of their numbers. */
export function sumOf(...names: RedDotName[]): BadgeRule<RDCounted> {
  const types = names.map(name => RedDotType[name]);
  return counted(() => DI.ModelMgr.ModelRedDot.getNumber(types));
}

/**
 * It is lit while one of several badges of the same kind is, one for each key. Screens ask for those by their keys:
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
