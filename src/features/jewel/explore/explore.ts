/*
 * Runs explorations for beads and shows their cost, the daily counts and recent finds. `refresh`
 * loads the counts and finds, and `show` draws costs, stock and counts from what is known so far.
 * A click goes through `explore`, which either sends the request at once or asks whether to buy,
 * and `send` takes the new counts from the answer. Until the first counts have arrived, clicks on
 * the explore buttons do nothing.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { NormalInfoType } from '#app/enum/help-text';
import { CmdPreciousBeadExploreType } from '#app/generated/enums';
import type { CmdPreciousBeadExploreInfoRspMsg } from '#app/generated/messages';
import type { Goods } from '#app/ref/row-shapes';
import { unlessDayChanged } from '#app/widgets/trade/unless-day-changed';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { LayerOrder } from '#framework/ui/layer-order';
import { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';
import { showFinds } from './explore-finds';
import { ExploreRecord } from './explore-record';

/** Screen where the player explores the sea to find beads. */
export class JewelExplore extends GameLayerProxy {
  override getUIClass = () => LayerJewelExplore;
  override getUrl = () => 'ui://宝珠/组件_宝珠_宝珠探索';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

const { EXPLORE_ONCE, EXPLORE_TEN } = CmdPreciousBeadExploreType;

class LayerJewelExplore extends GameLayer<JewelExplore> {
  override readonly tables = [
    'treasurePavilionRef',
    'preciousBeadConfigRef',
    'preciousBeadRef',
    'preciousBeadAttributeRef',
  ] as const;

  /** Number of explorations today: all of them, and the free ones. */
  private counts: Pick<CmdPreciousBeadExploreInfoRspMsg, 'allExploreNum' | 'freeExploreNum'> | undefined;

  override init(): void {
    const { com } = this;
    com.tm('按钮_抽奖一次').setClick(() => this.explore(EXPLORE_ONCE));
    com.tm('按钮_抽奖十次').setClick(() => this.explore(EXPLORE_TEN));
    com.tm('按钮_详情记录').setClick(() => this.proxy.addPanel(ExploreRecord));
    com.tm('按钮_详情').setClick(() => DI.CtrlMgr.CtrlNormal.showInfoDialog(NormalInfoType.sixiangbaozhu));
    const door = DI.Ref.RefMgrtreasurePavilionRef.getRef('refId', eCARD_FUNCTION_TYPE.sixiangbaozhu);
    DI.CtrlMgr.CtrlCommon.setRewardList(com.tm('list_reward', List), door?.reward);
    const { refId: resId } = costOf(EXPLORE_ONCE);
    com.tm('icon').setClick(() => DI.CtrlMgr.CtrlBag.showItmeTipsByState({ resId }, '简略'));
  }

  override enter(): void {
    // Each answer to an exploration reloads counts and finds, and the start of a day does so too.
    // A change of items needs no request, since `show` reads the stock from the bag.
    this.listen(DI.Net, 'CmdPreciousBeadStartExploreRspMsg', this.refresh);
    this.listen(DI.CacheMgr.changed, 'CmdItemVO', this.show);
    this.whenDayBegins(this.refresh);
    // Draws costs and stock at once, with a count of 0, while the counts are still loading.
    this.show();
    void this.refresh();
  }

  private async refresh(): Promise<void> {
    const { ModelJewel } = DI.ModelMgr;
    const counts = await ModelJewel.requestExploreInfo();
    const finds = await ModelJewel.requestExploreRecord();
    // Counts and finds are taken over together: if either request fails, the screen keeps what it
    // showed before.
    if (!this.isValid || !counts || !finds) return;
    this.counts = counts;
    this.com.setSelectedPage('有无', finds.record.length > 0);
    showFinds(this.com.tm('list_record', List), finds.record);
    this.show();
  }

  private show(): void {
    const { com } = this;
    const { ModelBag, ModelJewel } = DI.ModelMgr;
    // The two costs are read separately, as each may name its own item and amount.
    const [once, ten] = [costOf(EXPLORE_ONCE), costOf(EXPLORE_TEN)];
    com.tm('icon').icon = com.tm('icon1').icon = ModelBag.getResIconById(once.refId);
    com.tm('icon2').icon = ModelBag.getResIconById(ten.refId);
    com.tm('文本_拥有').text = String(ModelBag.getBagItemNum(once.refId));
    com.tm('文本_一次消耗').text = String(once.number);
    com.tm('文本_十次消耗').text = String(ten.number);
    com.setSelectedPage('免费探索', this.isFree);
    com.tm('按钮_抽奖一次').setSelectedPage('红点', this.isFree);
    com
      .tm('文本_剩余次数', Label)
      .setVar('now', this.counts?.allExploreNum ?? 0)
      .setVar('max', ModelJewel.setting('exploreMaxNum'))
      .flushVars();
  }

  private get isFree(): boolean {
    const used = this.counts?.freeExploreNum;
    // Unknown counts mean not free. With a setting of 1, the exploration is free at 0 used and no
    // longer at 1.
    return used !== undefined && used < DI.ModelMgr.ModelJewel.setting('freeExploreNum');
  }

  // ---- Exploring

  private explore(type: CmdPreciousBeadExploreType): void {
    // Without the counts it isn't known whether exploring is free.
    if (!this.counts) return;
    const { refId, number } = costOf(type);
    const canPay = DI.ModelMgr.ModelBag.getBagItemNum(refId) >= number;
    // Having enough items, or a free single exploration, sends the request without buying. A batch
    // of ten is never covered by the free ones, so it needs the full amount or a purchase.
    if (canPay || (type === EXPLORE_ONCE && this.isFree)) void this.send(type, false);
    else this.askToBuy(type, number);
  }

  private askToBuy(type: CmdPreciousBeadExploreType, count: number): void {
    // `number` is the price from the `Buy` setting, while `count` is the amount that `explore`
    // took from the `Explore` setting.
    const { refId, number } = DI.ModelMgr.ModelJewel.setting(keyOf(type, 'Buy'))[0];
    const name = FW.G_W(DI.Ref.getItemNameById(refId));
    const question = FW.G_W('道具不足，是否消耗[img]ui://公用0/公用_图标_元宝_小[/img]{0}{1}购买{2}次探索');
    // The first callback buys straight away. The second starts over in `explore`, which checks the
    // stock and the free explorations again.
    DI.CtrlMgr.CtrlTip.showPanelTip({
      tip: StringUtil.format(question, number, name, count),
      isRich: true,
      isDouble: true,
      showCheckBox: true,
      checkBoxText: FW.G_W('本次登录不再弹出提示'),
      checkBoxKey: 'modelJewelWxplore',
      rightCallback: unlessDayChanged(
        () => this.send(type, true),
        () => this.explore(type),
      ),
    });
  }

  /** Shows the new counts from the answer. `refresh` then reloads the list of finds. */
  private async send(type: CmdPreciousBeadExploreType, buy: boolean): Promise<void> {
    const answer = await DI.ModelMgr.ModelJewel.requestExplore(type, buy);
    // Without an answer, the old counts stay valid. After closing, there is nothing left to draw
    // on.
    if (!answer || !this.isValid) return;
    // The answer carries both counts, so the free mark and the remaining number are right before
    // `refresh` has finished.
    this.counts = answer;
    this.show();
  }
}

/**
 * Builds the name of a setting: a single exploration with `Buy` gives `onceBuyCost`, and ten with
 * `Explore` give `tenExploreCost`. `as const` keeps the exact names in the type instead of
 * widening them to `string`.
 */
const keyOf = (type: CmdPreciousBeadExploreType, cost: 'Explore' | 'Buy') =>
  `${type === EXPLORE_ONCE ? 'once' : 'ten'}${cost}Cost` as const;

/**
 * The setting is a list, of which the first entry is the cost.
 */
function costOf(type: CmdPreciousBeadExploreType): Goods {
  return DI.ModelMgr.ModelJewel.setting(keyOf(type, 'Explore'))[0];
}
