import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { CmdActivityTypeEnum } from '#app/generated/enums';
import { showTimeLeft, withoutSeconds } from '#app/widgets/show-time-left';
import { List } from '#platform/ui/list';

export const banquet = CmdActivityTypeEnum.summonFeast;

/** A page of the banquet. */
export abstract class ProxyTabActivitySummonBanquetBase extends GameTabProxy {}

/** Lists the rows of one of the banquet's tables, below the time that is left. */
export abstract class TabActivitySummonBanquetBase extends GameTab<ProxyTabActivitySummonBanquetBase> {
  /** The table that it shows. */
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

  /** Shows them from now on, until the page is left. */
  protected abstract showRows(): void;
}
