/*
 * Requests a ranking when the tab is entered and fills a virtual list from the answer, with the
 * player's own place in a separate row. The ranking's type comes from
 * ModelWelfareCenter.rankTypeTemp, so that has to be set before the tab opens. Both kinds of row
 * end in showEntry.
 */
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import type { CmdRankDataInfo } from '#app/generated/messages';
import { ownInfo, showAvatar } from '#app/widgets/players/show-avatar';
import { rankText, showRank } from '#app/widgets/players/show-rank';
import { FW } from '#framework/fw';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** Ranking of the players with the most completed tasks. */
export class WelfareCenterRank extends GameTabProxy {
  override getUIClass = () => TabWelfareCenterRank;
  override getUrl = () => 'ui://福利中心/组件_福利中心_排行榜';
}

type Entry = Pick<CmdRankDataInfo, 'info' | 'playerScore'>;

class TabWelfareCenterRank extends GameTab<WelfareCenterRank> {
  override init(): void {
    // Stays hidden until load has an answer, so that no unfilled own row is seen.
    this.com.tm('com_my_rank').visible = false;
    this.com.tm('list', List).initVirtualList(this, (index, row: Component, entry: Entry) => {
      // The list counts from 0 and ranks from 1: index 0 shows rank 1.
      showRank(row, index + 1, 'text_rank');
      showEntry(row, entry);
    });
  }

  override enter(): void {
    void this.load();
  }

  private async load(): Promise<void> {
    const { ModelRank, ModelWelfareCenter } = DI.ModelMgr;
    const answer = await ModelRank.requestCmdGetTargetRankInfo(ModelWelfareCenter.rankTypeTemp);
    // The tab may be left while the request runs, and a late answer must not be drawn then.
    if (!answer || !this.isEnter) return;
    this.com.tm('list', List).update(answer.rankInfos);
    const own = this.com.tm('com_my_rank', Component);
    own.visible = true;
    own.setSelectedPage('排名', '我');
    own.tm('text_rank').text = rankText(answer.myRank);
    showEntry(own, { info: ownInfo(), playerScore: answer.myScore });
  }
}

function showEntry(row: Component, { info, playerScore }: Entry): void {
  showAvatar(row.tm('com_head'), info);
  row.tm('lb_name').text = info?.name ?? '';
  row.tm('lb_score').text = `${playerScore}${FW.G_W('次')}`;
}
