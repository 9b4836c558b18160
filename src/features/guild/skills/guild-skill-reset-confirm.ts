/*
 * Asks before the skills of one hero class are reset and shows what the reset costs and gives
 * back. The caller works out the refund and passes it in; the same goods are shown in the list
 * and, after a successful reset, as the reward. A failed request leaves the dialog open.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { Goods } from '#app/ref/row-shapes';
import { showGoods } from '#app/widgets/goods/show-goods';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { List } from '#platform/ui/list';
import { diamondIcon, guildSetting } from '../settings';

interface Reset {
  /** Goods that are refunded. */
  reward: readonly Goods[];
  /** Hero class whose skills are reset. */
  type: number;
}

/** Confirmation dialog for a reset of skills. */
export class GuildSkillResetConfirm extends GameLayerProxy<Reset> {
  override getUIClass = () => LayerGuildSkillResetConfirm;
  override getUrl = () => 'ui://联盟/组件_联盟_联盟技能_重置技能提示';
}

const question =
  '需要消耗{0}{1}，重置后{2}职业所有技能讲被清空等级(变成未激活状态)，请谨慎考虑，同时返还所有消耗的100%联盟贡献和{3}%的铜钱';

class LayerGuildSkillResetConfirm extends GameLayer<GuildSkillResetConfirm> {
  override readonly closesForOthers = true;
  override readonly tables = ['guildConfigRef', 'guildStarRef', 'sundriesRef'] as const;

  override init(reset: Reset): void {
    const { com } = this;
    const [price] = guildSetting('resetGuildConstellationCost');
    // The share of gold is stored in hundredths of a percent: 5000 becomes 50, which the text
    // follows with a percent sign. A missing price reads as 0, a missing class name as an empty
    // text.
    com.tm('lb_tip').text = StringUtil.format(
      FW.G_W(question),
      price?.number ?? 0,
      diamondIcon,
      FW.G_W(DI.Ref.RefMgrguildStarRef.getRef('type', reset.type)?.name ?? ''),
      guildSetting('resetGuildConstellationGoldDiscount') / 100,
    );
    showGoods(com.tm('list_reward', List), reset.reward);
    com.tm('btn_cancel').setClick(this.unload, this);
    com.tm('btn_sure').setClick(() => this.reset(reset));
  }

  private async reset({ type, reward }: Reset): Promise<void> {
    if (!(await DI.ModelMgr.ModelGuild.CmdGuildResetStarInfoReqMsg(type))) return;
    DI.CtrlMgr.CtrlTip.showRewardGet(reward);
    if (this.isValid) this.unload();
  }
}
