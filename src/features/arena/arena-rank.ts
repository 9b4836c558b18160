/*
 * Shows the first three players as figures, the whole ranking as a list and the player's own entry
 * in a separate row. `enter` asks for the ranking, and the return event passes its entries to
 * `show`. A finished like does not fetch the ranking again: the id goes into `liked`, and the
 * refreshed rows hand it to `showLikeButton`.
 */
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { CardView } from '#app/enum/card-view';
import type { CmdPlatformPlayerVO } from '#app/generated/messages';
import { Figures } from '#app/unit-ani/figures';
import { showRank } from '#app/widgets/players/show-rank';
import { ViewNewPlayerHeadItem } from '#app/widgets/players/view-new-player-head-item';
import type { Int64 } from '#framework/proto/int64';
import { BigNum } from '#libutil/big-num';
import { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';
import { showLikeButton } from './like-button';

/** Ranking of the season. The player can like others there. */
export class ArenaRank extends GameTabProxy {
  override getUIClass = () => TabArenaRank;
  override getUrl = () => 'ui://擂台/组件_擂台_排行榜子界面';
}

class TabArenaRank extends GameTab<ArenaRank> {
  /** Players liked since the screen was opened. The ranking may not include these likes yet. */
  private readonly liked = new Set<Int64>();
  private readonly figures = new Figures();
  private list!: List;

  override init(): void {
    this.list = this.com.tm('list', List);
    this.list.initVirtualList(this, (_index, row: Component, entry: CmdPlatformPlayerVO) => {
      this.showEntry(row, entry);
    });
  }

  override enter(): void {
    const { DIEvent, ModelMgr } = DI;
    this.listen(DIEvent, DIEventType.ARENA_RANKINFO_RETURN, this.show);
    this.listen(DIEvent, DIEventType.ARENA_LIKE_END, playerId => {
      this.liked.add(playerId);
      this.list.refreshVirtualList();
    });
    const ask = () => void ModelMgr.ModelPvp.cmdPlatformRankReqMsg();
    this.whenDayBegins(() => {
      // Likes of the previous day must not mark the buttons of the new one.
      this.liked.clear();
      ask();
    });
    // Sent after the listeners are registered, so that the answer finds `show` in place.
    ask();
  }

  override release(): void {
    this.figures.clear();
  }

  private show(ranking: readonly CmdPlatformPlayerVO[]): void {
    // The parts `com0` to `com2` match the first three entries. With two entries `ranking[2]` is
    // undefined, and `com2` is hidden.
    for (const place of [0, 1, 2]) this.showWinner(this.com.tm2(`com${place}`, Component), ranking[place]);
    this.list.update(ranking);
    const own = DI.ModelMgr.ModelPvp.myRankInfo;
    // The own entry comes from the model and goes through the same method as the list rows, so
    // `myCom` needs the same named children as a row.
    if (own) this.showEntry(this.com.tm('myCom', Component), own);
  }

  private showWinner(step: Component, winner: CmdPlatformPlayerVO | undefined): void {
    // Set both ways, since a later ranking can fill a place that was empty.
    step.visible = !!winner;
    if (!winner) return;
    step.tm('lb_name').text = winner.nickname;
    this.figures.show(step.tm('pos', Component), winner.bodyRefId);
  }

  private showEntry(row: Component, entry: CmdPlatformPlayerVO): void {
    const { playerId, rank, points, guardPower, nickname, avatarRefId, avatarFrameRefId, level } = entry;
    showRank(row, rank, 'text_rank');
    row.tm('lb_score').text = String(points);
    row.tm('lb_power', Label).setVar('power', BigNum.shortNum(guardPower)).flushVars();
    row.tm('lb_name').text = nickname;
    const head = row.tm('com_head', ViewNewPlayerHeadItem);
    void head.updateHead2(avatarRefId, avatarFrameRefId, level);
    head.setClick(() => DI.CtrlMgr.getCtrlRank(ranks => ranks.showLayerRoleInfo(playerId, CardView.arena)));
    // Passed separately, because `entry` may date from before the like.
    showLikeButton(row, entry, this.liked.has(playerId));
  }
}
