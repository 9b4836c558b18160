import { GameTab, GameTabProxy } from '#app/base/game-tab';
import type { CmdActivityTypeEnum } from '#app/generated/enums';
import { GameConsts } from '#app/utils/attributes/game-consts';
import { showEventTiers } from '#app/widgets/offers/show-event-tasks';
import { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';
import { showFestivalTime } from './show-festival-time';

/** What the player has paid during a festival, and what that brings. */
export abstract class FestivalTierPage extends GameTabProxy {
  abstract readonly type: CmdActivityTypeEnum;
  abstract readonly table: string;
  abstract readonly list: string;
  /** The text with the sum, and the place for it in its words. */
  readonly sum?: readonly [label: string, place: string];
  /** Whether that tells the jade that was charged, 10 for each yuan. */
  readonly isSumInJade?: boolean;
  /** The text that counts down, where a design has one. */
  readonly time?: string;

  override getUIClass = () => TabFestivalTiers;
}

class TabFestivalTiers extends GameTab<FestivalTierPage> {
  override enter(): void {
    const { type, table, list, time } = this.proxy;
    if (time) showFestivalTime(this, this.com.tm(time), type);
    showEventTiers(this, this.com.tm(list, List), type, table, { onPaid: paid => this.showSum(paid) });
  }

  private showSum(paid: number): void {
    if (!this.proxy.sum) return;
    const [label, place] = this.proxy.sum;
    const sum = this.proxy.isSumInJade ? paid : GameConsts.changeGold(paid);
    this.com.tm(label, Label).setVar(place, sum).flushVars();
  }
}
