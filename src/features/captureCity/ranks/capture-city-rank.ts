/*
 * Shows three rankings of the war, each with a side for the entries and a side for the rewards.
 * Two controllers hold the whole selection: '类型' for the ranking and '页面类型' for the side. Opening
 * the layer or changing either one requests the ranking again, and the answer fills the side that
 * is selected when it arrives. Both sides need the answer, since the reward side uses the player's
 * own rank to pick his tier.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { CmdRankType } from '#app/generated/enums';
import type { CmdRankDataInfo, CmdRankInfoCSRspMsg } from '#app/generated/messages';
import type { RankReward } from '#app/ref/row-shapes';
import { tierOf } from '#app/utils/tier-of';
import { showGoods } from '#app/widgets/goods/show-goods';
import { rankRangeText, showRank } from '#app/widgets/players/show-rank';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import { BigNum } from '#libutil/big-num';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** Rankings of the war, and the rewards of their ranks. `load(true)` begins with the rewards. */
export class CaptureCityRank extends GameLayerProxy<boolean | undefined> {
  override getUIClass = () => LayerCaptureCityRank;
  override getUrl = () => 'ui://攻城掠地2/组件_攻城掠地2_排行榜';
  override getSortOrder = () => LayerOrder.OneLevel;
}

/** In the order of the tabs: camps by points, players by victories, players by damage. */
const rankings = [
  { button: 'btn_rank', type: CmdRankType.CityCampPointCS, table: 'cityCampPointRankRef' },
  { button: 'btn_killRank', type: CmdRankType.CityPlayerKillCS, table: 'cityPlayerKillRankRef' },
  { button: 'btn_hurtRank', type: CmdRankType.CityPlayerDamagCS, table: 'cityPlayerDamageRankRef' },
] as const;
/**
 * The position is the page in '页面类型': 0 shows the ranking, 1 the rewards.
 */
const sides = ['btn_typeRank', 'btn_typeReward'];
const topRank = 100;

class LayerCaptureCityRank extends GameLayer<CaptureCityRank> {
  /**
   * All three tables are loaded up front, because the player can change the ranking without
   * reopening the layer.
   */
  override readonly tables = rankings.map(({ table }) => table);
  override readonly closesForOthers = true;

  override init(showsRewards?: boolean): void {
    const { com } = this;
    // Without an argument this gives false, so the layer begins with the ranking.
    com.setSelectedPage('页面类型', !!showsRewards);
    com.tm('list_rank', List).initVirtualList(this, this.showEntry);
    com
      .tm('list_reward', List)
      .initVirtualList(this, (_index, row: Component, tier: RankReward) => showTier(row, tier));
    for (const [at, { button }] of rankings.entries()) com.tm2(button).setClick(() => this.turn('类型', at));
    for (const [at, button] of sides.entries()) com.tm2(button).setClick(() => this.turn('页面类型', at));
  }

  override enter(): void {
    this.listen(DI.Net, 'reconnectOK', this.unload);
    void this.load();
  }

  private get ranking() {
    // Read from the controller each time, so the selected tab is stored in one place only.
    return rankings[this.com.tmc('类型').selectedIndex];
  }

  private get isOfCamps(): boolean {
    return this.ranking.type === CmdRankType.CityCampPointCS;
  }

  private turn(controller: string, page: number): void {
    if (this.com.tmc(controller).selectedIndex === page) return;
    this.com.setSelectedIndex(controller, page);
    void this.load();
  }

  private async load(): Promise<void> {
    const { type } = this.ranking;
    const answer = await DI.ModelMgr.ModelCaptureCity.requestCityRank(type, topRank);
    // If the player changes the ranking during the request, the late answer is dropped. Otherwise
    // players could be drawn under the headings of the camps.
    if (!answer || !this.isValid || this.ranking.type !== type) return;
    // A change of side during the request needs no such check, as the side is read only now.
    if (this.com.tmc('页面类型').selectedIndex) this.showRewards(answer);
    else this.showRanking(answer);
  }

  // ---- Rankings

  private showRanking({ rankInfos, myRank, myScore, extInfo }: CmdRankInfoCSRspMsg): void {
    const { ModelCaptureCity, ModelServer } = DI.ModelMgr;
    this.com.tm('list_rank', List).update(rankInfos);
    const row = this.com.tm('com_myRank', Component);
    row.setSelectedPage('我得排名', 1);
    // A rank of 0 or less means that the player isn't ranked, and a text replaces the number.
    showRank(row, myRank, 'text_rank', myRank > 0 ? String(myRank) : FW.G_W('暂无排名'));
    row.tm('text1').text = ModelServer.serverInfo?.name ?? '';
    row.tm('text2').text = this.isOfCamps
      ? String(read(extInfo).cityNumber ?? 0)
      : (DI.CacheMgr.getCmdPlayer()?.nickname ?? '');
    row.tm('text3').text = BigNum.shortNumNew(myScore);
    // Camps count from 1 and pages from 0, so camp 2 gives page 1. Camp 0 would give -1 and is
    // raised to page 0.
    row.tm('com_type').setSelectedIndex('阵营', Math.max(ModelCaptureCity.camp - 1, 0));
  }

  private showEntry(index: number, row: Component, { info, playerScore, extInfo }: CmdRankDataInfo): void {
    const { serverName = '', cityNumber = 0, point = 0 } = read(extInfo);
    row.setSelectedPage('我得排名', 0);
    // The rank is taken from the position in the list: index 0 is rank 1. The entries must
    // therefore arrive in order.
    showRank(row, index + 1, 'text_rank');
    row.tm('text1').text = serverName;
    row.tm('text2').text = this.isOfCamps ? String(cityNumber) : (info?.name ?? '');
    // The score of a camp comes from the additional data, that of a player from the entry itself.
    row.tm('text3').text = BigNum.shortNumNew(this.isOfCamps ? point : playerScore);
    row
      .tm('com_type')
      .setSelectedIndex('阵营', DI.ModelMgr.ModelCaptureCity.getCampByServerName(serverName) - 1);
  }

  // ---- Rewards

  private showRewards({ myRank }: CmdRankInfoCSRspMsg): void {
    // The table name of the ranking completes the name of its manager, so each entry of `rankings`
    // must name an existing table.
    const tiers: readonly RankReward[] = DI.Ref[`RefMgr${this.ranking.table}`].getRefAll();
    this.com.tm('list_reward', List).update(tiers);
    const own = tierOf(tiers, myRank);
    showTier(this.com.tm('com_myReward', Component), own, true);
  }
}

/**
 * Serves both the rows of the list and the player's own row. Without a tier it shows the text for
 * unranked players and passes on no goods.
 */
function showTier(row: Component, tier: RankReward | undefined, isOwn = false): void {
  row.setSelectedPage('我的奖励', isOwn);
  showRank(row, tier?.min ?? 0, 'text_rank', tier ? rankRangeText(tier) : FW.G_W('暂无排名'));
  showGoods(row.tm('list', List), tier?.reward);
}

/**
 * Every field is optional, because the data is parsed without a check. The callers put 0 or an
 * empty text in place of missing ones.
 */
interface Extra {
  serverName?: string;
  cityNumber?: number;
  point?: number;
}

/** Parses the additional data of a ranking. Empty if it can't be parsed. */
function read(json: string): Extra {
  try {
    // The text `null` is valid JSON and gives null, which would break the destructuring in the
    // callers. An empty text throws instead and ends in the catch below.
    return JSON.parse(json) ?? {};
  } catch {
    return {};
  }
}
