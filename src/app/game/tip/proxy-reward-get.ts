/*
 * Shows the player's rewards in a popup whose rows arrive one by one. The proxy queues requests
 * and hands the layer the parameters of one at a time. The layer first loads the facts of all
 * goods, then merges, sorts and lists them in `init`, and `enter` starts the sound and the
 * arrival. A tap completes the arrival or, once that is over, closes the popup, and `release`
 * announces the closing.
 */
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { Currency } from '#app/enum/goods';
import { effectHeadType } from '#app/enum/reward-heading';
import type { Goods } from '#app/ref/row-shapes';
import { ArrivingRows } from '#app/widgets/arriving-rows';
import { factsOf, loadFacts } from '#app/widgets/goods/goods-facts';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { QueuedLayer, QueuedLayerProxy } from './queued-layer';

/**
 * One request to the popup. Just `tlCmdGoods` is required: without `normal` nothing is marked, and
 * without a heading the title is that of `huode`.
 */
export interface RewardParams {
  /** The player's rewards. */
  tlCmdGoods: readonly Goods[];
  /** Rewards without a bonus. Goods with a higher amount are marked. */
  normal?: readonly Goods[];
  /** Title of the popup. */
  effectHeadType?: effectHeadType;
  /** Whether the goods are the refund for automatically dismissed heroes. */
  sp?: boolean;
  /** Whether to merge goods of the same kind. */
  concat?: boolean;
}

/** Popup with the player's rewards. Several calls are shown one after another. */
export class ProxyRewardGet extends QueuedLayerProxy<RewardParams> {
  override getUIClass = () => LayerRewardGet;
  override getUrl = () => 'ui://奖励/组件_获得奖励';
  override getSortOrder = () => LayerOrder.TipsUI;

  /**
   * Runs for each popup, so two queued requests send two events rather than one at the end of the
   * queue.
   */
  override release(): void {
    DI.DIEvent.dispatchEvent(DIEventType.RewardGetClose);
  }
}

/** Maximum number of visible lines. */
const maxLines = 4;
/**
 * Together with `maxLines` this gives the limit for `fitContent`: 4 lines of 4 goods are 16.
 */
const goodsInLine = 4;

/**
 * The `Record` type makes the compiler demand a title for each heading, so a new heading can't be
 * left without one.
 */
const titles: Record<effectHeadType, string> = {
  [effectHeadType.miandan]: '恭喜免单',
  [effectHeadType.genghuan]: '更换成功',
  [effectHeadType.huode]: '恭喜获得',
  [effectHeadType.goumai]: '购买成功',
  [effectHeadType.paimai]: '竞拍成功',
  [effectHeadType.qianghua]: '强化成功',
  [effectHeadType.shengxing]: '升星成功',
  [effectHeadType.zhouka]: '周卡奖励',
  [effectHeadType.duanzao]: '锻造成功',
  [effectHeadType.tupo]: '突破成功',
};

class LayerRewardGet extends QueuedLayer<ProxyRewardGet> {
  private list!: List;
  /**
   * Set in `init`, which must run before `enter` or a tap uses it.
   */
  private arriving!: ArrivingRows;

  override async initAsync(params: RewardParams): Promise<void> {
    await super.initAsync(params);
    // `init` reads `factsOf` without waiting when it sorts, so all facts must be loaded by then.
    await Promise.all(params.tlCmdGoods.map(({ refId }) => loadFacts(refId)));
  }

  override init({ tlCmdGoods, effectHeadType: head = effectHeadType.huode, sp, concat }: RewardParams): void {
    // `sort` works in place, so the copy keeps the caller's array in its order.
    const goods = concat ? DI.ModelMgr.ModelBag.concatGoods(tlCmdGoods) : [...tlCmdGoods];
    // Highest quality first: qualities 2, 5, 3 become 5, 3, 2. Goods of equal quality keep their
    // order.
    goods.sort((a, b) => factsOf(b.refId).quality - factsOf(a.refId).quality);
    // The refund title needs both the flag and nothing but hero souls; with any other goods in the
    // list, the usual title for `head` is used.
    const isDismissal = sp && goods.every(({ refId }) => refId === Currency.heroSouls);
    this.com.tm('title').text = FW.G_W(isDismissal ? '遣散所得' : titles[head]);
    this.com.opaque = true;
    this.com.setClick(this.goOn, this);
    this.list = this.com.tm('list_goods', List);
    // Must exist before the list is filled, because `showRow` passes each row to it.
    this.arriving = new ArrivingRows(this.list);
    this.list.init(this, this.showRow);
    this.list.update(goods);
    this.list.fitContent(maxLines * goodsInLine);
  }

  override enter(): void {
    DI.CtrlMgr.CtrlAudio.playSound('sound_reward');
    this.arriving.start(this.toolSet);
  }

  private showRow(index: number, row: Component, goods: Goods): void {
    row.tm('com_goods', ViewGoods).updateByCmdGoods(goods);
    row.setSelectedPage('暴击', this.isCrit(goods));
    this.arriving.place(index, row);
  }

  /**
   * Compares with the first normal entry of the same kind. With a normal amount of 100, 150 is
   * marked and 100 is not; goods missing from `normal` are not marked either.
   */
  private isCrit({ refId, number }: Goods): boolean {
    const usual = this.proxy.initParams.normal?.find(goods => goods.refId === refId);
    return !!usual && number > usual.number;
  }

  /** The first tap shows all goods at once, the next one closes the popup. */
  private goOn(): void {
    if (this.arriving.isOver) this.unload();
    else this.arriving.finish();
  }
}
