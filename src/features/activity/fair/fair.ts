import type { NormalInfoType } from '#app/enum/help-text';
import type { RedDotType } from '#app/game/red-dot/red-dot-type';
import type { CmdActivityTypeEnum } from '#app/generated/enums';
import type { Goods } from '#app/ref/row-shapes';
import type { ActivityNewYearType2 } from './page-names';
import type { FairTables } from './tables';

export type FairPageName = keyof typeof ActivityNewYearType2;

/** Parameters of the window that previews what a cooked treat contains. */
export interface RewardPreview {
  tlReward: readonly Goods[];
  /** Text above the goods. */
  tips?: string;
}

/**
 * Describes one fair: a festival with a stall and a kitchen. All fairs share the screens of this folder. To add one:
 *
 * | | |
 * |-|-|
 * | `ui/样板/fairs/fairs.ts` | its look: an entry, and the few lines of each design |
 * | `tables.ts` | the names of its tables |
 * | `<fair>/fair.ts`, `screens.ts` | its `Fair` object, and its screens |
 * | `<fair>/entry-<fair>.ts` | its button and its badges |
 * | `ref/shared/fair-goods.ts`, `ref/activity-<fair>.ts` | its goods and its help text |
 * | `sandbox/activity/<fair>/handlers.ts` | what it gives and sells |
 *
 * Other festivals combine parts of `src/app/game/festival/` (the screen with its pages, packs, payments, days, riddles
 * and the lottery), `src/app/widgets/offers/` (lists of tasks, packs, payments and shop items) and `sandbox/festival/`
 * (schedule and tables, riddles, the lottery). An example is `src/features/midAutumn/`.
 */
export interface Fair {
  readonly type: CmdActivityTypeEnum;
  readonly tables: FairTables;
  readonly help: NormalInfoType;
  readonly badges: { readonly [Page in FairPageName]?: RedDotType };
  /** Badges of the kitchen: lit when the player can make a treat, and when a task with materials can be claimed. */
  readonly canCook: RedDotType;
  readonly hasMaterials: RedDotType;

  open(page: FairPageName): void;
  openStall(): void;
  openPreview(preview: RewardPreview): void;
}
