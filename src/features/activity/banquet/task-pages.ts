/*
 * Fills the banquet's three pages of tasks: login days, summons and payments. Each names its table
 * and hands its list to a shared helper, which does the loading and drawing. The pages differ in
 * that helper and in how progress is written. The time left comes from the base class, which calls
 * showRows after it.
 */
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { showEventTasks, showEventTiers } from '#app/widgets/offers/show-event-tasks';
import { banquet, ProxyTabActivitySummonBanquetBase, TabActivitySummonBanquetBase } from './page-base';

/** Gifts for the number of days on which the player has logged in. */
export class ProxyTabActivityBanquetLogin extends ProxyTabActivitySummonBanquetBase {
  override getUIClass = () => TabActivityBanquetLogin;
  override getUrl = () => 'ui://招募盛宴/组件_招募盛宴_登录有礼';
}

class TabActivityBanquetLogin extends TabActivitySummonBanquetBase {
  protected override readonly _refName = 'summonFeastTaskLoginRef';

  protected override showRows(): void {
    // Passes no options, so the rows keep the helper's own way of showing progress.
    showEventTasks(this, this._viewList, banquet, this._refName);
  }
}

/** Rewards for the number of summons. */
export class ProxyTabActivityBanquetTarget extends ProxyTabActivitySummonBanquetBase {
  override getUIClass = () => TabActivityBanquetTarget;
  override getUrl = () => 'ui://招募盛宴/组件_招募盛宴_达标豪礼';
}

class TabActivityBanquetTarget extends TabActivitySummonBanquetBase {
  protected override readonly _refName = 'summonFeastTaskReachRef';

  protected override showRows(): void {
    showEventTasks(this, this._viewList, banquet, this._refName, {
      banner: this.com.tm('icon'),
      // 30 summons towards a target of 60 read "(30/60)".
      progress: (done, target) => `(${done}/${target})`,
    });
  }
}

/** Rewards for the total paid during the banquet. */
export class ProxyTabActivityBanquetTotalRecharge extends ProxyTabActivitySummonBanquetBase {
  override getUIClass = () => TabActivityBanquetTotalRecharge;
  override getUrl = () => 'ui://招募盛宴/组件_招募盛宴_累计充值';
}

class TabActivityBanquetTotalRecharge extends TabActivitySummonBanquetBase {
  protected override readonly _refName = 'summonFeastRechargeAccumRef';

  protected override showRows(): void {
    // The helper returns a function that loads the tiers again. It is kept for the listener below.
    const reload = showEventTiers(this, this._viewList, banquet, this._refName, {
      progress: (paid, target) => `${paid}/${target}元`,
    });
    // The main screen sends this event at each update, including one caused by a payment, so the
    // paid total is refreshed while the page stays open.
    this.listen(DI.DIEvent, DIEventType.BANQUET_TAB, reload);
  }
}
