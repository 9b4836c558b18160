/*
 * Shows the podium of the season with the player's own rank, points and likes. The layer stays
 * invisible until the ranking requested by `enter` has arrived and `show` has the season's info,
 * which it requests itself if the model has none. Later likes and changes of the player redraw
 * just the podium through `showWinners`.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { goodsTables } from '#app/ref/goods-ranges';
import { TimeUtil } from '#app/utils/time-util';
import { rankText } from '#app/widgets/players/show-rank';
import { showTimeLeft } from '#app/widgets/show-time-left';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import { Podium } from './podium';
import { showTickets } from './tickets';

/** Top three of the arena's season. Its parameter is the selected tab of 标签: 0 for the arena, 1 for the tournament. */
export class ArenaBattleMain extends GameLayerProxy<number> {
  override getUIClass = () => LayerArenaBattleMain;
  override getUrl = () => 'ui://擂台/组件_擂台_擂台至尊';
}

const figurePage = 2;

class LayerArenaBattleMain extends GameLayer<ArenaBattleMain> {
  override readonly tables = ['pLConfigRef', 'ornamentRef', ...goodsTables()] as const;
  override readonly closesForOthers = true;

  private readonly podium = new Podium();

  override init(page: number): void {
    const { com } = this;
    com.setSelectedIndex('标签', page);
    com.visible = false;
    com.tm('btn_style').setClick(() => DI.CtrlMgr.CtrlPlayer.showLayerExteriorMain(figurePage));
    com.tm('btn_right').setClick(() => {
      DI.CtrlMgr.CtrlArena!.openGoodPlayer(1);
      this.unload();
    });
  }

  override enter(): void {
    const { DIEvent, CacheMgr, ModelMgr } = DI;
    this.listen(DIEvent, DIEventType.ARENA_RANKINFO_RETURN, this.show);
    // The player id sent with this event reaches `showWinners` as `justLiked`.
    this.listen(DIEvent, DIEventType.ARENA_LIKE_END, this.showWinners);
    // The arrow function drops the arguments of the event, which `showWinners` would otherwise
    // take for the id of a liked player.
    this.listen(CacheMgr.updated, 'CmdPlayerVO', () => this.showWinners());
    showTickets(this, 'lb_num');
    const ask = () => void ModelMgr.ModelPvp.cmdPlatformRankReqMsg();
    // Waits until `ModelPvp` has requested the season again.
    this.whenDayBegins(ask, 1500);
    ask();
  }

  override release(): void {
    this.podium.clear();
  }

  private async show(): Promise<void> {
    const { ModelPvp } = DI.ModelMgr;
    const info = ModelPvp.arenaInfo ?? (await ModelPvp.cmdPlatformInfoReqMsg());
    // The layer may have been closed during the request, so this test comes before `unload` and
    // before the UI is touched.
    if (!this.isValid) return;
    // Without info the layer would stay open but invisible.
    if (!info) return this.unload();
    const { com } = this;
    const { rank, points, startTime = 0, endTime = 0 } = info;
    com.visible = true;
    com.tm('lb_rank').text = rankText(rank);
    com.tm('lb_score').text = String(points);
    // Without an own entry in the ranking, 0 likes are shown.
    com.tm('lb_myLike').text = String(ModelPvp.myRankInfo?.like ?? 0);
    com.tm('lb_date').text = [startTime, endTime].map(TimeUtil.time2String5).join(FW.G_W(' 至 '));
    // The season's times are in milliseconds, while the countdown takes seconds.
    showTimeLeft(this, com.tm('lb_endTime'), endTime / 1000, { write: TimeUtil.timeSec2HMSStr22 });
    this.showWinners();
  }

  private showWinners(justLiked?: Int64): void {
    this.podium.show(this.com, DI.ModelMgr.ModelPvp.tlRankInfo, justLiked);
  }
}
