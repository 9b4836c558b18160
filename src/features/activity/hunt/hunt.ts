/*
 * Runs the board of the treasure hunt, where a light moves around eight fields to the prize.
 * Selecting a kind shows what is known at once, and a load then refreshes both kinds from the
 * server. A draw checks the price, may ask about diamonds, sends the request, and updates the
 * board before the prizes open. The inherited playKey marks a running draw: meanwhile the tabs,
 * the records and further draws are refused, and answers to reloads are dropped.
 */
import { GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { NormalInfoType } from '#app/enum/help-text';
import { CmdActivityTypeEnum, TreasureType } from '#app/generated/enums';
import type { CmdTreasureInfoVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import { showTimeLeft } from '#app/widgets/show-time-left';
import { FW } from '#framework/fw';
import { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import { Toggle } from '#platform/ui/toggle';
import type { Drawn } from '../wheels/drawn';
import { LayerWheel } from '../wheels/layer-wheel';
import { RunningLight } from '../wheels/running-light';
import { type HuntKind, huntKinds, huntSetting } from './kinds';
import { showFields, showNews } from './show-board';

const event = CmdActivityTypeEnum.universeTreasure;
const { LuckyTreasure: maps, AdvancedTreasure: keys } = TreasureType;

/** Board of the treasure hunt. Its parameter is the kind of draws to show first. */
export class qianKunPocketMian extends GameLayerProxy<HuntKind | undefined> {
  override getUIClass = () => LayerQianKunPocketMian;
  override getUrl = () => 'ui://乾坤探宝/组件_乾坤探宝_主界面';
}

class LayerQianKunPocketMian extends LayerWheel<qianKunPocketMian> {
  private type: HuntKind = maps;
  /**
   * Last known state of each kind. Both are kept because the badge on the keys tab depends on the
   * state for keys even while maps are shown.
   */
  private readonly infos = new Map<HuntKind, CmdTreasureInfoVO>();
  private fields!: Component[];
  private settings: readonly RefRow<'universeTreasureConfigRef'>[] = [];
  private light!: RunningLight;

  override async initAsync(kind?: HuntKind): Promise<void> {
    await super.initAsync(kind);
    await model().loadTables();
  }

  override init(kind?: HuntKind): void {
    const { com } = this;
    const { CtrlBag, CtrlNormal, CtrlQianKunPocket } = DI.CtrlMgr;
    const ctrl = CtrlQianKunPocket!;
    // Anything but keys, undefined included, means maps.
    this.type = kind === keys ? keys : maps;
    this.settings = model().getQianKunActRefByName('universeTreasureConfigRef');
    this.fields = Array.from({ length: 8 }, (_field, at) => com.tm(`item${at + 1}`, Component));
    this.light = new RunningLight(this, this.fields);
    // isBusy returns true during a draw, and the tab then does nothing more.
    com.tm('btn_zhenqi').setClick(() => this.isBusy() || this.turnTo(maps));
    com.tm('btn_yuanbao').setClick(() => this.isBusy() || this.turnTo(keys));
    com.tm('btn_oneLuck').setClick(() => this.draw(1));
    // The number is read at the tap, so the toggle's current position counts.
    com.tm('btn_tenLuck').setClick(() => this.draw(this.manyDraws));
    com.tm('btn_buyEntrance').setClick(() => ctrl.qianKunPocketGift.load());
    com.tm('btn_shopEntrance').setClick(() => ctrl.qianKunPocketShop.load());
    com.tm('btn_reward').setClick(() => ctrl.qianKunPocketReward.load(this.type));
    com.tm('btn_more').setClick(() => this.isBusy() || this.openRecords());
    com.tm('btn_add').setClick(() => CtrlBag.showItemFrom(this.cost.refId));
    com.tm('btn_help').setClick(() => CtrlNormal.showInfoDialog(NormalInfoType.qiankuntanbaoshuoming));
    com.tm('btn_jumpAnim').setOn('changed', this.showPrices, this);
  }

  override enter(): void {
    // Showing prices needs the cost setting, so an empty table has to stop here, before select
    // runs.
    if (!this.settings.length) {
      // The event is over, or the server did not answer.
      this.unload();
      return;
    }
    this.listen(DI.DIEvent, DIEventType.QIANKUN_LOOTAGAIN, ({ lastCount }: Drawn) => this.draw(lastCount));
    this.listen(DI.CacheMgr.changed, 'CmdItemVO', this.showPrices);
    this.listen(DI.CacheMgr.changed, 'CmdActivitySimpleVO', this.showPrices);
    // The daily limit and the free draw count by day, so both kinds are requested again.
    this.whenDayBegins(this.load, 1500);
    showTimeLeft(this, this.com.tm('text_time'), DI.ModelMgr.ModelAct.getActEndTime(event), {
      onEnd: () => DI.CtrlMgr.CtrlQianKunPocket!.closeScreens(),
    });
    // Shows the board without server data first; the load below fills in counts and news.
    this.select(this.type);
    void this.load();
  }

  private openRecords(): void {
    // Both lists are empty until the first answer arrives. The records screen requests fresh ones
    // itself.
    const { treasureRewardGroupRefId: person = [], serverHistory: server = [] } = this.info ?? {};
    DI.CtrlMgr.CtrlQianKunPocket!.qianKunPocketRecord.load({ type: this.type, person, server });
  }

  // ---- View

  private get info(): CmdTreasureInfoVO | undefined {
    return this.infos.get(this.type);
  }

  private async load(): Promise<void> {
    // Requests run one after the other, the selected kind first. The order is fixed here, even if
    // the player switches tabs meanwhile.
    for (const kind of this.type === maps ? ([maps, keys] as const) : ([keys, maps] as const)) {
      const info = await model().requestInfo(kind);
      // The screen may have closed during the request.
      if (!this.isEnter) return;
      // During a draw the counts and news must not change before the light rests, and the draw's
      // own answer brings newer state.
      if (info && !this.playKey) this.infos.set(kind, info);
    }
    if (!this.playKey) this.show();
  }

  /** Reloads, as other players may have won prizes in the meantime. */
  private turnTo(kind: HuntKind): void {
    this.select(kind);
    void this.load();
  }

  private select(kind: HuntKind): void {
    this.type = kind;
    // Fifty draws with keys can cost many diamonds, so each switch to keys returns to ten draws.
    if (kind === keys) this.com.tm('btn_jumpAnim', Toggle).selected = false;
    // The design's pages are named after the numeric values of the kinds.
    this.com.setSelectedPage('type', String(kind));
    this.com.tm('btn_zhenqi').setSelectedPage('button', kind === maps ? 'down' : 'up');
    this.com.tm('btn_yuanbao').setSelectedPage('button', kind === keys ? 'down' : 'up');
    this.show();
    this.light.idle();
  }

  private show(): void {
    showFields(this.fields, this.type, this.info);
    showNews(this.com.tm('rewardContent', Component), this.info?.serverHistory ?? []);
    const limit = this.limitOf(this.type);
    // Capped at the limit: with a limit of 150, 160 draws show as 150/150, and a missing answer
    // shows as 0/150.
    const count = `${Math.min(this.info?.times ?? 0, limit)}/${limit}`;
    this.com.tm('text_dayCount', Label).setVar('count', count).flushVars();
    this.showPrices();
  }

  private showPrices(): void {
    const { com, cost, manyDraws } = this;
    com.tm('text_heartCount').text = String(DI.ModelMgr.ModelBag.getBagItemNum(cost.refId));
    com.tm('btn_tenLuck').text = FW.G_W(manyDraws === 50 ? '抽五十次' : '抽十次');
    // At one map a draw, fifty draws show x50.
    com.tm('text_ten').text = `x${cost.number * manyDraws}`;
    const isFree = this.type === keys && this.hasFreeDraw;
    com.setSelectedPage('免费', isFree);
    com.tm('text_one').text = isFree ? FW.G_W('免费') : `x${cost.number}`;
    com.tm('btn_oneLuck').setSelectedPage('红点', isFree);
    // This badge ignores the selected kind, so it also points to the free draw while maps are
    // shown.
    com.tm('btn_yuanbao').setSelectedPage('红点', this.hasFreeDraw);
    com.tm('btn_buyEntrance').setSelectedPage('红点', model().getBuyEntranceRedPoint());
  }

  /** Maximum number of draws a day. */
  private limitOf(kind: HuntKind): number {
    return huntSetting(this.settings, huntKinds[kind].limitKey) ?? 0;
  }

  /** The first draw of a day with a key is free. */
  private get hasFreeDraw(): boolean {
    const { freeTimes, times = 0 } = this.infos.get(keys) ?? {};
    // Without an answer freeTimes is undefined, not 0, so no free draw is offered before the
    // server has confirmed it.
    return freeTimes === 0 && times < this.limitOf(keys);
  }

  /** Price of one draw. */
  private get cost(): Goods {
    // The setting is a list of goods, and its first entry is the price. The settings must be
    // loaded.
    return huntSetting(this.settings, huntKinds[this.type].costKey)![0];
  }

  private get manyDraws(): 10 | 50 {
    return this.com.tm('btn_jumpAnim', Toggle).selected ? 50 : 10;
  }

  // ---- Draws

  private draw(times: number): void {
    if (this.isBusy()) return;
    const { refId, number } = this.cost;
    // Number of items missing. Ten draws at one key each with seven keys owned give 3; zero or
    // less means that the player has enough.
    const count = number * times - DI.ModelMgr.ModelBag.getBagItemNum(refId);
    const isFree = times === 1 && this.hasFreeDraw;
    // Diamonds can replace keys but not maps, so draws with maps go to the server without a
    // question.
    if (this.type === maps || isFree || count <= 0) {
      void this.start(times);
      return;
    }
    DI.CtrlMgr.CtrlQianKunPocket!.qianKunPocketCostTips.ask({
      itemRefId: refId,
      count,
      price: count * huntSetting(this.settings, 'keyPrice')!,
      callFucn: () => this.start(times),
    });
  }

  private async start(times: number): Promise<void> {
    // Checked again, because the question about diamonds may be confirmed after the screen closed
    // or another draw began.
    if (!this.isEnter || this.isBusy()) return;
    this.setBusy(true);
    const answer = await model().start(this.type, times);
    if (!this.isEnter) return;
    // A failed draw must free the board again, or its buttons would keep refusing taps.
    if (!answer) {
      this.setBusy(false);
      return;
    }
    const { info, index, reward } = answer;
    // Waits for the light to rest, so that counts and news don't reveal the prize early. The type
    // is still that of the request, as both tabs refuse taps during a draw.
    const onRest = () => {
      this.infos.set(this.type, info);
      this.show();
    };
    // Frees the board before the prizes open, since their button for another round leads back to
    // draw, which refuses while busy.
    const onEnd = () => {
      this.setBusy(false);
      DI.CtrlMgr.CtrlQianKunPocket!.qianKunPocketRewardGet.load({
        tlCmdGoods: reward.tlCmdGoods,
        lastCount: times,
      });
      this.light.idle();
    };
    // Only a single draw is animated, and only if the board has its field.
    if (times === 1 && this.light.has(index)) {
      this.light.runTo(index, { onRest, onEnd });
      return;
    }
    // Same order as with the animation: the board is updated first, then the prizes open.
    onRest();
    onEnd();
  }

  private setBusy(isBusy: boolean): void {
    this.playKey = isBusy;
    // The toggle changes by itself when touched, without asking isBusy, so it is locked directly.
    this.com.tm('btn_jumpAnim').touchable = !isBusy;
  }
}

/**
 * A function, so that the model is looked up at each use and not when this module loads.
 */
const model = () => DI.ModelMgr.ModelQianKun;
