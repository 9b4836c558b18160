/*
 * Sells additional member slots, one purchase at a time. `initAsync` first asks how many purchases
 * the guild has made, and `init` relies on that number for the purchases left and the next price.
 * A successful purchase closes the dialog, while a failed one leaves it open.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { diamondIcon, guildSetting, priceOfTime } from '../settings';

/** Dialog to buy more member slots. Opens with the player's position, which may not allow it. */
export class GuildExpandMemCount extends GameLayerProxy<number | undefined> {
  override getUIClass = () => LayerGuildExpandMemCount;
  override getUrl = () => 'ui://联盟/组件_联盟_购买人数上限';
}

class LayerGuildExpandMemCount extends GameLayer<GuildExpandMemCount> {
  override readonly closesForOthers = true;
  override readonly tables = ['guildAuthorityRef', 'guildConfigRef'] as const;

  /**
   * `undefined` means that the request got no answer, and `init` then closes the dialog. It
   * differs from 0, which is a guild without purchases so far.
   */
  private buyTimes: number | undefined;

  override async initAsync(position: number | undefined): Promise<void> {
    await super.initAsync(position);
    this.buyTimes = (await DI.ModelMgr.ModelGuild.CmdGuildMaxNumberInfoReqMsg())?.buyTimes;
  }

  override init(position = 0): void {
    const { com, buyTimes } = this;
    if (buyTimes === undefined) {
      this.unload();
      return;
    }
    const prices = guildSetting('maxNumberBuy');
    // The table has one entry for each purchase. With 10 entries and 3 purchases made, 7 are left
    // and the text names the price of the 4th.
    const left = Object.keys(prices).length - buyTimes;
    com.tm('lb_expanded').text = String(buyTimes);
    com.tm('lb_left').text = String(left);
    com.tm('lb_desc').text = StringUtil.format(
      FW.G_W('是否消耗{0}{1}扩展{2}个联盟成员上限，仅盟主和副盟主可以进行扩展操作'),
      diamondIcon,
      `[color=#CB3737]${priceOfTime(prices, buyTimes + 1)?.number ?? 0}[/color]`,
      `[color=#149717]${guildSetting('maxNumberBuyInc')}[/color]`,
    );
    // Only a 1 in the table allows the purchase, so a position without a row can't buy.
    const mayBuy = DI.Ref.RefMgrguildAuthorityRef.getRef('refId', position)?.maxMember === 1;
    com.tm('btn_sure').enabled = left > 0 && mayBuy;
    com.tm('btn_sure').setClick(this.buy, this);
    com.tm('btn_cancel').setClick(this.unload, this);
  }

  private async buy(): Promise<void> {
    if ((await DI.ModelMgr.ModelGuild.CmdGuildMaxNumberBuyReqMsg(1)) && this.isValid) this.unload();
  }
}
