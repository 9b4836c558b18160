import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { BagPageName } from './bag-page-name';

/** A tab of the bag: a page, or a part of one. */
export interface BagTab {
  readonly name: BagPageName;
  /** What lights its red dot … */
  readonly badges?: readonly RedDotType[];
  /** … and what marks it as new. A page shows the marks of its parts, too. */
  readonly newBadges?: readonly RedDotType[];
  readonly parts?: readonly BagTab[];
}

const treasures: readonly BagTab[] = [
  { name: BagPageName.Equip, newBadges: [RedDotType.RDBagEquipNew] },
  { name: BagPageName.Decoration, newBadges: [RedDotType.RDBagDecorationNew] },
  { name: BagPageName.SkybookPloy, newBadges: [RedDotType.RDBagSkyBookPloyNew] },
  {
    name: BagPageName.AssistantMonster,
    badges: [RedDotType.RDBagAssistantMonsterPeice],
    newBadges: [RedDotType.RDBagAssistantMonsterNew],
  },
  { name: BagPageName.Catilla, newBadges: [RedDotType.RDBagCatilla] },
  { name: BagPageName.Refine },
];

const weapons: readonly BagTab[] = [
  { name: BagPageName.AllImmortals },
  { name: BagPageName.CommonImmortals },
  { name: BagPageName.SpecialImmortals },
  { name: BagPageName.ProfessionImmortals },
  { name: BagPageName.ImmortalsDebris },
];

export const bagTabs: readonly BagTab[] = [
  {
    name: BagPageName.Item,
    newBadges: [RedDotType.RDBagItemNew],
    parts: [{ name: BagPageName.Item }, { name: BagPageName.Box }],
  },
  { name: BagPageName.BaoWu, parts: treasures },
  {
    name: BagPageName.Debris,
    badges: [RedDotType.RDBagItemDebrisPeice],
    newBadges: [RedDotType.RDBagItemDebrisNew],
  },
  { name: BagPageName.Rune, newBadges: [RedDotType.RDBagRuneNew] },
  { name: BagPageName.Gem, badges: [RedDotType.RDBagGemPeice], newBadges: [RedDotType.RDBagGemNew] },
  { name: BagPageName.Jewel, newBadges: [RedDotType.RDBagJewelNew] },
  { name: BagPageName.Immortals, parts: weapons },
  { name: BagPageName.BattleHorse, newBadges: [RedDotType.RDBagBattleHorse] },
];

/** What lights the red dot of a tab or of its parts. */
export function badgesOf({ badges = [], parts = [] }: BagTab): RedDotType[] {
  return [...badges, ...parts.flatMap(badgesOf)];
}

export function newBadgesOf({ newBadges = [], parts = [] }: BagTab): RedDotType[] {
  return [...newBadges, ...parts.flatMap(newBadgesOf)];
}
