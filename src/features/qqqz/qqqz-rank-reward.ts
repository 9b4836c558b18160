import { GamePanel, GamePanelProxy } from '#app/base/game-panel';
import { DI } from '#app/controller/di';
import { CmdRankType } from '#app/generated/enums';
import type { RefRow } from '#app/ref/ref-rows';
import { showGoods } from '#app/widgets/show-goods';
import { showPlace } from '#app/widgets/show-place';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** What the places of the ranking bring when the hunt is over. */
export class QQQZRankReward extends GamePanelProxy {
  static override __cname = 'QQQZRankReward';

  override getUIClass = () => PanelQQQZRankReward;
  override getUrl = () => 'ui://七擒七纵/组件_七擒七纵_排名奖励';
}

class PanelQQQZRankReward extends GamePanel<QQQZRankReward> {
  static override __cname = 'PanelQQQZRankReward';

  override init(): void {
    const { myRank = 0 } = DI.ModelMgr.ModelRank.getCmdGetTargetRankInfoRspMsg(CmdRankType.QiQinQiZong) ?? {};
    const list = this.com.tm('list', List);
    list.initVirtualList(undefined, showPrize);
    list.update(DI.Ref.RefMgrqiQinQiZongRankRewardRef.getRefAll());
    this.com.tm('lb_my_rank').text = myRank > 0 ? String(myRank) : FW.G_W('未上榜');
  }
}

function showPrize(
  _index: number,
  row: Component,
  { rangeMin, rangeMax, reward }: RefRow<'qiQinQiZongRankRewardRef'>,
): void {
  const places = rangeMin === rangeMax ? String(rangeMin) : `${rangeMin}-${rangeMax}`;
  showPlace(row, rangeMax, 'text_rank', places);
  showGoods(row.tm('list_reward', List), reward);
}
