/*
 * Lets a player fill a hero's refining-skill slots and choose a learnt skill to forget. The hero's
 * record drives the popup: `enter` follows it, and `show` stores it and redraws both lists, the
 * price and the learn button from it. Learning sends just the hero and the first free slot, so the
 * skill itself isn't part of the request. Forgetting goes through a confirmation, which is a free
 * function that needs no more than the hero's id and the slot.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { followHero } from '#app/game/hero/gear/follow-hero';
import { canPay, showNeed } from '#app/game/hero/gear/gear-cost';
import type { CmdMonsterVO } from '#app/generated/messages';
import { RequestMonsterEquipRefineSkill, RequestMonsterEquipRefineSkillReset } from '#app/generated/requests';
import type { RefRow } from '#app/ref/ref-rows';
import { ViewSkilltem } from '#app/widgets/heroes/view-skilltem';
import { ResourceMgr } from '#engine/resource-mgr';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import { StringUtil } from '#framework/string-util';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { refineSetting } from './refinable';
import { unlockedSkillSlots } from './refine-cores';

type SkillInfo = RefRow<'equipRefineSkillInfoRef'>;

/** Popup to learn refining skills. Which skill the hero learns is random. */
export class EquipRefineSkill extends GameLayerProxy<Int64> {
  override getUIClass = () => LayerEquipRefineSkill;
  override getUrl = () => 'ui://装备精炼/组件_精炼技能';
}

class LayerEquipRefineSkill extends GameLayer<EquipRefineSkill> {
  override readonly closesForOthers = true;

  private hero!: CmdMonsterVO;

  override init(): void {
    const { com } = this;
    com.tm('list_skill', List).init(this, this.showSlot);
    com.tm('list', List).init(this, this.showSkill);
    com.tm('lb_tip').text = StringUtil.format(
      FW.G_W('四个部位精炼总等级达到{0}，各解锁一个位置'),
      refineSetting('skillLevels').join('、'),
    );
    com.tm('btn_learn').setClick(this.learn, this);
  }

  override enter(heroId: Int64): void {
    followHero(this, heroId, hero => this.show(hero));
    // The price depends on the bag, which can change without the hero changing, so a change of
    // items redraws with the stored hero.
    this.listen(DI.CacheMgr.changed, 'CmdItemVO', () => this.show(this.hero));
  }

  private show(hero: CmdMonsterVO): void {
    // Stored before anything is drawn, because `freeSlot`, `showSlot` and `showSkill` read
    // `this.hero`.
    this.hero = hero;
    const { com } = this;
    // Slots are numbered from 1, one per threshold: three levels in the setting give [1, 2, 3].
    com.tm('list_skill', List).update(refineSetting('skillLevels').map((_level, at) => at + 1));
    com.tm('list', List).update(DI.Ref.RefMgrequipRefineSkillInfoRef.getRefAll());
    showNeed(com.tm('icon_cost'), com.tm('lb_cost'), refineSetting('skillCost'));
    // Slot numbers start at 1, so a falsy value means that no slot is free. Graying is just the
    // display; `learn` checks the slot again.
    com.tm('btn_learn').grayed = !this.freeSlot;
  }

  /** First unlocked slot without a skill. */
  private get freeSlot(): number | undefined {
    // `level` in a learnt skill is the slot it occupies, not a strength. With two slots open and a
    // skill in slot 1, the places are [1, 2] and the result is 2. If slot 1 is freed later, it is
    // the first to be filled again.
    const { equipRefineSkill } = this.hero;
    const open = unlockedSkillSlots(this.hero, refineSetting('skillLevels'));
    const places = Array.from({ length: open }, (_, at) => at + 1);
    return places.find(place => !equipRefineSkill.some(({ level }) => level === place));
  }

  private showSlot(_index: number, cell: Component, place: number): void {
    const learnt = this.hero.equipRefineSkill.find(({ level }) => level === place);
    const isOpen = place <= unlockedSkillSlots(this.hero, refineSetting('skillLevels'));
    const info = learnt && DI.Ref.RefMgrequipRefineSkillInfoRef.getRef('refId', learnt.refId);
    // The two marks are independent: a learnt skill whose slot is locked at the current total
    // level keeps its icon but is grayed.
    cell.setSelectedPage('解锁', !!info);
    cell.grayed = !isOpen;
    if (info) cell.tm('icon').icon = ResourceMgr.handlePath(info.icon);
  }

  private showSkill(_index: number, row: Component, { refId, effectSkill }: SkillInfo): void {
    const skill = DI.Ref.RefMgrskillRef.getRef('id', effectSkill[0]);
    const learnt = this.hero.equipRefineSkill.find(each => each.refId === refId);
    row.tm('com_skill_icon', ViewSkilltem).updateByRefId(effectSkill[0]);
    row.tm('lb_name').text = FW.G_W(skill?.name ?? '');
    row.tm('lb_desc').text = FW.G_W(skill?.desc ?? '');
    row.setSelectedPage('选中', !!learnt);
    // The handler keeps the entry found when the row was drawn, so it does nothing for a skill the
    // hero hasn't learnt. The row has to be redrawn after a change for the slot to be right.
    row.tm('btn_reset').setClick(() => {
      if (learnt) {
        DI.CtrlMgr.CtrlHero.openLayerEquipRefineSkillReset({
          monsterUniqueId: this.hero.monsterUniqueId,
          level: learnt.level,
        });
      }
    });
  }

  private async learn(): Promise<void> {
    const { freeSlot: level, hero } = this;
    if (!level) {
      DI.showTipFW('精炼总等级不足，暂无空位');
      return;
    }
    if (!canPay([refineSetting('skillCost')])) return;
    const { monsterUniqueId } = hero;
    const request = new RequestMonsterEquipRefineSkill({ monsterUniqueId, level });
    // Nothing is redrawn here; that is left to the listeners set up in `enter`. A falsy answer
    // ends without a tip.
    if (await this.askOnce(() => DI.Net.send(request))) DI.showTipFW('领悟成功');
  }
}

interface RefineSkillSlot {
  monsterUniqueId: Int64;
  /** Slot of the skill, from 1. */
  level: number;
}

/** Asks whether to pay for forgetting a refining skill, which frees its slot. */
export function askToForgetSkill(place: RefineSkillSlot): void {
  // Takes just the amount, since the text names the currency itself. The setting must therefore be
  // priced in that currency.
  const { number } = refineSetting('skillResetCost');
  DI.CtrlMgr.CtrlTip.showPanelTip({
    tip: StringUtil.format(FW.G_W('是否花费{0}元宝遗忘该精炼技能？遗忘后可重新领悟'), number),
    isDouble: true,
    rightCallback: async () => {
      if (await DI.Net.send(new RequestMonsterEquipRefineSkillReset(place))) DI.showTipFW('遗忘成功');
    },
  });
}
