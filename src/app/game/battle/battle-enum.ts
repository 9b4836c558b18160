import { CmdDamageEffect } from '#app/generated/enums';

/** Part of an action that changed a fighter's state. */
export enum BattleMonsterSource {
  Attack_Action = 'Attack_Action',
  Attack_Affected = 'Attack_Affected',
  Attack_ChangeHp = 'Attack_ChangeHp',
  Buff_Action = 'Buff_Action',
  Buff_Affected = 'Buff_Affected',
  ChangeHp = 'ChangeHp',
  Relive = 'Relive',
  RemoveBuff_Action = 'RemoveBuff_Action',
  RemoveBuff_Affected = 'RemoveBuff_Affected',
}

/** Images for the special outcomes of a hit, in the UI package of battles. */
export const HurtType: { readonly [Effect in CmdDamageEffect]?: string } = {
  [CmdDamageEffect.MISS]: '战斗_文字_闪避.png',
  [CmdDamageEffect.IMMUNE]: '战斗_文字_免疫.png',
  [CmdDamageEffect.SHIELD_VALUE]: '战斗_文字_吸收.png',
  [CmdDamageEffect.CRIT]: '战斗_文字_暴击.png',
  [CmdDamageEffect.SHIELD_NUM]: '战斗_文字_吸收.png',
};
