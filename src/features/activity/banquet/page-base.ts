import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { CmdActivityTypeEnum } from '#app/generated/enums';
import { showTimeLeft, withoutSeconds } from '#app/widgets/show-time-left';
import { List } from '#platform/ui/list';

export const banquet = CmdActivityTypeEnum.summonFeast;

export abstract class ProxyTabActivitySummonBanquetBase extends GameTabProxy {}

/** Base of the banquet's pages: the remaining time, and a list with the rows of one table. */
export abstract class TabActivitySummonBanquetBase extends GameTab<ProxyTabActivitySummonBanquetBase> {
  /** Name of the table that the page lists. */
  protected abstract readonly _refName: string;

  protected get _viewList(): List {
    return this.com.tm('list', List);
  }

  override enter(): void {
    showTimeLeft(this, this.com.tm('text_leftTime'), DI.ModelMgr.ModelAct.getActEndTime(banquet), {
      write: withoutSeconds,
    });
    this.showRows();
  }

  /** Shows the rows, and updates them until the page closes. */
  protected abstract showRows(): void;
}
