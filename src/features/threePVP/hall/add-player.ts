/*
 * Holds two tabs, one for inviting players and one for applications to the team. The model's list
 * of applicants decides which tab opens first and whether the second has a red dot. The layer
 * updates the dot on each page update and closes on the QUICK_TEAM event.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { showPages } from '#app/game/festival/show-pages';
import { Proxy3v3AddPlayerApplication } from './applications';
import { Proxy3v3AddPlayerInvite } from './invite-players';

/** Players without a team, and players who have applied to this one. */
export class Proxy3v3AddPalyerMain extends GameLayerProxy {
  override getUIClass = () => Layer3v3AddPalyerMain;
  override getUrl = () => 'ui://三V三对抗赛/组件_3v3_添加玩家';
}

class Layer3v3AddPalyerMain extends GameLayer<Proxy3v3AddPalyerMain> {
  override readonly closesForOthers = true;

  override init(): void {
    // With applicants waiting, the second tab opens first; the index below depends on the order of
    // the tabs.
    const isAsked = DI.ModelMgr.Model3v3.tlApplyPlayer.length > 0;
    showPages(
      this,
      '分页',
      [
        { name: '邀请玩家', key: '邀请玩家', tab: Proxy3v3AddPlayerInvite },
        { name: '入队申请', key: '入队申请', tab: Proxy3v3AddPlayerApplication },
      ],
      isAsked ? 1 : 0,
    );
  }

  override enter(): void {
    this.listen(DI.DIEvent, DIEventType.HOME_3V3_PAGE_INFO_UPDATE, this.showBadge);
    this.listen(DI.DIEvent, DIEventType.HOME_3V3_PAGE_INFO_QUICK_TEAM, this.unload);
    // Events only report later changes, so the present state is drawn here.
    this.showBadge();
  }

  private showBadge(): void {
    const isAsked = DI.ModelMgr.Model3v3.tlApplyPlayer.length > 0;
    this.com.tm('入队申请').setSelectedPage('红点', isAsked);
  }
}
