/*
 * Shows the applicants kept in the model and lets the player accept one or clear them all.
 * Entering draws the known applicants at once and then requests fresh ones. The tab doesn't use
 * the answers itself: it redraws from the model whenever the page update event arrives.
 */
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { CmdThreeVThreePlayerInfo } from '#app/generated/messages';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { showPlayer } from './show-player';

/** Players who have applied to the team. */
export class Proxy3v3AddPlayerApplication extends GameTabProxy {
  override getUIClass = () => Tab3v3AddPlayerApplication;
  override getUrl = () => 'ui://三V三对抗赛/组件_3v3_添加玩家_申请';
}

class Tab3v3AddPlayerApplication extends GameTab<Proxy3v3AddPlayerApplication> {
  override readonly tables = ['ornamentRef'] as const;

  override init(): void {
    this.com.tm('list', List).initVirtualList(this, this.showRow);
    this.com.tm('btn_clear').setClick(() => DI.ModelMgr.Model3v3.cmdThreeVThreeApplyClearReqMsg());
  }

  override enter(): void {
    this.listen(DI.DIEvent, DIEventType.HOME_3V3_PAGE_INFO_UPDATE, this.show);
    // Avoids an empty tab while the request below is under way.
    this.show();
    void DI.ModelMgr.Model3v3.cmdThreeVThreeApplyInfoReqMsg();
  }

  private show(): void {
    const { tlApplyPlayer } = DI.ModelMgr.Model3v3;
    // With no applicants, the page changes and the clear button disappears, as there is nothing to
    // clear.
    this.com.setSelectedPage('isRecore', tlApplyPlayer.length > 0);
    this.com.tm('btn_clear').visible = tlApplyPlayer.length > 0;
    this.com.tm('list', List).update(tlApplyPlayer);
  }

  private showRow(_index: number, row: Component, player: CmdThreeVThreePlayerInfo): void {
    showPlayer(row, player, true);
    // The next applicant moves up after the answer.
    row.tm('btn_agree').setClick(() =>
      this.decideOnce(async () => {
        const { Model3v3 } = DI.ModelMgr;
        // Awaited, so that the list requested next already reflects this decision.
        await Model3v3.cmdThreeVThreeApproveApplyReqMsg(player.playerId);
        // Reload also after a refusal: the player may have joined another team.
        await Model3v3.cmdThreeVThreeApplyInfoReqMsg();
      }),
    );
  }
}
