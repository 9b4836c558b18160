import { GameTabProxy } from '#app/base/game-tab';
import type { exchangeActType } from '#app/enum/shop';
import type { TaskShowType } from '#app/enum/task';
import type { RedDotType } from '#app/game/red-dot/red-dot-type';

/** A kind of gifts. Each has a slip at the foot of the welfare centre, `com_1` to `com_13`. */
export interface WelfareTab {
  index: number;
  /** The first one that is given now opens first. */
  sort: number;
  tabName: string;
  cls: (new () => WelfareTabProxy) & { readonly __cname: string };
  badge: RedDotType;
  /** The tasks that it shows. They take turns with others. */
  taskRefId?: TaskShowType;
  /** The exchange shop that it leads into. They take turns, too. */
  shopType?: exchangeActType;
}

/** A page of the welfare centre. It knows by its slip what it shows. */
export abstract class WelfareTabProxy extends GameTabProxy<{ data: WelfareTab }> {}
