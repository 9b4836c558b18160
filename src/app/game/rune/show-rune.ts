import { UIExtendUtil } from '#app/base/ui-extend-util';
import { DI } from '#app/controller/di';
import type { RefRow } from '#app/ref/ref-rows';
import { Utils } from '#app/utils/utils';
import { HeroSkillInfo } from '#app/widgets/heroes/hero-skill-info';
import { ViewSkilltem } from '#app/widgets/heroes/view-skilltem';
import { FW } from '#framework/fw';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';
import type { Component } from '#platform/ui/component';
import type { UIObject } from '#platform/ui/ui-object';

type Attribute = RefRow<'runePropertyRef'>;
type Skill = RefRow<'skillRef'>;

/** An attribute or skill of a rune; `undefined` for an open slot. */
export type RuneTrait = Attribute | Skill | undefined;

/** Shows an attribute or skill in a row of the recast screen. Open slots use the page 预览. */
export function showRuneTrait(row: Component, gift: RuneTrait, owner: AnyProxy): void {
  row.setSelectedPage('预览', !gift);
  if (!gift) return;
  if ('skillType' in gift) showRuneSkill(row, gift, owner);
  else showRuneAttribute(row, gift);
}

export function showRuneAttribute(row: Component, { refId }: Attribute): void {
  const { ModelRune } = DI.ModelMgr;
  row.tm('lb_title').text = ModelRune.getPropTitle(refId);
  row.tm('lb_value').text = ModelRune.getPropValue(refId);
  row.tm('ld_icon').icon = ModelRune.getPropIcon(refId);
}

/** Shows a skill. A tap on its icon opens the details. */
export function showRuneSkill(row: Component, skill: Skill, owner: AnyProxy): void {
  UIExtendUtil.setText(row.tm('lb_skill_name'), FW.G_W(skill.name), Utils.getSkillColor(skill.level));
  row.tm('lb_skill_desc').text = FW.G_W(skill.desc);
  const icon = row.tm('com_skill_icon', ViewSkilltem);
  icon.updateByRefId(skill.id, skill.level);
  openSkillOnTap(icon, skill, owner);
}

/** Opens the details of a skill on tap. */
export function openSkillOnTap(object: UIObject, { id: skillId, level: lv }: Skill, owner: AnyProxy): void {
  object.setClick(() => owner.addPanel(HeroSkillInfo, { skillId, lv }));
}
