/*
 * Lists the ornaments that can go into one slot of a hero, on top of the shared gear selection.
 * This layer supplies only what is particular to ornaments: their gear functions, the event that
 * reports changes, the hero and slot taken from its parameters, and the texts of a row. The rest
 * comes from the base class.
 */
import { GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { AttributeEffect } from '#app/ref/row-shapes';
import { GameConsts } from '#app/utils/attributes/game-consts';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import type { Component } from '#platform/ui/component';
import { GearChoice } from '../gear/gear-choice';
import { attributeText } from '../gear/gear-gain';
import type { Decoration, DecorationType } from './decoration';
import { ornaments } from './ornament-kind';

interface DecorationListPutOnMsg {
  type: DecorationType;
  /** The hero who will wear the ornament. */
  monsterUid: Int64;
}

/** Lets the player select an ornament for a slot of a hero. */
export class HeroDecorationListPutOn extends GameLayerProxy<DecorationListPutOnMsg> {
  override getUIClass = () => LayerHeroDecorationListPutOn;
  override getUrl = () => 'ui://武将/组件_武将_灵饰_灵饰更换';
}

class LayerHeroDecorationListPutOn extends GearChoice<DecorationListPutOnMsg, Decoration> {
  protected override readonly kind = ornaments;
  protected override readonly changes = DIEventType.DECORATION_LIST;

  protected override heroSlotOf({ monsterUid, type }: DecorationListPutOnMsg) {
    // Types and slots share one numbering, so the type passes through unchanged: jieZhi, 3, is
    // slot 3.
    return { heroId: monsterUid, slot: type };
  }

  protected override showPiece(row: Component, { uniqueId, getName }: Decoration): void {
    const { ModelDecoration } = DI.ModelMgr;
    row.tm('lb_name').text = FW.G_W(getName);
    // Without further arguments the model uses the piece's own level and star.
    row.tm('lb_base').text = `${FW.G_W('基础')}: ${textOf(ModelDecoration.getBaseProps(uniqueId))}`;
    row.tm('lb_random').text = `${FW.G_W('随机')}: ${textOf(ModelDecoration.getRandomProps(uniqueId))}`;
  }
}

/**
 * Joins the effects into one line. The default stands in for the undefined that the model returns
 * if it can't find the piece.
 */
function textOf(effects: Readonly<Record<number, AttributeEffect>> = {}): string {
  return GameConsts.mergeAttrsToList(effects).map(attributeText).join(' ');
}
