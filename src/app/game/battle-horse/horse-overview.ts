/*
 * Lists what a horse gives its rider in two parts, its own attributes and the summed effects of
 * its skills. Both parts are computed from the record passed to load and drawn by the same helper.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { summedEffects } from '#app/game/hero/gear/gear-gain';
import type { CmdBattleHorseVO } from '#app/generated/messages';
import { findRow } from '#app/utils/attributes/fight-power-utils';
import { List } from '#platform/ui/list';
import { attributesOf, skillEffects } from './stable/horse-attributes';
import { showHorseAttributes } from './widgets/show-horse-attributes';

/** Popup with all attributes that a horse gives its rider: its own and those of its skills. */
export class BattleHorseAttribute extends GameLayerProxy<CmdBattleHorseVO> {
  override getUIClass = () => LayerBattleHorseAttribute;
  override getUrl = () => 'ui://战马系统/组件_战马_加成总览';
}

class LayerBattleHorseAttribute extends GameLayer<BattleHorseAttribute> {
  override init(horse: CmdBattleHorseVO): void {
    const ofSkills = summedEffects(skillEffects(findRow, horse));
    showHorseAttributes(this.com.tm('属性列表', List), attributesOf(findRow, horse));
    // The helper expects the amount under value, while skill effects carry it as incValue, so the
    // entries are converted first.
    showHorseAttributes(
      this.com.tm('技能属性列表', List),
      ofSkills.map(({ type, incValue }) => ({ type, value: incValue })),
    );
    // Switches the page by whether any skill effect is left to show, since a horse may have none.
    this.com.setSelectedPage('有无', ofSkills.length > 0);
  }
}
