/*
 * Shows another player's profile in the same layout as the own one, with the parts for the owner
 * switched off. The data comes from the opener or, failing that, from the server, and is shown
 * once: nothing here listens for later changes. Tapping a hero requests its details and replaces
 * the profile with them.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { CommonUtils } from '#app/game/player/common-utils';
import type { CmdPlatformMonsterVO, CmdPlayerInfoRspMsg } from '#app/generated/messages';
import type { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import { ViewNewPlayerHeadItem } from '#app/widgets/players/view-new-player-head-item';
import { EngineMain } from '#engine/engine-main';
import type { Int64 } from '#framework/proto/int64';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

interface OtherPlayer {
  /**
   * Needed even if the data is passed along, since `openHero()` sends it to name the owner of the
   * hero.
   */
  playerId: Int64;
  /** Data of the player, if it is known already. Default: requested from the server. */
  cmdPlayerInfoRspMsg?: CmdPlayerInfoRspMsg;
}

/** Profile of another player, with his team. */
export class PlayerOther extends GameLayerProxy<OtherPlayer> {
  override getUIClass = () => LayerPlayerOther;
  override getUrl = () => 'ui://角色系统/组件_君主详情';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerPlayerOther extends GameLayer<PlayerOther> {
  override init(): void {
    const { com } = this;
    // Selects the variant for strangers; the own profile sets '是' on the same layout.
    com.setSelectedPage('自己', '否');
    com.tm('按钮_兑换').visible = false;
    com.tm('btn_copy').setClick(() => CommonUtils.copy(com.tm('lb_uid').text));
    com.tm('btn_copy').visible = EngineMain.isBrowser && !EngineMain.isMobile;
    com.tm('list_heros', List).initVirtualList(this, this.showHero, this.openHero);
    // Not awaited, so `init()` returns before a requested answer arrives.
    void this.updateView();
  }

  private async updateView(): Promise<void> {
    const { playerId, cmdPlayerInfoRspMsg } = this.proxy.initParams;
    // With data from the opener there is no `await`, and the view is filled before `init()`
    // returns.
    const answer = cmdPlayerInfoRspMsg ?? (await DI.ModelMgr.ModelRank.requestCmdPlayerInfo(playerId));
    const info = answer?.info?.info;
    // The layer may have been closed during the request, and its components must not be touched
    // then.
    if (!info || !this.isValid) return;
    const { com } = this;
    com.tm('lb_name').text = info.name;
    com.tm('lb_level').text = String(info.level);
    com.tm('lb_uid').text = String(info.id);
    void com.tm('com', ViewNewPlayerHeadItem).updateHead2(info.avatarRefId, info.avatarFrameRefId);
    com.tm('list_heros', List).update(answer.onBattleInfo?.monsters);
  }

  /**
   * The answer contains the heroes themselves, so unlike in the own profile no lookup in the cache
   * is needed.
   */
  private showHero(_index: number, item: Component, hero: CmdPlatformMonsterVO): void {
    (item as ViewHeroItem).updateByVo(hero);
  }

  private async openHero(_index: number, _item: Component, hero: CmdPlatformMonsterVO): Promise<void> {
    const { playerId } = this.proxy.initParams;
    const answer = await DI.ModelMgr.ModelHero.cmdMonsterSelectInfoReqMsg(hero.monsterUniqueId, playerId);
    // Without details the profile stays open, and if it was closed meanwhile, nothing opens.
    if (!answer?.monster || !this.isValid) return;
    this.unload();
    DI.CtrlMgr.CtrlHero.heroInfoDialog.load(answer.monster);
  }
}
