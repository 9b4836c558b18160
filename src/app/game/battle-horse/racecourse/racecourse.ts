/*
 * Shows the state of the racecourse pool and lets the player draw from it and open its chests.
 * `fetch` loads winners and pool, `updateView` draws everything from these two fields, and
 * `refreshPoolInfo` joins both steps. Draws and claimed chests don't edit the state here; they
 * send a request and then reload. Changes of items or of the player redraw only the balances.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { racecoursePoolId } from '#app/enum/summon';
import type { CmdSummonPoolBoxVO, CmdSummonPoolInfo, CmdSummonRecordVO } from '#app/generated/messages';
import { goodsTables } from '#app/ref/goods-ranges';
import type { Goods } from '#app/ref/row-shapes';
import { TimeUtil } from '#app/utils/time-util';
import { factsOf } from '#app/widgets/goods/goods-facts';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { refreshAt } from '#app/widgets/refresh-at';
import { confirmDrawCost, type DrawCount, priceInPool, prizesInPool } from '#app/widgets/trade/pay-for-draws';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import { BigNum } from '#libutil/big-num';
import { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';
import { ProgressBar } from '#platform/ui/progress-bar';
import { BattleHorseCardPoolLog } from './racecourse-log';
import { BattleHorseOddsTip } from './racecourse-odds';

/** Screen of the racecourse, where players tame horses with lassos. Draws also fill chests. */
export class BattleHorseCardPool extends GameLayerProxy {
  override getUIClass = () => LayerBattleHorseCardPool;
  override getUrl = () => 'ui://战马系统/组件_战马_皇家马场';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

/** Number of draws that fill the last chest. */
const fullBar = 100;
const boxCount = 4;

class LayerBattleHorseCardPool extends GameLayer<BattleHorseCardPool> {
  override readonly tables = [
    'poolRef',
    'poolItemRef',
    'poolConfigRef',
    'poolInfoRef',
    ...goodsTables(),
  ] as const;

  private winners: readonly CmdSummonRecordVO[] = [];
  /**
   * Undefined until the first answer, and again if a later answer is missing. Readers therefore
   * fall back to zero counts and no chests.
   */
  private pool: CmdSummonPoolInfo | undefined;
  /** Chests, sorted by the number of draws that fill them. */
  private boxes: CmdSummonPoolBoxVO[] = [];
  private refreshing: Promise<void> | undefined;

  override async initAsync(): Promise<void> {
    await super.initAsync();
    await this.fetch();
  }

  override init(): void {
    const { com } = this;
    com.tm('按钮_驯养1次').setClick(() => this.askOnce(() => this.draw(1)));
    com.tm('按钮_驯养10次').setClick(() => this.askOnce(() => this.draw(10)));
    com.tm('按钮_查看详情').setClick(() => this.proxy.addPanel(BattleHorseOddsTip));
    com.tm('按钮_查看详情记录').setClick(() => this.proxy.addPanel(BattleHorseCardPoolLog));
    com
      .tm('按钮_套马杆详情')
      .setClick(() => DI.CtrlMgr.CtrlBag.showItemFrom(priceInPool(racecoursePoolId, 1).voucher.refId));
    // Each handler keeps its own index and looks up the chest at the time of the tap, so it can be
    // set before `updateView` has sorted `boxes`.
    for (let index = 0; index < boxCount; index++) {
      com.tm(`box${index}`).setClick(() => this.askOnce(() => this.openBox(index)));
    }
    com.tm('抽奖提示list', List).init(undefined, showWinner);
  }

  override enter(): void {
    // The prizes depend only on the pool id, so they are filled on entering and not with each
    // `updateView`.
    this.updateReward();
    this.updateView();
    this.listen(DI.CacheMgr.changed, 'CmdItemVO', this.showMoney);
    this.listen(DI.CacheMgr.changed, 'CmdPlayerVO', this.showMoney);
    this.whenDayBegins(this.refreshPoolInfo);
  }

  // ---- State of the racecourse

  private async fetch(): Promise<void> {
    const { ModelBattleHorse } = DI.ModelMgr;
    this.winners = (await ModelBattleHorse.requestCmdSummonBattleHorseFarmRecordReqMsg()) ?? [];
    this.pool = await ModelBattleHorse.requestCmdSummonInfoReqMsg();
  }

  /** Reloads the state. Concurrent calls share one request. */
  async refreshPoolInfo(): Promise<void> {
    // `finally` clears the field after a failure too. Otherwise later calls would wait for the
    // same failed request and never send a new one.
    this.refreshing ??= this.fetch().finally(() => {
      this.refreshing = undefined;
    });
    await this.refreshing;
    // The screen may have been closed during the request, and then its components must not be
    // touched.
    if (this.isValid) this.updateView();
  }

  private get isFree(): boolean {
    const { freeCount = 0 } = DI.Ref.RefMgrpoolInfoRef.getRef('refId', racecoursePoolId) ?? {};
    // `freeSummonTimes` counts free draws already taken. With a `freeCount` of 1, a draw is free
    // at 0 and no longer at 1. Without a row for the pool, the limit is 0 and no draw is free.
    return (this.pool?.freeSummonTimes ?? 0) < freeCount;
  }

  updateView(): void {
    const { com, winners, pool } = this;
    // The defaults let the screen be drawn without a pool: counts show 0 and no chest is updated.
    const { summonCount = 0, summonCountDaily = 0, boxReward = [] } = pool ?? {};
    com.setSelectedPage('有喜报', winners.length > 0);
    com.tm('抽奖提示list', List).update(winners);
    com.tm('进度条', ProgressBar).max = fullBar;
    com.tm('进度条', ProgressBar).value = summonCount;
    com.tm('组件_皇家马场累计次数.文本_次数').text = String(summonCount);
    com.setSelectedPage('免费', this.isFree);
    com.tm('按钮_驯养1次').setSelectedPage('红点', this.isFree);
    const most = DI.Ref.setting('poolConfigRef', 'battleHorseDayDrowMax');
    com.tm('文本_次数提示', Label).setVar('m', most).setVar('n', summonCountDaily).flushVars();
    // The position in this array is also the number in the component name `box0` to `box3` and the
    // index that `openBox` receives, so sorting and cutting must stay in one place. `toSorted`
    // leaves the array of the answer in its own order.
    this.boxes = boxReward.toSorted((one, other) => one.times - other.times).slice(0, boxCount);
    for (const [index, box] of this.boxes.entries()) this.showBox(com.tm(`box${index}`, Component), box);
    this.showMoney();
    this.refreshAtFreeDraw();
  }

  /** Reloads the state when the next free draw becomes available. */
  private refreshAtFreeDraw(): void {
    const { freeSummonTimes = 0, nexFreeSummonTimeSeconds: seconds = 0 } = this.pool ?? {};
    // Waiting makes sense only after a free draw was taken and while time remains. `seconds` is a
    // duration, so it is added to the current time in seconds: 60 means one minute from now. In
    // all other cases 0 is passed instead of a moment.
    const isWaiting = freeSummonTimes > 0 && seconds > 0;
    refreshAt(this, [isWaiting ? TimeUtil.now() / 1000 + seconds : 0], () => this.refreshPoolInfo());
  }

  private showMoney(): void {
    const { com } = this;
    const { ModelBag } = DI.ModelMgr;
    // The price of a single draw serves only to find out which two items are used. The texts show
    // how many of them the bag holds.
    const { voucher, price } = priceInPool(racecoursePoolId, 1);
    com.tm('文本_元宝数量').text = BigNum.shortNumNew(ModelBag.getBagItemNum(price.refId));
    com.tm('文本_套马杆数量').text = String(ModelBag.getBagItemNum(voucher.refId));
    ModelBag.setResIcon(com.tm('licon'), price.refId, false);
    for (const name of ['ricon', 'onicon', 'tnicon']) ModelBag.setResIcon(com.tm(name), voucher.refId, false);
  }

  private updateReward(): void {
    const list = this.com.tm('奖励list', List);
    list.init(undefined, (_index, row: Component, { refId }: Goods) => {
      const cell = row.tm('com_icon', ViewGoods);
      cell.updateByRefId(refId);
      cell.showTips = true;
    });
    list.update(prizesInPool(racecoursePoolId));
  }

  // ---- Taming

  private async draw(count: DrawCount): Promise<void> {
    // Only a single draw can be free; ten draws always go through the confirmation. The state is
    // reloaded only if the draw took place, so a refusal leaves the screen as it is.
    if (await this.callCardPool(count, count === 1 && this.isFree)) await this.refreshPoolInfo();
  }

  /** Draws, after a confirmation if it costs diamonds. Returns whether the draw took place. */
  async callCardPool(count: DrawCount, isFree: boolean): Promise<boolean> {
    const wish = { poolId: racecoursePoolId, count, verb: '驯养', reminder: 'battleHorseCardPool' };
    // A free draw skips the question. If the player declines, `requestPool` isn't called and the
    // result is false.
    return (isFree || (await confirmDrawCost(wish))) && this.requestPool(count);
  }

  private async requestPool(count: DrawCount): Promise<boolean> {
    const { ModelSummon } = DI.ModelMgr;
    const answer =
      count === 1
        ? await ModelSummon.requestCmdSummonOnceReqMsg(racecoursePoolId)
        : await ModelSummon.requestCmdSummonTenTimesReqMsg(racecoursePoolId);
    // A missing answer counts as a draw that didn't take place.
    return !!answer;
  }

  // ---- Chests

  private showBox(chest: Component, { times, count }: CmdSummonPoolBoxVO): void {
    // `count` is what can still be claimed. With 35 draws, a chest for 20 with count 0 was
    // emptied, while a chest for 50 with count 0 hasn't been reached and stays closed. A chest
    // with a count above 0 is also shown closed, but glows.
    const isEmptied = !count && times <= (this.pool?.summonCount ?? 0);
    chest.tm('文本_次数').text = String(times);
    chest.setSelectedPage('宝箱', isEmptied ? '已开' : '未开');
    setEffForBox(chest, count > 0);
  }

  private async openBox(index: number): Promise<void> {
    const box = this.boxes[index];
    // There may be fewer chests in the answer than components on the screen; taps on the remaining
    // ones do nothing.
    if (!box) return;
    // With nothing to claim, whether emptied or not yet reached, a tap shows the contents instead.
    if (!box.count) {
      DI.CtrlMgr.CtrlBattleHorse.openBattleHorseCardPoolReward(box.times);
      return;
    }
    // The chest is named by its number of draws, not by its position. The reload afterwards brings
    // the new count, which turns off the glow.
    await DI.ModelMgr.ModelBattleHorse.requestCmdSummonBattleHorseFarmTakeRewardReqMsg(box.times);
    await this.refreshPoolInfo();
  }
}

/** Turns the glow of an unclaimed chest on or off. */
function setEffForBox(chest: Component, isOn: boolean): void {
  for (const name of ['eff0', 'eff1']) {
    const effect = chest.tm(name);
    effect.visible = isOn;
    if (isOn) effect.tmt('t0').play({ times: -1 });
    else effect.tmt('t0').stop(true);
  }
}

function showWinner(_index: number, row: Component, { nickname, rewardRefId }: CmdSummonRecordVO): void {
  const name = FW.G_W(factsOf(rewardRefId).name);
  row.tm('文本_马场抽奖提示', Label).setVar('pn', nickname).setVar('sn', name).flushVars();
}
