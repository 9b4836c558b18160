/*
 * Runs the map of one land from loading to leaving. `enter` brings up the loading screen, whose
 * signal starts `begin` and then `loadMap`; `placePlayer` finally restores the saved progress.
 * From then on, events move the camera, refresh cells and hide the screen during a battle, while
 * `update` keeps the camera on the player. The records load separately through `loadPass`, and
 * neither side waits for the other.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { FriendSupportType } from '#app/enum/friend-support';
import { NormalInfoType } from '#app/enum/help-text';
import type { CmdEpicPosition, CmdEpicStageInfoRspMsg } from '#app/generated/messages';
import { RequestEpicStageInfo } from '#app/generated/requests';
import type { RefRow } from '#app/ref/ref-rows';
import { ResourceMgr } from '#engine/resource-mgr';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import { Component } from '#platform/ui/component';
import { chestShare, showChestShare } from './chest-share';
import { Camera } from './map/camera';
import { cellAt } from './map/cell-at';
import { MapViewUtil } from './map/map-view-util';
import { playerPlace } from './map/places';

/** Map of a journey, covered by clouds, with the buttons that the player needs on the way. */
export class ExpeditionMain extends GameLayerProxy<RefRow<'epicStageRef'>> {
  override getUIClass = () => LayerExpeditionMain;
  override getUrl = () => 'ui://将军远征/组件_将军远征';
  override getSortOrder = () => LayerOrder.EjectLevel;
  override getHasBackground = () => false;
}

/** Each player who has completed the land adds `percent` to the bonus of the others, up to `maxPlayers`. */
const bonus = { percent: 10, maxPlayers: 20 };

class LayerExpeditionMain extends GameLayer<ExpeditionMain> {
  override readonly closesForOthers = true;
  override readonly tables = ['ornamentRef'] as const;

  /** `undefined` until the loading screen covers everything. */
  map: MapViewUtil | undefined;
  private camera!: Camera;
  /**
   * Answer of the last successful `loadPass`. A failed reload leaves it as it is.
   */
  private pass: CmdEpicStageInfoRspMsg | undefined;

  /** Loads the package of the loading screen in advance, since `showLoading` can't wait for it. */
  override async initAsync(stage: RefRow<'epicStageRef'>): Promise<void> {
    await super.initAsync(stage);
    await FW.UIPackageMgr.loadByPkgNameAsync('提示');
  }

  override init({ refId, name }: RefRow<'epicStageRef'>): void {
    const { com } = this;
    const { CtrlExpedition, CtrlNormal } = DI.CtrlMgr;
    com.tm('lb_title').text = FW.G_W(name);
    com.tm('btn_hero').setClick(() => CtrlExpedition!.openMyHeros());
    com.tm('btn_help').setClick(() => CtrlNormal.showInfoDialog(NormalInfoType.juqingyuanzheng));
    // Flips between two pages: 1 - 0 gives 1, and 1 - 1 gives 0.
    com.tm('btn_pass').setClick(() => com.setSelectedIndex('buff', 1 - com.tmc('buff').selectedIndex));
    com.tm('btn_menu').setClick(() => CtrlExpedition!.openMissionInfo(this.proxy.initParams));
    com.tm('btn_record').setClick(() => this.openRecord());
    com.tm('btn_rewar').setClick(() => CtrlExpedition!.openMyReward());
    com.tm('btn_reward').setClick(() => CtrlExpedition!.openRewards(refId));
    com
      .tm('btn_heroHelp')
      .setClick(() =>
        DI.CtrlMgr.getCtrlGameCopy(copies => copies.gameCopyFriendMain.load(FriendSupportType.EPIC)),
      );
    com.tm('btn_back').setClick(() => this.leave());
    this.showChests();
  }

  override enter(): void {
    const { DIEvent } = DI;
    // Hiding and showing use the same key, `battle`, so the second call lifts exactly what the
    // first one set.
    this.listen(DIEvent, DIEventType.EXPEDITION_BATTLE_IN, () => this.proxy.setVisible(false, 'battle'));
    this.listen(DIEvent, DIEventType.EXPEDITION_BATTLE_END, () => this.proxy.setVisible(true, 'battle'));
    this.listen(DIEvent, DIEventType.EXPEDITION_MOVE_CAMERA, this.lookAt);
    this.listen(DIEvent, DIEventType.EXPEDITION_OUT, this.unload);
    this.listen(DIEvent, DIEventType.EXPEDITION_OUT_SELF, this.unload);
    this.listen(DIEvent, DIEventType.EXPEDITION_UPDATE_PERCEN, this.showChests);
    this.listen(DIEvent, DIEventType.EXPEDITION_EVENT_UPDATE, ({ x, y }: CmdEpicPosition) =>
      this.map?.updateGrid(x, y),
    );
    // Must be registered before `showLoading`, since the map starts to load only on this signal.
    this.listen(DIEvent, DIEventType.BIG_LOAD_T0, this.begin);
    const { CtrlLoadingBig } = DI.CtrlMgr;
    CtrlLoadingBig.showLoading();
    // Removes the loading screen if this screen closes before the map is loaded.
    this.onClose(() => CtrlLoadingBig.removeLoading());
    void this.loadPass();
  }

  /**
   * Lifts the hiding for a battle, so that a map closed during one doesn't stay hidden the next
   * time it opens.
   */
  override exit(): void {
    this.proxy.setVisible(true, 'battle');
  }

  /**
   * The map is missing here if the screen closes before the loading screen has covered everything.
   */
  override release(): void {
    this.map?.destroy();
  }

  /**
   * Follows the player only while `moveLock` is set. Before the map and its player exist, both
   * values are `undefined` and nothing happens.
   */
  override update(elapsed: number): void {
    const { player, moveLock } = this.map ?? {};
    if (player && moveLock) this.camera.follow(player.posX, player.posY, elapsed);
  }

  // ---- Map

  /** Called when the loading screen covers everything. */
  private begin(): void {
    // The signal can come again while this screen is open, and a second map must not be built on
    // top of the first.
    if (this.map) return;
    const { backUrl } = this.proxy.initParams;
    this.com.tm('backUrl').icon = ResourceMgr.handlePath(backUrl);
    void this.loadMap();
  }

  private async loadMap(): Promise<void> {
    const { mapId, posY } = this.proxy.initParams;
    const view = this.com.tm('listScene', Component);
    const area = view.getChildAt(0) as Component;
    const stage = area.tm('pos', Component);
    const root = stage.addChild(new Component());
    const map = new MapViewUtil(stage, root);
    // Stored before the wait, so that `begin` sees it on a repeated signal and `release` can
    // destroy it even if loading never finishes.
    this.map = map;
    // Has to exist before `placePlayer`, which points it at the player's cell.
    this.camera = new Camera(view, stage);
    try {
      await map.loadTileMap(`expedition/${mapId}`);
    } catch (error) {
      this.error('The land does not load', mapId, error);
      DI.showTipFW('地图加载失败，请稍后再试');
      // This removes the loading screen, too, through the `onClose` callback set in `enter`.
      this.unload();
      return;
    }
    // The player may have left during the load; the rest would then work on a closed screen.
    if (!this.isValid) return;
    DI.CtrlMgr.CtrlLoadingBig.removeLoading();
    const { mapWidth, mapHeight } = map.tileMapUtil;
    // The area is made smaller than the map, while `root` keeps the full size. A map of 2000 by
    // 1000 with a `posY` of 100 gives an area of 1800 by 900.
    area.setSize(0.9 * mapWidth, 0.8 * mapHeight + posY);
    root.setSize(mapWidth, mapHeight);
    // There are many cells, so the one below the finger is calculated.
    stage.touchable = false;
    area.setClick(event => {
      // The tap comes in global coordinates, but `cellAt` needs those of the stage, which shift as
      // the camera moves. A tap that hits no cell is ignored.
      const { x, y } = stage.globalToLocal(event.x, event.y);
      const cell = cellAt(map, x, y);
      if (cell) map.onClick(cell.gx, cell.gy);
    });
    this.placePlayer(map);
  }

  /** Puts the player on the last saved cell. A first visit begins at the start, with an opening talk. */
  private placePlayer(map: MapViewUtil): void {
    const { initX, initY, talkId } = this.proxy.initParams;
    const { position, savePosition = [] } = DI.ModelMgr.ModelExpediton.playInfo ?? {};
    // A missing `position` marks the first visit. It selects the start cell here, is passed on to
    // `initStartPos`, and allows the opening talk below.
    const { x, y } = position ?? { x: initX, y: initY };
    map.creatPlayer();
    map.initStartPos(x, y, !position);
    // The map is built anew each time the screen opens, so the saved cells have to be applied to
    // it again.
    for (const seen of savePosition) map.refreshBlackByPos(seen.x, seen.y);
    this.lookAt(x, y);
    if (!position && talkId) DI.CtrlMgr.CtrlExpedition!.openTALK(talkId);
  }

  /**
   * Takes a column and a row, not pixels; `playerPlace` converts them. The event that moves the
   * camera must therefore carry a cell as well.
   */
  private lookAt(gx: number, gy: number): void {
    const { x, y } = playerPlace(gx, gy);
    this.camera.lookAt(x, y);
  }

  // ---- Progress and records

  private showChests(): void {
    showChestShare(this.com, this.proxy.initParams.refId, 0);
  }

  private async loadPass(): Promise<void> {
    const { refId: stageRefId } = this.proxy.initParams;
    const pass = await DI.Net.send(new RequestEpicStageInfo({ stageRefId }));
    // Without an answer, the labels and the last `pass` stay unchanged.
    if (!pass || !this.isValid) return;
    this.pass = pass;
    const { com } = this;
    const { firstPlayerName, passNumber } = pass;
    // Three players give 10 * 3 = 30%. From 20 players on, the gain stays at 200%.
    const gain = `${bonus.percent * Math.min(passNumber, bonus.maxPlayers)}%`;
    com.tm('lb_name').text = FW.G_W('首通显示:') + (firstPlayerName || FW.G_W('虚位以待'));
    com.tm('lb_tips').text = FW.G_W('当前加成:') + gain;
    com.tm('lb_add').text = FW.G_W('加成:') + gain;
  }

  /** Reloads the records first: the player may have completed the land since the screen opened. */
  private async openRecord(): Promise<void> {
    await this.askOnce(async () => {
      await this.loadPass();
      // Depends on `pass`, not on the success of the reload: if that fails, records from an
      // earlier load are shown.
      if (this.pass && this.isValid) DI.CtrlMgr.CtrlExpedition!.openRecord(this.pass);
    });
  }

  // ---- Leave

  /** Closes the map. If all chests are open, the player can end the journey, too. */
  private leave(): void {
    const { refId } = this.proxy.initParams;
    // The share is a fraction: at 0.8 the map closes without a question, at 1 the player is asked.
    if (chestShare(refId) < 1) {
      this.unload();
      return;
    }
    DI.CtrlMgr.CtrlTip.showPanelTip({
      tip: FW.G_W('进度已完成100%,是否直接退出当前关卡？'),
      isDouble: true,
      btn1Text: FW.G_W('保留进度'),
      // Closes the map but leaves the journey running, so the player can come back to it.
      leftCallback: () => this.unload(),
      // Ends the journey on the server. This line doesn't close the map itself; the map closes on
      // `EXPEDITION_OUT`.
      rightCallback: () => void DI.ModelMgr.ModelExpediton.CmdEpicExitReqMsg(refId),
    });
  }
}
