/*
 * Previews the kind that the chosen bead becomes by smelting, with the raised fixed attribute and
 * the cost, and sends the request. show() only computes a preview from the tables and settings,
 * while smelt() sends nothing but the bead's id. After success the view switches to the details
 * page.
 */
import { DI } from '#app/controller/di';
import { showNeed } from '#app/game/hero/gear/gear-cost';
import { FW } from '#framework/fw';
import { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import { fixedOf } from '../aptitudes';
import { showKind } from '../show-bead';
import type { LayerJewelFourGuard } from './four-guard';
import { GuardPage } from './guard-page';

/** Page to smelt the chosen bead into a better kind, which also raises its fixed attribute. */
export class BeadSmelting {
  private readonly com: Component;

  constructor(private readonly view: LayerJewelFourGuard) {
    this.com = view.com.tm('宝珠神炼', Component);
    this.com.tm('按钮_神炼').setClick(this.smelt, this);
  }

  show(): void {
    const { com } = this;
    const { bead } = this.view;
    const { ModelJewel } = DI.ModelMgr;
    const { RefMgrpreciousBeadRef, RefMgrpreciousBeadAttributeRef } = DI.Ref;
    const kind = bead && ModelJewel.kindOf(bead);
    const next = kind?.smeltNextRefId && RefMgrpreciousBeadRef.getRef('refId', kind.smeltNextRefId);
    // Without a bead or a better kind the page keeps its former contents.
    if (!bead || !next) return;
    showKind(com.tm('宝珠1', Component), kind);
    showKind(com.tm('宝珠2', Component), next);
    const fixed = fixedOf(bead);
    const value = fixed?.attributeValue ?? 0;
    // The gain is a percentage of the current value, rounded down. A value of 250 with a setting
    // of 15 gives 37.5, so 37 is added and 287 is shown as the new value.
    const add = Math.floor(0.01 * value * ModelJewel.setting('smeltFixedAddPercent'));
    // The better kind names its own fixed attribute, so the name on the right is looked up
    // separately from the one on the left.
    const nextFixed = RefMgrpreciousBeadAttributeRef.getRef('refId', next.fixedAttributeRefId);
    com.tm('文本_神炼加成描述', Label).setVar('add', add).flushVars();
    com.tm('文本_资质描述').text = FW.G_W(fixed?.row.name ?? '');
    com.tm('文本_当前加成').text = String(value);
    com.tm('文本_资质描述1').text = FW.G_W(nextFixed?.name ?? '');
    com.tm('文本_神炼加成').text = String(value + add);
    // Only the first entry of the cost setting is shown.
    showNeed(com.tm('icon'), com.tm('文本_消耗数量'), ModelJewel.setting('smeltCost')[0]);
  }

  private async smelt(): Promise<void> {
    const { bead } = this.view;
    if (!bead) return;
    const isDone = await DI.ModelMgr.ModelJewel.requestSmeltJewel(bead.beadUniqueId);
    // The view may have been closed during the request, so it is checked before the page is
    // changed. After a refusal the player stays on this page.
    if (isDone && this.view.isValid) this.view.openPage(GuardPage.details);
  }
}
