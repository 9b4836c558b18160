import type { NormalInfoType } from '#app/enum/help-text';
import type { RedDotType } from '#app/game/red-dot/red-dot-type';
import type { CmdActivityTypeEnum } from '#app/generated/enums';
import type { Goods } from '#app/ref/row-shapes';
import type { ActivityNewYearType2 } from './page-names';
import type { FairTables } from './tables';

export type FairPageName = keyof typeof ActivityNewYearType2;

/** What the window with the possible contents of a treat shows. */
export interface RewardPreview {
  tlReward: readonly Goods[];
  /** Stands above the goods. */
  tips?: string;
}

/**
 * What tells apart the fairs: festivals with a stall and a kitchen. All have the same screens, which this folder holds;
 * each has a folder of its own with this, and with the addresses of its designs. To add one:
 *
 * | | |
 * |-|-|
 * | `ui/佳节/fairs.ts` | its look: an entry, and the few lines of each design |
 * | `tables.ts` | the names of its tables |
 * | `<fair>/fair.ts`, `screens.ts` | this, and its screens |
 * | `<fair>/entry-<fair>.ts` | its button and its badges |
 * | `ref/shared/fair-goods.ts`, `ref/activity-<fair>.ts` | its goods and its help text |
 * | `sandbox/activity/<fair>/handlers.ts` | what it gives and sells |
 *
 * Festivals that are made otherwise take what suits them from `src/app/game/festival/` (the screen with its pages, packs,
 * charges, days, riddles and the lottery), `src/app/widgets/offers/` (lists of tasks, packs, charges and wares) and
 * `sandbox/festival/` (their week and tables, riddles, the lottery). `src/features/midAutumn/` is made of nothing else.
 */
export interface Fair {
  readonly type: CmdActivityTypeEnum;
  readonly tables: FairTables;
  readonly help: NormalInfoType;
  readonly badges: { readonly [Page in FairPageName]?: RedDotType };
  /** Those of the kitchen: something can be made, and a task is done that brings what it needs. */
  readonly canCook: RedDotType;
  readonly hasMaterials: RedDotType;

  open(page: FairPageName): void;
  openStall(): void;
  openPreview(preview: RewardPreview): void;
}
