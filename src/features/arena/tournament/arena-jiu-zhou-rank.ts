/*
 * Lists the participants by rank, with the first one's portrait and the player's own row outside
 * the list. Entering the tab, a like and a change of the stage all request the ranking anew.
 * `showEntry` draws the rows of the list and the own row alike, so a change to it affects both.
 */
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { CmdJiuZhouRankItem } from '#app/generated/messages';
import { showRank } from '#app/widgets/players/show-rank';
import { ViewNewPlayerHeadItem } from '#app/widgets/players/view-new-player-head-item';
import { FW } from '#framework/fw';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { showLikeButton } from '../like-button';
import { openCard } from './open-card';

/** Ranking of all participants. */
export class ArenaJiuZhouRank extends GameTabProxy {
  override getUIClass = () => TabArenaJiuZhouRank;
  override getUrl = () => 'ui://擂台/组件_擂台_九州逐鹿_排行榜';
}

class TabArenaJiuZhouRank extends GameTab<ArenaJiuZhouRank> {
  override init(): void {
    const { com } = this;
    com.tm('lb_title').text = FW.G_W('排行榜');
    // This tab doesn't use `showStage`: its title is fixed and the field for the time stays
    // hidden.
    com.tm('lb_time').visible = false;
    com.tm('list', List).initVirtualList(this, (_index, row: Component, entry: CmdJiuZhouRankItem) => {
      showEntry(row, entry, false);
    });
  }

  override enter(): void {
    const { ARENA_LIKE_END, JIUZHOU_STAGE_CHANGE_BC } = DIEventType;
    for (const event of [ARENA_LIKE_END, JIUZHOU_STAGE_CHANGE_BC] as const) {
      this.listen(DI.DIEvent, event, () => void this.refresh());
    }
    void this.refresh();
  }

  private async refresh(): Promise<void> {
    const answer = await DI.ModelMgr.ModelArenaJiuZhou.CmdJiuZhouRankReqMsg();
    if (!answer || !this.isValid) return;
    const { items, self } = answer;
    // Selected before anything is drawn, and also for an empty ranking, whose list is then updated
    // with no entries.
    this.com.setSelectedPage('状态', items.length ? '有数据' : '无数据');
    // Sorting comes first because the portrait below relies on `ranking[0]` being the best rank.
    const ranking = items.toSorted((a, b) => a.rank - b.rank);
    this.com.tm('list', List).update(ranking);
    if (ranking[0]) showHead(this.com.tm('com_first', ViewNewPlayerHeadItem), ranking[0]);
    // The answer may lack the player's own entry; the row is left alone then.
    if (self) showEntry(this.com.tm('com_my', Component), self, true);
  }
}

/**
 * A virtual list reuses its rows for other entries, so each field has to be written every time,
 * including the page for the own row.
 */
function showEntry(row: Component, entry: CmdJiuZhouRankItem, isOwn: boolean): void {
  const { rank, nickname, power, points, level } = entry;
  row.setSelectedPage('我的排名', isOwn);
  showRank(row, rank, 'text_rank');
  row.tm('lb_power').text = String(power);
  row.tm('text_playerName').text = nickname;
  row.tm('lb_score').text = String(points);
  showHead(row.tm('com_head', ViewNewPlayerHeadItem), entry, level);
  showLikeButton(row, entry);
}

/**
 * `level` is left out for the portrait of the first place and given for rows.
 */
function showHead(
  head: ViewNewPlayerHeadItem,
  { playerId, avatarRefId, avatarFrameRefId }: CmdJiuZhouRankItem,
  level?: number,
): void {
  void head.updateHead2(avatarRefId, avatarFrameRefId, level);
  head.setClick(() => openCard(playerId));
}
