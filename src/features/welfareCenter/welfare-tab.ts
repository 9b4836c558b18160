import { GameTabProxy } from '#app/base/game-tab';
import type { exchangeActType } from '#app/enum/shop';
import type { TaskShowType } from '#app/enum/task';
import type { RedDotType } from '#app/game/red-dot/red-dot-type';

/** A page of the welfare centre. Its tab button is `com_1` to `com_13`. */
export interface WelfareTab {
  index: number;
  /** The available page with the lowest value opens first. */
  sort: number;
  tabName: string;
  cls: (new () => WelfareTabProxy) & { readonly __cname: string };
  badge: RedDotType;
  /** Type of its tasks. Only the current type is shown. */
  taskRefId?: TaskShowType;
  /** Its exchange shop. Only the current one is shown. */
  shopType?: exchangeActType;
}

/** Base proxy of the pages. Opened with its own `WelfareTab`. */
export abstract class WelfareTabProxy extends GameTabProxy<{ data: WelfareTab }> {}
