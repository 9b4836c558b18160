/*
 * Draws the current floor from the server's last answer, ModelXuZhoubattle.rsp, and keeps it up to
 * date while open. init builds the helpers and hides what depends on the floor; enter subscribes
 * to events and then requests the data. refreshCb is the central redraw for title, keys, enemies,
 * finds, timer, heroes and task count, while refreshPropCb only updates the item counters. release
 * clears the figures and the finds.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { showBadge } from '#app/game/red-dot/show-badge';
import { Figures } from '#app/unit-ani/figures';
import { TimeUtil } from '#app/utils/time-util';
import { showTimeLeft } from '#app/widgets/show-time-left';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { Toggle } from '#platform/ui/toggle';
import { XZ_enent } from './event-kinds';
import { MapEvents } from './finds/map-events';
import { HeroChoice } from './hero-choice';
import { amountOf, openDropPanel, setMapButtons } from './map-keys';
import { showStagesTaken } from './stages-taken';
import { ValleyDrag } from './valley-drag';

/** Map of the current floor, with its enemies, its events and the player's heroes. */
export class XuZhouMain extends GameLayerProxy {
  override getUIClass = () => LayerXuZhouMain;
  override getUrl = () => 'ui://徐州之战/组件_徐州之战';
}

const { jinchuangyao, duyao, yunyoushangren } = XZ_enent;
/**
 * Scale of a figure whose stage row has none.
 */
const usualSize = 0.8;

class LayerXuZhouMain extends GameLayer<XuZhouMain> {
  override readonly closesForOthers = true;
  override readonly tables = ['xuzhouBattleEventRef', 'taskRef_26'] as const;

  private readonly figures = new Figures();
  private heroes!: HeroChoice;
  private finds!: MapEvents;

  override init(): void {
    const { com } = this;
    const { ModelXuZhoubattle } = DI.ModelMgr;
    new ValleyDrag(com);
    this.heroes = new HeroChoice({
      list: com.tm('list_hero', List),
      isOnMap: true,
      // Reads the stored state at each call, so no copy here can become outdated.
      skipsFights: () => ModelXuZhoubattle.getToggleState(),
    });
    this.finds = new MapEvents(com, this.toolSet, {
      targets: {
        [jinchuangyao]: com.tm('btn_medicine'),
        [duyao]: com.tm('btn_poison'),
        [yunyoushangren]: com.tm('btn_travel_shop'),
      },
      autoAnswer: com.tm('tg_one_question'),
      open: openDropPanel,
    });
    setMapButtons(com);
    const toggle = com.tm('tg_one_question', Toggle);
    toggle.setOn('changed', () => void this.setAutoAnswer(toggle.selected));
    // Hidden until the floor is loaded.
    for (const name of ['btn_next', 'btn_one_challenge', ...this.cards()]) com.tm(name).visible = false;
  }

  override enter(): void {
    const { DIEvent, CacheMgr } = DI;
    this.listen(DIEvent, DIEventType.XUZHOU_INFO, this.refreshCb);
    this.listen(DIEvent, DIEventType.XUZHOU_EVENT_CB, this.refreshCb);
    // Changes the heroes only, so the floor is not redrawn.
    this.listen(DIEvent, DIEventType.MAIN_TEAM_SAVE, () => this.heroes.refreshSelfMon());
    this.listen(DIEvent, DIEventType.TASK_SHOW_LIST, this.taskCb);
    this.listen(DI.Net, 'CmdXuzhouBattleJinChuangYaoRspMsg', () => this.heroes.refreshSelfMon());
    this.listen(CacheMgr.changed, 'CmdSundriesVO', this.refreshPropCb);
    showBadge(this, this.com.tm('btn_juDian'), RedDotType.RDXuZhouLevelTask);
    showBadge(this, this.com.tm('btn_bounty'), RedDotType.RDTaskBountyXuZhou);
    // Comes after the listeners, because updateView does not draw the floor itself: that is left
    // to refreshCb, which the events above call.
    void this.updateView();
  }

  override release(): void {
    this.figures.clear();
    this.finds.clear();
  }

  /**
   * Paths of the enemy cards, from com_hero_1 on. The index in this array is the enemy's position
   * on the floor, which showEnemies adds to nowStage.
   */
  private cards(): string[] {
    const { enemyNumber } = DI.ModelMgr.ModelXuZhoubattle;
    return Array.from({ length: enemyNumber }, (_, place) => `middle.com_hero_${place + 1}`);
  }

  // ---- Display

  private async updateView(): Promise<void> {
    const { ModelXuZhoubattle, ModelTaskShow } = DI.ModelMgr;
    // The tasks are requested only if the first request succeeded; a failure of either closes the
    // layer.
    const isKnown =
      (await ModelXuZhoubattle.CmdXuzhouBattleInfoReqMsg()) &&
      (await ModelTaskShow.CmdTaskListReqMsg([ModelXuZhoubattle.TYPE]));
    // The player may have closed the layer during the requests.
    if (!this.isValid) return;
    if (isKnown) {
      this.refreshPropCb();
    } else {
      DI.showTipFW('请求数据失败');
      this.unload();
    }
  }

  private refreshCb(): void {
    const { com } = this;
    const { ModelXuZhoubattle } = DI.ModelMgr;
    const { enemyNumber, firstStageId, rsp } = ModelXuZhoubattle;
    // An event can come before the floor is known; then the cards and keys stay hidden.
    if (!rsp) return;
    // Stage ids run on from floor to floor, enemyNumber to each. With 5 enemies and a first id of
    // 101, nowStage 106 gives 5 / 5 + 1, floor 2.
    const floor = Math.floor((rsp.nowStage - firstStageId) / enemyNumber) + 1;
    com.tm('lb_title').text = StringUtil.format(FW.G_W('徐州之战第{0}层'), floor);
    const isPassed = !ModelXuZhoubattle.getRemindEnemies().length;
    const next = com.tm('btn_next');
    // The next floor starts enemyNumber ids later. On the last floor that row does not exist, so
    // the key stays hidden although all enemies are beaten.
    next.visible = isPassed && !!DI.Ref.getStageRefByRefId(rsp.nowStage + enemyNumber);
    const vipLevel = DI.CacheMgr.getCmdPlayer()?.vipLevel ?? 0;
    // One of the two conditions is enough: a high enough stage or a high enough VIP level.
    const canAnswerAlone =
      rsp.maxStage >= ModelXuZhoubattle.requireMaxStage || vipLevel >= ModelXuZhoubattle.requireVIPLevel;
    const toggle = com.tm('tg_one_question', Toggle);
    // The server's value wins over what the player has just set.
    toggle.selected = rsp.isAutoAnswer === 1;
    toggle.visible = canAnswerAlone;
    // Needs enemies that are still standing and a maxPower that reaches the required one.
    com.tm('btn_one_challenge').visible =
      !next.visible && !isPassed && rsp.maxPower >= ModelXuZhoubattle.requireMaxPower;
    this.showEnemies();
    this.finds.refresh();
    this.setAutoRefresh(rsp.resetTime);
    this.heroes.refreshSelfMon();
    this.taskCb();
  }

  /** The last enemy appears when the others are beaten. */
  private showEnemies(): void {
    const { rsp, enemyNumber } = DI.ModelMgr.ModelXuZhoubattle;
    const left = DI.ModelMgr.ModelXuZhoubattle.getRemindEnemies();
    for (const [place, name] of this.cards().entries()) {
      const card = this.com.tm(name);
      const stageRefId = rsp!.nowStage + place;
      const stage = DI.Ref.getStageRefByRefId(stageRefId);
      if (!stage) {
        FW.Log.warn('stageRef_36 找不到', stageRefId);
        return;
      }
      const isLast = place === enemyNumber - 1;
      // With 5 enemies, the fifth card stays hidden while left has 2 or more entries and appears
      // when it is the only one. The entries themselves are compared, so left must hold those of
      // rsp.stages and not copies.
      card.visible = left.includes(rsp!.stages[place]) && (!isLast || left.length === 1);
      if (!card.visible) continue;
      card.tm('lb_name').text = FW.G_W(stage.stageName);
      // Set again at each redraw, because the same card stands for another stage id on the next
      // floor.
      card.setClick(() => DI.CtrlMgr.CtrlXuZhouBattle!.openChooseLevel(stageRefId));
      this.figures.show(card.tm('com_pos', Component), stage.modelId ?? 0, stage.scale?.scale ?? usualSize);
    }
  }

  private setAutoRefresh(resetTime: number): void {
    // resetTime is divided by 1000 to match the seconds of S_DayTime: 5000 becomes 5, plus
    // resetTimeDay days.
    const end = resetTime / 1000 + TimeUtil.S_DayTime * DI.ModelMgr.ModelXuZhoubattle.resetTimeDay;
    showTimeLeft(this, this.com.tm('lb_time'), end, { onEnd: endRun });
  }

  private taskCb(): void {
    showStagesTaken(this.com.tm('btn_juDian.lb_juDian'));
  }

  private refreshPropCb(): void {
    const { drugRefId, poisonRefId, shopRefId } = DI.ModelMgr.ModelXuZhoubattle;
    // The keys are component names, so each count is written on the button of its item.
    const counters = { btn_medicine: drugRefId, btn_poison: poisonRefId, btn_travel_shop: shopRefId };
    for (const [key, refId] of Object.entries(counters)) this.com.tm(key).text = String(amountOf(refId));
  }

  private async setAutoAnswer(isOn: boolean): Promise<void> {
    await DI.ModelMgr.ModelXuZhoubattle.CmdXuzhouBattleAutoAnswerReqMsg(isOn);
    // Resets the toggle if the server refused, and answers questions that are on the map already.
    if (this.isValid) this.refreshCb();
  }
}

/** Closes all screens of the feature when the run ends. */
function endRun(): void {
  DI.showTipFW('活动已结束');
  DI.CtrlMgr.CtrlXuZhouBattle!.closeScreens();
}
