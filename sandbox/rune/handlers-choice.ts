/*
 * Turns a pack into a rune of the player's own design: the choice is checked against the rune's
 * row, and only then is the rune gained and its record filled with the chosen values.
 */
import { ITEM_EFFECT_TYPE } from '#app/enum/goods';
import type { ItemUses } from '#sandbox/bag/item-uses';
import { refuse } from '#sandbox/core/refusal';
import { getRow } from '#sandbox/core/tables';

/** Opens a pack with a rune whose attributes and skills the player has chosen. */
export const itemUses: ItemUses = {
  [ITEM_EFFECT_TYPE.RUNE](player, { effect = [] }, { useCount, customBeadAttributeRefId, skillIds }) {
    const kind = getRow('runeRef', effect[0].refId);
    const attributes = customBeadAttributeRefId.map(refId => getRow('runePropertyRef', refId));
    const skills = skillIds.map(skillId => getRow('runeSkillRef', skillId, 'skillId'));
    // Both the number of different values and the length have to match. With `kind.skills` 2, two
    // grades of a skill with the same name count as 1 and are refused; three skills with two names
    // count as 2, but fail on length.
    const isRight =
      useCount === 1 &&
      attributes.every(({ order }) => order === kind.order) &&
      skills.every(({ level }) => level <= kind.skillGrades[1]) &&
      countOf(attributes.map(({ effect: [{ type }] }) => type)) === kind.attributes &&
      countOf(skills.map(({ skillId }) => getRow('skillRef', skillId, 'id').name)) === kind.skills &&
      attributes.length === kind.attributes &&
      skills.length === kind.skills;
    if (!isRight) refuse('请选齐天命的属性与技能');
    const reward = player.gain({ refId: kind.refId, number: 1 });
    // The new rune's id is known only from the reward, so the choice is written after the gain.
    const [{ id }] = reward.tlCmdGoods ?? [];
    Object.assign(player.records.CmdRuneVO.get(Number(id)), {
      propertyRefId: customBeadAttributeRefId,
      skill: skillIds.map(skillRefId => ({ skillRefId, level: 1 })),
    });
    return reward;
  },
};

/** Number of different values. Duplicates make a choice invalid. */
function countOf(families: readonly (number | string)[]): number {
  return new Set(families).size;
}
