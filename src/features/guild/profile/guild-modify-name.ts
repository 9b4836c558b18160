/*
 * Shows the price of a new guild name, checks the entered text and sends it. An empty text ends
 * with a tip, a text that fails the word check isn't sent, and a successful request closes the
 * dialog. The price is for display: the request carries just the name.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { Item } from '#app/enum/goods';
import { goodsTables } from '#app/ref/goods-ranges';
import { showCost } from '#app/widgets/trade/show-cost';
import { TextInput } from '#platform/ui/text-input';
import { guildSetting, maxLengthOf } from '../settings';

/** Dialog to rename the guild, for diamonds or a rename card. */
export class GuildModifyName extends GameLayerProxy {
  override getUIClass = () => LayerGuildModifyName;
  override getUrl = () => 'ui://联盟/组件_联盟_联盟改名';
}

const { guildRenameCard } = Item;

class LayerGuildModifyName extends GameLayer<GuildModifyName> {
  override readonly closesForOthers = true;
  override readonly tables = ['guildConfigRef', 'mLTypeRef', ...goodsTables()] as const;

  override init(): void {
    const hasCard = DI.ModelMgr.ModelBag.getBagItemNum(guildRenameCard) > 0;
    // A rename card comes first: one in the bag makes the price one card, otherwise the first
    // entry of `nameAlter` is shown.
    const [cost] = hasCard ? [{ refId: guildRenameCard, number: 1 }] : guildSetting('nameAlter');
    if (cost) showCost(this.com.tm('ld_cost'), this.com.tm('lb_cost'), cost);
    this.input.maxLength = maxLengthOf('guildName');
    this.com.tm('btn_sure').setClick(() => void this.askOnce(() => this.onClickSure()));
  }

  private get input(): TextInput {
    return this.com.tm('input_name', TextInput);
  }

  private async onClickSure(): Promise<void> {
    const { ModelGuild, ModelPublicData } = DI.ModelMgr;
    const { text } = this.input;
    if (!text) {
      DI.showTipFW('请输入内容');
      return;
    }
    if (!(await ModelPublicData.checkWorldForbid(text))) return;
    // The dialog may have been closed during the request, hence `isValid`.
    if ((await ModelGuild.CmdGuildNameAlterReqMsg(text)) && this.isValid) this.unload();
  }
}
