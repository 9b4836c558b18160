/*
 * Fills the equipment and rune slots of one hero and opens the matching dialog when a slot is
 * tapped. The constructor binds the slots once, and `show` then has to supply a hero before any
 * tap, because the handlers read the current `hero` when they run. Drawing the equipment also
 * determines `hasBetter`, which sets both the label and the action of the button for all
 * equipment. Changes go out as requests or through dialogs, and the slots are redrawn only by
 * another call of `show`.
 */
import { DI } from '#app/controller/di';
import { EquipInfoState, EquipPutOnOrTakeOffType } from '#app/enum/equip';
import { CmdLeftOrRightVO } from '#app/generated/enums';
import type { CmdMonsterVO } from '#app/generated/messages';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { FW } from '#framework/fw';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';
import type { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import { GearSlot } from '../gear/gear-slot';
import { lockText, unlocks } from '../gear/unlocks';
import { equipmentRow, equipmentTypes } from '../growth/gear-readiness';

/**
 * `runeLocks` and `runes` are read with the index of a side in this list, so all three must keep
 * the same order.
 */
const sides = [CmdLeftOrRightVO.left, CmdLeftOrRightVO.right] as const;
const runeLocks = ['装备格左', '装备格右'];

/** A hero's equipment and runes, and the button that replaces all equipment at once. */
export class WornGear {
  private hero!: CmdMonsterVO;
  /**
   * Parallel to `equipmentTypes`: the slot at index `at` shows the type at the same index.
   */
  private readonly equipment: readonly GearSlot[];
  private readonly runes: readonly GearSlot[];
  /**
   * Whether at least one slot could get something better, as of the last `show`.
   */
  private hasBetter = false;

  constructor(
    private readonly com: Component,
    private readonly proxy: AnyProxy,
  ) {
    this.equipment = equipmentTypes.map(type => this.slotOf('equip', type, () => this.openEquipment(type)));
    this.runes = sides.map(side => this.slotOf('rune', side, () => this.openRune(side)));
    com.tm('btn_one_equip').setClick(this.changeAll, this);
  }

  /**
   * Finds the slot's components by name. Kind `rune` and number 2, for example, lead to
   * `btn_rune_2`, `com_rune_2` and `icon_rune_add_2`.
   */
  private slotOf(kind: string, number: number, open: () => void): GearSlot {
    const { com } = this;
    com.tm(`btn_${kind}_${number}`).setClick(open);
    return new GearSlot(com.tm(`com_${kind}_${number}`, ViewGoods), com.tm(`icon_${kind}_add_${number}`));
  }

  show(hero: CmdMonsterVO): void {
    this.hero = hero;
    this.showEquipment();
    this.showRunes();
  }

  // ---- Equipment

  private showEquipment(): void {
    const { com, hero } = this;
    const { ModelHero } = DI.ModelMgr;
    // Reset first, because the loop can only turn it on. Otherwise one hero's result would carry
    // over to the next.
    this.hasBetter = false;
    equipmentTypes.forEach((type, at) => {
      const worn = this.wornOfType(type);
      const hasBetter = ModelHero.getHeroCanEquipByType(hero, type).num > 0;
      this.equipment[at].show(hero.monsterUniqueId, worn?.equipmentRefId ?? 0, hasBetter);
      this.hasBetter ||= hasBetter;
      const levels = com.tm(`com_lv_${type}`);
      const [smelted, refined] = [
        ModelHero.getEquipeCastingLv(hero, type),
        ModelHero.getEquipeRefineLv(hero, type),
      ];
      // Hides both level badges of an empty slot together, whatever the levels below are.
      levels.visible = !!worn;
      levels.tm('组件_熔炼等级').visible = smelted > 0;
      levels.tm2('组件_熔炼等级.文本_等级', Label).setVar('lv', smelted).flushVars();
      levels.tm('组件_精炼等级').visible = refined > 0;
      levels.tm2('组件_精炼等级.文本_等级').text = `+${refined}`;
    });
    // Has to follow the loop, since a single slot with something better is enough for the label to
    // offer putting on.
    com.tm('btn_one_equip').text = FW.G_W(this.hasBetter ? '一键穿戴' : '一键卸下');
  }

  private wornOfType(type: number) {
    // A piece without a table row has no type and so matches no slot.
    return this.hero.equipments.find(piece => equipmentRow(piece)?.type === type);
  }

  private openEquipment(type: number): void {
    const { hero } = this;
    const { CtrlEquip } = DI.CtrlMgr;
    const worn = this.wornOfType(type);
    // Stays undefined if nothing is worn or no details are found. Both cases open the selection
    // for this type instead of the details.
    const equip = worn && DI.ModelMgr.ModelEquip.getEquipVo(worn.equipmentUniqueId);
    if (equip) CtrlEquip.EquipInfo.load({ equip, state: EquipInfoState.onHero, cmdMonsterVO: hero });
    else CtrlEquip.EquipPutOnDown.load({ monsterUniqueId: hero, equipType: type });
  }

  private changeAll(): void {
    const { PutOn, TakeOff } = EquipPutOnOrTakeOffType;
    const { monsterUniqueId, equipments } = this.hero;
    // With nothing better and nothing worn, neither putting on nor taking off would have an
    // effect.
    if (!this.hasBetter && !equipments.length) {
      DI.showTipFW('暂无可穿戴的装备');
      return;
    }
    // The second of two quick taps can come before the button shows that nothing better is left.
    if (this.hasBetter && !this.canImprove()) return;
    // The answer isn't awaited. `hasBetter` picks the direction, so the request matches the label
    // on the button.
    void DI.ModelMgr.ModelEquip.CmdEquipmentOncePutOnOrTakeOffReqMsg(
      this.hasBetter ? PutOn : TakeOff,
      monsterUniqueId,
    );
  }

  private canImprove(): boolean {
    // Asks the cache again, because `this.hero` remains the object that was last passed to `show`.
    // A hero who is no longer cached can't be improved.
    const hero = DI.CacheMgr.getCmdMonsterVO(this.hero.monsterUniqueId);
    return (
      !!hero && equipmentTypes.some(type => DI.ModelMgr.ModelHero.getHeroCanEquipByType(hero, type).num > 0)
    );
  }

  // ---- Runes

  private showRunes(): void {
    const { com, hero } = this;
    sides.forEach((side, at) => {
      const lock = this.runeLock(side);
      const worn = hero.rune.find(({ leftOrRightVO }) => leftOrRightVO === side);
      // A locked slot skips the search and never advertises a better rune.
      const hasBetter = !lock && DI.ModelMgr.ModelHero.getHeroCanRuneByType(hero, side).num > 0;
      com.setSelectedPage(runeLocks[at], lock ? '未解锁' : '已解锁');
      com.tm(`lb_lock_rune_${side}`).text = lock;
      this.runes[at].show(hero.monsterUniqueId, worn?.runeRefId ?? 0, hasBetter);
    });
  }

  /**
   * Returns why a slot is locked, or an empty text. A slot with a rune stays open even after the hero's levels were
   * reset.
   */
  private runeLock(side: CmdLeftOrRightVO): string {
    if (this.hero.rune.some(({ leftOrRightVO }) => leftOrRightVO === side)) return '';
    return lockText(this.hero, side === CmdLeftOrRightVO.left ? unlocks.leftRune() : unlocks.rightRune());
  }

  private openRune(side: CmdLeftOrRightVO): void {
    // Determined again at the tap, so the answer follows the hero's current state and not the page
    // drawn earlier.
    const lock = this.runeLock(side);
    if (lock) {
      DI.showTip(lock);
      return;
    }
    const { monsterUniqueId, rune: runes } = this.hero;
    const worn = runes.find(({ leftOrRightVO }) => leftOrRightVO === side);
    const rune = worn ? DI.ModelMgr.ModelRune.getRuneVo(worn.runeUniqueId) : undefined;
    // Serves both dialogs. `rune` is undefined for an empty slot or if the rune's details aren't
    // found, and then the selection opens.
    const params = { rune, leftOrRight: side, monsterUniqueId, type: 0 };
    if (rune) DI.CtrlMgr.CtrlRune.openRuneInfo(this.proxy, params);
    else DI.CtrlMgr.CtrlRune.RunePutOnDown.load(params);
  }
}
