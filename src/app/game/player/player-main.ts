/*
 * Fills the player's own profile from the cached player record and keeps it current. `init()`
 * wires the buttons and shows the record once; from `enter()` on, each change of `CmdPlayerVO`
 * runs `updateView()` again, so labels and team follow the cache without a reload. Name, settings
 * and gift codes open while the profile stays, whereas the wardrobe and the hero details unload it
 * first.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { CommonUtils } from '#app/game/player/common-utils';
import type { CmdMonsterFormation } from '#app/generated/messages';
import type { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import { ViewPullDown } from '#app/widgets/heroes/view-pull-down';
import { ViewNewPlayerHeadItem } from '#app/widgets/players/view-new-player-head-item';
import { EngineMain } from '#engine/engine-main';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { HomeRegion } from './home-region';
import { PlayerEditName } from './player-edit-name';
import { PlayerGameSetting } from './player-game-setting';

/** Buttons that open the wardrobe, with its tabs. */
const wardrobeButtons = { 按钮_更换: 0, 按钮_君主信息: 2, 按钮_称号: 3, 按钮_聊天气泡: 4 };

/** The player's own profile, with access to looks, name and settings. */
export class PlayerMain extends GameLayerProxy {
  override getUIClass = () => LayerPlayerMain;
  override getUrl = () => 'ui://角色系统/组件_君主详情';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerPlayerMain extends GameLayer<PlayerMain> {
  override readonly tables = ['ornamentRef', 'zoneCityRef', 'zoneProvinceRef'] as const;

  override init(): void {
    const { com } = this;
    // The layout is shared with the profile of other players, which selects '否' here.
    com.setSelectedPage('自己', '是');
    for (const [name, tab] of Object.entries(wardrobeButtons)) {
      com.tm(name).setClick(() => this.openWardrobe(tab));
    }
    com.tm('按钮_修改名字').setClick(() => this.proxy.addPanel(PlayerEditName));
    com.tm('按钮_设置').setClick(() => this.proxy.addPanel(PlayerGameSetting));
    com.tm('按钮_兑换').setClick(() => DI.CtrlMgr.CtrlPlayer.showGifts());
    com.tm('按钮_兑换').visible = !DI.ModelMgr.ModelPublicData.isTiShenServer;
    // The label is read at the time of the click, so the copy matches what `updateView()` wrote
    // last.
    com.tm('btn_copy').setClick(() => CommonUtils.copy(com.tm('lb_uid').text));
    com.tm('btn_copy').visible = EngineMain.isBrowser && !EngineMain.isMobile;
    // The callbacks are in place before `updateView()` hands the list its first team.
    com.tm('list_heros', List).initVirtualList(this, this.showHero, this.openHero);
    new HomeRegion(com.tm('com_city', ViewPullDown), com.tm('com_zone', ViewPullDown));
    this.updateView();
  }

  override enter(): void {
    DI.CtrlMgr.CtrlVip.closeVip();
    this.listen(DI.CacheMgr.updated, 'CmdPlayerVO', this.updateView);
  }

  private updateView(): void {
    const player = DI.CacheMgr.getCmdPlayer();
    if (!player) return;
    const { com } = this;
    com.tm('lb_name').text = player.nickname;
    com.tm('lb_level').text = String(player.level);
    com.tm('lb_uid').text = String(player.playerId);
    // `||` rather than `??`, so that an empty guild name also shows the placeholder.
    com.tm('lb_alliance').text = player.guildName || FW.G_W('暂无');
    com.tm('lb_server').text = serverName();
    void com
      .tm('com', ViewNewPlayerHeadItem)
      .updateHead2(player.avatarId, player.avatarFrameId, undefined, undefined, true);
    com.tm('list_heros', List).update(mainTeam());
  }

  // ---- Heroes of the main team

  private showHero(_index: number, item: Component, { monsterUniqueId }: CmdMonsterFormation): void {
    // A member of the formation only refers to its hero by id, so the hero comes from the cache.
    (item as ViewHeroItem).updateByVo(DI.CacheMgr.getCmdMonsterVO(monsterUniqueId));
  }

  /**
   * Requests the details before closing anything: if no answer comes, the profile stays open. The
   * player may also close it during the wait, and then the details must not pop up any more, hence
   * the check of `isValid`.
   */
  private async openHero(_index: number, _item: Component, member: CmdMonsterFormation): Promise<void> {
    const { monsterUniqueId, playerId } = member;
    const answer = await DI.ModelMgr.ModelHero.cmdMonsterSelectInfoReqMsg(monsterUniqueId, playerId);
    if (!answer?.monster || !this.isValid) return;
    this.unload();
    DI.CtrlMgr.CtrlHero.heroInfoDialog.load(answer.monster);
  }

  private openWardrobe(tab: number): void {
    this.unload();
    DI.CtrlMgr.CtrlPlayer.showLayerExteriorMain(tab);
  }
}

/**
 * Finds the team in two steps: the `Main` row gives the `refId`, which is the key of the cached
 * formation. If either is missing, the list gets an empty team.
 */
function mainTeam(): readonly CmdMonsterFormation[] {
  const team = DI.Ref.RefMgrteamRef.getRef('key', 'Main');
  return (team && DI.CacheMgr.getCmdFormationVO(team.refId)?.monsters) ?? [];
}

/** Returns the name of the server. Merged servers use that of the server they belong to. */
function serverName(): string {
  const { ModelServer } = DI.ModelMgr;
  const { serverInfo } = ModelServer;
  const parent = ModelServer.getServerInfoById(Number(serverInfo?.parentId));
  // With server 1 belonging to 2, the name of 2 is shown. If 2 in turn names a parent that isn't
  // in the list, it keeps its own name.
  return (parent ?? serverInfo)?.name ?? '';
}
