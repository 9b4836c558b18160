/*
 * Shows the ranking of the last contest together with the player's own place in it. The title and
 * the row renderer are set in init, and enter then requests the ranking and fills the list and the
 * separate own row. Both kinds of row go through showRow.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { CmdRankDataInfo, CmdSportsPlayer } from '#app/generated/messages';
import { showRank } from '#app/widgets/players/show-rank';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { openCard, showContestant } from './contestants';

/** Ranking of the previous contest. */
export class CampArenaRank extends GameLayerProxy {
  override getUIClass = () => LayerCampArenaRank;
  override getUrl = () => 'ui://阵营竞技/组件_阵营竞技_排行';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerCampArenaRank extends GameLayer<CampArenaRank> {
  override readonly tables = ['sportsTypeRef', 'jiuZhouAiRef'] as const;
  override readonly closesForOthers = true;

  override init(): void {
    this.com.tm('文本_标题').text = FW.G_W(DI.ModelMgr.ModelCampArena.getRefTypeLast().name);
    this.com
      .tm('list', List)
      .initVirtualList(this, (at, row: Component, { info, playerScore }: CmdRankDataInfo) => {
        const { id: playerId, name: nickname, level, avatarRefId, avatarFrameRefId } = info!;
        // The ranking names these fields differently from CmdSportsPlayer, so they are renamed to
        // fit Ranked.
        const look = { avatarId: avatarRefId, avatarFrameId: avatarFrameRefId };
        // The place comes from the position in the list: index 0 is place 1.
        showRow(row, { playerId, nickname, level, ...look }, at + 1, playerScore);
      });
  }

  override async enter(): Promise<void> {
    const answer = await DI.ModelMgr.ModelCampArena.requestRank();
    // The window may have been closed during the request, and its parts must not be touched then.
    if (!answer || !this.isValid) return;
    this.com.tm('list', List).update(answer.rankInfos);
    const own = this.com.tm('myCom', Component);
    own.setSelectedPage('我的排名', true);
    // myRank is passed on unchanged, since it is a place already and not an index.
    showRow(own, DI.CacheMgr.getCmdPlayer()!, answer.myRank, answer.myScore);
  }
}

type Ranked = Pick<CmdSportsPlayer, 'playerId' | 'nickname' | 'level' | 'avatarId' | 'avatarFrameId'>;

function showRow(row: Component, player: Ranked, place: number, score: number): void {
  showRank(row, place, 'text_rank');
  row.tm('lb_name').text = player.nickname;
  row.tm('lb_score').text = String(score);
  showContestant(row.tm('com_head'), player, openCard);
}
