/*
 * Page where tokens are spent on one or ten draws, with buttons to the prizes, the shop and the
 * records. A tap goes to `draw`, which checks the tokens and leaves the rest to the model. The
 * page doesn't update itself after a draw: `enter` listens for the draw event and for changes of
 * items, and both lead to `updateView`, which reads price, tokens and today's draws afresh. The
 * event's info must be loaded before the numbers mean anything.
 */
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { NormalInfoType } from '#app/enum/help-text';
import type { Goods } from '#app/ref/row-shapes';
import { settingsOf } from '#app/ref/settings';
import { fillCell } from '#app/widgets/goods/show-goods';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { BigNum } from '#libutil/big-num';
import { TongQueXunFangTongQueTaiPreview } from './prizes';
import { TongQueXunFangRecord } from './records';
import { TongQueXunFangShop } from './shop';

/** Page with the draws. */
export class TongQueXunFangTongQueTai extends GameTabProxy {
  override getUIClass = () => TabTongQueXunFangTongQueTai;
  override getUrl = () => 'ui://铜雀寻芳/组件_铜雀寻芳_铜雀台';
}

const many = 10;

class TabTongQueXunFangTongQueTai extends GameTab<TongQueXunFangTongQueTai> {
  override readonly tables = ['tongQueConfigRef'] as const;

  override init(): void {
    const { com, proxy } = this;
    const { CtrlBag, CtrlNormal } = DI.CtrlMgr;
    // Reads the price when tapped and not when the page is built.
    const tellOfCost = () => CtrlBag.showItmeTipsByState({ resId: this.price.refId }, '简略');
    com.tm('btn_one').setClick(() => this.draw(1));
    com.tm('btn_ten').setClick(() => this.draw(many));
    com.tm('btn_preview').setClick(() => proxy.addPanel(TongQueXunFangTongQueTaiPreview));
    com.tm('btn_shop').setClick(() => proxy.addPanel(TongQueXunFangShop));
    com.tm('btn_record').setClick(() => proxy.addPanel(TongQueXunFangRecord));
    com.tm('btn_help').setClick(() => CtrlNormal.showInfoDialog(NormalInfoType.tongquetai));
    com.tm('item_consume_l').setClick(tellOfCost);
    com.tm('item_consume_m').setClick(tellOfCost);
    com.tm('item_consume_r').setClick(tellOfCost);
    const prizes = setting('tongQueDrawPreviewReward');
    // The cells are named from `item_1` on, so the prize at index 0 goes to `item_1`. The
    // component needs a cell for each prize in the setting.
    for (const [at, prize] of prizes.entries()) fillCell(com.tm2(`item_${at + 1}`), prize);
  }

  override enter(): void {
    const { ModelTongQueXunFang } = DI.ModelMgr;
    // Today's number of draws is part of the event's info, so it must be fetched again when a day
    // begins. The answer may come after the page was left, hence the check.
    const reload = () =>
      ModelTongQueXunFang.getTongQueInfo(() => {
        if (this.isEnter) this.updateView();
      });
    this.listen(DI.DIEvent, DIEventType.TONG_QUE_DRAW, this.updateView);
    this.listen(DI.CacheMgr.changed, 'CmdItemVO', this.updateView);
    this.whenDayBegins(reload, 1500);
    this.updateView();
  }

  private get price(): Goods {
    return DI.ModelMgr.ModelTongQueXunFang.priceOf('tongQueDrawCost');
  }

  private updateView(): void {
    const { ModelBag, ModelTongQueXunFang } = DI.ModelMgr;
    const { refId, number } = this.price;
    // Left is the price of one draw, in the middle what the player has, right the price of ten. At
    // 1 token a draw and 109 in the bag that is 1, 109 and 10.
    const amounts = { l: number, m: ModelBag.getBagItemNum(refId), r: number * many };
    for (const [place, amount] of Object.entries(amounts)) {
      ModelBag.setResIcon(this.com.tm2(`item_consume_${place}.icon`), refId, false);
      this.com.tm2(`item_consume_${place}.lb_cost`).text = BigNum.shortNum(amount);
    }
    // Shows 0 draws while there is no info.
    const { drawNum = 0 } = ModelTongQueXunFang.tongQueInfo ?? {};
    const words = FW.G_W('【每日次数：{0}/{1}】');
    this.com.tm('lb_count_tip').text = StringUtil.format(words, drawNum, setting('tongQueDrawDayNum'));
  }

  private draw(times: number): void {
    const { refId, number } = this.price;
    // Checks the tokens but not the daily limit. With 9 tokens at 1 each, `draw(10)` ends in the
    // tip, while `draw(1)` is sent even after the day's last draw.
    const isEnough = DI.ModelMgr.ModelBag.getBagItemNum(refId) >= number * times;
    if (isEnough) void DI.ModelMgr.ModelTongQueXunFang.cmdTongQueTaiDraw(times);
    else DI.showTipFW('道具不足');
  }
}

/**
 * Declared after the class, which works because the class reads it inside methods that run later.
 */
const setting = settingsOf('tongQueConfigRef');
