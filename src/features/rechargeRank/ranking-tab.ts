/*
 * Base of the ranking's pages, which loads the ranks and shows the player's own. enter draws the
 * own rank from the cache at once and then calls load. The ranks come back through RANK_UPDATE,
 * not through load's result, and that event redraws the own rank and calls the subclass's
 * updateView. The listeners therefore have to be in place before load runs.
 */
import { GameTab } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { CmdRankType } from '#app/generated/enums';
import { whenOffersChange } from '#app/widgets/offers/show-packs';
import { showRank } from '#app/widgets/players/show-rank';
import { ViewNewPlayerHeadItem } from '#app/widgets/players/view-new-player-head-item';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';
import { Component } from '#platform/ui/component';

/** Converts a score to yuan. 10 points are 1 yuan. */
export const yuan = (score: unknown): string => String(Number(score ?? 0) / 10);

/** A page of the ranking, with the player's own rank below. */
export abstract class RankingTab<Proxy extends AnyProxy> extends GameTab<Proxy> {
  /** Number of ranks to load. */
  protected abstract readonly places: number;

  /**
   * Called after each update of this ranking but not by enter itself, so a subclass draws its
   * ranks here.
   */
  protected abstract updateView(): void;

  override enter(): void {
    whenOffersChange(this, () => void this.load());
    this.listen(DI.DIEvent, DIEventType.RANK_UPDATE, type => {
      // Other rankings send the same event.
      if (type !== CmdRankType.RechargeRank) return;
      this.showOwnRank();
      this.updateView();
    });
    this.showOwnRank();
    void this.load();
  }

  private async load(): Promise<void> {
    const { ModelRechargeRank } = DI.ModelMgr;
    const answer = await ModelRechargeRank.CmdGetTargetRankInfo(CmdRankType.RechargeRank, this.places);
    // The player may have left the tab during the wait, so it unloads itself only while it is
    // still entered.
    if (!answer && this.isEnter) this.unload();
  }

  private showOwnRank(): void {
    // Before the first answer the rank is -1 and the score is undefined, which yuan shows as 0. A
    // score of 125 is shown as 12.5.
    const { myRank = -1, myScore } = DI.ModelMgr.ModelRechargeRank.RankInfo ?? {};
    const { playerId, nickname, avatarId, avatarFrameId, level, gender } = DI.CacheMgr.getCmdPlayer()!;
    const own = this.com.tm('com_my_rank', Component);
    showRank(own, myRank, 'text_rank');
    const head = own.tm('com_head', ViewNewPlayerHeadItem);
    void head.updateHead2(avatarId, avatarFrameId, level, gender);
    head.setClick(() => DI.CtrlMgr.getCtrlRank(ranks => ranks.showLayerRoleInfo(playerId)));
    own.tm('lb_name').text = nickname;
    own.tm('lb_charge').text = yuan(myScore);
  }
}
