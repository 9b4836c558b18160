/*
 * Passes skills from a chosen source horse on to the ridden horse. The right side shows the ridden
 * horse, whose skills can be locked by a tap, and the left side shows the source with marks that
 * compare its skills with those on the right. The number of locks decides the cost. After a
 * successful transfer the source is dropped and both sides are drawn again, which also removes
 * locks whose skill has changed.
 */
import { DI } from '#app/controller/di';
import { NormalInfoType } from '#app/enum/help-text';
import type { CmdBattleHorseVO } from '#app/generated/messages';
import { findRow } from '#app/utils/attributes/fight-power-utils';
import type { Int64 } from '#framework/proto/int64';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { emptySlot, type HorseSkillSlot } from '../stable/horse-info';
import { showStall } from '../widgets/show-horse';
import { fillSkill } from '../widgets/show-skills';
import { ViewBattleHorseSkilltem } from '../widgets/view-battle-horse-skilltem';
import { confirmLosingHorses } from './confirm-losing-horses';
import { HorseTab, HorseTabProxy } from './horse-tab';

/** Tab to transfer the skills of one horse to another. The first horse is lost. */
export class BattleHorseGenetics extends HorseTabProxy {
  override getUIClass = () => TabBattleHorseGenetics;
  override getUrl = () => 'ui://战马系统/组件_战马_技能遗传';
}

/** Pages of the icon in the corner of skills. */
const marks = { locked: 0, unlocked: 1, better: 2, worse: 3, unknown: 4 } as const;
/** Pixels between price and title of the button. */
const gap = 9;

class TabBattleHorseGenetics extends HorseTab<BattleHorseGenetics> {
  private source: CmdBattleHorseVO | undefined;
  /** Locked skill ids by slot. `lockedOf` is the horse that has them. */
  private readonly locked = new Map<number, number>();
  /**
   * Together with the skill ids in `locked`, this tells on the next update whether the locks still
   * apply, as they are kept when the tab is left.
   */
  private lockedOf: Int64 = 0;

  override init(): void {
    const { com } = this;
    const { CtrlBattleHorse, CtrlNormal } = DI.CtrlMgr;
    com.tm('按钮_技能遗传帮助').setClick(() => CtrlNormal.showInfoDialog(NormalInfoType.zhanmajinengyichuan));
    com.tm('组件_战马形象左.按钮_战马').setClick(() =>
      CtrlBattleHorse.openBattleHorseGeneticsList({
        _selectUniqueId: this.ridden?.uniqueId ?? 0,
        _callbackCaller: this,
        _callback: this.choose,
      }),
    );
    com.tm('按钮_战马遗传消耗').setClick(this.transfer, this);
    // Only this list has a tap handler, because only skills of the ridden horse can be locked.
    com.tm('技能列表右', List).of(ViewBattleHorseSkilltem).init(this, this.showOwnSkill, this.lock);
    com.tm('技能列表左', List).of(ViewBattleHorseSkilltem).init(this, this.showGivenSkill);
  }

  override enter(): void {
    super.enter();
    this.listen(DI.CacheMgr.changed, 'CmdPlayerVO', this.updateCost);
    // Must come before `updateView`: it removes outdated locks, and the cost is looked up by the
    // number of locks that remain.
    this.updateRideBattleHorse();
    this.updateView();
  }

  override exit(): void {
    this.source = undefined;
  }

  updateView(): void {
    this.updateBattleHorse();
    this.updateCost();
  }

  private choose(horse: CmdBattleHorseVO): void {
    this.source = horse;
    this.updateView();
  }

  // ---- Target horse

  private updateRideBattleHorse(): void {
    const { ridden } = this;
    const slots = slotsOf(ridden);
    showStall(this.com.tm('组件_战马形象右', Component), ridden, this.proxy);
    // Removes locks that belong to another horse, or to skills that are gone.
    const isThere = (slot: number, skill: number) =>
      slots.some(({ cmd }) => cmd.index === slot && cmd.refId === skill);
    for (const [slot, skill] of this.locked) {
      // A lock survives only if the same horse is ridden and the slot still holds the same skill.
      // Without a horse there are no slots, so all locks go.
      if (this.lockedOf !== ridden?.uniqueId || !isThere(slot, skill)) this.locked.delete(slot);
    }
    this.lockedOf = ridden?.uniqueId ?? 0;
    this.com.tm('技能列表右', List).update(slots);
  }

  private showOwnSkill(_index: number, item: ViewBattleHorseSkilltem, slot: HorseSkillSlot): void {
    const { index, refId } = slot.cmd;
    const mark = this.locked.has(index) ? marks.locked : marks.unlocked;
    // An empty slot gets -1 instead of a page of `marks`. The horse is certain to exist here,
    // since `slotsOf` gives no slots without one.
    fillSkill(item, slot, { horse: this.ridden!, mark: refId === emptySlot ? -1 : mark });
  }

  private lock(_index: number, item: ViewBattleHorseSkilltem, { cmd }: HorseSkillSlot): void {
    const { index, refId } = cmd;
    // An empty slot has nothing to keep, and a lock on it would still change the cost.
    if (refId === emptySlot) return;
    if (!this.locked.delete(index)) this.locked.set(index, refId);
    item.setMark(this.locked.has(index) ? marks.locked : marks.unlocked);
    this.updateCost();
  }

  // ---- Source horse

  private updateBattleHorse(): void {
    this.com.setSelectedPage('目标战马', !!this.source);
    showStall(this.com.tm('组件_战马形象左', Component), this.source, this.proxy);
    this.com.tm('技能列表左', List).update(slotsOf(this.source));
  }

  private showGivenSkill(_index: number, item: ViewBattleHorseSkilltem, slot: HorseSkillSlot): void {
    const { refId } = slot.cmd;
    // Compares with the slots of the ridden horse as they are now, so without a ridden horse each
    // skill is marked as unknown.
    const mark = refId === emptySlot ? -1 : compare(refId, slotsOf(this.ridden));
    fillSkill(item, slot, { horse: this.source!, mark });
  }

  // ---- Transfer

  private updateCost(): void {
    const key = this.com.tm('按钮_战马遗传消耗');
    // The index is the number of locks: two locks read `costs[2]`. Only the first item of an entry
    // is shown, and text and icon are emptied if there is none.
    const costs = DI.Ref.setting('battleHorseConfigRef', 'lockBattleHorseSkillCost');
    const [cost] = costs[this.locked.size] ?? [];
    const label = key.tm('文本_消耗');
    const title = key.tm('title');
    label.text = cost ? String(cost.number) : '';
    key.tm('icon').icon = cost ? DI.ModelMgr.ModelBag.getResIconById(cost.refId) : '';
    // Uses the width after the new text was set, so the title follows prices of any length. A
    // label at 100 with a width of 30 puts the title at 139.
    title.x = label.x + label.width + gap;
  }

  private transfer(): void {
    const { source, ridden } = this;
    // Does nothing until both horses are known. The pair is fixed before the question, so a later
    // choice can't change which horse is used up.
    if (source && ridden) confirmLosingHorses([source], () => this.learn(ridden, source));
  }

  private async learn(ridden: CmdBattleHorseVO, source: CmdBattleHorseVO): Promise<void> {
    // The keys come in the order in which the player locked them. The comparison sorts them as
    // numbers; the default sort would put 10 before 2.
    const kept = [...this.locked.keys()].sort((one, other) => one - other);
    const isDone = await this.askOnce(() =>
      DI.ModelMgr.ModelBattleHorse.requestCmdBattleHorseSkillTransferReqMsg(
        ridden.uniqueId,
        source.uniqueId,
        kept,
      ),
    );
    // Without a successful answer the source stays chosen. If the tab was left meanwhile, `exit`
    // has already dropped the source and `enter` will draw the horses anew.
    if (!isDone || !this.isEnter) return;
    this.source = undefined;
    this.updateBattleHorse();
    this.updateRideBattleHorse();
  }
}

/** Slots for learnt skills. */
function slotsOf(horse: CmdBattleHorseVO | undefined): HorseSkillSlot[] {
  if (!horse) return [];
  return DI.ModelMgr.ModelBattleHorse.getBattleHorseInfo(horse.refId, horse, true).tlBattleHorseSkillInfo;
}

/**
 * Returns the mark of a skill: better or worse than the last one of its kind in these slots, or unknown to the horse.
 */
function compare(refId: number, known: readonly HorseSkillSlot[]): number {
  const { kind, quality, level } = skill(refId);
  // Empty slots are left out first, as they have no skill to look up.
  const alike = known
    .filter(({ cmd }) => cmd.refId !== emptySlot)
    .map(({ cmd }) => skill(cmd.refId))
    .findLast(other => other.kind === kind);
  if (!alike) return marks.unknown;
  // Quality decides before level: quality 4 at level 1 beats a known quality 3 at level 5. If both
  // are equal, the given skill is marked as better.
  const isBetter = alike.quality > quality || (alike.quality === quality && alike.level > level);
  return isBetter ? marks.worse : marks.better;
}

function skill(refId: number) {
  const { skill: id = 0, quality = 0, level = 0 } = findRow('battleHorseAttachedSkillRef', refId) ?? {};
  // Skills with the same value of `same` count as one kind, even if their ids differ.
  return { kind: findRow('skillRef', id, 'id')?.same, quality, level };
}
