/*
 * Shows the rewards for each range of ranks, with the player's own rank and score. The player's
 * name and picture come from the cache and are drawn at once, and load then adds the table and,
 * after a second wait, the server's ranking. Both waits are followed by a check that the page is
 * still open. A change of the offers runs load again.
 */
import { DI } from '#app/controller/di';
import { CmdRankType } from '#app/generated/enums';
import type { CmdGetTargetRankInfoRspMsg } from '#app/generated/messages';
import type { RankReward } from '#app/ref/row-shapes';
import { showGoods } from '#app/widgets/goods/show-goods';
import { whenOffersChange } from '#app/widgets/offers/show-packs';
import { showRank } from '#app/widgets/players/show-rank';
import { ViewNewPlayerHeadItem } from '#app/widgets/players/view-new-player-head-item';
import { FW } from '#framework/fw';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { banquet, ProxyTabActivitySummonBanquetBase, TabActivitySummonBanquetBase } from './page-base';
import { ActivityBanquetPage } from './page-names';

/** Ranking of the players who summoned most during the banquet. */
export class ProxyTabActivityBanquetRank extends ProxyTabActivitySummonBanquetBase {
  override getUIClass = () => TabActivityBanquetRank;
  override getUrl = () => 'ui://招募盛宴/组件_招募盛宴_高召排行';
}

/** Reward for a range of ranks. */
interface Band extends RankReward {
  title: string;
  banner?: string;
  /** Row of `getAwayRef` that opens the summon screen. */
  targetLocation: number;
}

const { SummonFeast } = CmdRankType;

class TabActivityBanquetRank extends TabActivitySummonBanquetBase {
  protected override readonly _refName = 'summonFeastRankSumonRef';

  protected override showRows(): void {
    // The list must know how to draw a band before load passes it any.
    this._viewList.initVirtualList(this, this.showBand);
    this.showPlayer();
    this.com.tm('btn_gift').setClick(() => {
      this.unload();
      DI.CtrlMgr.CtrlActivity!.banquetMian.load({ toPage: ActivityBanquetPage.Eighteen });
    });
    whenOffersChange(this, () => void this.load());
    void this.load();
  }

  private async load(): Promise<void> {
    const { ModelAct, ModelRank } = DI.ModelMgr;
    const bands = await ModelAct.tableOf<Band>(banquet, this._refName);
    // The page can close during the wait, and its components must not be touched after that.
    if (!bands || !this.isEnter) return;
    // The bands are drawn before the ranking is requested, so they don't depend on its answer.
    this._viewList.update(bands);
    this.com.tm('icon').icon = bands[0]?.banner ?? '';
    // The id comes with the rows, which ties the requested ranking to the same run of the activity
    // as the table.
    const { actId } = bands;
    const answer = await ModelRank.requestCmdGetTargetRankInfo(SummonFeast, undefined, undefined, actId);
    if (answer && this.isEnter) this.showOwn(answer, actId);
  }

  /** Rank and score follow with the server's answer. */
  private showPlayer(): void {
    const { com } = this;
    const { avatarId, avatarFrameId, level, nickname } = DI.CacheMgr.getCmdPlayer()!;
    void com.tm('com_head', ViewNewPlayerHeadItem).updateHead2(avatarId, avatarFrameId, level);
    com.tm('lb_name').text = nickname;
    com.tm('lb_score').text = '';
    // Rank 0 with an empty text keeps the place blank until showOwn replaces it.
    showRank(com.tm('com_rank', Component), 0, 'lb_rank', '');
  }

  private showOwn({ myRank, myScore }: CmdGetTargetRankInfoRspMsg, actId: string): void {
    const { com } = this;
    com.tm('lb_score').text = `${myScore}${FW.G_W('次')}`;
    showRank(com.tm('com_rank', Component), myRank);
    // The handler is set here and not in showRows because it needs the activity's id, which is
    // known only after loading.
    com
      .tm('btn_rank')
      .setClick(() => DI.CtrlMgr.getCtrlRank(ranks => ranks.showLayerRank(SummonFeast, true, true, actId)));
  }

  private showBand(index: number, row: Component, band: Band): void {
    const place = index + 1;
    // Relies on the first three bands covering one rank each. The fourth row has place 4, and a
    // band from 4 to 10 gives "4-10".
    showRank(row, place, 'lb_rank', place > 3 ? `${band.min}-${band.max}` : String(place));
    row.tm('lb_title').text = FW.G_W(band.title);
    showGoods(row.tm('list', List), band.reward);
    row.tm('btn_go').setClick(() => {
      // Closes this page first, then opens the screen that the band points to.
      this.unload();
      void DI.ModelMgr.ModelTask.openFuncByJumpId(band.targetLocation);
    });
  }
}
