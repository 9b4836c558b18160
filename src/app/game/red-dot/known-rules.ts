import type { BadgeRule, RedDotName } from './badge-rules';
import type { RedDotBase } from './red-dot-base';
import type { RedDotType } from './red-dot-type';

/** The type of each rule. The files in `rules/` add theirs. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface KnownRules {}

export type RulesIn<Rows> = {
  [Name in keyof Rows]: Rows[Name] extends BadgeRule<infer Rule> ? Rule : never;
};

type NameOf<Type extends RedDotType> = {
  [Name in RedDotName]: (typeof RedDotType)[Name] extends Type ? Name : never;
}[RedDotName];

/** What the rule of a badge can do beyond being asked for its state and number. */
export type RuleOf<Type extends RedDotType> =
  NameOf<Type> extends keyof KnownRules ? KnownRules[NameOf<Type>] : RedDotBase;
