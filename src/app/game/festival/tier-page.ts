import { GameTab, GameTabProxy } from '#app/base/game-tab';
import type { CmdActivityTypeEnum } from '#app/generated/enums';
import { GameConsts } from '#app/utils/attributes/game-consts';
import { showEventTiers } from '#app/widgets/offers/show-event-tasks';
import { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';
import { showFestivalTime } from './show-festival-time';

/** Page with rewards for the total amount that the player has paid during a festival. */
export abstract class FestivalTierPage extends GameTabProxy {
  abstract readonly type: CmdActivityTypeEnum;
  abstract readonly table: string;
  abstract readonly list: string;
  /** Label of the total amount, and its variable. */
  readonly sum?: readonly [label: string, place: string];
  /** Whether to show the amount in jade instead of yuan: 10 jade for 1 yuan. */
  readonly isSumInJade?: boolean;
  /** Label of the countdown, if the design has one. */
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
