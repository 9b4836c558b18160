/*
 * Compares the base effect of a slot now and at the highest refining level, and lists its extra
 * attributes as they are at that level. The equipment type selects the refining data, while the
 * hero supplies the present level and attributes. The piece only adds an icon and a name, so an
 * empty slot can be previewed too.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { showNext } from '#app/game/hero/gear/gear-gain';
import type { ExtraAttribute } from '#app/game/hero/growth/refining';
import type { CmdEquipmentType } from '#app/generated/enums';
import { factsOf } from '#app/widgets/goods/goods-facts';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { showExtraAttribute } from './refine-step';

interface MaxPreviewParams {
  type: CmdEquipmentType;
  /** Piece in the slot. 0 if it is empty. */
  equipRefId: number;
  monsterUniqueId: Int64;
}

/** Popup with the bonuses of a slot at the highest refining level. */
export class EquipRefineMaxPreview extends GameLayerProxy<MaxPreviewParams> {
  override getUIClass = () => LayerEquipRefineMaxPreview;
  override getUrl = () => 'ui://装备精炼/组件_精炼满级预览';
}

class LayerEquipRefineMaxPreview extends GameLayer<EquipRefineMaxPreview> {
  override readonly closesForOthers = true;

  override init({ type, equipRefId, monsterUniqueId }: MaxPreviewParams): void {
    const { com } = this;
    const { ModelHero } = DI.ModelMgr;
    const hero = DI.CacheMgr.getCmdMonsterVO(monsterUniqueId);
    // The number of rows serves as the highest level. This needs one row for each level from 1
    // upwards, so that 15 rows mean +15.
    const highest = DI.Ref.RefMgrequipRefineRef.getTlRef('type', type).length;
    const level = hero ? ModelHero.getEquipeRefineLv(hero, type) : 0;
    com.tm('com_icon').visible = equipRefId > 0;
    if (equipRefId) com.tm('com_icon', ViewGoods).updateByRefId(equipRefId);
    com.tm('lb_name').text = equipRefId ? FW.G_W(factsOf(equipRefId).name) : '';
    com.tm('lb_level').text = `${FW.G_W('精炼')}+${highest}`;
    // `showNext` takes lists, so the single effect is wrapped. A level without an effect gives an
    // empty list rather than one that holds an empty value.
    const effectAt = (at: number) =>
      [ModelHero.getEquipRefineBaseEffect(type, at)].filter(effect => !!effect);
    showNext(com.tm('list_pro', List), effectAt(level), effectAt(highest));
    const list = com.tm('list_attr', List);
    // Gets the highest level instead of the present one, so each attribute is drawn as it will be
    // then.
    list.init(this, (_index, row: Component, attribute: ExtraAttribute) =>
      showExtraAttribute(row, attribute, highest),
    );
    list.update(ModelHero.getEquipRefineTlExtraEffect(type, hero));
  }
}
