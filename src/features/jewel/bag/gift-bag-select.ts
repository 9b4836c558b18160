/*
 * Lets the player choose extra attributes for the bead in a pack, then opens the pack with them.
 * The pack leads to a reward row, that to the kind of bead, and that to its fixed attribute, which
 * is shown above the choice. `chosen` holds the ids across tabs, so changing the class swaps the
 * offered rows but keeps earlier choices. `choose` replaces the array and calls `show`, which
 * redraws the marks and the count.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { GearTabs } from '#app/game/hero/gear/gear-tabs';
import type { RefRow } from '#app/ref/ref-rows';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { Aptitude, everyClass, perfectGrade } from '../bead-effects';
import { classTitles, heroClasses } from '../hero-classes';

export interface GiftBagParams {
  /** The pack to open, and how many of it. */
  refId: number;
  number: number;
  /** Number of attributes that the player chooses. */
  limitNum: number;
}

type Attribute = RefRow<'preciousBeadAttributeRef'>;

/** Dialog to open a pack with a perfect bead. The player chooses some of its attributes. */
export class JewelGiftBagSelect extends GameLayerProxy<GiftBagParams> {
  override getUIClass = () => PanelJewelGiftBagSelect;
  override getUrl = () => 'ui://背包/组件_背包_宝珠_自选礼包详情浮窗3';
}

class PanelJewelGiftBagSelect extends GameLayer<JewelGiftBagSelect> {
  override readonly tables = ['itemRewardRef', 'preciousBeadRef', 'preciousBeadAttributeRef'] as const;

  /**
   * Assigned in `init`, before the first call of `show`, which needs the chosen tab.
   */
  private classes!: GearTabs;
  /** Ids of the chosen attributes, from all tabs. */
  private chosen: readonly number[] = [];

  override init({ refId }: GiftBagParams): void {
    const { com } = this;
    com.tm('com_icon', ViewGoods).updateByRefId(refId);
    this.classes = new GearTabs(com.tm('list_tab', List), () => this.show());
    this.classes.show(classTitles);
    com.tm('list', List).initVirtualList(this, this.showAttribute, this.choose);
    com.tm('按钮_选择').setClick(this.confirm, this);
    const { fixed } = this;
    const name = DI.Ref.RefMgrpreciousBeadRef.getRef('refId', this.reward?.rewardId)?.name ?? '';
    com.tm('文本_名字').text = `${FW.G_W(name)}  ${FW.G_W('(完美)')}`;
    com.tm('文本_资质描述').text = FW.G_W(fixed?.name ?? '');
    com.tm('文本_资质值').text = String(fixed?.fixedVal ?? 0);
    this.show();
  }

  override onBackgroundClick(): void {
    this.unload();
  }

  private get reward(): RefRow<'itemRewardRef'> | undefined {
    return DI.Ref.RefMgritemRewardRef.getRef('itemRefId', this.proxy.initParams.refId);
  }

  /** Fixed attribute of the bead in the pack. */
  private get fixed(): Attribute | undefined {
    // If a row along the way is missing, the result is `undefined`, and `init` shows an empty name
    // and the value 0.
    const kind = DI.Ref.RefMgrpreciousBeadRef.getRef('refId', this.reward?.rewardId);
    return DI.Ref.RefMgrpreciousBeadAttributeRef.getRef('refId', kind?.fixedAttributeRefId);
  }

  // ---- Choice

  private show(): void {
    const { com, chosen, fixed, proxy } = this;
    const { type } = heroClasses[this.classes.chosen];
    // Offers extra attributes of the highest grade for the chosen class. Under `everyClass`, the
    // type of the fixed attribute is left out: if that type is 3, no row of type 3 appears there,
    // though tabs for single classes still offer theirs.
    const offered = DI.Ref.RefMgrpreciousBeadAttributeRef.getTlRef('monsterType', type).filter(
      row =>
        row.type === Aptitude.extra &&
        row.attributeOrder === perfectGrade &&
        (type !== everyClass || row.attributeType !== fixed?.attributeType),
    );
    com.tm('list', List).update(offered);
    com.tm('文本_选择').text = `${FW.G_W('选择')}  (${chosen.length}/${proxy.initParams.limitNum})`;
  }

  private showAttribute(_index: number, row: Component, { refId, name, fixedVal }: Attribute): void {
    row.tm('文本_资质描述').text = FW.G_W(name);
    row.tm('文本_资质值').text = String(fixedVal);
    row.setSelectedPage('选中', this.chosen.includes(refId));
  }

  private choose(_index: number, _row: Component, { refId }: Attribute): void {
    const { chosen } = this;
    const { limitNum } = this.proxy.initParams;
    // A second click on an attribute removes it, which is possible even at the limit. With a limit
    // of 2, a third attribute is refused with a message until one of the two is removed.
    if (chosen.includes(refId)) {
      this.chosen = chosen.filter(id => id !== refId);
    } else if (chosen.length < limitNum) {
      this.chosen = [...chosen, refId];
    } else {
      DI.showTip(StringUtil.format(FW.G_W('最多选择{0}条属性'), limitNum));
      return;
    }
    this.show();
  }

  private confirm(): void {
    const { chosen } = this;
    const { refId, number, limitNum } = this.proxy.initParams;
    // `choose` never goes beyond the limit, so past this check exactly `limitNum` attributes are
    // chosen, as long as the limit isn't negative.
    if (chosen.length < limitNum) {
      DI.showTipFW('请选择资质');
      return;
    }
    // One request covers all `number` packs with a single choice. The panel closes without waiting
    // for the answer.
    void DI.ModelMgr.ModelBag.requestUseItem(refId, number, this.reward?.id, [...chosen]);
    this.unload();
  }
}
