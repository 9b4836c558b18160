/*
 * Fills in the rune-specific parts of the shared gear chooser `GearChoice`: the kind of piece, the
 * event and the names of its controls. The proxy opens the layer with `RuneSlotParams`, from which
 * `heroSlotOf` derives the hero and slot. `showPiece` fills one row per rune with two nested
 * lists, whose rows are drawn by `showSkill` and `showAttribute`.
 */
import { GameLayerProxy } from '#app/base/game-layer';
import { UIExtendUtil } from '#app/base/ui-extend-util';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { showShortAttribute } from '#app/game/bag/popups/show-attribute';
import { GearChoice } from '#app/game/hero/gear/gear-choice';
import type { RefRow } from '#app/ref/ref-rows';
import { Utils } from '#app/utils/utils';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import type { Rune } from './rune';
import { runes } from './rune-kind';
import type { RuneSlotParams } from './rune-slot';
import { openSkillOnTap } from './show-rune';

/** Key of the rune whose sources are shown to players who need more runes. */
const commonRune = 'rune_lu_se_fu_wen';

/** Lets the player choose a rune for a slot of a hero. */
export class RunePutOnDown extends GameLayerProxy<RuneSlotParams> {
  override getUIClass = () => LayerRunePutOnDown;
  override getUrl = () => 'ui://装备天命工坊/组件_天命列表';
}

class LayerRunePutOnDown extends GearChoice<RuneSlotParams, Rune> {
  protected override readonly kind = runes;
  protected override readonly changes = DIEventType.RUNE_LIST;
  protected override readonly names = { list: 'list_mid', putOn: 'btn_put_on', takeOff: 'btn_put_down' };
  protected override readonly staysAfterTakeOff = true;

  override init(): void {
    super.init();
    this.com.tm('btn_more').setClick(() => {
      // The table must have a row with this key, because the result is destructured without a
      // check.
      const { refId } = DI.Ref.RefMgrruneRef.getRef('key', commonRune)!;
      DI.CtrlMgr.CtrlBag.showItemFrom(refId);
    });
  }

  protected override heroSlotOf({ monsterUniqueId, leftOrRight }: RuneSlotParams) {
    // Without a hero the id becomes 0, the same value `Rune.monsterUniqueId` gives for a rune
    // nobody wears.
    return { heroId: monsterUniqueId ?? 0, slot: leftOrRight };
  }

  protected override showPiece(row: Component, { skillRefs, propRefs }: Rune): void {
    const skills = row.tm('list_skill', List);
    skills.init(this, this.showSkill);
    // Ids without a row in the tables are `undefined` here; dropping them lets `showSkill` read
    // name and level unchecked.
    skills.update(skillRefs.filter(Boolean));
    skills.visible = skills.numItems > 0;
    const attributes = row.tm('list_add', List);
    attributes.init(this, this.showAttribute);
    attributes.update(propRefs.filter(Boolean));
  }

  private showSkill(_index: number, row: Component, skill: RefRow<'skillRef'>): void {
    UIExtendUtil.setText(row.tm('lb_name'), `[${FW.G_W(skill.name)}]`, Utils.getSkillColor(skill.level));
    openSkillOnTap(row, skill, this.proxy);
  }

  private showAttribute(_index: number, row: Component, { effect }: RefRow<'runePropertyRef'>): void {
    // The first effect stands for the attribute, as it does in the score of `Rune`.
    showShortAttribute(row, effect[0]);
  }
}
