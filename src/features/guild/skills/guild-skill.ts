/*
 * Shows the learned skills of each hero class with the bonus and cost of the next level, and
 * raises a skill on a tap. Data goes in a circle: `updateView` requests the list, the update event
 * redraws the panes from `ModelGuild`, and a successful upgrade requests the list again. The
 * badges are worked out separately by `updateRD`, because the player's goods and the reminder
 * setting affect them, too. All panes share one time stamp that spaces out the upgrades.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { UIExtendUtil } from '#app/base/ui-extend-util';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { NormalInfoType } from '#app/enum/help-text';
import { RDBaseCmd } from '#app/game/red-dot/rd-base-cmd';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { watchBadges } from '#app/game/red-dot/show-badge';
import { CmdRedPointType } from '#app/generated/enums';
import type { StarInfo } from '#app/generated/messages';
import type { Goods } from '#app/ref/row-shapes';
import { colourOfCost } from '#app/widgets/trade/show-cost';
import { FW } from '#framework/fw';
import { BigNum } from '#libutil/big-num';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { Toggle } from '#platform/ui/toggle';
import { findLevel, showGain } from './show-gain';
import { GuildSkillType, skillPanes } from './skill-type';

/** Skills that the player learns in the guild for the heroes of each class. */
export class GuildSkill extends GameLayerProxy {
  override getUIClass = () => LayerGuildSkill;
  override getUrl = () => 'ui://联盟/组件_联盟_联盟技能';
  override GetIsGameLayer = () => true;
}

/** Minimum milliseconds between two upgrades. */
const upgradeInterval = 500;

class LayerGuildSkill extends GameLayer<GuildSkill> {
  override readonly closesForOthers = true;
  override readonly tables = ['guildStarRef', 'guildStarLevelRef', 'sundriesRef'] as const;

  /**
   * Server time of the last upgrade request; 0 lets the first tap through.
   */
  private _lastSendTime = 0;

  override init(): void {
    const { com } = this;
    const { CtrlMgr } = DI;
    com
      .tm('btn_help')
      .setClick(() => CtrlMgr.CtrlNormal.showInfoDialog(NormalInfoType.lianmengjinengshuoming));
    com.tm('btn_reset').setClick(() => CtrlMgr.CtrlGuild!.GuildSkillReset.load());
    com.tm('tg').setClick(this.saveReminder, this);
    for (const [at, name] of skillPanes.entries()) {
      const pane = com.tm(name, Component);
      pane.setSelectedIndex('职业', at);
      pane.tm('lb_lv').text = '';
      pane
        .tm('list_pro', List)
        .init(undefined, (_index, line: Component, skill: StarInfo) => showGain(line, skill));
      // Without a next level this hides the bonus line and both prices until the data arrives.
      this.showStep(pane, undefined);
    }
  }

  override enter(): void {
    // This event leads to a new request, while the one below redraws from what the model already
    // holds.
    this.listen(DI.DIEvent, DIEventType.GUILD_CALL_REFRESH_SKILL, this.updateView);
    this.listen(DI.DIEvent, DIEventType.GUILD_SKILL_INFO_UPDATE, this.refreshViewUI);
    watchBadges(this, [RedDotType.RDGuildSkill], this.updateRD);
    this.updateView();
  }

  private updateView(): void {
    void DI.ModelMgr.ModelGuild.CmdGuildGetStarListReqMsg();
  }

  private refreshViewUI(): void {
    for (const name of skillPanes) this.refreshSkillCom(name);
    // The badges depend on the cost of the next levels, which may just have changed.
    this.updateRD();
  }

  private refreshSkillCom(name: (typeof skillPanes)[number]): void {
    const { typeToInfos, typeToLv, typeToNextInfo } = DI.ModelMgr.ModelGuild;
    const type = GuildSkillType[name];
    const pane = this.com.tm(name, Component);
    pane.tm('list_pro', List).update(typeToInfos?.[type] ?? []);
    pane.tm('lb_lv').text = `${typeToLv?.[type] ?? 0}${FW.G_W('级')}`;
    this.showStep(pane, typeToNextInfo?.[type]);
    const key = pane.tm('btn_upgrade');
    const canRise = !!typeToNextInfo?.[type];
    key.text = FW.G_W(canRise ? '升级' : '最大等级');
    key.enabled = canRise;
    key.setClick(() => this.onClickLvUp(type));
  }

  /** Shows the bonus and the cost of the next level. */
  private showStep(pane: Component, next: StarInfo | undefined): void {
    showGain(pane.tm('com_next_lv', Component), next, true);
    const cost = costOf(next);
    // There are two price slots: `com_cost_1` shows `cost[0]`, `com_cost_2` shows `cost[1]`, and a
    // slot without goods is hidden.
    for (const at of [0, 1]) {
      const price = pane.tm(`com_cost_${at + 1}`, Component);
      price.visible = !!cost[at];
      if (cost[at]) showPrice(price, cost[at]);
    }
  }

  private async onClickLvUp(type: GuildSkillType): Promise<void> {
    const { ModelGuild, ModelTime } = DI.ModelMgr;
    const next = ModelGuild.typeToNextInfo?.[type];
    const now = ModelTime.millisecondServerTime;
    // The gap has to exceed the interval: after an upgrade at 0 ms a tap at 500 ms is dropped, one
    // at 501 ms counts.
    if (!next || now - this._lastSendTime <= upgradeInterval) return;
    // Set before the request, so quick taps are held back even before the answer; a failed request
    // counts, too.
    this._lastSendTime = now;
    if ((await ModelGuild.CmdGuildLevelUpStarReqMsg(next.refId)) && this.isValid) this.updateView();
  }

  // ---- Badges

  private updateRD(): void {
    const badge = DI.ModelMgr.ModelRedDot.getRD(RedDotType.RDGuildSkill, RDBaseCmd);
    // A selected toggle means that reminders are off, the reverse of `getTodayTips`. Without a
    // badge object it's selected.
    this.com.tm('tg', Toggle).selected = !badge?.getTodayTips();
    const { typeToNextInfo } = DI.ModelMgr.ModelGuild;
    for (const name of skillPanes) {
      const cost = costOf(typeToNextInfo?.[GuildSkillType[name]]);
      // An empty cost stands for no next level or no row, which mustn't count as payable.
      const canPay = cost.length > 0 && DI.ModelMgr.ModelBag.checkGoodsEnough(cost);
      this.com.tm(`${name}.btn_upgrade`).setSelectedPage('红点', canPay && !!badge?.getIsActive());
    }
  }

  private async saveReminder(): Promise<void> {
    const isUnwanted = this.com.tm('tg', Toggle).selected;
    await DI.ModelMgr.ModelRedDot.CmdRedPointSaveReqMsg(CmdRedPointType.guild_skill, !isUnwanted);
    // Sets toggle and badges from the model's state, whatever the request achieved.
    if (this.isValid) this.updateRD();
  }
}

function costOf(next: StarInfo | undefined): readonly Goods[] {
  // The cost stands in the row of the level to be reached: going from 2 to 3 costs what row 3
  // says.
  return (next && findLevel(next.refId, next.level)?.cost) ?? [];
}

/** Shows "owned/price". */
function showPrice(price: Component, goods: Goods): void {
  const { ModelBag } = DI.ModelMgr;
  ModelBag.setResIcon(price.tm('ld_icon'), goods.refId, false);
  const owned = BigNum.shortNumNew(ModelBag.getBagItemNum(goods.refId));
  const text = `${owned}/${BigNum.shortNumNew(goods.number)}`;
  UIExtendUtil.setText(price.tm('lb_num'), text, colourOfCost(goods));
}
