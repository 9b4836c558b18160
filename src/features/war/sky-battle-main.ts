/*
 * Shows the ladder's three best players and sends likes to them. `load` first fetches the players,
 * then the player's own likes; the answer to the second request raises `SKY_LIKE_RETURN`, and that
 * event alone draws the screen. A new like ends in the same event, so the places are redrawn with
 * no further request. If either request fails, the screen closes.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { CardView } from '#app/enum/card-view';
import type { CmdServerPlayerInfo } from '#app/generated/messages';
import { Figures } from '#app/unit-ani/figures';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import { Component } from '#platform/ui/component';

/** The ladder's top three. Players can like them. */
export class SkyBattleMain extends GameLayerProxy {
  override getUIClass = () => LayerSkyBattleMain;
  override getUrl = () => 'ui://天梯排位/组件_天梯排位_天梯王者';
  override getSortOrder = () => LayerOrder.EjectLevel;
  override getHasBackground = () => true;
}

const places = [0, 1, 2];

class LayerSkyBattleMain extends GameLayer<SkyBattleMain> {
  override readonly tables = ['ornamentRef'] as const;
  override readonly closesForOthers = true;

  private kings: readonly CmdServerPlayerInfo[] = [];
  private readonly figures = new Figures();

  override init(): void {
    // Stays hidden until `show` runs, so that no unfilled places appear while the data loads.
    this.com.visible = false;
  }

  override enter(): void {
    this.listen(DI.DIEvent, DIEventType.SKY_LIKE_RETURN, this.show);
    // A new season may begin, and players can be liked again.
    this.whenDayBegins(this.load);
    void this.load();
  }

  override release(): void {
    this.figures.clear();
  }

  private async load(): Promise<void> {
    const { ModelSky } = DI.ModelMgr;
    const kings = await ModelSky.cmdLadderLikeListCSReqMsg();
    // Must be stored before the likes are requested, because their answer triggers `show`, which
    // reads this list.
    this.kings = kings ?? [];
    // The likes are requested only if the kings have arrived. The screen may have been closed
    // during the wait, hence the check of `isValid` before it is unloaded.
    const isKnown = !!kings && (await ModelSky.cmdLadderLikeSelfReqMsg());
    // The screen is still invisible, but would block all taps.
    if (!isKnown && this.isValid) this.unload();
  }

  private show(): void {
    this.com.visible = true;
    for (const place of places) this.showKing(this.com.tm2(`com${place}`, Component), this.kings[place]);
  }

  private showKing(slot: Component, king: CmdServerPlayerInfo | undefined): void {
    // With fewer than three ranked players, the remaining places are hidden.
    slot.visible = !!king?.basicInfo;
    if (!king?.basicInfo) return;
    const { ModelServer, ModelSky } = DI.ModelMgr;
    const { id, name, bodyRefId } = king.basicInfo;
    const isLiked = ModelSky.checkLiked(id);
    const isOwn = id === DI.CacheMgr.getCmdPlayer()?.playerId;
    slot.tm('lb_name').text = name;
    slot.tm('lb_Lname').text = king.guildName || FW.G_W('暂未加入联盟');
    slot.tm('lb_Sname').text = ModelServer.getServerName(king.serverId);
    this.figures.show(slot.tm('pos', Component), bodyRefId);
    slot.setSelectedPage('状态', isLiked);
    // The red dot marks a like that can still be given: not to oneself, not twice, and only while
    // likes remain today.
    slot.tm('btn_like').setSelectedPage('红点', !isLiked && !isOwn && !ModelSky.checkLikeMax());
    slot
      .tm('btn_info')
      .setClick(() => DI.CtrlMgr.getCtrlRank(ranks => ranks.showLayerRoleInfo(id, CardView.ladder)));
    // The handler keeps `isLiked` from this drawing. It stays correct because each answer about
    // likes draws all places again.
    slot.tm('btn_like').setClick(() => {
      if (isLiked) DI.showTipFW('不能重复点赞');
      else void ModelSky.cmdLadderLikePlayerReqMsg(id);
    });
  }
}
