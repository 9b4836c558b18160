/*
 * Shows what the next enhancement stage of the chosen bead brings and costs, collects the beads to
 * spend and sends the request. show() builds the list of needs, and the picks live inside its bead
 * entries until the next show(). A tap on such an entry opens the selection dialog, whose answer
 * is written back into the entry. enhance() then checks every need and sends the picked ids.
 */
import { UIExtendUtil } from '#app/base/ui-extend-util';
import { DI } from '#app/controller/di';
import { textColor } from '#app/enum/colours';
import type { CmdPreciousBeadVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { fixedOf } from '../aptitudes';
import { ExchangeMode, JewelExtend } from '../extend/jewel-extend';
import { showKind, showPictureOfBead } from '../show-bead';
import type { LayerJewelFourGuard } from './four-guard';
import { type BeadNeed, pickedFor, SelectJewelMaterials } from './select-materials';

type Need = BeadNeed | Goods;

/**
 * Tells the two kinds of cost apart by a field that only bead needs may have. A field named order
 * on plain items would break this.
 */
const isBeads = (need: Need): need is BeadNeed => 'order' in need;

/** Pictures that stand for a bead of any type, by order. */
const anyBead = ['', '绿色', '蓝色', '紫色', '橙色', '红色', '金色'].map(colour => `${colour}随机宝珠.png`);

/** Page to enhance the chosen bead. */
export class BeadEnhancement {
  private readonly com: Component;
  /** Beads and items that the enhancement costs, in the order of the table. */
  private needs: readonly Need[] = [];

  constructor(private readonly view: LayerJewelFourGuard) {
    this.com = view.com.tm('宝珠强化', Component);
    this.com.tm('按钮_强化').setClick(this.enhance, this);
    this.com.tm('按钮_传承').setClick(() => {
      if (view.bead) {
        view.proxy.addPanel(JewelExtend, [ExchangeMode.inherit, view.bead.beadUniqueId, view.chooseBead]);
      }
    });
    this.com.tm('list_cost', List).init(this, this.showNeed, this.pick);
  }

  /** Shows the next stage and its cost. Clears the beads that were picked before. */
  show(): void {
    const { com } = this;
    const { bead } = this.view;
    const kind = bead && DI.ModelMgr.ModelJewel.kindOf(bead);
    if (!kind) return;
    showKind(com.tm('宝珠1', Component), kind);
    // At the highest stage nextOf() returns the same kind, so both pictures are alike.
    showKind(com.tm('宝珠2', Component), nextOf(kind));
    const fixed = fixedOf(bead);
    com.tm('文本_属性').text = FW.G_W(fixed?.row.name ?? '');
    com.tm('文本_当前').text = String(fixed?.attributeValue ?? 0);
    com.tm('文本_增加').text = String(kind.enhanceAddFixedVal);
    // Each bead cost is copied and gets its own empty selectIds, so picks never end up in the
    // shared table row. Item costs are used as they are, since nothing is written to them here.
    this.needs = [...kind.beadCost.map(need => ({ ...need, selectIds: [] })), ...kind.itemCost];
    this.showNeeds();
  }

  private showNeeds(): void {
    this.com.tm('list_cost', List).update(this.needs);
  }

  private showNeed(_index: number, row: Component, need: Need): void {
    const cell = row.tm('com_icon', ViewGoods);
    row.setSelectedPage('可选', isBeads(need) && need.selectIds.length < need.num);
    if (!isBeads(need)) {
      // For items the text is the needed amount alone: with 3 owned and 5 needed it is "5" in red.
      const isShort = DI.ModelMgr.ModelBag.getBagItemNum(need.refId) < need.number;
      UIExtendUtil.setText(row.tm('title'), String(need.number), isShort ? textColor.Red : '');
      cell.updateByRefId(need.refId);
      cell.showTips = true;
      return;
    }
    const { order, sameType, num } = need;
    const type = this.view.bead && DI.ModelMgr.ModelJewel.kindOf(this.view.bead)?.type;
    const columns = ['type', 'beadOrder', 'enhanceStage'] as const;
    // A need for the same type shows the picture of that very type at stage 0. Otherwise, or if no
    // such row exists, the general picture for the order is used.
    const own = sameType ? DI.Ref.RefMgrpreciousBeadRef.getRef(columns, type, order, 0) : undefined;
    UIExtendUtil.setText(row.tm('title'), `${need.selectIds.length}/${num}`, '');
    cell.showTips = false;
    showPictureOfBead(cell, own?.icon ?? anyBead[order], order);
  }

  // ---- Materials

  private pick(_index: number, _row: Component, need: Need): void {
    const { bead, proxy } = this.view;
    if (!bead || !isBeads(need)) return;
    // Collects what the other needs already hold, so the dialog knows about it. If one need holds
    // beads 7 and 8 and the player taps a second one, 7 and 8 are passed as taken. Needs are
    // compared by identity, as two of them may have equal contents.
    const others = this.needs.filter(isBeads).filter(each => each !== need);
    const taken = others.flatMap(({ selectIds }) => selectIds);
    const take = (need: BeadNeed, ids: Int64[]) => {
      need.selectIds = ids;
      // The picks are stored in any case, but the list is redrawn only while the view is still
      // open.
      if (this.view.isValid) this.showNeeds();
    };
    proxy.addPanel(SelectJewelMaterials, [need, bead.beadUniqueId, take, taken]);
  }

  private isMet(bead: CmdPreciousBeadVO, need: Need): boolean {
    return isBeads(need)
      ? pickedFor(bead, need).length >= need.num
      : DI.ModelMgr.ModelBag.getBagItemNum(need.refId) >= need.number;
  }

  private async enhance(): Promise<void> {
    const { bead } = this.view;
    if (!bead) return;
    // Has to come before the check of the needs: every() is true for an empty list, so a bead
    // without a next stage and without costs would pass it.
    if (!DI.ModelMgr.ModelJewel.kindOf(bead)?.enhanceNextRefId) {
      DI.showTipFW('已经到达最高等级');
    } else if (!this.needs.every(need => this.isMet(bead, need))) {
      DI.showTipFW('道具不足');
    } else {
      const materials = this.needs.filter(isBeads).flatMap(need => pickedFor(bead, need));
      const isDone = await DI.ModelMgr.ModelJewel.requestEnhacneJewel(bead.beadUniqueId, materials);
      // Only a success refreshes the view. After a refusal this method leaves the picks in place
      // for another try.
      if (isDone && this.view.isValid) await this.view.refresh();
    }
  }
}

/** Returns the next stage, or the same one if it is the highest. */
function nextOf(kind: RefRow<'preciousBeadRef'>): RefRow<'preciousBeadRef'> {
  return DI.Ref.RefMgrpreciousBeadRef.getRef('refId', kind.enhanceNextRefId) ?? kind;
}
