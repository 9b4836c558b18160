import { GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { NormalInfoType } from '#app/enum/help-text';
import type { RefRow } from '#app/ref/ref-rows';
import { showGoods } from '#app/widgets/goods/show-goods';
import { showRank } from '#app/widgets/players/show-rank';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { RankingTab, yuan } from './ranking-tab';

/** Rewards for ranks, with the recharge that they need. */
export class RechargeRankReward extends GameTabProxy {
  override getUIClass = () => TabRechargeRankReward;
  override getUrl = () => 'ui://全民冲榜/组件_排行奖励';
}

type Tier = RefRow<'rechargeRankRef'>;

/** Page of the banquet that sells its packs. */
const packsOfBanquet = 5;
/** Score of the cheapest offer, 18 yuan. A tip shows when that is enough for the ranking. */
const littleMoney = 180;

class TabRechargeRankReward extends RankingTab<RechargeRankReward> {
  override readonly tables = ['rechargeRankRef', 'functionOpenRef'] as const;
  protected override readonly places = 500;

  override init(): void {
    const { com } = this;
    com.tm('list', List).initVirtualList(this, showTier);
    com.tm('btn_help').setClick(() => DI.CtrlMgr.CtrlNormal.showInfoDialog(NormalInfoType.quanminchongbang));
    com.tm('btn_cheap_charge').visible = false;
    void this.findBanquet();
  }

  protected override updateView(): void {
    this.com.tm('list', List).update(DI.ModelMgr.ModelRechargeRank.refRewards);
  }

  /** Shows a button to the banquet's cheap packs while there is a banquet. */
  private async findBanquet(): Promise<void> {
    const banquet = await DI.ModelMgr.ModelAct.getActRefIdByType();
    if (!banquet || !this.isValid) return;
    const key = this.com.tm('btn_cheap_charge');
    key.visible = true;
    key.setClick(() => DI.ModelMgr.ModelTask.openFuncById(banquet, packsOfBanquet));
  }
}

function showTier(index: number, row: Component, { refId, number, reward }: Tier): void {
  const [first, last] = refId;
  showRank(row, last, 'text_rank', `[${first}-${last}]`);
  row.tm('lb_tip').text = StringUtil.format(FW.G_W('上榜需本日充值{0}元以上'), yuan(number));
  const isLast = index === DI.ModelMgr.ModelRechargeRank.refRewards.length - 1;
  row.setSelectedPage('18元提示', isLast && number <= littleMoney);
  showGoods(row.tm('list_reward', List), reward);
}
