import { enumBattleType } from '#app/enum/battle-type';
import { CmdDamageEffect } from '#app/generated/enums';

const withoutResult = [
  enumBattleType.test,
  enumBattleType.endlessTrail,
  enumBattleType.guide,
  enumBattleType.jiuzhou,
  enumBattleType.silkDef,
  enumBattleType.mine_Def,
  enumBattleType.jiuzhoucs,
  enumBattleType.watch,
];

/** The battles that end with a screen that tells who has won. */
export const ShowEndFight: ReadonlySet<enumBattleType> = new Set(
  Object.values(enumBattleType).filter(
    (type): type is enumBattleType => typeof type === 'number' && !withoutResult.includes(type),
  ),
);

/** The three battles against the boss of all servers, which the player sees as one. */
export const BattleTypeBossServer: ReadonlySet<enumBattleType> = new Set([
  enumBattleType.bossServer_1,
  enumBattleType.bossServer_2,
  enumBattleType.bossServer_3,
]);

/** The towers of the six camps. */
export const campTowers: readonly enumBattleType[] = [
  enumBattleType.campTower_1,
  enumBattleType.campTower_2,
  enumBattleType.campTower_3,
  enumBattleType.campTower_4,
  enumBattleType.campTower_5,
  enumBattleType.campTower_6,
];

/** Why the state of a fighter is shown. */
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

/** The pictures that mark what has become of a blow. They lie in the package of the battle. */
export const HurtType: { readonly [Effect in CmdDamageEffect]?: string } = {
  [CmdDamageEffect.MISS]: '战斗_文字_闪避.png',
  [CmdDamageEffect.IMMUNE]: '战斗_文字_免疫.png',
  [CmdDamageEffect.SHIELD_VALUE]: '战斗_文字_吸收.png',
  [CmdDamageEffect.CRIT]: '战斗_文字_暴击.png',
  [CmdDamageEffect.SHIELD_NUM]: '战斗_文字_吸收.png',
};
