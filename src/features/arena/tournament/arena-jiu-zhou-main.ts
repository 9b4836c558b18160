/*
 * Shows the podium, the player's own figures and the time until the start, all taken from one home
 * page answer. Opening the screen, a like, a new day, the end of the countdown and the change of
 * server type all lead to `refresh`, which requests that answer. The answer is kept, so that the
 * podium can be redrawn without a request when player data changes. The screen stays hidden until
 * the first answer has come.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { NormalInfoType } from '#app/enum/help-text';
import type { CmdJiuZhouHomePageRspMsg } from '#app/generated/messages';
import { TimeUtil } from '#app/utils/time-util';
import { rankText } from '#app/widgets/players/show-rank';
import { showTimeLeft } from '#app/widgets/show-time-left';
import { FW } from '#framework/fw';
import { Podium } from '../podium';

/** Entrance of the tournament, with the top three of its last season. Its parameter is the selected tab of 标签. */
export class ArenaJiuZhouMain extends GameLayerProxy<number> {
  override getUIClass = () => LayerArenaJiuZhouMain;
  override getUrl = () => 'ui://擂台/组件_擂台_九州逐鹿';
}

const figurePage = 2;

class LayerArenaJiuZhouMain extends GameLayer<ArenaJiuZhouMain> {
  override readonly tables = ['jiuZhouConfigRef', 'ornamentRef'] as const;
  override readonly closesForOthers = true;

  private readonly podium = new Podium('点赞');
  /**
   * The last answer received. While it is undefined, a failed request closes the screen; later,
   * the old content simply stays.
   */
  private infos: CmdJiuZhouHomePageRspMsg | undefined;

  override init(page: number): void {
    const { com } = this;
    const { CtrlMgr, ModelMgr } = DI;
    com.setSelectedIndex('标签', page);
    com.visible = false;
    com.tm('btn_go').setClick(() => CtrlMgr.CtrlArena!.openJiuZhouMain2());
    com.tm('btn_style').setClick(() => CtrlMgr.CtrlPlayer.showLayerExteriorMain(figurePage));
    com.tm('btn_help').setClick(() => CtrlMgr.CtrlNormal.showInfoDialog(NormalInfoType.jiuzhoubenfushuoming));
    com.tm('btn_swich').setClick(() => {
      ModelMgr.ModelArenaJiuZhou.swichServerType();
      // The model's mode has to change first, because `refresh` reads `isCrossServer` after its
      // answer.
      void this.refresh();
    });
    com.tm('btn_left').setClick(() => {
      CtrlMgr.CtrlArena!.openGoodPlayer();
      this.unload();
    });
  }

  override enter(): void {
    const { DIEvent, CacheMgr } = DI;
    this.listen(DIEvent, DIEventType.ARENA_LIKE_END, () => void this.refresh());
    // The winners' player data can arrive later than the answer, so the podium is drawn again from
    // what is kept.
    this.listen(CacheMgr.updated, 'CmdPlayerVO', this.showWinners);
    // Likes become available again at midnight.
    this.whenDayBegins(this.refresh);
    void this.refresh();
  }

  override release(): void {
    this.podium.clear();
  }

  private async refresh(): Promise<void> {
    const { ModelArenaJiuZhou } = DI.ModelMgr;
    const { com } = this;
    const infos = await ModelArenaJiuZhou.CmdJiuZhouHomePageReqMsg();
    // The screen may have been closed during the request.
    if (!this.isValid) return;
    if (!infos) {
      // A screen without data would stay open above the others, invisibly.
      if (!this.infos) this.unload();
      return;
    }
    const { isCrossServer, hadOpenLastCSComplete, hadOpenLastComplete } = ModelArenaJiuZhou;
    const last = infos.cmdJiuZhouLastInfo;
    // Each mode has its own flag. `LayerArenaJiuZhouLastComplete` sets it on opening, so that the
    // next refresh doesn't open the result again.
    if (last && !(isCrossServer ? hadOpenLastCSComplete : hadOpenLastComplete)) {
      DI.CtrlMgr.CtrlArena!.openArenaJiuZhouLastComplete(last);
    }
    this.infos = infos;
    com.visible = true;
    com.setSelectedPage('isCS', isCrossServer);
    this.showStart(Number(infos.startTime));
    this.showWinners();
    com.tm('lb_myLike').text = String(infos.like);
    com.tm('lb_my_rank').text = rankText(infos.lastRanking);
    com.tm('lb_history_rank').text = rankText(infos.maxRanking);
  }

  private showStart(startTime: number): void {
    const { com } = this;
    // A start time of 0 means that the tournament is running: no countdown is shown then.
    com.setSelectedPage('显示剩余时间', startTime > 0);
    com.tm('lb_date').text = startTime ? TimeUtil.time2String5(startTime) : FW.G_W('活动正在进行');
    // `startTime` is in milliseconds, the countdown takes seconds.
    showTimeLeft(this, com.tm('lb_endTime'), startTime / 1000, {
      write: TimeUtil.timeSec2HMSStr22,
      onEnd: () => void this.refresh(),
    });
  }

  private showWinners(): void {
    // Player data may be updated before the first answer.
    if (!this.infos) return;
    // Sorts a copy and leaves the kept answer as it is.
    const winners = this.infos.tlCmdJiuZhouWinnerPlayer.toSorted((a, b) => a.rank - b.rank);
    this.podium.show(this.com, winners);
  }
}
