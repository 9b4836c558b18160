/*
 * Looks up both combinations in a hero's attribute list and writes them to fixed widgets of the
 * panel. The pair is shown by an attribute, the four by a skill. The required gems are then filled
 * in for both in one loop, whether or not a combination was found.
 */
import { UIExtendUtil } from '#app/base/ui-extend-util';
import { DI } from '#app/controller/di';
import { textColor } from '#app/enum/colours';
import type { CmdAttributeInfo } from '#app/generated/messages';
import { bonusSources } from '#app/utils/attributes/fight-power-utils';
import { GameConsts } from '#app/utils/attributes/game-consts';
import { ViewSkilltem } from '#app/widgets/heroes/view-skilltem';
import { FW } from '#framework/fw';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';
import type { Component } from '#platform/ui/component';
import { combinationsIn, type FamilyCounts, families, four, pair } from './gem-effects';

/**
 * Shows the combinations of two and four gems of a hero, with the gems they require.
 *
 * @param worn - colours the requirements by the gems that the hero wears
 */
export function showCombinations(
  panel: Component,
  list: readonly CmdAttributeInfo[],
  screen: AnyProxy,
  worn?: FamilyCounts,
): void {
  const found = combinationsIn(bonusSources.rows, list);
  const [ofPair, ofFour] = [found[pair], found[four]];
  // The page is switched on if the combination is missing. Its name and value keep their former
  // text then, as only a found combination writes them.
  panel.setSelectedPage('问号1', !ofPair);
  panel.setSelectedPage('问号2', !ofFour);
  if (ofPair) {
    const [effect] = ofPair.row.extraEffect;
    panel.tm('lb_name1').text = FW.G_W(GameConsts.getAttrName(effect.type));
    panel.tm('lb_value1').text = GameConsts.getAttrValue(effect, 2, true);
  }
  if (ofFour) {
    const icon = panel.tm('com_skill_icon', ViewSkilltem);
    const { skillRefId } = ofFour.row;
    icon.updateByRefId2({ skillRefId, level: 1 }, screen);
    panel.tm('lb_name2').text = FW.G_W(DI.Ref.RefMgrskillRef.getRef('id', skillRefId)?.name ?? '');
  }
  for (const [at, combination] of [ofPair, ofFour].entries()) {
    for (const family of families) {
      // A missing combination asks for 0 of each family, which overwrites numbers from an earlier
      // call.
      const asked = combination?.required[family] ?? 0;
      // If 2 are asked, 1 worn gem gives red and 2 give green. Without `worn`, or if 0 are asked,
      // there is no colour.
      const colour =
        worn && asked > (worn[family] ?? 0) ? textColor.Red : worn && asked ? textColor.Green : '';
      UIExtendUtil.setText(panel.tm(`lb_num${at + 1}_${family}`), `${asked}`, colour);
    }
  }
}
