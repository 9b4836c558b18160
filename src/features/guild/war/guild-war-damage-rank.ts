/*
 * Shows a ranking as a podium of three, a full list and a row for the player. The request only
 * starts the loading; the data arrive with the RANK_UPDATE event, which names the type of ranking,
 * and `show` drops types other than its own. Until then the podium holds placeholders and the
 * player's row is hidden.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { CmdRankType } from '#app/generated/enums';
import type { CmdGetTargetRankInfoRspMsg, CmdRankDataInfo } from '#app/generated/messages';
import { ownInfo, showAvatar } from '#app/widgets/players/show-avatar';
import { showRank } from '#app/widgets/players/show-rank';
import { Func } from '#framework/func';
import { FW } from '#framework/fw';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** Ranking of the players of all servers by the stars that they have won. */
export class GuildWarDamageRank extends GameLayerProxy {
  override getUIClass = () => LayerGuildWarDamageRank;
  override getUrl = () => 'ui://联盟/组件_联盟_联盟争霸_伤害排名';
}

/**
 * The part of an entry that `showRow` needs. It lets the player's row be built without a complete
 * entry.
 */
type Hero = Pick<CmdRankDataInfo, 'info' | 'extInfo'>;

const podium = [1, 2, 3];

class LayerGuildWarDamageRank extends GameLayer<GuildWarDamageRank> {
  private readonly rankType = CmdRankType.GuildwarCS;

  override init(): void {
    this.com
      .tm('list', List)
      .initVirtualList(this, (index, row, hero: CmdRankDataInfo) => showRow(row, hero, index + 1));
    // An empty ranking puts the placeholder 虚位以待 on all three places.
    this.update2([]);
    this.com.tm('com_myRank').visible = false;
  }

  override enter(): void {
    this.listen(DI.DIEvent, DIEventType.RANK_UPDATE, this.show);
    void DI.ModelMgr.ModelGuildWar.CmdGetTargetRankInfoReqMsg(this.rankType);
  }

  private show(type: CmdRankType, { rankInfos, myRank, extInfo }: CmdGetTargetRankInfoRspMsg): void {
    if (type !== this.rankType) return;
    this.update2(rankInfos);
    const own = this.com.tm('com_myRank', Component);
    own.visible = true;
    // The player may not be in the list, so this row combines local player data with `extInfo` and
    // `myRank` of the answer.
    showRow(own, { info: ownInfo(), extInfo }, myRank, true);
  }

  private update2(heroes: readonly CmdRankDataInfo[]): void {
    for (const place of podium) {
      // Place 1 reads index 0. With two players, place 3 finds no `info` and keeps its
      // placeholder.
      const info = heroes[place - 1]?.info;
      showAvatar(this.com.tm2(`com_head${place}`), info);
      this.com.tm2(`text_playerName${place}`).text = info?.name ?? FW.G_W('虚位以待');
    }
    // The list gets all players, so those on the podium appear here again.
    this.com.tm('list', List).update(heroes);
  }
}

function showRow(row: Component, { info, extInfo }: Hero, place: number, isOwn = false): void {
  row.setSelectedPage('我的排名', isOwn);
  showRank(row, place, 'text_rank');
  showAvatar(row.tm('com_head'), info);
  row.tm('text_playerName').text = info?.name ?? '';
  // `extInfo` is JSON text: {"star":5,"point":120} shows 5 and 120. A missing key shows 0, and so
  // does a parsed null.
  const { star = 0, point = 0 } =
    Func.getJsonDataByStr<{ star?: number; point?: number } | null>(extInfo) ?? {};
  row.tm('lb_layer').text = String(star);
  row.tm('lb_exploration').text = String(point);
}
