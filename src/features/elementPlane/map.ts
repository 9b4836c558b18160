/*
 * Shows the gates of the ruins and leads the player to the sites behind them. `init` sorts the
 * site rows and ties each to the controls with its number; `enter` then starts the clock of the
 * labels and asks the server for the attempts. The answer comes back as an event of the model, not
 * as a return value, so purchases and sweeps made elsewhere update the same labels.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { UIExtendUtil } from '#app/base/ui-extend-util';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { textColor } from '#app/enum/colours';
import { NormalInfoType } from '#app/enum/help-text';
import type { RefRow } from '#app/ref/ref-rows';
import { TimeUtil } from '#app/utils/time-util';
import { ResourceMgr } from '#engine/resource-mgr';
import { FW } from '#framework/fw';
import { isOpenOn } from './open-days';
import { attemptTables, showRuinsAttempts } from './ruins-attempts';

/** Map of the ruins with its five gates. Each gate opens on certain weekdays. */
export class ElementPlaneMap extends GameLayerProxy {
  override getUIClass = () => LayerElementPlaneMap;
  override getUrl = () => 'ui://神魔遗址/组件_神魔遗址_地图';
}

type Site = RefRow<'elementPlaneRef'>;

class LayerElementPlaneMap extends GameLayer<ElementPlaneMap> {
  override readonly closesForOthers = true;
  override readonly tables = ['elementPlaneRef', 'monsterRef', ...attemptTables] as const;

  /**
   * Sorted by `refId`. The site at index 0 belongs to `btn_1`, `lb_name_1` and `lb_time_1`, so the
   * order decides which gate leads where.
   */
  private sites: readonly Site[] = [];

  override init(): void {
    const { com } = this;
    com.tm('btn_help').setClick(() => DI.CtrlMgr.CtrlNormal.showInfoDialog(NormalInfoType.shenmoyizhi));
    com.tm('btn_add_count').setClick(() => DI.ModelMgr.ModelElementPlane.buyCount());
    com.tm('btn_rank').setClick(() => {
      DI.CtrlMgr.CtrlElementPlane!.showElementPlaneRankMain();
    });
    // `toSorted` copies, which leaves the array of the table in its own order.
    this.sites = DI.Ref.RefMgrelementPlaneRef.getRefAll().toSorted((one, other) => one.refId - other.refId);
    for (const [at, site] of this.sites.entries()) {
      const guardian = DI.Ref.RefMgrmonsterRef.getRef('refId', site.monsterRefId);
      com.tm(`btn_${at + 1}`).setClick(() => this.enterSite(site));
      com.tm(`lb_name_${at + 1}`).text = FW.G_W(site.name);
      com.tm(`com_icon_${at + 1}.icon`).icon = ResourceMgr.handlePath(guardian?.icon ?? '');
    }
    showRuinsAttempts(com);
    this.showTimes();
  }

  override enter(): void {
    // Registered before the request below, so that its answer cannot be missed.
    this.listen(DI.DIEvent, DIEventType.ELEMENT_PLANE_COUNT_INFO, () => showRuinsAttempts(this.com));
    this.toolSet.addTimer(1000, this.showTimes, this);
    void DI.ModelMgr.ModelElementPlane.CmdElementPlaneChallengeInfoReqMsg();
  }

  /** Shows the time left at open gates, and the weekdays of the others. */
  private showTimes(): void {
    const now = TimeUtil.now();
    // Open gates share one countdown because each closes at midnight. The difference is in
    // milliseconds and the formatter takes seconds: at noon it gets 43200.
    const left = TimeUtil.timeSec2HMSStr2((TimeUtil.getNextDay12(now) - now) / 1000);
    for (const [at, site] of this.sites.entries()) {
      const label = this.com.tm(`lb_time_${at + 1}`);
      const isOpen = isOpenOn(site, now);
      this.com.setSelectedPage(`门${at + 1}`, isOpen);
      if (isOpen) UIExtendUtil.setText(label, left, textColor.Green);
      else UIExtendUtil.setText(label, FW.G_W(site.dec), textColor.Red);
    }
  }

  /** Opens a site, or returns to the battle that still runs there. */
  private enterSite(site: Site): void {
    // Checked before the weekday, so a player can return to a running battle even if the gate has
    // closed since. The value is `undefined` if no battle was started at this site.
    const running = DI.ModelMgr.ModelElementPlane.NowFightStageId.get(site.refId);
    if (DI.CtrlMgr.CtrlBattle.battleMgr.checkIsCombat(running, true)) return;
    if (isOpenOn(site, TimeUtil.now())) {
      DI.CtrlMgr.CtrlElementPlane!.showElementPlannChallenge(site.refId);
    } else {
      DI.showTipFW(site.dec);
    }
  }
}
