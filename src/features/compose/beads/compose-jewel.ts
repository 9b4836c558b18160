import { DI } from '#app/controller/di';
import { NormalInfoType } from '#app/enum/help-text';
import { showNeed } from '#app/game/hero/gear/gear-cost';
import type { CmdPreciousBeadVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import { askBeforeLoss } from '#app/widgets/choices/ask-before-loss';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';
import type { ComposeMainParams } from '../compose-main';
import { WorkshopTab, WorkshopTabProxy } from '../workshop-tab';
import { type BeadSlots, beadPicker, inSlots, slotCount } from './bead-places';

type Kind = RefRow<'preciousBeadRef'>;
type Attribute = RefRow<'preciousBeadAttributeRef'>;

/** Values of the column `type`: fixed and additional attributes. */
const [fixed, extra] = [1, 2];
const types = [1, 2, 3, 4];
/** Orders that are selected automatically. The player has to select better beads himself. */
const ordersToAdd = [1, 2, 3];
/** From purple on, the player has to confirm that he loses his beads. */
const preciousOrder = 3;

/** Combines three beads into a better one. */
export class ComposeJewel extends WorkshopTabProxy<ComposeMainParams> {
  override getUIClass = () => TabComposeJewel;
  override getUrl = () => 'ui://装备天命工坊/组件_宝珠_宝珠合成';
}

class TabComposeJewel extends WorkshopTab<ComposeJewel> {
  override readonly tables = ['preciousBeadAttributeRef', 'preciousBeadRef'] as const;
  protected override readonly help = NormalInfoType.baozhuhecheng;

  private _chooses: BeadSlots = inSlots([]);

  override init(params: ComposeMainParams): void {
    super.init(params);
    const { com } = this;
    for (let place = 1; place <= slotCount; place++) {
      com.tm2(`按钮_宝珠${place}`).setClick(this.choose, this);
    }
    com.tm('按钮_一键添加').setClick(this.onClickOneKeyAdd, this);
    com.tm('按钮_合成').setClick(this.onClickCompound, this);
    com
      .tm('按钮_一键合成')
      .setClick(() =>
        DI.CtrlMgr.CtrlCompose!.openJewelOneKeyCompound(() =>
          this.ask(() => DI.ModelMgr.ModelJewel.requestOneKeyCompoundJewel()),
        ),
      );
    com.tm('list', List).init(this, this.showAttribute);
    this.refresh();
  }

  /** Shows the selected beads, without those that were used up or locked in the meantime. */
  override refresh(): void {
    const { com } = this;
    const { picked, ids } = beadPicker(this._chooses);
    this._chooses = inSlots(ids);
    for (let place = 1; place <= slotCount; place++) {
      const bead: CmdPreciousBeadVO | undefined = picked[place - 1];
      com.tm2(`链接${place}`).setSelectedPage('连接', !!bead);
      com.setSelectedPage(`${place}`, !!bead);
      if (bead) com.tm2(`com_icon${place}`, ViewGoods).updateByVO(bead);
    }
    this.updateJewel(picked.length === slotCount ? DI.ModelMgr.ModelJewel.kindOf(picked[0]) : undefined);
  }

  private take(places: BeadSlots): void {
    if (!this.isValid) return;
    this._chooses = places;
    this.refresh();
  }

  // ---- Result

  /** Shows the result, which the first bead decides. */
  private updateJewel(first: Kind | undefined): void {
    const { com } = this;
    const next = first && DI.Ref.RefMgrpreciousBeadRef.getRef('refId', first.compoundNextRefId);
    for (const controller of ['4', '选中']) com.setSelectedPage(controller, !!next);
    for (const name of ['icon', '文本_消耗']) com.tm2(name).visible = !!next;
    if (!next) return;
    com.tm('com_icon4', ViewGoods).updateByRefId(next.refId);
    com.tm('文本_描述', Label).setVar('name', FW.G_W(next.name)).setVar('num', next.beadOrder).flushVars();
    const possible = getRandomAttr(next.beadOrder).filter(
      ({ type, refId }) => type !== fixed || refId === next.fixedAttributeRefId,
    );
    com.tm('list', List).update(possible);
    showNeed(com.tm('icon'), com.tm('文本_消耗'), first.compoundCost[0]);
  }

  private showAttribute(_index: number, row: Component, attribute: Attribute): void {
    const { name, attributeOrder, fixedVal, randomMinVal, randomMaxVal } = attribute;
    row.setSelectedIndex('品质', attributeOrder);
    row.tm('文本_描述').text = `【${FW.G_W(name)}】`;
    row.tm('文本_加成').text = fixedVal ? String(fixedVal) : `${randomMinVal}~${randomMaxVal}`;
  }

  // ---- Selection and combination

  private choose(): void {
    DI.CtrlMgr.CtrlCompose!.openJewelChoose([this._chooses, places => this.take(places)]);
  }

  /** Selects three beads of the same kind, of the lowest order that has them. */
  private onClickOneKeyAdd(): void {
    const picker = beadPicker([]);
    for (const order of ordersToAdd) {
      for (const type of types) {
        picker.filter = bead => {
          const kind = DI.ModelMgr.ModelJewel.kindOf(bead);
          return kind?.beadOrder === order && kind.type === type;
        };
        if (picker.spare.length < slotCount) continue;
        picker.fill();
        this.take(inSlots(picker.ids));
        return;
      }
    }
    DI.showTipFW('宝珠数量不足');
  }

  private onClickCompound(): void {
    const { picked, ids } = beadPicker(this._chooses);
    const { ModelJewel } = DI.ModelMgr;
    const send = () => this.ask(() => ModelJewel.requestCompoundJewel(ids));
    if (picked.length < slotCount) DI.showTipFW('未选择三个合成宝珠');
    else if ((ModelJewel.kindOf(picked[0])?.beadOrder ?? 0) < preciousOrder) void send();
    else askBeforeLoss(ModelJewel.materials, picked, send);
  }

  /** Sends a request, and clears the slots if it succeeds. */
  private async ask(request: () => Promise<unknown>): Promise<void> {
    if (await this.askOnce(request)) this.take(inSlots([]));
  }
}

/** Possible attributes for an order of beads: the fixed ones, then the additional ones, with the higher grade first. */
function getRandomAttr(order: number): Attribute[] {
  const rows = DI.Ref.RefMgrpreciousBeadAttributeRef;
  const ofGrade = (type: number, grade: number) => rows.getTlRef(['type', 'attributeOrder'], type, grade);
  return [...ofGrade(fixed, order), ...ofGrade(extra, order), ...ofGrade(extra, order - 1)];
}
