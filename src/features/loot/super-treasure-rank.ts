/*
 * Shows the ranking of the current cycle, the player's own row and the time left. `init` prepares
 * the list and the hint, then `enter` requests the ranking, and requests it again when a day
 * begins. Entries below the minimum score are dropped before they reach the list. The list and the
 * own row are drawn by the same function, so they look alike.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { CmdRankType } from '#app/generated/enums';
import type { CmdRankDataInfo } from '#app/generated/messages';
import { ownInfo, showAvatar } from '#app/widgets/players/show-avatar';
import { medals, rankText } from '#app/widgets/players/show-rank';
import { LayerOrder } from '#framework/ui/layer-order';
import { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';
import { showCycle } from './show-cycle';

/** Ranking of the players who have drawn most from the best wheel in this cycle. */
export class SuperTreasureRank extends GameLayerProxy {
  override getUIClass = () => LayerSuperTreasureRank;
  override getUrl = () => 'ui://夺宝/组件_超级夺宝_排行榜';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

type Entry = Pick<CmdRankDataInfo, 'info' | 'playerScore'>;

const maxRanks = 50;

class LayerSuperTreasureRank extends GameLayer<SuperTreasureRank> {
  override readonly tables = ['treasureRankRef', 'constantConfigRef'] as const;

  override init(): void {
    // The rank is the position in the list, with index 0 as rank 1. The entries must therefore
    // arrive with the best player first.
    this.com.tm('list', List).initVirtualList(this, (index, row: Component, entry: Entry) => {
      showEntry(row, index + 1, entry);
    });
    // The player's rank and score are known only from the answer, so the own row stays hidden
    // until `load` has filled it.
    this.com.tm('com_own').visible = false;
    this.com.setSelectedPage('有无', true);
    this.com.tm('lb_hint', Label).setVar('score', minScore()).flushVars();
  }

  override enter(): void {
    showCycle(this);
    this.whenDayBegins(this.load);
    void this.load();
  }

  private async load(): Promise<void> {
    const answer = await DI.ModelMgr.ModelRank.requestCmdGetTargetRankInfo(
      CmdRankType.superTreasure,
      maxRanks,
    );
    // The player may have left the screen during the request. In that case, or without an answer,
    // the screen keeps what it showed before.
    if (!answer || !this.isEnter) return;
    const listed = answer.rankInfos.filter(({ playerScore }) => Number(playerScore) >= minScore());
    this.com.setSelectedPage('有无', listed.length > 0);
    this.com.tm('list', List).update(listed);
    this.com.tm('com_own').visible = true;
    const own = { info: ownInfo(), playerScore: answer.myScore };
    showEntry(this.com.tm('com_own', Component), answer.myRank, own);
  }
}

/** Returns the minimum score for a rank. */
function minScore(): number {
  // Takes the limit of the last row, which relies on the table ending with the lowest band. An
  // empty table would throw.
  return DI.Ref.RefMgrtreasureRankRef.getRefAll().at(-1)!.limit;
}

function showEntry(row: Component, rank: number, { info, playerScore }: Entry): void {
  // Without the lower bound, a rank of 0 would select a page '0' instead of '普通'.
  row.setSelectedPage('名次', rank > 0 && rank <= medals ? String(rank) : '普通');
  row.tm('lb_rank').text = rankText(rank);
  row.tm('lb_score').text = String(playerScore);
  row.tm('lb_name').text = info?.name ?? '';
  showAvatar(row.tm('com_head'), info);
}
