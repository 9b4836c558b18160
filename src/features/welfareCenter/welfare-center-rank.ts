import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import type { CmdPlayerSimpleInfo } from '#app/generated/messages';
import { showPlace } from '#app/widgets/show-place';
import type { ViewNewPlayerHeadItem } from '#app/widgets/view-new-player-head-item';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** Who has done most of the tasks so far. */
export class WelfareCenterRank extends GameTabProxy {
  static override __cname = 'WelfareCenterRank';

  override getUIClass = () => TabWelfareCenterRank;
  override getUrl = () => 'ui://福利中心/组件_福利中心_排行榜';
}

interface Entry {
  info?: Pick<CmdPlayerSimpleInfo, 'id' | 'name' | 'level' | 'avatarRefId' | 'avatarFrameRefId'> | null;
  playerScore: unknown;
}

class TabWelfareCenterRank extends GameTab<WelfareCenterRank> {
  static override __cname = 'TabWelfareCenterRank';

  override init(): void {
    this.com.tm('com_my_rank').visible = false;
    this.com.tm('list', List).initVirtualList(this, (index, row: Component, entry: Entry) => {
      showPlace(row, index + 1, 'text_rank');
      showEntry(row, entry);
    });
  }

  override enter(): void {
    void this.load();
  }

  private async load(): Promise<void> {
    const { ModelRank, ModelWelfareCenter } = DI.ModelMgr;
    const answer = await ModelRank.requestCmdGetTargetRankInfo(ModelWelfareCenter.rankTypeTemp);
    if (!answer || !this.isEnter) return;
    this.com.tm('list', List).update(answer.rankInfos);
    const { playerId, nickname, level, avatarId, avatarFrameId } = DI.CacheMgr.getCmdPlayer()!;
    const own = this.com.tm<Component>('com_my_rank');
    own.visible = true;
    own.setSelectedPage('排名', '我');
    own.tm('text_rank').text = answer.myRank > 0 ? String(answer.myRank) : FW.G_W('未上榜');
    showEntry(own, {
      info: { id: playerId, name: nickname, level, avatarRefId: avatarId, avatarFrameRefId: avatarFrameId },
      playerScore: answer.myScore,
    });
  }
}

function showEntry(row: Component, { info, playerScore }: Entry): void {
  row.tm('lb_score').text = `${playerScore}${FW.G_W('次')}`;
  if (!info) return;
  row.tm('lb_name').text = info.name;
  const head = row.tm<ViewNewPlayerHeadItem>('com_head');
  void head.updateHead2(info.avatarRefId, info.avatarFrameRefId, info.level);
  head.setClick(() => DI.CtrlMgr.getCtrlRank(ranks => ranks.showLayerRoleInfo(info.id)));
}
