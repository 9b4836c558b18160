import { joinFound } from '#app/controller/found-files';
import type { BadgeRule, BadgeRules, RedDotName } from './badge-rules';
import { RedDotBase } from './red-dot-base';
import { RedDotType } from './red-dot-type';

const files = import.meta.glob<Record<RedDotName, BadgeRule>>(
  ['../**/badges.ts', '../../../features/*/badges.ts'],
  {
    eager: true,
    import: 'default',
  },
);

/** Offers and events have theirs beside what the bar of activities knows of them. */
const entries = import.meta.glob<{ badges?: Record<RedDotName, BadgeRule> }>(
  ['../**/entry-*.ts', '../../../features/**/entry-*.ts'],
  { eager: true },
);

/** Names that have no badge of their own: the rules of these stand under the keys of another badge, or nowhere. */
const without: ReadonlySet<string> = new Set<RedDotName>([
  'RedDotBase',
  'RDGameCopyDailyInstanceBtn',
  'RDGameCopyExpeditionSub',
  'RDHeroTabCampBtn',
  'RDHeroTabSaint',
  'RDHeroTabSaintBtn',
  'RDSystemTaskBtn',
  'RDChatTabBtn',
  'RDTaskAdvanceTrailBtn',
  'RDRankReward',
  'RDFriendTabBtn',
  'RDSevenDayGoal',
  'RDRechargeFundTabBtn',
  'RDComposeTabEquipBtn',
  'RDSevenManeuver',
  'RDTongQueXunFangTongQueTai',
  'RDTongQueXunFangLuanFengGe',
]);

/** Makes the rules of all badges, in the order of their types. */
export function createRules(): RedDotBase[] {
  const ofEntries = Object.entries(entries).map(([file, { badges = {} }]) => [file, badges]);
  const rules: BadgeRules = joinFound({ ...files, ...Object.fromEntries(ofEntries) });
  return Object.entries(RedDotType)
    .filter(
      (entry): entry is [RedDotName, RedDotType] => typeof entry[1] === 'number' && !without.has(entry[0]),
    )
    .map(([name, type]) => rules[name]?.(type) ?? new RedDotBase(type));
}
