/*
 * Fills a panel with the bonuses of a hero's suits, from a summary worked out beforehand. Page
 * names set the layout first; then the loop reads a suit's rows for two and four pieces and writes
 * a title and two lines. The first line is the bonus for two pieces, the second what four pieces
 * add: a skill if the row names one, otherwise the gain in the attribute. A single suit can also
 * get a large display of its skill.
 */
import { DI } from '#app/controller/di';
import type { RefRow } from '#app/ref/ref-rows';
import type { AttributeEffect } from '#app/ref/row-shapes';
import { GameConsts } from '#app/utils/attributes/game-consts';
import { ViewSkilltem } from '#app/widgets/heroes/view-skilltem';
import { ResourceMgr } from '#engine/resource-mgr';
import { FW } from '#framework/fw';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';
import type { Component } from '#platform/ui/component';
import { attributeGain, attributeText } from '../gear/gear-gain';
import type { SuitSummary } from './ornament-effects';
import { suitRow } from './suit-rows';

/** Opacity of bonuses for which the hero has too few pieces. */
const dimmed = 0.5;

/** Shows the suits that a hero wears: up to two, or one with its skill. */
export function showWornSuits(panel: Component, suits: SuitSummary, screen: AnyProxy): void {
  const { suitRefIds: ids, suitNum, suitStar, suitNames } = suits;
  // Without suits there is no first id and no usable count, but the page name for that case
  // doesn't need it. For one suit the count is part of the name: three pieces select `单套装3`.
  const count = suitNum[ids[0]];
  panel.setSelectedPage('状态', ids.length > 1 ? '双套装' : ids.length ? `单套装${count}` : '无套装');
  // Hides a skill left over from an earlier call; `showSkill` turns the display on again if it is
  // due.
  panel.setSelectedPage('技能显示', false);
  for (const [at, id] of ids.entries()) {
    // Both rows are read whatever number is worn, because the bonus for four pieces is shown
    // before it is reached. As rows hold totals, the second line gets the gain from one row to the
    // other.
    const [two, four] = [2, 4].map(number => suitRow(id, suitStar[id], number));
    if (!two || !four) continue;
    panel.tm(`lb_title${at + 1}`).text = `${FW.G_W(suitNames[id])}(${suitNum[id]} / 4)`;
    // Places are numbered by suit, then by line: the first line of the second suit fills `ld2_1`
    // and `lb_prop2_1`.
    showEffect(panel, `${at + 1}_1`, two.effect[0]);
    const skill = four.skill ? DI.Ref.RefMgrskillRef.getRef('id', four.skill) : undefined;
    if (skill) showSkillName(panel, `${at + 1}_2`, skill);
    else showEffect(panel, `${at + 1}_2`, attributeGain(two.effect[0], four.effect[0]));
    // At 3 / 4 the second line gets an opacity of 0.5, at 4 / 4 it gets 1. Setting 1 explicitly
    // matters when a panel is used again after showing an incomplete suit.
    for (const part of ['ld', 'lb_prop']) panel.tm(`${part}${at + 1}_2`).alpha = suitNum[id] < 4 ? dimmed : 1;
    // Three pieces are enough for the large display, although the line above stays dimmed until
    // there are four.
    if (skill && ids.length === 1 && count > 2) showSkill(panel, skill, screen);
  }
}

function showEffect(panel: Component, place: string, effect: AttributeEffect): void {
  panel.tm(`ld${place}`).icon = GameConsts.getAttrIcon(effect.type);
  panel.tm(`lb_prop${place}`).text = attributeText(effect);
}

function showSkillName(panel: Component, place: string, { icon, name }: RefRow<'skillRef'>): void {
  panel.tm(`ld${place}`).icon = ResourceMgr.handlePath(icon);
  panel.tm(`lb_prop${place}`).text = `${FW.G_W('技能')}: ${FW.G_W(name)}`;
}

function showSkill(panel: Component, { id, level, desc }: RefRow<'skillRef'>, screen: AnyProxy): void {
  panel.setSelectedPage('技能显示', true);
  panel.tm('lb_skill_desc').text = FW.G_W(desc);
  panel.tm('com_skill_icon', ViewSkilltem).updateByRefId2({ skillRefId: id, level }, screen);
}
