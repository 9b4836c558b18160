/*
 * A popup with a slider that picks how many of one item to use, up to a limit that the proxy
 * derives from the number owned. The buttons and the slider all go through `choose`, which clamps
 * the number and rewrites the label. The slider holds the chosen number, and `use` passes it to
 * the proxy.
 */
import { GamePanel, GamePanelProxy } from '#app/base/game-panel';
import { DI } from '#app/controller/di';
import { goodsTables } from '#app/ref/goods-ranges';
import { fillCell } from '#app/widgets/goods/show-goods';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { LayerOrder } from '#framework/ui/layer-order';
import { Slider } from '#platform/ui/slider';

/** Popup to choose the number of tokens for a bet or a draw. */
export abstract class TokenWindow extends GamePanelProxy<number> {
  abstract readonly token: number;

  /** Maximum number of tokens to use. */
  abstract maxCount(owned: number): number;
  /** Uses the tokens. Returns whether the popup closes. */
  abstract use(count: number): Promise<boolean>;

  override getUIClass = () => PanelTokens;
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class PanelTokens extends GamePanel<TokenWindow> {
  override readonly tables = goodsTables();

  private slider!: Slider;

  override init(): void {
    const { com } = this;
    const { token } = this.proxy;
    const { ModelBag } = DI.ModelMgr;
    const owned = ModelBag.getBagItemNum(token);
    fillCell(com.tm('com_icon'), { refId: token, number: 0 });
    com.tm('lb_consume_name').text = FW.G_W(DI.Ref.getItemNameById(token));
    com.tm('lb_consume_num').text = StringUtil.format(FW.G_W('拥有数量：{0}'), owned);

    this.slider = com.tm('sli_progress', Slider);
    // Must be set before the first `choose`, which clamps to it and starts the popup at the
    // maximum.
    this.slider.max = this.proxy.maxCount(owned);
    this.slider.setOn('changed', this.dragged, this);
    com.tm('btn_add').setClick(() => this.choose(this.count + 1));
    com.tm('btn_reduce').setClick(() => this.choose(this.count - 1));
    com.tm('btn_max').setClick(() => this.choose(this.slider.max));
    com.tm('btn_use').setClick(this.use, this);
    this.choose(this.slider.max);
  }

  /** At least 1, although the slider can reach 0. */
  private get count(): number {
    return Math.max(this.slider.value, 1);
  }

  private dragged(): void {
    DI.CtrlMgr.CtrlAudio.playSound('sound_ui_drag');
    this.choose(this.slider.value);
  }

  private choose(count: number): void {
    // With a maximum of 10, a choice of 0 becomes 1 and 11 becomes 10. With a maximum of 0 the
    // upper bound wins and the slider stands at 0.
    this.slider.value = Math.min(Math.max(count, 1), this.slider.max);
    this.com.tm('lb_use_count').text = StringUtil.format(FW.G_W('使用数量：{0}'), this.count);
  }

  private async use(): Promise<void> {
    // A maximum of 0 has to be caught here, because `count` would still give 1.
    if (!this.slider.max) {
      this.unload();
      DI.showTipFW('道具不足');
      return;
    }
    if (await this.askOnce(() => this.proxy.use(this.count))) this.unload();
  }
}
