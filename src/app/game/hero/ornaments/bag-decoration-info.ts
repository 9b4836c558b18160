/*
 * Shows one ornament in a popup: its attributes, its suit bonuses, the number of suit pieces worn,
 * and buttons to act on it. The layer reads its parameters from `shown`; `show` wires the buttons,
 * and `updateView` fills the rest from table rows and `ModelDecoration`. Events about the player's
 * ornaments refresh or close the popup. The given `id` decides whether the piece is the player's
 * own, another player's, or just a kind.
 */
import { GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { NormalInfoType } from '#app/enum/help-text';
import { showCell } from '#app/game/bag/item-cell';
import { openWorkshop, WorkshopPage } from '#app/game/bag/open-workshop';
import { GoodsPopup } from '#app/game/bag/popups/goods-popup';
import { showAttribute } from '#app/game/bag/popups/show-attribute';
import type { CmdDecorationVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import type { AttributeEffect } from '#app/ref/row-shapes';
import { GameConsts } from '#app/utils/attributes/game-consts';
import { closeIfOpen } from '#app/utils/close-if-open';
import { factsOf } from '#app/widgets/goods/goods-facts';
import { HeroSkillInfo } from '#app/widgets/heroes/hero-skill-info';
import { ViewSkilltem } from '#app/widgets/heroes/view-skilltem';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { attributeGain } from '../gear/gear-gain';
import { suitRow } from './suit-rows';

interface OrnamentParams {
  refId: number;
  /** Unique id of the player's piece, or the record of another player's. Default: any piece of this kind. */
  id?: Int64 | CmdDecorationVO;
  /** Hides all buttons. */
  hideBtn?: boolean;
  /** Whether the piece is in the bag or worn by the hero on display. Default: 背包. */
  btnType?: '背包' | '已穿戴';
  putOnType?: number;
  monsterUid?: Int64;
  /** Shows the piece with another level or star. */
  intensify?: number;
  star?: number;
  isNextStar?: boolean;
  /** All ornaments of another player's hero. */
  voList?: readonly CmdDecorationVO[];
}

/** Details of an ornament and its suit. */
export class BagDecorationInfo extends GameLayerProxy<OrnamentParams> {
  override getUIClass = () => LayerBagDecorationInfo;
  override getUrl = () => 'ui://背包/背包_装备_灵饰详情浮窗2';
}

class LayerBagDecorationInfo extends GoodsPopup<OrnamentParams> {
  override readonly tables = ['decorationSuitRef', 'decorationRefineRef'] as const;

  protected override refIdOf({ refId }: OrnamentParams): number {
    return refId;
  }

  protected override show(): void {
    const { com } = this;
    const { CtrlHero, CtrlNormal } = DI.CtrlMgr;
    const { refId, putOnType: type = 0, monsterUid = 0 } = this.shown;
    const id = this.ownId;
    com.tm('btn_help').setClick(() => CtrlNormal.showInfoDialog(NormalInfoType.lingshishuoming));
    com.tm('btn_skill_preview').setClick(() => CtrlHero.HeroDecorationInfo2.load(refId));
    for (const name of ['btn_wash', 'btn_wash2']) {
      com.tm(name).setClick(() => CtrlHero.HeroDecorationRefine.load(id));
    }
    com.tm('btn_convert').setClick(() => CtrlHero.HeroDecorationConvert.load(id));
    com.tm('btn_split').setClick(() => DI.CtrlMgr.CtrlBag.BagDecorationSplit.load([id]));
    com.tm('btn_change').setClick(() => CtrlHero.HeroDecorationListPutOn.load({ type, monsterUid }));
    com.tm('btn_put_off').setClick(() => DI.ModelMgr.ModelDecoration.CmdDecorationUpOrDownReqMsg(0, id));
    com.tm('btn_stronger').setClick(this.raise, this);
    com.tm('btn_put_on').setClick(this.putOn, this);
    // `updateView` fills this list, so the callback for its rows is set first.
    com.tm('list_base_prop', List).init(this, this.updateProp);
    this.updateView();
  }

  /** Unique id of the piece; 0 if the player doesn't own it. */
  private get ownId(): Int64 {
    const { id = 0 } = this.shown;
    // A record means that the piece belongs to another player, so its id must not reach requests
    // about the player's own ornaments.
    return typeof id === 'object' ? 0 : id;
  }

  override enter(): void {
    const { DIEvent } = DI;
    this.listen(DIEvent, DIEventType.DECORATION_CLOSE_INFO, this.unload);
    this.listen(DIEvent, DIEventType.DECORATION_SWAP_OK, this.unload);
    this.listen(DIEvent, DIEventType.DECORATION_LIST, this.decorationUpdate);
  }

  /** Refreshes after a change of the player's ornaments, or closes if this one is gone. */
  private decorationUpdate(): void {
    const id = this.ownId;
    // Changes of the player's ornaments don't concern a piece that isn't one of them, so the popup
    // stays as it is.
    if (!id) return;
    if (DI.ModelMgr.ModelDecoration.getDecorationVo(id)) this.updateView();
    else this.unload();
  }

  // ---- Display

  private updateView(): void {
    const { com } = this;
    // `id` may be a record here, unlike `ownId`, so that the attributes of another player's piece
    // can be shown, too.
    const { refId, id, hideBtn, intensify, star, isNextStar, btnType = '背包' } = this.shown;
    const { ModelDecoration } = DI.ModelMgr;
    const facts = factsOf(refId);
    const row = DI.Ref.RefMgrdecorationRef.getRef('refId', refId);
    showCell(com, refId, facts, { cell: 'com_icon' });
    com.tm('lb_name').text = FW.G_W(facts.name);
    com.tm('com_desc').text = FW.G_W(facts.desc);
    for (const name of ['lb_type', 'lb_suit_name']) com.tm(name).text = FW.G_W(row?.suitTip ?? '');
    com.setSelectedIndex('套装', row?.suitNameRefId ?? 0);
    com.setSelectedPage('可洗', !!row?.refine);
    com.tm('list_base_prop', List).update(linesOf(ModelDecoration.getBaseProps(id, refId, intensify, star)));
    // Random attributes belong to a single piece, not to its kind. Without an id, the empty list
    // switches both lines off.
    this.showRandomProps(id ? linesOf(ModelDecoration.getRandomProps(id, isNextStar)) : []);
    const skill = row ? this.showSuit(row) : 0;
    this.showWornPieces(row?.suitRefId ?? 0);
    com.setSelectedPage('按钮类型', btnType);
    // The joined parts must match the page names of the layout. An id and a skill give 按钮和技能, a
    // skill with `hideBtn` gives 技能, and neither part gives 无. The skill comes from `showSuit`,
    // which therefore runs earlier.
    const parts = [!!id && !hideBtn && '按钮', !!skill && '技能'].filter(Boolean);
    com.setSelectedPage('界面类型', parts.join('和') || '无');
  }

  private showRandomProps(effects: readonly AttributeEffect[]): void {
    // The layout numbers its two lines from 1, the list from 0. Further effects are not shown.
    for (const number of [1, 2]) {
      const effect = effects[number - 1];
      this.com.setSelectedPage(`随机属性${number}`, !!effect);
      if (effect) showAttribute(this.com.tm(`com_random_prop${number}`, Component), effect);
    }
  }

  private updateProp(_index: number, row: Component, effect: AttributeEffect): void {
    showAttribute(row, effect);
  }

  /** Shows the bonuses for two and four pieces of the suit. Returns the id of the skill for four, or 0. */
  private showSuit({ suitRefId, star }: RefRow<'decorationRef'>): number {
    const [two, four] = [2, 4].map(number => suitRow(suitRefId, star, number));
    // Both rows are required. Returning 0 also keeps the skill part out of the page chosen in
    // `updateView`.
    if (!two || !four) {
      this.log('decorationSuitRef 没找到', suitRefId, star);
      return 0;
    }
    const { com } = this;
    showAttribute(com.tm('com_suit_prop1', Component), two.effect[0]);
    // With a skill, the row itself is shown. Otherwise the line depends on both effects, through
    // `attributeGain`.
    showAttribute(
      com.tm('com_suit_prop2', Component),
      four.skill ? four : attributeGain(two.effect[0], four.effect[0]),
    );
    if (four.skill) this.showSkill(four.skill);
    return four.skill;
  }

  /** Shows how many pieces of the suit the hero wears. */
  private showWornPieces(suitRefId: number): void {
    const { com } = this;
    const { ModelDecoration } = DI.ModelMgr;
    const { voList } = this.shown;
    const wearer = this.ownId && ModelDecoration.getDecorationVo(this.ownId)?.monUniqueId;
    // Another player's ornaments come as `voList`, which takes precedence. Otherwise the suit is
    // looked up by the wearer, and skipped if there is none.
    const suits = voList
      ? ModelDecoration.getSuitInfoByVOList(voList)
      : wearer && ModelDecoration.getSuitInfoByMonUid(wearer);
    // A suit without an entry counts 0 pieces. Three pieces give 3/4 and activate the bonus for
    // two but not for four. Without a list or a wearer, the text is empty and both bonuses are
    // off.
    const worn = suits ? (suits.suitNum[suitRefId] ?? 0) : 0;
    com.tm('lb_suit_num').text = suits ? `${worn}/4` : '';
    for (const pieces of [2, 4]) com.setSelectedPage(`激活套装${pieces}`, worn >= pieces);
  }

  private showSkill(skillId: number): void {
    const { com } = this;
    const skill = DI.Ref.RefMgrskillRef.getRef('id', skillId);
    // A missing row is only logged: the icon then gets no level, and the description is empty.
    if (!skill) this.log('skillRef|id', skillId, '不存在');
    const icon = com.tm('com_skill_icon', ViewSkilltem);
    icon.updateByRefId(skillId, skill?.level);
    icon.setClick(() => this.proxy.addPanel(HeroSkillInfo, { skillId, lv: skill?.level }));
    com.tm('com_skill_desc').text = FW.G_W(skill?.desc ?? '');
  }

  // ---- Actions

  private async raise(): Promise<void> {
    // The bag closes only after a truthy result; otherwise the player stays at this popup. `putOn`
    // follows the same rule.
    if (await openWorkshop(WorkshopPage.ornaments, this.ownId)) this.leaveBag();
  }

  private async putOn(): Promise<void> {
    if (await DI.ModelMgr.ModelTask.openFuncById(eCARD_FUNCTION_TYPE.lingshi)) this.leaveBag();
  }

  /**
   * Closes the popup, then the bag if it is open, since the popup can also show worn pieces.
   */
  private leaveBag(): void {
    this.unload();
    closeIfOpen(DI.CtrlMgr.CtrlBag.BagMain);
  }
}

/**
 * Missing attributes give an empty list, so callers can pass on the result of a lookup unchecked.
 */
function linesOf(effects: Readonly<Record<string, AttributeEffect>> | undefined): AttributeEffect[] {
  return GameConsts.mergeAttrsToList(effects ?? {});
}
