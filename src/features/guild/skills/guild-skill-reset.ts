/*
 * Shows for each hero class its level, the refund of a reset and the price, and opens the
 * confirmation with that refund. The panes are drawn at once from what `ModelGuild` holds; opening
 * also requests the skill list, and the update event draws them again. `refundFor` supplies the
 * goods, and they are handed on as they are, so list and confirmation show the same amounts.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { NormalInfoType } from '#app/enum/help-text';
import type { Goods } from '#app/ref/row-shapes';
import { showGoods } from '#app/widgets/goods/show-goods';
import { FW } from '#framework/fw';
import { BigNum } from '#libutil/big-num';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { guildSetting } from '../settings';
import { refundFor } from './refund';
import { GuildSkillType, skillPanes } from './skill-type';

/** List of the hero classes, with the refund for a reset of their skills. */
export class GuildSkillReset extends GameLayerProxy {
  override getUIClass = () => LayerGuildSkillReset;
  override getUrl = () => 'ui://联盟/组件_联盟_联盟技能_重置技能';
}

class LayerGuildSkillReset extends GameLayer<GuildSkillReset> {
  override readonly closesForOthers = true;
  override readonly tables = ['guildConfigRef', 'guildStarLevelRef', 'sundriesRef'] as const;

  override init(): void {
    const { com } = this;
    com
      .tm('btn_help')
      .setClick(() => DI.CtrlMgr.CtrlNormal.showInfoDialog(NormalInfoType.lianmengjinengshuoming));
    com.tm('tg').visible = false;
    // The page is the pane's position, not its class number: `com_1` gets page 0 but stands for
    // class 2.
    for (const [at, name] of skillPanes.entries()) com.tm(name).setSelectedIndex('职业', at);
    this.refreshViewUI();
  }

  override enter(): void {
    // Listens before the request goes out, so the update it brings isn't missed.
    this.listen(DI.DIEvent, DIEventType.GUILD_SKILL_INFO_UPDATE, this.refreshViewUI);
    void DI.ModelMgr.ModelGuild.CmdGuildGetStarListReqMsg();
  }

  private refreshViewUI(): void {
    // Both maps may be undefined before the first answer: the level then reads 0 and the refund is
    // empty.
    const { typeToInfos, typeToLv } = DI.ModelMgr.ModelGuild;
    const [price] = guildSetting('resetGuildConstellationCost');
    for (const name of skillPanes) {
      const type = GuildSkillType[name];
      const pane = this.com.tm(name);
      const reward = refundFor(typeToInfos?.[type] ?? []);
      pane.tm('lb_lv').text = `${typeToLv?.[type] ?? 0}${FW.G_W('级')}`;
      showGoods(pane.tm('list_reward', List), reward);
      if (price) showPrice(pane.tm('com_coct', Component), price);
      // Set again on each refresh, so that the click passes on the refund just calculated.
      pane
        .tm('btn_reset')
        .setClick(() => DI.CtrlMgr.CtrlGuild!.GuildSkillResetConfirm.load({ reward, type }));
    }
  }
}

/** Shows "price/owned". */
function showPrice(price: Component, { refId, number }: Goods): void {
  const { ModelBag } = DI.ModelMgr;
  ModelBag.setResIcon(price.tm('ld_icon'), refId, false);
  const owned = BigNum.shortNumNew(ModelBag.getBagItemNum(refId));
  price.tm('lb_num').text = `${BigNum.shortNumNew(number)}/${owned}`;
}
