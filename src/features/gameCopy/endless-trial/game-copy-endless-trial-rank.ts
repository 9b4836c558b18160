/*
 * Shows the ranking of the endless trial with the player's own row. Each time the tab is entered
 * it requests the ranking, then fills the list and the own row from that one answer. Both kinds of
 * row go through showPlayer, so the player's cached data is first brought into the shape of a
 * ranking entry.
 */
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import type { CmdPlayerSimpleInfo, CmdRankDataInfo } from '#app/generated/messages';
import { showPlace } from '#app/widgets/show-place';
import type { ViewNewPlayerHeadItem } from '#app/widgets/view-new-player-head-item';
import { FW } from '#framework/fw';
import { BigNum } from '#libutil/big-num';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** The page with the best, and the player's own place. */
export class GameCopyEndlessTrialRank extends GameTabProxy {
  static override __cname = 'GameCopyEndlessTrialRank';

  override getUIClass = () => TabGameCopyEndlessTrialRank;
  override getUrl = () => 'ui://战役/组件_战役_神将试炼_排行榜';
}

class TabGameCopyEndlessTrialRank extends GameTab<GameCopyEndlessTrialRank> {
  static override __cname = 'TabGameCopyEndlessTrialRank';

  override init(): void {
    // Hidden until an answer arrives, so that no unfilled row is seen.
    this.com.tm('com_own').visible = false;
    this.com.tm('list', List).initVirtualList(undefined, (index, row: Component, entry: CmdRankDataInfo) => {
      const { info, power, playerScore } = entry;
      showPlayer(row, info, Number(power), Number(playerScore));
      // The place is the position in the list, so the entries must arrive sorted from best to
      // worst.
      showPlace(row, index + 1);
    });
  }

  override async enter(): Promise<void> {
    const answer = await DI.ModelMgr.ModelGameCopyEndlessTrial.cmdGetTargetRankInfoReqMsg();
    // The tab may have been left during the request. Without an answer the own row stays as it
    // was.
    if (!answer || !this.isEnter) return;
    const { com } = this;
    com.setSelectedPage('空', !answer.rankInfos.length);
    com.tm('list', List).update(answer.rankInfos);
    const { nickname, level, avatarId, avatarFrameId, power, playerId } = DI.CacheMgr.getCmdPlayer()!;
    const own = {
      id: playerId,
      name: nickname,
      level,
      avatarRefId: avatarId,
      avatarFrameRefId: avatarFrameId,
    };
    const row = com.tm<Component>('com_own');
    row.visible = true;
    row.setSelectedPage('我的排名', true);
    showPlayer(row, own, Number(power), Number(answer.myScore));
    // A rank of 0 or below is written as "not ranked" instead of a number.
    showPlace(row, answer.myRank, 'lb_rank', answer.myRank > 0 ? String(answer.myRank) : FW.G_W('未上榜'));
  }
}

type Shown = Pick<CmdPlayerSimpleInfo, 'id' | 'name' | 'level' | 'avatarRefId' | 'avatarFrameRefId'>;

/**
 * Without info the name stays empty and a click on the head does nothing, but power and waves are
 * still shown. A score of 20 reads "20波".
 */
function showPlayer(row: Component, info: Shown | null, power: number, waves: number): void {
  const head = row.tm<ViewNewPlayerHeadItem>('com_head');
  void head.updateHead2(info?.avatarRefId, info?.avatarFrameRefId, info?.level);
  head.setClick(() => void (info && DI.CtrlMgr.getCtrlRank(ranks => ranks.showLayerRoleInfo(info.id))));
  row.tm('lb_name').text = info?.name ?? '';
  row.tm('lb_power').text = BigNum.shortNumNew(power);
  row.tm('lb_score').text = `${waves}${FW.G_W('波')}`;
}
