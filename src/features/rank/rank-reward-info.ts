/*
 * Lists the players whom `ModelRank` loaded last, with their position, avatar, name and time. The
 * panel sends no request itself and reads the model once, when it is set up.
 */
import { GamePanel, GamePanelProxy } from '#app/base/game-panel';
import { DI } from '#app/controller/di';
import type { CmdRankType } from '#app/generated/enums';
import type { CmdRankItemPass } from '#app/generated/messages';
import { TimeUtil } from '#app/utils/time-util';
import { showAvatar } from '#app/widgets/players/show-avatar';
import { showRank } from '#app/widgets/players/show-rank';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** Players who have reached a milestone. `ModelRank` must have loaded them. */
export class RankRewardInfo extends GamePanelProxy<{ rankType: CmdRankType; refId: number }> {
  override getUIClass = () => PanelRankRewardInfo;
  override getUrl = () => 'ui://排行榜/组件_排行榜_奖励_达成者';
  override getSortOrder = () => LayerOrder.EjectLevel;
  override getHasBackground = () => true;
}

class PanelRankRewardInfo extends GamePanel<RankRewardInfo> {
  override readonly closesForOthers = true;

  override init(): void {
    const list = this.com.tm('list', List);
    list.initVirtualList(this, this.showHolder);
    // A later request replaces the model's array instead of changing it, so an open panel keeps
    // its rows.
    list.update(DI.ModelMgr.ModelRank.tlCmdRankItemPass);
  }

  private showHolder(index: number, row: Component, { cmdPlayerSimpleInfo, time }: CmdRankItemPass): void {
    // Positions follow the order of the answer: index 0 is shown as rank 1.
    showRank(row, index + 1);
    showAvatar(row.tm('com_head'), cmdPlayerSimpleInfo);
    row.tm('text_playerName').text = cmdPlayerSimpleInfo?.name ?? '';
    // Converts seconds to milliseconds, so 60 becomes 60,000.
    row.tm('lb_time').text = TimeUtil.time2String5(time * 1000);
  }
}
