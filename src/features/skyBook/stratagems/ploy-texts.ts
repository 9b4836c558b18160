/*
 * Builds the effect texts of a stratagem from the reference tables, with the number of stars as
 * the index into its type's row.
 */
import { DI } from '#app/controller/di';
import { attributeText } from '#app/game/hero/gear/gear-gain';
import type { AttributeEffect } from '#app/ref/row-shapes';
import { FW } from '#framework/fw';

/** Returns a stratagem's effect in battle. */
export function skillText(refId: number, star: number): string {
  // Stars count from 0, so 2 stars read the third entry, and only its first id is used.
  const [skillId] = DI.Ref.RefMgrskyBookPloyRef.getRef('refId', refId)?.skill[star] ?? [];
  return FW.G_W(DI.Ref.RefMgrskillRef.getRef('id', skillId)?.desc ?? '');
}

/** Returns a stratagem's effect in the constellation. */
export function magicText(refId: number, star: number): string {
  const effects: readonly AttributeEffect[] =
    DI.Ref.RefMgrskyBookPloyRef.getRef('refId', refId)?.magicEffect[star] ?? [];
  // Without effects, only the leading words remain.
  return `${FW.G_W('全体武将')}${effects.map(attributeText).join('  ')}`;
}
