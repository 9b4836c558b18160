import type { NormalInfoType } from '#app/enum/help-text';
import type { RedDotType } from '#app/game/red-dot/red-dot-type';
import type { CmdActivityTypeEnum } from '#app/generated/enums';
import type { Goods } from '#app/ref/row-shapes';
import type { ActivityNewYearType2 } from './page-names';
import type { FestivalTables } from './tables';

export type FestivalPageName = keyof typeof ActivityNewYearType2;

/** What the window with the possible contents of a treat shows. */
export interface RewardPreview {
  tlReward: readonly Goods[];
  /** Stands above the goods. */
  tips?: string;
}

/**
 * What tells apart the festivals with a stall and a kitchen. All have the same screens, which this folder holds; each has
 * a folder of its own with this, and with the addresses of its designs. To add one:
 *
 * | | |
 * |-|-|
 * | `ui/佳节/festivals.ts` | its look: an entry, and the few lines of each design |
 * | `tables.ts` | the names of its tables |
 * | `<festival>/festival.ts`, `screens.ts` | this, and its screens |
 * | `entry-<festival>.ts` | its button and its badges |
 * | `ref/shared/kitchen-festival-goods.ts`, `ref/activity-<festival>.ts` | its goods and its help text |
 * | `sandbox/activity/<festival>/handlers.ts` | what it gives and sells |
 *
 * Festivals that are made otherwise take what suits them from `src/app/game/festival/` (the screen with its pages, packs,
 * charges, days, riddles and the lottery), `src/app/widgets/offers/` (lists of tasks, packs, charges and wares) and
 * `sandbox/events/` (their week and tables in `festival.ts`, riddles, plans). `src/features/midAutumn/` is made of nothing
 * else.
 */
export interface Festival {
  readonly type: CmdActivityTypeEnum;
  readonly tables: FestivalTables;
  readonly help: NormalInfoType;
  readonly badges: { readonly [Page in FestivalPageName]?: RedDotType };
  /** Those of the kitchen: something can be made, and a task is done that brings what it needs. */
  readonly canCook: RedDotType;
  readonly hasMaterials: RedDotType;

  open(page: FestivalPageName): void;
  openStall(): void;
  openPreview(preview: RewardPreview): void;
}
