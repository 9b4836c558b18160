/*
 * Draws a horse on a panel, either alone or as a stall that may be empty. A stall first switches
 * its pages, then reuses the drawing of a single horse and adds the exclusive skill.
 */
import { DI } from '#app/controller/di';
import type { CmdBattleHorseVO } from '#app/generated/messages';
import { ResourceMgr } from '#engine/resource-mgr';
import { FW } from '#framework/fw';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';
import type { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import { fillSkill } from './show-skills';
import { ViewBattleHorseSkilltem } from './view-battle-horse-skilltem';

/** Shows a horse with its picture and name. Power and level are optional in the design. */
export function showLargeHorse(panel: Component, horse: CmdBattleHorseVO): void {
  // The horse's refId must have a row in the table, as a missing one would throw here.
  const { name, img, quality } = DI.Ref.RefMgrbattleHorseRef.getRef('refId', horse.refId)!;
  panel.tm('文本_战马名字').text = FW.G_W(name);
  panel.tm('组件_战马形象.icon').icon = ResourceMgr.handlePath(img);
  panel.setSelectedIndex('品质', quality);
  const power = panel.find('文本_战力值');
  if (power) power.text = writePower(horse);
  const level = panel.find('文本_等级');
  // The check covers both a design without this element and one where it isn't a label.
  if (level instanceof Label) level.setVar('l', horse.level).flushVars();
}

/** Shows a horse and its exclusive skill, or an empty stall without a horse. */
export function showStall(stall: Component, horse: CmdBattleHorseVO | undefined, owner: AnyProxy): void {
  // Both pages are set before the early return, so a stall that loses its horse switches to its
  // empty look.
  stall.setSelectedPage('装备', !!horse);
  stall.setSelectedPage('显示专属', !!horse);
  if (!horse) return;
  showLargeHorse(stall, horse);
  // Slot 0, the exclusive skill, comes first because skipOwnSkill keeps its default of false.
  const [own] = DI.ModelMgr.ModelBattleHorse.getBattleHorseInfo(horse.refId, horse).tlBattleHorseSkillInfo;
  fillSkill(stall.tm('组件_战马技能item', ViewBattleHorseSkilltem), own, { horse, owner });
}

export function writePower({ configInfo }: CmdBattleHorseVO): string {
  return Number(configInfo?.monsterPower ?? 0).toLocaleString('en');
}
