import { DI } from '#app/controller/di';
import type { StarInfo } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import { GameConsts } from '#app/utils/attributes/game-consts';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';

export function findLevel(refId: number, level: number): RefRow<'guildStarLevelRef'> | undefined {
  return DI.Ref.RefMgrguildStarLevelRef.getRef(['starRefId', 'starLevel'], refId, level);
}

/**
 * Shows the bonus of a skill at its level. Hides the line if there is no skill.
 *
 * @param isStep - shows only the difference to the previous level
 */
export function showGain(line: Component, skill: StarInfo | undefined, isStep = false): void {
  const row = skill && findLevel(skill.refId, skill.level);
  line.visible = !!row;
  if (!row) return;
  const [{ type, addValue = 0, incValue = 0 }] = row.effect;
  const [before] = (isStep && findLevel(skill.refId, skill.level - 1)?.effect) || [];
  const share = addValue - (before?.addValue ?? 0);
  const number = share || Math.floor(incValue - (before?.incValue ?? 0));
  line.tm('ld_icon').icon = GameConsts.getAttrIcon(type);
  line.tm('lb_name').text = `${FW.G_W(GameConsts.getAttrName(type))}:`;
  line.tm('lb_value').text = row.isPercent ? `+${number / 100}%` : `+${number}`;
}
