/*
 * Fills the refining and smelting section of the equipment details once, while it is constructed.
 * Both levels are looked up by hero and equipment type, so they are 0 without a hero or for a
 * piece that can't be refined. The refining level then decides which extra attributes are
 * unlocked. Only if there is at least one are the attribute and skill lists filled.
 */
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { ExtraAttribute } from '#app/game/hero/growth/refining';
import type { CmdMonsterVO } from '#app/generated/messages';
import { GameConsts } from '#app/utils/attributes/game-consts';
import { HeroSkillInfo } from '#app/widgets/heroes/hero-skill-info';
import { ResourceMgr } from '#engine/resource-mgr';
import { FW } from '#framework/fw';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';
import { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';
import type { Equip } from './equip';
import { isRefinable, refineSkillAt, skillSlots } from './refining/refinable';

/** Part of the equipment details about refining and smelting. */
export class RefiningPart {
  /** Whether refining has unlocked an attribute that can be rerolled. */
  readonly canWash: boolean = false;

  constructor(
    private readonly com: Component,
    private readonly owner: AnyProxy,
    piece: Equip,
    private readonly hero: CmdMonsterVO | undefined,
  ) {
    const { ModelHero, ModelTask } = DI.ModelMgr;
    const canRefine = isRefinable(piece);
    // Type 1 stands in when the piece has no reference row, so that the lookups below still get a
    // number.
    const type = piece.ref?.type ?? 1;
    const level = canRefine && hero ? ModelHero.getEquipeRefineLv(hero, type) : 0;
    const smelted = canRefine && hero ? ModelHero.getEquipeCastingLv(hero, type) : 0;
    // At level 7 an attribute that unlocks at 5 stays and one that unlocks at 10 is dropped.
    // Without a hero the level is 0, so the same filter removes everything that needs a higher
    // one.
    const attributes = canRefine
      ? ModelHero.getEquipRefineTlExtraEffect(type, hero).filter(attribute => attribute.level <= level)
      : [];
    this.canWash = attributes.length > 0;
    showLevel(com.tm('组件_精炼等级', Component), level);
    showLevel(com.tm('组件_熔炼等级', Component), smelted);
    // Hidden for a piece that can't be refined or while the function is closed. If it is open but
    // nothing can be rerolled yet, the button stays visible and is only greyed.
    com.tm('btn_wash').visible =
      canRefine && !!ModelTask.checkOpen(eCARD_FUNCTION_TYPE.zhuangbeijinglian, false);
    com.tm('btn_wash').grayed = !this.canWash;
    com.setSelectedPage('精炼属性', this.canWash);
    if (this.canWash) this.showGains(attributes);
  }

  private showGains(attributes: readonly ExtraAttribute[]): void {
    const part = this.com.tm('组件_精炼属性');
    const list = part.tm('list_attr', List);
    list.init(this, this.showAttribute);
    list.update(attributes);
    const skills = part.tm('list_skill', List);
    skills.init(this, this.showSkill);
    // The entries are the slots themselves, so `showSkill` gets the slot as `place` next to the
    // row's `index`.
    skills.update(skillSlots);
  }

  private showAttribute(_index: number, row: Component, { attr }: ExtraAttribute): void {
    // Only the first effect is shown. An attribute without one leaves its row as it is.
    const [effect] = DI.Ref.RefMgrequipRefineAttrRef.getRef('refId', attr)?.effect ?? [];
    if (!effect) return;
    row.tm('icon').icon = GameConsts.getAttrIcon(effect.type);
    row.tm('文本_属性').text = `${FW.G_W(GameConsts.getAttrName(effect.type))}:`;
    row.tm('文本_值').text = GameConsts.getAttrValue(effect, 2, true);
  }

  private showSkill(index: number, row: Component, place: number): void {
    const skill = this.hero && refineSkillAt(this.hero, place);
    row.setSelectedPage('解锁', !!skill);
    // Set for locked rows too, where the tap does nothing because `skill` is empty.
    row.setClick(() => {
      if (skill) this.owner.addPanel(HeroSkillInfo, { index, skillId: skill.effectSkill[0], isOk: true });
    });
    if (skill) row.tm('icon').icon = ResourceMgr.handlePath(skill.icon);
  }
}

function showLevel(badge: Component, level: number): void {
  badge.visible = level > 0;
  const label = badge.tm('文本_等级', Label);
  // The two badges format their level differently. The smelting label has a text with a variable
  // `lv` to fill in, while the refining label gets plain text such as "+3".
  if (badge.name === '组件_熔炼等级') label.setVar('lv', level).flushVars();
  else label.text = `+${level}`;
}
