/*
 * Shows the reward tiers of the recharge ranking, the holders of the top ranks and the player's
 * own standing. `enter` starts `refresh`, which loads the tiers first because the ranking request
 * needs their `actId`. One answer then feeds both the own row and the list. `playerAtRank` joins
 * tiers with players, and `showTier` draws the joined rows.
 */
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { NormalInfoType } from '#app/enum/help-text';
import type { CmdActivityRechargeRankInfoRspMsg, CmdRankDataInfo } from '#app/generated/messages';
import type { RankReward } from '#app/ref/row-shapes';
import { GameConsts } from '#app/utils/attributes/game-consts';
import { tierOf } from '#app/utils/tier-of';
import { showGoods } from '#app/widgets/goods/show-goods';
import { showAvatar } from '#app/widgets/players/show-avatar';
import { showRank } from '#app/widgets/players/show-rank';
import { ViewNewPlayerHeadItem } from '#app/widgets/players/view-new-player-head-item';
import { showTimeLeft } from '#app/widgets/show-time-left';
import { Func } from '#framework/func';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { carnival, carnivalTables } from './table-names';

/** Ranking of the highest recharges during the event, with its rewards. */
export class MergeCarnivalRank extends GameTabProxy {
  override getUIClass = () => TabMergeCarnivalRank;
  override getUrl = () => 'ui://合服/组件_合服狂欢_合服金榜';
}

/** Number of top ranks that show the player's name. */
const placesWithNames = 3;

type Tier = RankReward & { title: string };

interface Shown {
  tier: Tier;
  /**
   * Undefined for a vacant rank and for a tier that spans several ranks.
   */
  holder: CmdRankDataInfo | undefined;
}

class TabMergeCarnivalRank extends GameTab<MergeCarnivalRank> {
  override init(): void {
    const { com } = this;
    // The renderer is set once here, and `refresh` later only supplies data.
    com.tm('list_reward', List).initVirtualList(undefined, showTier);
    com.tm('btn_help').setClick(() => DI.CtrlMgr.CtrlNormal.showInfoDialog(NormalInfoType.hefujinbang));
  }

  override enter(): void {
    showTimeLeft(this, this.com.tm('lb_time'), DI.ModelMgr.ModelMergeCarnival.endTime);
    void this.refresh();
  }

  private async refresh(): Promise<void> {
    const { ModelAct, ModelRank } = DI.ModelMgr;
    const { ranking } = carnivalTables;
    const tiers = await ModelAct.tableOf<Tier>(carnival, ranking);
    // Without tiers no request is sent, and the check below covers both failures. Only ranks 1 to
    // 3 are requested, since later tiers show no names.
    const answer =
      tiers && (await ModelRank.reqRechargeRankInfoRspMsg(tiers.actId, ranking, 1, placesWithNames));
    if (!answer || !this.isValid) return;
    this.showOwnRank(answer, tiers);
    this.com
      .tm('list_reward', List)
      .update(tiers.map(tier => ({ tier, holder: playerAtRank(tier, answer) })));
  }

  /**
   * A missing `myRank` becomes 0, which means that the player isn't ranked.
   */
  private showOwnRank({ myRank = 0, myScore }: CmdActivityRechargeRankInfoRspMsg, tiers: readonly Tier[]) {
    const own = this.com.tm('item_my_rank');
    const { avatarId, avatarFrameId, level, gender } = DI.CacheMgr.getCmdPlayer()!;
    void own.tm('com_head', ViewNewPlayerHeadItem).updateHead2(avatarId, avatarFrameId, level, gender);
    own.tm('lb_charge').text = String(GameConsts.changeGold(Number(myScore ?? 0)));
    const isRanked = myRank > 0;
    own.tm('lb_name').text = isRanked ? StringUtil.format(FW.G_W('第{0}名'), myRank) : FW.G_W('未进入排行');
    const tier = tierOf(tiers, myRank);
    // An unranked player gets an empty list whatever `tierOf` finds for rank 0, which also clears
    // rewards from an earlier visit.
    showGoods(own.tm('reward_list', List), isRanked ? tier?.reward : []);
  }
}

/** Returns the player who holds a rank. `extInfo` names the rank, since higher ranks can be vacant. */
function playerAtRank(
  { min, max }: Tier,
  { rankInfos }: CmdActivityRechargeRankInfoRspMsg,
): CmdRankDataInfo | undefined {
  // A tier such as 4-10 has no single holder.
  if (min !== max) return undefined;
  return rankInfos.find(({ extInfo = '' }) => {
    // If rank 1 is vacant, the first entry can carry `infactRank` 2 and then belongs in the second
    // row. An entry without the field gives NaN, which equals no rank.
    return Number(Func.getJsonDataByStr<{ infactRank?: number }>(extInfo)?.infactRank) === min;
  });
}

function showTier(index: number, row: Component, { tier, holder }: Shown): void {
  const { min, max, title, reward } = tier;
  // The row number matches the rank only while tiers cover one rank each. The fourth row can stand
  // for ranks 4 to 10, so the range is passed along as text.
  showRank(row, index + 1, 'lb_rank', `${min}-${max}`);
  // A virtual list reuses its rows, so a tier without a holder must overwrite the page, avatar,
  // name and amount left by another one.
  row.setSelectedPage('有排名', !!holder);
  showAvatar(row.tm('com_head'), holder?.info);
  row.tm('lb_name').text = holder?.info?.name ?? '';
  row.tm('lb_charge').text = String(GameConsts.changeGold(Number(holder?.playerScore ?? 0)));
  for (const name of ['lb_need1', 'lb_need2']) row.tm(name).text = FW.G_W(title);
  showGoods(row.tm('reward_list', List), reward);
}
