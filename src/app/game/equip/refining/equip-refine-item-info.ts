/*
 * Shows a refining core and lets the player give it to a hero. Digits of `refId` yield the
 * equipment type and level, which select the row with the base effect, while rerolled attributes
 * come from the cached record of the core. The use button opens the choice of a hero, and the
 * chosen hero comes back through a global event that starts the request. The popup closes itself
 * only after that request succeeds.
 */
import { GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { GoodsPopup } from '#app/game/bag/popups/goods-popup';
import { attributeText } from '#app/game/hero/gear/gear-gain';
import { RequestMonsterEquipRefineTurnNew } from '#app/generated/requests';
import type { RefRow } from '#app/ref/ref-rows';
import type { AttributeEffect } from '#app/ref/row-shapes';
import { GameConsts } from '#app/utils/attributes/game-consts';
import { factsOf } from '#app/widgets/goods/goods-facts';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

export interface RefineCoreParams {
  data: { refId: number; number: number; id: Int64 };
  /** Whether to show the button that gives the core to a hero. */
  showUse: boolean;
}

/** Popup with a refining core: its level and attributes. Can give it to a hero. */
export class EquipRefineItemInfo extends GameLayerProxy<RefineCoreParams> {
  override getUIClass = () => LayerEquipRefineItemInfo;
  override getUrl = () => 'ui://装备精炼/组件_精炼核心';
}

class LayerEquipRefineItemInfo extends GoodsPopup<RefineCoreParams> {
  protected override refIdOf({ data }: RefineCoreParams): number {
    return data.refId;
  }

  protected override show(): void {
    const { com } = this;
    const { data, showUse } = this.shown;
    const { name, desc, quality } = factsOf(data.refId);
    const { type, level } = this.place;
    const row = DI.Ref.RefMgrequipRefineRef.getRef(['type', 'level'], type, level);
    // Qualities count from 1 and the pages from 0, so quality 1 selects page 0.
    com.setSelectedIndex('品质', quality - 1);
    com.setSelectedPage('可用', showUse);
    com.tm('com_icon', ViewGoods).updateByRefId(data.refId);
    com.tm('lb_name').text = FW.G_W(name);
    com.tm('lb_level').text = `${FW.G_W('精炼')}+${level}`;
    com.tm('lb_desc').text = FW.G_W(desc);
    // Only the first base effect has a line. If no row matches the type and level, the line keeps
    // its present content.
    if (row) showAttribute(com.tm('icon_base'), com.tm('lb_base'), row.effect[0]);
    const list = com.tm('list_attr', List);
    list.init(this, (_index, line: Component, effect: AttributeEffect) =>
      showAttribute(line.tm('icon'), line.tm('lb_attr'), effect),
    );
    list.update(this.attributesAt(row));
    // Only the type is passed on, not the core. `useOn` adds the core's id once a hero has been
    // chosen.
    com.tm('btn_use').setClick(() => DI.CtrlMgr.CtrlHero.openLayerEquipRefineTurnSelect(0, this.place.type));
  }

  override enter(): void {
    this.listen(DI.DIEvent, DIEventType.SELECT_REFINE_TURN_ITEM, this.useOn);
  }

  /** Equipment type and refining level, encoded in the core's `refId`. */
  private get place(): { type: number; level: number } {
    // The last two digits are the level and the one before them is the type: 3100215 gives type 2
    // and level 15. This holds for levels up to 99 and types up to 9.
    const { refId } = this.shown.data;
    return { type: Math.floor(refId / 100) % 10, level: refId % 100 };
  }

  /** The core's rerolled attributes, or else the initial ones. */
  private attributesAt(row: RefRow<'equipRefineRef'> | undefined): AttributeEffect[] {
    const { RefMgrequipRefineRef, RefMgrequipRefineAttrRef } = DI.Ref;
    // A core without a cached record counts as never rerolled, so its initial attributes are
    // shown.
    const rolled = DI.CacheMgr.getCmdEquipRefineCoreVO(this.shown.data.id)?.attrList ?? [];
    // Takes the last step up to the core's level that has extra effects, so the rows must be in
    // ascending level order.
    const first = RefMgrequipRefineRef.getTlRef('type', row?.type)
      .filter(({ level, extraEffect }) => level <= (row?.level ?? 0) && extraEffect.length)
      .at(-1)?.extraEffect;
    // The initial attributes fix the number of places. With initial ids 11 and 12 and rerolled
    // values 0 and 25, the result uses 11 and 25.
    return (first ?? []).flatMap(
      (attr, at) => RefMgrequipRefineAttrRef.getRef('refId', rolled[at] || attr)?.effect ?? [],
    );
  }

  private async useOn(monsterUniqueId: Int64): Promise<void> {
    const coreUniqueId = this.shown.data.id;
    // Without a successful answer the popup stays open and no message appears, so the player can
    // choose again.
    if (!(await DI.Net.send(new RequestMonsterEquipRefineTurnNew({ monsterUniqueId, coreUniqueId })))) return;
    DI.showTipFW('使用成功');
    // The popup may have been closed while the request was running, so it is unloaded only if it
    // still exists.
    if (this.isValid) this.unload();
  }
}

function showAttribute(icon: { icon: string }, label: { text: string }, effect: AttributeEffect): void {
  icon.icon = GameConsts.getAttrIcon(effect.type);
  label.text = attributeText(effect);
}
