/*
 * Runs the main screen of the silk road: a scrolling road with caravans, the player's own ones,
 * counters and the gold camel. Requests go out through the model, and the answers return as
 * events: the road's data redraws the whole screen, the player's data only the counters. Between
 * answers, a timer moves the caravans, counts down and reloads the road about every 15 seconds.
 * `Caravans` and `OwnCaravans` do the drawing, while the layer keeps the time, the pause between
 * two switches and the wish to go on to the gold camel.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { FormationType } from '#app/enum/formation';
import { NormalInfoType } from '#app/enum/help-text';
import { silkRankType } from '#app/enum/silk-rank';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { showBadge } from '#app/game/red-dot/show-badge';
import { CmdSilkCamelStatus } from '#app/generated/enums';
import type { CmdSilkCamel, CmdSilkInfoCSRspMsg, CmdSilkPlayer, CmdSilkScene } from '#app/generated/messages';
import { TimeUtil } from '#app/utils/time-util';
import { editTeam } from '#app/widgets/heroes/edit-team';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { Caravans } from './caravans/caravans';
import { OwnCaravans } from './caravans/own-caravans';
import { interceptTables, robberyAttempts } from './intercepts';
import { moon, silkSetting, sun } from './settings';

/** Main screen of the silk road. Opened with whether to go on to the gold camel. */
export class SilkRoadMain extends GameLayerProxy<boolean> {
  override getUIClass = () => LayerSilkRoadMain;
  override getUrl = () => 'ui://丝绸之路/组件_丝绸之路主界面';
  override getSortOrder = () => LayerOrder.OneLevel;
}

/**
 * In milliseconds. It must divide 1000 evenly, because `tick` takes a remainder by
 * `ticksPerSecond`: 200 gives 5 ticks a second, and 75 ticks make 15 seconds.
 */
const tickTime = 200;
const ticksPerSecond = 1000 / tickTime;
/** Ticks between two reloads. */
const reloadTicks = 75;
const startPosition = 723;
/** Time in the server's answer while the gold camel has none. */
const unknown = -1;

/**
 * Times from the server are in seconds, those of `TimeUtil` in milliseconds. The result isn't
 * rounded: 12,500 ms gives 12.5.
 */
const seconds = (): number => TimeUtil.now() / 1000;

class LayerSilkRoadMain extends GameLayer<SilkRoadMain> {
  override readonly tables = interceptTables;
  override readonly closesForOthers = true;

  private caravans!: Caravans;
  private own!: OwnCaravans;
  private runTime = 0;
  /** Seconds until the player can switch trade roads again. */
  private sceneChangeTime = 0;
  /**
   * Wish to go on to the gold camel. It is kept until a refresh finds the camel open.
   */
  private isBoss = false;

  override init(isBoss: boolean): void {
    const { com } = this;
    // Hidden until `refresh` has data to show, so the player doesn't see an empty road first.
    com.visible = false;
    this.isBoss = isBoss;
    const view = com.tm('list', Component);
    const scene = view.tm('com_scene', Component);
    this.caravans = new Caravans(view, scene);
    this.own = new OwnCaravans(com);
    view.setOn('scroll', this.caravans.hideUnseen, this.caravans);
    scene.tm('comEff').tmt('t0').play({ times: -1 });
    com.tm('list_scene', List).init(this, this.showRoad, this.chooseRoad);
    // Stays hidden until `showCounters` has the numbers that decide about it.
    com.tm('btn_autoGet').visible = false;
    this.setUpButtons();
    this.wirePanels();
  }

  private setUpButtons(): void {
    const { com } = this;
    const { CtrlNormal, CtrlsilkRoad } = DI.CtrlMgr;
    const road = CtrlsilkRoad!;
    com.tm('btn_go').setClick(() => road.sRselectCamel.load());
    com.tm('btn_tower').setClick(() => road.slikRoadTower.load());
    com.tm('btn_list').setClick(() => road.silkRoadAtkList.load());
    com.tm('btn_record').setClick(() => road.SilkRecord.load());
    com.tm('btn_rank').setClick(() => road.openRank({ type: silkRankType.silk, index: 0 }));
    com.tm('btn_help').setClick(() => CtrlNormal.showInfoDialog(NormalInfoType.ROAD));
    com.tm('btn_formation').setClick(() => editTeam(FormationType.silkDef));
    com.tm('btn_gold').setClick(this.openGoldCamel, this);
    com.tm('btn_autoGet').setClick(this.pickUpAll, this);
    com.tm('btn_myCamel').setClick(() => this.own.findNext());
    com.tm('btn_close').setClick(this.goBack, this);
  }

  private wirePanels(): void {
    const { com } = this;
    // The four buttons differ only in the side and the index: 0 opens a side panel, 1 folds it.
    const turn = (key: string, page: string, index: number) =>
      com.tm2(key).setClick(() => com.setSelectedIndex(page, index));
    turn('btn_showLeft', '左显示', 0);
    turn('btn_hideL', '左显示', 1);
    turn('btn_showRight', '右显示', 0);
    turn('btn_hideR', '右显示', 1);
    com.tm('btn_showName').setClick(() => this.showNames(true));
    com.tm('btn_hideName').setClick(() => this.showNames(false));
  }

  /**
   * Listeners come first and `load` last, so that the answers find the screen ready.
   */
  override enter(): void {
    const { com } = this;
    const { DIEvent, Net } = DI;
    this.listen(DIEvent, DIEventType.SILK_ROAD_ALL_INFO_RETURN, this.refresh);
    this.listen(DIEvent, DIEventType.SILK_INFO_RETURN, this.showCounters);
    this.listen(DIEvent, DIEventType.SILK_CAMEL_UPDATE, caravans => this.caravans.update(caravans));
    this.listen(DIEvent, DIEventType.SILK_CAMEL_ADD, this.addOwn);
    this.listen(DIEvent, DIEventType.SILK_TOWER_INFO, () => this.own.show());
    // Attempts are counted by the day, so all data is asked for again when a new one begins.
    this.whenDayBegins(this.load);
    this.listen(Net, 'reconnectOK', this.goBack);
    showBadge(this, com.tm('btn_tower'), RedDotType.RDRedSilkWorship);
    showBadge(this, com.tm('btn_go'), RedDotType.RDRedSilkWalk);
    showBadge(this, com.tm('btn_record'), RedDotType.RDRedSilkRecord);
    this.toolSet.addTimer(tickTime, this.tick, this);
    com.tm('list', Component).scrollPane!.posX = startPosition;
    this.showNames(false);
    this.load();
  }

  override release(): void {
    const { ModelSilk } = DI.ModelMgr;
    this.caravans.clear();
    // The model outlives the screen, so its data is dropped here and isn't left over for the next
    // visit.
    ModelSilk.clearInfo();
    ModelSilk.callClose();
  }

  /**
   * The requests don't wait for one another, so the screen must not rely on the order of their
   * answers. No road is named here, unlike in `tick` and `chooseRoad`.
   */
  private load(): void {
    const { ModelSilk } = DI.ModelMgr;
    void ModelSilk.cmdSilkInfoReqMsg();
    void ModelSilk.cmdSilkInfoCSReqMsg();
    // The altars' bonuses are part of all shown yields.
    for (const altar of [sun, moon]) void ModelSilk.cmdSilkWorshipInfoReqMsg(altar);
  }

  private goBack(): void {
    void DI.CtrlMgr.getCtrlWar(({ warMain }) => warMain.load());
    DI.CtrlMgr.CtrlsilkRoad!.closeMainPanel();
  }

  /**
   * Null before the first answer and again after `clearInfo`, so the methods below allow for it.
   */
  private get shown(): CmdSilkInfoCSRspMsg | null {
    return DI.ModelMgr.ModelSilk.silkInfo;
  }

  // ---- Updates

  private tick(): void {
    this.runTime++;
    // Skips the other work of this tick: the answer leads to `refresh`, which moves the caravans
    // and draws the times itself. Without a known road, the first one is loaded.
    if (this.runTime % reloadTicks === 0) {
      void DI.ModelMgr.ModelSilk.cmdSilkInfoCSReqMsg(this.shown?.scene ?? 1);
      return;
    }
    this.caravans.turn();
    // Leaves on four of five ticks, so the lines below run about once a second.
    if (this.runTime % ticksPerSecond) return;
    this.sceneChangeTime = Math.max(this.sceneChangeTime - 1, 0);
    this.own.showTime();
    this.showGold();
  }

  private refresh(): void {
    const { shown } = this;
    if (!shown) return;
    this.com.visible = true;
    // Restarts the count, so that switching roads also puts off the next reload. From 1 it takes
    // 74 ticks, or 14.8 seconds, to reach 75.
    this.runTime = 1;
    // If the answer names no roads, a single one with 0 camels is shown, so the list isn't empty.
    this.com.tm('list_scene', List).update(shown.sc.length ? shown.sc : [{ number: 0 }]);
    this.caravans.show(shown.camel);
    this.caravans.turn();
    this.own.show();
    this.showGold();
    // The wish is cleared before the screen opens, otherwise later refreshes would open it again.
    // While the camel is closed, the wish stays for a later refresh.
    if (this.isBoss && this.isGoldOpen()) {
      this.isBoss = false;
      this.openGoldCamel();
    }
    this.own.follow();
  }

  private showNames(isShown: boolean): void {
    this.com.setSelectedIndex('名字', isShown ? 0 : 1);
    this.caravans.showNames(isShown);
  }

  // ---- Trade roads

  private showRoad(index: number, post: Component, { number }: CmdSilkScene): void {
    // The list counts from 0 and the server from 1: index 0 is shown as road 1 and compared with
    // scene 1.
    post.tm('lb_name').text = `${FW.G_W('商道')}${index + 1} (${number}${FW.G_W('只骆驼')})`;
    post.setSelectedPage('选中', index + 1 === this.shown?.scene);
  }

  private chooseRoad(index: number): void {
    if (this.sceneChangeTime > 0) {
      DI.showTipFW('操作过快');
      return;
    }
    // Blocks another switch until `tick` next counts down and brings this back to 0.
    this.sceneChangeTime = 1;
    DI.showTip(`${FW.G_W('切换商道')}${index + 1}`);
    void DI.ModelMgr.ModelSilk.cmdSilkInfoCSReqMsg(index + 1);
  }

  /**
   * Puts the new caravan on the road at once, without waiting for a reload.
   */
  private addOwn(caravan: CmdSilkCamel): void {
    this.caravans.add(caravan);
    this.own.show();
  }

  // ---- Counters and pickups

  private showCounters({ walkTimes, walkTimesLimit, beAttackTimes, totalPickupTimes }: CmdSilkPlayer): void {
    const { com } = this;
    // Reads the model and not the event's data, so the model must be up to date before the event
    // is sent. With 5 attempts in total and 2 used, the text is `3/5`.
    const { left, total } = robberyAttempts();
    com.tm('lb_atkNum').text = `${left}/${total}`;
    com.tm('lb_roadNum').text = `${walkTimes}/${walkTimesLimit}`;
    com.tm('lb_hurtNum').text = String(beAttackTimes);
    const vipLevel = DI.CacheMgr.getCmdPlayer()?.vipLevel ?? 0;
    // One condition is enough: a high enough VIP level, or enough pickups so far.
    com.tm('btn_autoGet').visible =
      vipLevel >= silkSetting('pickUpAllNeedVip') || totalPickupTimes >= silkSetting('pickUpAllTimes');
  }

  private pickUpAll(): void {
    // Keeps caravans that were robbed, not yet picked up and are still under way. At exactly
    // `endTime` a caravan no longer counts.
    const lying = (this.shown?.camel ?? []).filter(
      ({ status, pickup, endTime }) =>
        status === CmdSilkCamelStatus.beAttackSuccess && !pickup && seconds() < endTime,
    );
    if (!lying.length) DI.showTipFW('没有可拾取商队');
    void DI.ModelMgr.ModelSilk.cmdSilkPickupCSReqMsg(lying);
  }

  // ---- Gold camel

  private isGoldOpen(): boolean {
    // Without data both times are -1. The current time is never below -1, so the camel then counts
    // as closed.
    const { bossOpenTime = unknown, bossCloseTime = unknown } = this.shown ?? {};
    return bossOpenTime < seconds() && seconds() < bossCloseTime;
  }

  private showGold(): void {
    const { shown } = this;
    if (!shown) return;
    const isOpen = this.isGoldOpen();
    const { bossOpenTime: start, bossCloseTime: end, bossLine: line } = shown;
    // Rounded up, so the last 0.4 seconds still show as 1. Once the start has passed, or if it is
    // -1, the result stays at 0.
    const left = Math.max(Math.ceil(start - seconds()), 0);
    this.com.tm('btn_gold.lb_tips').text = isOpen
      ? FW.G_W('已开启')
      : `[color=#00ff00]${TimeUtil.timeSec2HMSStr2(left)}[/color]${FW.G_W('后开启')}`;
    this.caravans.showGold(isOpen ? { start, end, line } : undefined, () => this.openGoldCamel());
  }

  /**
   * With an opening at 1000 and a close at 2000, second 1500 opens the screen, while 900 and 2500
   * give the hint that the camel isn't open. A start of -1 is checked first, since it means that
   * the time itself is missing.
   */
  private openGoldCamel(): void {
    if ((this.shown?.bossOpenTime ?? unknown) === unknown) DI.showTipFW('黄金骆驼信息缺失');
    else if (this.isGoldOpen()) DI.CtrlMgr.CtrlsilkRoad!.sCgoldCamel.load();
    else DI.showTipFW('黄金骆驼未开启');
  }
}
