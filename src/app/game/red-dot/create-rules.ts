import { mergeExports } from '#app/controller/found-files';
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

/** Entries of the activity bar export their badges, too. */
const entries = import.meta.glob<{ badges?: Record<RedDotName, BadgeRule> }>(
  ['../**/entry-*.ts', '../../../features/**/entry-*.ts'],
  { eager: true },
);

/** Names without a badge of their own. Some of them name the badges that `perKey` creates. */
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

/** Creates the rules of all badges, in the order of `RedDotType`. */
export function createRules(): RedDotBase[] {
  const ofEntries = Object.entries(entries).map(([file, { badges = {} }]) => [file, badges]);
  const rules: BadgeRules = mergeExports({ ...files, ...Object.fromEntries(ofEntries) });
  return Object.entries(RedDotType)
    .filter(
      (entry): entry is [RedDotName, RedDotType] => typeof entry[1] === 'number' && !without.has(entry[0]),
    )
    .map(([name, type]) => rules[name]?.(type) ?? new RedDotBase(type));
}
