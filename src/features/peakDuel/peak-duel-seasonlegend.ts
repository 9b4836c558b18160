/*
 * Shows up to three players with their figures and a button to like each. load asks for the list,
 * but show reads it from ModelPeakDuel together with the likes, so that like can redraw the slots
 * without another request for the list. The panel stays hidden until the first show is done.
 */
import { GamePanel, GamePanelProxy } from '#app/base/game-panel';
import { DI } from '#app/controller/di';
import { enumBattleType } from '#app/enum/battle-type';
import type { CmdPeakDuelPlayer } from '#app/generated/messages';
import { Figures } from '#app/unit-ani/figures';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import { LayerOrder } from '#framework/ui/layer-order';
import { Component } from '#platform/ui/component';

/** Top players of the last season. Each can be liked once a day. */
export class PeakDuelSeasonlegend extends GamePanelProxy {
  override getUIClass = () => PanelPeakDuelSeasonlegend;
  override getUrl = () => 'ui://巅峰对决/组件_巅峰对决_赛季传奇';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

const places = [1, 2, 3];

class PanelPeakDuelSeasonlegend extends GamePanel<PeakDuelSeasonlegend> {
  override readonly tables = ['ornamentRef'] as const;

  private readonly figures = new Figures();

  override init(): void {
    this.com.visible = false;
    void this.load();
  }

  override release(): void {
    // The figures belong to this panel, so it clears them when it is released.
    this.figures.clear();
  }

  private async load(): Promise<void> {
    const answer = await DI.ModelMgr.ModelPeakDuel.requestPeakDuelLegendList();
    if (!this.isValid) return;
    if (!answer) return this.unload();
    this.show();
    this.com.visible = true;
  }

  private show(): void {
    const { peakDuelLegendList } = DI.ModelMgr.ModelPeakDuel;
    for (const place of places) this.showLegend(place, peakDuelLegendList.at(place - 1));
  }

  private showLegend(place: number, legend: CmdPeakDuelPlayer | undefined): void {
    const slot = this.com.tm2(`item${place}`);
    // A place without a player, or one whose basicInfo is missing, is hidden, and the rest of its
    // slot isn't filled.
    slot.visible = !!legend?.basicInfo;
    if (!legend?.basicInfo) return;
    const { info, guildName, serverId } = legend.basicInfo;
    const { id, name, bodyRefId } = info;
    // A server that the model can't find is shown as '世界'.
    const server = DI.ModelMgr.ModelServer.getServerInfoById(serverId)?.name ?? FW.G_W('世界');
    const isLiked = DI.ModelMgr.ModelPeakDuel.peakDuelLikeList.includes(id);
    // Slots are named from item1, but pages count from 0, so item1 takes page 0.
    slot.setSelectedIndex('名次', place - 1);
    slot.tm('文本_玩家名').text = name;
    slot.tm('文本_联盟名').text = guildName || FW.G_W('暂未加入联盟');
    slot.tm('文本_服务器名称').text = `【${server}】`;
    slot.tm('文本_点赞数').text = FW.G_W(isLiked ? '已点赞' : '点赞');
    slot.tm('按钮_点赞').enabled = !isLiked;
    slot.tm('按钮_点赞').setClick(() => this.like(id));
    slot.tm('按钮_查看').setClick(() => {
      void DI.CtrlMgr.getCtrlRank(ranks => ranks.showLayerRoleInfo(id, enumBattleType.peakDuelPeak));
    });
    this.figures.show(slot.tm('com_pos', Component), bodyRefId);
  }

  private async like(id: Int64): Promise<void> {
    const { ModelPeakDuel } = DI.ModelMgr;
    // Checked again at the click, because the model's list may have changed since the slot was
    // drawn.
    if (ModelPeakDuel.peakDuelLikeList.includes(id)) DI.showTipFW('已点赞');
    else if ((await ModelPeakDuel.requestPeakDuelLike(id)) && this.isValid) this.show();
  }
}
