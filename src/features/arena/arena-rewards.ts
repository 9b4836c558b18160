/*
 * Two tabs show the rank reward table, one with the daily goods and one with the season goods,
 * plus a row with the player's own rank and reward. The shared base class fills the list from the
 * ref table in `init`, which needs no server data, and fills the own row once the season data is
 * there. The subclasses choose the column to read, and the season tab adds a countdown.
 */
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { RefRow } from '#app/ref/ref-rows';
import { TimeUtil } from '#app/utils/time-util';
import { showGoods } from '#app/widgets/goods/show-goods';
import { showRank, showRankRange } from '#app/widgets/players/show-rank';
import { showTimeLeft } from '#app/widgets/show-time-left';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

type Tier = RefRow<'pLRankRewardRef'>;

/** Daily rewards by rank. */
export class ArenaDailyReward extends GameTabProxy {
  override getUIClass = () => TabArenaDailyReward;
  override getUrl = () => 'ui://擂台/组件_擂台_日常奖励子界面';
}

/** Rewards by rank at the end of the season. */
export class ArenaRankReward extends GameTabProxy {
  override getUIClass = () => TabArenaRankReward;
  override getUrl = () => 'ui://擂台/组件_擂台_排名奖励子界面';
}

abstract class RewardTab<Proxy extends GameTabProxy> extends GameTab<Proxy> {
  /**
   * Subclass fields are set after the base constructor has run, so read this from `init` onwards
   * and not in a constructor.
   */
  protected abstract readonly column: 'reward' | 'seasonReward';

  override init(): void {
    const list = this.com.tm('list', List);
    list.initVirtualList(this, this.showTier);
    list.update(DI.Ref.RefMgrpLRankRewardRef.getRefAll());
  }

  override enter(): void {
    // Listening comes before the request below, so its answer finds the listener. Later season
    // updates refresh the row the same way.
    this.listen(DI.DIEvent, DIEventType.ARENA_INFO_RETURN, this.showOwn);
    // The season is not loaded yet if the player opens this page first.
    if (DI.ModelMgr.ModelPvp.arenaInfo) this.showOwn();
    else void DI.ModelMgr.ModelPvp.cmdPlatformInfoReqMsg();
  }

  protected showOwn(): void {
    const { rank = -1 } = DI.ModelMgr.ModelPvp.arenaInfo!;
    const tiers = DI.Ref.RefMgrpLRankRewardRef.getRefAll();
    // `rangeMax` is the best rank, so the smaller number: a tier with `rangeMax` 4 and `rangeMin`
    // 10 covers ranks 4 to 10. A missing rank becomes -1 and matches no tier, which leaves the
    // goods undefined.
    const tier = tiers.find(({ rangeMax, rangeMin }) => rank > 0 && rangeMax <= rank && rank <= rangeMin);
    const row = this.com.tm('myCom', Component);
    showRank(row, rank, 'text_rank');
    showGoods(row.tm('list', List), tier?.[this.column]);
  }

  private showTier(_index: number, row: Component, tier: Tier): void {
    showRankRange(row, { min: tier.rangeMax, max: tier.rangeMin }, 'text_rank');
    showGoods(row.tm('list', List), tier[this.column]);
  }
}

class TabArenaDailyReward extends RewardTab<ArenaDailyReward> {
  protected override readonly column = 'reward';
}

class TabArenaRankReward extends RewardTab<ArenaRankReward> {
  protected override readonly column = 'seasonReward';

  protected override showOwn(): void {
    super.showOwn();
    const { endTime = 0 } = DI.ModelMgr.ModelPvp.arenaInfo!;
    // `endTime` is in milliseconds, the countdown takes seconds.
    showTimeLeft(this, this.com.tm('lb_time'), endTime / 1000, { write: TimeUtil.timeSec2HMSStr2 });
  }
}
