/*
 * Shows the pools with their prices, free draws and badges, and passes taps on to the draw.
 * Changes to the player, the items or the free draw times all lead to one delayed refresh, which
 * rebuilds the points bar and every gate from current data. Free draws are requested on entering
 * and whenever a day begins. Until such a request has succeeded, a tap on a draw button only
 * repeats it.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { NormalInfoType } from '#app/enum/help-text';
import {
  friendshipPoolId,
  SUMMON_TYPE_NORMAL,
  SUMMON_TYPE_SUPER,
  scorePoolId,
  vipForScorePool,
} from '#app/enum/summon';
import { SettingType } from '#app/game/player/model-setting';
import type { CmdSummonPoolInfo } from '#app/generated/messages';
import { TimeUtil } from '#app/utils/time-util';
import { showTimeLeft } from '#app/widgets/show-time-left';
import { DelayUtil } from '#framework/delay-util';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';
import { ProgressBar } from '#platform/ui/progress-bar';
import { Toggle } from '#platform/ui/toggle';
import { ScoreSummon } from './score-summon';
import { freeDrawsLeft, startDraw } from './start-draw';

/** Pools from left to right, each with the page of its gate. */
const pools = [
  { id: SUMMON_TYPE_NORMAL, page: '0' },
  { id: friendshipPoolId, page: '1' },
  { id: SUMMON_TYPE_SUPER, page: '2' },
];
const gates = { grand: 'ui://招募/组件_招募_神将池', common: 'ui://招募/组件_招募_卡池' };

/** Main screen of the hero recruitment, with all pools. */
export class Summon extends GameLayerProxy {
  override getUIClass = () => LayerSummon;
  override getUrl = () => 'ui://招募/组件_招募';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerSummon extends GameLayer<Summon> {
  override openEffectName = 'LayerSummon';
  override readonly tables = [
    'constantConfigRef',
    'poolInfoRef',
    'collectRef',
    'monsterJobRef',
    'monsterStarRef',
    'monsterStarRankLimitRef',
  ] as const;

  /** False until the number of free draws has loaded. */
  private _canClick = false;
  /** Time of the next free draw of each pool, in seconds. */
  private readonly nextFree = new Map<number, number>();

  override init(): void {
    const { com } = this;
    const { CtrlNormal } = DI.CtrlMgr;
    DI.ModelMgr.ModelBag.setResIcon(com.tm('img_s'), this.scorePrice.refId, false);
    com.tm('btn_formation').setClick(() => CtrlNormal.normalHeroStrongerMain.load());
    com.tm('btn_help').setClick(() => CtrlNormal.showInfoDialog(NormalInfoType.SUMMON));
    com.tm('btn_score').setClick(() => this.proxy.addPanel(ScoreSummon));
    this.initSkipping(com.tm('tg', Toggle));
    // The super pool has a gate component of its own, so the list asks for the component by index.
    const gateOf = (index: number) => (pools[index].id === SUMMON_TYPE_SUPER ? gates.grand : gates.common);
    com.tm('list', List).init(this, this.showPool, undefined, gateOf);
    this.updateView();
  }

  override enter(): void {
    // Goes through the same delayed call, under the same key, as the refresh after new free draw
    // times.
    const refresh = () => DelayUtil.addDelayCallFunc(this.updateView, 'updateView', this);
    this.listen(DI.CacheMgr.changed, 'CmdPlayerVO', refresh);
    this.listen(DI.CacheMgr.changed, 'CmdItemVO', refresh);
    this.listen(DI.DIEvent, DIEventType.SUMMON_REFRESH_TIME_N, this.takeFreeTime);
    this.listen(DI.DIEvent, DIEventType.SUMMON_REFRESH_TIME_S, this.takeFreeTime);
    const ask = () => this.askForFreeDraws();
    // A screen left open past the change of day would otherwise keep showing yesterday's free
    // draws.
    this.whenDayBegins(ask);
    void ask();
  }

  override unload(): void {
    super.unload();
    // Runs on every closing of the screen, whichever way it was closed.
    DI.CtrlMgr.CtrlActivity?.checkOpenSuperGift();
  }

  /** Sets up the toggle that skips the cards. */
  private initSkipping(toggle: Toggle): void {
    const { ModelSetting, ModelSummon } = DI.ModelMgr;
    toggle.selected = ModelSummon.loadSkipping();
    toggle.setOn('changed', () => {
      // The model's flag takes effect from the next card on, while the saved setting keeps the
      // choice for the next opening.
      ModelSummon.PASS_MOVIE = toggle.selected;
      ModelSetting.saveSettingLocal(SettingType.skipCard, toggle.selected ? 1 : 0);
    });
  }

  private async askForFreeDraws(): Promise<void> {
    // The result decides whether taps may draw. A failed request after a change of day therefore
    // blocks drawing until one succeeds.
    this._canClick = await DI.ModelMgr.ModelSummon.CmdSummonFreeTimeReqMsg();
  }

  private takeFreeTime(_slot: number, { poolRefId, nexFreeSummonTimeSeconds }: CmdSummonPoolInfo): void {
    // The message gives the remaining seconds. Adding the current time makes it a fixed moment, so
    // later refreshes don't restart the countdown: 3600 s received at second 5000 is stored as
    // 8600.
    this.nextFree.set(poolRefId, TimeUtil.now() / 1000 + nexFreeSummonTimeSeconds);
    DelayUtil.addDelayCallFunc(this.updateView, 'updateView', this);
  }

  private updateView(): void {
    const { com } = this;
    // Missing player data counts as 0 points and VIP level 0, which leaves the bar empty and the
    // badge off.
    const { summonPoints = 0, vipLevel = 0 } = DI.CacheMgr.getCmdPlayer() ?? {};
    const { number } = this.scorePrice;
    const bar = com.tm('pro', ProgressBar);
    bar.max = number;
    bar.value = summonPoints;
    bar.text = `${summonPoints}/${number}`;
    // Enough points alone don't light the badge; the VIP level is needed too.
    com.tm('btn_score').setSelectedPage('红点', vipLevel >= vipForScorePool && summonPoints >= number);
    com.tm('list', List).update(pools);
  }

  private get scorePrice() {
    return DI.ModelMgr.ModelSummon.priceOfDraws(scorePoolId, 1);
  }

  private showPool(_index: number, gate: Component, { id, page }: (typeof pools)[number]): void {
    const { ModelBag, ModelSummon } = DI.ModelMgr;
    // The goods of a single draw also provide the icon and the owned amount for the gate and both
    // buttons.
    const { refId } = ModelSummon.priceOfDraws(id, 1);
    gate.setSelectedPage('类型', page);
    ModelBag.setResIcon(gate.tm('img_res'), refId, false);
    gate.tm('lb_num').text = `${ModelBag.getBagItemNum(refId)}`;
    // The constant types keep the counts as 1 and 10, the only values that draw accepts.
    for (const [name, count] of [['btn_one', 1] as const, ['btn_ten', 10] as const]) {
      const key = gate.tm(name);
      ModelBag.setResIcon(key.tm('icon'), refId, false);
      key.tm('lb_cost').text = `${ModelSummon.priceOfDraws(id, count).number}`;
      key.setClick(() => this.draw(id, count));
    }
    // Lights up at the full price of ten draws, so nine vouchers aren't enough when ten are
    // needed.
    const canDrawTen = ModelBag.checkGoodsEnough([ModelSummon.priceOfDraws(id, 10)]);
    gate.tm('btn_ten').setSelectedPage('红点', canDrawTen);
    this.showFreeDraws(gate, id);
  }

  private showFreeDraws(gate: Component, id: number): void {
    const left = freeDrawsLeft(id);
    const once = gate.tm('btn_one');
    // A pool without a row counts as having no free draws and gets no countdown.
    const total = DI.Ref.RefMgrpoolInfoRef.getRef('refId', id)?.freeCount ?? 0;
    once.tm('lb_free', Label).setVar('has', left).setVar('total', total).flushVars();
    once.setSelectedPage('免费', left > 0 ? '1' : '0');
    once.setSelectedPage('红点', left > 0);
    const nextFree = this.nextFree.get(id);
    // The countdown needs a pool with free draws, none of them left, and a known time. With 0 of 2
    // left it runs once the time has arrived; with 1 of 2 left, or 0 of 0, it stays hidden.
    const isWaiting = !left && total > 0 && !!nextFree;
    gate.setSelectedPage('倒计时', isWaiting ? '1' : '0');
    if (isWaiting) showTimeLeft(this, gate.tm('lb_time'), nextFree, { write: freeDrawText });
  }

  /**
   * Lets a draw start only when the free draws are known and, for the super pool, when its
   * function is open.
   */
  private draw(id: number, count: 1 | 10): void {
    // Load the free draws again, in case the last request failed.
    if (!this._canClick) {
      // This tap draws nothing itself. The player has to tap again after the answer.
      void this.askForFreeDraws();
    } else if (id !== SUMMON_TYPE_SUPER || DI.ModelMgr.ModelTask.checkOpen(eCARD_FUNCTION_TYPE.GJ_ZHAOMU)) {
      startDraw(id, count);
    }
  }
}

/**
 * Writes the countdown's remaining seconds into the translated text.
 */
const freeDrawText = (seconds: number) =>
  StringUtil.format(FW.G_W('{0}免费'), TimeUtil.timeSec2HMSStr2(seconds));
