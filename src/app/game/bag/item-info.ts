import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { ITEM_EFFECT_TYPE, ITEM_USE_TYPE } from '#app/enum/goods';
import { factsOf, loadFacts } from '#app/widgets/goods/goods-facts';
import { tapsOnGoods } from '#app/widgets/goods/goods-kinds';
import { FW } from '#framework/fw';
import { textOf } from './goods-text';
import { showCell } from './item-cell';
import type { AnyGoodsRow } from './model-bag';
import { useGoods } from './use-goods';

export interface TipItem {
  resId: number;
  num?: number;
  /** Replaces the description from the tables. */
  desc?: string;
}

interface ItemInfoParams {
  cmdItem: TipItem;
  /** Page of the controller 状态, which decides which buttons are shown. Default: 简略. */
  state?: string;
}

/** Tips of goods: name, description, and buttons for what the player can do with them. */
export class ItemInfo extends GameLayerProxy<ItemInfoParams> {
  override getUIClass = () => PanelItemInfo;
  override getUrl = () => 'ui://背包/组件_道具提示';
}

const actions = [
  'btn_from0',
  'btn_from1',
  'btn_detail',
  '按钮_道具提示_技能预览',
  'btn_sell',
  'btn_convert',
  'btn_compose',
  'btn_use',
];

/** Pixels between the buttons. Negative, because the button images have empty margins. */
const gaps = { few: 40, many: -10 };

class PanelItemInfo extends GameLayer<ItemInfo> {
  override readonly tables = ['collectRef'] as const;

  private refId = 0;
  private count = 1;
  /** Recipe that uses these goods, if the player has all ingredients. */
  private composeInfo: { recipeId: number; canComposeNum: number } | undefined;

  override async initAsync(params: ItemInfoParams): Promise<void> {
    await super.initAsync(params);
    await loadFacts(params.cmdItem.resId);
  }

  override init(params: ItemInfoParams): void {
    const { com } = this;
    com.tm('btn_from0').setClick(this.showItemFrom, this);
    com.tm('btn_from1').setClick(this.showItemFrom, this);
    com.tm('btn_detail').setClick(this.showItemDetail, this);
    com.tm('btn_use').setClick(this.callUse, this);
    com.tm('btn_sell').setClick(this.callSell, this);
    com.tm('btn_convert').setClick(this.callConvert, this);
    com.tm('btn_compose').setClick(this.callCompose, this);
    com.tm('按钮_道具提示_技能预览').setClick(this.previewSkills, this);
    this.show(params);
  }

  override enter(): void {
    DI.CtrlMgr.CtrlAudio.playSound('sound_ui_click');
  }

  /** Called when the player taps on other goods while the tips are open. */
  override async onReload(params: ItemInfoParams): Promise<void> {
    await loadFacts(params.cmdItem.resId);
    if (this.isValid && params === this.proxy.initParams) this.show(params);
  }

  private show({ cmdItem, state = '简略' }: ItemInfoParams): void {
    this.refId = cmdItem.resId;
    this.count = cmdItem.num ?? 1;
    this.com.setSelectedPage('状态', state);
    this.showFacts(cmdItem.desc);
    this.showButtons();
    this.checkCanCompose();
  }

  private showFacts(desc: string | undefined): void {
    const facts = factsOf(this.refId);
    this.com.tm('lb_name').text = FW.G_W(facts.name);
    this.com.tm('lb_tips').text = FW.G_W(facts.actsOn);
    this.com.tm('lb_desc').text = FW.G_W(desc ?? textOf(this.refId));
    showCell(this.com, this.refId, facts, { number: this.count });
  }

  // ---- Buttons

  private showButtons(): void {
    const { com, row } = this;
    const { effectType, useType, goto, sale } = row;
    const isConvertible = useType === ITEM_USE_TYPE.N_TO_ITEM;
    const isItem = !!DI.Ref.getItemRefById(this.refId);
    const leads = !!(effectType || goto || tapsOnGoods(this.refId).use);
    com.tm('btn_use').visible = !isItem || (!isConvertible && leads);
    com.tm('btn_convert').visible = isConvertible;
    com.tm('btn_sell').visible = !!sale;
    if (DI.ModelMgr.ModelPublicData.isTiShenServer) this.hideFromReview(effectType);
    this.lineUpButtons();
  }

  /** Hides buttons from app reviewers: the sources of goods, and the use button of everything but packs. */
  private hideFromReview(effectType: number | undefined): void {
    const { BOX, SELE_OPTION } = ITEM_EFFECT_TYPE;
    this.com.tm('btn_from0').visible = false;
    this.com.tm('btn_from1').visible = false;
    this.com.tm('btn_use').visible = effectType === BOX || effectType === SELE_OPTION;
  }

  private lineUpButtons(): void {
    const shown = actions.map(name => this.com.tm(name)).filter(button => button.shown);
    const gap = shown.length > 2 ? gaps.many : gaps.few;
    const width = shown.reduce((sum, button) => sum + button.width + gap, -gap);
    let x = (this.com.width - width) / 2;
    for (const button of shown) {
      button.x = x;
      x += button.width + gap;
    }
  }

  private checkCanCompose(): void {
    const { composeRef, canComposeNum } = DI.ModelMgr.ModelBag.getComposeInfo(this.refId);
    this.composeInfo =
      composeRef && canComposeNum > 0 ? { recipeId: composeRef.refId, canComposeNum } : undefined;
    this.com.tm('btn_compose').enabled = !!this.composeInfo;
  }

  private get row(): Partial<AnyGoodsRow> {
    return DI.ModelMgr.ModelBag.getRefByRefId(this.refId) ?? {};
  }

  private showItemFrom(): void {
    DI.CtrlMgr.CtrlBag.showItemFrom(this.refId);
  }

  /** Opens the codex page of the hero that these goods are, or are fragments of. */
  private showItemDetail(): void {
    const { refId, initialStar } = this.row;
    const entry = DI.Ref.RefMgrcollectRef.getRef(['monsterRefId', 'star'], refId, initialStar);
    if (!entry) {
      this.log('没找到图鉴信息', this.refId);
      return;
    }
    this.unload();
    DI.CtrlMgr.CtrlHero.bookInfo.load({ data: entry, list: [entry] });
  }

  private callUse(): void {
    if (useGoods(this.refId, this.count)) this.unload();
  }

  private previewSkills(): void {
    DI.CtrlMgr.CtrlBag.openBagBattleHorseSkilldingzhi({ refId: this.refId, state: 0 });
    this.unload();
  }

  private callSell(): void {
    DI.CtrlMgr.CtrlBag.showPanelItemSell({ refId: this.refId, number: this.count });
  }

  private callConvert(): void {
    DI.CtrlMgr.CtrlBag.showPanelItemConvert({ refId: this.refId, number: this.count });
  }

  /** Composes at once if only one piece is possible, else asks for the amount. */
  private async callCompose(): Promise<void> {
    if (!this.composeInfo) return;
    const { recipeId, canComposeNum } = this.composeInfo;
    if (canComposeNum > 1) {
      DI.CtrlMgr.CtrlBag.showPanelItemCompose({ refId: this.refId, number: canComposeNum });
      return;
    }
    // Prevents a second tap from composing with used-up ingredients.
    this.com.tm('btn_compose').enabled = false;
    await DI.ModelMgr.ModelBag.requestComposeItem([{ refId: recipeId, count: 1 }]);
    if (this.isValid) this.checkCanCompose();
  }
}
