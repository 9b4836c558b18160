import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { CmdRankType } from '#app/generated/enums';
import type { CmdPlayerSimpleInfo, CmdRankDataInfo } from '#app/generated/messages';
import type { RankReward } from '#app/ref/row-shapes';
import { showGoods } from '#app/widgets/show-goods';
import { showHead } from '#app/widgets/show-head';
import { showPlace } from '#app/widgets/show-place';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { BigNum } from '#libutil/big-num';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** Who took most places in this run, and what that is worth. */
export class XuZhouRankMain extends GameLayerProxy {
  static override __cname = 'XuZhouRankMain';

  override getUIClass = () => LayerXuZhouRankMain;
  override getUrl = () => 'ui://徐州之战/组件_徐州之战_排行';
}

class LayerXuZhouRankMain extends GameLayer<XuZhouRankMain> {
  static override __cname = 'LayerXuZhouRankMain';

  override readonly closesForOthers = true;

  override init(): void {
    this.proxy.addTab(XuzhouRank);
    this.proxy.addTab(XuzhouRankPreview);
    this.com.tmc('分页').onChanged(this.showTab, this);
    this.showTab();
  }

  private showTab(): void {
    const isRanking = this.com.tmc('分页').selectedPage === '排行榜';
    this.proxy.switchTab(isRanking ? XuzhouRank : XuzhouRankPreview);
  }
}

// ---- The ranking

class XuzhouRank extends GameTabProxy {
  static override __cname = 'XuzhouRank';

  override getUIClass = () => TabXuzhouRank;
  override getUrl = () => 'ui://徐州之战/组件_徐州之战_排行榜';
}

class TabXuzhouRank extends GameTab<XuzhouRank> {
  static override __cname = 'TabXuzhouRank';

  override init(): void {
    this.com.tm('com_own').visible = false;
    this.com.tm('list', List).initVirtualList(undefined, (index, row: Component, entry: CmdRankDataInfo) => {
      showPlayer(row, entry.info, Number(entry.power), Number(entry.playerScore));
      showPlace(row, index + 1);
    });
  }

  override async enter(): Promise<void> {
    const answer = await DI.ModelMgr.ModelRank.requestCmdGetTargetRankInfo(CmdRankType.XuzhouBattle);
    if (!answer || !this.isEnter) return;
    const { com } = this;
    com.setSelectedPage('状态', answer.rankInfos.length ? '有数据' : '无数据');
    com.tm('list', List).update(answer.rankInfos);
    const player = DI.CacheMgr.getCmdPlayer()!;
    const { playerId: id, nickname: name, avatarId: avatarRefId, avatarFrameId: avatarFrameRefId } = player;
    const row = com.tm<Component>('com_own');
    row.visible = true;
    row.setSelectedPage('我的排名', true);
    showPlayer(
      row,
      { ...player, id, name, avatarRefId, avatarFrameRefId },
      Number(player.power),
      Number(answer.myScore),
    );
    showPlace(row, answer.myRank, 'lb_rank', answer.myRank > 0 ? String(answer.myRank) : FW.G_W('未上榜'));
  }
}

function showPlayer(row: Component, info: CmdPlayerSimpleInfo | null, power: number, stages: number): void {
  showHead(row.tm('com_head'), info);
  row.tm('lb_name').text = info?.name ?? '';
  row.tm('lb_power').text = BigNum.shortNumNew(power);
  row.tm('lb_score').text = StringUtil.format(FW.G_W('{0}座据点'), stages);
}

// ---- What the places bring

class XuzhouRankPreview extends GameTabProxy {
  static override __cname = 'XuzhouRankPreview';

  override getUIClass = () => TabXuzhouRankPreview;
  override getUrl = () => 'ui://徐州之战/组件_徐州之战_排行奖励';
}

class TabXuzhouRankPreview extends GameTab<XuzhouRankPreview> {
  static override __cname = 'TabXuzhouRankPreview';

  override readonly tables = ['xuzhouBattleRankRef'] as const;

  override init(): void {
    const list = this.com.tm('list', List);
    list.initVirtualList(undefined, showPrize);
    list.update(DI.Ref.RefMgrxuzhouBattleRankRef.getRefAll());
  }
}

function showPrize(_index: number, row: Component, { min, max, reward }: RankReward): void {
  showPlace(row, max, 'text_rank', min === max ? String(max) : `${min}-${max}`);
  showGoods(row.tm('list_reward', List), reward);
}
