/*
 * Requests the ranking once, then fills three places: the podium, the full list and the player's
 * own row. The panel is hidden until all of them are filled, and closes if there is no answer.
 * List rows and the own row share showDuelist, so a change there affects both.
 */
import { GamePanel, GamePanelProxy } from '#app/base/game-panel';
import { DI } from '#app/controller/di';
import type { CmdPeakDuelPlayer } from '#app/generated/messages';
import { showRank } from '#app/widgets/players/show-rank';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';
import { showDuelistHead } from './duelist-head';
import { gradeOf } from './races';

/** Ranking of the peak race. */
export class PeakDuelRank extends GamePanelProxy {
  override getUIClass = () => PanelPeakDuelRank;
  override getUrl = () => 'ui://巅峰对决/组件_巅峰对决_排行榜';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

const podium = [1, 2, 3];

class PanelPeakDuelRank extends GamePanel<PeakDuelRank> {
  override readonly tables = ['peakDuelLevelRef'] as const;

  override init(): void {
    this.com.visible = false;
    this.com
      .tm('list', List)
      .initVirtualList(this, (_index, row: Component, duelist: CmdPeakDuelPlayer) =>
        showDuelist(row, duelist),
      );
    void this.load();
  }

  private async load(): Promise<void> {
    const answer = await DI.ModelMgr.ModelPeakDuel.requestPeakDuelRankInfo();
    if (!this.isValid) return;
    if (!answer) return this.unload();
    const { com } = this;
    for (const place of podium) {
      // Places count from 1 and items from 0. With two players ranked, place 3 gets undefined and
      // shows the placeholder name.
      const duelist = answer.items.at(place - 1);
      com.tm2(`text_playerName${place}`).text = duelist?.basicInfo?.info.name ?? FW.G_W('虚位以待');
      showDuelistHead(com.tm2(`com_head${place}`), duelist);
    }
    // The list gets all items, so the top three appear here as well as on the podium.
    com.tm('list', List).update(answer.items);
    showDuelist(com.tm('myCom', Component), answer.self, true);
    com.visible = true;
  }
}

function showDuelist(row: Component, duelist: CmdPeakDuelPlayer, isOwn = false): void {
  const { basicInfo, peakDuelLevel, rank } = duelist;
  row.setSelectedPage('我的排名', isOwn);
  showRank(row, rank, 'text_rank');
  row.tm('lb_name').text = basicInfo?.info.name ?? '';
  row
    .tm('lb_guild', Label)
    .setVar('guild', basicInfo?.guildName || FW.G_W('暂未加入联盟'))
    .flushVars();
  row.tm('lb_infoNum').text = FW.G_W(gradeOf(peakDuelLevel)?.smallLevelName ?? '');
  showDuelistHead(row.tm('com_head'), duelist);
}
